import { catalogText } from '#core/globals';
import { TongJingConfig } from '#data/contests/TongJingConfig';
import { Picture } from '#engine';
import { emblemOf, GROUPS } from '../realmRules';
import { RealmBattleTipUI } from './ui/RealmBattleTipUI';

const RULES = 7060506;

/** The groups of the contest, and its rules. */
export class RealmBattleTip extends RealmBattleTipUI {
  constructor() {
    super();
    for (const group of GROUPS)
      this.boxRealms.addChild(Object.assign(new Picture(), { skin: emblemOf(group), width: 74, height: 74 }));
    this.txt_rules.text = catalogText(RULES);
    this.on('enter', this, () => (this.iconRealm.skin = emblemOf(TongJingConfig.getInstance().currZuId)));
  }
}
