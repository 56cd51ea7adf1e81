import { DebugAlert } from '#core/DebugAlert';
import { RunScope } from '#core/schedule/RunScope';
import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import { GameData } from '#data/GameData';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig, type HangRow } from '#data/scene/GodStoneConfig';
import type { MapPoint } from '#data/scene/points';
import { stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { landOf } from '#modules/scene/landOf';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import type { Avatar } from '#world/actors/Avatar';
import type { LeadRole } from '#world/actors/LeadRole';
import { TileUtil } from '#world/paths/TileUtil';
import { Facing } from '#world/scene/GameScene';
import { SceneController } from '#world/scene/SceneController';
import type { GodStoneModule } from '../GodStoneModule';
import { driveHeroes, restHeroes } from './driveHeroes';
import { driveMonsters } from './driveMonsters';
import { actorOf, mainMap } from './mainScene';
import { spawnPack } from './spawn';
import { watchHunt } from './watchHunt';

const BEHAVIOUR_MS = 200;
const SEARCH_MS = 10;
const AFTER_BOSS_MS = 100;
/** A boss's death blow that still holds the camera after this was cut off by something, and is ended. */
const LONGEST_STRIKE_MS = 8000;
/** From so many cells off, a hang point counts as reached. */
const NEAR = 3;
/** How long the role takes from one point to the next while nobody sees it. */
const UNSEEN_MS = { digging: 5000, idle: 2500 };

const isUnseen = () => GlobalFlags.isTurnFight || !GlobalFlags.stageVisible;

/**
 * The hunt in the main scene: monsters come up at the points that the role reaches, and they and the heroes act.
 * Behind a turn-based fight or a hidden page the scene is empty, and only the digging goes on.
 */
export class HangUp {
  /** The living monsters of the last pack. */
  readonly monsterList = new Set<string>();
  /** For developers, until the game is started again: nothing acts by itself, and a click attacks. */
  testFight = false;

  readonly #controller = SceneController.getInstance();
  #scope = new RunScope();
  #chapter: HangRow | undefined;
  /** The points that the role has reached last, and at which it has dug last by itself. */
  #reached: MapPoint | undefined;
  #digPoint: MapPoint | undefined;

  constructor(private readonly module: GodStoneModule) {}

  get isSimulated(): boolean {
    return this.#scope.has('simulation');
  }

  set fightBossState(isOn: boolean) {
    GlobalFlags.bossFighting = isOn;
    this.#scope.stop('strike');
    if (!isOn) this.#scope.after(AFTER_BOSS_MS, () => this.checkPoint(), 'checkPoint');
  }

  start(): void {
    const role = GameData.leadRole;
    if (!role) return;
    this.#takeChapter();
    if (isUnseen()) {
      this.#simulate();
      return;
    }
    if (!this.#scope.has('behaviour')) {
      this.#scope.pulse({ gap: BEHAVIOUR_MS }, () => this.#drive(), 'behaviour');
      watchHunt(this.#scope, this);
    }
    // It is the change that has the role looked after every second.
    role.isFight = false;
    role.isFight = true;
    this.#scope.after(SEARCH_MS, () => this.#controller.onTimeoutAtt(), 'search');
  }

  stop(): void {
    this.#stopRole();
    restHeroes();
    this.monsterList.clear();
    Object.assign(GlobalFlags, { diging: false, currBossId: '', bossFighting: false });
    this.module.dispatch(SceneEvent.BOSS_KILL_COMPLETE);
    this.#scope.end();
    this.#scope = new RunScope();
  }

  startTestMode(): void {
    this.module.stopAll();
    this.testFight = true;
    stage.on('click', this.#controller, this.#controller.hasMonDropInRange);
  }

  /** A fight has begun or ended, or the page is hidden or shown. */
  onStartOrStopMainScene(): void {
    const { leadRole: role, roleVO } = GameData;
    if (this.testFight || !role || !roleVO.isEnterScene || isUnseen() === this.isSimulated) return;
    this.#clearAndStart(role);
  }

  /** The hunt stands still. Whatever holds the role ends, and all hang points may be used again, the last one too. */
  beginAnew(): void {
    const role = GameData.leadRole!;
    role.disposeAllSKillMagic();
    role.animUnLock = true;
    this.#reached = this.#controller.hangPointConf = undefined;
    this.#clearAndStart(role);
  }

  /** At each hang point that the role reaches there is one pack, if the point has any, and one automatic dig. */
  checkPoint(): void {
    const { tagpoint: point, roleVO } = GameData;
    if (!point || this.isSimulated) return;
    this.#scope.stop('checkPoint');
    if (TileUtil.tileDistance(roleVO.mX, roleVO.mY, point.x, point.y) > NEAR) return;
    if (GlobalFlags.bossFighting || this.monsterList.size) this.#forgetMissing();
    else this.#spawnAt(point);

    if (!SettingManager.autoDig || GlobalFlags.currBossId || point === this.#digPoint) return;
    this.#digPoint = point;
    this.module.digging.onDigStone(false);
  }

  /** The role turns to a boss whatever it does, and to other monsters when it has nothing to do. */
  onMonsterAdded({ isBoss }: LiveThingVO, actor: Avatar): void {
    const role = GameData.leadRole;
    if (!role || !actor.onMainMap) return;
    const isFree = role.canControl && role.animUnLock && !role.targetLockId && role.isFight;
    if (!isBoss && (!isFree || GlobalFlags.bossFighting)) return;
    const search = () => (isBoss || !role.targetLockId) && this.module.dispatch(ModuleCommand.LeadSearchNext);
    this.#scope.after(SEARCH_MS, search, 'search');
  }

  /** A monster has died or gone. The fight with a boss lasts for as long as the skill that fells it holds the camera. */
  forget(id: string): void {
    this.monsterList.delete(id);
    if (!id || id !== GlobalFlags.currBossId) return;
    GlobalFlags.currBossId = '';
    if (mainMap()?.RSRole) this.fightBossState = false;
    else this.#scope.after(LONGEST_STRIKE_MS, () => GameData.leadRole?.disposeAllMagic(), 'strike');
  }

  #clearAndStart(role: LeadRole): void {
    const { tagpoint } = GameData;
    this.module.stopAll();
    this.#controller.stopHangClearMonsterDrops();
    if (!isUnseen() && tagpoint) role.forceMove(Facing.RIGHT, tagpoint.x, tagpoint.y);
    this.start();
    if (!isUnseen()) this.module.decisions.dropBagPieces();
  }

  #takeChapter(): void {
    const config = GodStoneConfig.getInstance();
    const row = landOf(GameData.chapter);
    config.currChapter = row?.chapter ?? GameData.chapter;
    if (!row) DebugAlert.alert_message(`不存在挂机配置的章节${GameData.chapter}`);
    this.#chapter = row ?? this.#chapter;
    config.mapId = row?.mapId ?? config.mapId;
  }

  #drive(): void {
    driveMonsters((monster, skillId) => this.module.fights.onMonsterAttack(monster, skillId));
    driveHeroes();
  }

  #spawnAt(point: MapPoint & { readonly direction?: number }): void {
    if (point === this.#reached) return;
    this.#reached = point;
    if ((point.direction ?? 0) <= 0 || !this.#chapter) return;
    const hp = this.testFight ? 1 : Number(this.#chapter.monsterHp) || 1;
    for (const id of spawnPack(GodStoneConfig.getInstance().getMonters(), point, hp)) this.monsterList.add(id);
  }

  #forgetMissing(): void {
    for (const id of this.monsterList) if (!actorOf(id)) this.monsterList.delete(id);
    if (!actorOf(GlobalFlags.currBossId)) GlobalFlags.currBossId = '';
  }

  #stopRole(): void {
    const role = GameData.leadRole;
    const map = mainMap();
    if (!role || !map) return;
    // The skill that fells a boss carries the role about, and would put it back long after.
    if (GlobalFlags.bossFighting) role.disposeAllMagic();
    TweenMin.kill(role);
    TweenMove.kill(role);
    role.stopAll();
    Object.assign(role, { hasReachTag: true, isFight: false, canControl: true });
    map.RSRole ??= role;
  }

  #simulate(): void {
    const gap = SettingManager.autoDig ? UNSEEN_MS.digging : UNSEEN_MS.idle;
    if (!this.isSimulated) this.#scope.pulse({ gap }, () => this.#passPoint(), 'simulation');
  }

  #passPoint(): void {
    const point = this.#controller.getNextMonsterPoint() ?? GameData.tagpoint;
    GameData.leadRole!.hasReachTag = true;
    GameData.tagpoint = point;
    if (GameParams.debug === 2) console.log(`挂机点》》${point?.x},${point?.y}`);
    this.module.digging.onDigStone(false);
  }
}
