import { red } from '#core/text/wording';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { XiangMoTaSetUI } from './ui/XiangMoTaSetUI';
import { XiangMoTaSetItem } from './XiangMoTaSetItem';

/** The order in which the server is to pick bonuses, and whether it does. Each choice is saved at once. */
export class XiangMoTaSet extends XiangMoTaSetUI {
  readonly #tower = XiangMoTaData.getInstance();
  readonly rows = [...this.#tower.setDataDic.keys()].map(row => this.infoPanel.addChild(new XiangMoTaSetItem(row)));

  constructor() {
    super();
    this.txt_desc1.text = `每种加成只能选择${red('一次')}`;
    this.btn_set.clickHandler = () => this.#setAuto(1);
    this.btn_sd.clickHandler = () => this.#setAuto(0);
    this.on('enter', this, this.showInfo).on('leave', this.#tower, this.#tower.saveSet);
  }

  showInfo(): void {
    for (const row of this.rows) row.showInfo();
    this.btn_sd.visible = this.#tower.msg?.isAuto === 1;
    this.btn_set.visible = !this.btn_sd.visible;
  }

  #setAuto(isAuto: number): void {
    this.#tower.msg!.isAuto = isAuto;
    this.#tower.saveSet();
    this.showInfo();
  }
}
