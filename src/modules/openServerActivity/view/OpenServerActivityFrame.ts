import { ActivityTabItem } from './ActivityTabItem';
import type { ActivityTab } from './ui/ActivityTabUI';
import { OpenServerActivityUI } from './ui/OpenServerActivityUI';

/** The window of a hub. No type of activity has a page yet. */
export class OpenServerActivityFrame extends OpenServerActivityUI {
  constructor() {
    super();
    this.tabs.cell = ActivityTabItem;
  }

  /** Selects the activity of a type, else the first. */
  showTabs(tabs: readonly ActivityTab[], type: number): void {
    const position = tabs.findIndex(({ activity }) => activity.actType === type);
    this.tabs.array = tabs;
    this.tabs.selectedIndex = tabs.length ? Math.max(position, 0) : -1;
    this.tabs.scrollTo(Math.max(position, 0));
  }
}
