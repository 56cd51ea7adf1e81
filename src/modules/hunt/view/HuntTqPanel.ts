import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { PrivilegePopup } from '#modules/common/view/PrivilegePopup';
import { HuntTqPanelUI } from './ui/HuntTqPanelUI';

/** The hunting card, with its bait and its knife. */
export class HuntTqPanel extends PrivilegePopup {
  constructor() {
    super(PrivilegeCardConfig.HUNT);
    this.txt_title.text = '狩猎特权';
    this.bg.skin = 'hunt/img_privilege.png';
    this.bg.addChild(new HuntTqPanelUI());
  }
}
