import { catalogText, notice1 } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { green } from '#core/text/wording';
import { LegionConfig } from '#data/guild/LegionConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import type { GuildTrialLogVO } from '#proto';
import { LayerManager } from '#ui/layers/LayerManager';
import type { GuildTrialModule } from '../../GuildTrialModule';
import { RewardsView } from './RewardsView';
import { explainTrial, TrialText } from './trialTexts';
import { ExerciseRewardsUI } from './ui/ExerciseRewardsUI';

/** The `type` of a log entry whose fight has brought rewards for all. */
const REWARDED = 1;

function lineOf({ type, name, monsterName, dmg, num }: GuildTrialLogVO): string {
  const who = [name, monsterName].map(one => HtmlUtil.escape(one));
  if (type !== REWARDED) return catalogText(TrialText.LOG_DRIVEN_OFF, ...who);
  const reward = ItemConfig.getInstance().getItemVoByStr(LegionConfig.getInstance().legionTrialBase.challengeRew);
  const rewardName = HtmlUtil.fontColor(reward.name, ItemConfig.getQualityColor(reward.quality));
  return catalogText(TrialText.LOG_REWARDED, ...who, dmg, rewardName + green(`x${num}`));
}

/** What the guild's fights have earned the player, and who has fought. */
export class ExerciseRewards extends ExerciseRewardsUI {
  #preview: RewardsView | undefined;

  constructor(module: GuildTrialModule) {
    super();
    this.btnTip.clickHandler = explainTrial;
    this.btnGet.clickHandler = () =>
      this.dataSource?.list.length ? module.onGuildTrialReward_S() : notice1(catalogText(TrialText.NO_REWARDS));
    this.lblRewardView.on('click', this, this.#showPreview);
  }

  protected override onData(): void {
    const { list, logs } = this.dataSource;
    const config = ItemConfig.getInstance();
    this.itemList.array = config.getItemVoByPropsVOs(list)?.map(item => config.getItemGridVO(item));
    this.imgKong.visible = !list.length;
    this.htmlRecord.text = logs.map(entry => `${lineOf(entry)}<br/>`).join('');
  }

  #showPreview(): void {
    LayerManager.subPanel.addChild((this.#preview ??= new RewardsView())).list.array = this.dataSource?.rlist;
  }
}
