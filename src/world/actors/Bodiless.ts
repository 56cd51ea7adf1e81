import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { Avatar } from './Avatar';

/** A thing that a fighter carries. It casts skills like an actor, but has no body, poses or head top. */
export class Bodiless extends Avatar {
  override toturn(): boolean {
    return true;
  }

  override setEquipId(): void {}
  override refreshHeadTop(): void {}
  override updateDisplayList(): void {}
  override onStand(): void {}
  override toWalk(): void {}
  override toRun(): void {}
  override onDead(): void {}
  override toDie(): void {}
  override syncMoveStep(): void {}

  /** Grows to some times its size and shrinks back, each in some ms. */
  protected swell(scale: number, ms: number): void {
    UIEffectManager.getInstance().startScale(this, scale, ms, 1);
  }

  protected override renew(): void {
    UIEffectManager.getInstance().stopScale(this);
    super.renew();
  }
}
