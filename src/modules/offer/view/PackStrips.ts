import { TimeUtil } from '#core/text/TimeUtil';
import { type Button, type DisplayNode, DOUBLE_TAP_MS, type List, timers } from '#engine';
import type { PropsVO } from '#proto';
import type { ItemGridHBox } from '#ui/items/ItemGridHBox';
import { Arrivals } from '#ui/layers/Arrivals';
import type { PackPriceItemUI } from './ui/PackPriceItemUI';

/** What can be bought of a pack at once. */
export interface PackPrice {
  readonly giftPackId: number;
  readonly rmb: number;
  readonly reward: readonly PropsVO[];
}

export interface Pack<Price extends PackPrice> {
  readonly type: number;
  readonly list: readonly Price[];
}

/** A window with a strip of packs and a strip of prices, and what it knows of them. */
export interface PackWindow<Offered extends Pack<Price>, Price extends PackPrice> extends DisplayNode {
  readonly _typeList: Pick<List, 'array' | 'follow' | 'intSelectIndex' | 'reveal' | 'scrollBar' | 'selectHandler'>;
  readonly _priceList: List<PackPriceItemUI>;
  readonly _list: ItemGridHBox;
  readonly ylq: DisplayNode;
  readonly btnBox: DisplayNode;
  readonly btn_left: Button;
  readonly btn_right: Button;

  /** Tells packs apart. Several may share a type. */
  keyOf(pack: Offered): string;
  isSoldOut(price: Price): boolean;
  /** The cheapest of these is chosen with its pack. Without it, the cheapest that is left. */
  isRecommended?(price: Price): boolean;
  /** When a price is gone, in seconds of the server's clock; 0 for never. */
  endOf?(price: Price, pack: Offered): number;
  showPack?(pack: Offered): void;
  /** Nothing is chosen while there are no packs. */
  showPrice(price: Price | undefined): void;
}

/** Whoever sells the packs. */
export interface Seller {
  ask(): void;
  buy(id: number, rmb: number): void;
}

/** How far an arrow turns the strip of packs. */
const PAGE = 104;
const SECOND = 1000;
/** A server that still lists what has ended is not asked again sooner. */
const RETRY_MS = 5 * SECOND;

/** Lets the player choose a pack and one of its prices, and buy it. What he has chosen stays chosen while it is there. */
export class PackStrips<Offered extends Pack<Price>, Price extends PackPrice> {
  #packs: readonly Offered[] = [];
  /** Of the chosen pack, the cheapest first. */
  #prices: readonly Price[] = [];
  /** The id of the price that the window shows, or has shown last. */
  #shownId: number | undefined;
  /** When the server was last asked about something that had ended. */
  #askedAt = 0;

  constructor(
    private readonly view: PackWindow<Offered, Price>,
    private readonly seller: Seller,
  ) {
    const { _typeList, _priceList, btn_left, btn_right, btnBox } = view;
    _typeList.follow(pack => view.keyOf(pack as Offered), {
      select: (packs, place) => Math.min(place, packs.length - 1),
    });
    _typeList.selectHandler = () => this.#showPack();
    _priceList.follow(({ giftPackId }) => `${view.keyOf(this.#pack!)},${giftPackId}`, {
      select: () => this.#prices.findIndex(price => view.isRecommended?.(price) ?? !view.isSoldOut(price)),
    });
    _priceList.selectHandler = () => this.#showPrice();
    _typeList.scrollBar.on('change', this, this.#showArrows);
    btn_left.clickHandler = () => this.#turn(-PAGE);
    btn_right.clickHandler = () => this.#turn(PAGE);
    btnBox.on('click', this, this.#buy);
    view.on('leave', this, this.#forget);
  }

  /** Chooses the last pack of a kind that has just been offered, and its price anew. */
  show(packs: readonly Offered[], newKind = -1): void {
    const { _typeList, _priceList, btnBox } = this.view;
    const before = this.#shownId;
    const place = packs.map(({ type }) => type).lastIndexOf(newKind);
    _typeList.array = this.#packs = packs;
    if (place >= 0) {
      _typeList.intSelectIndex = place;
      _typeList.reveal(place);
      _priceList.startOver();
    }
    timers.loop(SECOND, this, this.#askAfterEnd);
    this.#showArrows();
    this.#showPack();
    // The button sells something that the player has not chosen.
    if (before && before !== this.#shownId) Arrivals.note(btnBox);
  }

  get #pack(): Offered | undefined {
    return this.#packs[this.view._typeList.intSelectIndex];
  }

  get #price(): Price | undefined {
    return this.#prices[this.view._priceList.selectedIndex];
  }

  #showPack(): void {
    const { view } = this;
    const pack = this.#pack;
    this.#prices = [...(pack?.list ?? [])].sort((one, other) => one.rmb - other.rmb);
    view._priceList.array = this.#prices.map(price => {
      return { giftPackId: price.giftPackId, rmb: price.rmb, isSoldOut: view.isSoldOut(price) };
    });
    if (pack) view.showPack?.(pack);
    this.#showPrice();
  }

  #showPrice(): void {
    const { _list, ylq, btnBox } = this.view;
    const price = this.#price;
    if (price?.giftPackId !== this.#shownId) _list.scrollTo(0, 0);
    this.#shownId = price?.giftPackId;
    _list.dataSource = price?.reward;
    ylq.visible = !!price && this.view.isSoldOut(price);
    btnBox.visible = !!price && !ylq.visible;
    this.view.showPrice(price);
    this.#askAfterEnd();
  }

  #buy(): void {
    const price = this.#price;
    if (price && !Arrivals.isNew(this.view.btnBox, DOUBLE_TAP_MS)) this.seller.buy(price.giftPackId, price.rmb);
  }

  /** The next look at the clock waits for the answer. */
  #askAfterEnd(): void {
    const price = this.#price;
    const end = (price && this.view.endOf?.(price, this.#pack!)) || 0;
    const now = TimeUtil.getMilliseconds();
    if (end <= 0 || end * SECOND > now || now < this.#askedAt + RETRY_MS) return;
    timers.clear(this, this.#askAfterEnd);
    this.#askedAt = now;
    this.seller.ask();
  }

  /** Until the packs come again nothing is for sale. */
  #forget(): void {
    timers.clear(this);
    this.#prices = [];
  }

  #turn(by: number): void {
    this.view._typeList.scrollBar.value += by;
  }

  #showArrows(): void {
    const { value, max } = this.view._typeList.scrollBar;
    this.view.btn_left.visible = value > 0;
    this.view.btn_right.visible = value < max;
  }
}
