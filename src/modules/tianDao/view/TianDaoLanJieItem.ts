/*
 * Edits one row of the intercept. showInfo loads the row from TianDaoData, and a tick or a choice
 * writes back just the field that changed. The entries of the open list look at the choices of all
 * rows, so an attribute taken elsewhere cannot be picked twice.
 */
import { AttrConfig } from '#data/roles/AttrConfig';
import { ClientConst } from '#tables/ClientConst';
import { frameOf } from '#ui/rows/ComboListItem';
import type { InterceptRow } from '../interceptText';
import { type SubTypeVO, TianDaoData } from '../TianDaoData';
import { TianDaoBomBoxItem2UI, TianDaoLanJieItemUI } from './ui/TianDaoLanJieUI';

const FREE = '#ecfbfe';

/** One condition of the intercept: whether it is in force, and its attribute. Each change is kept at once. */
export class TianDaoLanJieItem extends TianDaoLanJieItemUI {
  readonly #data = TianDaoData.getInstance();
  #sub: SubTypeVO | undefined;
  #index = 0;

  constructor() {
    super();
    this.combox.cell = TianDaoBomBoxItem2UI;
    this.combox.list.renderHandler = (entry: TianDaoBomBoxItem2UI) => this.#showEntry(entry);
    // The index -1 means no selection and is skipped, while 0 is stored as the choice of no
    // attribute.
    this.combox.selectHandler = choose => choose >= 0 && this.#store({ choose });
    this.btn_check.clickHandler = () => this.#store({ check: +this.btn_check.selected });
  }

  showInfo(sub: SubTypeVO, index: number): void {
    // The row number counts from 1, the array from 0. A row not stored yet shows as unticked and
    // without an attribute.
    const { check = 0, choose = 0 } = this.#data.interceptsOf(sub)[index - 1] ?? {};
    const offered = this.#data.lanJieAttrDic.get(sub.type) ?? [];
    this.#sub = sub;
    this.#index = index;
    this.btn_check.selected = check === 1;
    // The blank entry comes first, so choice 1 is the first attribute offered and 0 is none.
    this.combox.labels = ['无', ...offered.map(({ key }) => AttrConfig.getAttrName(key))];
    this.combox.intSelectIndex = choose;
  }

  #store(change: Partial<InterceptRow>): void {
    if (this.#sub) this.#data.changeSet(this.#sub, this.#index, change);
  }

  /** An attribute can be chosen in one row only. */
  #showEntry(entry: TianDaoBomBoxItem2UI): void {
    const { label: text, index, len } = entry.dataSource;
    // Entry 0 stays free for several rows. A choice counts as taken even if its row is not ticked,
    // and the row's own choice is among them.
    const isTaken = index > 0 && this.#data.interceptsOf(this.#sub!).some(({ choose }) => choose === index);
    entry.frame.frame = frameOf(index, len);
    Object.assign(entry.lbl, { text, color: isTaken ? ClientConst.GRAY : FREE });
    entry.imgGou.visible = isTaken;
    entry.mouseEnabled = !isTaken;
  }
}
