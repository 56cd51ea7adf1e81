/*
 * Shows the opponents, the score box and the counts of fights and refreshes, and passes the
 * player's clicks to the module. `showInfo` redraws all of it, `followBag` only the counts.
 */
import { paidRefreshText } from '#modules/contest/refreshTexts';
import type { LunDaoMain_C } from '#proto';
import { followBag } from '#ui/items/followBag';
import { LunDaoConfig } from '../LunDaoConfig';
import type { LunDaoModule } from '../LunDaoModule';
import { LunDaoPage2UI } from './ui/LunDaoPage2UI';

/** The debate, in which the player fights for his score. */
export class LunDaoPage2 extends LunDaoPage2UI {
  constructor(module: LunDaoModule) {
    super();
    this._list.hold(({ userId }) => userId);
    this._list.onButton(
      row => row.card.btn_fight,
      ({ userId }) => module.fight(userId),
    );
    this.btnAddFight.on('click', module, module.offerFights);
    this.btnRefresh.on('click', module, module.onLunDaoBuyBianRefresh_S);
    this.scoreBox.track.claimHandler = () => module.onLunDaoGetGift_S();
    followBag(this, () => this.#showCounts());
  }

  showInfo(state: LunDaoMain_C): void {
    this._list.array = state.list;
    this.scoreBox.showInfo(state);
    this.#showCounts();
  }

  /**
   * Reads the message that the config keeps, not the state given to `showInfo`, so it can run
   * between two states. That message must have been set before.
   */
  #showCounts(): void {
    const { msg, baseObj, nextRefreshPrice } = LunDaoConfig.getInstance();
    const { bianFaNum, bianFaRefreshNum, buyRefreshNum } = msg!;
    // A single bought refresh ends the free display: with 2 refreshes left and 1 bought, the price
    // is shown.
    const isFree = !buyRefreshNum && bianFaRefreshNum > 0;
    this.lblFightNum.text = `斗法次数:${bianFaNum}/${baseObj.freePkNum}`;
    this.lblRefreshNum.text = isFree
      ? `刷新次数:${bianFaRefreshNum}/${baseObj.freeResetNum}`
      : paidRefreshText(nextRefreshPrice);
  }
}
