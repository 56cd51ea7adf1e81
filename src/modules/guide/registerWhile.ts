import { GuideID } from '#data/progress/GuideID';
import type { DisplayNode } from '#engine';
import { GuideControls } from './GuideControls';

/** For cells of lists, which are used again: one is the target of guides only while it shows what they mean. */
export function registerWhile(isMeant: boolean, id: number, control: DisplayNode): void {
  if (isMeant) GuideID.regiestUI(id, control);
  else if (GuideControls.getInstance().get(id) === control) GuideID.regiestUI(id);
}
