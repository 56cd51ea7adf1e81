import { TimeUtil } from '#core/text/TimeUtil';
import { inUnits } from '#core/text/wording';
import { colorOfChange, signed } from '#modules/contest/scoreTexts';
import { ClientConst } from '#tables/ClientConst';
import { showItemIcon } from '#ui/items/showItemIcon';
import { fightItem, heldOf, logTimeText } from '../duelRules';
import { DouFaLogItemUI } from './ui/DouFaLogItemUI';

const { GREEN, RED } = ClientConst;

/** A duel of the past. A lost one may be avenged once. */
export class DouFaLogItem extends DouFaLogItemUI {
  protected override onData(): void {
    const { userId, name, head, power, isWin, score, time, isRevenge } = this.dataSource;
    const ticket = fightItem();
    this.head.show(head, userId);
    this.txt_name.text = name;
    this.txt_power.text = `战力：${inUnits(power)}`;
    this.txt_time.text = logTimeText(new Date(time * 1000), TimeUtil.getServerDate());
    Object.assign(this.txt_result, isWin ? { text: '胜利', color: GREEN } : { text: '失败', color: RED });
    Object.assign(this.txt_score, { text: score ? `积分${signed(score)}` : '', color: colorOfChange(score) });
    Object.assign(this.txt_cost, { text: ticket.needNum, color: heldOf(ticket) >= ticket.needNum ? GREEN : RED });
    showItemIcon(this.icon, ticket);
    this.boxRevenge.visible = !isWin && !isRevenge;
  }
}
