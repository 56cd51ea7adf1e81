import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, numberOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';

/** The row of the table "douFa". */
const douFa = {
  /** What a fight and other rivals cost, and what a fight pays. */
  fightConsume: '',
  refreshConsume: '',
  fightReward: '',
  /** By how much the player's power must exceed a rival's to crush him, in ten-thousandths. */
  cond: 0,
  /** The rounds that a fight may take. */
  condition: 0,
  /** How many tickets one can hold, and how many more with the god privilege. */
  propMax: 0,
  privilegePropMax: 0,
};

/** What a place, or those from one to another, get each day and each week: a row of the table "douFaRanking". */
export interface DuelRewardRow {
  readonly ranking: string | number;
  readonly prop: string;
  readonly prop2: string;
}

/** The duel: its costs, limits and rewards. */
export class DouFaConfig {
  static getInstance(): DouFaConfig {
    return single(DouFaConfig);
  }

  readonly obj = baseRow(ConfigManager.douFa, douFa);
  readonly rankDic = ConfigManager.getJsonList<DuelRewardRow>(ConfigManager.douFaRanking);

  /** How many tickets the role can hold. */
  get ticketCap(): number {
    return numberOf(this.obj.propMax) + (GameData.roleVO.godPrivilege ? numberOf(this.obj.privilegePropMax) : 0);
  }
}
