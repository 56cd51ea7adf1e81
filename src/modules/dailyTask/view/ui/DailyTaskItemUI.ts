import { data, layoutOf } from '#engine';
import type { MissionVO } from '#proto';
import { TaskRow } from '#ui/rewards/TaskRow';

export class DailyTaskItemUI extends layoutOf(TaskRow)({ width: 574 }, data<MissionVO>()) {}
