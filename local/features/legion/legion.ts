import type { Feature } from '#local/Feature';

/** Guilds and their trial. */
export const legion: Feature = {
  tables: {
    xianMengBase: [
      {
        createConsume: 500,
        renameConsume: 200,
        nameText: '请输入帮派名称',
        noticeText: '同道相聚，共赴仙途。',
        declarationText: '广纳贤才，来者皆是道友。',
      },
    ],
    xianMengLvUp: [1, 2, 3, 4, 5].map(level => ({
      level,
      exp: level < 5 ? 1000 * level : 0,
      legionMember: 6 + 2 * level,
    })),
    xianMengPosition: [1, 1, 2, 99].map((contributionMember, index) => ({
      legionPosition: index + 1,
      contributionMember,
    })),
    xianMengFlag: [1, 2, 3].map(id => ({ id, resId: id, unlockConditionText: `帮派${id}级解锁` })),
    xmShiLianBase: [{ challengeRew: '240008,50', fightRound: 10 }],
    xmShiLianChallenge: [{ barrierId: 1, bvCondition: 10 }],
    xmShiLianChieveRew: [{ id: 1, damage: 10000, achieveRew: '240008,100' }],
  },
};
