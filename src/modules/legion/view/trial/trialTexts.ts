import { catalogText } from '#core/globals';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';

/** Texts of the catalogue. */
export const TrialText = {
  ASK_FIGHT: 7040702,
  NO_REWARDS: 7040703,
  PREVIEW: 7040704,
  LOG_DRIVEN_OFF: 7040707,
  LOG_REWARDED: 7040708,
  HELP: 7040709,
  FORMATION: 7040710,
} as const;

export function explainTrial(): void {
  CommonDescPanel.getInstance().showInfo(catalogText(TrialText.HELP), '帮派试炼');
}
