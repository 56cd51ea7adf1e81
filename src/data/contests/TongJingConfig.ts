import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, type Cell, numberPairsOf, numbersOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { RealmBattleMain_C } from '#proto';

/** The row of the table "tongJingBase". */
const tongJingBase = {
  /** By a rival's position, the score of a win. */
  pkWinScore: '',
  /** The fights of a day: free ones, those for sale, their price, and the item that stands for them. */
  freePkNum: 0,
  payPkNum: 0,
  pkNumPrice: 0,
  pkNumProps: 0,
  /** The free refreshes of a day, and the price of each further one. */
  freeResetNum: 0,
  payResetNum: '',
  /** The rounds that a fight may take. */
  condition: 0,
};

interface DayRewardRow {
  /** The open-server days and the groups for which it holds. */
  readonly openDay: Cell;
  readonly zuId: Cell;
  readonly ranking: Cell;
  readonly rankingRew: string;
}

export interface DayReward extends DayRewardRow {
  /** The first and the last place that get it, or a single one. */
  readonly rank: readonly number[];
  readonly propDayItems: readonly ItemVO[];
}

interface WeekRewardRow {
  readonly openDay: Cell;
  readonly zuId: number;
  readonly rew: string;
}

export interface WeekReward extends WeekRewardRow {
  readonly propWeekItems: readonly ItemVO[];
}

/** A row of the table "tongJingTask". The contest writes down how far it is. */
export interface ContestTask {
  readonly id: number;
  readonly pkNum: number;
  readonly rew: string;
  num?: number;
  state?: number;
}

const itemsOf = (text: string) => ItemConfig.getInstance().getItemVoList(text) ?? [];

/** Whether a number lies in "from,to". Without its end the span is open. */
function isWithin(value: number, span: Cell): boolean {
  const [from = 0, to] = numbersOf(span);
  return from <= value && (!to || value <= to);
}

/** The contest within a group of realms: its rules, rewards and tasks, and where the player stands. */
export class TongJingConfig {
  static getInstance(): TongJingConfig {
    return single(TongJingConfig);
  }

  readonly realmBattleBase = baseRow('tongJingBase', tongJingBase, 'first');
  readonly winScore = numberPairsOf(this.realmBattleBase.pkWinScore);

  /** The player's group, his place and score in it, and the state that the window last showed. */
  currZuId = 1;
  myRank = 0;
  myScore = 0;
  mainMesg: RealmBattleMain_C | undefined;

  readonly #dayRewards = ConfigManager.getJsonList<DayRewardRow>('tongJingDayRew');
  readonly #tasks = ConfigManager.getJsonList<ContestTask>('tongJingTask');
  #weekRewards?: readonly WeekReward[];

  /** What the places of a group get today. */
  getDayRewards(group: number): DayReward[] {
    return this.#dayRewards
      .filter(({ openDay, zuId }) => isWithin(TimeUtil.getOpenServerDay(), openDay) && isWithin(group, zuId))
      .map(row => ({ ...row, rank: numbersOf(row.ranking), propDayItems: itemsOf(row.rankingRew) }));
  }

  /** What each group gets for a week, as of the day on which this is first asked. These spans need their end. */
  getWeekRewards(): readonly WeekReward[] {
    return (this.#weekRewards ??= ConfigManager.getJsonList<WeekRewardRow>('tongJingWeekRew')
      .filter(({ openDay }) => numbersOf(openDay)[1] && isWithin(TimeUtil.getOpenServerDay(), openDay))
      .map(row => ({ ...row, propWeekItems: itemsOf(row.rew) })));
  }

  getTask(): readonly ContestTask[] {
    return this.#tasks;
  }
}
