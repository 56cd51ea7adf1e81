/*
 * Sells each tier once and releases its rewards day by day. A purchase only records the day in
 * `boughtOn`; no goods change hands until the player claims them. `stateOf` works out from that
 * day and the set of claimed rewards what is open, and the offer message, the red point and the
 * claim all ask it, so they agree. A claim that brings the upgrade item uses it at once to promote
 * the hero.
 */
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RewardState } from '#ui/rewards/RewardState';
import { addHero, rosterOf } from '../pets/roster';
import { artwork } from './artwork';
import { HERO, TIERS, upgradeItem } from './tiers';
import { skillVideo } from './video';

const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;

/** On which day each tier was bought, and the day rewards that have been claimed. */
const purchasesOf = ({ store }: Player) =>
  store.part('firstRecharge', () => ({ boughtOn: new Map<number, number>(), claimed: new Set<number>() }));

/**
 * One entry per tier and day. The `uid` is the tier's id with the day as last digit, 91002 for day
 * 2 of 9100, which stays unique only while a tier has fewer than ten days.
 */
const DAYS = TIERS.flatMap(({ row: { giftPackId: id }, days }) =>
  days.map((goods, place) => ({ id, day: place + 1, uid: 10 * id + place + 1, goods })),
);

function stateOf(player: Player, { id, day, uid }: (typeof DAYS)[number]): number {
  const { boughtOn, claimed } = purchasesOf(player);
  // Comes first, because by its day alone a claimed reward would still count as claimable.
  if (claimed.has(uid)) return CLAIMED;
  // The day of purchase counts as day 1: bought on day 20, the second reward opens on day 21.
  // Missed days stay open. A tier not bought gives minus infinity and so remains locked.
  return player.clock.day - (boughtOn.get(id) ?? Number.POSITIVE_INFINITY) + 1 >= day ? CLAIMABLE : LOCKED;
}

function tellOffer(player: Player): void {
  const RechargeVO = TIERS.map(({ row: { giftPackId: id, name, rmb } }) => {
    const reward = DAYS.filter(one => one.id === id).map(one => {
      return { uid: one.uid, day: one.day, reward: listOf(one.goods), state: stateOf(player, one) };
    });
    // The plus turns the answer into 1 for bought and 0 for not.
    return { id, name, rmb, reward, state: +purchasesOf(player).boughtOn.has(id) };
  });
  player.send('FirstRechargeMain_C', { RechargeVO });
}

function priceOf(player: Player, id: number): number {
  const { boughtOn } = purchasesOf(player);
  // `refuse` never returns, so below this line the tier is known.
  const { row } = TIERS.find(tier => tier.row.giftPackId === id) ?? player.refuse('商品不存在');
  if (boughtOn.has(id)) player.refuse('已达到购买上限');
  // Only a tier with `unlock` needs another first: 9102 asks for 9101, while the other two can be
  // bought in any order.
  return row.unlock && !boughtOn.has(row.unlock) ? player.refuse('请先购买上一档') : row.rmb;
}

/** The hero keeps his level and his place. Who has given him up gets the better one anew. */
function upgradeHero(player: Player): void {
  const { heroes, had } = rosterOf(player);
  const place = heroes.findIndex(({ tid }) => tid === HERO.before);
  // Giving a new `tid` to a copy of the entry in the same slot keeps everything else about the
  // hero.
  if (place < 0) addHero(player, HERO.after);
  else heroes[place] = { ...heroes[place]!, tid: HERO.after };
  // The replaced entry never went through `addHero`, so the new hero has to be noted here.
  had.add(HERO.after);
}

/** Three tiers that can be bought once, and pay over three days. */
export const firstRecharge: Feature = {
  ...artwork,
  tables: {
    firstRecharge: TIERS.map(({ row }) => row),
    virtualItem: [upgradeItem],
    allRecharge: TIERS.map(({ row: { giftPackId: id, rmb }, title: name }) => {
      // The tier's id serves as the id of the purchase and comes back as `typeId` in `offers`.
      return { id, type: RechargeType.FIRST_PAY, rmb, name, name0: '首充' };
    }),
  },
  files: { 'res/ui/firstRecharge/video.json': skillVideo },
  redPoints: { nodes: [], lit: player => [DAYS.some(day => stateOf(player, day) === CLAIMABLE) && RedID.v18] },
  offers: {
    [RechargeType.FIRST_PAY]: {
      // Refuses an unknown, repeated or still barred tier before a price is named.
      price: (player, { typeId }) => priceOf(player, typeId),
      grant: (player, { typeId }) => purchasesOf(player).boughtOn.set(typeId, player.clock.day),
    },
  },
  situations: {
    firstRechargePushed: { about: 'The first recharge comes up unasked', push: tellOffer },
    firstRechargeBought: {
      about: 'All tiers were bought yesterday, and the rewards of that day claimed',
      window: FunctionUIConst.UI_RECHARGE_FIRST,
      arrange(player) {
        const { boughtOn, claimed } = purchasesOf(player);
        for (const { id, uid } of DAYS.filter(({ day }) => day === 1)) {
          // Yesterday's purchase makes today day 2, so the second rewards are open and the third
          // are not. Writing the day directly passes over the checks in `priceOf`.
          boughtOn.set(id, player.clock.day - 1);
          claimed.add(uid);
        }
      },
    },
  },
  answers: {
    FirstRechargeMain_S: tellOffer,

    FirstRechargeGet_S(player, { uid }) {
      // Checks the state anew instead of relying on the client. An unknown, locked or already
      // claimed `uid` all find nothing.
      const reward = DAYS.find(one => one.uid === uid && stateOf(player, one) === CLAIMABLE);
      if (!reward) return player.refuse('没有可以领取的奖励');
      // Noted before the payment, so that a second request for the same reward is refused.
      purchasesOf(player).claimed.add(uid);
      player.grant(reward.goods);
      // Must follow the grant, which is what puts the item into the bag. Claims without it find
      // nothing to take and leave the heroes alone.
      if (bagOf(player).take(upgradeItem.id)) upgradeHero(player);
      player.send('FirstRechargeGet_C', { id: reward.id, day: reward.day, uid });
    },
  },
};
