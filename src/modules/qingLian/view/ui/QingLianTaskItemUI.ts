import { layoutOf } from '#engine';
import { MissionRow } from '#ui/rewards/MissionRow';

export class QingLianTaskItemUI extends layoutOf(MissionRow)({ width: 680 }) {}
