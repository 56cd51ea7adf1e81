import type { Feature } from '#local/Feature';

const NAMES = ['暴雨梨花', '连珠弩', '金钱镖', '追魂索', '吹箭', '袖里剑', '无相针'];
const QUALITIES = ['凡品', '良品', '上品', '极品', '仙品'];

/** Hidden weapons for both hands. */
export const anQi: Feature = {
  tables: {
    anQiType: NAMES.map((name, index) => {
      return {
        id: 1101 + index,
        type: 1,
        quality: 1 + (index % 5),
        subType: index + 1,
        name,
        activeSkills: 1,
        passiveSkills: '2',
        skillsUp: 5,
      };
    }),
    anQiQuality: QUALITIES.map((qualityText, index) => {
      return { type: 1, quality: index + 1, qualityText, fightAtt: `gongJi,${100 * (index + 1)}`, fightAttUp: 500 };
    }),
    anQiLv: [1, 2, 3].map(lv => ({ lv, propstring: lv < 3 ? `230201,${lv}` : '', upAtt: 100 * lv })),
    anQiBox: [{ box: 1, csm: 50 }],
    anQiBackpack: [{ gridNumber: 1, csm: 0 }],
    anQiActiveSkills: [{ id: 1, desc: '出手后掷出暗器，造成攻击30%的伤害' }],
    anQiPassiveSkills: [{ id: 2, desc: '暴击提升2%' }],
  },
};
