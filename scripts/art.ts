// Lays pictures of the local world on one sheet, without a browser. `local/art/README.md` tells how to ask.
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { PLACES, type PlaceName } from '#local/art/backdrops';
import { type Actor, paintFigure } from '#local/art/figure';
import { type Body, bodyActor, type FrameRequest, idOf, mountActor, picture } from '#local/art/index';
import { LIGHTS, type TimeOfDay } from '#local/art/places/lights';
import { shapesLike } from '#local/art/shapes';
import { features } from '#local/features/index';

interface Exhibit {
  title: string;
  canvas: Canvas;
}

const SHEET = 'shots/art.png';
const WIDTH = 1800;
const TALLEST = 550;
const GAP = 8;
const CAPTION = 16;

async function exhibit(request: FrameRequest): Promise<Exhibit> {
  const image = await loadImage(await picture(request.name, { body: bodies[idOf(request.name)], ...request }));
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

/** Every place, each at another time of day. */
function places(): FrameRequest[] {
  const times = Object.keys(LIGHTS) as TimeOfDay[];
  const names = Object.keys(PLACES) as PlaceName[];
  return names.map((place, i) => ({
    name: `${place}.jpg`,
    place,
    time: times[i % times.length],
    width: 720,
    height: 1160,
  }));
}

function requestsFor(word: string): FrameRequest[] {
  if (word === 'icons') return icons();
  if (word === 'places') return places();
  if (word.startsWith('?')) return shapesLike(word.slice(1), 30).map(shape => iconCalled(`${shape}_gold`));
  const named = features.flatMap(({ pictures = [] }) => pictures).filter(({ name }) => name.includes(word));
  return named.length ? named : [word.includes('/') ? { name: word } : iconCalled(word)];
}

const bodies: Record<string, Body> = Object.assign({}, ...features.map(feature => feature.bodies));

function posed(title: string, { figure, motions }: Actor, action: string, share: number): Exhibit {
  const canvas = createCanvas(214, 200);
  const ink = canvas.getContext('2d');
  ink.transform(0.42, 0, 0, 0.42, 100, 190);
  paintFigure(ink, figure, motions[action], share);
  return { title, canvas };
}

/** Every body that a feature has named, and the mounts. */
function figures(): Exhibit[] {
  const mounts = Array.from({ length: 8 }, (_, i) => `${1001 + i}`);
  return [
    ...Object.entries(bodies).map(([id, body]) => posed(id, bodyActor(id, body), 'stand', 0)),
    ...mounts.map(id => posed(`mount ${id}`, mountActor(id), 'stand', 0)),
  ];
}

/** A row for each action of a body. */
function actions(id: string): Exhibit[] {
  const actor = bodyActor(id, bodies[id]);
  return ['run', 'attack', 'attack2', 'attack3', 'stand2', 'hit', 'die'].flatMap(action =>
    [0.12, 0.25, 0.37, 0.5, 0.62, 0.75, 0.87, 1].map(share => posed(action, actor, action, share)),
  );
}

async function exhibitsFor(word: string): Promise<Exhibit[]> {
  if (word === 'figures') return figures();
  return /^\d+$/.test(word) ? actions(word) : Promise.all(requestsFor(word).map(exhibit));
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
const exhibits = (await Promise.all(words.map(exhibitsFor))).flat();
mkdirSync('shots', { recursive: true });
writeFileSync(SHEET, sheetOf(exhibits).toBuffer('image/png'));
console.log(SHEET);
