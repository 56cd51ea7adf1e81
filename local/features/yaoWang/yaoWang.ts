/*
 * Keeps a ladder of kings that are fought in order, and lets the strongest beaten one be swept for
 * a daily reward. A single stored number, beaten, drives it all: it is the index of the next king
 * to fight and the barrierId of the one that can be swept. Sweeps are counted separately for the
 * day, and cost a price that depends on how many were used. Both paths tell the player the new
 * counts once they have changed them.
 */
import { attemptPrices, priceOfAttempt } from '#data/bag/attemptPrices';
import { MoneyType } from '#data/bag/MoneyType';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import type { FrameRequest } from '#local/art/request';
import type { Feature, Situation } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import { money } from '#local/goods';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { LOOKS } from '../monsters/monsterBodies';
import { monster } from '../monsters/monsterRows';
import { powerAt } from '../monsters/variantOf';
import { hasCard, hasMonthCard } from '../monthCard/cards';
import { HALL } from '../tiaoZhan/modes';

const FUNCTION = FunctionConst.FUNCTION_YAO_WANG;
const STAGE_MAP = 201_006;
/**
 * These fields are spread into each king's row, and their values are also handed to attemptPrices
 * by position. Reordering the keys would therefore change the arguments.
 */
const PRICES = { cleanUseUp: '1,0|2,20|3,50', extraCleanUseUp: '4,80', extraCleanUseUp2: '4,80|5,120' };

/** The lords of the lands, then the four evils. */
const kings = monster.filter(({ id }) => id > 2000);

/**
 * Rows must stay in barrierId order without gaps, because the fight looks up index beaten and the
 * sweep index barrierId - 1. The third king has barrier 3 and grade 3, and its sweep gives
 * 230102,16 and 230204,4.
 */
const tiaoZhanYaoWang = kings.map(({ id, resourceId }, place) => ({
  barrierId: place + 1,
  grade: place + 1,
  resourceId,
  monsterId: id,
  power: powerAt(13_000, 1.29, place),
  sceneId: STAGE_MAP,
  condition: 15,
  fightReward: `240004,${50 + 10 * place}|230102,${20 + 5 * place}|230204,${5 + place}`,
  cleanReward: `230102,${10 + 3 * place}|230204,${2 + place}`,
  ...PRICES,
}));

/**
 * Progress lives in the lasting store, while the sweeps below belong to the day. A grown role
 * starts with the first king beaten, so it has something to sweep.
 */
const ladderOf = (player: Player) => player.store.part('demonKings', () => ({ beaten: player.role.isGrown ? 1 : 0 }));
const sweepsOf = (player: Player) => player.today.part('kingSweeps', () => ({ used: 0 }));

/**
 * Three sweeps, plus one for each of the two cards, so between three and five.
 */
const sweepsADay = (player: Player) =>
  3 + Number(hasMonthCard(player)) + Number(hasCard(player, PrivilegeCardConfig.LIFE));
/**
 * The used sweeps are stored and the allowance is worked out anew at each call, so a card gained
 * during the day adds its sweep at once.
 */
const sweepsLeft = (player: Player) => sweepsADay(player) - sweepsOf(player).used;

function tellState(player: Player): void {
  const counts = { cleanNum: sweepsLeft(player), allCleanNum: sweepsADay(player) };
  player.send('ChallengeDemonKingMain_C', { barrierId: ladderOf(player).beaten, ...counts });
}

const situation = (about: string, arrange: Situation['arrange']) => ({
  about,
  window: FunctionUIConst.UI_YAO_WANG,
  arrange,
});

/** The ladder of demon kings. */
export const yaoWang: Feature = {
  tables: { tiaoZhanYaoWang },
  keys: { tiaoZhanYaoWang: ['barrierId'] },
  texts: {
    7050201:
      '1.群雄须依次挑战，境界达到后方可挑战下一位。<br/>2.首次战胜可得挑战奖励，已战胜的最强一位可以扫荡。<br/>3.每日首次扫荡免费，之后消耗仙玉；特权卡可增加扫荡次数。',
  },
  pictures: [
    { name: 'yaoWang/img_title.png', kind: 'title', text: '挑战群雄' },
    {
      name: 'yaoWang/img_banner.png',
      place: 'peaks',
      time: 'dusk',
      text: '群雄割据\n逐一击破 日日可扫荡',
      shape: 'crossed-swords',
      material: 'steel',
    },
    ...kings.map(
      ({ resourceId, name }): FrameRequest => ({
        name: `res/icon/yaoWang/img_head${resourceId}.png`,
        kind: 'portrait',
        body: LOOKS[name],
      }),
    ),
  ],
  redPoints: {
    nodes: [{ id: RedID.v80002, parent: 8 }],
    // Lit only until the first sweep of the day, even if further ones remain.
    lit: player => [ladderOf(player).beaten > 0 && !sweepsOf(player).used && RedID.v80002],
  },
  hubCounters: { [FUNCTION]: { hub: HALL, data: player => [sweepsLeft(player)] } },

  situations: {
    yaoWangFresh: situation('No demon king is beaten', player => void (ladderOf(player).beaten = 0)),
    yaoWangSpent: situation('No sweeps left', player => void (sweepsOf(player).used = sweepsADay(player))),
    yaoWangDone: situation('All demon kings are beaten', player => {
      ladderOf(player).beaten = kings.length;
      // Raises the role's stage to the last king's grade, but never lowers a role that is already
      // higher.
      player.role.stage = Math.max(player.role.stage, kings.length);
    }),
  },

  fights: {
    [FUNCTION]: (player, { uid }) => {
      // With two kings beaten, index 2 is the king with barrierId 3, the only one accepted. Once
      // all are beaten there is no row, and the fight is refused.
      const king = tiaoZhanYaoWang[ladderOf(player).beaten];
      if (!king || uid !== `${king.barrierId}`) return player.refuse('请先完成上一关挑战');
      // The grade is the lowest role stage that may fight this king.
      if (king.grade > player.role.stage) player.refuse('境界等级不足');
      return {
        opponents: monsterFighter(player, king.monsterId, king.power),
        rounds: king.condition,
        settle({ isWin }) {
          // Only a win moves the ladder, but the state is told after a defeat too.
          if (isWin) ladderOf(player).beaten = king.barrierId;
          tellState(player);
          return { rewards: isWin ? king.fightReward : [] };
        },
      };
    },
  },

  answers: {
    ChallengeDemonKingMain_S: tellState,

    ChallengeDemonKingClean_S(player, { barrierId }) {
      const king = tiaoZhanYaoWang[barrierId - 1];
      // Only the latest king beaten can be swept. With none beaten, a barrierId of 0 would equal
      // the count, but it finds no row and is refused as well.
      if (!king || barrierId !== ladderOf(player).beaten) return player.refuse('该关卡不可扫荡');
      if (sweepsLeft(player) <= 0) player.refuse('今日次数已用完');
      // The price is for the sweep about to be made, so it is read before the count goes up: after
      // two used sweeps it is that of attempt 3.
      const price = priceOfAttempt(attemptPrices(...Object.values(PRICES)), sweepsOf(player).used + 1);
      player.pay(money(MoneyType.diamonds, price));
      sweepsOf(player).used++;
      const rewardList = player.grant(king.cleanReward);
      player.send('ChallengeDemonKingClean_C', { barrierId, cleanNum: sweepsLeft(player), rewardList });
    },
  },
};
