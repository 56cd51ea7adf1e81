import { ObjectPool } from '#core/objects/ObjectPool';
import type { MagicArgs } from '../data/MagicArgs';
import { MagicController } from '../MagicController';

/** One use of a flying sword. It waits for the sword, and shows its hurt even if that is put away by then. */
export class SwordUse extends MagicController {
  static override readonly classType: string = 'com.scene.magic.controller.SwordUse';

  static of(args: MagicArgs): SwordUse {
    const use = ObjectPool.getObject(SwordUse);
    use.run(args);
    return use;
  }

  /** The sword has struck. */
  strike(): void {
    this.showDamageAfter(this.play.damageDelay);
    this.finish(true);
  }

  protected override start(): void {}
}
