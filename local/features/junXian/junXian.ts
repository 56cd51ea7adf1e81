import type { Feature } from '#local/Feature';

const RANKS = ['伍长', '什长', '百夫长', '都尉', '校尉'];

/** Merit, and the military ranks that it brings. */
export const junXian: Feature = {
  tables: {
    junXianBase: [
      {
        rankingAtt: 'gongJiPer,1500|gongJiPer,1000|gongJiPer,500',
        rankingName: '1,大元帅|2,大将军|3,上将军',
        lvAtt: 'gongJiPer,500',
        props: 240009,
      },
    ],
    junXianLvUp: Array.from({ length: 2 * RANKS.length }, (_, index) => {
      return { level: index + 1, exp: 100 * index, Jatt: `gongJi,${30 * (index + 1)}|hpMax,${300 * (index + 1)}` };
    }),
    junXianName: RANKS.map((name, index) => ({ id: index + 1, level: `${2 * index + 1},${2 * index + 2}`, name })),
  },
};
