import { FunctionUIConst } from '#tables/FunctionUIConst';
import { DouyinConfig } from '../DouyinConfig';
import type { DouyinModule } from '../DouyinModule';
import { NavigateToSceneUI } from './ui/NavigateToSceneUI';

/** The three steps to the reward, and the button for the next one. */
export class NavigateToScenePanel extends NavigateToSceneUI {
  readonly _param = FunctionUIConst.UI_DOU_YIN_FOLLOW_UP;

  constructor(module: DouyinModule) {
    super();
    this.itemBox.dataSource = DouyinConfig.getInstance().rew;
    this.btn_get.clickHandler = () => module.claimOrNavigate();
  }

  showState(isClaimed: boolean, canGetReward: boolean): void {
    this.btn_get.label = canGetReward ? '领取奖励' : '进入侧边栏';
    this.btn_get.visible = !isClaimed;
    this.imgClaimed.visible = isClaimed;
  }
}
