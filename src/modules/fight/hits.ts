import { CommandMap } from '#core/net/CommandMap';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import type { HPVO, TurnbaseHurtVO, TurnbaseTargetVO } from '#proto';
import type { Avatar } from '#world/actors/Avatar';

/** The type of an entry of a hit that lets its target rise again. */
export const REVIVE = 3;

export const AttackType = { revive: -1, plain: 0, combo: 1, counter: 2, stun: 3 } as const;

/** The treasure that brings its owner back. It acts with the revival, not with the blow. */
const REVIVING_TREASURE = 602;

const hpIn = (record: HPVO | undefined) => Number(record?.hp?.value ?? 0);

/** Gives somebody his hit points. His bar stays as it is, until the blow is seen. */
export function takeHp({ liveVO }: Avatar, record: HPVO | undefined, remaining = hpIn(record)): void {
  if (!liveVO || !record) return;
  liveVO.updateHPVO(record);
  liveVO.remainBlood = remaining;
}

/** Gives a hit to its target. One that he survives by a revival fells him: the revival is returned, to be played next. */
export function takeHit(target: Avatar, hit: TurnbaseTargetVO): TurnbaseHurtVO | undefined {
  const remaining = hpIn(hit.hp);
  const revival = remaining > 0 && hit.showVos.some(({ type }) => type === REVIVE) ? revivalFrom(hit) : undefined;
  if (revival) {
    hit.hp!.hp!.value = '0';
    hit.fabaoIds = hit.fabaoIds.filter(id => id !== REVIVING_TREASURE);
  }
  takeHp(target, hit.hp, remaining);
  return revival;
}

function revivalFrom({ targetId, hp, fabaoIds }: TurnbaseTargetVO): TurnbaseHurtVO {
  return CommandMap.getProtoClass('TurnbaseHurtVO')!.create({
    attackerId: targetId,
    skillId: SkillIdConst.ReliveSkill,
    attackType: AttackType.revive,
    hpVO: hp,
    actions: [{ targetId, changeValue: `${hpIn(hp)}`, hp }],
    fabaoIds: fabaoIds.filter(id => id === REVIVING_TREASURE),
  });
}
