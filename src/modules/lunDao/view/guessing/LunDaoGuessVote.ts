/*
 * Lets the player set a stake and shows what it brings if the guess is right or wrong. The value
 * of `hs` is the one source: the buttons step it, its change handler redraws the texts, and the
 * vote button sends it with the contestant.
 */
import { ItemConfig } from '#data/items/ItemConfig';
import { LunDaoConfig } from '../../LunDaoConfig';
import type { LunDaoSubWindowModule } from '../../LunDaoSubWindowModule';
import { LunDaoGuessVoteUI } from '../ui/guessing/LunDaoGuessVoteUI';
import { iconMarkup } from './LunDaoGuessItem2';

/** What each coin of a wrong guess still brings. */
const CONSOLATION = 5;

/** Lets the player choose his stake on a contestant, and shows what it may bring. */
export class LunDaoGuessVote extends LunDaoGuessVoteUI {
  constructor(module: LunDaoSubWindowModule) {
    super();
    this.coinCell.showCount = false;
    this.coinCell.showItem(LunDaoConfig.getInstance().jingCaiItemVO, { type: 2 });
    this.hs.changeHandler = () => this.#showStake();
    this.btnRec.on('click', this, () => this.hs.value--);
    this.btnAdd.on('click', this, () => this.hs.value++);
    this.btnVote.on('click', this, () => module.bet(this.dataSource, this.hs.value));
  }

  protected override onData(): void {
    this.contestant.dataSource = this.dataSource;
    // Must follow the data, because the cell's own `onData` shows this button while the match is
    // open.
    this.contestant.btnVote.visible = false;
    // The player's coins limit the stake; while they are unknown the limit is 0.
    this.hs.max = LunDaoConfig.getInstance().guessMesg?.coin ?? 0;
    this.hs.value = 0;
  }

  #showStake(): void {
    const { value: stake, max } = this.hs;
    const { tou, bei } = this.dataSource;
    const prize = iconMarkup(
      ItemConfig.getInstance().getItemByTemplateId(LunDaoConfig.getInstance().baseObj.jingCaiRewProps),
    );
    this.lblNum.text = `数量：${stake}`;
    this.lblOfCoins.text = `${stake}/${max}`;
    // With 10 coins staked before, 20 chosen now and odds of 8, a right guess shows 240 and a
    // wrong one 150.
    this.lblWin.text = `可获得:${prize}${(tou + stake) * bei}`;
    this.lblLose.text = `可获得:${prize}${(tou + stake) * CONSOLATION}`;
    this.btnRec.disabled = stake <= 0;
    this.btnAdd.disabled = stake >= max;
  }
}
