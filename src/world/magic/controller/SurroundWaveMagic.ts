import { SurroundWaveData } from '../data/specialRecords';
import { MagicController } from '../MagicController';

/** Known to the editor only: no magic type plays it. */
export class SurroundWaveMagic extends MagicController<SurroundWaveData> {
  static override readonly classType: string = 'com.scene.magic.controller.SurroundWaveMagic';
  static override readonly classData = SurroundWaveData;
}
