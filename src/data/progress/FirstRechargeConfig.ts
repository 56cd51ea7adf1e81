import { ConfigManager } from '#core/resources/ConfigManager';
import { indexBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** A tier: a row of the table "firstRecharge". */
export interface FirstRechargeRow {
  readonly giftPackId: number;
  readonly rmb: number;
  /** Its tab: the place, the item whose icon it shows, the caption. */
  readonly order: number;
  readonly propId: number;
  readonly name: string;
  /** Set when there is a fight to watch. */
  readonly videoResId?: number | string;
  /** The number of its badge. */
  readonly ext?: number;
  /** The preview as "picture,kind", or one for each job joined by "|". */
  readonly showResId: string;
  /** The tier that must be bought before. */
  readonly unlock?: number;
}

/** The tiers of the first recharge. */
export class FirstRechargeConfig {
  static getInstance(): FirstRechargeConfig {
    return single(FirstRechargeConfig);
  }

  readonly list = ConfigManager.getJsonList<FirstRechargeRow>(ConfigManager.firstRecharge);
  readonly dic = indexBy(this.list, 'giftPackId');
}
