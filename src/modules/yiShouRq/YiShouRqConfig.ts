import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, highest, numbersOf, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** So much damage wins so many packs: a row of the table "ysrqRewardNumber". */
interface ThresholdRow {
  readonly rewardNumber: number;
  readonly harm: number;
}

/** What a place, or the places "first,last", win: a row of the table "ysRankingList". */
interface RankRewardRow {
  readonly ranking: string | number;
  readonly prop: string;
}

export interface RankReward {
  /** The first place that wins it. */
  readonly ranking: number;
  readonly vo: RankRewardRow;
}

/** The rules and rewards of the invasion. */
export class YiShouRqConfig {
  static getInstance(): YiShouRqConfig {
    return single(YiShouRqConfig);
  }

  /** The rounds of a fight, and the fights of a day. */
  readonly obj = baseRow('yiShouRuQin', { condition: 0, challengeNumber: 0 });
  readonly countDic = rising(rowsBy<ThresholdRow>('ysrqRewardNumber', 'rewardNumber'));
  readonly maxCount = highest(this.countDic);
  readonly ranDic: readonly RankReward[] = ConfigManager.getJsonList<RankRewardRow>('ysRankingList')
    .map(vo => ({ ranking: numbersOf(vo.ranking)[0] ?? 0, vo }))
    .sort((a, b) => a.ranking - b.ranking);

  /** The threshold that some damage is heading for, or the last. */
  onGiftPzVO(damage: number): ThresholdRow | undefined {
    return [...this.countDic.values()].find(({ harm }) => harm > damage) ?? this.countDic.get(this.maxCount);
  }
}
