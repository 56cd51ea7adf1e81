import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { KillDemonTowerAttr_C, XmExtAttrVO } from '#proto';
import { Question } from '#ui/messages/Question';
import type { XiangMoTaModule } from '../XiangMoTaModule';
import { XiangMoTaChoosePanelUI } from './ui/XiangMoTaChoosePanelUI';
import { XiangMoTaAttrGrid } from './XiangMoTaAttrGrid';
import { XiangMoTaChooseSubPanel } from './XiangMoTaChooseSubPanel';

/** The bonuses on offer, below those that are held. The player takes one, or gives the offer up. */
export class XiangMoTaChoosePanel extends XiangMoTaChoosePanelUI {
  readonly #tower = XiangMoTaData.getInstance();
  readonly #giveUp = new Question('goAhead');
  #replacing: XiangMoTaChooseSubPanel | undefined;

  constructor(private readonly module: XiangMoTaModule) {
    super();
    this._list1.cell = this._list2.cell = XiangMoTaAttrGrid;
    // Each choice that is made brings another offer.
    this._list2.follow(({ msgVO }) => [this.#tower.msg?.addCount, msgVO?.key, msgVO?.quality].join(), {
      select: () => 0,
    });
    this._list2.selectHandler = () => this.#select(this._list2.selectedItem?.msgVO);
    this.btn_yes.clickHandler = () => this.#confirm();
    this.btn_no.clickHandler = () => {
      this.#giveUp.ask('确认放弃本次加成选择？', () => module.onKillDemonTowerCancl_S(), { window: this });
    };
  }

  showInfo(offer: KillDemonTowerAttr_C): void {
    const tower = this.#tower;
    tower._chooseMsg = offer;
    this.txt_count.text = `剩余可选次数：${Math.max((tower.msg?.addCount ?? 0) - 1, 0)}`;
    this._list1.array = tower.getAttrGridData();
    this._list2.repeatX = Math.min(offer.refreshAttr.length, this._list1.repeatX);
    this._list2.array = tower.getChooseGridData(offer.refreshAttr);
    this.#select(this._list2.selectedItem?.msgVO);
  }

  #select(bonus: XmExtAttrVO | undefined): void {
    this.#tower._chooseVO = bonus;
    const value = bonus && (AttrConfig.isPerAttr(bonus.key) ? `${Number(bonus.value) / 100}%` : bonus.value);
    this.txt_attr.text = bonus ? `${AttrConfig.getAttrName(bonus.key)}<br/>${value}` : '';
  }

  #confirm(): void {
    const chosen = this.#tower._chooseVO;
    if (!chosen) return;
    if (this.#tower.checkTip()) (this.#replacing ??= new XiangMoTaChooseSubPanel(this.module)).showInfo();
    else this.module.onKillDemonTowerSelectAttr_S(chosen);
  }
}
