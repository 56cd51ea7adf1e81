/** How monsters behave. */
export const MonsterAiType = {
  /** A stake to practise on. */
  MUZHUANG: 0,
  /** Attacks by itself. */
  ZHUDONG: 1,
  /** Only strikes back. */
  BEIDONG: 2,
  /** A guard. */
  SHOUWEI: 3,
  /** Belongs to an activity. */
  HUODONG: 4,
  /** On the own side, and on the other. */
  YOUFANG: 5,
  DIFANG: 6,
} as const;
