/*
 * Lists attack records under one of two tabs and shows the item that the next answer costs.
 * showInfo stores which tab is on and fills the list, while the row button passes the guild and
 * side to the module. The cost is redrawn after showInfo and also through followBag, so the owned
 * number keeps up with the bag.
 */
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { LegionFightInfo_C } from '#proto';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { LegionFightConfig } from '../LegionFightConfig';
import type { LegionFightModule } from '../LegionFightModule';
import { Side } from '../warRules';
import { LegionFightRecordItem } from './LegionFightRecordItem';
import { LegionFightRecordPanelUI } from './ui/LegionFightRecordPanelUI';

/** Attacks that can be answered, and what the next answer costs. */
export class LegionFightRecordPanel extends LegionFightRecordPanelUI {
  /**
   * Remembered from the last showInfo, because a redraw that comes from followBag brings no type
   * with it.
   */
  #isBulletin = true;

  constructor(module: LegionFightModule) {
    super();
    const config = LegionFightConfig.getInstance();
    this.txt_need.text = `上公告条件:击败${config.baseObj.victoryNum}名以上成员`;
    this._list.cell = LegionFightRecordItem;
    this._list.onButton(
      row => row.btn_fight,
      ({ legionId, type }) => module.onHitEvent(legionId, type === Side.PERSON ? Side.PERSON : Side.GUILD),
    );
    // The cost is looked up at the click, not at construction, and the handler relies on there
    // being one.
    this.btn_add.on('click', this, () => Shortfall.showSource(config.checkCostItemVO()!.tempId));
    followBag(this, () => this.#showCost());
    this.on('enter', this, () => this._list.scrollTo(0));
  }

  showInfo({ type, list }: LegionFightInfo_C): void {
    // Must be set before #showCost runs, which picks the word 征战 or 反击 by it.
    this.txt_need.visible = this.#isBulletin = type === Side.PERSON;
    this._list.array = list;
    this.imgKong.visible = !list.length;
    this.#showCost();
  }

  #showCost(): void {
    const cost = LegionFightConfig.getInstance().checkCostItemVO();
    this.boxCost.visible = !!cost;
    // With no cost item the box is hidden, and there is nothing to read needNum or tempId from.
    if (!cost) return;
    showItemIcon(this.icon, cost);
    this.txt_cost.text = `${this.#isBulletin ? '征战' : '反击'}需要消耗:${cost.needNum}`;
    this.txt_num.text = ItemConfig.getNumByTempId(cost.tempId);
  }
}
