/*
 * Turns each fight of the debate into a pair of sides for the inherited log to show. A side
 * carries its identity, two text lines and a win or loss stamp.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { colorOfChange, signed } from '#modules/contest/scoreTexts';
import { FightLog } from '#modules/contest/view/FightLog';
import type { LoggedSide } from '#modules/contest/view/ui/FightLogItemUI';
import type { LunDaoInfoRoleVO, LunDaoInfoVO } from '#proto';

/**
 * An absent side stays undefined. Only a truthy isWin gets stamp 1; anything else gets stamp 2.
 */
function sideOf(side: LunDaoInfoRoleVO | undefined): LoggedSide | undefined {
  if (!side) return undefined;
  const { userId, name, head, point, changePoint, isWin } = side;
  const lines = [`积分：${point}`, HtmlUtil.fontColor(signed(changePoint), colorOfChange(changePoint))];
  return { userId, name, head, lines, stamp: `lunDao/img_state${isWin ? 1 : 2}.png` };
}

/** The role's fights of the debate. */
export class LunDaoLog extends FightLog {
  showFights(fights: readonly LunDaoInfoVO[]): void {
    this.show(fights.map(({ left, right }) => ({ left: sideOf(left), right: sideOf(right) })));
  }
}
