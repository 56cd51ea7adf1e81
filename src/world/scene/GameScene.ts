import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import { MapoLoader } from '#data/map/MapoLoader';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { SceneVO } from '#data/scene/SceneVO';
import { ShadowConfig } from '#data/scene/ShadowConfig';
import { DisplayNode, loader, Picture, pointer, reportFault, stage, textures } from '#engine';
import { GameParams } from '#launch/GameParams';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { DragManager } from '#ui/controls/DragManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { LeadRole } from '../actors/LeadRole';
import { BitmapSceneMap } from '../map/BitmapSceneMap';
import { type LayerPlan, layerPlans } from '../map/layerPlans';
import { TileSceneMap } from '../map/TileSceneMap';
import { LiveThing } from '../things/LiveThing';

/** The name of the scene on which the role hunts, and that of all scenes on pictures: fights and previews. */
export const MAIN_SCENE = 'mainScene';
export const FIGHT_SCENE = 'fightScene';
/** The way that actors face. */
export const Facing = { RIGHT: 2, LEFT: 6 } as const;

/** What the main screen takes of the stage's height above and below the main scene. */
const BANDS = { top: 370, bottom: 512, shift: 100 };

/** Holds a map with all that stands on it, and the weather over it. */
export class GameScene extends DisplayNode {
  /** The scale of the effects that play in it. */
  resScale = 1;
  /** The scale of its actors; 0 counts as 1. */
  zoom = 0;
  showHpName = true;
  /** It stays where its owner puts it. */
  posFix = false;
  /** It is as large as the stage, until it is given a size. */
  sizeBaseStage = true;
  /** The own role, in the scene that has made it. */
  role: LeadRole | undefined;

  readonly sceneBG: TileSceneMap | BitmapSceneMap;
  readonly blackBg: Picture | undefined;
  readonly weather = new DisplayNode();
  readonly mapoLoader = new MapoLoader();
  /** Grows with each load and each clearing: pictures that come for an earlier one are late. */
  #loads = 0;

  constructor(
    name: string,
    readonly sceneVo: SceneVO,
  ) {
    super();
    this.name = name;
    // Its things are sorted at every frame, which must not make the windows be gathered anew.
    this.surface.enableRenderGroup();
    if (this.isFight) {
      this.blackBg = this.addChild(Object.assign(new Picture(), { skin: 'common/blackBg.png', sizeGrid: '1,1,1,1' }));
    }
    this.sceneBG = this.addChild(this.isFight ? new BitmapSceneMap(0, 0) : new TileSceneMap(0, 0));
    this.sceneBG.sceneVO = sceneVo;
    if (this.sceneBG instanceof TileSceneMap) TileSceneMap.instance = this.sceneBG;
    LayerManager.weather = this.addChild(this.weather);
    DragManager.instance.pushDropTarget(this, 'scene');
  }

  /** Its things stand on pixels of a picture, not on cells. */
  get isFight(): boolean {
    return this.name === FIGHT_SCENE;
  }

  /** Whether clicks on it are followed. */
  set canControlMove(on: boolean) {
    if (on) this.on('click', this, this.onMouseClick);
    else this.off('click', this, this.onMouseClick);
  }

  /** Gives it a size, or without one that of the stage. The first tiled scene makes the own role. */
  init(width = 0, height = 0): void {
    if (!this.isFight && !GameData.leadRole) this.#makeRole();
    if (width > 0 && height > 0) {
      this.sizeBaseStage = false;
      this.size(width, height).autoSizePos();
    } else {
      this.size(stage.width, stage.height);
    }
    stage.on('resize', this, this.onStageResize);
  }

  onStageResize(): void {
    if (this.sizeBaseStage) this.size(stage.width, stage.height);
    else this.autoSizePos();
  }

  override size(width: number, height: number): this {
    this.sceneBG.sceneWidth = width;
    this.sceneBG.sceneHeight = height;
    this.sceneBG.adjustSize();
    this.blackBg?.size(width, height);
    return super.size(width, height);
  }

