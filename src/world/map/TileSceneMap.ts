import type { Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { catalogText, log } from '#core/globals';
import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { wqResManager } from '#core/resources/wqResManager';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { GameData } from '#data/GameData';
import type { BlockMask } from '#data/map/Grid';
import { MapVO } from '#data/map/MapVO';
import { StatusType } from '#data/skills/StatusType';
import type { DisplayNode } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { GridDebugView } from '#world/paths/GridDebugView';
import { PathFinder } from '#world/paths/PathFinder';
import { TileUtil } from '#world/paths/TileUtil';
import type { LiveThing } from '#world/things/LiveThing';
import { ShoesPrintManager } from '#world/things/ShoesPrintManager';
import { MAIN_MAP } from '#world/things/ThingMap';
import type { BaseMap } from './BaseMap';
import type { LayerPlan } from './layerPlans';
import { MapLayerTable } from './MapLayerTable';
import { SceneMap } from './SceneMap';
import { TileMap } from './TileMap';

/** How far the view moves before that is told, in pixels. */
const TOLD_FROM = 143;
const MID_PAN_MS = 1000;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));
const isAt = (place: Point | undefined, x: number, y: number) => place?.x === x && place.y === y;

/** Where the view begins on one axis: it keeps a point within some slack of its middle, and stays on the map. */
function viewStart(start: number, point: number, slack: number, view: number, map: number): number {
  const centred = point - (view >> 1);
  return clamp(clamp(start, centred - slack, centred + slack), 0, map - view);
}

class Current {
  map?: TileSceneMap;
}

/** The map of the main scene: tiles that load as the camera comes near, and cells to walk on. */
export class TileSceneMap extends SceneMap {
  /** That of the main scene, once there is one. Tiles load from the middle of its view outwards. */
  static get instance(): TileSceneMap {
    return single(Current).map!;
  }
  static set instance(map: TileSceneMap) {
    single(Current).map = wqResManager.instance.tiles.view = map;
  }

  override name = MAIN_MAP;
  readonly resScale = SceneConst.mainScale;
  readonly gridShape = new GridDebugView();
  mapVO: MapVO | undefined;
  maskData: BlockMask = [];
  /** Where the view was when its move was last told. */
  #toldAt: Point = { x: Number.POSITIVE_INFINITY, y: 0 };
  /** What the two kinds of pans were last asked for. */
  #panGoal?: Point;
  #midGoal?: Point;

  get offScreenWidth(): number {
    return this.sceneWidth || 1;
  }

  get offScreenHeight(): number {
    return this.sceneHeight || 1;
  }

  /** The background that the actors stand on. */
  get ground(): DisplayNode {
    return this.mapVect.find(layer => layer.plan.isMainMap) ?? this;
  }

