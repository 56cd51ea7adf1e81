import { RangeDartleData } from '../data/specialRecords';
import { MagicController } from '../MagicController';

/** Plays the actions, effects and sounds of its definition, and no projectile. */
export class RangeDartleMagic extends MagicController<RangeDartleData> {
  static override readonly classType: string = 'com.scene.magic.controller.RangeDartleMagic';
  static override readonly classData = RangeDartleData;

  protected override readonly needsRecord = false;

  override onServiceBack(): void {}
}
