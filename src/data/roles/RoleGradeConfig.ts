import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, highest } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** A row of the table "roleGrade": a stage of the way to immortality. */
export interface StageRow {
  readonly grade: number;
  readonly gradeName: string;
  /** The level that the break-through into it takes, and so the cap of the stage below. */
  readonly level: number;
  /** The attributes that it gives. */
  readonly gradeAttribute?: string;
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

type SuitGroups = ReadonlyMap<number, readonly SuitRow[]>;

const ROUNDS_BEFORE_SKIP = 5;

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
  readonly maxStage = highest(this.stageDic);

  #expLimits?: readonly number[];
  #useLimits?: ReadonlyMap<number, number>;
  #suits?: readonly SuitRow[];
  #suitsById?: SuitGroups;
  #suitsByNum?: SuitGroups;
  #suitsByType?: SuitGroups;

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
  get getEquipSuit(): SuitGroups {
    return (this.#suitsById ??= groupBy(this.getEquipSuitsArr, 'id'));
  }
  get getEquipNumSuit(): SuitGroups {
    return (this.#suitsByNum ??= groupBy(this.getEquipSuitsArr, 'num'));
  }

  getSuitEquipVO(id: number): readonly SuitRow[] | undefined {
    return this.getEquipSuit.get(id);
  }

  getEuqipTypeSuitArr(type: number): readonly SuitRow[] | undefined {
    const typed = () => this.getEquipSuitsArr.filter(row => row.type);
    return (this.#suitsByType ??= groupBy(typed(), 'type')).get(type);
  }

  get #limits(): ReadonlyMap<number, number> {
    const read = () => ConfigManager.getJsonList<{ type: number; number: number }>(ConfigManager.expDrugNumber);
    this.#useLimits ??= new Map(read().map(row => [row.type, Number(row.number)]));
    return this.#useLimits;
  }
}
