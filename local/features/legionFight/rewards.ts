/*
 * Pays out what a guild war brings a player: rewards for rank, goals claimed step by step, and
 * daily gifts. Rank and goals are worked out from the war state behind warOf, while the gifts come
 * from the GIFTS rows and are counted by a PackList. The kind of a gift decides its way in: money
 * through the recharge offer, video through the ad, free and diamond gifts through the direct
 * request. The checks rely on player.refuse not returning, since the code after them goes straight
 * on to pay.
 */
import { numbersOf } from '#core/resources/rows';
import type { Answers, Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { GiftKind, Phase, Side } from '#modules/legionFight/warRules';
import { ADType, RechargeType } from '#tables/Enumerations';
import { STATES } from '../legion/duties';
import { matesOf } from '../legion/guilds';
import { guildRanking, playerRanking, warOf } from './war';
import { GIFTS, MERIT, RANK_REWARDS, WAR_TOKEN } from './warRows';

/**
 * Ids are places counted from 1, and the merit grows with them: the third goal pays 90, the fifth
 * 150. Moving a need within the array therefore changes its id and its reward.
 */
const goalsOf = (name: string, needs: readonly number[], counts: (player: Player) => number) =>
  new TaskList(
    name,
    needs.map((need, index) => ({
      id: index + 1,
      need,
      counts,
      reward: `${MERIT},${30 * (index + 1)}|${WAR_TOKEN},1|230102,10`,
    })),
  );

const ownGoals = goalsOf('warOwnGoals', [1, 3, 5, 10, 20], player => warOf(player).sorties);
const guildGoals = goalsOf(
  'warGuildGoals',
  [10, 20, 30, 50, 80],
  player => warOf(player).sorties + 2 * matesOf(player).length,
);
export const goalsFor = (side: number) => (side === Side.PERSON ? ownGoals : guildGoals);

export const gifts = new PackList(
  'warGifts',
  GIFTS.map(gift => ({
    ...gift,
    daily: true,
    price: gift.type === GiftKind.DIAMONDS ? `240004,${gift.rmb}` : undefined,
  })),
);
/**
 * Looked up while the module loads, so GIFTS must keep a VIDEO row, or reading its id throws.
 */
const VIDEO_GIFT = GIFTS.find(({ type }) => type === GiftKind.VIDEO)!.id;

/** The place of a side, and what it earns once the attacks are over. */
export function rankRewardOf(player: Player, side: number) {
  const { phase, claimed } = warOf(player);
  const { rank, score } = (side === Side.PERSON ? playerRanking : guildRanking)(player);
  // The first row whose upper end reaches the rank wins, so the rows must run from best to worst:
  // rank 7 passes 1, 2 and 3 and stops at '4,10'. Rank 0 or one beyond 100 finds no row, which
  // leaves the state open and the reward empty.
  const row = rank ? RANK_REWARDS.find(({ ranking }) => rank <= numbersOf(ranking).at(-1)!) : undefined;
  const state = claimed.has(side) ? 'claimed' : row && phase === Phase.REWARD ? 'done' : 'open';
  return { rank, score, state: STATES[state], reward: (side === Side.PERSON ? row?.prop : row?.prop2) ?? '' };
}

/**
 * Holds a gift to its own channel: the id of a MONEY gift in a direct request is refused here
 * instead of being handed over.
 */
function giftOfKind(player: Player, id: number, ...kinds: number[]) {
  const gift = gifts.onSale(player, id);
  return kinds.includes(gift.type) ? gift : player.refuse('商品不存在');
}

const handOver = (player: Player, id: number) =>
  player.send('LegionFightGiftBuy_C', { id, reward: gifts.buy(player, id).given });

export const giftKinds: Pick<Feature, 'offers' | 'ads'> = {
  offers: {
    [RechargeType.LEGION_FIGHT]: {
      price: (player, { typeId }) => giftOfKind(player, typeId, GiftKind.MONEY).rmb,
      grant: (player, { typeId }) => gifts.buy(player, typeId),
    },
  },
  ads: {
    [ADType.AD_LEGION_FIGHT]: {
      mayWatch: player => gifts.of(player).some(({ id, left }) => id === VIDEO_GIFT && left > 0),
      grant: player => handOver(player, VIDEO_GIFT),
    },
  },
};

export const rewardAnswers: Answers = {
  LegionFightScoreGift_S(player, { type }) {
    const { rank, score, state } = rankRewardOf(player, type);
    player.send('LegionFightScoreGift_C', { type, rank, score, state });
  },

  LegionFightScoreGiftGet_S(player, { type }) {
    const { state, reward } = rankRewardOf(player, type);
    if (state !== STATES.done) player.refuse('没有可以领取的奖励');
    // Marked in the war state that rankRewardOf reads, so a repeated request finds the side
    // claimed and is refused.
    warOf(player).claimed.add(type);
    player.send('LegionFightScoreGiftGet_C', { type, reward: player.grant(reward) });
  },

  LegionFightSuccess_S(player, { type }) {
    const list = goalsFor(type)
      .of(player)
      .map(({ id, progress, need, reward, state }) => ({
        type,
        id,
        count: progress,
        max: need,
        reward: listOf(reward),
        state: STATES[state],
      }));
    player.send('LegionFightSuccess_C', { type, list });
  },

  LegionFightSuccessGet_S(player, { type, id }) {
    goalsFor(type).claim(player, id);
    player.send('LegionFightSuccessGet_C', { type, id });
  },

  LegionFightGift_S(player) {
    const list = gifts.of(player).map(({ id, name, type, rmb, quota, bought, goods }) => ({
      id,
      name,
      type,
      rmb,
      num: quota,
      hasBuy: bought,
      reward: listOf(goods),
    }));
    player.send('LegionFightGift_C', { list });
  },

  LegionFightGiftBuy_S: (player, { id }) =>
    handOver(player, giftOfKind(player, id, GiftKind.FREE, GiftKind.DIAMONDS).id),
};
