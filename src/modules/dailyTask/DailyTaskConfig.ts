import { baseRow } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** The settings of the daily tasks. */
export class DailyTaskConfig {
  static getInstance(): DailyTaskConfig {
    return single(DailyTaskConfig);
  }

  /** The item that stands for activity points, 0 for none. */
  readonly prop = Number(baseRow('dailyTaskBase', { prop: 0 }).prop);
}
