import { TweenMin } from '#core/tween/TweenMin';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { Picture } from '#engine';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { Bodiless } from '#world/actors/Bodiless';

export interface AnQiLook {
  readonly quality: number;
  readonly subType: number;
}

const CENTRED = { anchorX: 0.5, anchorY: 0.5 };
const PULSE = { scale: 3, ms: 200 };
const STRIKE_MS = 300;

/** A hidden weapon: a framed icon that rides on its owner. */
export class AnQi extends Bodiless {
  static override readonly classType = 'com.scene.sceneElement.AnQi';

  readonly frame = this.addChild(Object.assign(new Picture(), CENTRED));
  readonly icon = this.addChild(Object.assign(new Picture(), CENTRED));

  #mode: AnQiLook | undefined;

  override init(record?: LiveThingVO): void {
    super.init(record);
    this.bodyHeight = 1;
  }

  get mode(): AnQiLook | undefined {
    return this.#mode;
  }
  set mode(look: AnQiLook | undefined) {
    this.#mode = look;
    this.frame.skin = look ? `sceneRes/anQulity${look.quality}.png` : '';
    this.icon.skin = look ? `sceneRes/anQi${look.subType}.png` : '';
  }

  override playAction(pose: number): void {
    if (pose !== BodyAnimator.ATTACK) return;
    this.swell(PULSE.scale, PULSE.ms);
    TweenMin.delayCall(STRIKE_MS, this.#endStrike, this);
  }

  override refreshShadow(): void {}
  override setHP(): void {}

  protected override renew(): void {
    TweenMin.killDelayCall(this.#endStrike, this);
    this.mode = undefined;
    super.renew();
  }

  #endStrike(): void {
    if (this.attackPlayEndHandler) this.attackPlayEndHandler.run(this, true);
    else this.onAttackComplete();
  }
}
