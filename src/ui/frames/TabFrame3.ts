import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { FrameTab } from './FrameTab';
import { registerTabs } from './registerTabs';
import type { TabFrame3ItemUI } from './ui/TabFrame3ItemUI';
import { TabFrame3UI } from './ui/TabFrame3UI';

const BOTTOM = 120;
/** How the state of an entry is written: what is left of it, or that it is locked. */
const COUNT = { x: 109, color: '#fbf9fa' };
const LOCKED = { x: 84, color: '#e74444' };
const AROUND_COUNT = 26;

/** A short list of features. Choosing one opens it, and the list closes. */
export class TabFrame3 extends TabFrame3UI {
  /** The window id by which the layers know it. */
  _param: number;
  /** Runs when an entry is chosen. */
  selectChange: ((tab: FrameTab) => unknown) | null = null;

  readonly #folder: string;

  /** The folder holds two pictures for each entry: "1.png" and its name, "name1.png". */
  constructor(folder: string, windowId = 0) {
    super();
    this.#folder = folder;
    this._param = windowId;
    this.centerY = undefined;
    this.bottom = BOTTOM;
    this.btnTab.renderHandler = (cell: TabFrame3ItemUI) => this.#showEntry(cell);
    this.btnTab.pickHandler = tab => this.#choose(tab);
  }

  refreshTab(tabs: readonly FrameTab[]): void {
    this.btnTab.repeatY = tabs.length;
    this.btnTab.array = tabs;
    registerTabs(tabs, this.btnTab.cells);
    this.height = this.btnTab.height + 2 * this.btnTab.y;
  }

  #showEntry(cell: TabFrame3ItemUI): void {
    const { index, isOpen, params } = cell.dataSource;
    const [count] = Array.isArray(params) ? params : [];
    cell.bg.skin = `res/ui/${this.#folder}/${index}.png`;
    cell.imgName.skin = `res/ui/${this.#folder}/name${index}.png`;
    cell.numBg.visible = count !== undefined;
    Object.assign(cell.lblState, cell.numBg.visible ? COUNT : LOCKED);
    cell.lblState.text = isOpen ? `${count ?? ''}` : '未解锁';
    cell.numBg.width = cell.lblState.textWidth + AROUND_COUNT;
  }

  #choose(tab: FrameTab): void {
    if (tab.isOpen) this.selectChange?.(tab);
    else FuncOpenManager.getInstance().showFuncOpenLevelTips(tab.funcId);
    this.removeSelf();
  }
}
