import type { MiFaRow } from '#data/skills/MiFaConfig';
import type { Player } from '#local/Player';
import { type Attributes, sumOf } from '#local/power';
import type { Role } from '#local/Role';
import { amountsIn, GUARANTEE, levels, mifa, SEAL_LEVELS, SEAL_SLOTS, seals, setLevels, sets, stages } from './arts';

export interface Art {
  readonly row: MiFaRow;
  level: number;
  stage: number;
  /** Its fragments. */
  num: number;
  isNew: boolean;
  /** The seal in each slot, or 0. */
  readonly seals: number[];
}

type Line = [id: number, level: number, stage: number, fragments: number, seals?: number[]];

const GROWN: readonly Line[] = [
  [1, 25, 5, 4],
  [3, 4, 1, 7],
  [5, 16, 4, 2, [3, 1]],
  [7, 6, 2, 1],
  [9, 8, 2, 0],
  [11, 3, 1, 1],
  [13, 7, 2, 2],
  [15, 5, 1, 0],
  [20, 2, 1, 0],
  [21, 1, 1, 0],
];
const GROWN_COMBINATIONS = [
  [5, 9, 15, 0],
  [1, 7, 13, 20],
  [0, 0, 0, 0],
];
const NEW_ART = 21;

/** The arts that a role has, its seals, combinations and handbook. */
export class Library {
  readonly arts = new Map<number, Art>();
  /** Counts by seal, and levels by entry of the handbook. */
  readonly seals = new Map<number, number>();
  readonly handbook = new Map<number, number>();
  readonly combinations: number[][];
  untilGuarantee = GUARANTEE.every;

  /** The combination that each body carries. */
  readonly #active = [1, 3, 2];

  constructor(private readonly role: Role) {
    const { isGrown } = role;
    this.combinations = GROWN_COMBINATIONS.map(ids => ids.map(id => (isGrown ? id : 0)));
    if (!isGrown) return;
    for (const [id, level, stage, num, worn = [0, 0]] of GROWN) {
      this.arts.set(id, { row: mifa[id - 1]!, level, stage, num, isNew: id === NEW_ART, seals: [...worn] });
    }
    this.seals.set(1, 4).set(2, 1).set(4, 2);
    this.handbook.set(1, 1);
    this.untilGuarantee = 14;
  }

  /** The combination of the active body. */
  get active(): number {
    return this.#active[this.role.fsId]!;
  }
  set active(id: number) {
    this.#active[this.role.fsId] = id;
  }

  /** The places of the active combination. */
  get carried(): number[] {
    return this.combinations[this.active - 1]!;
  }

  get worn(): Art[] {
    return this.carried.flatMap(id => this.arts.get(id) ?? []);
  }

  /** Worn arts count with their levels and seals, the handbook always. */
  get attributes(): Attributes {
    const ofArts = this.worn.flatMap(art => [levels[art.level - 1]!.att, ...art.seals.map(id => seals[id - 1]?.att)]);
    const ofSets = sets.map(({ id, att, upAtt }): Attributes => {
      const [key = '', first] = att.split(',');
      const level = this.handbook.get(id);
      return level ? { [key]: Number(first) + upAtt * (level - 1) } : {};
    });
    return sumOf([...ofArts.map(text => amountsIn(text)), ...ofSets]);
  }

  /** An art that the role lacks has level 0. */
  recordOf(id: number) {
    const art = this.arts.get(id);
    if (!art) return { id, type: mifa[id - 1]?.type };
    const { row, level, stage, num, isNew } = art;
    const markId = this.openSlotsOf(art).map(grid => ({ grid, id: art.seals[grid - 1]! }));
    return { id, type: row.type, level, stage, num, wear: +this.carried.includes(id), markId, isNew: +isNew };
  }

  openSlotsOf({ row, level }: Art): number[] {
    return [1, 2].filter(slot => slot <= SEAL_SLOTS[row.quality]! && level >= SEAL_LEVELS[slot - 1]!);
  }

  /** The stacks of seals, of one type or of all. */
  marksOf(type?: number) {
    const stacks = seals.map(seal => ({ id: seal.id, type: seal.type, num: this.seals.get(seal.id) ?? 0 }));
    return stacks.filter(stack => stack.num > 0 && stack.type === (type ?? stack.type));
  }

  addSeals(id: number, count: number): void {
    this.seals.set(id, (this.seals.get(id) ?? 0) + count);
  }

  /** Puts a seal into a slot, or with 0 none. What was there goes back to its stack. */
  setSeal(art: Art, slot: number, id: number): void {
    const former = art.seals[slot - 1];
    if (former) this.addSeals(former, 1);
    if (id) this.addSeals(id, -1);
    art.seals[slot - 1] = id;
  }

  /** Tells how many fragments it has given: none when the art is new. */
  gain(row: MiFaRow): number {
    const art = this.arts.get(row.id);
    if (art) art.num++;
    else this.arts.set(row.id, { row, level: 1, stage: 1, num: 0, isNew: true, seals: [0, 0] });
    return art ? 1 : 0;
  }

  canBreakThrough({ stage, num }: Art): boolean {
    return stage < stages.length && num >= stages[stage - 1]!.debrisCsm;
  }

  /** What its next level costs, unless its stage allows none. */
  levelCostOf({ level, stage }: Art): string | undefined {
    const { PropCsm, moneyCsm } = levels[level - 1]!;
    return level < stages[stage - 1]!.lvMax ? `${PropCsm}|${moneyCsm}` : undefined;
  }

  canRaise({ id, arts }: (typeof sets)[number]): boolean {
    const level = this.handbook.get(id) ?? 0;
    const { miFaLv } = setLevels[Math.max(1, level) - 1]!;
    return level < setLevels.length && arts.every(art => (this.arts.get(art)?.stage ?? 0) >= miFaLv);
  }
}

export const libraryOf = ({ store, role }: Player) => store.part('miFa', () => new Library(role));
