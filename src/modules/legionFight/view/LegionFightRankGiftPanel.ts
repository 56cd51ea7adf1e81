/*
 * Lists the rewards of one ranking and lets the player claim his own. showInfo stores the side,
 * shows rank, score and claim state, and fits the rows to the configured rewards. A click sends
 * the stored side through the module, and onGetBack marks the reward as claimed when the answer
 * arrives.
 */
import type { LegionFightScoreGift_C, LegionFightScoreGiftGet_C } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { LegionFightConfig } from '../LegionFightConfig';
import type { LegionFightModule } from '../LegionFightModule';
import { LegionFightRankGiftItem } from './LegionFightRankGiftItem';
import { LegionFightRankGiftPanelUI } from './ui/LegionFightRankGiftPanelUI';

/** What the places of a ranking earn, and the player's own reward. */
export class LegionFightRankGiftPanel extends LegionFightRankGiftPanelUI {
  /**
   * Stays 0 until the first showInfo, and a click on btn_get does nothing while it is 0.
   */
  #side = 0;

  constructor(private readonly module: LegionFightModule) {
    super();
    this.btn_get.clickHandler = () => this.#side && module.onLegionFightScoreGiftGet_S(this.#side);
    this.on('enter', this, () => this.panel.scrollTo(0, 0));
  }

  showInfo({ type, rank, score, state }: LegionFightScoreGift_C): void {
    this.#side = type;
    this.txt_rank.text = `我的排名:${rank || '未上榜'}`;
    this.txt_point.text = `我的积分:${score}`;
    this.#showState(state);
    const rewards = LegionFightConfig.getInstance().getRankGiftData(type);
    // slice makes a copy, so rows that leave the container do not upset the loop. With 5 rows and
    // 3 rewards, the last two go.
    for (const row of this.rows.children.slice(rewards.length)) row.destroy();
    rewards.forEach((reward, index) => {
      // Rows that are already there get new data; a row is created only where the index has none.
      const row = this.rows.childAt(index) ?? this.rows.addChild(new LegionFightRankGiftItem());
      (row as LegionFightRankGiftItem).dataSource = reward;
    });
  }

  onGetBack({ type, reward }: LegionFightScoreGiftGet_C): void {
    // An answer for the other ranking must not alter the button on show, yet its reward is still
    // announced below.
    if (type === this.#side) this.#showState(RewardState.CLAIMED);
    if (reward.length) this.module.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [reward]);
  }

  #showState(state: number): void {
    this.ylq.visible = state === RewardState.CLAIMED;
    // The claimed mark and the button replace each other; a locked reward keeps its button in
    // view, but disabled.
    Object.assign(this.btn_get, { visible: !this.ylq.visible, disabled: state === RewardState.LOCKED });
  }
}
