import { inUnits } from '#core/text/wording';
import { ClientConst } from '#tables/ClientConst';
import { LegionFightAttrBuyItemUI } from './ui/LegionFightAttrBuyItemUI';

/** The first bonus has the ground of the third quality. */
const FIRST_QUALITY = 2;

/** A bonus for one attack. */
export class LegionFightAttrBuyItem extends LegionFightAttrBuyItemUI {
  protected override onData(): void {
    const { id, price, attUp } = this.dataSource;
    this.itemBg.skin = `itemRes/img_itemBg${id + FIRST_QUALITY}.png`;
    this.imgName.skin = `legionFight/img_jc${id}.png`;
    this.txt_attr.text = `基础属性+${attUp / 100}%`;
    this.txt_need.visible = !price;
    Object.assign(this.cost, { visible: price > 0, format: inUnits }).showCost(ClientConst.DIAMOND_BIND, price);
  }
}
