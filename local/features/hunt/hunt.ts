/*
 * Answers the client's hunting messages and supplies the tables, red points and test situations
 * around them. A challenge starts a Chase, the time and die messages feed it, the end message
 * turns it into an unclaimed prize, and only the claim costs an attempt and grants the goods. A
 * claim may also become the record, which a sweep pays out again without a game. The Hunter part
 * holds this state between messages, while the attempts used are counted in the player's daily
 * store.
 */
import { type AttemptPrice, attemptPrices, priceOfAttempt } from '#data/bag/attemptPrices';
import { MoneyType } from '#data/bag/MoneyType';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { prop } from '#local/art/props';
import type { Feature, Situation } from '#local/Feature';
import { type Given, money } from '#local/goods';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { hasCard, isCardRewardDue } from '../monthCard/cards';
import { isGiftWaiting } from '../shop/huntMarket';
import { supplies } from '../shop/supplies';
import { HALL } from '../tiaoZhan/modes';
import { huntingBlock, pictures } from './artwork';
import { Chase } from './Chase';
import {
  consumables,
  FUR,
  HORN,
  huntingAnimal,
  huntingBase,
  huntingBaseXy,
  huntingGameLevels,
  MEAT,
  malConfig,
  mallPage,
} from './grounds';

const FUNCTION = FunctionConst.FUNCTION_HUNTING;
const { HUNT } = PrivilegeCardConfig;
/**
 * Both this and LEFT_EARLY are 1 but belong to different messages: this one is a type in
 * HuntingDie_S, the other in HuntingEnd_S.
 */
const KILLED = 1;
const LEFT_EARLY = 1;
const FIRST_PREY = 3;

interface Hunter {
  barrierId: number;
  /** Attempts beyond those of the day. */
  extra: number;
  /** What a sweep pays, and what may take its place. */
  record: Given[];
  /**
   * The newest claim, kept so that it can replace the record on request. It is dropped when the
   * hunter moves to another ground.
   */
  lastClaim?: Given[];
  running?: Chase;
  /** The last game, and what it has brought until that is claimed. */
  over?: Chase;
  /**
   * Undefined means that there is nothing to show or claim. An empty list is a finished game
   * without kills: its result is still sent, but claiming it is refused.
   */
  unclaimed?: Given[];
}

/** A claim brings the role to the ground of its realm. */
const groundDue = ({ role }: Player) => huntingGameLevels.filter(({ grade }) => grade <= role.stage).at(-1)!.barrierId;

/**
 * The starting ground is taken from the role's stage when this part is first made. Later changes
 * of stage reach it only through a claim.
 */
export const hunterOf = (player: Player) =>
  player.store.part('hunt', (): Hunter => ({ barrierId: groundDue(player), extra: 0, record: [] }));
const attemptsOf = (player: Player) => player.today.part('huntAttempts', () => ({ used: 0 }));
const groundOf = (player: Player) => huntingGameLevels[hunterOf(player).barrierId - 1]!;

/**
 * One entry for each attempt of the day, so its length is also the daily allowance: four without
 * the card, six with it.
 */
function pricesOf(player: Player): AttemptPrice[] {
  const { cleanUseUp, extraCleanUseUp } = groundOf(player);
  return attemptPrices(cleanUseUp, hasCard(player, HUNT) ? extraCleanUseUp : '');
}

/**
 * Attempts of the day that are left, without the extra ones.
 */
const countOf = (player: Player) => pricesOf(player).length - attemptsOf(player).used;
/**
 * Looks up the price of the next attempt: after two used ones it is the third, at 20. Once the
 * day's attempts are gone the price is 0, because an extra attempt has been paid for with a horn.
 */
const priceOf = (player: Player) =>
  countOf(player) > 0 ? priceOfAttempt(pricesOf(player), attemptsOf(player).used + 1) : 0;
const attemptsLeft = (player: Player) => countOf(player) + hunterOf(player).extra;

/**
 * Only checks and takes nothing, so a challenge can use it as well as a claim. The callers rely on
 * refuse not returning.
 */
