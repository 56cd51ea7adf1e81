import { cashText } from '#data/bag/cashPrice';
import { PackKindItem } from './PackKindItem';
import { PackPriceItem } from './PackPriceItem';
import { type Pack, type PackPrice, PackStrips, type PackWindow, type Seller } from './PackStrips';
import { PackShowcaseUI } from './ui/PackShowcaseUI';

interface PackTier extends PackPrice {
  /** The numbers of its title, its picture and the words on its worth. */
  readonly type: number;
  readonly resId: number;
  readonly uiResId: number;
}

interface PackKind<Tier extends PackTier> extends Pack<Tier> {
  readonly name: string;
  readonly propsId: number;
}

/** Packs for which items stand, with a picture of each of their prices. */
export abstract class PackShowcase<Tier extends PackTier>
  extends PackShowcaseUI
  implements PackWindow<PackKind<Tier>, Tier>
{
  readonly #strips: PackStrips<PackKind<Tier>, Tier>;

  abstract isSoldOut(tier: Tier): boolean;
  isRecommended?(tier: Tier): boolean;
  endOf?(tier: Tier): number;
  /** Writes how long and how often a tier can be had. */
  protected abstract showTerms(tier: Tier): void;

  /** The folder holds the pictures of the tiers. */
  constructor(
    private readonly folder: string,
    seller: Seller,
  ) {
    super();
    this._typeList.cell = PackKindItem;
    this._priceList.cell = PackPriceItem;
    this.#strips = new PackStrips(this, seller);
    this.on('leave', this, () => this.txt_time.stop());
  }

  /** Chooses a kind that has just been offered. */
  showInfo(kinds: readonly PackKind<Tier>[], newKind?: number): void {
    this.#strips.show(kinds, newKind);
  }

  keyOf({ type, propsId, name }: PackKind<Tier>): string {
    return `${type},${propsId},${name}`;
  }

  showPrice(tier: Tier | undefined): void {
    const { folder } = this;
    this.txt_time.stop();
    this.txt_time.text = this.txt_count.text = '';
    if (!tier) return;
    this._num1.text = cashText(tier.rmb);
    this.img_title.skin = `${folder}/img_title${tier.type}.png`;
    this.imgDesc.skin = `${folder}/img_val${tier.uiResId}.png`;
    this.imgBody.skin = `${folder}/${tier.resId}.png`;
    this.showTerms(tier);
  }
}
