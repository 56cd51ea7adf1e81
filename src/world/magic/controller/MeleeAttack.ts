/*
 * Runs the ordinary start of the base class and then calls `dropLateUse` on it.
 */
import { MagicController } from '../MagicController';

/** A plain blow. */
export class MeleeAttack extends MagicController {
  static override readonly classType: string = 'com.scene.magic.controller.MeleeAttack';

  protected override start(): void {
    super.start();
    this.dropLateUse();
  }
}