  /** Shows a decoded map, and says so at once. One without cells leaves the backgrounds as they are. */
  initMapVO(map: MapVO): void {
    this.mapVO = map;
    this.maskData = map.blockMask ?? [];
    this.tilecols = DirectUtil.tilecols = map.cols;
    this.tilerows = DirectUtil.tilerows = map.rows;
    if (map.mapType === MapVO.WITH_CELLS) {
      this.pixWidth = map.width;
      this.pixHeight = map.height;
      this.createAndInitMap(plan => this.#addBackground(plan));
    }
    this.camera.stopPan();
    PathFinder.instance.preInitMaskData(map);
    DispatchManager.dispatchEvent(SceneEvent.MapoLoadComplete, this.mapId);
  }

  /** The foremost background of a kind. */
  getMapLayer<Layer extends BaseMap>(kind: {
    readonly classType: string;
    readonly prototype: Layer;
  }): Layer | undefined {
    return this.mapVect.find((layer): layer is Layer => layer.classType === kind.classType);
  }

  override onEnterFrameEvent(now: number): void {
    super.onEnterFrameEvent(now);
    UIEffectManager.getInstance().onEnterFrame(now);
    this.gridShape.onEnterframe(this);
  }

  moveField(): void {
    this.camera.step();
    const { x, y } = this.fieldPoint;
    this.renderx = viewStart(this.screenposx, x, SceneConst.ScrollW, this.offScreenWidth, this.pixWidth);
    this.rendery = viewStart(this.screenposy, y, SceneConst.ScrollH, this.offScreenHeight, this.pixHeight);
    this.scrollTo(this.renderx, this.rendery);
    for (const layer of this.mapVect) layer.initRender(this.renderx, this.rendery);
    if (TileUtil.tileDistance(this.renderx, this.rendery, this.#toldAt.x, this.#toldAt.y) > TOLD_FROM) {
      this.#toldAt = { x: this.renderx, y: this.rendery };
      SeparateFrame.pushOnceNextFrame(this.#tellMove, this);
    }
  }

  /** A map in layers is never shaken. */
  shake(amplitude = 10, duration = 1000, swingTime = 50): void {
    if (amplitude > 0 && !this.mapMode?.resIds) this.startShake({ amplitude, duration, swingTime });
  }

  /** Pans to a place as fast as the role runs. From there it follows the actor, unless something else is to happen. */
  setFieldTo(x: number, y: number, actor: LiveThing, onEnd = () => this.setFieldRole(actor)): void {
    if (isAt(this.#panGoal, x, y)) return;
    this.#panGoal = { x, y };
    const ms = (GameData.roleVO.countSpeed * this.camera.distanceTo(x, y)) / SceneConst.GridW;
    log('主角', `-----时间：${ms}`);
    this.camera.panTo(x, y, ms, onEnd);
  }

  /** A camera that has not looked anywhere yet does not pan. */
  setFieldPoint(x: number, y: number, duration = 0): void {
    this.camera.panTo(x, y, isAt(this.fieldPoint, 0, 0) ? 0 : duration);
  }

  /** Pans half-way between a place and a cell. */
  setFieldMidNodes(x: number, y: number, column: number, row: number): void {
    if (isAt(this.#midGoal, x, y) && !isAt(this.fieldPoint, x, y)) return;
    this.#midGoal = { x, y };
    const cell = TileUtil.tileToPix(column, row);
    this.setFieldPoint(TileUtil.midValue(x, cell.x), TileUtil.midValue(y, cell.y), MID_PAN_MS);
  }

  setFieldRole(actor: LiveThing | undefined): void {
    this.resetFieldParam();
    this.RSRole = actor;
  }

  resetFieldParam(): void {
    this.#panGoal = this.#midGoal = undefined;
  }

  /** Leaves whom it follows and drifts by so much at each frame. No way ends that. */
  onActiveFieldMove(x: number, y: number): void {
    this.camera.drift = x || y ? { x, y } : undefined;
    if (this.camera.drift) this.RSRole = undefined;
  }

  /** A fight or a large window hides it until `setAllThingVisible`. */
  override checkAddToFieldAndMap(thing: LiveThing): void {
    super.checkAddToFieldAndMap(thing);
    if (GlobalFlags.isTurnFight || GlobalFlags.hasBigPanel) thing.visible = false;
  }

  override setAllThingVisible(visible: boolean): void {
    for (const thing of this.allMapThing.values()) thing.visible = visible;
  }

  /** The minimap stands in for tiles that have not come yet. */
  override setMinMapBmd(texture: Texture | undefined): void {
    if (!texture) return;
    if (this.mapMode?.resIds) console.info('没有主地图设置马赛克');
    else this.getMapLayer(TileMap)?.setMosaic(texture);
  }

  clearMinMapBmd(): void {
    this.getMapLayer(TileMap)?.setMosaic(undefined);
  }

  /** A drop on the given cell comes before all else. */
  override getHitTestObject(column = -1, row = -1): LiveThing | this {
    const drop = column > 0 && row > 0 && this.floorLayer.playerDic(PathFinder.instance.getDropId(column, row));
    return drop || super.getHitTestObject();
  }

  override isValid(column: number, row: number): boolean {
    return column >= 0 && column < this.tilecols && row >= 0 && row < this.tilerows;
  }

  override cellWalkable(column: number, row: number, useGrid = true): boolean {
    if (useGrid) return PathFinder.instance.getNodeWalkable(column, row);
    if (!this.maskData[row]) log('错误', `点${column} ${row}不存在`);
    return (this.maskData[row]?.[column] ?? 0) > 0;
  }

  override checkAlpha(thing: LiveThing): void {
    const isVeiled = this.isValid(thing.tilex, thing.tiley) && this.cellAlpha(thing.tilex, thing.tiley);
    thing.alpha = isVeiled || StatusType.isAddBuffList(thing.mParam, StatusType.INVISIBLE) ? SceneConst.alpha : 1;
  }

  /** Blocks a cell for lines of sight. Paths still lead over it. */
  setWalkenable(column: number, row: number): void {
    if (this.isValid(column, row)) (this.maskData[row] ??= [])[column] = 0;
  }

  override clear(): void {
    ShoesPrintManager.removeAllPrint();
    super.clear();
  }

  override dispose(): void {
    super.dispose();
    this.gridShape.removeSelf();
    this.resetFieldParam();
  }

  protected override cellValue(column: number, row: number): number | undefined {
    if (!this.maskData[row]) DebugAlert.alert_message(`${catalogText(3180)}${column},${row}${catalogText(3181)}`);
    return this.maskData[row]?.[column];
  }

  #addBackground(plan: LayerPlan): BaseMap | undefined {
    const Layer = this.mapMode?.resIds ? MapLayerTable[plan.kind] : TileMap;
    if (!Layer) DebugAlert.alert_message(`不存在地图层类型${plan.kind}`);
    return Layer && this.addChildAt(new Layer(this, plan), 0);
  }

  #tellMove(): void {
    DispatchManager.dispatchEventN(ModuleCommand.CHANGE_MAP_TILE, this.screenposx, this.screenposy, this.fieldPoint);
  }
}
