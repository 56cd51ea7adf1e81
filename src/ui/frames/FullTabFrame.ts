import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import type { FrameTab } from './FrameTab';
import { fillTabBar } from './fillTabBar';
import { FullTabFrameUI } from './ui/FullTabFrameUI';

/** A window that covers the screen, with tabs at its foot. It is empty while it is closed. */
export class FullTabFrame extends FullTabFrameUI {
  /** Runs when a tab is chosen, and fills the content box. */
  selectChange: ((tab: FrameTab) => unknown) | null = null;
  /** The tabs in the bar. */
  currDatas: readonly FrameTab[] = [];

  constructor() {
    super();
    new FullScreenAdapter(this);
    this.btnClose.on('click', this, this.removeSelf);
    this.btnTab.selectHandler = index => this.#select(index);
    this.on('leave', this, this.#empty);
  }

  /** Fills the bar with the tabs that are open, and chooses the one that is marked. */
  refreshTab(tabs: readonly FrameTab[]): void {
    const open = tabs.filter(tab => tab.isOpen);
    const chosen = open.findIndex(tab => tab.isSelect);
    fillTabBar(this, open, chosen);
  }

  #select(index: number): void {
    const tab = this.currDatas[index];
    if (!tab) return;
    this.boxUI.removeChildren();
    this.selectChange?.(tab);
  }

  #empty(): void {
    this.currDatas = [];
    this.boxUI.removeChildren();
  }
}
