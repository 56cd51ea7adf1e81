/*
 * Strews a terrain with named stamps and keeps them in three lists, each sorted by y for drawing
 * from back to front. All the work happens during construction: a jittered raster is walked once
 * per sort of plant, and a chooser reads the survey's distances at each place and answers a name
 * or nothing. One dice seeded with the terrain's id serves all of it, so an extra or missing roll
 * anywhere changes whatever is planted after it.
 */
import { dice } from '#local/art/brushes';
import { noise } from '../noise';
import type { Survey } from '../Survey';
import type { Roll } from './brush';
import type { Look } from './looks';
import type { StampName } from './stamps';

/** A thing at its place, in cells. */
export interface Planted {
  readonly name: StampName;
  readonly x: number;
  readonly y: number;
  readonly size: number;
  readonly lot: number;
}

type Choice = (x: number, y: number) => StampName | undefined;

/** Plants beyond the edge reach into the picture. */
const MARGIN = 3;

/** Decides what stands where. Whatever is large stands on blocked cells, and hides no open ground. */
export class Planting {
  /** From back to front: what hangs under the land, what lies on it, and what stands on it. */
  readonly hanging: Planted[];
  readonly lying: Planted[];
  readonly standing: Planted[];
  readonly #roll: Roll;

  constructor(
    private readonly survey: Survey,
    private readonly look: Look,
  ) {
    const { id, brink, landmarks } = survey.terrain;
    this.#roll = dice(id);
    this.hanging = brink ? this.#scatter(0.6, (x, y) => this.#root(x, y, brink)) : [];
    this.lying = this.#scatter(0.62, (x, y) => this.#small(x, y));
    this.standing = [
      ...this.#scatter(1.45, (x, y) => this.#tall(x, y)),
      ...this.#scatter(0.85, (x, y) => this.#low(x, y)),
      ...landmarks.map(([name, x, y]) => ({ name, x, y, size: 1, lot: this.#roll() })),
    ].sort((a, b) => a.y - b.y);
  }

  /** Asks about one place in each square of a raster. */
  #scatter(gap: number, choose: Choice): Planted[] {
    const { columns, rows } = this.survey.terrain;
    const roll = this.#roll;
    const planted: Planted[] = [];
    for (let top = -MARGIN; top < rows + MARGIN; top += gap) {
      for (let left = -MARGIN; left < columns + MARGIN; left += gap) {
        // The factor 0.9 keeps each place inside its own square.
        const [x, y] = [left + roll() * gap * 0.9, top + roll() * gap * 0.9];
        const name = choose(x, y);
        if (name) planted.push({ name, x, y, size: 0.78 + roll() * 0.3, lot: roll() });
      }
    }
    return planted.sort((a, b) => a.y - b.y);
  }

  /**
   * A chance below 1 pushes part of the rolls past the end of the list, where the lookup gives
   * undefined. With three names and a chance of 0.5, a roll of 0.4 gives index 2, but 0.6 gives
   * index 3 and so nothing.
   */
  #anyOf(names: readonly StampName[], chance = 1): StampName | undefined {
    return names[Math.floor((this.#roll() / chance) * names.length)];
  }

  #root(x: number, y: number, brink: number): StampName | undefined {
    // With a brink of 1.1, roots hang where open lies between -0.5 and 0.4.
    const inside = brink - this.survey.open(x, y);
    return inside > 0.7 && inside < 1.6 ? 'root' : undefined;
  }

  #small(x: number, y: number): StampName | undefined {
    const { survey, look } = this;
    if (survey.plank(x, y) < 0.5 || survey.court(x, y) < 0.3) return undefined;
    const water = survey.water(x, y);
    // Fords are asked before open water, or these places would get floating plants or nothing.
    if (survey.ford(x, y) < 0 && water < 0.2) return this.#anyOf(['pebbles', 'pebbles', 'fallen'], 0.5);
    if (water < -0.7) return this.#anyOf(look.afloat, noise(x * 0.45, y * 0.45) > 0.6 ? 0.3 : 0.015);
    if (water < 0) return undefined;
    if (water < 0.35) return survey.islet(x, y) < 0.5 ? undefined : this.#anyOf(look.shore, 0.9);
    if (survey.open(x, y) > 0.6) return undefined;
    return survey.road(x, y) < 0.15 ? this.#anyOf(['pebbles'], 0.1) : this.#anyOf(look.strewn, 0.42);
  }

  #tall(x: number, y: number): StampName | undefined {
    const { survey, look } = this;
    // A tall stamp covers what lies behind it, so open ground and planks are looked for there as
    // well as at its foot.
    const hides = (up: number) => Math.min(survey.open(x, y - up), survey.plank(x, y - up)) < 0.3;
    if (!this.#isWild(x, y, 2.6) || [0, 1.3, 2.4].some(hides)) return undefined;
    const grove = (noise(x * 0.23 + 9, y * 0.23) - 0.5) * 1.3 + 0.35 + this.#roll() * 0.3;
    // Nearby places get similar noise, which gathers one kind into a grove. An index outside the
    // list falls back to an even pick: with four names, a grove of -0.1 gives -1.
    return look.tall[Math.floor(grove * look.tall.length)] ?? this.#anyOf(look.tall);
  }

  #low(x: number, y: number): StampName | undefined {
    const depth = this.survey.open(x, y);
    // The second test finds rims with open ground behind them, where #tall plants nothing.
    const isRim = depth < 1.2 || this.survey.open(x, y - 2.4) < 0.6;
    if (depth < 0.3 || !this.#isWild(x, y, 1)) return undefined;
    return this.#anyOf(this.look.low, isRim ? 0.85 : 0.16);
  }

  /** On dry land, and so many cells from any landmark. */
  #isWild(x: number, y: number, room: number): boolean {
    const { survey } = this;
    const { brink = Number.POSITIVE_INFINITY, landmarks } = survey.terrain;
    if (survey.water(x, y) < 0.45 || survey.open(x, y) > brink - 0.25) return false;
    if (survey.plank(x, y) < 0.6) return false;
    // A plant more than 0.8 cells behind a landmark may stand close, as the landmark is drawn over
    // it.
    return landmarks.every(([, atX, atY]) => y < atY - 0.8 || Math.hypot(x - atX, y - atY) > room);
  }
}
