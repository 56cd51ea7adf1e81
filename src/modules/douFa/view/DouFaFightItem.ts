import { inUnits } from '#core/text/wording';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { pathBadge } from '#modules/contest/pathBadge';
import { crushes } from '../duelRules';
import { DouFaFightItemUI } from './ui/DouFaFightItemUI';

/** A rival. */
export class DouFaFightItem extends DouFaFightItemUI {
  protected override onData(): void {
    const { userId, name, head, score, power, isRobot, zdType } = this.dataSource;
    this.head.show(head, isRobot ? '' : userId);
    this.zdType.skin = pathBadge(zdType);
    this.txt_name.text = name;
    this.txt_power.text = `战力：${inUnits(power)}`;
    this.txt_score.text = `战胜积分：+${inUnits(score)}`;
    this.itemBox.dataSource = ItemConfig.getInstance().getItemVoList1(DouFaConfig.getInstance().obj.fightReward);
    this.btn_fight.skin = crushes(Number(power)) ? 'douFa/btn_nianYa.png' : 'douFa/btn_fight.png';
  }
}
