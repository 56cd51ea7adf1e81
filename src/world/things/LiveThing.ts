import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TweenMin } from '#core/tween/TweenMin';
import { TweenMove } from '#core/tween/TweenMove';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { DisplayNode, escapeMarkup, later, type NodeFilter, pointer, type Rect, Tween } from '#engine';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { restoreLooks } from '#ui/animation/restoreLooks';
import { cellCentre } from './cellCentre';
import type { ElementLayer } from './ElementLayer';
import type { LiveThingLayer } from './LiveThingLayer';
import { FIGHT_MAP, MAIN_MAP, type ThingMap } from './ThingMap';

/** A thing's name as it is shown. */
export interface HeadTextVO {
  readonly text: string;
  readonly color: string;
}

const FAR_RIGHT = 1_000_000;
const POS_INFO_COLOR = '#dbd0b3';

/**
 * What stands on a scene's map: an actor, a drop, a decoration.
 *
 * It comes from its pool, is given a record by `init` and a map by `setBG`, and goes back by `dispose`. Kinds forget
 * what is theirs in `renew`.
 */
export class LiveThing extends DisplayNode implements Poolable {
  static readonly classType: string = 'com.scene.sceneElement.LiveThing';

  inPool = false;
  /** From `init` to `dispose`. */
  isActiveObj = false;
  /** Grows at each `dispose`: who keeps a thing for later tells by it whether that is still the same one. */
  life = 0;
  /** Its record, which ends with it. */
  liveVO: LiveThingVO | undefined;
  /** The letter of its kind, by `LiveThingType`. */
  mType = '';
  /** Its key on its map. */
  mParam = '';
  /** The key of the actor to whom it belongs. */
  owner = '';
  isMyPlayer = false;
  /** Its owner is hidden, and so is it. */
  ownerHide = false;

  bg: ThingMap | undefined;
  /** The cell on which it is seen. */
  tilex = 0;
  tiley = 0;
  /** Of two things in one row, that with the greater one is in front. */
  pixxf = FAR_RIGHT;
  /** Its map calls `renderUpdate` at each frame. */
  isMoveObj = false;

  /** Of things under the pointer the highest is picked; one with 0 never. */
  liveType = 0;
  /** Where it can be picked, in its own pixels. */
  boundRect: Rect = { x: -10, y: -10, width: 10, height: 10 };
  bodyHalfWidth = 45;
  /** Where its head is, from its feet; up is negative. */
  _headHeight = 0;
  /** How far beside its place its body is drawn. */
  centerOffsetPx = 0;
  centerOffsetPy = 0;

  nameTxt: HeadTextVO | undefined;
  /** Goes before the colour that its kind would give the name. */
  nameColor = '';
  hasName = false;
  /** At most one of each kind. */
  filterArr: readonly NodeFilter[] = [];

  /** How many of its class the pool keeps, if not the usual number. */
  protected readonly poolLimit: number | undefined;
  protected _visibleAll = true;

  #myVisible = false;
  #pixx = 0;
  #pixy = 0;
  #bodyHeight: number = SceneConst.DefaultBodyHeight;
  #alwaysShowName = false;
  #isMouseTarget = false;
  /** The map on which it stood last. That map's scene has its record, also after it was taken off. */
  #home: ThingMap | undefined;
  #isEnding = false;

  init(record?: LiveThingVO, _zoom = 0): void {
    this.adopt(record);
    this.setVisible(true);
  }

