import { inUnits } from '#core/text/wording';
import { RealmBattleSupremeRankItemUI } from './ui/RealmBattleSupremeRankItemUI';

/** A line of the supreme list. */
export class RealmBattleSupremeRankItem extends RealmBattleSupremeRankItemUI {
  protected override onData(): void {
    const { ranking = 0, userId, head, name, serverName, power, score, zhiba = false } = this.dataSource;
    this.place.show(ranking);
    this.place.visible = ranking > 0;
    this.lblUnranked.visible = !ranking;
    this.head.show(head, userId);
    this.lblName.text = name;
    this.lblServer.text = ranking ? `【${serverName}】` : serverName;
    this.lblPower.text = `战力：${inUnits(power[0])}`;
    this.lblScore.text = ranking ? `积分：${inUnits(score)}` : '';
    this.imgZhiba.visible = zhiba;
  }
}
