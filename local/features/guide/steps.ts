/** The numbers under which controls register as targets of guides. */
export const Control = {
  dig: 1,
  wear: 5,
  takeApart: 7,
  task: 8,
  chat: 81,
  stone: 56,
  autoDig: 15,
  stopAtStronger: 60,
  startAutoDig: 16,
  adventure: 11,
  fightStage: 12,
  realm: 55,
  talents: 65,
  firstTalent: 66,
  treasureTalent: 505,
  firstAssistTalent: 507,
  secondAssistTalent: 508,
  mount: 13,
  feedMount: 14,
  heroes: 37,
  recruitTab: 39,
  recruit: 40,
  firstHero: 53,
  lead: 38,
  quenching: 75,
  quench: 76,
  challenges: 27,
  demonKings: 28,
  fightKing: 29,
  contests: 10,
  duels: 73,
  rivals: 54,
  fightRival: 58,
  treasures: 41,
  summoning: 42,
  summon: 43,
  arts: 71,
  artsTab: 50,
  drawing: 51,
  drawArt: 52,
  armour: 102,
  forge: 103,
  wearArmour: 104,
  nextArmour: 105,
} as const;

/** Where a step's text stands. */
export const Side = { above: 0, aboveRight: 1, right: 2, belowRight: 3, below: 4, belowLeft: 5, left: 6, aboveLeft: 7 };

/** A control to point at, what is said of it, and further columns of "guideStep". */
export type Step = readonly [control: keyof typeof Control, text: string, more?: object];

/** A row of "guide" with its steps in place of their numbers. */
export interface Guide {
  readonly id: number;
  readonly parameter?: number;
  readonly steps: readonly Step[];
  readonly [column: string]: unknown;
}

/** The tables "guide" and "guideStep". A step's number begins with that of its guide. */
export function guideTables(guides: readonly Guide[]) {
  const stepsOf = ({ id, steps }: Guide) =>
    steps.map(([name, text, more], index) => {
      return { step: 100 * id + index + 1, control: Control[name], direction: Side.above, text, ...more };
    });
  const numbersOf = (guide: Guide) => stepsOf(guide).map(({ step }) => step);
  return {
    guide: guides.map(guide => ({ ...guide, steps: numbersOf(guide).join() })),
    guideStep: guides.flatMap(stepsOf),
  };
}
