import { Shortfall } from '#data/bag/Shortfall';
import { ClothConfig } from '#data/roles/ClothConfig';
import type { ClothModule } from '../ClothModule';
import { bonusOf, canPay, isActivatable, itemCostOf, LookKind, titleUrl } from '../clothRules';
import { ClothTitleItem } from './ClothTitleItem';
import { showActions, showCost, showOwned, showTabReds } from './pageParts';
import { ClothTitlePanelUI } from './ui/ClothTitlePanelUI';

const SHOW_TYPE = 1;

/** The titles that stand over the role's head. */
export class ClothTitlePanel extends ClothTitlePanelUI {
  constructor(private readonly module: ClothModule) {
    super();
    this._list.cell = ClothTitleItem;
    this._list.follow(({ pzVO }) => pzVO.id, { select: () => 0 });
    this._list.selectHandler = () => this.#showSelected();
    this.btnTab.labelSkin = 'cloth/img_type1.png';
    this.btnTab.intSelectIndex = 0;
    this.btn_jh.on('click', this, this.#activate);
    this.btn_hh.on('click', this, this.#wear);
    this.jcBox.on('click', this, () => module.onClothSoulGetAttr_S(ClothConfig.TITLE));
  }

  showInfo(hasActivated = false): void {
    if (hasActivated) this._list.startOver();
    const entries = ClothConfig.getInstance().onGetTitleInfo(SHOW_TYPE);
    this._list.array = entries;
    showOwned(this, entries);
    showTabReds(this, [entries.some(isActivatable)]);
    this.#showSelected();
  }

  onRefersh(): void {
    const entry = this._list.selectedItem;
    if (entry) showCost(this, itemCostOf(entry.pzVO));
  }

  #showSelected(): void {
    const entry = this._list.selectedItem;
    if (!entry) return;
    this.movie.source = titleUrl(entry.pzVO);
    this.movie.play();
    this._list1.owner = entry.pzVO.id;
    this._list1.show(bonusOf(entry.pzVO.id));
    showActions(this, entry, itemCostOf(entry.pzVO));
  }

  #activate(): void {
    const row = this._list.selectedItem?.pzVO;
    const cost = row && itemCostOf(row);
    if (!cost) return;
    if (canPay(cost)) this.module.onClothSoulGet_S(LookKind.TITLE, row.id);
    else Shortfall.showSource(cost.tempId);
  }

  #wear(): void {
    const entry = this._list.selectedItem;
    if (entry) this.module.onClothSoulAction_S(LookKind.TITLE, entry.pzVO.id);
  }
}
