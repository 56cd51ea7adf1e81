/*
 * Paints a terrain piece by piece, from the same survey that its cells come from. The soil and the
 * planting are prepared once per terrain and reused for each area. All positions are in pixels of
 * the whole map, and whatever is random must come out the same for every area, or neighbouring
 * parts would not match.
 */
import type { Rect } from '#engine';
import { dice } from '#local/art/brushes';
import type { Ink } from '#local/art/sketch';
import type { Terrain } from '../Land';
import { knotsOf, Survey } from '../Survey';
import { halo } from './brush';
import { LOOKS, type Look } from './looks';
import { paintPlanks } from './planks';
import { type Planted, Planting } from './planting';
import { CELL, pixelOf, Soil } from './soil';
import { STAMPS, stamp } from './stamps';

/** No stamp reaches further from its foot, in pixels. */
const REACH = 290;
const CELLS_PER_HAZE = 26;

/** Paints any part of a terrain. Parts that lie side by side meet without a seam. */
export class Landscape {
  /**
   * Keyed by the terrain object itself, so an equal copy would be prepared anew. Entries stay for
   * as long as the program runs.
   */
  static readonly #known = new Map<Terrain, Landscape>();

  static of(terrain: Terrain): Landscape {
    if (!Landscape.#known.has(terrain)) Landscape.#known.set(terrain, new Landscape(terrain));
    return Landscape.#known.get(terrain)!;
  }

  readonly #look: Look;
  readonly #soil: Soil;
  readonly #planting: Planting;

  private constructor(private readonly terrain: Terrain) {
    const survey = new Survey(terrain);
    this.#look = LOOKS[terrain.look];
    this.#soil = new Soil(survey, this.#look);
    this.#planting = new Planting(survey, this.#look);
  }

  /** Paints an area, in the map's pixels, onto an empty picture. */
  paint(ink: Ink, area: Rect, scale = 1): void {
    const near = (things: readonly Planted[]) =>
      things.filter(({ x, y }) => {
        // A stamp rooted in the next area may reach into this one, so both draw it. A stamp larger
        // than REACH would be cut off at the border.
        const [right, down] = [pixelOf(x) - area.x, pixelOf(y) - area.y];
        return right > -REACH && down > -REACH && right < area.width + REACH && down < area.height + REACH;
      });
    const { hanging, lying, standing } = this.#planting;
    ink.save();
    ink.scale(scale, scale);
    ink.translate(-area.x, -area.y);
    // What hangs goes under the soil, so the land covers its upper end. Shadows come before the
    // planks and the standing things, which therefore lie on top of them.
    this.#plant(ink, near(hanging));
    ink.drawImage(this.#soil.picture(area, scale), area.x, area.y, area.width, area.height);
    this.#plant(ink, near(lying));
    this.#shade(ink, near(standing));
    for (const walk of knotsOf(this.terrain.planks)) paintPlanks(ink, walk, this.#look);
    this.#plant(ink, near(standing));
    this.#haze(ink);
    ink.restore();
  }

  #plant(ink: Ink, things: readonly Planted[]): void {
    for (const { name, x, y, size, lot } of things) {
      const [, half, up, down] = STAMPS[name];
      const picture = stamp(name, this.#look, lot);
      // The foot of the stamp falls on the given place, with half its width to either side.
      ink.drawImage(picture, pixelOf(x) - half * size, pixelOf(y) - up * size, 2 * half * size, (up + down) * size);
    }
  }

  /** Shadows fall only where there is land, and so does the haze. */
  #shade(ink: Ink, things: readonly Planted[]): void {
    ink.globalCompositeOperation = 'source-atop';
    for (const { name, x, y, size } of things) {
      const wide = STAMPS[name][4] * size;
      if (wide)
        halo(
          ink,
          [pixelOf(x) + wide * 0.2, pixelOf(y) + wide * 0.08],
          [wide * 1.1, wide * 0.55],
          this.#look.grass.line,
          0.55,
        );
    }
    ink.globalCompositeOperation = 'source-over';
  }

  #haze(ink: Ink): void {
    const { id, columns, rows } = this.terrain;
    // The seed is the terrain's id, and the clouds of the whole map are rolled for each area.
    // Skipping distant ones before their three rolls would shift all that follow.
    const roll = dice(id);
    // Not set back here; the restore at the end of paint does that.
    ink.globalCompositeOperation = 'source-atop';
    for (let left = (columns * rows) / CELLS_PER_HAZE; left > 0; left--) {
      const size = 140 + roll() * 220;
      halo(ink, [roll() * columns * CELL, roll() * rows * CELL], [size, size * 0.45], this.#look.haze, 0.14);
    }
  }
}
