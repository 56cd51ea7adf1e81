/*
 * Turns a survey's distance fields into a picture of the ground. For each picture, the smooth
 * fields are sampled on a coarse lattice and blended, while fine grain is computed per pixel.
 * Every pixel then passes through meadow, road, paving, shore and brink in that order, each mixing
 * its colours into one shared buffer that is finally copied to the image. Distances are in cells
 * and fall below zero inside a shape, whereas areas, slabs and grain are in map pixels.
 */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Rect } from '#engine';
import type { Tone } from '#local/art/palette';
import { between, noise, rise, rough } from '../noise';
import type { Field, Survey } from '../Survey';
import type { Look } from './looks';

export const CELL = 64;
/** Fields are asked at every so many pixels, and blended between. */
const STEP = 8;
/** How high a bank stands over the water, and a floating land's turf over its rock, in cells. */
const BANK = 0.3;
const SLAB = { width: 58, height: 36 };

type Colour = readonly [red: number, green: number, blue: number];
type Shades = Record<keyof Tone, Colour>;

/**
 * Whole cell numbers mean cell centres: pixel 96 gives 96 / 64 - 0.5 = 1, and pixelOf(1) gives 96
 * again.
 */
export const cellOf = (pixel: number): number => pixel / CELL - 0.5;
export const pixelOf = (cell: number): number => (cell + 0.5) * CELL;

function shadesOf(tone: Tone): Shades {
  // Needs a hash and six digits: "#804020" is cut into 80, 40 and 20 and gives [128, 64, 32].
  const read = (hex: string) => [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16)) as unknown as Colour;
  return { light: read(tone.light), base: read(tone.base), dark: read(tone.dark), line: read(tone.line) };
}

/** Paints grass, roads, paving and water pixel by pixel, each coat over the one before. */
export class Soil {
  readonly #grass: Shades;
  readonly #soil: Shades;
  readonly #stone: Shades;
  readonly #water: Shades;
  /** The pixel in hand. */
  readonly #paint = new Float32Array(3);

  constructor(
    private readonly survey: Survey,
    look: Look,
  ) {
    this.#grass = shadesOf(look.grass);
    this.#soil = shadesOf(look.soil);
    this.#stone = shadesOf(look.stone);
    this.#water = shadesOf(look.water);
  }

  /** A part of the map, at some scale. Beyond the brink of a floating land it is clear. */
  picture(area: Rect, scale: number): Canvas {
    const { survey } = this;
    const canvas = createCanvas(Math.ceil(area.width * scale), Math.ceil(area.height * scale));
    const { width, height } = canvas;
    // Survey fields are handed over bare and called without a receiver, so they must not depend on
    // `this`.
    const sampled = (field: Field) => Soil.#sample(field, area, scale);
    const raised = (field: Field) => sampled((x, y) => field(x, y - BANK));
    const [open, road, court] = [sampled(survey.open), sampled(survey.road), sampled(survey.court)];
    const [water, ford, bank, turf] = [
      sampled(survey.water),
      sampled(survey.ford),
      raised(survey.water),
      raised(survey.open),
    ];
    const patches = sampled((x, y) => rough(x * 0.45 + 40, y * 0.6));
    const brink = survey.terrain.brink ?? Number.POSITIVE_INFINITY;
    const ink = canvas.getContext('2d');
    const image = ink.createImageData(width, height);
    const { data } = image;
    for (let row = 0; row < height; row++) {
      for (let column = 0; column < width; column++) {
        const wild = open(column, row);
        // The turf field is open ground measured 0.3 cells higher up. Taking the smaller of the
        // two lets the picture reach that much below a lower edge, which leaves room for the rock
        // face. Pixels still outside are skipped and keep the zero alpha of new image data.
        const inside = brink - Math.min(wild, turf(column, row));
        if (inside < 0) continue;
        // Grain and slabs follow map coordinates, not picture coordinates, so their pattern runs
        // on across neighbouring areas.
        const x = area.x + column / scale;
        const y = area.y + row / scale;
        const grain = noise(x / 3.1, y / 5.3) * 0.45 + noise(x / 13 + y / 40, y / 9) * 0.55 - 0.5;
        this.#meadow(patches(column, row) + grain * 0.2, survey.terrain.brink ? wild * 0.3 : wild);
        this.#road(road(column, row) + grain * 0.4, grain);
        this.#paving(court(column, row), x, y, grain);
        this.#shore(water(column, row) + grain * 0.06, bank(column, row), ford(column, row), x, y);
        if (wild > brink - 0.1) this.#brink(wild - brink + grain * 0.14, grain);
        const at = 4 * (row * width + column);
        for (let channel = 0; channel < 3; channel++) data[at + channel] = this.#paint[channel]!;
        data[at + 3] = 255 * rise(0, 0.03, inside);
      }
    }
    ink.putImageData(image, 0, 0);
    return canvas;
  }

