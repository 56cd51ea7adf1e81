import { ContinueData } from '../data/specialRecords';
import { MagicController } from '../MagicController';

/** Known to the editor only: no magic type plays it. */
export class IntervalAttack extends MagicController<ContinueData> {
  static override readonly classType: string = 'com.scene.magic.controller.IntervalAttack';
  static override readonly classData = ContinueData;
}
