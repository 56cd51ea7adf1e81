import { MagicController } from '../MagicController';

/** A blow that could carry the caster along, and does not yet. No magic type plays it. */
export class MeleeMoveAttack extends MagicController {
  static override readonly classType: string = 'com.scene.magic.controller.MeleeMoveAttack';
}
