import { layoutOf } from '#engine';
import { MissionRow } from '#ui/rewards/MissionRow';

export class KfsdItem3UI extends layoutOf(MissionRow)({
  width: 590,
  capsProgress: true,
  stampSkin: 'kfsd/img_ywc.png',
}) {}
