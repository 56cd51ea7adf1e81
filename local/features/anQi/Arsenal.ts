import { attributesOf, stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, WHOLE } from '#local/power';
import { anQiBackpack, anQiBox, anQiLv, anQiQuality, anQiType, HANDS, MAIN_HAND, OFF_HAND } from './weaponRows';

export const SLOT = 999;
/** The `fsType` of a weapon with which the role fights, and of one that its second body has. */
export const [FIGHTS, LENT] = [1, 2];
/** A plain box comes by itself every so many seconds, until some are held. */
const REFILL = { seconds: 3600, most: 3 };

/** An open grid of the bag. Without a weapon its id is 0. */
export interface Grid {
  readonly type: number;
  readonly grid: number;
  id: number;
  lv: number;
  fsType: number;
}

export const EMPTY = { id: 0, lv: 0, fsType: 0 };

/** What a grown role has, grid by grid: weapon, level and `fsType`. */
const GROWN: Readonly<Record<number, readonly (readonly [number, number?, number?])[]>> = {
  [MAIN_HAND]: [[1503, 8, FIGHTS], [1402, 5, LENT], [1201], [1205], [1304, 3], [1107], [0], [0], [0]],
  [OFF_HAND]: [[2306, 4, FIGHTS], [2102], [2104], [0], [0], [0], [0]],
};

export const rowOf = (id: number) => anQiType.find(row => row.id === id);

function qualityRowOf(id: number) {
  const { type, quality } = rowOf(id)!;
  return anQiQuality.find(row => row.type === type && row.quality === quality)!;
}

/** The material that takes a weapon from a level to the next; 0 at the top. */
export function costAt(id: number, lv: number): number {
  const [cost] = stacksOf(anQiLv[lv - 1]?.propstring);
  return ((cost?.count ?? 0) * (WHOLE + qualityRowOf(id).upConsumeRise)) / WHOLE;
}

/** All that its levels have cost. */
export function spentOn({ id, lv }: Grid): number {
  return anQiLv.slice(0, lv - 1).reduce((sum, row) => sum + costAt(id, row.lv), 0);
}

/** The hidden weapons of a role. A fight slot shows the weapon of the bag that is tagged for it. */
export class Arsenal {
  readonly grids: Grid[];
  readonly boxes;
  readonly collected: Set<number>;

  constructor(isGrown: boolean) {
    const free = anQiBackpack.filter(({ csm }) => !csm).map(() => [0] as const);
    this.grids = HANDS.flatMap(type =>
      (isGrown ? GROWN[type]! : free).map(([id, lv = id && 1, fsType = 0], index) => {
        return { type, grid: index + 1, id, lv, fsType };
      }),
    );
    this.boxes = anQiBox.map(({ box, type, quality }) => ({ id: box, type, num: quality === 1 ? 2 : 0, time: 0 }));
    this.collected = new Set(this.grids.map(({ id }) => id).filter(Boolean));
  }

  fighting(type: number): Grid | undefined {
    return this.grids.find(one => one.type === type && one.fsType === FIGHTS);
  }

  at(type: number, grid: number): Grid | undefined {
    return grid === SLOT ? this.fighting(type) : this.grids.find(one => one.type === type && one.grid === grid);
  }

  /** The grids and the slots, as the client is told of them. */
  get records() {
    const slots = HANDS.map(type => ({ ...EMPTY, ...this.fighting(type), type, grid: SLOT, fsType: 0 }));
    return [...this.grids, ...slots].map(recordOf);
  }

  /** Those of the main hand, raised by the off hand. */
  get attributes(): Attributes {
    const [main, off] = HANDS.map(type => this.fighting(type));
    if (!main) return {};
    const { fightAtt, fightAttUp } = qualityRowOf(main.id);
    const growth = fightAttUp.split('|').map(Number);
    const bonus = off ? (anQiLv[off.lv - 1]!.upAtt * (WHOLE + qualityRowOf(off.id).upAtt)) / WHOLE : 0;
    const amounts = Object.entries(amountsOf(attributesOf(fightAtt))).map(([key, base], index) => {
      return [key, Math.floor(base * (1 + (growth[index]! * (main.lv - 1)) / WHOLE) * (1 + bonus / WHOLE))];
    });
    return Object.fromEntries(amounts);
  }

  /** Adds the boxes that have come by a moment. */
  refill(now: number): void {
    for (const box of this.boxes.filter(({ id }) => !anQiBox[id - 1]!.csm)) {
      for (; box.time && box.time <= now && box.num < REFILL.most; box.time += REFILL.seconds) box.num++;
      box.time = box.num < REFILL.most ? box.time || now + REFILL.seconds : 0;
    }
  }
}

export const recordOf = (grid: Grid) => ({ ...grid, quality: rowOf(grid.id)?.quality ?? 0 });

export function arsenalOf({ store, role, clock }: Player): Arsenal {
  const arsenal = store.part('anQi', () => new Arsenal(role.isGrown));
  arsenal.refill(clock.seconds);
  return arsenal;
}
