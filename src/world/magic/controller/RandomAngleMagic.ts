import { MagicController } from '../MagicController';
import { upTo } from '../places';

/** Effects that are turned at random point into the lower half only. No magic type plays it. */
export class RandomAngleMagic extends MagicController {
  static override readonly classType: string = 'com.scene.magic.controller.RandomAngleMagic';

  override drawAngle(): number {
    return upTo(180);
  }

  protected override start(): void {
    super.start();
    this.dropLateUse();
  }
}
