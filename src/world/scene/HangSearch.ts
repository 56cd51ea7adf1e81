import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { GameData } from '#data/GameData';
import { Grid } from '#data/map/Grid';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import type { MapPoint } from '#data/scene/points';
import { Handler } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { PointVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Avatar } from '../actors/Avatar';
import type { LeadRole } from '../actors/LeadRole';
import { PkRule } from '../actors/PkRule';
import { PathFinder } from '../paths/PathFinder';
import { TileUtil } from '../paths/TileUtil';
import type { LiveThing } from '../things/LiveThing';
import { debugLine } from './debugLine';
import { disposeThing, findThing } from './sceneThings';

const { MONTYPE, PLAYERTYPE } = LiveThingType;
const SOON_MS = 10;
const RETRY_MS = 20;
/** How far round the middle of a view a walkable cell is looked for. */
const VIEW_RINGS = 10;

/** The actors of the main scene, from back to front. */
function actors(): Avatar[] {
  return LayerManager.scene?.sceneBG.elementLayer.allLiveThing.filter(thing => thing instanceof Avatar) ?? [];
}

/** Of equally near ones the last. */
function nearestOf(some: readonly Avatar[], distance: (record: LiveThingVO) => number): Avatar | undefined {
  const least = Math.min(...some.map(actor => distance(actor.liveVO!)));
  return some.filter(actor => distance(actor.liveVO!) === least).at(-1);
}

/**
 * Lets the own role hunt by itself: it attacks the monsters that there are, and otherwise walks to the chapter's next
 * hang point. Where there is none it sweeps the map, view by view.
 */
export class HangSearch {
  /** How many cells from the hang point a monster may be. */
  hangRange = 999_999;
  /** The chapter's points, and those that are left of this round. */
  hangPointConf: readonly PointVO[] | undefined;
  hangPointArr: PointVO[] = [];

  get role(): LeadRole {
    return GameData.leadRole!;
  }

  /** The living actor of a kind that is nearest to a cell. Template 0 and monster type -1 stand for any. */
  getMinDisMonster(
    col: number,
    row: number,
    templateId = 0,
    kind: string = MONTYPE,
    monsterType = -1,
  ): Avatar | undefined {
    const isMeant = (record: LiveThingVO) =>
      record.mType === kind &&
      record.hp > 0 &&
      (kind !== PLAYERTYPE || record !== GameData.roleVO) &&
      (kind !== MONTYPE || monsterType < 0 || record.monsterType === monsterType) &&
      (!templateId || record.templateId === templateId);
    const meant = actors().filter(({ liveVO }) => liveVO && isMeant(liveVO));
    return nearestOf(meant, ({ mX, mY }) => TileUtil.sqrtDistance2(mX - col, mY - row));
  }

  /** Attacks a monster, if the hunt has begun and there is one. */
  hasMonDropInRange(): boolean {
    return !!GameData.tagpoint && this.hasMonsterOrCollectInRange();
  }

