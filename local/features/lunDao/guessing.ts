/*
 * Lets a player stake coins on entrants of a bracket group and shows how popular each entrant is.
 * Listing a group computes its entrants and remembers which of them are still undecided; a vote is
 * accepted only for those, so the list request has to come before the vote. The purse, the time of
 * the next collection, the stakes and the open ids share one stored part. Stakes flow into
 * `heatOf`, which the standings also rank by.
 */
import { MINUTE, SECOND } from '#local/Clock';
import type { Answers } from '#local/Feature';
import { isCount, listOf } from '#local/goods';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { madeUpScore, personOf } from '#local/people';
import { base, COINS_AT_A_TIME, FIELDS } from './rows';
import type { Entrant } from './tournament';
import { entrantsOf, GROUP_SIZE, tournamentOf } from './tournament';

const COLLECTING = 30 * MINUTE;
const FIRST_COINS = 60;
const Outcome = { OPEN: 0, WON: 1, LOST: 2 };

/**
 * `nextCoins` at 0 lets the first collection through at once, and the empty `open` refuses votes
 * until a group has been listed.
 */
const betsOf = (player: Player) =>
  player.store.part('tournamentBets', () => ({
    coin: FIRST_COINS,
    nextCoins: 0,
    stakes: new Map<string, number>(),
    open: [] as string[],
  }));

const stakeOn = (player: Player, { userId }: Readonly<Person>) => betsOf(player).stakes.get(userId) ?? 0;

export const heatOf = (player: Player, person: Readonly<Person>) =>
  madeUpScore(person, 'heat', 5000) + stakeOn(player, person);

function contestantVO(player: Player, { person, slots, isOut }: Entrant) {
  const { userId, nickName: name, head, power } = person;
  // `bei` falls as heat rises: heat 500 gives 6 + 12 = 18, heat 5500 gives 6 + 2 = 8.
  const heat = heatOf(player, person);
  // An entrant starts with one slot and gains one per win, so four slots, such as 1, 13, 1357, 1,
  // mean that all three rounds are won.
  const win = isOut ? Outcome.LOST : slots.length > 3 ? Outcome.WON : Outcome.OPEN;
  return {
    userId,
    name,
    head,
    power,
    heat,
    win,
    tou: stakeOn(player, person),
    bei: 6 + Math.round(12_000 / (heat + 500)),
  };
}

/** Bets on the bracket. They are never settled, since its matches stand still. */
export const guessAnswers: Answers = {
  LunDaoGuess_S(player, request) {
    const bets = betsOf(player);
    const day = request.day || tournamentOf(player).day;
    // `day` counts from 1. Fields of 512, 64 and 8 make 64, 8 and 1 groups; any other day has no
    // field and is refused.
    const groupNum = (FIELDS[day - 1] ?? player.refuse('该阶段不存在')) / GROUP_SIZE;
    const group = Math.min(request.group || 1, groupNum);
    const list = entrantsOf(player, day, group).map(entrant => contestantVO(player, entrant));
    // Each listing replaces the ids, so votes are possible only for the group that was listed
    // last.
    bets.open = list.filter(({ win }) => win === Outcome.OPEN).map(({ userId }) => userId);
    player.send('LunDaoGuess_C', {
      day,
      group,
      groupNum,
      list,
      coin: bets.coin,
      time: player.clock.secondsUntil(bets.nextCoins),
    });
  },
  LunDaoGuessGet_S(player) {
    const bets = betsOf(player);
    if (bets.nextCoins > player.clock.now) player.refuse('还不能领取');
    bets.coin += COINS_AT_A_TIME;
    bets.nextCoins = player.clock.now + COLLECTING;
    player.send('LunDaoGuessGet_C', { reward: listOf(base.jingCaiProps)[0], time: COLLECTING / SECOND });
  },
  LunDaoVote_S(player, { userId, num }) {
    const bets = betsOf(player);
    const person = personOf(player, userId);
    if (!bets.open.includes(userId)) player.refuse('该场比试已结束');
    if (!isCount(num) || num > bets.coin) player.refuse('竞猜币不足');
    bets.coin -= num;
    // A further vote adds to the earlier stake: 20 after 10 makes 30.
    bets.stakes.set(userId, stakeOn(player, person) + num);
    player.send('LunDaoVote_C', {
      userId,
      coin: bets.coin,
      heat: heatOf(player, person),
      tou: stakeOn(player, person),
    });
  },
};
