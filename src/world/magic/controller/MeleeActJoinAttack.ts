import { MeleeMoveAttack } from './MeleeMoveAttack';

/** A blow of several poses, each following when the one before has ended. */
export class MeleeActJoinAttack extends MeleeMoveAttack {
  static override readonly classType: string = 'com.scene.magic.controller.MeleeActJoinAttack';

  override readonly chainsPoses = true;
}
