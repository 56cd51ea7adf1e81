import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { SettingManager } from '#data/SettingManager';
import type { Handler } from '#engine';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { LiveThing } from '#world/things/LiveThing';
import { Pet } from './Pet';
import type { Player } from './Player';

const NEAR = 10;
const RETURN_MS = 500;

/** The own mount while nobody sits on it: on its way to the role, or back. It runs above all actors. */
export class HorsePet extends Pet {
  static override readonly classType = 'com.scene.sceneElement.HorsePet';

  targetRole: Player | undefined;
  /** It is running to the role. */
  startRide = false;
  /** Run once, when it has arrived. */
  rideHandler: Handler | undefined;

  /** How near it has come. */
  #nearest = 0;

  /** Runs to the role with a key, to be mounted. */
  override seekAttack(roleKey: string): void {
    if (this.startRide || !this.bg) return;
    this.#setOut(roleKey);
    this.startRide = true;
    this.#nearest = Number.POSITIVE_INFINITY;
    FrameManager.instance.addFrameHandler(this.#approach, this);
  }

  /** Runs from the role to a place on the stage. */
  downHorse(roleKey: string, stagePoint: Point): void {
    if (!this.bg) return;
    const { x, y } = this.bg.elementLayer.fromStage(stagePoint);
    this.#setOut(roleKey);
    if (this.targetRole?.liveVO) this.toturn(this.targetRole.liveVO.dir);
    tweenTo<LiveThing>(this, SettingManager.getTime2(RETURN_MS), { pixx: x, pixy: y }, { done: () => this.#report() });
  }

  override setEquipId(part: number, id: number): void {
    super.setEquipId(part, id);
    if (part === BodyAnimator.CLOTH) this.hasRideAct = !ClothHeightConfig.isHorseSpec(id);
  }

  override step(): void {}
  override syncMoveStep(): void {}

  protected override renew(): void {
    this.#halt();
    this.targetRole = this.rideHandler = undefined;
    super.renew();
  }

  #setOut(roleKey: string): void {
    this.#halt();
    this.targetRole = this.actorOf(roleKey);
    this.topLayer?.addChild(this);
    this.setVisible(true);
  }

  #halt(): void {
    this.startRide = false;
    FrameManager.instance.removeFrameHandler(this.#approach, this);
    TweenMin.kill(this);
  }

  /** It has arrived when it is near, or comes no nearer. */
  #approach(): void {
    const role = this.targetRole ?? this;
    const stride = (this.liveVO?.countSpeed ?? 0) * (SettingManager.digQuick ? 4 : 2);
    const angle = DirectUtil.Pos2Rad(role.pixx - this.pixx, role.pixy - this.pixy);
    this.setPix(this.pixx + stride * Math.cos(angle), this.pixy + stride * Math.sin(angle));
    const distance = Math.hypot(role.pixx - this.pixx, role.pixy - this.pixy);
    if (distance < NEAR || distance >= this.#nearest) this.#takeRider(role);
    else this.#nearest = distance;
  }

  #takeRider(role: Player): void {
    const { STAND, WALK, RUN } = BodyAnimator;
    this.#halt();
    role.rideChangeH = 0;
    role.animUnLock = true;
    if (role.pose === STAND) role.onStand();
    else if (role.pose === WALK || role.pose === RUN) role.toRun();
    this.#report();
  }

  #report(): void {
    const { rideHandler } = this;
    this.rideHandler = undefined;
    rideHandler?.run();
  }
}
