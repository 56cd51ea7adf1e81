import { HtmlUtil } from '#core/text/HtmlUtil';
import type { FightLogItemUI, LoggedFight, LoggedSide } from './ui/FightLogItemUI';
import { FightLogUI } from './ui/FightLogUI';

const textOf = (side?: LoggedSide) => (side ? [HtmlUtil.escape(side.name), ...side.lines].join('<br/>') : '');

/** The last fights of a contest, each with both of its sides. */
export class FightLog extends FightLogUI {
  constructor(note = '') {
    super();
    this.lblBottom.text = note;
    this.list.renderHandler = (row: FightLogItemUI) => {
      const { left, right, mark = '' } = row.dataSource;
      row.leftHead.show(left?.head, left?.userId);
      row.rightHead.show(right?.head, right?.userId);
      row.leftFlag.skin = left?.stamp ?? '';
      row.rightFlag.skin = right?.stamp ?? '';
      row.leftName.text = textOf(left);
      row.rightName.text = textOf(right);
      row.imgTitle.skin = mark;
    };
  }

  show(fights: readonly LoggedFight[]): void {
    this.list.array = fights;
    this.imgEmpty.visible = !fights.length;
  }
}
