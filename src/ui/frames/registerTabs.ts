import { GuideID } from '#data/progress/GuideID';
import type { DisplayNode } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { FrameTab } from './FrameTab';

/** Gives the buttons of tabs their red points, and lets the guide find them. */
export function registerTabs(tabs: readonly FrameTab[], buttons: readonly (DisplayNode | undefined)[]): void {
  tabs.forEach(({ redId, guideId }, index) => {
    const button = buttons[index];
    if (button && redId) RedPointUtil.regUI(redId, button);
    if (button && guideId) GuideID.regiestUI(guideId, button);
  });
}
