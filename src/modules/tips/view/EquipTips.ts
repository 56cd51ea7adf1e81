import { BagData } from '#data/bag/BagData';
import { EquipVO } from '#data/items/EquipVO';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Picture, textDefaults } from '#engine';
import type { GetEquipTip_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { TipsModule } from '../TipsModule';
import { BaseTips } from './BaseTips';
import { EquipAttrBox } from './EquipAttrBox';
import { EquipTitleAttrBox } from './EquipTitleAttrBox';

/** Equipment of which the tooltip says for which slot it is made. */
const WITH_SLOT = [BagData.ROLE_EQUIP, BagData.WING_EQUIP];

/** The tooltip of equipment. It shows what the client knows, and more as soon as the server has answered. */
export class EquipTips extends BaseTips {
  readonly #attributes = new EquipAttrBox();
  readonly #quench = new EquipTitleAttrBox();

  constructor() {
    super();
    const band = { skin: 'common/img_jlBg.png', sizeGrid: '0,319,0,78', width: 464, centerX: 0, y: 16 };
    Object.assign(this.outSurface, { skin: 'common/img_hdBg.png', sizeGrid: '27,32,29,29' });
    this.boxBg.addChild(Object.assign(new Picture(), band));
    this.txtType.color = this.lblCount.color = textDefaults.color;
  }

  /** Answers about another piece than the one in view come too late. */
  setTipsData({ look }: GetEquipTip_C): void {
    const { vo } = this;
    if (!vo || look?.eg?.equipId !== vo.id) return;
    vo.tipVO = look;
    this.setDataSource(vo);
  }

  override refreshHead(): void {
    super.refreshHead();
    const { vo } = this;
    this.txtType.text = vo && WITH_SLOT.includes(vo.type) ? vo.typeDescribe : '';
  }

  protected override onData(): void {
    const item = this.dataSource;
    super.onData();
    if (!(item instanceof EquipVO) || !item.id) return;
    TipsModule.getInstance().requestGetEquipTip_S(item.id, item.tempId, false, reply => this.setTipsData(reply));
  }

  protected override drawContent(item: ItemVO): void {
    if (item.baseAttrs) {
      this.#attributes.dataSource = item as EquipVO;
      this._contentBox.addChild(this.#attributes);
    }
    if (!item.tipVO || !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_EQUIP_QUENCH)) return;
    this.#quench.dataSource = item.tipVO.strengthen;
    this._contentBox.addChild(this.#quench);
  }
}
