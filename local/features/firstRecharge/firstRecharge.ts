import type { Feature } from '#local/Feature';

/** The first recharge. */
export const firstRecharge: Feature = {
  tables: {
    firstRecharge: [
      { giftPackId: 9100, order: 1, rmb: 6, propId: 230206, name: '青衫磊落', showResId: '1021000,1' },
      { giftPackId: 9101, order: 2, rmb: 30, propId: 230204, name: '青鸾', showResId: '1002,2' },
    ],
  },
};
