/*
 * Shows one type with a card per sub-type, filled from the state in TianDaoData. showInfo serves a
 * change of type as well as a refresh of the type on view, and keeps the records for the totals.
 * The rings turn from showInfo until the page leaves the stage.
 */
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import type { TiandaoSubTypeVO } from '#proto';
import { TianDaoData } from '../TianDaoData';
import { TianDaoDetailItem } from './TianDaoDetailItem';
import { turnRings } from './turnRings';
import { TianDaoDetailPanelUI } from './ui/TianDaoDetailPanelUI';

/** One type: its ring above a card for each of its sub-types. */
export class TianDaoDetailPanel extends TianDaoDetailPanelUI {
  /**
   * Grows to the largest number needed so far, so cards past the current sub-types may be left
   * over off the page.
   */
  readonly cards: TianDaoDetailItem[] = [];

  readonly #rings = [this.quanBox1, this.quanBox2, this.quanBox3];
  #subTypes: readonly TiandaoSubTypeVO[] = [];
  #type = 0;

  constructor() {
    super();
    this.btn_sxzl.clickHandler = () => this.#showTotals();
    this.on('leave', this, this.#rest);
  }

  showInfo(type: number): void {
    const dao = TianDaoData.getInstance();
    this.name1.skin = `tianDao/img_title${type}.png`;
    this.name2.skin = `tianDao/img_${type}_${dao.fsId}.png`;
    for (const [index, one] of this.#rings.entries()) one.visible = index + 1 === type;
    turnRings(this.#rings, true);

    this.#subTypes = dao.ringOf(type)?.slist ?? [];
    // All cards come off first, because this type may have fewer sub-types than the last.
    this.cardBox.removeChildren();
    for (const [index, record] of this.#subTypes.entries()) {
      this.cardBox.addChild((this.cards[index] ??= new TianDaoDetailItem())).showInfo(type, record);
    }
    // A refresh of the same type keeps the scroll position. The comparison must come before the
    // new type is stored.
    if (type !== this.#type) this.infoPanel.scrollTo(0, 0);
    this.#type = type;
  }

  #showTotals(): void {
    const held = this.#subTypes.flatMap(({ attrs }) => attrs).flatMap(({ attr }) => (attr?.key ? attr : []));
    MaoXianAttrPanel.getInstance().showTotals(held, '属性总览');
  }

  #rest(): void {
    turnRings(this.#rings, false);
  }
}
