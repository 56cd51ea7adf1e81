import { log } from '#core/globals';
import { PointVO } from '#core/net/records/PointVO';
import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { type DisplayNode, type Handler, later } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { PathFinder } from '#world/paths/PathFinder';
import { cellCentre } from '#world/things/cellCentre';
import { LiveThing } from '#world/things/LiveThing';
import type { ThingMap } from '#world/things/ThingMap';
import { AfterImage } from './AfterImage';
import { BodyLights, LIGHTS, type Light } from './BodyLights';
import { EndAct } from './Figure';
import { Labelled } from './Labelled';
import { MagicList, type RunningMagic } from './MagicList';
import { type StateList, StateReport } from './StateReport';

const ON_THE_FLOOR = 2;
const AFTERIMAGE_GAP_MS = 50;
const SLIDE_BACK_MS = 150;
const FADE_DELAY_MS = 200;
const REMOVAL_MS = 1000;
const LAST_RESORT_MS = 4000;

/** An actor of either scene: a body with a head top, which has a cell, bears skills and effects, and dies. */
export class Player extends Labelled {
  static override readonly classType: string = 'com.scene.sceneElement.Player';

  /** The slot in which a hero fights. */
  index = 0;
  /** Which of a skill's actions it has played last. */
  actIndex = -1;
  /** When it has last decided what to do. The random start keeps actors from thinking in step. */
  lastCheckTime = FrameManager.currentTimer + 1000 * Math.random();
  canBeHited = false;
  isBoss = false;
  /** Its death is being played, and of which kind that is. */
  isPlayDie = false;
  dieType = 0;
  isDieFly = false;
  /** It is sliding back to its cell. */
  isBacking = false;
  /** Where it jumps to. */
  toPoint: Point | undefined;
  fragmentEffect: AfterImage | undefined;
  /** The lasting effects that are played again when it shows again. The magic manager keeps them. */
  effs: object[] = [];

  readonly #magics = new MagicList();
  readonly #lights = new BodyLights(this);
  readonly #states = new StateReport(this);
  #widgets: DisplayNode[] = [];

  override setBG(map: ThingMap): void {
    super.setBG(map);
    const layer = this.liveVO?.land === ON_THE_FLOOR ? map.floorLayer : map.elementLayer;
    layer.addChild(this);
    layer.addElement(this);
    const leavesTrail = !this.onFightMap && this.mType === LiveThingType.PLAYERTYPE;
    if (leavesTrail) this.fragmentEffect ??= new AfterImage(this, Player);
  }

  override removeFromScene(forgetMap = true): void {
    this.#leaveCell();
    this.fragmentEffect?.clear();
    super.removeFromScene();
    this.removeSelf();
    if (forgetMap) this.clearBG();
  }

