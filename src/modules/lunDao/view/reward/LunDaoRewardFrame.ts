/*
 * Shows both reward tabs through a single view. Choosing a tab adds the view to the frame and asks
 * the module for that type's rewards.
 */
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { LunDaoSubWindowModule } from '../../LunDaoSubWindowModule';
import { TypeTabFrame } from '../TypeTabFrame';
import { LunDaoReward } from './LunDaoReward';

/** The tournament's rewards, by score and by place. */
export class LunDaoRewardFrame extends TypeTabFrame {
  override _param = FunctionUIConst.UI_LUN_DAO_GIFT;
  readonly reward = new LunDaoReward();

  constructor(private readonly module: LunDaoSubWindowModule) {
    super('lunDao/img_title5.png', [5, 6]);
    // The type is read at the click, so the claim goes to the tab then open.
    this.reward.btnGet.on('click', this, () => module.claimRewards(this.type));
  }

  protected override onChosen(): void {
    this.boxUI.addChild(this.reward);
    this.module.askForRewards(this.type);
  }
}