  /** Takes it out of all that holds it and gives it back to its pool. */
  dispose(): void {
    if (this.#isEnding) return;
    const wasActive = this.isActiveObj;
    this.isActiveObj = false;
    this.life++;
    this.#isEnding = true;
    try {
      this.renew();
      if (wasActive) ObjectPool.disposeObject(this, undefined, this.poolLimit);
    } finally {
      this.#isEnding = false;
    }
  }

  setBG(map: ThingMap): void {
    this.bg = this.#home = map;
    this.invalidateDisplayList();
  }

  clearBG(): void {
    this.bg = undefined;
  }

  /** Takes it off the lists of its map. It keeps its record. */
  removeFromScene(): void {
    this.#leaveLists(this.bg);
  }

  get floorLayer(): LiveThingLayer | undefined {
    return this.bg?.floorLayer;
  }
  get elementLayer(): ElementLayer | undefined {
    return this.bg?.elementLayer;
  }
  get topLayer(): LiveThingLayer | undefined {
    return this.bg?.topLayer;
  }

  get onMainMap(): boolean {
    return this.bg?.name === MAIN_MAP;
  }
  get onFightMap(): boolean {
    return this.bg?.name === FIGHT_MAP;
  }

  /** Its place in pixels of the map. What belongs to it moves along. */
  get pixx(): number {
    return this.#pixx;
  }
  set pixx(value: number) {
    this.setPix(value, this.#pixy);
  }
  get pixy(): number {
    return this.#pixy;
  }
  set pixy(value: number) {
    this.setPix(this.#pixx, value);
  }

  setPix(x: number, y: number): void {
    this.#pixx = x;
    this.#pixy = y;
    this.pixxf = FAR_RIGHT - x;
    this.move(x, y);
    this.moved();
  }

  /** Puts it on a cell. Without one (-1, -1), the offsets count from the middle of the scene's upper edge. */
  setPos(tileX: number, tileY: number, offsetX = 0, offsetY = 0): void {
    this.tilex = tileX;
    this.tiley = tileY;
    const hasCell = tileX >= 0 && tileY >= 0;
    const from = hasCell ? cellCentre(tileX, tileY) : { x: (this.bg?.sceneWidth ?? 0) >> 1, y: 0 };
    this.setPix(from.x + offsetX, from.y + offsetY);
    if (!GameParams.debugMode) return;
    this.showPosInfo();
    if (this.mParam === GameData.roleUUID) this.bg?.gridShape?.drawRoleCurrentPos(this.mParam, tileX, tileY);
  }

  get screenX(): number {
    return this.bg?.globalXtoRender(this.pixx) ?? this.pixx;
  }
  get screenY(): number {
    return this.bg?.globalYtoRender(this.pixy) ?? this.pixy;
  }

  get bodyHeight(): number {
    return this.#bodyHeight;
  }
  set bodyHeight(value: number) {
    if (value === this.#bodyHeight) return;
    this.#bodyHeight = value;
    DispatchManager.dispatchEventN(SceneEvent.Role_Height_Change, this);
  }

  /** Whether it counts as seen. Without `visibleAll` the node itself is left as it is. */
  setVisible(visible: boolean, visibleAll = true): void {
    this.#myVisible = visible;
    this._visibleAll = visibleAll;
    if (visibleAll) this.visible = visible;
  }

  getVisible(): boolean {
    return this.#myVisible;
  }

  setAlpha(alpha: number): void {
    this.alpha = alpha;
  }

  /** Actors show the text as markup. */
  setName(text: string | undefined, color: string): void {
    const name = { text: text ?? '', color };
    if (this.liveVO) this.liveVO.topName = name.text;
    if (name.text === this.nameTxt?.text && color === this.nameTxt.color) return;
    this.nameTxt = name;
    this.invalidateDisplayList();
  }

  get alwaysShowName(): boolean {
    return this.#alwaysShowName;
  }
  set alwaysShowName(value: boolean) {
    this.#alwaysShowName = value;
    this.invalidateDisplayList();
  }

  /** While the grid is shown to developers, its name tells who and where it is. */
  showPosInfo(): void {
    const { liveVO, mParam, tilex, tiley } = this;
    if (!GlobalFlags.showTile || !liveVO || this.mType === LiveThingType.DROP_ITEM) return;
    const info = `${mParam} ${liveVO.name} ${liveVO.templateId} ${tilex},${tiley}`;
    if (this.hasName) this.setName(escapeMarkup(info), POS_INFO_COLOR);
    this.alwaysShowName = true;
  }

  get isMouseTarget(): boolean {
    return this.#isMouseTarget;
  }
  set isMouseTarget(value: boolean) {
    this.#isMouseTarget = value;
    this.invalidateSelectedView();
  }

  /** Whether it can be picked, and the pointer lies on it. */
  hitTest(): boolean {
    if (this.liveType <= 0) return false;
    const { x, y } = this.fromStage(pointer);
    const bounds = this.boundRect;
    return x >= bounds.x && y >= bounds.y && x < bounds.x + bounds.width && y < bounds.y + bounds.height;
  }

  /** False when another filter of its kind is there and may not be replaced. */
  addFilter(filter: NodeFilter, replace = true): boolean {
    const present = this.filterArr.find(({ kind }) => kind === filter.kind);
    if (present && present !== filter && !replace) return false;
    this.filterArr = present
      ? this.filterArr.map(one => (one === present ? filter : one))
      : [...this.filterArr, filter];
    this.filtersChanged();
    return true;
  }

  /** Takes one filter off, or all. */
  cleanFilter(filter?: NodeFilter): void {
    const kept = filter ? this.filterArr.filter(one => one !== filter) : [];
    if (kept.length === this.filterArr.length) return;
    this.filterArr = kept;
    this.filtersChanged();
  }

  renderUpdate(now: number): void {
    this.step(now);
  }

  invalidateDisplayList(): void {
    later.add(this, this.updateDisplayList);
  }

  invalidateSelectedView(): void {
    later.add(this, this.updateSelectedView);
  }

  /** Hook: moves it on, at each frame. */
  step(_now: number): void {}

  /** Hook: lays out what it shows, at the end of a frame in which something has changed. */
  updateDisplayList(): void {}

  /** Hook: shows whether the pointer has picked it. */
  updateSelectedView(): void {}

  /** Hook: plays its lasting effects anew. */
  refreshMagicEffet(): void {}

  /** Hook: it has another place. */
  protected moved(): void {}

  /** Hook: `filterArr` has changed. */
  protected filtersChanged(): void {}

  /** Begins its use. */
  protected adopt(record: LiveThingVO | undefined): void {
    this.liveVO = record;
    this.isActiveObj = true;
    if (!record) return;
    this.mType = record.mType;
    this.mParam = record.UUID;
  }

  /** Makes it ready for its next use. It may be called again, without record and map. */
  protected renew(): void {
    this.removeFromScene();
    this.#leaveLists(this.#home);
    this.#endRecord();
    TweenMin.kill(this);
    TweenMove.kill(this);
    Tween.clear(this);
    restoreLooks(this);
    this.cleanFilter();

    this.bg = this.#home = this.nameTxt = undefined;
    this.mType = this.mParam = this.owner = this.nameColor = '';
    this.isMyPlayer = this.ownerHide = this.hasName = this.isMoveObj = false;
    this.#myVisible = this.#isMouseTarget = this.#alwaysShowName = false;
    this.tilex = this.tiley = this.#pixx = this.#pixy = this.liveType = this._headHeight = 0;
    this.centerOffsetPx = this.centerOffsetPy = 0;
    this.bodyHeight = 90;
    this.bodyHalfWidth = 25;
  }

  /** The role's double in a fight has the role's key, so only what is this very thing is taken out. */
  #leaveLists(map: ThingMap | undefined): void {
    if (!map) return;
    if (map.allMapThing.get(this.mParam) === this) map.allMapThing.delete(this.mParam);
    for (const layer of [map.floorLayer, map.elementLayer, map.topLayer]) layer.removeLiveThing(this);
  }

  #endRecord(): void {
    const record = this.liveVO;
    if (!record) return;
    const drops = record.dropMesg;
    record.dropMesg = undefined;
    if (drops) DispatchManager.dispatchEventN(SceneEvent.BOSS_Drop_Item, drops, record);
    const records = this.#home?.sceneVO?.playerDic;
    if (records?.get(record.UUID) === record) records.delete(record.UUID);
    this.liveVO = undefined;
    if (record !== GameData.roleVO) record.dispose();
  }
}
