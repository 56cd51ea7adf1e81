import { cashText } from '#data/bag/cashPrice';
import type { List } from '#engine';
import type { PropsVO } from '#proto';
import { PackKindItem } from './PackKindItem';
import { PackPriceItem } from './PackPriceItem';
import { PackShowcaseUI } from './ui/PackShowcaseUI';

export interface PackTier {
  readonly giftPackId: number;
  readonly rmb: number;
  readonly reward: readonly PropsVO[];
  /** The numbers of its title, its picture and the words on its worth. */
  readonly type: number;
  readonly resId: number;
  readonly uiResId: number;
}

export interface PackKind<Tier> {
  readonly type: number;
  readonly name: string;
  readonly propsId: number;
  readonly list: readonly Tier[];
}

/** How many cells fit into each strip. With more it has its full width, and scrolls. */
const KINDS = { inSight: 5, width: 564, step: 104 };
const PRICES = { inSight: 4, width: 664, step: 152 };

function fitStrip(strip: Pick<List, 'width' | 'spaceX'>, count: number, { inSight, width, step }: typeof KINDS): void {
  strip.width = count > inSight ? width : Math.max(0, step * count - strip.spaceX);
}

/** Several kinds may share a type. */
const keyOf = ({ type, propsId, name }: Omit<PackKind<PackTier>, 'list'>) => `${type},${propsId},${name}`;

/** A strip of kinds of packs, a strip of the prices of the selected kind, and what the selected price buys. */
export abstract class PackShowcase<Tier extends PackTier> extends PackShowcaseUI {
  #kinds: readonly PackKind<Tier>[] = [];
  /** Of the selected kind, the cheapest first. */
  #tiers: readonly Tier[] = [];

  protected abstract isSoldOut(tier: Tier): boolean;
  /** The cheapest of these is selected with its kind. */
  protected abstract isRecommended(tier: Tier): boolean;
  /** Writes how long and how often a tier can be had. */
  protected abstract showTerms(tier: Tier): void;

  /** The folder holds the pictures of the tiers. */
  constructor(
    private readonly folder: string,
    seller: { buy(id: number, rmb: number): void },
  ) {
    super();
    this._typeList.cell = PackKindItem;
    this._priceList.cell = PackPriceItem;
    this._typeList.follow(keyOf, { select: (kinds, place) => Math.min(place, kinds.length - 1) });
    this._typeList.selectHandler = () => this.#showKind();
    this._priceList.follow(({ giftPackId }) => `${keyOf(this._typeList.selectedItem!)},${giftPackId}`, {
      select: () => this.#tiers.findIndex(tier => this.isRecommended(tier)),
    });
    this._priceList.selectHandler = () => this.#showTier();
    this._typeList.scrollBar.on('change', this, this.#showArrows);
    this.btn_left.clickHandler = () => this.#turn(-1);
    this.btn_right.clickHandler = () => this.#turn(1);
    this.btnBox.on('click', this, () => this.tier && seller.buy(this.tier.giftPackId, this.tier.rmb));
    this.on('leave', this, () => this.txt_time.stop());
  }

  /** The selected one. */
  get tier(): Tier | undefined {
    return this.#tiers[this._priceList.selectedIndex];
  }

  /** Selects a kind that has just been offered, by its position. */
  protected showKinds(kinds: readonly PackKind<Tier>[], offered = -1): void {
    const strip = this._typeList;
    fitStrip(strip, kinds.length, KINDS);
    this.#kinds = strip.array = kinds;
    if (offered >= 0) {
      strip.intSelectIndex = offered;
      strip.reveal(offered);
      this._priceList.startOver();
    }
    this.#showArrows();
    this.#showKind();
  }

  #showKind(): void {
    const strip = this._priceList;
    this.#tiers = [...(this.#kinds[this._typeList.selectedIndex]?.list ?? [])].sort((a, b) => a.rmb - b.rmb);
    fitStrip(strip, this.#tiers.length, PRICES);
    strip.array = this.#tiers.map(tier => {
      return { giftPackId: tier.giftPackId, rmb: tier.rmb, isSoldOut: this.isSoldOut(tier) };
    });
    this.#showTier();
  }

  #showTier(): void {
    const { tier, folder } = this;
    this.txt_time.stop();
    this.txt_time.text = this.txt_count.text = '';
    this._list.dataSource = tier?.reward;
    this.ylq.visible = !!tier && this.isSoldOut(tier);
    this.btnBox.visible = !!tier && !this.ylq.visible;
    if (!tier) return;
    this._num1.text = cashText(tier.rmb);
    this.img_title.skin = `${folder}/img_title${tier.type}.png`;
    this.imgDesc.skin = `${folder}/img_val${tier.uiResId}.png`;
    this.imgBody.skin = `${folder}/${tier.resId}.png`;
    this.showTerms(tier);
  }

  #turn(cells: number): void {
    const bar = this._typeList.scrollBar;
    bar.stop();
    bar.scrollTo(Math.min(Math.max(bar.value + cells * KINDS.step, 0), bar.max));
  }

  #showArrows(): void {
    const { value, max } = this._typeList.scrollBar;
    this.btn_left.visible = value > 0;
    this.btn_right.visible = value < max;
  }
}
