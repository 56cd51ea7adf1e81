/*
 * Shows the standing after the debate: how many go on, the player's rank, his score box and the
 * leaders. The ranks come from the state, the number of those promoted from the config.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { inUnits } from '#core/text/wording';
import { openById } from '#data/openById';
import { seatsOf } from '#modules/contest/view/ui/podium';
import type { LunDaoMain_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LunDaoConfig } from '../LunDaoConfig';
import type { LunDaoModule } from '../LunDaoModule';
import { showLeaders } from './showLeaders';
import { LunDaoPage3UI } from './ui/LunDaoPage3UI';

/** The ranking after the debate. */
export class LunDaoPage3 extends LunDaoPage3UI {
  constructor(module: LunDaoModule) {
    super();
    this.imgLInk.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_RANK));
    this.scoreBox.track.claimHandler = () => module.onLunDaoGetGift_S();
  }

  showInfo(state: LunDaoMain_C): void {
    const promoted = HtmlUtil.font(LunDaoConfig.getInstance().getPeopleNum(), '#fff60f', 22);
    this.txt_desc1.text = `辩法前${promoted}名的道友晋级论道阶段`;
    // A rank of 0 or less means that the player is not on the list, so words take the place of the
    // number.
    this.txt_desc2.text = `我的排名:${state.myRank > 0 ? state.myRank : '未上榜'}`;
    this.scoreBox.showInfo(state);
    showLeaders(seatsOf(this), state.rankList, score => `积分:${inUnits(score)}`);
  }
}
