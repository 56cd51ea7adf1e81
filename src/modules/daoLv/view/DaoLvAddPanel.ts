import { DaoLvConfig, type TalentStage } from '../DaoLvConfig';
import { DaoLvAddAttrItem } from './DaoLvAddAttrItem';
import { DaoLvTianFuItem } from './DaoLvTianFuItem';
import { DaoLvAddPanelUI } from './ui/DaoLvAddPanelUI';

/** What a companion's favour gives: her talents on one tab, the bonus of each level on the other. */
export class DaoLvAddPanel extends DaoLvAddPanelUI {
  /** As many as were ever needed at once. */
  readonly boxes: DaoLvAddAttrItem[] = [];
  #stages: readonly TalentStage[] = [];

  constructor() {
    super();
    this._list.cell = DaoLvTianFuItem;
    this.btn_tab.selectHandler = () => this.#showTab();
  }

  showInfo(companionId: number): void {
    this.#stages = DaoLvConfig.getInstance().getAddAttrData(companionId);
    this.btn_tab.intSelectIndex = 0;
    this.#showTab();
  }

  #showTab(): void {
    this._list.visible = this.btn_tab.selectedIndex === 0;
    this.infoPanel.visible = !this._list.visible;
    if (this._list.visible) this._list.array = this.#stages;
    else this.#stackBoxes();
  }

  #stackBoxes(): void {
    for (const box of this.boxes) box.removeSelf();
    let bottom = 0;
    for (const [index, stage] of this.#stages.entries()) {
      const box = (this.boxes[index] ??= new DaoLvAddAttrItem());
      box.showInfo(stage);
      this.infoPanel.addChild(box).y = bottom;
      bottom += box.height;
    }
  }
}