  /** The same field by the pixels of the picture, and far cheaper. */
  static #sample(field: Field, area: Rect, scale: number): Field {
    // Blending reads one sample to the right and one below, so the lattice must reach past the
    // last pixel. A picture 512 pixels wide has 66 samples across, and pixel 511 reads samples 63
    // and 64.
    const across = Math.ceil((area.width * scale) / STEP) + 2;
    const down = Math.ceil((area.height * scale) / STEP) + 2;
    const values = Float32Array.from({ length: across * down }, (_, i) =>
      field(cellOf(area.x + ((i % across) * STEP) / scale), cellOf(area.y + (Math.floor(i / across) * STEP) / scale)),
    );
    // Takes pixels within the picture only: a column outside it would read samples from another
    // row.
    return (column, row) => {
      const at = ((row / STEP) | 0) * across + ((column / STEP) | 0);
      const right = (column % STEP) / STEP;
      const upper = between(values[at]!, values[at + 1]!, right);
      return between(upper, between(values[at + across]!, values[at + across + 1]!, right), (row % STEP) / STEP);
    };
  }

  #coat(colour: Colour, strength: number): void {
    if (strength <= 0) return;
    const paint = this.#paint;
    for (let channel = 0; channel < 3; channel++) paint[channel] = between(paint[channel]!, colour[channel]!, strength);
  }

  #meadow(patch: number, wild: number): void {
    const { light, base, dark, line } = this.#grass;
    // Full strength replaces what the previous pixel left in the buffer, so this coat has to come
    // first.
    this.#coat(base, 1);
    this.#coat(light, rise(0.45, 0.8, patch) * 0.7 + rise(0.56, 0.58, patch) * 0.14);
    this.#coat(dark, rise(0.5, 0.15, patch) * 0.55 + rise(0.38, 0.36, patch) * 0.12);
    this.#coat(dark, rise(-1.2, 0.6, wild + 0.5 - patch) * 0.7);
    this.#coat(line, rise(0, 2, wild) * 0.65);
  }

  #road(distance: number, grain: number): void {
    if (distance > 0.4) return;
    const { light, base, dark } = this.#soil;
    const bare = rise(0.03, -0.03, distance);
    this.#coat(base, rise(0.4, 0, distance) * 0.25);
    this.#coat(dark, bare * 0.8);
    // The base colour sets in only inside the edge, which leaves the dark coat beneath showing as
    // a rim.
    this.#coat(base, rise(0, -0.16, distance));
    this.#coat(light, rise(-0.2, -0.8, distance) * (0.6 + grain * 0.8));
  }

  /** Slabs in a running bond, within a kerb. */
  #paving(distance: number, x: number, y: number, grain: number): void {
    if (distance > 0.16) return;
    const { light, base, dark, line } = this.#stone;
    this.#coat(this.#grass.line, rise(0.16, 0, distance) * 0.4);
    if (distance > 0.02) return;
    const row = Math.floor(y / SLAB.height);
    // Every other row is shifted by half a slab. At x 70 and y 40 the row is 1, along is 99, and
    // the pixel lies in slab 1, 41 pixels from its left and 4 from its top.
    const along = x + (row % 2) * (SLAB.width / 2);
    const left = along % SLAB.width;
    const top = y % SLAB.height;
    const shade = noise(Math.floor(along / SLAB.width), row) + grain * 0.4;
    const isKerb = distance > -0.26;
    this.#coat(base, rise(0.02, 0, distance));
    this.#coat(light, isKerb ? 0.7 + grain * 0.5 : rise(0.4, 1, shade) * 0.6);
    if (!isKerb) {
      this.#coat(dark, rise(0.45, 0, shade) * 0.35 + rise(-0.5, -0.26, distance) * 0.4);
      this.#coat(light, rise(5, 2, Math.min(left, top)) * 0.6);
      // Joints are drawn at the left and top of a slab only, since the slabs to the right and
      // below bring the others.
      this.#coat(line, rise(2.2, 0.6, Math.min(left, top) + grain * 2) * 0.5);
    }
    // Two lines bound the kerb, one at distance 0 and one at -0.26.
    this.#coat(line, rise(0.03, 0.01, Math.min(Math.abs(distance), Math.abs(distance + 0.26))) * 0.7);
  }

  /** Sand, the face of the far bank, and water that deepens but for its fords. */
  #shore(distance: number, bank: number, ford: number, x: number, y: number): void {
    if (distance > 0.4) return;
    const { light, base, dark, line } = this.#water;
    const soil = this.#soil;
    this.#coat(soil.base, rise(0.3, 0.16, distance) * 0.85);
    this.#coat(soil.dark, rise(0.06, 0, distance) * 0.8);
    if (distance > 0) return;
    const shallows = rise(0.7, -1, ford + noise(x / 30, y / 20) * 0.5 - 0.25);
    // Below a far bank the raised sample still lies on land, which keeps the edge positive and the
    // bank's face dry. At distance -0.1 with bank 0.2 the edge is 0.2. Full shallows turn that
    // into max(-0.1, -0.8) = -0.1, so a ford has no such face.
    const edge = Math.max(distance, bank - shallows);
    this.#coat(soil.line, (0.2 + noise(x / 5, y / 22) * 0.5) * (1 - shallows));
    const wet = rise(0.01, -0.02, edge);
    const ripple = rough(x / 46, y / 20);
    // A ford keeps a tenth of the depth: at edge -2 and an even ripple, full shallows give 0.2
    // instead of 2.
    const depth = (-edge + (ripple - 0.5) * 0.4) * (1 - shallows * 0.9);
    this.#coat(base, wet * (0.92 - shallows * 0.14));
    this.#coat(dark, wet * rise(0, 1.1, depth));
    this.#coat(line, wet * rise(0.8, 3.2, depth) * 0.85);
    this.#coat(base, wet * rise(0.03, 0, Math.abs(ripple - 0.5)) * 0.26);
    this.#coat(light, wet * shallows * rise(0.05, 0, Math.abs(ripple - 0.5)) * 0.4);
    // Foam lies along the edge, and again as a thin line farther out that sways with the ripple:
    // at ripple 0.4 it runs where the edge is -0.22.
    const foam = rise(-0.1, -0.03, edge) + rise(0.035, 0, Math.abs(edge + 0.12 + ripple * 0.25)) * 0.45;
    this.#coat(light, wet * Math.min(foam * 0.8 + rise(0.76, 0.8, ripple) * 0.3, 1));
  }

  #brink(distance: number, grain: number): void {
    this.#coat(this.#grass.light, rise(-0.1, -0.04, distance) * 0.6);
    this.#coat(this.#soil.dark, rise(-0.02, 0.01, distance));
    // The face darkens downwards: without grain the factor is 0.35 at the turf and 0.83 at 0.3
    // cells below it.
    this.#coat(this.#soil.line, rise(-0.02, 0.01, distance) * (0.35 + distance * 1.6 + grain * 0.6));
  }
}
