const REALMS = ['炼气', '筑基', '金丹', '元婴', '化神', '炼虚', '合体', '大乘', '真仙', '天仙', '玄仙'];
const STEPS = ['初期', '中期', '后期'];
const LEVELS_PER_STAGE = 5;
const HIGHEST_LEVEL = 200;

/** The stages of the way to immortality: each realm has three. */
export const roleGrade = REALMS.flatMap((realm, realmIndex) =>
  STEPS.map((step, stepIndex) => {
    const grade = realmIndex * STEPS.length + stepIndex + 1;
    const gradeName = `${realm}${step}`;
    const level = grade > 1 ? LEVELS_PER_STAGE * grade : 1;
    const gradeAttribute = `gongJi,${6 * grade}|fangYu,${4 * grade}|hpMax,${60 * grade}|minJie,${2 * grade}`;
    return {
      grade,
      gradeName,
      level,
      gradeAttribute,
      name: grade,
      display1: realmIndex + 1,
      display2: stepIndex + 1,
      skipFight: 5,
    };
  }),
);

/** The pictures that name a realm and its step. */
export const realmPictures = Object.entries({ img_Lv: REALMS, img_qi: STEPS }).flatMap(([name, texts]) =>
  texts.map((text, index) => {
    return { name: `res/icon/realm/${name}${index + 1}.png`, kind: 'caption' as const, states: 1, text };
  }),
);

/** The experience that each level needs. */
export const roleLevUp = Array.from({ length: HIGHEST_LEVEL }, (_, index) => {
  return { level: index + 1, exp: Math.round(100 * 1.08 ** index) * 10 };
});

/** How many consumables of a kind one role may take. */
export const expDrugNumber = [
  { type: 32, number: 999 },
  { type: 40, number: 50 },
  { type: 55, number: 20 },
];
