import { ItemConfig } from '#data/items/ItemConfig';
import { isSoldOut, limitText, POINT_ITEM } from '../kfsdRules';
import { KfsdItem2UI } from './ui/KfsdItem2UI';

/** So many points for these goods. */
export class KfsdItem2 extends KfsdItem2UI {
  protected override onData(): void {
    const { pzVO, score } = this.dataSource;
    const soldOut = isSoldOut(pzVO);
    this.cost.showItem({ templateId: pzVO.exchange || POINT_ITEM, count: pzVO.price }, { type: 2 });
    this._list2.dataSource = ItemConfig.getInstance().getItemVoList1(pzVO.props);
    this.txt_limit.text = soldOut ? '' : limitText(pzVO);
    this.ysx.visible = soldOut;
    this.btn_dh.visible = !soldOut;
    this.btn_dh.disabled = score < pzVO.price;
  }
}
