import type { TabPlus } from '#ui/controls/TabPlus';
import type { FrameTab } from './FrameTab';
import { registerTabs } from './registerTabs';

/** Gives a bar its tabs, with pictures for labels or with words, and leaves none of them selected. */
export function fillTabBar(bar: TabPlus, tabs: readonly FrameTab[], hasPictures: boolean): void {
  const labels = tabs.map(tab => tab.labelSkin ?? tab.label ?? '').join();
  bar.intSelectIndex = -1;
  if (hasPictures) bar.labelSkin = labels;
  else bar.labels = labels;
  registerTabs(tabs, bar.items);
}
