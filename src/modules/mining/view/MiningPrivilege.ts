import { HtmlUtil } from '#core/text/HtmlUtil';
import { Miner, MiningConfig } from '#data/contests/MiningConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { PrivilegePopup } from '#modules/common/view/PrivilegePopup';

/** The last of what only the card's own miner digs. */
function linkToRarest(): string[] {
  const config = MiningConfig.getInstance();
  const [paid, privileged] = [Miner.PAID, Miner.PRIVILEGED].map(id => config.factorsOf(config.minerDic.get(id)));
  const rarest = [...privileged!.keys()].filter(templateId => !paid!.has(templateId)).at(-1);
  const item = rarest && ItemConfig.getInstance().itemVO(rarest);
  return item ? [HtmlUtil.itemLink2(item)] : [];
}

/** The mining card. */
export class MiningPrivilege extends PrivilegePopup {
  constructor() {
    super(PrivilegeCardConfig.MINING, linkToRarest());
    this.txt_title.text = '矿场特权';
    this.bg.skin = 'mining/img_privilege.png';
  }
}
