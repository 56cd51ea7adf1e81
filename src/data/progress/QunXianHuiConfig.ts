import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, numbersOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { QxhMain_C } from '#proto';

/** The rules of the ladder: the row of the table "qxhBase". */
const qxhBase = {
  /** The ticket that a fight costs, how many one can have, and the seconds until another one comes. */
  fightConsume: '',
  propMax: 0,
  propCd: 0,
  /** The diamonds that other opponents cost. */
  refreshPrice: 0,
  /** The turns that a fight may take. */
  condition: 0,
  fightReward: '',
  /** How many days and lines the record of fights keeps. */
  fightLogDays: 0,
  fightLogNumber: 0,
};

interface RankingRow {
  readonly id: number;
  readonly ranking: string | number;
  readonly prop?: string;
  readonly prop2?: string;
  readonly prop3?: string;
}

/** What some ranks get. */
export interface RankReward extends RankingRow {
  /** The first and the last of them, or a single one. */
  readonly rank: readonly number[];
  /** Each day, each week, and when the rank is reached for the first time. */
  readonly propItems: readonly ItemVO[];
  readonly prop2Items: readonly ItemVO[];
  readonly prop3Items: readonly ItemVO[];
}

function rewardOf(row: RankingRow): RankReward {
  const itemsOf = (text?: string) => ItemConfig.getInstance().getItemVoList(text) ?? [];
  return {
    ...row,
    rank: numbersOf(row.ranking),
    propItems: itemsOf(row.prop),
    prop2Items: itemsOf(row.prop2),
    prop3Items: itemsOf(row.prop3),
  };
}

/** The ladder on which the heroes gather: its rules and rewards, and where the player stands. */
export class QunXianHuiConfig {
  static getInstance(): QunXianHuiConfig {
    return single(QunXianHuiConfig);
  }

  /** The player's rank, 0 until he has one. */
  static get myRank(): number {
    return QunXianHuiConfig.getInstance().#myRank;
  }

  static set myRank(rank: number) {
    QunXianHuiConfig.getInstance().#myRank = rank;
  }

  /** What the server last said of the ladder. */
  static get mainMesg(): QxhMain_C | undefined {
    return QunXianHuiConfig.getInstance().#mainMesg;
  }

  static set mainMesg(message: QxhMain_C | undefined) {
    QunXianHuiConfig.getInstance().#mainMesg = message;
  }

  readonly qunxianBase = baseRow('qxhBase', qxhBase, 'first');
  #myRank = 0;
  #mainMesg: QxhMain_C | undefined;
  #rewards?: readonly RankReward[];

  getRankRewards(): readonly RankReward[] {
    return (this.#rewards ??= ConfigManager.getJsonList<RankingRow>('qxhRanking').map(rewardOf));
  }
}
