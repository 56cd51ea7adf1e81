/** Skills and effects that code names by their number. */
class SkillIds {
  readonly ReliveSkill = 10003;
  /** Played on who is healed. */
  readonly huixue = 1000;
  /** The attacks of magic treasures: all in a row, and one alone. */
  readonly lianxian = 1001;
  readonly fabaoAtk = 1003;
  readonly LONGZUDAZHAO = 0;

  /** The normal attacks of the player and of heroes, and the skill of the map: 0 until they are learned. */
  PuGong = 0;
  HeroPuGong = 0;
  ExpSkll = 0;

  /** Skills that may lack an effect. */
  readonly noAttackAction: readonly number[] = [];
  /** Effects of the server that belong to no skill. */
  readonly ServerSkill = new Set([0]);
}

export const SkillIdConst = new SkillIds();
