/*
 * Picks an attack skill in two ways: a player facing a boss gets a fixed finisher by job, and
 * other pairings get what SkillDataManager finds usable.
 */
import { LiveThingType } from '#data/roles/LiveThingType';
import { SkillConfig } from '#data/skills/SkillConfig';
import { SkillDataManager } from '#data/skills/SkillDataManager';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { JobProcol } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { Player } from './Player';

export const BOSS_SKILL = { firstJob: 9004, others: 9008 };
const PLAIN_QUALITY = 5;
const LAST_ACTION = 8;

/** The skill of an actor's next attack. A player strikes a boss the more richly, the better that one's drops are. */
export function chooseSkill(attacker: Player, target: Player): SkillDataVO | undefined {
  const record = attacker.liveVO;
  if (!record) return undefined;
  const usual = () => SkillDataManager.getInstance().getCanUseSkill(record);
  if (attacker.mType !== LiveThingType.PLAYERTYPE || !target.liveVO?.isBoss) return usual();
  // A quality of 5 or less gives -1, 7 gives 1, and 14 or more gives 8. It is set before the
  // lookup, so it stays even if the finisher has no entry.
  attacker.actIndex = Math.min(LAST_ACTION, Math.max(0, GlobalFlags.digQuality - PLAIN_QUALITY) - 1);
  const finisher = record.job === JobProcol.JX ? BOSS_SKILL.firstJob : BOSS_SKILL.others;
  return SkillConfig.getInstance().getSkillMode(finisher) ?? usual();
}
