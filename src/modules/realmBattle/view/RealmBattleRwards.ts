import { TongJingConfig } from '#data/contests/TongJingConfig';
import { RewardPreview } from '#modules/contest/view/RewardPreview';
import { emblemOf } from '../realmRules';

/** What the places of the player's group get each day, and what each group gets for a week. */
export class RealmBattleRwards extends RewardPreview {
  constructor() {
    super('realmBattle/lab2.png,realmBattle/lab1.png', 0);
  }

  protected override showRewards(isDaily: boolean): void {
    const contest = TongJingConfig.getInstance();
    const { currZuId, myRank, myScore } = contest;
    this.lblHead.text = isDaily ? '排名' : '境域';
    this.lblNote.text = isDaily ? `我的排名：${myRank}      我的积分：${myScore}` : '周日结算后通过邮件发放每周奖励';
    this.list.array = isDaily
      ? contest
          .getDayRewards(currZuId)
          .map(row => ({ places: row.rank.join(), medalsForRanges: true, items: row.propDayItems }))
      : contest.getWeekRewards().map(row => ({ emblem: emblemOf(row.zuId), items: row.propWeekItems }));
  }
}
