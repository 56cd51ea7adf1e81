import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { Grid } from '#data/map/Grid';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { MapPoint } from '#data/scene/points';
import { SkillDataManager } from '#data/skills/SkillDataManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Avatar } from '#world/actors/Avatar';
import { BattlePet } from '#world/actors/BattlePet';
import { SceneController } from '#world/scene/SceneController';
import { actorOf, heroes } from './mainScene';

/** In cells: from where a hero is fetched to the role, from where it follows, and what counts as next to a cell. */
const LOST = 10;
const LAGGING = 3;
const ADJACENT = 1.42;
const USUAL_REACH = 2;
const ATTACK_PAUSE_MS = 800;

const cellOf = ({ mX, mY }: LiveThingVO): MapPoint => ({ x: mX, y: mY });
const distance = ({ mX, mY }: LiveThingVO, { x, y }: MapPoint) => Math.hypot(x - mX, y - mY);

function stepTo(hero: BattlePet, cell: MapPoint | undefined, range: number): void {
  if (!cell || !hero.moveOneStepTo(cell.x, cell.y, range)) hero.onStand();
}

function halt(hero: BattlePet): void {
  if (hero.pose !== BodyAnimator.STAND) hero.reachTarget();
}

function fetch(hero: BattlePet): void {
  const cell = GameData.roleVO.getNextCorner();
  if (!cell) return;
  hero.animUnLock = true;
  hero.setFlickerPos(cell.x, cell.y);
}

function fight(hero: BattlePet, record: LiveThingVO, target: Avatar): void {
  const skill = SkillDataManager.getInstance().getCanUseSkill(record);
  const reach = skill?.levels[0]?.distance ?? USUAL_REACH;
  const cell = cellOf(target.liveVO!);
  hero.targetLockId = target.mParam;
  hero.trigerTarget = target;
  if (!skill || distance(record, cell) > reach) {
    stepTo(hero, cell, reach);
    return;
  }
  if (hero.index === GameData.atkIndex) hero.tagAttack(target);
  else hero.delayToAttack();
  hero.lastCheckTime = FrameManager.currentTimer + ATTACK_PAUSE_MS;
}

/** It makes for where the role is going, and shares no cell once it is there. */
function accompany(hero: BattlePet, record: LiveThingVO): void {
  const { leadRole, roleVO } = GameData;
  const goal = { x: leadRole?.targetx ?? 0, y: leadRole?.targety ?? 0 };
  if (goal.x > 0 && goal.y > 0) {
    if (distance(record, goal) > ADJACENT) stepTo(hero, goal, 1);
    else halt(hero);
  } else if (distance(record, cellOf(roleVO)) > LAGGING) {
    stepTo(hero, cellOf(roleVO), 1);
  } else if (hero.leftTime <= 0) {
    if (Grid.instance.getNode(record.mX, record.mY).players.length > 1) stepTo(hero, roleVO.getNextCorner(), 0);
    else halt(hero);
  }
}

function drive(hero: BattlePet, record: LiveThingVO): void {
  const { mX, mY } = GameData.roleVO;
  hero.remvoeDelayAttack();
  if (Math.max(Math.abs(mX - record.mX), Math.abs(mY - record.mY)) >= LOST) {
    fetch(hero);
    return;
  }
  if (!hero.animUnLock) return;
  const locked = actorOf(hero.targetLockId);
  const target = locked?.isAlive ? locked : SceneController.getInstance().getMinDisMonster(record.mX, record.mY);
  if (target) fight(hero, record, target);
  else accompany(hero, record);
}

/** The role's heroes strike in turn at the nearest monster, and otherwise keep up with it. */
export function driveHeroes(): void {
  for (const hero of heroes()) {
    if (hero instanceof BattlePet && hero.liveVO && hero.lastCheckTime < FrameManager.currentTimer)
      drive(hero, hero.liveVO);
  }
}

/** The next hero is to strike, whatever keeps the one whose turn it was. */
export function passTurn(): void {
  GameData.atkIndex = (GameData.atkIndex + 1) % GameData.battlePetIds.length;
}

/** None waits for its turn any more. */
export function restHeroes(): void {
  for (const hero of heroes()) if (hero instanceof BattlePet) hero.remvoeDelayAttack();
}
