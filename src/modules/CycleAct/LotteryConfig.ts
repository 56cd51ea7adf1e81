import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { ItemConfig } from '#data/items/ItemConfig';
import { oddsOfRow, type PrizeRow } from '#ui/raffle/raffleRules';
import type { Odds } from '#ui/rows/OddsRow';

/** The tables of the holiday raffle. */
export class LotteryConfig {
  static getInstance(): LotteryConfig {
    return single(LotteryConfig);
  }

  /** The tickets of one draw. */
  readonly costItemVO = ItemConfig.getInstance().getItemVoByStr(baseRow(ConfigManager.hddcjl, { csm: '' }).csm);
  readonly #prizes = ConfigManager.getJsonList<PrizeRow>(ConfigManager.choujiangchi);

  getGaiLvData(): Odds[] {
    return this.#prizes.map(oddsOfRow);
  }
}
