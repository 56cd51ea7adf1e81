/*
 * Runs a sign-in round of seven days that starts again each week, with a paid extra on top of each
 * day's base reward. The purchase and the days taken are kept in a store part named after the
 * week, so a new week starts with neither. The state of a day is worked out from that record and
 * today's place in the week, and the list, the red point and the claim all use it.
 */
import { MoneyType } from '#data/bag/MoneyType';
import type { Feature } from '#local/Feature';
import { listOf, money } from '#local/goods';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';

const PRICE = 30;
const MAKE_UP = 20;
const Day = { today: 0, signed: 1, allTaken: 2, missed: 3, ahead: 4 };

const DAYS = ['230102,20', '240002,20000', '230201,10', '230103,2', '230205,5', '230202,3', '240004,100'].map(
  (base, index) => {
    // For the fourth day, index 3, condParm is 4 and extra is 250 of item 240004 and 60 of item
    // 230102.
    return {
      id: 330301 + index,
      condParm: index + 1,
      base,
      extra: `240004,${100 + 50 * index}|230102,${30 + 10 * index}`,
    };
  },
);

/** A grown role is on its fourth day, and has missed the third. */
function blessingOf(player: Player) {
  const { isGrown, firstDay } = player.role;
  // A grown role on its first day has sinceStart 3, so week is 0 and today is index 3. Its
  // starting record covers indexes 0 and 1, which leaves index 2 as missed.
  const sinceStart = player.clock.day - firstDay + (isGrown ? 3 : 0);
  const week = Math.floor(sinceStart / DAYS.length);
  const taken = isGrown && !week ? [Day.allTaken, Day.signed] : [];
  return {
    today: sinceStart % DAYS.length,
    kept: player.store.part(`toadBlessing${week}`, () => ({ isBuy: 0, taken })),
  };
}

/**
 * A stored state wins over the calendar. Only days without one are judged by their place before,
 * on or after today.
 */
function stateOf(player: Player, index: number): number {
  const { today, kept } = blessingOf(player);
  if (index === today) return kept.taken[index] ?? Day.today;
  return kept.taken[index] ?? (index < today ? Day.missed : Day.ahead);
}

/**
 * A signed day waits again once the extra is bought, because its extra part is still due.
 */
const waits = (player: Player, state: number) =>
  state === Day.today || (state === Day.signed && !!blessingOf(player).kept.isBuy);

/** The toad's blessing, week after week. */
export const toadBlessing: Feature = {
  tables: {
    allRecharge: DAYS.map(({ id }) => ({
      id,
      name: '超级福利',
      rmb: PRICE,
      type: RechargeType.TOAD_BLESS,
      name0: '金蟾赐福',
    })),
  },
  pictures: [
    { name: 'welfareAct/jcsf.png', kind: 'caption', text: '金蟾赐福' },
    { name: 'welfareAct/btnBack.png', kind: 'back', width: 62, height: 62, states: 3 },
    { name: 'welfareAct/img_bottom.png', kind: 'dark', width: 720, height: 110 },
    { name: 'res/bg/bgToadBlessing.jpg', place: 'lake', time: 'dusk', width: 720, height: 1560 },
    { name: 'toadBlessing/img_toad.png', shape: 'frog-prince', material: 'gold' },
    { name: 'toadBlessing/title.png', kind: 'fire', text: '金蟾赐福' },
    { name: 'toadBlessing/lblfanli.png', kind: 'ribbon', text: '签到七日 十倍返利' },
    { name: 'toadBlessing/img_panelBg.png', kind: 'inset' },
    { name: 'toadBlessing/iconBuqian.png', kind: 'redBadge', text: '补' },
  ],
  redPoints: {
    nodes: [{ id: 2800, parent: 28 }],
    lit: player => [DAYS.some((_, index) => waits(player, stateOf(player, index))) && 2800],
  },

  offers: {
    [RechargeType.TOAD_BLESS]: {
      // The record is the week's own, so the purchase is refused only within the same week.
      price: player => (blessingOf(player).kept.isBuy ? player.refuse('已经购买过了') : PRICE),
      grant: player => void (blessingOf(player).kept.isBuy = 1),
    },
  },
  answers: {
    BlessMain_S(player) {
      const { today, kept } = blessingOf(player);
      const vos = DAYS.map(({ id, condParm, base, extra }, index) => {
        return {
          id,
          condParm,
          propRew1: listOf(base),
          propRew2: listOf(extra),
          payMunCsm: MAKE_UP,
          statue: stateOf(player, index),
        };
      });
      // The rest of today plus the full days left in the week. At index 3 that adds three days.
      const time = player.clock.secondsUntil(player.clock.endOfDay()) + (DAYS.length - 1 - today) * 86_400;
      player.send('BlessMain_C', { vos, isBuy: kept.isBuy, price: PRICE, time });
    },

    BlessGet_S(player, { id }) {
      const { base, extra, condParm } = DAYS.find(day => day.id === id) ?? player.refuse('奖励不存在');
      const { kept } = blessingOf(player);
      const state = stateOf(player, condParm - 1);
      // A missed day can be made up for diamonds. Days ahead and days fully taken end in the
      // refusal.
      if (state === Day.missed) player.pay(money(MoneyType.diamonds, MAKE_UP));
      else if (!waits(player, state)) player.refuse('没有可以领取的奖励');
      // A signed day has had its base already, so a later visit after the purchase brings only the
      // extra.
      if (state !== Day.signed) player.grant(base);
      if (kept.isBuy) player.grant(extra);
      const statue = (kept.taken[condParm - 1] = kept.isBuy ? Day.allTaken : Day.signed);
      player.send('BlessGet_C', { id, condParm, statue });
    },
  },
};
