import type { FrameTab } from './FrameTab';
import { fillTabBar } from './fillTabBar';
import { TabFrame4UI } from './ui/TabFrame4UI';

/** The window of shops and offers: always of one size, with tabs below it or without any. Its owner sets the title. */
export class TabFrame4 extends TabFrame4UI {
  /** Runs when a tab is chosen, and fills the content box. */
  selectChange: ((tab: FrameTab) => unknown) | null = null;
  /** The tabs in the bar. */
  currDatas: readonly FrameTab[] = [];

  /** The folder holds a title picture for each tab that has words for its label: "title1.png". */
  constructor(private readonly folder = '') {
    super();
    this.btnClose.on('click', this, this.removeSelf);
    this.btnTab.selectHandler = index => this.#select(index);
    this.once('leave', this, this.#empty);
  }

  /** Fills the bar with the tabs that are open, and chooses the last one that is marked. */
  refreshTab(tabs: readonly FrameTab[]): void {
    const open = tabs.filter(tab => tab.isOpen);
    fillTabBar(this, open, open.map(tab => !!tab.isSelect).lastIndexOf(true));
  }

  /** Forgets what a tab was opened with. */
  cleanData(position: number): void {
    const tab = this.currDatas[position];
    if (tab) tab.params = undefined;
  }

  getTitleSkin(index: number): string {
    return this.folder && `${this.folder}/title${index}.png`;
  }

  #select(position: number): void {
    if (position < 0) return;
    this.boxUI.removeChildren();
    const tab = this.currDatas[position];
    if (!tab) return;
    if (!tab.labelSkin) this.imgTitle.skin = this.getTitleSkin(tab.index);
    this.selectChange?.(tab);
  }

  #empty(): void {
    this.currDatas = [];
    this.boxUI.removeChildren();
  }
}
