import { MiningConfig } from '#data/contests/MiningConfig';
import { MiningCopyTipUI } from './ui/MiningCopyTipUI';

/** All that the reels can give. A click beside it closes it. */
export class MiningCopyTip extends MiningCopyTipUI {
  constructor() {
    super();
    this.list.array = MiningConfig.getInstance().attList.flat().map(MiningConfig.attributeCell);
  }
}
