import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SkillConfig } from '#data/skills/SkillConfig';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { Avatar } from '#world/actors/Avatar';
import { TileUtil } from '#world/paths/TileUtil';
import { allActors } from './mainScene';

type Attack = (monster: Avatar, skillId: number) => void;

const THINK_MS = 1000;
const USUAL_REACH = 3;
/** The directions in which it tries to leave the role's cell, counted from the one that the role faces. */
const WAYS_ASIDE = [2, 3, 4, 5, 6, 7, 8, 9];

function stepAside(monster: Avatar, { mX, mY }: LiveThingVO): void {
  for (const turn of WAYS_ASIDE) {
    const cell = TileUtil.moveOneStep(mX, mY, (GameData.roleVO.dir + turn) % WAYS_ASIDE.length);
    if (!cell) continue;
    if (!monster.moveOneStepTo(cell.x, cell.y, 0)) monster.onStand();
    return;
  }
}

function pursue(monster: Avatar, record: LiveThingVO, attack: Attack): void {
  const { mX, mY } = GameData.roleVO;
  const [dx, dy] = [Math.abs(mX - record.mX), Math.abs(mY - record.mY)];
  const reach = SkillConfig.getInstance().getSkillMode(record.defaultSkill)?.levels[0]?.distance ?? USUAL_REACH;
  if (Math.max(dx, dy) > record.warnRange) {
    monster.targetLockId = '';
    monster.trigerTarget = undefined;
    monster.reachTarget();
  } else if (!dx && !dy) stepAside(monster, record);
  else if (Math.hypot(dx, dy) <= reach) attack(monster, record.defaultSkill);
  else if (!monster.moveOneStepTo(mX, mY, reach)) monster.onStand();
}

/** Each monster decides once a second. While a boss is fought, the others only look on. */
export function driveMonsters(attack: Attack): void {
  const now = FrameManager.currentTimer;
  for (const monster of allActors().reverse()) {
    if (monster.mType !== LiveThingType.MONTYPE || now - monster.lastCheckTime < THINK_MS) continue;
    monster.lastCheckTime = now;
    const record = monster.liveVO;
    if (!record || (GlobalFlags.bossFighting && !record.isBoss)) continue;
    monster.targetLockId ||= GameData.roleVO.UUID;
    if (record.hp > 0 && record.remainBlood > 0) pursue(monster, record, attack);
  }
}
