import type { ContestTask } from '#data/contests/TongJingConfig';
import { data, layoutOf } from '#engine';
import { TaskRow } from '#ui/rewards/TaskRow';

export class RealmBattleTaskRenderUI extends layoutOf(TaskRow)({ width: 574 }, data<ContestTask>()) {}
