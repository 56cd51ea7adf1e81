import { layoutOf } from '#engine';
import { MissionRow } from '#ui/rewards/MissionRow';

export class KfsdItem3UI extends layoutOf(MissionRow)({
  width: 590,
  stampSkin: 'kfsd/img_ywc.png',
}) {}
