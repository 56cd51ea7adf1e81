import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, numbersOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { oddsOfRow, type PrizeRow } from '#ui/raffle/raffleRules';
import type { Odds } from '#ui/rows/OddsRow';

interface DatedPrize extends PrizeRow {
  /** The first and the last open-server day on which it can be won: "1,7". */
  readonly openDay: string | number;
}

/** The tables of the raffle event. */
export class QingLianConfig {
  static getInstance(): QingLianConfig {
    return single(QingLianConfig);
  }

  /** The tokens of one draw. */
  readonly costItemVO = ItemConfig.getInstance().getItemVoByStr(baseRow(ConfigManager.zaoHuaBase, { csm: '' }).csm);
  readonly #prizes = ConfigManager.getJsonList<DatedPrize>(ConfigManager.zaoHuaRew);

  /** Today's odds, span by span. */
  getGaiLvData(): Odds[] {
    const today = TimeUtil.getOpenServerDay();
    const spans = [...new Set(this.#prizes.map(({ openDay }) => openDay))].filter(span => {
      const [first = 0, last = 0] = numbersOf(span);
      return first <= today && today <= last;
    });
    return spans.flatMap(span => this.#prizes.filter(({ openDay }) => openDay === span)).map(oddsOfRow);
  }
}
