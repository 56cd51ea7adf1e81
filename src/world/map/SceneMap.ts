import type { Texture } from 'pixi.js';
import type { Point } from '#core/objects/MathUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { CellFlag } from '#data/map/CellFlag';
import { MapManager } from '#data/map/MapManager';
import type { MapMode } from '#data/map/MapMode';
import type { SceneVO } from '#data/scene/SceneVO';
import { DisplayNode } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { HurtTextLayer } from '#world/overhead/HurtTextLayer';
import { ElementLayer } from '#world/things/ElementLayer';
import type { LiveThing } from '#world/things/LiveThing';
import { LiveThingLayer } from '#world/things/LiveThingLayer';
import type { ThingMap } from '#world/things/ThingMap';
import type { BaseMap, LayerHost } from './BaseMap';
import { Camera } from './Camera';
import { checkLayers, type LayerPlan, layerPlans } from './layerPlans';
import { MapShake, type Swings } from './MapShake';

/** How far the dark mask reaches beyond the view, so that no shake shows its edge. */
const MASK_MARGIN = { x: 32, y: 20 };
const ORIGIN: Point = { x: 0, y: 0 };

/**
 * What a scene shows, from its backgrounds at the bottom to the floating numbers at the top. It is made once and takes
 * one map after the other. Its cells are all free ground; the main map knows better.
 */
export abstract class SceneMap extends DisplayNode implements ThingMap, LayerHost {
  /** The scale of skeleton effects on its actors. */
  abstract readonly resScale: number;
  sceneVO: SceneVO | undefined;
  mapId = 0;
  mapMode: MapMode | undefined;
  pixWidth = 100;
  pixHeight = 100;
  tilecols = 200;
  tilerows = 200;
  /** The pixel of the map in the upper left corner of the view. */
  screenposx = 0;
  screenposy = 0;
  /** The same for conversions to the screen. On a fight's map they stay 0. */
  renderx = 0;
  rendery = 0;
  /** The map stands still, and each layer moves by itself. */
  mutiLayer = false;

  /** The backgrounds, the foremost first. */
  mapVect: readonly BaseMap[] = [];
  readonly floorLayer = new LiveThingLayer();
  readonly elementLayer = new ElementLayer();
  readonly headTopLayer = new DrawPoolLayer();
  readonly mouseLayer = new DrawPoolLayer();
  readonly topLayer = new HurtTextLayer();
  /** The layers of things, from the bottom up. */
  readonly elementsVect: DisplayNode[] = [
    this.floorLayer,
    this.elementLayer,
    this.headTopLayer,
    this.mouseLayer,
    this.topLayer,
  ];
  readonly sceneMask = new DisplayNode();
  readonly allMapThing = new Map<string, LiveThing>();

  protected readonly camera = new Camera();
  readonly #dark = this.sceneMask.graphics.rect({ x: 0, y: 0, width: 1, height: 1 }, '#000000', 0.6);
  #followed: LiveThing | undefined;
  #mouseTarget: LiveThing | undefined;
  #shake?: MapShake;

  constructor(
    public sceneWidth = 0,
    public sceneHeight = 0,
  ) {
    super();
    for (const layer of this.elementsVect) this.addChild(layer);
    for (const layer of [this.floorLayer, this.elementLayer]) layer.preInit(this);
    this.headTopLayer.mouseEnabled = this.sceneMask.mouseEnabled = false;
    this.#fitMask();
  }

  get mapResId(): number {
    return this.mapMode?.resourceId ?? 0;
  }

  /** What the camera looks at. */
  get fieldPoint(): Point {
    return this.camera.point;
  }

