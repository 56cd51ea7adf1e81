import type { DisplayNode } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { TabPlus } from '#ui/controls/TabPlus';
import type { FrameTab } from './FrameTab';
import { registerTabs } from './registerTabs';

interface TabWindow {
  readonly btnTab: TabPlus;
  /** Holds the content of the chosen tab. */
  readonly boxUI?: DisplayNode;
  currDatas: readonly FrameTab[];
}

/**
 * Gives a window its tabs, with pictures for labels or with words, and chooses the one in a place. Where its content is
 * shown already, it stays as the player has left it.
 */
export function fillTabBar(window: TabWindow, tabs: readonly FrameTab[], place: number): void {
  const { btnTab: bar, boxUI, currDatas } = window;
  const pictures = tabs.flatMap(tab => tab.labelSkin ?? []).join();
  const isShown = !!boxUI?.numChildren && !!tabs[place] && tabs[place] === currDatas[bar.selectedIndex];
  window.currDatas = tabs;
  bar.intSelectIndex = -1;
  // The bar lets go of the buttons that it has no tab for.
  for (const button of bar.items.slice(tabs.length)) RedPointUtil.moveRegUI(0, button);
  bar.labelSkin = pictures;
  if (!pictures) bar.labels = tabs.map(tab => tab.label ?? '');
  registerTabs(tabs, bar.items);
  if (isShown) bar.intSelectIndex = place;
  else bar.selectedIndex = place;
}
