/*
 * Keeps the main scene and the fight scene and takes the own role from land to land. Start-up
 * makes both scenes once and begins to load the chapter's map; when that load completes, the role
 * is placed and the entrance is asked for at the server. The answer brings the heroes and moves on
 * if the chapter now names another map. A change of land or another login clears the old land and
 * then follows the same path from the load onwards. Clearing resets data that is shared through
 * GameData, so new map ids are written after it.
 */
import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { wqResManager } from '#core/resources/wqResManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { NumberUtil } from '#core/text/NumberUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import type { MapMode } from '#data/map/MapMode';
import { LinkTargetType } from '#data/progress/LinkTargetType';
import { LiveThingType } from '#data/roles/LiveThingType';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { SceneConfig } from '#data/scene/SceneConfig';
import { stage } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { EnterScene_C, MoveStep_C, SceneRefresh_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { SceneActionType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { Avatar } from '#world/actors/Avatar';
import type { LeadRole } from '#world/actors/LeadRole';
import { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { layerPlans } from '#world/map/layerPlans';
import { PathFinder } from '#world/paths/PathFinder';
import { TileUtil } from '#world/paths/TileUtil';
import { debugLine } from '#world/scene/debugLine';
import { Facing, FIGHT_SCENE, GameScene, MAIN_SCENE } from '#world/scene/GameScene';
import { SceneController } from '#world/scene/SceneController';
import { findThing } from '#world/scene/sceneThings';
import { Ambience } from './Ambience';
import { Entrance } from './Entrance';
import { formationOf, heroesOf } from './heroSquad';
import { landOf } from './landOf';
import { Riding } from './Riding';
import { SceneRelays } from './SceneRelays';
import { takeClothSkills } from './takeClothSkills';

/**
 * The fight scene has this fixed size, while the main scene follows the stage.
 */
const WIDTH = 720;
const FIGHT_HEIGHT = 1560;
/** What the main screen covers of the stage's lower end. */
const COVERED = 300;
/** The column and the row on which the role stands where its chapter names none. */
const ANYWHERE = 50;
/** How long after its load a map counts as settled. */
const MAIN_SETTLED_MS = 100;
const FIGHT_SETTLED_MS = 50;
const WELCOME_STEP = 64;

/**
 * Where the chapter has no land, the map that the role already has is kept.
 */
const mapOfChapter = () => Number(landOf(GameData.chapter)?.mapId ?? GameData.roleVO.mapId);

/** The map of the role's chapter. `GameData.mapMode` stays that one's until the next login. */
function takeMapOfChapter(): number {
  const { roleVO } = GameData;
  roleVO.mapId = mapOfChapter();
  GameData.mapMode = MapManager.getInstance().getMapMode(roleVO.mapId);
  return roleVO.mapId;
}

/** Owns the main scene and the fight scene: loads their maps, puts the role on its own, and hears the server for them. */
export class SceneModule extends SceneRelays {
  readonly sceneController = SceneController.getInstance();
  /** Both are there from `onStartUpScene` on. */
  mainScene!: GameScene;
  fightScene!: GameScene;
  inited = false;

  /**
   * One entrance serves all logins, since it remembers which new role has been reported.
   */
  readonly #entrance = new Entrance(message => this.#afterEntrance(message));
  readonly #ambience = new Ambience();
  /**
   * Missing until start-up, because it needs the main scene and its role.
   */
  #riding?: Riding;
  /**
   * The map of the previous fight, handed over when the next one begins so that its pictures can
   * be released.
   */
  #lastFightMap?: MapMode;

  protected override initListeners(): void {
    super.initListeners();
    this.addSocketListener(Cmd.SceneRefresh_C, this.onNetSceneRefreshHandler);
    this.addSocketListener(Cmd.MoveStep_C, this.onAvatar_Move_Step_C);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.onLoginSuccess);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#leaveLand);
    this.addMessageListener(ModuleCommand.START_CHANGE_MAP, this.onStartChangeMap);
    this.addMessageListener(ModuleCommand.CLEAR_FIGHT_SCENE, this.clearFightScene);
    this.addMessageListener(ModuleCommand.PET_CHANGE, this.onChangePet);
    this.addMessageListener(ModuleCommand.MISSION_REFRESH_EVENT, this.onMissionChange);
    this.addMessageListener(ModuleCommand.TRANSMIT_DAILY_ACTIVITY, this.requestTransmitDailyAct_S);
    this.addMessageListener(ModuleCommand.AUTO_FIGHT, this.onHangUp);
    this.addMessageListener(SceneEvent.MapoLoadComplete, this.onMapoLoadComplete);

    const controller = this.sceneController;
    // The handlers from here on are methods of the controller, so it is passed along as their
    // receiver.
    this.addMessageListener(ModuleCommand.LeadSearchNext, controller.searchNextMons, controller);
    this.addMessageListener(SceneEvent.REQUEST_DISPOSE_PLAYER, controller.disposeLiveThingById, controller);
    this.addMessageListener(SceneEvent.Avatar_Goto_End, controller.onAvatar_Goto_End, controller);
    this.addMessageListener(SceneEvent.Avatar_Follow_End, controller.onAvatar_Follow_End, controller);
    this.addMessageListener(SceneEvent.BOSS_Drop_Item, controller.handerDropItem, controller);
  }

  /** Makes the scenes and loads the map of the chapter, once. The preparations run before the role enters. */
  onStartUpScene(preparations: readonly (() => void)[] = []): void {
    if (this.inited) return;
    // Set before the work begins, so that a second call returns even if it comes while the scenes
    // are being made.
    this.inited = true;
    // A copy, because the entrance takes the pieces off its list one by one and the caller's list
    // must stay whole.
    this.#entrance.preparations = [...preparations];
    NumberUtil.init();
    const mapId = takeMapOfChapter();
    this.#makeMainScene(mapId);
    this.#makeFightScene();
    this.#riding = new Riding(this.mainScene, this.#role);
    const effects = UIEffectManager.getInstance();
    FrameManager.instance.addFrameHandler(effects.onEnterFrame, effects);
    // The load comes last, since its completion needs the scene to be there.
    this.#showLand(mapId);
  }

  onMapoLoadComplete(mapId: number): void {
    const mode = MapManager.getInstance().getMapMode(mapId);
    // A mode with a gridMap belongs to the main scene. Anything else counts as a fight map, also
    // an id without a mode.
    if (mode?.gridMap) this.#beginMainMap();
    else this.#beginFightMap(mode);
    this.dispatch(ModuleCommand.CHANGE_MAP_ID);
  }

  /** Puts the own role on the chapter's first hang point. */
  enterScene(): void {
    const { roleVO } = GameData;
    const { sceneBG, sceneVo } = this.mainScene;
    const role = this.#role;
    roleVO.signShow = true;
    roleVO.speed = SceneConst.priceSpeed * SceneConst.baseSpeed;
    const start = GodStoneConfig.getInstance().getHangPoints(GameData.chapter)?.[0];
    // Clearing a land disposes the scene's data, so the own role is entered into it again on each
    // map.
    sceneVo.playerDic.set(roleVO.UUID, roleVO);
    // The data gets its place first, because the role reads mX and mY from it below.
    roleVO.setPos(start?.x ?? ANYWHERE, start?.y ?? ANYWHERE);
    role.setBG(sceneBG);
    role.setPos(roleVO.mX, roleVO.mY);
    role.toturn(Facing.LEFT, false);
    role.setHPList(roleVO.hpVO, roleVO.angleVO);
    sceneBG.elementLayer.addElement(role);
    takeClothSkills(role, roleVO);
    role.canControl = true;
    role.allVisibleExceptBody = false;
    role.shadowAlpha = 1;
    sceneBG.checkAddToFieldAndMap(role);
    // Name and bar are off, but a bubble or a bar that is asked for later must be seen on every map.
    role.head.visible = role.visible;
    role.onStand();
    sceneBG.RSRole = role;
    sceneBG.moveField();
    GlobalFlags.createEffectEnd = true;
    this.mainScene.run();
  }

  /** Goes to another tiled map. */
  onStartChangeMap(mapId: number): void {
    const { sceneId = 0 } = GameData.mainSceneVO;
    // The check for the same map lets callers name the chapter's map without knowing whether it is
    // shown already; nothing is reloaded then.
    if (!this.inited || mapId === sceneId || !this.mainScene.canShow(mapId)) return;
    // A value other than zero later tells delayMainFrameHandler that this was a change of map,
    // after which the heroes have to be set up again.
    GlobalFlags.oldMainMapId = sceneId;
    // Noted before the change, which sends the order to stop the automatic attack.
    GlobalFlags.oldAutoBoss = SettingManager.autoDig || SettingManager.preAutoDig;
    this.#changeLand(mapId);
  }

  clearMaintScene(): void {
    const role = this.#role;
    // The ride ends first, while the scene still stands, so that a mount on its way can be taken
    // out of it.
    this.#riding?.stop();
    this.dispatch(SceneEvent.MAIN_SCENE_CLEARING);
    this.sceneController.stopHangClearMonsterDrops();
    this.#clear(this.mainScene);
    // A running tween would go on moving the role after it has been taken off the map.
    TweenMin.kill(role);
    role.isFight = role.isFind = false;
    log(DebugLog.stopTag, 'stopAll-1');
    role.stopAll();
    role.disposeAllMagic();
    role.hasReachTag = true;
    this.sceneController.dispose();
    GameData.roleVO.clear();
    // After another login it is another role's.
    role.mParam = GameData.roleVO.UUID;
    // The map starts anew with the own role alone. Its key must be the id set just above, or the
    // role would be listed under that of the last login.
    GameData.ctrlAvatars = new Map([[role.mParam, role]]);
    LiveThingType.init2();
  }

  clearFightScene(): void {
    this.#clear(this.fightScene);
    // The background goes together with the scene here. For the main scene #changeLand does this
    // separately, so that a session's end leaves it in place.
    this.fightScene.sceneBG.dispose();
  }

  onFightSceneRemoved(): void {
    this.clearFightScene();
    // The land behind the fight gets its music back. After #clearLand there is no scene id, and 0
    // is looked up instead.
    this.#ambience.playMusic(MapManager.getInstance().getMapMode(GameData.mainSceneVO.sceneId ?? 0));
  }

  addBattlePet(): void {
    const squad = GameData.battlePet;
    GameData.battlePetIds = formationOf(squad);
    // The index points into battlePetIds, and the new list may be shorter than the old one.
    GameData.atkIndex = 0;
    // The ids are taken even before start-up, but figures can be made only once there is a main
    // scene.
    if (squad && this.inited) this.sceneController.refresher.addBattlePet(heroesOf(squad), this.mainScene);
  }

  onChangePet(): void {
    // The old heroes go before the new ones come, so one that is in both squads is made anew and
    // does not stand there twice.
    for (const id of GameData.mainSceneVO.battlePetDic.keys) {
      this.sceneController.refresher.removeCompanion(`${id}`, this.mainScene);
    }
    this.addBattlePet();
  }

  onNetSceneRefreshHandler({ action, sceneInfo: view }: SceneRefresh_C): void {
    if (!view || !this.inited) return;
    // A refresh is handled like an addition; any other action takes the listed things away.
    const isAdded = action === SceneActionType.ADD || action === SceneActionType.REFRESH;
    debugLine('场景增删', () => {
      const lists = { 玩家: view.users, 怪物: view.monsters, npc: view.npcs, 英雄: view.heros, 掉落: view.drops };
      const counts = Object.entries(lists).map(([name, list]) => `${name}：${list?.length ?? 0}`);
      return (isAdded ? '++++' : '----') + counts.join(' ');
    });
    if (isAdded) this.sceneController.refresher.addSceneLiveThings(view, this.mainScene);
    else this.sceneController.refresher.removeSceneLiveThings(view, this.mainScene);
  }

  /** Another player walks. */
  onAvatar_Move_Step_C({ id, mapId, currPoint: from, nextPoint: to }: MoveStep_C): void {
    // The own role is moved by the client itself, so the server's echo of its steps is ignored, as
    // is a step without both ends.
    if (id === GameData.roleUUID || !from || !to) return;
    const actor = findThing(LayerManager.scene, id, Avatar);
    // The step may come late: the walker can be out of view, dead, or on a map that the role has
    // left.
    if (!actor?.liveVO || actor.liveVO.hp <= 0 || mapId !== GameData.roleVO.mapId) {
      log('角色已死', `${id}不在视野内`);
      return;
    }
    // The cell is given up while the data still holds the old place; once the walk has begun it
    // may name another.
    PathFinder.instance.removePlayer(actor.liveVO.mX, actor.liveVO.mY, actor);
    actor.isLiveBlock = false;
    // The distance is measured between the two points of the message, not from where the figure
    // happens to stand.
    actor.passMoveTo(to.x, to.y, TileUtil.tileDistance(from.x, from.y, to.x, to.y));
  }

  onHangUp(on: boolean): void {
    const controller = this.sceneController;
    // Switching off must name the same method and receiver as here, or the tick each second would
    // go on.
    if (on) TimerManager.addToSecond(controller.onTimeoutAtt, controller);
    else TimerManager.removeFromSceond(controller.onTimeoutAtt, controller);
  }

  requestTransmitDailyAct_S(activityId: number): void {
    // Arguments are sent as text, so activity 7 goes out as ['7'].
    this.sendSocketMessage({ type: LinkTargetType.DAILY, args: [`${activityId}`] }, Cmd.Transmit_S);
  }

  onMissionChange(mission: { readonly missionId: number } | undefined): void {
    if (!mission) return;
    SceneConfig.getInstance().onChangeRelate(mission.missionId);
    SceneConfig.getInstance().onResetRelate(mission.missionId);
  }

  /** Another login finds the scene as it is now, and may be another role's. */
  private onLoginSuccess(): void {
    // Unlike onStartChangeMap, this reloads the land even when the map is the same, because the
    // role may be another. Before start-up nothing is done, as start-up takes the chapter's map
    // itself.
    if (this.inited) this.#changeLand(takeMapOfChapter());
  }

  private delayMainFrameHandler(): void {
    this.#ambience.playMusic(GameData.mapMode);
    // After a change of map no new entrance is asked for, so the heroes come back here. With zero
    // they are left to the entrance's answer.
    if (GlobalFlags.oldMainMapId) this.addBattlePet();
    // Tells the starting place as if the role had walked there, so that a jump which begins right
    // there is noticed.
    this.dispatch(ModuleCommand.Role_Postion_Change, this.#role);
    this.dispatch(ModuleCommand.CHANGE_SCENE_COMPLETE);
  }

  private delayFightFrameHandler(): void {
    this.#ambience.playMusic(GameData.mapMode);
  }

  get #role(): LeadRole {
    // Holds only after the main scene has been made, so callers check inited or run after
    // start-up.
    return this.mainScene.role!;
  }

  /** Until the next login the land lies empty, and there is no music. */
  #leaveLand(): void {
    if (!this.inited) return;
    this.#clearLand();
    // The next hunt begins without the digging that would go on from another map.
    GlobalFlags.oldMainMapId = 0;
    // Otherwise a fight map that was loaded a moment ago would start its music after the silence
    // below.
    TimerManager.clearTimeout(this.delayFightFrameHandler, this);
    this.#ambience.playMusic(undefined);
  }

  #clearLand(): void {
    // A land that is left within 100 ms of its load must not announce itself as settled on the
    // next one.
    TimerManager.clearTimeout(this.delayMainFrameHandler, this);
    // Needs the id of the old scene, so it runs before that is unset below.
    this.sceneController.refresher.clearSceneNpcElements(GameData.mainSceneVO.sceneId ?? 0);
    this.clearMaintScene();
    // An unset id reads as 0 in onStartChangeMap, so the land just left can be entered again.
    GameData.mainSceneVO.sceneId = undefined;
  }

  #changeLand(mapId: number): void {
    this.#clearLand();
    this.mainScene.sceneBG.dispose();
    // Written after the clearing, which resets the role's data. Steps of other players are
    // compared with the role's map id, so both ids must agree.
    GameData.mainSceneVO.sceneId = GameData.roleVO.mapId = mapId;
    this.dispatch(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    this.#showLand(mapId);
  }

  /** Without a map the windows are still of use. */
  #showLand(mapId: number): void {
    // False means that no load will complete, so the entrance is asked for here. Otherwise
    // #beginMainMap does it once the map is there.
    if (!this.mainScene.startLoadMap(mapId)) this.#entrance.onEnterScene();
  }

  /** The scene takes the room that the main screen leaves it, unless somebody else has given it a place. */
  fitMainScene(): void {
    const { mainScene: scene } = this;
    // A stage 1280 high leaves the scene 980. It runs on each resize.
    if (!scene.posFix) scene.size(stage.width, stage.height - COVERED).autoSizePos();
  }

  #makeMainScene(mapId: number): void {
    // Object.assign fills and returns the same object, so the scene and GameData share one set of
    // data.
    const data = Object.assign(GameData.mainSceneVO, { sceneId: mapId, beiSpeed: SceneConst.baseSpeed });
    const scene = (this.mainScene = LayerManager.scene = new GameScene(MAIN_SCENE, data));
    scene.resScale = SceneConst.mainScale;
    scene.canControlMove = GameParams.debug === 2;
    // Index 0 puts the scene beneath what else lies on the stage.
    stage.addChildAt(scene, 0).init(stage.width, stage.height - COVERED);
    stage.on('resize', this, this.fitMainScene);
  }

  /** The fights put it on the stage. */
  #makeFightScene(): void {
    GameData.fightSceneVO.beiSpeed = SettingManager.playSpeed * SceneConst.fightBaseSpeed;
    const scene = (this.fightScene = LayerManager.fightScene = new GameScene(FIGHT_SCENE, GameData.fightSceneVO));
    scene.resScale = SceneConst.fightScale;
    scene.on('leave', this, this.onFightSceneRemoved).init(WIDTH, FIGHT_HEIGHT);
    BitmapSceneMap.instance = scene.sceneBG as BitmapSceneMap;
  }

  #beginMainMap(): void {
    this.#ambience.onLoadMiniMap();
    // The role stands on the map before the server is asked to let it in.
    this.enterScene();
    this.#entrance.onEnterScene();
    FrameManager.instance.gameInited = true;
    this.sceneController.refresher.addSceneNpcElements(this.mainScene);
    TimerManager.setTimeout(this.delayMainFrameHandler, this, MAIN_SETTLED_MS);
    if (!GameParams.isCreate) return;
    GameGlobal.writeLog(WELCOME_STEP);
    this.dispatch(ModuleCommand.SHOW_WELCOME);
  }

  /** The main map waits behind the fight; what other maps have left in memory may go. */
  #beginFightMap(mode: MapMode | undefined): void {
    const main = this.mainScene.sceneBG.mapMode;
    // The layers of the waiting main map are named so that they are kept. Without a main map the
    // list is empty.
    const inUse = main ? layerPlans(main).map(({ resId }) => resId) : [];
    wqResManager.instance.startDisposeMapBmpd(this.#lastFightMap, mode, inUse);
    // Replaced after the call above, which still needs the previous fight's map.
    this.#lastFightMap = mode;
    TimerManager.setTimeout(this.delayFightFrameHandler, this, FIGHT_SETTLED_MS);
  }

  /** After a new login the heroes of the last one may still stand there. The login may have named no chapter yet. */
  #afterEntrance({ horse }: EnterScene_C): void {
    this.refreshSelfAttribute();
    this.dispatch(ModuleCommand.SHOW_HORSE_ENTER, [horse]);
    // Comes before the change of map. If that does happen, its clearing removes these heroes and
    // delayMainFrameHandler sets them up again.
    this.onChangePet();
    // The entrance may have brought another chapter. If the map is unchanged, the call returns
    // without effect.
    this.onStartChangeMap(mapOfChapter());
  }

  #clear(scene: GameScene): void {
    // The own role is used again on the next land, so it is taken out before the scene's data is
    // disposed.
    scene.removeRoleFromScene();
    wqResManager.instance.changeMapRemoveLoad();
    wqResManager.instance.stopDisposeMapBmpd();
    scene.sceneVo.dispose();
  }
}
