import { GuideID } from '#data/progress/GuideID';
import type { DisplayNode } from '#engine';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { FrameTab } from './FrameTab';

/** The red point of each button. A bar uses its buttons again for other tabs. */
const redIds = new WeakMap<DisplayNode, number>();

/** Has a button bear the red point of its present tab, or none. */
export function followRedPoint(button: DisplayNode, redId = 0): void {
  const former = redIds.get(button);
  if (former && former !== redId) {
    RedPointUtil.removeRegUI(former, button);
    RedPointUtil.removeRedFromUI(button);
  }
  redIds.set(button, redId);
  if (redId) RedPointUtil.regUI(redId, button);
}

/** Gives the buttons of tabs their names and red points, and lets the guide find them. */
export function registerTabs(tabs: readonly FrameTab[], buttons: readonly (DisplayNode | undefined)[]): void {
  tabs.forEach(({ label = '', redId, guideId }, index) => {
    const button = buttons[index];
    if (!button) return;
    button.name = label;
    followRedPoint(button, redId);
    if (guideId) GuideID.regiestUI(guideId, button);
  });
}
