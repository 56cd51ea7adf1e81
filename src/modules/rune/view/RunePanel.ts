import { catalogText, notice1 } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { Picture } from '#engine';
import type { RuneMainVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { ItemGrid } from '#ui/items/ItemGrid';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { RUNE_TYPES, RuneConfig, slotsOf, typeOfSlot } from '../RuneConfig';
import type { RuneModule } from '../RuneModule';
import { RuneSlot } from './RuneSlot';
import { RuneTips } from './RuneTips';
import { showRuneAttribute } from './showRuneAttribute';
import { RunePanelUI } from './ui/RunePanelUI';

const HELP = 7022101;
const LEAST_CELLS = 18;
const BAG_CELL = { type: 8, fromType: 98, showItemLock: false };

const mark = (skin: string, side: number) =>
  Object.assign(new Picture(), { skin, width: side, height: side, centerX: 0, centerY: 0, mouseEnabled: false });

/** The eight slots with what they add, and below them the rune bag of one type. */
export class RunePanel extends RunePanelUI {
  readonly items: readonly RuneSlot[];

  readonly #rows = [this.attr1, this.attr2, this.attr3, this.attr4, this.attr5, this.attr6, this.attr7, this.attr8];
  readonly #config = RuneConfig.getInstance();
  readonly #ring = mark('rune/img_selected.png', 100);
  readonly #frame = mark('common/img_select.png', 94);
  readonly #hint = new SingleAlert(this);
  #noHint = false;
  #tips?: RuneTips;

  constructor(private readonly module: RuneModule) {
    super();
    const slots = [this.item1, this.item2, this.item3, this.item4, this.item5, this.item6, this.item7, this.item8];
    this.items = slots.map((view, index) => new RuneSlot(view, index + 1, module));
    for (const item of this.items) item.view.on('click', this, this.#selectSlot, [item]);
    this.tab.selectHandler = () => this.#fillBag();
    this.itemlist.follow(({ itemVO }) => `${this.#type} ${itemVO?.tempId}`);
    this.itemlist.renderHandler = (cell, index) => this.#frameIfSelected(cell, index);
    this.itemlist.selectHandler = index => {
      this.#frame.removeSelf();
      this.#frameIfSelected(this.itemlist.cellAt(index), index);
    };
    this.btnTip.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '符文说明');
    this.btnRemoveall.clickHandler = () => module.onRuneRemove_S();
    this.btnHecheng.clickHandler = () => this.#combine();
    this.on('enter', this, this.#begin).on('leave', this, () => this.#tips?.removeSelf());
  }

  flash(slot: number): void {
    this.items[slot - 1]?.flash();
  }

  protected override onData(): void {
    const { inlaid, power } = this.dataSource;
    this.fontPower.text = ConvertUtil.tranWanAndYi(power);
    for (const [index, item] of this.items.entries()) {
      item.show(inlaid.get(item.slot));
      showRuneAttribute(this.#rows[index]!, item.slot, inlaid.get(item.slot));
      RedPointUtil.showRedOn(item.view, this.#waitsForRune(item.slot));
    }
    for (const type of RUNE_TYPES) RedPointUtil.showRedOn(this.tab.items[type - 1]!, this.#canInlay(type));
    this.#fillBag();
  }

  get #type(): number {
    return this.tab.selectedIndex + 1;
  }

  /** The bag's runes of a type, the highest first. */
  #runesOf(type: number): RuneMainVO[] {
    const rowOf = ({ Id }: RuneMainVO) => this.#config.modeDic.get(Id);
    const runes = this.dataSource?.bag.filter(rune => Number(rowOf(rune)?.type) === type) ?? [];
    return runes.sort((a, b) => rowOf(b)!.lv - rowOf(a)!.lv);
  }

  #waitsForRune(slot: number): boolean {
    const isFree = this.#config.unlockGrid.includes(slot) && !this.dataSource?.inlaid.has(slot);
    return isFree && this.#runesOf(typeOfSlot(slot)).length > 0;
  }

  #canInlay(type: number): boolean {
    return slotsOf(type).some(slot => this.#waitsForRune(slot));
  }

  #fillBag(): void {
    const runes = this.#runesOf(this.#type);
    const redDot = this.#canInlay(this.#type);
    const { repeatX } = this.itemlist;
    const length = Math.max(LEAST_CELLS, repeatX * Math.ceil(runes.length / repeatX));
    this.itemlist.array = Array.from({ length }, (_, index) => {
      const rune = runes[index];
      const content = rune && { itemVO: this.#config.itemOf(rune), num: rune.num, redDot };
      return Object.assign(new ItemGridVO(), BAG_CELL, content);
    });
  }

  #frameIfSelected(cell: ItemGrid | undefined, index: number): void {
    if (index === this.itemlist.selectedIndex && cell?.dataSource?.itemVO) cell.addChild(this.#frame);
    else if (this.#frame.parent === cell) this.#frame.removeSelf();
  }

  #selectSlot(item: RuneSlot): void {
    if (!this.dataSource) return;
    const rune = this.dataSource.inlaid.get(item.slot);
    this.tab.selectedIndex = typeOfSlot(item.slot) - 1;
    item.view.addChild(this.#ring);
    if (rune) (this.#tips ??= new RuneTips()).show(rune, this);
    else if (!this.#config.unlockGrid.includes(item.slot)) item.offerUnlock();
  }

  #combine(): void {
    if (this.#runesOf(this.#type).some(({ num }) => num >= this.#config.hechengNum)) this.module.onRuneSynthesis_S();
    else if (this.#noHint) notice1('没有可合成的符文');
    else this.#explainSynthesis();
  }

  #explainSynthesis(): void {
    const text = '已镶嵌的符文无法合成<br/>包括镶嵌在其他分身的符文';
    const alert = this.#hint.show(text, { twoButtons: false, showNoMoreCheck: true });
    // The tick counts however the hint goes, with the window too.
    alert?.once('leave', this, () => (this.#noHint = alert.noMoreCheck.selected));
  }

  #begin(): void {
    this.#ring.removeSelf();
    this.#frame.removeSelf();
    this.tab.selectedIndex = 0;
  }
}
