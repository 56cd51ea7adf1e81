import type { Cell } from '#core/resources/rows';
import { SkillLevelVO } from './SkillLevelVO';

/** Types of skills that strike several times. */
const MULTIPLE: readonly number[] = [3, 10, 15];

/** A skill: as the tables have it, or a copy that somebody has learned. */
export class SkillDataVO {
  /** One of the kinds of `SkillConfig`. */
  kind = 0;
  name = '';
  imageId: Cell;
  typeText = '';
  logo = 0;
  /** 1001 to 1999 belong to job 1. */
  readonly job: number;
  readonly roleType = 1;
  readonly isSkill = 1;

  /** The greatest of those that are ready is cast next. */
  index = 0;
  /** How likely it is picked, 0 to 1. */
  odds: number | undefined;
  /** The steps of its combo. */
  combo = 1;
  /** What it does, whom it is aimed at, and who is hit. */
  type = 0;
  attackTargetType = 0;
  target2 = 1;
  /** 1 when it needs a living target. */
  castCondition = 0;
  /** 1 aims at an area, 2 in a direction. */
  skillPoint = 0;
  skillType: Cell;
  number = 0;
  normalAtk: Cell;
  hurtDeviation: Cell;
  stopMoving: Cell;
  quickReplace: Cell;
  /** What a skill of the map needs to be full. */
  maxEnergy: number | undefined;

  /** By level, the first one in front. Levels may be missing. */
  readonly levels: SkillLevelVO[] = [];
  currentLevel = 1;
  limitLevel = 1;
  currLvVO: SkillLevelVO | undefined;

  // Of passive skills.
  namePlay: Cell;
  effectType = 0;
  funName = '';
  /** The skills that an enhancement belongs to. */
  skillIds: readonly string[] | undefined;

  // Of eso skills.
  order = 0;
  quality = 0;
  label: Cell;
  show: Cell;
  /** The active skill that it belongs to. */
  skill = 0;

  // What its owner has.
  learn = false;
  lock = false;
  isMaxLv = false;
  exp = 0;
  energy = 0;
  cd = 0;
  gcd = 0;
  /** Until when it cannot be used. */
  nextUseTime = 0;
  parameter1: Cell;
  parameter2: Cell;

  constructor(readonly id = 0) {
    this.job = Math.trunc(id / 1000);
  }

  get isMutiAtk(): boolean {
    return MULTIPLE.includes(this.type);
  }

  /** Adds a level. The first one that comes is in force; one below 1 has no place among the others. */
  addLevel(fields: Partial<SkillLevelVO>): void {
    const level = Object.assign(new SkillLevelVO(), fields);
    if (level.level > 0) this.levels[level.level - 1] = level;
    this.currLvVO ??= level;
  }

  /** A copy with the same levels. */
  clone(): SkillDataVO {
    const { number, nextUseTime } = new SkillDataVO();
    return Object.assign(new SkillDataVO(this.id), this, { number, nextUseTime });
  }
}
