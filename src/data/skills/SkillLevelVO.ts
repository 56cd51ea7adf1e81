import type { Cell } from '#core/resources/rows';

/** What a skill is at one level. All copies of the skill share it. */
export class SkillLevelVO {
  level = 0;
  name = '';
  desc = '';
  /** What opens the level, in words. */
  unlockText = '';
  PVEatk: Cell;

  /** The shape of its reach, and how many cells away it can begin. */
  releaseType = 0;
  distance = 0;
  rangeText = '';
  skillTargetNums = 0;
  /** Numbers, or texts with several of them. */
  parameter: Cell;
  parameter2: Cell;
  parameter3: Cell;
  deviation: Cell;

  /** Its own cooldown, and the one that it starts for its group, in ms. */
  cd = 0;
  gcd = 0;
  gcdId = 0;
  /** By how much the latter shrinks at the greatest attack speed. */
  cdMin = 0;
  mp = 0;
  mp1: Cell;

  /** The buff that it brings, with its chance. */
  buffId: number | undefined;
  buffTime: Cell;
  buffEffectChance: Cell;
  buffTarget: Cell;

  /** The skill that stands for it in automatic play. */
  skillId = 0;
}