function checkAttempt(player: Player, barrierId: number): void {
  if (barrierId !== hunterOf(player).barrierId) player.refuse('该猎场不可狩猎');
  if (attemptsLeft(player) <= 0) player.refuse('今日次数已用完');
}

function spendAttempt(player: Player): void {
  // The price has to be paid before the count changes, since it depends on how many attempts are
  // used.
  player.pay(money(MoneyType.diamondFill, priceOf(player)));
  // The day's attempts go first, even those that cost diamonds; extra ones are touched only when
  // none of the day is left.
  if (countOf(player) > 0) attemptsOf(player).used++;
  else hunterOf(player).extra--;
}

const situation = (about: string, arrange: (player: Player) => unknown): Situation => ({
  about,
  window: FunctionUIConst.UI_HUNTING,
  arrange,
});

const sources = supplies([[HORN, 50]]);
const huntFor = (id: number) => ({
  uId: id,
  id,
  order: 1,
  text: '狩猎',
  text2: '前往',
  boundary: `2_${FunctionUIConst.UI_HUNTING}`,
  funcId: FUNCTION,
});

/** The hunt. A game is paid by the kills that the client reports, and takes its attempt at the claim. */
export const hunt: Feature = {
  tables: {
    huntingBase: [huntingBase],
    huntingAnimal,
    huntingBaseXy,
    huntingBlock,
    huntingGameLevels,
    consumables,
    mallPage,
    malConfig: [...malConfig, ...sources.malConfig],
    itemGet: [...sources.itemGet, huntFor(FUR), huntFor(MEAT)],
    buyNum: [{ fid: FUNCTION, num: 3, price: 50 }],
  },
  keys: { huntingBaseXy: ['uId'], huntingBlock: ['id', 'uId'], huntingGameLevels: ['barrierId'] },
  firstItems: [
    [HORN, 5],
    [FUR, 200],
    [MEAT, 300],
  ],
  texts: {
    7050701:
      '1.点击猎物即可放箭，猎物越珍稀，所需箭数越多，停留片刻便会逃走。<br/>2.结算后可重新挑战，领取奖励时才消耗次数。<br/>3.领取过的奖励会成为扫荡记录；境界提升后可进入新的猎场。',
    7050702: '离开将失去本次狩猎的奖励，是否离开？',
  },
  pictures,
  skeletons: { 'res/ui/huntGame/eff/hunt_gong.skel': () => prop('sparkles', 'light', { size: 90, habit: 'strike' }) },
  redPoints: {
    nodes: [
      { id: RedID.v80009, parent: 8 },
      { id: 800090, parent: RedID.v80009 },
      ...[800091, 800092, 800093, 800094].map(id => ({ id, parent: 800090 })),
    ],
    lit(player) {
      // Free means that the next attempt costs nothing. While a paid attempt of the day is next,
      // this stays dark even if the hunter holds extra ones.
      const isFree = attemptsLeft(player) > 0 && !priceOf(player);
      // With a record the free attempt lights one node, without it another.
      const free = hunterOf(player).record.length ? 800091 : 800092;
      return [isFree && free, isCardRewardDue(player, HUNT) && 800093, isGiftWaiting(player) && 800094];
    },
  },
  hubCounters: { [FUNCTION]: { hub: HALL, data: player => [attemptsLeft(player)] } },
  attempts: { [FUNCTION]: { add: (player, count) => (hunterOf(player).extra += count) } },

  situations: {
    huntRecord: situation(
      'A record to sweep',
      player => (hunterOf(player).record = stacksOf(`${FUR},12|${MEAT},45|232001,18`)),
    ),
    huntSpent: situation('No attempts left', player => (attemptsOf(player).used = pricesOf(player).length)),
    huntLake: situation('The second ground, which the next claim leaves', player => (hunterOf(player).barrierId = 2)),
  },

  answers: {
    HuntingMain_S(player) {
      const { barrierId, record, extra } = hunterOf(player);
      const buyTq = Number(hasCard(player, HUNT));
      player.send('HuntingMain_C', {
        barrierId,
        count: countOf(player),
        buyTq,
        props: record,
        canClear: Number(record.length > 0),
        propsNum: extra,
      });
    },

    HuntingChallenge_S(player, { barrierId }) {
      checkAttempt(player, barrierId);
      // The ground and the card are fixed for the whole game here; a card gained midway counts
      // from the next game.
      const running = new Chase(groundOf(player), player.chance, hasCard(player, HUNT));
      // Starting anew gives up a prize that has not been claimed. No attempt is spent, so a game
      // may be replayed until its prize is worth taking.
      Object.assign(hunterOf(player), { running, unclaimed: undefined });
      player.send('HuntingChallenge_C', { barrierId });
      player.send('HuntingRefresh_C', { vos: running.spawn(FIRST_PREY) });
    },

    HuntingTime_S(player) {
      const vos = hunterOf(player).running?.spawn();
      // Nothing is sent if no game is running or the scene is already full and no prey came.
      if (vos?.length) player.send('HuntingRefresh_C', { vos });
    },

    HuntingDie_S(player, { uid, type }) {
      hunterOf(player).running?.remove(uid, type === KILLED);
    },

    HuntingEnd_S(player, { type }) {
      const hunter = hunterOf(player);
      const { running } = hunter;
      // The game is closed before the type is looked at, so late reports of kills find no running
      // game and change nothing.
      hunter.running = undefined;
      if (type === LEFT_EARLY) return;
      // Without a running game the last result stays as it is and is sent again if still
      // unclaimed, so a repeated end message does no harm.
      if (running) Object.assign(hunter, { over: running, unclaimed: running.rewards });
      const { over, unclaimed: props, extra: propsNum } = hunter;
      if (over && props) player.send('HuntingResult_C', { props, escape: over.escaped, get: over.killed, propsNum });
    },

    HuntingGet_S(player) {
      const hunter = hunterOf(player);
      const rewards = hunter.unclaimed?.length ? hunter.unclaimed : player.refuse('没有可以领取的奖励');
      // Checked again although the challenge did so: sweeps in between may have used up the
      // attempts.
      checkAttempt(player, hunter.barrierId);
      spendAttempt(player);
      player.grant(rewards);
      // The first claim on a ground becomes the record by itself. Later ones wait in lastClaim
      // until the player asks for the exchange.
      Object.assign(hunter, {
        unclaimed: undefined,
        lastClaim: rewards,
        record: hunter.record.length ? hunter.record : rewards,
      });
      // Moves on by one ground at a time, however far the role has risen: from ground 1 with
      // ground 3 due, it takes two claims. The record is cleared, as it was won on the old ground.
      if (groundDue(player) > hunter.barrierId)
        Object.assign(hunter, { barrierId: hunter.barrierId + 1, record: [], lastClaim: undefined });
      player.send('HuntingGet_C', { barrierId: hunter.barrierId, count: countOf(player), propsNum: hunter.extra });
    },

    HuntingUpdateClear_S(player) {
      const hunter = hunterOf(player);
      hunter.record = hunter.lastClaim ?? player.refuse('没有新的记录');
      player.send('HuntingUpdateClear_C');
    },

    HuntingClear_S(player, { barrierId }) {
      const hunter = hunterOf(player);
      checkAttempt(player, barrierId);
      // Tested before anything is spent, so a sweep without a record costs no attempt.
      if (!hunter.record.length) player.refuse('挑战后开启');
      spendAttempt(player);
      // The record stays in place and can be swept again while attempts last.
      player.send('HuntingResult_C', { props: player.grant(hunter.record), propsNum: hunter.extra });
    },

    HuntingAddNum_S(player, { num }) {
      player.pay(`${HORN},1`, num);
      // The order of the two fields matters: extra is raised while propsNum is worked out, and
      // allNum then already counts the new attempts.
      player.send('HuntingAddNum_C', { propsNum: (hunterOf(player).extra += num), allNum: attemptsLeft(player) });
    },
  },
};
