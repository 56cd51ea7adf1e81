import { GuideID } from '#data/progress/GuideID';
import type { GuildTrialModule } from '../../GuildTrialModule';
import { AchievementItem } from './AchievementItem';
import { AchievementRewardsUI } from './ui/AchievementRewardsUI';

/** It points at the button of the fight. */
const TO_THE_FIGHT = 2;

/** The rewards for the player's own damage. */
export class AchievementRewards extends AchievementRewardsUI {
  constructor(module: GuildTrialModule) {
    super();
    this.list.cell = AchievementItem;
    this.list.onButton(
      row => row.btn_get,
      ({ id }) => module.onGuildTrialAchReward_S(id),
    );
    this.list.onButton(
      row => row.btn_go,
      () => {
        module.achievements.close();
        GuideID.trigger(TO_THE_FIGHT);
      },
    );
  }
}
