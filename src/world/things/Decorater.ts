import { MathUtil, type Point } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import type { DecorateVO } from '#data/scene/DecorateVO';
import { SceneConst } from '#tables/SceneConst';
import { MovieBone } from '#ui/animation/MovieBone';
import { cellCentre } from './cellCentre';
import { LiveThing } from './LiveThing';
import { Stretch } from './Stretch';
import type { ThingMap } from './ThingMap';

const AMONG_ACTORS = 1;
const ABOVE_ACTORS = 2;

/** A skeleton that adorns a map. It plays where it stands or along a path, and may rest unseen between two plays. */
export class Decorater extends LiveThing {
  static override readonly classType = 'com.scene.sceneElement.Decorater';

  decorateVO: DecorateVO | undefined;
  readonly effectCmd = this.addChild(new MovieBone());
  effectUrl = '';

  /** The point of the path that it has passed last, and the way to the next. */
  #pathIndex = 0;
  #stretch: Stretch | undefined;

  constructor() {
    super();
    this.effectCmd.on('loaded', this, this.#loaded).on('complete', this, this.#played);
  }

  /** It stays unseen until its map shows it. */
  override init(record: LiveThingVO): void {
    this.adopt(record);
  }

  initVO(decoration: DecorateVO): void {
    this.decorateVO = decoration;
    this.effectUrl = `res/atlas/decorate/${decoration.resIds[0]}.skel`;
    this.alpha = Number.isFinite(decoration.transparent) ? decoration.transparent : 1;
    this.effectCmd.playSpeed = decoration.playSpeed;
    this.isMoveObj = decoration.path.length > 0;
  }

  override setBG(map: ThingMap): void {
    const { decorateVO, liveVO } = this;
    super.setBG(map);
    if (!decorateVO || !liveVO) return;
    const { layer, pixx, pixy } = decorateVO;
    this.setPos(liveVO.mX, liveVO.mY);
    this.setPix(pixx, pixy);
    if (layer < 0) {
      map.mapVect[-layer - 1]?.addChild(this);
      return;
    }
    const home = { [AMONG_ACTORS]: map.elementLayer, [ABOVE_ACTORS]: map.topLayer }[layer] ?? map.floorLayer;
    home.addChild(this);
    home.addElement(this);
    this.setVisible(true);
  }

  override setVisible(visible: boolean): void {
    if (visible === this.getVisible() || !this.effectUrl) return;
    super.setVisible(visible);
    if (!visible) {
      this.#rest();
      return;
    }
    this.#play(0);
    this.effectCmd.source = this.effectUrl;
  }

  /** It leaves its map only when it is disposed. */
  override removeFromScene(): void {}

  /** Begins the path, if it has one. */
  specilHandler(): void {
    const first = this.decorateVO?.path[0];
    if (!first) return;
    const { x, y } = cellCentre(first.x, first.y);
    this.setPix(x, y);
    this.#pathIndex = 0;
    this.gotoNextPoint();
  }

  gotoNextPoint(): void {
    const next = this.decorateVO?.path[++this.#pathIndex];
    if (next && this.getVisible()) this.#headFor(cellCentre(next.x, next.y), this.decorateVO!.speed);
    else this.pausePlay();
  }

  override step(now: number): void {
    const stretch = this.#stretch;
    if (!stretch) return;
    const { x, y } = stretch.placeAt(now);
    this.setPix(x, y);
    if (now >= stretch.arrivalTime) this.gotoNextPoint();
  }

  /** Hides, and plays again after its time of rest. */
  pausePlay(): void {
    const stopTime = this.decorateVO?.stopTime ?? 0;
    this.#rest();
    if (stopTime > 0) TimerManager.setTimeout(this.rePlay, this, stopTime);
  }

  /** The count serves a decoration that has none of its own. One on a path plays until it has arrived. */
  rePlay(count = 1): void {
    if (!this.getVisible()) return;
    this.#play(this.isMoveObj ? 0 : count);
    this.specilHandler();
  }

  protected override renew(): void {
    this.#rest();
    this.effectCmd.dispose();
    this.addChild(this.effectCmd);
    this.decorateVO = undefined;
    this.effectUrl = '';
    super.renew();
  }

  #play(otherwise: number): void {
    const count = this.decorateVO?.playNum || otherwise;
    this.effectCmd.play(count > 0 ? 1 : 0);
  }

  #rest(): void {
    TimerManager.clearTimeout(this.rePlay, this);
    this.#stretch = undefined;
    this.effectCmd.stop();
  }

  #loaded(): void {
    if (!this.getVisible() || this.decorateVO?.autoPlay !== 1) this.#rest();
    else if (this.effectCmd.isPlaying) this.specilHandler();
  }

  #played(): void {
    if (this.decorateVO?.stopTime) this.pausePlay();
  }

  /** Its head points where it goes, and its back stays up. */
  #headFor(goal: Point, speed: number): void {
    const from = { x: this.pixx, y: this.pixy };
    const pixelsPerMs = (SceneConst.runSpeed * speed) / SceneConst.priceSpeed / 1000;
    const duration = MathUtil.getDistance(from, goal) / pixelsPerMs;
    this.#stretch = speed > 0 ? new Stretch(from, goal, FrameManager.currentTimer, duration) : undefined;
    const angle = MathUtil.getAngleII(goal.y - from.y, goal.x - from.x);
    this.rotation = angle;
    this.scaleY = Math.abs(angle) > 90 ? -1 : 1;
  }
}
