import { inUnits } from '#core/text/wording';
import { pathBadge } from '#modules/contest/pathBadge';
import { idAcrossServers } from '../realmRules';
import { RealmBattleItem1UI } from './ui/RealmBattleItem1UI';

const BODIES = ['元神', '阳神', '阴神'];

/** A rival of the highest group, with the power of each of his bodies. */
export class RealmBattleItem1 extends RealmBattleItem1UI {
  protected override onData(): void {
    const { vo, winScore } = this.dataSource;
    this.head.show(vo.head, idAcrossServers(vo.userId));
    this.zdType.skin = pathBadge(vo.zdType);
    this.lblName.text = vo.name;
    this.lblScore.text = `胜利积分：${winScore}`;
    this.lblPowers.text = BODIES.map((body, index) => `${body} ${inUnits(vo.power[index])}`).join('\n');
  }
}
