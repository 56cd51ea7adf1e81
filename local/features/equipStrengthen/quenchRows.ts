export const IRON = 230201;
const STAR_SAND = 230202;

const LEVELS_A_STAGE = 5;
export const BEST_STAGE = 10;
export const BEST_LEVEL = LEVELS_A_STAGE * (BEST_STAGE + 1);

/** What it takes to quench a slot, and what it gives. */
export const equipQuenchLv = Array.from({ length: BEST_LEVEL + 1 }, (_, level) => ({
  quenchLeve: level,
  itemId: level < BEST_LEVEL ? `${IRON},${2 + level}` : '',
  itemId2: 1000 * (level + 1),
  attr: `gongJi,${3 * level}|fangYu,${2 * level}|hpMax,${30 * level}`,
}));

/** The same for the stages. Each but the first has a resonance. */
export const equipQuenchGrade = Array.from({ length: BEST_STAGE + 1 }, (_, stage) => ({
  quenchGrade: stage,
  quenchLeve: LEVELS_A_STAGE * (stage + 1),
  upConsume: stage < BEST_STAGE ? `${STAR_SAND},${5 * (stage + 1)}` : '',
  itemId2: 20000 * (stage + 1),
  gradeAttribute2: 300 * stage,
  gradeAttribute: stage ? `${stage % 2 ? 'gongJiPer' : 'hpMaxPer'},${100 * stage}` : '',
}));
