/*
 * Draws equipment as up to two boxes, stacked in `_contentBox`: the attributes the item already
 * carries, and below them the quench part, which needs `tipVO`. `PieceTips` stores `tipVO` once
 * the server has answered and then sets the data source again, so a first drawing may lack the
 * second box.
 */
import { BagData } from '#data/bag/BagData';
import type { EquipVO } from '#data/items/EquipVO';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Picture, textDefaults } from '#engine';
import { FunctionConst } from '#tables/FunctionConst';
import { EquipAttrBox } from './EquipAttrBox';
import { EquipTitleAttrBox } from './EquipTitleAttrBox';
import { PieceTips } from './PieceTips';

/** Equipment of which the tooltip says for which slot it is made. */
const WITH_SLOT = [BagData.ROLE_EQUIP, BagData.WING_EQUIP];

/** The tooltip of equipment. */
export class EquipTips extends PieceTips {
  /**
   * Both boxes are made once for each tooltip; a new item only changes their data source.
   */
  readonly #attributes = new EquipAttrBox();
  readonly #quench = new EquipTitleAttrBox();

  constructor() {
    super();
    const band = { skin: 'common/img_jlBg.png', sizeGrid: '0,319,0,78', width: 464, centerX: 0, y: 16 };
    Object.assign(this.outSurface, { skin: 'common/img_hdBg.png', sizeGrid: '27,32,29,29' });
    this.boxBg.addChild(Object.assign(new Picture(), band));
    this.txtType.color = this.lblCount.color = textDefaults.color;
  }

  override refreshHead(): void {
    super.refreshHead();
    const { vo } = this;
    this.txtType.text = vo && WITH_SLOT.includes(vo.type) ? vo.typeDescribe : '';
  }

  protected override drawContent(item: ItemVO): void {
    if (item.baseAttrs) {
      this.#attributes.dataSource = item as EquipVO;
      this._contentBox.addChild(this.#attributes);
    }
    // The attributes above do not depend on this: without an answer, or with quenching still
    // closed, they stand alone.
    if (!item.tipVO || !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_EQUIP_QUENCH)) return;
    this.#quench.dataSource = item.tipVO.strengthen;
    this._contentBox.addChild(this.#quench);
  }
}
