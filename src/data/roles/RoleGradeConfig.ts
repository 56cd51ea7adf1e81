import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';

/** A row of the table "roleGrade": a stage of the way to immortality. */
export interface StageRow {
  readonly grade: number;
  readonly gradeName: string;
  /** What the stage filter of a guild's applicants sends. */
  readonly name: string | number;
  /** The number of its plate and of its icon. */
  readonly display1: number;
  /** The number of the picture of its step. */
  readonly display2: number;
  /** After how many rounds the player's fights may be skipped. */
  readonly skipFight: number;
}

/** A row of the table "equipSuit": what so many pieces of a suit give. */
export interface SuitRow {
  readonly id: number;
  /** How many pieces. */
  readonly num: number;
  readonly type?: number;
  /** The name of the step, and what it gives. */
  readonly txt?: string;
  readonly text?: string;
}

const ROUNDS_BEFORE_SKIP = 5;

function groupBy<Row, Key>(rows: readonly Row[], keyOf: (row: Row) => Key): Map<Key, Row[]> {
  const groups = new Map<Key, Row[]>();
  for (const row of rows) {
    const group = groups.get(keyOf(row));
    if (group) group.push(row);
    else groups.set(keyOf(row), [row]);
  }
  return groups;
}

/** The role's stages and levels, the limits of what it may consume, and the suits that it may wear. */
export class RoleGradeConfig {
  static readonly xyLev = 0;

  static getInstance(): RoleGradeConfig {
    return single(RoleGradeConfig);
  }

  readonly stageList: readonly StageRow[] = ConfigManager.getJsonList<StageRow>(ConfigManager.roleGrade).map(row => ({
    ...row,
    skipFight: row.skipFight || ROUNDS_BEFORE_SKIP,
  }));
  readonly stageDic: ReadonlyMap<number, StageRow> = new Map(this.stageList.map(row => [row.grade, row]));

  #expLimits?: readonly number[];
  #useLimits?: ReadonlyMap<number, number>;
  #suits?: readonly SuitRow[];

  /** The experience that level 1 needs, level 2, and so on. */
  get expLimits(): readonly number[] {
    this.#expLimits ??= ConfigManager.getJsonList<{ exp: number }>(ConfigManager.roleLevUp).map(({ exp }) =>
      Number(exp),
    );
    return this.#expLimits;
  }

  /** The kinds of consumables of which one may use only so many. */
  get expDrugNumber(): readonly number[] {
    return [...this.#limits.keys()];
  }

  /** How many of a kind one may use, 0 where nothing is said. */
  getProUseMaxNum(type: number): number {
    return this.#limits.get(type) ?? 0;
  }

  /** All steps of all suits. */
  get getEquipSuitsArr(): readonly SuitRow[] {
    this.#suits ??= ConfigManager.getJsonList<SuitRow>(ConfigManager.equipSuit);
    return this.#suits;
  }

  /** The steps by suit, and by how many pieces they take. */
  get getEquipSuit(): ReadonlyMap<number, readonly SuitRow[]> {
    return groupBy(this.getEquipSuitsArr, row => row.id);
  }
  get getEquipNumSuit(): ReadonlyMap<number, readonly SuitRow[]> {
    return groupBy(this.getEquipSuitsArr, row => row.num);
  }

  getSuitEquipVO(id: number): readonly SuitRow[] | undefined {
    return this.getEquipSuit.get(id);
  }

  getEuqipTypeSuitArr(type: number): readonly SuitRow[] | undefined {
    return groupBy(this.getEquipSuitsArr, row => row.type).get(type);
  }

  get #limits(): ReadonlyMap<number, number> {
    const read = () => ConfigManager.getJsonList<{ type: number; number: number }>(ConfigManager.expDrugNumber);
    this.#useLimits ??= new Map(read().map(row => [row.type, Number(row.number)]));
    return this.#useLimits;
  }
}
