import { GuideID } from '#data/progress/GuideID';
import type { DisplayNode } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { FrameTab } from './FrameTab';

/** Gives the buttons of tabs their names and red points, and lets the guide find them. */
export function registerTabs(tabs: readonly FrameTab[], buttons: readonly (DisplayNode | undefined)[]): void {
  tabs.forEach(({ label = '', redId = 0, guideId }, index) => {
    const button = buttons[index];
    if (!button) return;
    button.name = label;
    RedPointUtil.moveRegUI(redId, button);
    if (guideId) GuideID.regiestUI(guideId, button);
  });
}
