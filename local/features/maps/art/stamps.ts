/*
 * Holds the drawing and the reach of each thing that can be planted, and paints them on demand. A
 * request becomes a key of name, grass colour and variant, and that key both finds the finished
 * canvas and seeds the dice for a new one. A variant therefore looks the same whatever order the
 * requests come in. Callers share the canvases and must not draw on them.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { dice, seedOf } from '#local/art/brushes';
import type { Drawing } from './brush';
import * as buildings from './buildings';
import * as flora from './flora';
import type { Look } from './looks';
import * as stones from './stones';

/** How far it reaches from its foot: to either side, up and down; and how wide its shadow is. */
type Stamp = readonly [draw: Drawing, half: number, up: number, down: number, shadow: number];

const VARIANTS = 4;

/**
 * The table's reach has to grow with this scale: 110, 205 and 12 times 1.35 give about 148, 276
 * and 16.
 */
const oldTree: Drawing = (ink, look, roll) => {
  ink.scale(1.35, 1.35);
  flora.bloomTree(ink, look, roll);
};

export const STAMPS = {
  leafTree: [flora.leafTree, 110, 205, 12, 88],
  bloomTree: [flora.bloomTree, 110, 205, 12, 88],
  oldTree: [oldTree, 148, 276, 16, 120],
  pine: [flora.pine, 100, 205, 10, 76],
  willow: [flora.willow, 100, 205, 12, 84],
  bamboo: [flora.bamboo, 112, 235, 10, 66],
  deadTree: [flora.deadTree, 120, 200, 12, 44],
  bush: [flora.bush, 58, 60, 16, 54],
  bloomBush: [flora.bloomBush, 58, 60, 16, 54],
  fern: [flora.fern, 60, 52, 8, 44],
  tuft: [flora.tuft, 20, 22, 4, 0],
  reeds: [flora.reeds, 32, 72, 4, 0],
  flowers: [flora.flowers, 32, 26, 14, 0],
  fallen: [flora.fallen, 44, 36, 20, 0],
  lilies: [flora.lilies, 50, 52, 14, 0],
  lotus: [flora.lotus, 58, 48, 18, 0],
  riverLamp: [flora.riverLamp, 40, 36, 20, 0],
  stone: [stones.stone, 28, 24, 14, 26],
  rock: [stones.rock, 50, 68, 20, 50],
  crag: [stones.crag, 74, 195, 22, 78],
  boulder: [stones.boulder, 94, 132, 72, 120],
  pebbles: [stones.pebbles, 26, 16, 16, 0],
  crystals: [stones.crystals, 58, 68, 28, 0],
  root: [stones.root, 62, 4, 246, 0],
  pavilion: [buildings.pavilion, 134, 214, 96, 160],
  gate: [buildings.gate, 152, 200, 12, 0],
  lantern: [buildings.lantern, 66, 96, 38, 32],
  stele: [buildings.stele, 34, 106, 14, 44],
} as const satisfies Record<string, Stamp>;

export type StampName = keyof typeof STAMPS;

const painted = new Map<string, Canvas>();

/** A thing in the colours of a land. A lot from 0 to 1 picks one of a few, each of which is painted only once. */
export function stamp(name: StampName, look: Look, lot: number): Canvas {
  // A lot of 0.6 gives variant 2. The look enters by its grass base alone, so looks need different
  // ones to get stamps of their own.
  const key = `${name} ${look.grass.base} ${Math.floor(lot * VARIANTS)}`;
  let canvas = painted.get(key);
  if (!canvas) {
    const [draw, half, up, down] = STAMPS[name];
    painted.set(key, (canvas = createCanvas(2 * half, up + down)));
    const ink = canvas.getContext('2d');
    ink.lineCap = ink.lineJoin = 'round';
    // Puts the origin at the foot. A pine gets a canvas of 200 by 215 with its foot at (100, 205),
    // and strokes beyond that are cut off.
    ink.translate(half, up);
    draw(ink, look, dice(seedOf(key)));
  }
  return canvas;
}
