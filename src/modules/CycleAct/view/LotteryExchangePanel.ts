import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { ComShopUI } from '#modules/common/view/ui/ComShopUI';
import type { HolidayExchange_C, HolidayExchangeVO } from '#proto';
import { followBag } from '#ui/items/followBag';
import { LotteryExchangeItem } from './LotteryExchangeItem';

function goodsOf(offer: HolidayExchangeVO, index: number): MallGoods {
  const { goodID, coinType, exchange, reward } = offer;
  return {
    goodID,
    pageID: MallConfig.HOLIDAY_POIINT,
    tagID: 0,
    index,
    props: reward ? `${reward.templateId},${reward.count}` : '',
    coinType,
    exchange: exchange?.templateId ?? 0,
    price: exchange?.count ?? 0,
    limiteType: offer.exchangeType,
    limitNum: offer.limit,
    buyNum: offer.count,
  };
}

/** The raffle's shop. It shows how much the player has of what its last goods cost. */
export class LotteryExchangePanel extends ComShopUI {
  #last: MallGoods | undefined;

  constructor() {
    super();
    this.list.cell = LotteryExchangeItem;
    this.btnAdd.on('click', this, () => this.#currency && Shortfall.showSource(this.#currency));
    followBag(this, () => this.#showHeld());
  }

  showInfo({ exchangeList }: HolidayExchange_C): void {
    const goods = exchangeList.map(goodsOf);
    this.list.array = goods;
    this.#last = goods.at(-1) ?? this.#last;
    this.#showHeld();
  }

  get #currency(): number | undefined {
    return this.#last && (this.#last.exchange || MoneyUtil.getTempId[this.#last.coinType]);
  }

  #showHeld(): void {
    if (!this.#last) return;
    this.item.skin = MoneyUtil.getMoneyUrl(this.#last.coinType, this.#last.exchange);
    this.lblNum.text = this.#currency ? ItemConfig.getNumByTempId(this.#currency) : 0;
  }
}
