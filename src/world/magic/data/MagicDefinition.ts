import type { DeathFlyVO } from './DeathFlyVO';
import { number, recordOf, text } from './fields';
import type { MagicAction } from './MagicAction';
import type { MagicData } from './MagicData';
import type { MagicDemages } from './MagicDemages';
import type { MagicEffect } from './MagicEffect';
import type { MagicSound } from './MagicSound';

const USUAL_DURATION = 3000;

/** What the file says of one skill or effect. A list without members is absent. */
export class MagicDefinition extends recordOf({
  skillId: number(),
  /** 1, or the step of a combo. */
  runId: number(),
  fullName: text,
  magicType: number(),
  /** Later hits go to the controller that runs already. */
  isMutiAttack: number(),
  /** For a buff: its bearer uses this skill, and no effect is shown. */
  replaceSkill: number(),
  /** 1: the play starts before the server has answered. */
  reqType: number(),
  duration: number(USUAL_DURATION, USUAL_DURATION),
  range: number(),
  /** The caster keeps its pose while the skill goes on. */
  static: number(),
  linkSword: number(),
  linkDir: number(),
  targetDeathType: number(),
  targetDeathDelay: number(),
  demageStartType: number(),
  hurtHighlight: number(),
  damageDelay: number(),
  /** By how many pixels the effects on the ground may be off, all of a stage alike. */
  randomOffset: number(),
  timeGap: number(),
}) {
  actions: MagicAction[] | undefined = undefined;
  arrowEndactions: MagicAction[] | undefined = undefined;
  effects: MagicEffect[] | undefined = undefined;
  arrowEndeffects: MagicEffect[] | undefined = undefined;
  /** The controller places these itself. */
  specialEffects: MagicEffect[] | undefined = undefined;
  sounds: MagicSound[] | undefined = undefined;
  arrowEndsounds: MagicSound[] | undefined = undefined;
  demages: MagicDemages | undefined = undefined;
  deathFly: DeathFlyVO | undefined = undefined;
  magicData: MagicData | MagicData[] | undefined = undefined;
}
