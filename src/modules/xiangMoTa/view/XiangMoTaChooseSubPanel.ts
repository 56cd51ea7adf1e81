import { notice1 } from '#core/globals';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { LayerManager } from '#ui/layers/LayerManager';
import type { XiangMoTaModule } from '../XiangMoTaModule';
import { XiangMoTaChooseSubPanelUI } from './ui/XiangMoTaChooseSubPanelUI';
import { XiangMoTaAttrGrid } from './XiangMoTaAttrGrid';

/** Asks which held bonus gives way to the chosen one. */
export class XiangMoTaChooseSubPanel extends XiangMoTaChooseSubPanelUI {
  constructor(private readonly module: XiangMoTaModule) {
    super();
    this._list1.cell = XiangMoTaAttrGrid;
    this._list1.selectHandler = () => this.#refuseEmptySlot();
    this.btn_yes.clickHandler = () => this.#confirm();
    this.btn_no.clickHandler = () => this.close();
  }

  showInfo(): void {
    LayerManager.subPanel.addChild(this);
    this._list1.array = XiangMoTaData.getInstance().getAttrGridData(false);
    this._list1.intSelectIndex = 0;
    this.#refuseEmptySlot();
  }

  #refuseEmptySlot(): void {
    if (!this._list1.selectedItem?.msgVO) this._list1.intSelectIndex = -1;
  }

  #confirm(): void {
    const chosen = XiangMoTaData.getInstance()._chooseVO;
    const replaced = this._list1.selectedItem?.msgVO;
    if (!chosen || !replaced) return void notice1('请选择要替换的加成效果');
    this.module.onKillDemonTowerSelectAttr_S(chosen, replaced);
    this.close();
  }
}
