import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { green } from '#core/text/wording';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Miner, type MinerRow } from '#data/contests/MiningConfig';
import { GameData } from '#data/GameData';
import { MinerCardUI } from './ui/MinerCardUI';

/** A miner who can be sent, and what that costs. */
export class MinerCard extends MinerCardUI {
  protected override onData(): void {
    const { miner, works } = this.dataSource;
    const isLocked = miner.id === Miner.PRIVILEGED && !GameData.roleVO.minerPrivilege;
    this.imgMiner.skin = `mining/miner${miner.id}.png`;
    this.imgMiner.gray = this.mcard.gray = this.lockMiner.visible = this.lblActivate.visible = isLocked;
    this.lblMiner.text = miner.name;
    this.des.text = miner.desc;
    this.lblWorking.visible = works;
    this.lblPrice.text = works || isLocked ? '' : priceOf(miner);
  }
}

function priceOf({ id, csm = 0 }: MinerRow): string {
  if (id !== Miner.PAID) return green(id === Miner.FREE ? '免费' : '免 费');
  const { diamonds } = GameData.roleVO;
  const icon = HtmlUtil.img(MoneyUtil.getMoneyUrl(MoneyType.diamonds), 26, 26);
  return icon + HtmlUtil.colorGreenRed(diamonds, csm, `${ConvertUtil.tranWanAndYi(diamonds)}/${csm}`);
}
