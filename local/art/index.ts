/*
 * Turns requests for pictures into encoded images, with a JSON description where frames share a
 * page. A request gets a kind, is painted state by state on a canvas of its own, and for an atlas
 * is then packed with the others. Movies and skeletons come from filmOf and skeletonOf. The four
 * drawing functions go through kept, which skips the drawing when it knows the key, so whatever
 * changes a result has to be part of that key.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { seedOf } from './brushes';
import type { Body } from './cast';
import type { Actor } from './figure';
import { fileEntry } from './files';
import { kept } from './kept';
import { KINDS, type Kind } from './kinds';
import { filmOf, type Movie } from './movies';
import { guessKind, guessText } from './names';
import { type Place, pack } from './packing';
import type { FrameRequest } from './request';
import { actorOf, type Skeleton, skeletonOf } from './skeletons';
import type { Sketch } from './sketch';

export { bodyActor, mountActor } from './cast';
export { enlarged } from './figure';
export { prop } from './props';
export { type Artwork, emblemsIn } from './request';
export { sharedPictures } from './shared';
export type { Body, FrameRequest };

/** A description file and the pictures it names, in its order. */
export interface Atlas {
  description: string;
  pages: Buffer[];
}

/**
 * One such character anywhere makes the cells of a whole strip wide. Halves of surrogate pairs
 * fall into the range too.
 */
const WIDE = /[\u2e80-\uffff]/;

/** The least that nine-slice margins leave between them. */
const MIDDLE = 1;

/** Width and height of one state; words without a width are as wide as they read. */
function sizeOf(request: FrameRequest, { size }: Kind): [width: number, height: number] {
  const { width, height, text = '', chars, gap = 0, grid = '' } = request;
  if (typeof size === 'number') {
    // The width of a strip is rounded per character, so that its cells are equal and start on
    // whole pixels: at height 28 a digit takes round(15.68) = 16, ten digits 160. A requested
    // width counts only for words.
    const tall = height ?? size;
    if (chars) return [chars.length * Math.round(tall * (WIDE.test(chars) ? 0.64 : 0.56) - gap), tall];
    return [width ?? Math.max(2, text.length) * tall * 0.92 + 16, tall];
  }
  // The margins come in the order top, right, bottom, left. With 30 at the left and right, a
  // requested width of 50 is raised to 61.
  const [top = 0, right = 0, bottom = 0, left = 0] = grid.split(',').map(Number);
  return [Math.max(width ?? size[0], left + right + MIDDLE), Math.max(height ?? size[1], top + bottom + MIDDLE)];
}

/** What an address tells of a file, and what its request adds. A file that stretches keeps its natural size. */
function fileRequest(address: string, request?: FrameRequest): FrameRequest {
  const known = fileEntry(address);
  // Undefined values are dropped, because spreading them would wipe out what the address already
  // told.
  const added = Object.entries(request ?? {}).filter(
    ([key, value]) => value !== undefined && !(known && request?.grid && (key === 'width' || key === 'height')),
  );
  // Later spreads win: a place clears the known kind, but a kind named by the request itself still
  // stands.
  return { ...known, ...(request?.place && { kind: undefined }), ...Object.fromEntries(added), name: address };
}

function kindFor(request: FrameRequest): Kind {
  return KINDS[request.kind ?? (request.chars ? 'digits' : guessKind(request))];
}

function paint(request: FrameRequest, kind: Kind): Canvas {
  const { name, text = guessText(name), chars = kind.chars ?? '', states = kind.states ?? 1 } = request;
  // Measures with the filled-in text and characters, since a strip may owe its characters to its
  // kind. Sizes are rounded up to whole pixels: 104.32 becomes 105.
  const [width, height] = sizeOf({ ...request, text, chars }, kind).map(Math.ceil) as [number, number];
  const canvas = createCanvas(width, height * states);
  const ink = canvas.getContext('2d');
  for (let state = 0; state < states; state++) {
    const sketch: Sketch = {
      ...request,
      name: name.slice(name.lastIndexOf('/') + 1),
      width,
      height,
      state,
      states,
      text,
      chars,
      seed: seedOf(name),
    };
    // Each state gets its own band, and the painter sees that band's corner as its origin. Without
    // the restore the next clip would be cut with this one and leave nothing to paint on.
    ink.save();
    ink.beginPath();
    ink.rect(0, state * height, width, height);
    ink.clip();
    ink.translate(0, state * height);
    ink.lineCap = ink.lineJoin = 'round';
    (request.paint ?? kind.paint)(ink, sketch);
    ink.restore();
  }
  return canvas;
}

