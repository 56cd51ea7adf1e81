import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { Pet } from './Pet';

/** A hero that fights beside its owner. In the main scene the own heroes strike in turn, by their `index`. */
export class BattlePet extends Pet {
  static override readonly classType = 'com.scene.sceneElement.BattlePet';

  /** Life points do not count for it. */
  override onStand(): void {
    if (!this.liveVO) return;
    this.toPoint = undefined;
    this.takePose(BodyAnimator.STAND, BodyAnimator.STAND);
  }

  override syncMoveStep(): void {}

  /** Waits for its turn. */
  delayToAttack(): void {
    DispatchManager.addEventListener(ModuleCommand.PLAY_ATTACK_COMPLETE, this.toAttackLock, this);
  }

  remvoeDelayAttack(): void {
    DispatchManager.removeEventListener(ModuleCommand.PLAY_ATTACK_COMPLETE, this.toAttackLock, this);
  }

  /** A hero has struck. If this one is next it attacks, or looks for a target at once. */
  toAttackLock({ index }: { readonly index: number }): void {
    const wasLast = index >= GameData.battlePetIds.length - 1;
    if (index + 1 !== this.index && !(wasLast && this.index === 0)) return;
    if (this.trigerTarget?.liveVO) this.turnAttack(this.trigerTarget);
    else this.lastCheckTime = 0;
  }

  protected override renew(): void {
    this.remvoeDelayAttack();
    super.renew();
  }
}
