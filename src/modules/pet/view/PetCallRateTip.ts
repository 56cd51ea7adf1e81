import { NumberUtil } from '#core/text/NumberUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import { PetCallRateTipUI } from './ui/petCall/PetCallRateTipUI';

/** How often each quality is dealt. */
export class PetCallRateTip extends PetCallRateTipUI {
  constructor() {
    super();
    const store = PetDataManager.getInstance();
    const rates = [...store.petCallMode.refreshRateDic.values].sort(([one], [other]) => one - other);
    this.lblName.text = rates.map(([quality]) => store.getQualityName(quality)).join('\n');
    this.lblRate.text = rates.map(([, , share]) => NumberUtil.performat(Math.round(10_000 * share))).join('\n');
  }
}
