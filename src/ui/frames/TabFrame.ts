import { catalogText } from '#core/globals';
import { GameEvent } from '#core/schedule/GameEvent';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { DisplayNode } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { HelpAlert } from '#ui/messages/HelpAlert';
import type { FrameTab } from './FrameTab';
import { fillTabBar } from './fillTabBar';
import { TabFrameUI } from './ui/TabFrameUI';

/** What the frame takes above and below its content. */
const AROUND = 174;

/** A window with a bar of tabs below it. It is as high as the content of its tab, and empty once it is closed. */
export class TabFrame extends TabFrameUI {
  /** The window id by which the layers know it. */
  _param: number;
  /** Runs when a tab is chosen, and fills the content box. */
  selectChange: ((tab: FrameTab) => unknown) | null = null;
  /** The tabs in the bar. */
  currDatas: readonly FrameTab[] = [];

  readonly #folder: string;
  #helpId = 0;
  #chosen = -1;

  /** The folder holds a title picture for each tab: "title1.png". */
  constructor(folder = '', windowId = 0) {
    super();
    this.#folder = folder;
    this._param = windowId;
    this.btn_close.visible = GameGlobal.onMiniGame;
    for (const button of [this.btnClose, this.btn_close]) button.on('click', this, this.removeSelf);
    this.btn_help.on('click', this, this.#explain);
    this.btnTab.selectHandler = index => this.selectHandler(index);
    this.boxUI.on(GameEvent.CHILDREN_ADDED, this, this.#fitContent);
    this.on('leave', this, this.#empty);
  }

  /** The text behind the "?" button, which shows when there is one. */
  get helpId(): number {
    return this.#helpId;
  }
  set helpId(value: number) {
    this.#helpId = value;
    this.btn_help.visible = value > 0;
  }

  /** Fills the bar with the tabs that are open, and chooses the one that is marked. */
  refreshTab(tabs: readonly FrameTab[]): void {
    const shown = tabs.filter(tab => tab.isOpen || tab.alwaysShow);
    this.#chosen = shown.findIndex(tab => tab.isSelect);
    fillTabBar(this, shown, this.#chosen);
  }

  /** Forgets what a tab was opened with. */
  cleanData(index: number): void {
    const tab = this.currDatas[index];
    if (tab) tab.params = undefined;
  }

  protected selectHandler(index: number): void {
    const tab = this.currDatas[index];
    if (!tab) return;
    if (!tab.isOpen) {
      FuncOpenManager.getInstance().showFuncOpenLevelTips(tab.funcId);
      this.btnTab.intSelectIndex = this.#chosen;
      return;
    }
    this.#chosen = index;
    this.boxUI.removeChildren();
    if (this.#folder) this.imgTitle.skin = this.getTitleSkin(tab.index);
    this.selectChange?.(tab);
  }

  /** The title picture of a tab. */
  protected getTitleSkin(index: number): string {
    return `${this.#folder}/title${index}.png`;
  }

  #explain(): void {
    HelpAlert.show(catalogText(this.helpId));
  }

  #fitContent(content: DisplayNode): void {
    this.height = content.height + AROUND;
  }

  #empty(): void {
    this.currDatas = [];
    this.boxUI.removeChildren();
  }
}
