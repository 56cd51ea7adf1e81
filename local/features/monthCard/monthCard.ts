import type { Feature } from '#local/Feature';
import { RechargeType } from '#tables/Enumerations';
import { cardAnswers, cardOffer, cardsOf, giveCard } from './cards';

const PRICES = { 2: 30, 3: 98, 5: 18, 6: 18, 7: 30, 8: 108 };

/** What a card's text says after its rewards. */
const BENEFITS: Readonly<Record<string, string>> = {
  5: '<br/>每日狩猎次数+2<br/>特制猎刀：结算时兽肉产量提升100%<br/>特制诱饵：高级猎物出现几率+50%',
  6: '<br/>免费派遣寻脉宗师，可开采{2}<br/>赤铜矿与矿晶产量提升100%',
};

/** The privilege cards. */
export const monthCard: Feature = {
  tables: {
    privilege: Object.entries(PRICES).map(([type, rmb]) => {
      const rewards = {
        openRew: `240003,${10 * rmb}`,
        everydayRew: '240004,50',
        text2: `立即获得{0}<br/>每日领取{1}${BENEFITS[type] ?? ''}`,
      };
      return { type: Number(type), id: 6000 + Number(type), rmb, ...rewards };
    }),
  },
  entrance: player => ({ privilegeCardIds: cardsOf(player) }),
  offers: { [RechargeType.PRIVILEGE_CARD]: cardOffer },
  answers: cardAnswers,
  situations: {
    cardsOwned: {
      about: 'All privilege cards',
      arrange(player) {
        for (const type of [3, 5, 6, 7]) giveCard(player, type);
      },
    },
  },
};