  /** Head top, shadow and marker stand in other layers, and come and go with it. */
  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    if (value === super.visible) return;
    super.visible = this.head.visible = value;
    this.#showAround();
  }

  /** Hidden without `applyToNode`, it loses its body and keeps its head top. */
  override setVisible(visible: boolean, applyToNode = true): void {
    const record = this.liveVO;
    if (!record) return;
    const isBanned = GameData.hideTempIds.has(record.templateId);
    const shown = visible && !isBanned && !this.ownerHide;
    const all = applyToNode || isBanned;
    this.invalidateShadow();
    if (shown === this.getVisible() && all === this._visibleAll && (!all || shown === this.visible)) return;
    super.setVisible(shown, all);
    this.bodyLayer.visible = this.#lights.visible = shown;
    this.#showAround();
    if (shown) this.#reappear(record);
    else this.onRemoveAllEff();
  }

  get isRobot(): boolean {
    return !!this.liveVO?.isRobot;
  }

  /** The cell of its record. */
  get tilePointVO(): PointVO {
    return new PointVO(this.liveVO?.mX, this.liveVO?.mY);
  }

  /** Gives its record another cell. On the main map the cells know of it too. */
  occupy(column: number, row: number): void {
    this.#leaveCell();
    this.liveVO?.setPos(column, row);
    if (this.onMainMap) PathFinder.instance.addPlayer(column, row, this);
  }

  /** A follower is on its owner's side. */
  cloneOwnerStatus({ camp, corpsId, teamId, pkStatus }: LiveThingVO): void {
    if (this.liveVO) Object.assign(this.liveVO, { camp, corpsId, teamId, pkStatus });
  }

  override onStand(): void {
    if (this.isAlive) this.toPoint = undefined;
    super.onStand();
  }

  /** Takes the pose of a jump to a cell. Whoever calls this moves it. */
  onJump(cell: Point, bodyPose = BodyAnimator.STAND, actionId = 0): void {
    this.toPoint = cell;
    this.takePose(BodyAnimator.STAND, bodyPose, EndAct.loop, actionId);
    this.toturn(DirectUtil.Diff2RunDir(cell.x - this.tilex, cell.y - this.tiley));
    if (this.getVisible() && !this.liveVO?.horseId) this.fragmentEffect?.start(AFTERIMAGE_GAP_MS);
  }

  /** Has it stand on another cell. A direction below 0 keeps its own; without `snap` it is not moved there. */
  forceMove(dir: number, column: number, row: number, snap = true): void {
    if (!this.liveVO) return;
    this.canControl = true;
    this.occupy(column, row);
    if (snap) this.setPos(column, row);
    if (dir >= 0) this.toturn(dir);
    this.onStand();
  }

  /** Slides backwards to the middle of its cell. */
  goBack(): void {
    if (!this.liveVO) return;
    const { x, y } = cellCentre(this.liveVO.mX, this.liveVO.mY);
    this.isBacking = true;
    this.canControl = false;
    this.toturn(DirectUtil.Diff2Dir(this.pixx - x, this.pixy - y));
    tweenTo<LiveThing>(this, SLIDE_BACK_MS, { pixx: x, pixy: y }, { done: () => this.#endSlide() });
  }

  clearGoBack(): void {
    TweenMin.kill(this);
    this.#endSlide();
  }

  /** Its attack has been played. Whoever is next hears of it once, at the end of the frame. */
  onAttackComplete(_args?: unknown): void {
    later.add(this, this.#passTurn);
  }

  /** Takes a dead actor off, if it still has this key: at once, or fading; a fade of 0 ms hides it and waits. */
  disposePlayer(fade = false, key = '', ms = 600): void {
    if (!key || key !== this.mParam) return;
    this.head.visible = false;
    if (!fade) this.removePlayer();
    else if (ms > 0) {
      this.onDead();
      tweenTo<LiveThing>(this, ms, { alpha: 0 }, { delay: FADE_DELAY_MS, done: () => this.removePlayer() });
    } else {
      this.bodyLayer.visible = false;
      this.removeFloorEff();
      TimerManager.setTimeout(this.removePlayer, this, REMOVAL_MS, null, true);
    }
  }

  removePlayer(): void {
    if (this.mType === LiveThingType.MONTYPE) log('怪物', `${TimeUtil.getHMMM()}怪物销毁完成${this.mParam}`);
    if (this.liveVO) this.dispose();
  }

  /** Runs a handler in some seconds, unless something else has taken the actor off by then. */
  finalDestroy(handler: Handler): void {
    TimerManager.setTimeout(this.#destroyAtLast, this, LAST_RESORT_MS).push(this.mParam, handler);
  }

  clearfinalDestroy(): void {
    TimerManager.clearTimeout(this.#destroyAtLast, this);
  }

  addMagic(magic: RunningMagic): void {
    this.#magics.add(magic);
  }

  /** The newest that plays a skill; with an id above 0, that use of it. */
  getMagic(id: number, skillId: number): RunningMagic | undefined {
    return this.#magics.get(id, skillId);
  }

  hasMagic(magic: RunningMagic): boolean {
    return this.#magics.all.includes(magic);
  }

  removeMagic(magic: RunningMagic): void {
    this.#magics.remove(magic);
  }

  getAllMagic(): readonly RunningMagic[] {
    return this.#magics.all;
  }

  disposeAllSKillMagic(): void {
    this.#magics.complete(magic => magic.args?.type === 0);
  }

  disposeAllMagic(): void {
    this.#magics.complete();
  }

  get topEffectLayer(): DrawPoolLayer {
    return this.#lights.above;
  }

  get bottomEffectLayer(): DrawPoolLayer {
    return this.#lights.below;
  }

  /** There is room for another effect in front of it. */
  get hasNoTopEffect(): boolean {
    return this.#lights.hasRoomAbove;
  }

  onRemoveAllEff(): void {
    DispatchManager.dispatchEventN(ModuleCommand.REMOVE_EFFECTS, this);
    this.#lights.endAll();
  }

  lightRefresh(light: Light, stop = false): void {
    this.#lights.refresh(light, stop);
  }

  override refreshMagicEffet(): void {
    for (const light of LIGHTS) this.lightRefresh(light);
  }

  setStateList2(states: StateList | undefined): void {
    if (states) this.#states.take(states);
  }

  /** Gives it something to carry, which ends with it: in front (0), behind (-1), or else at its head. */
  addWidget(widget: DisplayNode, place = 0): void {
    const holder = place === 0 || place === -1 ? this : this.head.movieLayer;
    holder.addChildAt(widget, place === -1 ? 0 : holder.numChildren);
    if (!this.#widgets.includes(widget)) this.#widgets.push(widget);
  }

  removeWidget(widget: DisplayNode | undefined): void {
    this.#widgets = this.#widgets.filter(one => one !== widget);
    widget?.removeSelf();
  }

  /** That which was added last. */
  getWidgetByName(name: string): DisplayNode | undefined {
    return this.#widgets.filter(widget => widget.name === name).at(-1);
  }

  removeWidgetByName(name: string): void {
    this.removeWidget(this.getWidgetByName(name));
  }

  protected override renew(): void {
    TimerManager.clearTimeout(this.removePlayer, this);
    this.clearfinalDestroy();
    UIEffectManager.getInstance().stopAlpha(this);
    this.onRemoveAllEff();
    this.effs = [];
    this.disposeAllMagic();
    this.#lights.forget();
    this.#states.forget();
    for (const widget of this.#widgets.splice(0)) {
      if (widget instanceof LiveThing) widget.dispose();
      else widget.destroy();
    }
    super.renew();

    this.toPoint = this.fragmentEffect = undefined;
    this.canBeHited = this.isBoss = this.isPlayDie = this.isDieFly = this.isBacking = false;
    this.dieType = this.index = 0;
    this.actIndex = -1;
  }

  #leaveCell(): void {
    if (this.liveVO && this.onMainMap) PathFinder.instance.removePlayer(this.liveVO.mX, this.liveVO.mY, this);
  }

  #showAround(): void {
    const { floorEff } = this.footing;
    if (floorEff) floorEff.visible = this.visible && this.getVisible();
    this.invalidateShadow();
    this.invalidateHeight();
  }

  #reappear(record: LiveThingVO): void {
    later.add(this.animal, this.animal.draw);
    DispatchManager.dispatchEventN(ModuleCommand.REFRESH_EFFECTS, this);
    if (this.mType === LiveThingType.NPC) DispatchManager.dispatchEventN(ModuleCommand.SNPC_ADDED, record);
  }

  #endSlide(): void {
    this.isBacking = false;
    this.canControl = true;
  }

  #passTurn(): void {
    this.canControl = true;
    if (this.onFightMap) DispatchManager.dispatchEventN(ModuleCommand.PLAY_NEXT_ROUND_FIGHT, this);
    else if (this.mType === LiveThingType.HERO) {
      GameData.atkIndex = this.index + 1 < GameData.battlePetIds.length ? this.index + 1 : 0;
      DispatchManager.dispatchEventN(ModuleCommand.PLAY_ATTACK_COMPLETE, this);
    }
  }

  #destroyAtLast(key: string, handler: Handler): void {
    if (key !== this.mParam) return;
    handler.run(this, null, true);
    log('怪物', `怪物${key}终极毁灭`);
  }
}
