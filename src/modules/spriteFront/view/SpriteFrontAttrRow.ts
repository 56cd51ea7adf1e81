import { AttrConfig } from '#data/roles/AttrConfig';
import { ClientConst } from '#tables/ClientConst';
import { SpriteFrontAttrItemUI, UNREACHED } from './ui/SpriteFrontBoxUI';

/** An attribute of a spirit-front piece. Without a name it is a locked slot, and its value the level that opens it. */
export class SpriteFrontAttrRow extends SpriteFrontAttrItemUI {
  protected override onData(): void {
    const { key, value } = this.dataSource;
    const name = AttrConfig.getAttrName(key);
    this.lblAttrName.text = name || '?';
    this.lblAttrValue.text = name ? AttrConfig.getAttrFormat2(key, value) : `等级${value}以上奇门解锁`;
    this.lblAttrName.color = this.lblAttrValue.color = name ? ClientConst.ORANGE : UNREACHED;
  }
}
