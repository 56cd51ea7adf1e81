/*
 * Shows a contestant with his odds, his popularity and the player's stake on him. `win` decides
 * the rest: an open match shows power and the vote button, a decided one a picture of the result.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import type { ItemVO } from '#data/items/ItemVO';
import { LunDaoConfig } from '../../LunDaoConfig';
import { LunDaoGuessItem2UI } from '../ui/guessing/LunDaoGuessItem2UI';

/**
 * Any other value counts as decided but not won.
 */
const Outcome = { OPEN: 0, WON: 1 };

export const iconMarkup = ({ icon }: ItemVO) => HtmlUtil.img(`res/icon/big/${icon}.png`, 36, 36);

/** A contestant on whom coins may be staked until his match is decided. */
export class LunDaoGuessItem2 extends LunDaoGuessItem2UI {
  protected override onData(): void {
    const { userId, name, head, bei, power, heat, tou, win } = this.dataSource;
    const isOpen = win === Outcome.OPEN;
    this.head.show(head, userId);
    this.fontOdds.text = `${bei}倍`;
    this.lblName.text = name;
    this.lblPower.text = isOpen ? `战力：${power}` : '';
    this.lblHeat.text = heat;
    this.lblStake.text = `已投${iconMarkup(LunDaoConfig.getInstance().jingCaiItemVO)}${tou}`;
    this.btnVote.visible = isOpen;
    this.imgState.skin = isOpen ? '' : `lunDao/img_state${win === Outcome.WON ? 1 : 2}.png`;
  }
}
