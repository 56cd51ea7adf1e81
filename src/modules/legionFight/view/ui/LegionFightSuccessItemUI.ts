import { data, layoutOf } from '#engine';
import type { LegionFightSuccessVO } from '#proto';
import { TaskRow } from '#ui/rewards/TaskRow';

export class LegionFightSuccessItemUI extends layoutOf(TaskRow)({ width: 574 }, data<LegionFightSuccessVO>()) {}
