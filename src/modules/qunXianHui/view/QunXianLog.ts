import { FightLog } from '#modules/contest/view/FightLog';
import type { LoggedSide } from '#modules/contest/view/ui/FightLogItemUI';
import type { QxhLogRoleVO, QxhLogVO } from '#proto';
import { ATTACK, idToLookAt, ladderBase } from '../ladderRules';

function sideOf(side: QxhLogRoleVO | undefined): LoggedSide | undefined {
  if (!side) return undefined;
  const { name, head, level, ranking, isWin } = side;
  const stamp = `qunXianHui/img_${isWin ? 'victory' : 'lose'}.png`;
  return { name, head, stamp, userId: idToLookAt(side), lines: [`Lv.${level}`, `排名：${ranking}`] };
}

/** The role's last fights on the ladder. */
export class QunXianLog extends FightLog {
  constructor() {
    const { fightLogDays, fightLogNumber } = ladderBase();
    super(`保留最近${fightLogDays}天，最多保留${fightLogNumber}条日志`);
  }

  showFights(fights: readonly QxhLogVO[]): void {
    const markOf = (type: number) => `qunXianHui/img_${type === ATTACK ? 'tiaozhan' : 'fangshou'}.png`;
    this.show(
      fights.map(({ type, left, right }) => ({ left: sideOf(left), right: sideOf(right), mark: markOf(type) })),
    );
  }
}
