import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';

/** A row of the table "dailyActivities". */
export interface DailyActivityRow {
  readonly id: number;
  readonly type: number;
  /** When it runs, in the device's time zone: "20:00,21:00". */
  readonly time?: string;
}

function secondOfDay(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 3600 + minutes * 60;
}

/** What runs at the same hours of every day. */
export class DailyActivityConfig {
  static readonly TREASURE_SHOP = 2;

  static getInstance(): DailyActivityConfig {
    return single(DailyActivityConfig);
  }

  readonly #rows = ConfigManager.getJsonList<DailyActivityRow>('dailyActivities');

  /** The seconds that are left of a kind of activity, 0 while none runs. */
  onGetTime(type: number): number {
    const date = TimeUtil.getServerDate();
    const now = date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
    const spans = this.#rows.filter(row => row.type === type).map(({ time = '' }) => time.split(',').map(secondOfDay));
    const running = spans.find(span => span.length === 2 && span[0]! <= now && now < span[1]!);
    return running ? running[1]! - now : 0;
  }
}
