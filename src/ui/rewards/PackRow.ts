import { image, layout } from '#engine';
import { GameParams } from '#launch/GameParams';
import { look } from '#ui/controls/look';
import type { Price } from '#ui/controls/PriceButton';
import { priceButton } from '#ui/controls/parts';
import type { ItemsLike } from '#ui/items/ItemGridHBox';
import { mhtml } from '#ui/text/parts';
import { rowItems, rowTitle } from './rowParts';

export interface PackLook {
  /** Rich text. */
  readonly title: string;
  readonly rewards: ItemsLike;
  readonly price: Price;
  /** How often it can still be bought, in rich text. */
  readonly limit?: string;
  readonly isSoldOut?: boolean;
}

/** A pack in a list. What its limit means is the feature's rule: this is only its look. A base for rows' layouts. */
export class PackRow extends layout(
  { width: 574, height: 140 },
  image('bg', look.row),
  ...rowTitle,
  rowItems,
  mhtml('txt_limit', { right: 6, y: 26, width: 170, align: 'center', fontSize: 20, color: '#8a5a1e' }),
  priceButton('btn_buy', { right: 20, y: 64 }),
  image('imgSoldOut', { skin: 'common/img_hasSell.png', right: 30, centerY: 0, visible: false }),
) {
  /** Pictures of the feature's own, in place of those that all rows share. */
  set groundSkin(skin: string) {
    this.bg.skin = skin;
  }
  set stampSkin(skin: string) {
    this.imgSoldOut.skin = skin;
  }

  showPack({ title, rewards, price, limit = '', isSoldOut = false }: PackLook): void {
    this.txt_title.text = title;
    this.itemBox.dataSource = rewards;
    this.txt_limit.text = isSoldOut ? '' : limit;
    this.btn_buy.showPrice(price);
    const isOffered = !price.isVideo || !!GameParams.h5vars.readAds;
    this.btn_buy.visible = isOffered && !isSoldOut;
    this.imgSoldOut.visible = isSoldOut;
  }
}