function describe(places: readonly Place[], pages: readonly Canvas[], meta: object): string {
  const frames = places.map(({ name, page, x, y, width, height, left, top, fullWidth, fullHeight }) => [
    name,
    {
      frame: { x, y, w: width, h: height, idx: page },
      spriteSourceSize: { x: left, y: top },
      sourceSize: { w: fullWidth, h: fullHeight },
    },
  ]);
  const size = { w: pages[0]!.width, h: pages[0]!.height };
  return JSON.stringify({ frames: Object.fromEntries(frames), meta: { ...meta, size } });
}

/** A file's name without folder and ending. */
export const idOf = (address: string) => address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');

const encoded = (pages: readonly Canvas[]) => Promise.all(pages.map(page => page.encode('png')));
/**
 * The first page has no number: "x.png,x1.png,x2.png". The order must match the encoded pages.
 */
const pageNames = (name: string, pages: readonly Canvas[]) => pages.map((_, i) => `${name}${i || ''}.png`).join(',');

/** Draws the pictures of the atlas "res/ui/<name>.json". A name asked for twice is drawn as the first request says. */
export function atlas(name: string, frames: readonly FrameRequest[]): Promise<Atlas> {
  const wanted = frames.filter(({ name: frame }, i) => frames.findIndex(other => other.name === frame) === i);
  return kept([name, wanted], async () => {
    const pieces = wanted.map(request => {
      const kind = kindFor(request);
      // Nine-slice margins and stacked states are measured from the full size, so such pictures
      // keep their empty border.
      const whole = kind.whole || request.grid !== undefined || (request.states ?? 1) > 1;
      return { name: request.name, canvas: paint(request, kind), whole };
    });
    const { pages, places } = pack(pieces);
    const file = name.slice(name.lastIndexOf('/') + 1);
    const description = describe(places, pages, { image: pageNames(file, pages), prefix: `${file}/` });
    return { description, pages: await encoded(pages) };
  });
}

/** Draws a picture that has a file of its own, from its address and whatever the request adds. */
export function picture(address: string, request?: FrameRequest): Promise<Buffer> {
  const full = fileRequest(address, request);
  return kept(full, () => {
    const canvas = paint(full, kindFor(full));
    if (address.endsWith('.jpg')) return canvas.encode('jpeg', 88);
    return address.endsWith('.webp') ? canvas.encode('webp', 90) : canvas.encode('png');
  });
}

/** Draws a frame animation. */
export function movie(address: string, own?: (id: string) => Movie): Promise<Atlas> {
  return kept([address, own], async () => {
    // When own is absent or returns nothing, filmOf gets undefined as its second argument.
    const { pages, places, gaps } = filmOf(address, own?.(idOf(address)));
    const description = describe(places, pages, {
      image: pageNames(idOf(address), pages),
      frameGap: gaps.join(','),
      scale: 100,
      bodyHeight: 130,
    });
    return { description, pages: await encoded(pages) };
  });
}

/** Draws a skeleton: the files beside "x.skel" are "x.atlas" and "x.png". */
export function skeleton(address: string, own?: (id: string) => Actor, body?: Body): Promise<Skeleton> {
  const id = idOf(address);
  // The body matters only when own yields no actor, yet it is part of the key in either case.
  return kept([address, own, body], async () => skeletonOf(id, own?.(id) ?? actorOf(address, body)));
}
