import { inUnits } from '#core/text/wording';
import type { HeadVO, LogoVO, StageInfoVO, UserViewVO } from '#proto';

/** What is compared in a ranking. Other rankings compare power. */
export const RankType = {
  /** The chapter of the copies. */
  CHAPTER: 0,
  GUILD_TRIAL: 2,
  REALM_CONTEST: 3,
  DEMON_TOWER: 4,
  /** A target of limited time, which has kinds of its own. */
  TARGET: 5,
  /** The players cannot be looked at. */
  ANONYMOUS: 10,
} as const;

type Amount = string | number;

/** A line of a ranking. Which fields it has depends on the game mode. */
export interface RankingRecord {
  readonly ranking?: number;
  /** A `RankType`. */
  readonly type?: number;
  /** For a target its kind, by which `PersonRankType` knows it. */
  readonly subType?: number;
  /** The player, in place of the fields below. */
  readonly uv?: UserViewVO;
  readonly userId?: string;
  readonly name?: string;
  readonly userName?: string;
  readonly head?: HeadVO;
  readonly stage?: StageInfoVO;
  readonly logo?: LogoVO;
  readonly petId?: number;
  readonly xChapter?: Amount;
  readonly progress?: Amount;
  /** The floor of the tower. */
  readonly data?: Amount;
  readonly dmg?: Amount;
  readonly damage?: Amount;
  readonly score?: Amount;
}

/** The player of a line, and what has brought him there. */
export interface RankedPlayer extends Pick<RankingRecord, 'head' | 'stage' | 'logo' | 'petId'> {
  /** Empty when he cannot be looked at. */
  readonly userId: string;
  readonly name: string;
  readonly value: string;
}

const isGiven = (amount: Amount | undefined) => amount !== undefined && amount !== '';

function resultOf({ type, progress, data, dmg, damage, score }: RankingRecord): string {
  if (type === RankType.TARGET) return `${progress ?? ''}`;
  if (data) return `${data}层`;
  const amount = [dmg, damage, score].find(isGiven);
  return isGiven(amount) ? inUnits(amount) : '';
}

export function playerOf(record: RankingRecord): RankedPlayer {
  const { type, uv, userId = '', name, userName, xChapter = '', head, stage, logo, petId } = record;
  if (uv) {
    const value = type === RankType.CHAPTER ? `${xChapter}` : inUnits(uv.power);
    return {
      userId: uv.userId,
      name: uv.nickName,
      head: uv.head,
      stage: uv.stage,
      logo: uv.logo,
      petId: uv.petId,
      value,
    };
  }
  const shownId = type === RankType.ANONYMOUS ? '' : userId;
  return { userId: shownId, name: name || userName || '', head, stage, logo, petId, value: resultOf(record) };
}

/** A feature's ranking for the ladder's window: what `Persion_Rank` carries. */
export interface LentRanking {
  readonly voList: readonly RankingRecord[];
  readonly myRanking: number;
  readonly myChapter?: string;
}
