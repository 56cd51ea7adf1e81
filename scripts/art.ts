// Lays pictures of the local world on one sheet, without a browser. `local/art/README.md` tells how to ask.
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { type FrameRequest, idOf, picture } from '#local/art/index';
import { shapesLike } from '#local/art/shapes';
import { features } from '#local/features/index';

interface Exhibit {
  title: string;
  canvas: Canvas;
}

const SHEET = 'shots/art.png';
const WIDTH = 1800;
const TALLEST = 560;
const GAP = 8;
const CAPTION = 16;

async function exhibit(request: FrameRequest): Promise<Exhibit> {
  const image = await loadImage(await picture(request.name, request));
  const scale = Math.min(1, TALLEST / image.height);
  const canvas = createCanvas(Math.ceil(image.width * scale), Math.ceil(image.height * scale));
  canvas.getContext('2d').drawImage(image, 0, 0, canvas.width, canvas.height);
  return { title: idOf(request.name), canvas };
}

const iconCalled = (icon: string): FrameRequest => ({ name: `res/icon/big/${icon}.png` });

/** The icons that sample rows name. */
function icons(): FrameRequest[] {
  const rows: { icon?: unknown }[] = features.flatMap(({ tables = {} }) => Object.values(tables).flat());
  return [...new Set(rows.flatMap(({ icon }) => (typeof icon === 'string' ? [icon] : [])))].map(iconCalled);
}

function requestsFor(word: string): FrameRequest[] {
  if (word === 'icons') return icons();
  if (word.startsWith('?')) return shapesLike(word.slice(1), 30).map(shape => iconCalled(`${shape}_gold`));
  const named = features.flatMap(({ pictures = [] }) => pictures).filter(({ name }) => name.includes(word));
  return named.length ? named : [word.includes('/') ? { name: word } : iconCalled(word)];
}

function sheetOf(exhibits: readonly Exhibit[]): Canvas {
  let [x, y, foot] = [GAP, GAP, 0];
  const placed = exhibits.map(one => {
    const width = Math.max(one.canvas.width, 104);
    if (x + width > WIDTH) [x, y] = [GAP, foot];
    const place = { ...one, x, y, width };
    x += width + GAP;
    foot = Math.max(foot, y + one.canvas.height + CAPTION + GAP);
    return place;
  });
  const sheet = createCanvas(WIDTH, foot);
  const ink = sheet.getContext('2d');
  ink.fillStyle = '#7d8f8a';
  ink.fillRect(0, 0, WIDTH, foot);
  ink.fillStyle = '#000000';
  ink.font = '12px sans-serif';
  for (const { title, canvas, x, y, width } of placed) {
    ink.drawImage(canvas, x, y);
    ink.fillText(title, x, y + canvas.height + 12, width);
  }
  return sheet;
}

const words = process.argv.length > 2 ? process.argv.slice(2) : ['icons'];
const exhibits = await Promise.all(words.flatMap(requestsFor).map(exhibit));
mkdirSync('shots', { recursive: true });
writeFileSync(SHEET, sheetOf(exhibits).toBuffer('image/png'));
console.log(SHEET);