  /** Attacks a boss, or else the nearest monster. The dead that it comes across will be cleared away. */
  hasMonsterOrCollectInRange(): boolean {
    const monsters = actors().filter(({ liveVO }) => liveVO?.mType === MONTYPE);
    for (const dead of monsters) if (dead.liveVO!.hp <= 0) dead.finalDestroy(new Handler(dead, dead.dispose));
    const living = monsters.filter(({ liveVO }) => liveVO!.hp > 0);
    const { mX, mY } = GameData.roleVO;
    const inRange = living.filter(({ liveVO }) => this.#isInRange(liveVO!));
    const boss = living.filter(({ liveVO }) => liveVO!.isBoss).at(-1);
    const target = boss ?? nearestOf(inRange, record => TileUtil.tileDistance(mX, mY, record.mX, record.mY));
    if (target) this.role.seekAttack(target.mParam);
    return !!target;
  }

  /** Attacks, or else walks on soon. */
  searchNextMons(): void {
    if (!this.hasMonDropInRange()) TweenMin.delayCall(SOON_MS, this.onStartHangUpAI, this);
  }

  /** Once a second: a role that has come to rest is given something to do. */
  onTimeoutAtt(): void {
    const { role } = this;
    if (!role.isFight || role.isWalkOrAttack) return;
    const target = findThing(LayerManager.scene, role.targetLockId, Avatar)?.liveVO;
    debugLine('canControl', () => `--onTimeoutAtt:${target?.UUID}|${target?.hp ?? 0}`);
    if (!target || target.hp <= 0) {
      this.dropTarget();
      role.reachTarget();
      this.searchNextMons();
    } else if (role.alreadyFindPath) {
      role.checkTargetDis();
    } else {
      role.targetx = role.targety = -1;
      role.seekAttack(role.targetLockId);
    }
  }

  onStartHangUpAI(): void {
    const { role } = this;
    if (!role.isFight || this.randompoint()) return;
    const centre = this.getNextViewTag();
    if (!centre || (centre.x === role.tilex && centre.y === role.tiley)) {
      TweenMin.delayCall(RETRY_MS, this.onStartHangUpAI, this);
      return;
    }
    role.targetLockId = '';
    role.targetx = role.targety = -1;
    GameData.tagpoint = centre;
    this.#walkTo(centre);
  }

  /** Walks to the present hang point, or from there to the next: 1. Without one 0, and between two cells -1. */
  randompoint(): number {
    const { role } = this;
    if (role.leftTime !== -1) return -1;
    const point: MapPoint | undefined = (!role.hasReachTag && GameData.tagpoint) || this.#takeNextPoint();
    if (point) this.#walkTo(point);
    return point ? 1 : 0;
  }

  /** The points go round. Between two visits to the only one of a chapter there is none. */
  getNextMonsterPoint(): PointVO | undefined {
    const isFirstRound = !this.hangPointConf;
    this.hangPointConf ??= GodStoneConfig.getInstance().getHangPoints(GameData.chapter) ?? [];
    if (!this.hangPointArr.length) {
      this.hangPointArr = [...this.hangPointConf];
      GlobalFlags.canLoopHang = this.hangPointConf.length > 1;
      if (!isFirstRound && !GlobalFlags.canLoopHang) return undefined;
    }
    return this.hangPointArr.shift();
  }

  getNextViewTag(): PointVO | undefined {
    const centre = PathFinder.instance.getNextViewCenter();
    const { mX, mY } = GameData.roleVO;
    return centre && PathFinder.instance.checkNode(mX, mY, centre.x, centre.y, VIEW_RINGS);
  }

  continueTaskHandler(): void {
    if (!this.role.targetLockId && !this.hasMonDropInRange()) this.onStartHangUpAI();
  }

  onAvatar_Goto_End(): void {
    const { role } = this;
    role.tellPosition();
    if (!role.isFight) {
      role.reachTarget();
      TimerManager.setTimeout(this.continueTaskHandler, this, SOON_MS);
      return;
    }
    const hasWalked = role.alreadyFindPath;
    role.moveStop();
    if (this.#isAtHangPoint()) role.hasReachTag = true;
    // Who was there already may be sent to this very cell again.
    if (!hasWalked) this.searchNextMons();
    else if (!this.hasMonDropInRange()) this.onStartHangUpAI();
  }

  onAvatar_Follow_End(actor: Avatar | undefined, target: Avatar | undefined): void {
    if (!actor || !target) return;
    actor.onStand();
    const recordOf = ({ mParam }: LiveThing) => GameData.mainSceneVO.playerDic.get(mParam);
    const lives = (one: LiveThing) => (recordOf(one)?.hp ?? 0) > 0;
    if (!recordOf(target) && target.mParam) disposeThing(target.mParam);
    if (!lives(actor) || !lives(target)) {
      DispatchManager.dispatchEventN(ModuleCommand.LeadSearchNext);
    } else if (PkRule.canAttackMouseTarget(target)) {
      actor.targetLockId = target.mParam;
      actor.trigerTarget = target;
      actor.tagAttack(target);
    }
  }

  /** The role forgets whom it was after. */
  protected dropTarget(): void {
    this.role.targetLockId = '';
    this.role.trigerTarget = undefined;
  }

  /** Nothing more is begun, until the role is told to fight anew. */
  protected stopSearch(): void {
    TweenMin.killDelayCall(this.onStartHangUpAI, this);
    TimerManager.removeFromSceond(this.onTimeoutAtt, this);
  }

  /** A point to which no way leads is passed over. */
  #walkTo({ x, y }: MapPoint): void {
    const { role } = this;
    role.reachTo(x, y);
    if (!role.isStranded) return;
    role.reachTarget();
    role.hasReachTag = true;
  }

  #isInRange({ mX, mY }: LiveThingVO): boolean {
    const { tagpoint, mapMode } = GameData;
    return !!mapMode?.fullMap || !tagpoint || TileUtil.tileDistance(mX, mY, tagpoint.x, tagpoint.y) <= this.hangRange;
  }

  /** A point that is blocked counts as reached from as near as one gets, if the role has not been put on it. */
  #isAtHangPoint(): boolean {
    const { tagpoint, roleVO } = GameData;
    const nearest = tagpoint && PathFinder.instance.checkNode(roleVO.mX, roleVO.mY, tagpoint.x, tagpoint.y, VIEW_RINGS);
    return [tagpoint, nearest].some(cell => cell?.x === roleVO.mX && cell.y === roleVO.mY);
  }

  #takeNextPoint(): PointVO | undefined {
    const point = this.getNextMonsterPoint();
    if (!point) return undefined;
    const { x, y } = point;
    if (!Grid.instance.contains(x, y)) {
      notice1(`${x},${y}怪物刷新点不能超出地图范围`);
      this.hangPointConf = this.hangPointConf?.filter(one => one !== point);
      return undefined;
    }
    Grid.instance.clearPlayers(GameData.roleVO.mX, GameData.roleVO.mY);
    GameData.tagpoint = point;
    this.role.hasReachTag = false;
    const all = this.hangPointConf!.length;
    if (GameParams.debug === 2) console.log(`${all - this.hangPointArr.length}_${all}挂机点》》${x},${y}`);
    return point;
  }
}
