import { TimeUtil } from '#core/text/TimeUtil';
import { cashText } from '#data/bag/cashPrice';
import { timers } from '#engine';
import type { XiaKeGiftVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { heroOf } from '../giftRules';
import type { ZhuanSuGiftModule } from '../ZhuanSuGiftModule';
import { ZhuanSuGiftPanelUI } from './ui/ZhuanSuGiftPanelUI';
import { ZhuanSuGiftMoneyItem } from './ZhuanSuGiftMoneyItem';
import { ZhuanSuGiftTypeItem } from './ZhuanSuGiftTypeItem';

/** How many fit into each row. With more it has its full width, and scrolls. */
const PACKS = { inSight: 3, width: 385, step: 148, less: 14 };
const PRICES = { inSight: 4, width: 586, step: 140, less: 30 };
const PAGE_STEP = 104;
/** A server that still lists an ended pack is not asked again sooner. */
const RETRY_MS = 5000;

const keyOf = ({ type, XiaKeId }: XiaKeGiftVO) => `${type},${XiaKeId}`;

/** The packs on offer, the prices of the selected one, and what the selected price buys. */
export class ZhuanSuGiftPanel extends ZhuanSuGiftPanelUI {
  readonly _param = FunctionUIConst.UI_XIA_KE_GIFT;

  /** The packs about whose end the server has been asked. */
  readonly #askedAbout = new Set<string>();

  constructor(private readonly module: ZhuanSuGiftModule) {
    super();
    this._typeList.cell = ZhuanSuGiftTypeItem;
    this._priceList.cell = ZhuanSuGiftMoneyItem;
    this._typeList.follow(keyOf, { select: (packs, place) => Math.min(place, packs.length - 1) });
    this._typeList.selectHandler = () => this.#showPack();
    this._priceList.follow(({ giftPackId }) => `${keyOf(this._typeList.selectedItem!)},${giftPackId}`, {
      select: prices => prices.findIndex(price => price?.canBuy === 1),
    });
    this._priceList.selectHandler = () => this.#showPrice();
    this._typeList.scrollBar.on('change', this, this.#showArrows);
    this.btn_left.on('click', this, () => this.#turn(-PAGE_STEP));
    this.btn_right.on('click', this, () => this.#turn(PAGE_STEP));
    this.btnBox.on('click', this, () => this._priceList.selectedItem && module.buy(this._priceList.selectedItem));
    this.on('leave', this, this.#rest);
  }

  /** Selects the last pack of a kind that has just been offered. */
  showInfo(packs: readonly XiaKeGiftVO[], kind?: number): void {
    const list = this._typeList;
    const offered = packs.map(({ type }) => type).lastIndexOf(kind ?? -1);
    list.width = packs.length < PACKS.inSight ? PACKS.step * packs.length - PACKS.less : PACKS.width;
    list.array = packs;
    if (offered >= 0) {
      list.intSelectIndex = offered;
      list.reveal(offered);
    }
    this.#showArrows();
    this.#showPack();
  }

  #showPack(): void {
    const pack = this._typeList.selectedItem;
    if (!pack) return;
    const prices = [...pack.list].sort((one, other) => one.rmb - other.rmb);
    const list = this._priceList;
    list.width = prices.length > PRICES.inSight ? PRICES.width : Math.max(0, PRICES.step * prices.length - PRICES.less);
    list.array = prices;
    this.#showHero(pack);
    this.#showPrice();
    this.#awaitEnd(pack);
  }

  #showHero(pack: XiaKeGiftVO): void {
    const hero = heroOf(pack);
    if (!hero) return;
    this.plate.show(hero.name, hero.quality);
    this.figure.setEquipId(BodyAnimator.CLOTH, hero.resourceId);
    this.figure.startPlay();
  }

  #showPrice(): void {
    const entry = this._priceList.selectedItem;
    const { quota = 0, hasBuy = 0, rmb = 0 } = entry ?? {};
    this._list.dataSource = entry?.reward;
    this.ylq.visible = entry?.canBuy === 0;
    this.btnBox.visible = !!entry?.canBuy;
    this.txt_price.text = cashText(rmb);
    this.txt_limit.text = quota > 0 ? `限购:${Math.max(0, quota - hasBuy)}/${quota}` : '';
    this.txt_limit.color = hasBuy < quota ? ClientConst.WHITE : ClientConst.RED;
  }

  #awaitEnd({ type, XiaKeId, time }: XiaKeGiftVO): void {
    const key = [type, XiaKeId, time].join();
    const left = time * 1000 - TimeUtil.getMilliseconds();
    timers.clear(this, this.#ask);
    if (time <= 0) return;
    timers.once(left > 0 ? left : this.#askedAbout.has(key) ? RETRY_MS : 0, this, this.#ask);
    if (left <= 0) this.#askedAbout.add(key);
  }

  #ask(): void {
    this.module.onXiaKeGiftMain_S();
  }

  #turn(by: number): void {
    const bar = this._typeList.scrollBar;
    bar.stop();
    bar.scrollTo(Math.min(Math.max(bar.value + by, 0), bar.max));
  }

  #showArrows(): void {
    const { value, max } = this._typeList.scrollBar;
    this.btn_left.visible = value > 0;
    this.btn_right.visible = value < max && (value > 0 || this._typeList.array.length > PACKS.inSight);
  }

  #rest(): void {
    timers.clear(this, this.#ask);
    this.figure.stopPlay();
  }
}
