import { ConvertUtil } from '#core/text/ConvertUtil';
import { JunXianConfig } from '#data/growth/JunXianConfig';
import type { UserVO } from '#proto';
import { type Battle, leadingUser } from './fighters';

/** One player outranks the other, and strikes the harder for it. */
export interface Suppression {
  readonly user: UserVO;
  readonly text: string;
  /** His place among the highest, or 0. */
  readonly ranking: number;
  /** The id of his rank's name, which shows when he has no place. */
  readonly rankId: number | undefined;
  readonly percent: string;
}

/** None unless two players of different merit lead the sides. */
export function suppressionIn({ attackers, targets }: Battle): Suppression | undefined {
  const [left, right] = [leadingUser(attackers), leadingUser(targets)];
  if (!left || !right) return undefined;
  const [user, other] = left.jxScore > right.jxScore ? [left, right] : [right, left];
  if (user.jxScore <= 0 || user.jxScore === other.jxScore) return undefined;
  const config = JunXianConfig.getInstance();
  const level = config.getLevelByJg(user.jxScore);
  const bonus = Number(config.lvAtt?.value ?? 0) + Number(config.rankingAtt[user.jxRanking - 1]?.value ?? 0);
  return {
    user,
    text: `${user.nickName} 军功等级${level}级`,
    ranking: Math.max(0, user.jxRanking),
    rankId: config.getNameByLv(level)?.id,
    percent: `${ConvertUtil.passLastZero(bonus / 100)}%`,
  };
}
