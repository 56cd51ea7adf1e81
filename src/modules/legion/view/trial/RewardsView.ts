import { catalogText } from '#core/globals';
import { RewardsViewItem } from './RewardsViewItem';
import { TrialText } from './trialTexts';
import { RewardsViewUI } from './ui/RewardsViewUI';

/** The rewards of all bosses. */
export class RewardsView extends RewardsViewUI {
  constructor() {
    super();
    this.list.cell = RewardsViewItem;
    this.lblTip.text = catalogText(TrialText.PREVIEW);
  }
}