  autoSizePos(): void {
    if (this.posFix || this.sizeBaseStage) return;
    const [freeX, freeY] = [stage.width - this.width, stage.height - this.height];
    const { top, bottom, shift } = BANDS;
    if (this.name === MAIN_SCENE) this.move(freeX >> 1, Math.min(0, top + ((freeY - top - bottom) >> 1) + shift));
    else if (freeX >= 0) this.move(freeX >> 1, freeY >> 1);
    else this.move(0, 0);
  }

  /** Whether it could show a map. A tiled one without usable cells is reported. */
  canShow(mapId: number): boolean {
    const mode = MapManager.getInstance().getMapMode(mapId);
    if (!mode || this.isFight === !!mode.gridMap) return false;
    if (this.isFight || this.mapoLoader.getMapVO(mode.resourceId)?.blockMask) return true;
    reportFault(new Error(`The map ${mapId} has no usable block file`));
    return false;
  }

  /** `MapoLoadComplete` tells when it is there: a tiled map before this returns. False for one that it cannot show. */
  startLoadMap(mapId: number): boolean {
    if (!this.canShow(mapId)) return false;
    const map = this.sceneBG;
    const mode = MapManager.getInstance().getMapMode(mapId)!;
    map.setMapId(mapId);
    if (map instanceof BitmapSceneMap) void this.#loadPictures(map, layerPlans(mode));
    else this.mapoLoader.quickLoad(mode.resourceId, cells => map.initMapVO(cells!));
    return true;
  }

  /** From now on its actors move and its camera follows, until it is cleared. */
  run(): void {
    FrameManager.instance.addFrameHandler(this.sceneBG.onEnterFrameEvent, this.sceneBG);
  }

  /** Clears it, but for the backgrounds. The own role lives on, off the map. */
  removeRoleFromScene(): void {
    const { role, sceneBG } = this;
    this.#loads++;
    FrameManager.instance.removeFrameHandler(sceneBG.onEnterFrameEvent, sceneBG);
    if (role) {
      role.cleanFilter();
      role.reachTarget();
      role.removeFromScene();
      role.clear();
      role.removeSelf();
    }
    sceneBG.RSRole = undefined;
    sceneBG.clear();
  }

  onMouseClick(): void {
    const thing = this.sceneBG.getHitTestObject();
    const record = thing instanceof LiveThing && this.sceneVo.playerDic.get(thing.mParam);
    if (record) this.onClickLiveThingHandler(record);
    else if (GameParams.debug) this.#walkToPointer();
  }

  onClickLiveThingHandler({ mType, templateId, UUID, playerID }: LiveThingVO): void {
    const { NPC, SNPC, DROP_ITEM } = LiveThingType;
    if (mType === DROP_ITEM) DispatchManager.dispatchEventN(ModuleCommand.PICKUP_DROP, playerID);
    if (mType === NPC || mType === SNPC)
      DispatchManager.dispatchEventN(ModuleCommand.Request_NPC_CMD, templateId, UUID);
  }

  async #loadPictures(map: BitmapSceneMap, plans: readonly LayerPlan[]): Promise<void> {
    const load = ++this.#loads;
    await Promise.all(plans.map(({ url }) => loader.request(url, 'image')));
    if (load !== this.#loads) return;
    this.run();
    map.initMap(textures.find(plans[0]!.url));
  }

  #walkToPointer(): void {
    const role = GameData.leadRole;
    if (!role) return;
    const { x, y } = this.sceneBG.elementLayer.fromStage(pointer);
    role.isFight = false;
    role.stopAll();
    role.reachTo(Math.floor(x / SceneConst.GridW), Math.floor(y / SceneConst.GridH));
  }

  #makeRole(): void {
    const { roleVO } = GameData;
    const role = (this.role = GameData.leadRole = GameData.actRole = new LeadRole());
    role.init(roleVO, this.zoom || 1);
    role.mType = LiveThingType.PLAYERTYPE;
    role.liveType = 0;
    role.isMyPlayer = role.alwaysShowName = role.needCalHeight = true;
    role.setEquipId(BodyAnimator.CLOTH, roleVO.clothId);
    role.setEquipId(BodyAnimator.SHADOW, ShadowConfig.getInstance().getShadowId(roleVO.clothId));
    role.toturn(Facing.LEFT);
    role.visible = false;
    GameData.ctrlAvatars.set(role.mParam, role);
  }
}
