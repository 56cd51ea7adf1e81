import { RadiateData } from '../data/specialRecords';
import { MagicController } from '../MagicController';

/** Known to the editor only: no magic type plays it. */
export class RadiateMagic extends MagicController<RadiateData> {
  static override readonly classType: string = 'com.scene.magic.controller.RadiateMagic';
  static override readonly classData = RadiateData;
}
