import { type Canvas, createCanvas } from '@napi-rs/canvas';

/** A painted picture on its way into an atlas. */
export interface Piece {
  name: string;
  canvas: Canvas;
  /** Keep the empty border: the client cuts or stretches this picture by its full size. */
  whole: boolean;
}

/** Where a picture lies on its page, and how much of its left and top was empty. */
export interface Place {
  name: string;
  page: number;
  x: number;
  y: number;
  width: number;
  height: number;
  left: number;
  top: number;
  fullWidth: number;
  fullHeight: number;
}

interface Cut {
  left: number;
  top: number;
  width: number;
  height: number;
}

const PAGE = 2048;
const GAP = 2;

/** The part of a picture that holds colour; one pixel when there is none. */
export function inked({ canvas, whole }: Piece): Cut {
  const { width, height } = canvas;
  if (whole) return { left: 0, top: 0, width, height };
  const pixels = new Uint32Array(canvas.getContext('2d').getImageData(0, 0, width, height).data.buffer);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[y * width + x]! < 0x02000000) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  return left > right
    ? { left: 0, top: 0, width: 1, height: 1 }
    : { left, top, width: right - left + 1, height: bottom - top + 1 };
}

/** Repeats the picture's own border in the gap. Else it would fade there when it is scaled, and leave a seam beside what it joins. */
function draw(page: Canvas, picture: Canvas, { x, y, width, height, left, top, fullWidth, fullHeight }: Place): void {
  const context = page.getContext('2d');
  const copy = (fromX: number, fromY: number, wide: number, tall: number, toX: number, toY: number) =>
    context.drawImage(picture, fromX, fromY, wide, tall, toX, toY, wide, tall);
  copy(left, top, width, height, x, y);
  if (left === 0) copy(0, top, 1, height, x - 1, y);
  if (top === 0) copy(left, 0, width, 1, x, y - 1);
  if (left + width === fullWidth) copy(fullWidth - 1, top, 1, height, x + width, y);
  if (top + height === fullHeight) copy(left, fullHeight - 1, width, 1, x, y + height);
}

/** Lays pictures on shelves, the highest first, and returns their places in the order given. */
export function pack(pieces: readonly Piece[]): { pages: Canvas[]; places: Place[] } {
  const cuts = pieces.map(inked);
  const area = cuts.reduce((sum, cut) => sum + (cut.width + GAP) * (cut.height + GAP), 0);
  const widest = Math.max(...cuts.map(cut => cut.width), 1) + 2 * GAP;
  const pageWidth = Math.max(widest, Math.min(PAGE, 2 ** Math.ceil(Math.log2(Math.sqrt(area) * 1.05))));
  const places = new Array<Place>(pieces.length);
  const heights = [GAP];
  let [x, y, shelf] = [GAP, GAP, 0];
  const order = cuts.map((_, i) => i).sort((a, b) => cuts[b]!.height - cuts[a]!.height || a - b);
  for (const i of order) {
    const { left, top, width, height } = cuts[i]!;
    if (x + width + GAP > pageWidth) [x, y, shelf] = [GAP, y + shelf + GAP, 0];
    if (y + height + GAP > PAGE && y > GAP) {
      heights.push(GAP);
      [x, y, shelf] = [GAP, GAP, 0];
    }
    const { name, canvas } = pieces[i]!;
    const page = heights.length - 1;
    places[i] = { name, page, x, y, width, height, left, top, fullWidth: canvas.width, fullHeight: canvas.height };
    x += width + GAP;
    shelf = Math.max(shelf, height);
    heights[page] = Math.max(heights[page]!, y + height + GAP);
  }
  const pages = heights.map(height => createCanvas(pageWidth, height));
  for (const [i, place] of places.entries()) draw(pages[place.page]!, pieces[i]!.canvas, place);
  return { pages, places };
}
