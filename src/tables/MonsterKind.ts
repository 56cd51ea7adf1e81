import { MonsterAiType } from './MonsterAiType';

/** What the `monsterType` of a monster may be. */
export const MonsterKind = {
  COMMON: 1,
  BOSS: 2,
  COMMONBOSS: 3,
  ELITE: 4,
  BAGUABOSS: 5,
  WORLDBOSS: 6,
  ZHUANSHENG: 7,
  HORSEBOSS: 8,
  /** An escort cart. */
  BIAOCHE: 9,
  shouWangMijing: 11,
  WEALBOSS: 12,
  UNREALROLE: 15,
  AIRSHIP: 17,

  /** The behaviours of those who never act. */
  cannotActType: new Set([MonsterAiType.MUZHUANG, MonsterAiType.HUODONG]) as ReadonlySet<number>,
} as const;
