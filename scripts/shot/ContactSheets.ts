/*
 * Collects the paths of finished pictures and draws them in a grid, each under its file name.
 * Paths wait in a list until a sheet is full or the caller ends the run; then the list is emptied
 * and the pictures are loaded from disk. The caller must therefore call finish once after the last
 * add.
 */
import { writeFile } from 'node:fs/promises';
import { basename } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const COLUMNS = 4;
const PER_SHEET = 8;
const CELL_WIDTH = 440;
const GAP = 8;
const CAPTION = 24;

async function drawSheet(files: readonly string[]): Promise<Buffer> {
  const pictures = await Promise.all(files.map(file => loadImage(file)));
  // The first picture sets the height of every cell: 720 by 1280 becomes 440 by 782. A picture of
  // another shape is stretched to it.
  const height = Math.round((CELL_WIDTH * pictures[0]!.height) / pictures[0]!.width);
  const step = { x: CELL_WIDTH + GAP, y: height + CAPTION };
  const columns = Math.min(files.length, COLUMNS);
  const canvas = createCanvas(columns * step.x - GAP, Math.ceil(files.length / columns) * step.y);
  const ink = canvas.getContext('2d');
  // The fill is still the canvas's default black here; white is set afterwards for the captions.
  ink.fillRect(0, 0, canvas.width, canvas.height);
  Object.assign(ink, { fillStyle: '#ffffff', font: '16px sans-serif', imageSmoothingQuality: 'high' });
  for (const [i, picture] of pictures.entries()) {
    const [x, y] = [(i % columns) * step.x, Math.floor(i / columns) * step.y + CAPTION];
    ink.drawImage(picture, x, y, CELL_WIDTH, height);
    ink.fillText(basename(files[i]!, '.png'), x + 4, y - 6, CELL_WIDTH - 8);
  }
  return canvas.encode('png');
}

/** Lays pictures side by side, on as many sheets as keep their texts readable. A sheet is written when it is full. */
export class ContactSheets {
  readonly #waiting: string[] = [];
  #written = 0;

  constructor(private readonly name: string) {}

  async add(file: string): Promise<void> {
    if (this.#waiting.push(file) === PER_SHEET) await this.finish();
  }

  async finish(): Promise<void> {
    if (!this.#waiting.length) return;
    // The first sheet has the bare name, the next ones end in "-2", "-3" and so on.
    const sheet = `shots/${this.name}${this.#written++ ? `-${this.#written}` : ''}.png`;
    // The list is emptied before anything is awaited, so a path added meanwhile goes to the next
    // sheet.
    await writeFile(sheet, await drawSheet(this.#waiting.splice(0)));
    console.log(sheet);
  }
}
