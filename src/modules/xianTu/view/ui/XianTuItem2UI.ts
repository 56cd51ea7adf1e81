import { layoutOf } from '#engine';
import { MissionRow } from '#ui/rewards/MissionRow';

export class XianTuItem2UI extends layoutOf(MissionRow)({ stampSkin: 'xianTu/img_ylq.png' }) {}
