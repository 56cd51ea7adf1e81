import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import type { RealmBattleModule } from '../RealmBattleModule';
import { TASK_WINDOW } from '../realmRules';
import type { RealmBattleTaskRenderUI } from './ui/RealmBattleTaskRenderUI';
import { RealmBattleTaskUI } from './ui/RealmBattleTaskUI';

/** The rewards for the fights of a day. */
export class RealmBattleTask extends RealmBattleTaskUI {
  constructor(module: RealmBattleModule) {
    super();
    this.list.renderHandler = (row: RealmBattleTaskRenderUI) => {
      const { pkNum, rew, num = 0, state = RewardState.LOCKED } = row.dataSource;
      row.showTask({ title: `同境争霸出战${pkNum}次`, rewards: rew, done: num, needed: pkNum, state });
    };
    this.list.onButton(
      row => row.btn_get,
      task => module.claimTask(task),
    );
    this.list.onButton(
      row => row.btn_go,
      () => module.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, TASK_WINDOW),
    );
  }
}