  /** Whom the camera follows. */
  get RSRole(): LiveThing | undefined {
    return this.#followed;
  }
  set RSRole(actor: LiveThing | undefined) {
    if (actor === this.#followed) return;
    this.camera.target = this.#followed = actor;
    if (!actor) return;
    this.refreshMap();
    this.camera.drift = undefined;
    this.camera.panTo(actor.pixx, actor.pixy);
  }

  get mouseTarget(): LiveThing | undefined {
    return this.#mouseTarget;
  }
  set mouseTarget(thing: LiveThing | undefined) {
    if (this.#mouseTarget) this.#mouseTarget.isMouseTarget = false;
    this.#mouseTarget = thing;
    if (thing) thing.isMouseTarget = true;
  }

  get shaking(): boolean {
    return !!this.#shake?.isRunning;
  }

  /** Moves the camera, and the view with it. */
  abstract moveField(): void;

  /** Swings by some pixels, for at least a duration. On a fight's map one background can be chosen by its index. */
  abstract shake(amplitude?: number, duration?: number, swingTime?: number, layer?: number): void;

  /** Names the map that is loaded next. */
  setMapId(id: number): void {
    this.mapId = id;
    if (id > 0) this.mapMode = MapManager.getInstance().getMapMode(id);
  }

  /** The scene has another size. */
  adjustSize(): void {
    this.refreshMap();
    this.#fitMask();
  }

  refreshMap(): void {
    for (const layer of this.mapVect) layer.resetMap();
  }

  onEnterFrameEvent(now: number): void {
    for (const thing of this.allMapThing.values()) if (thing.isMoveObj) thing.renderUpdate(now);
    this.moveField();
    this.elementLayer.resetDepth();
  }

  stopShake(): void {
    this.#shake?.stop();
  }

  /** Darkens all that lies under the things, for some ms or until further notice. */
  showMapMask(show: boolean, hideTime = -1): void {
    TweenMin.killDelayCall(this.showMapMask, this);
    this.sceneMask.removeSelf();
    if (!show) return;
    this.addChildAt(this.sceneMask, this.indexOf(this.floorLayer));
    if (hideTime > 0) TweenMin.delayCall(hideTime, this.showMapMask, this).push(false);
  }

  checkAddToFieldAndMap(thing: LiveThing): void {
    thing.setVisible(true);
    this.allMapThing.set(thing.mParam, thing);
  }

  setAllThingVisible(_visible: boolean): void {}

  setMinMapBmd(_texture: Texture | undefined): void {}

  /** The thing under the pointer, or else the map. */
  getHitTestObject(_column = -1, _row = -1): LiveThing | this {
    return this.elementLayer.getHitTestObject() ?? this;
  }

  /** From the map's pixels to those of the view. */
  globalXtoRender(x: number): number {
    return x - this.renderx - (x < 0 ? SceneConst.GridW : 0);
  }

  globalYtoRender(y: number): number {
    return y - this.rendery - (y < 0 ? SceneConst.GridH : 0);
  }

  /** From the view's pixels to those of the map. */
  globalXToRender(x: number): number {
    return x + this.renderx;
  }

  globalYToRender(y: number): number {
    return y + this.rendery;
  }

  isValid(_column: number, _row: number): boolean {
    return true;
  }

  cellWalkable(_column: number, _row: number, _useGrid = true): boolean {
    return true;
  }

  /** Walkable, whoever stands there. */
  cellAble(column: number, row: number): boolean {
    return this.cellWalkable(column, row, false);
  }

  cellAlpha(column: number, row: number): boolean {
    return CellFlag.isAlpha(this.cellValue(column, row));
  }

  cellSafe(column: number, row: number): boolean {
    return CellFlag.isSafe(this.cellValue(column, row));
  }

  cellWater(column: number, row: number): boolean {
    return CellFlag.isWater(this.cellValue(column, row));
  }

  cellDesert(column: number, row: number): boolean {
    return CellFlag.isDesert(this.cellValue(column, row));
  }

  cellFly(column: number, row: number): boolean {
    return CellFlag.isFly(this.cellValue(column, row));
  }

  checkAlpha(thing: LiveThing): void {
    thing.alpha = 1;
  }

  /** Ends all that stands and plays on it. */
  clear(): void {
    this.mouseTarget = undefined;
    UIEffectManager.getInstance().dispose(this);
    for (const layer of [this.elementLayer, this.floorLayer, this.topLayer]) layer.dispose();
    for (const layer of [this.headTopLayer, this.mouseLayer]) layer.clearAll();
    for (const layer of this.elementsVect) layer.move(0, 0);
  }

  /** Ends the map that it shows. It can take another. */
  dispose(): void {
    this.stopShake();
    this.showMapMask(false);
    this.clear();
    this.camera.stopPan();
    this.#dropBackgrounds();
  }

  protected cellValue(_column: number, _row: number): number | undefined {
    return undefined;
  }

  /** Replaces the backgrounds by those of the map. `add` makes each and puts it in, the foremost first. */
  protected createAndInitMap(add: (plan: LayerPlan) => BaseMap | undefined): void {
    this.stopShake();
    this.#dropBackgrounds();
    const plans = this.mapMode ? layerPlans(this.mapMode) : [];
    if (this.mapMode) checkLayers(this.mapMode);
    this.mutiLayer = plans.length > 1;
    this.mapVect = plans.reverse().flatMap(plan => add(plan) ?? []);
    this.scrollTo(0, 0);
  }

  /** Shows the map from a pixel on. While the map is shaken, it follows with its next swing. */
  protected scrollTo(x: number, y: number): void {
    this.screenposx = x;
    this.screenposy = y;
    const moved = { x: 0 - x, y: 0 - y };
    const [own, ofThings] = this.mutiLayer ? [ORIGIN, moved] : [moved, ORIGIN];
    if (!this.#shake?.moves(this)) this.move(own.x, own.y);
    for (const layer of this.elementsVect) layer.move(ofThings.x, ofThings.y);
    this.sceneMask.move(-own.x, -own.y);
    for (const layer of this.mapVect) layer.renderUpdate(this.mutiLayer ? x : -this.x, this.mutiLayer ? y : -this.y);
  }

  /** Shakes the whole map, or one of its backgrounds. */
  protected startShake(swings: Swings, layer?: BaseMap): MapShake {
    this.stopShake();
    const rest = layer ? { x: layer.x, y: layer.y } : this.mutiLayer ? ORIGIN : undefined;
    const home = () => rest ?? { x: 0 - this.screenposx, y: 0 - this.screenposy };
    return (this.#shake = new MapShake(layer ?? this, home, swings));
  }

  #dropBackgrounds(): void {
    for (const layer of this.mapVect) layer.dispose();
    this.mapVect = [];
  }

  #fitMask(): void {
    this.#dark.position.set(-MASK_MARGIN.x, -MASK_MARGIN.y);
    this.#dark.setSize(this.sceneWidth + 2 * MASK_MARGIN.x, this.sceneHeight + 2 * MASK_MARGIN.y);
  }
}
