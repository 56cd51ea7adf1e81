import { layoutOf } from '#engine';
import { MissionRow } from '#ui/rewards/MissionRow';

export class LimitTargetTaskItemUI extends layoutOf(MissionRow)({ stampSkin: 'limitTarget/img_ywc.png' }) {}
