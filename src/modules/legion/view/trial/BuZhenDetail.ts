import { catalogText } from '#core/globals';
import { BuZhenDetailItem } from './BuZhenDetailItem';
import { TrialText } from './trialTexts';
import { BuZhenDetailUI } from './ui/BuZhenDetailUI';

/** Who has joined the formation. */
export class BuZhenDetail extends BuZhenDetailUI {
  constructor() {
    super();
    this.list.cell = BuZhenDetailItem;
    this.lblTop.text = catalogText(TrialText.FORMATION);
  }
}
