/*
 * Keeps which privilege cards a role holds, sells them and hands out their daily rewards. A card
 * is stored as the last day on which it is valid, and everything else, such as days left, state
 * and offer, is worked out from that and the clock. A purchase goes through `onSale` for its price
 * and again when it is granted, then `giveCard` moves the last day. Daily claims are noted apart,
 * under `player.today`.
 */
import { PrivilegeCardConfig as Card, type PrivilegeCardRow } from '#data/offers/PrivilegeCardConfig';
import { DAY, SECOND } from '#local/Clock';
import type { Answers } from '#local/Feature';
import { stacksOf } from '#local/itemRows';
import type { Kinds } from '#local/Kinds';
import type { Player } from '#local/Player';
import type { Part, PrivilegeCardVO } from '#proto';

const MONTH_DAYS = 30;
const State = { unbought: 0, claimable: 1, claimed: 2 };

/** The last day of each card that the role has bought. */
const lastDaysOf = (player: Player) => player.store.part('cards', () => new Map<number, number>());
const claimedOf = (player: Player) => player.today.part('cardsClaimed', () => new Set<number>());

/** Until when the bundle is on sale. */
export const saleOf = ({ store, clock }: Player) => store.part('cardSale', () => ({ until: clock.now + 2 * DAY }));

/**
 * Cards other than these two never run out.
 */
const lasts = (type: number) => type !== Card.MONTH && type !== Card.QIANLONG2;
/**
 * The last day itself counts: with last day 39, day 10 has 30 days left, day 39 has 1 and day 40
 * has 0. A card never bought counts as last day 0, which leaves nothing from day 1 on.
 */
const daysLeft = (player: Player, type: number) =>
  Math.max(0, (lastDaysOf(player).get(type) ?? 0) - player.clock.day + 1);

export const hasCard = (player: Player, type: number) => daysLeft(player, type) > 0;
export const hasMonthCard = (player: Player) => hasCard(player, Card.MONTH) || hasCard(player, Card.QIANLONG2);
/**
 * A card that has run out keeps its entry in the map, hence the filter. `isOffered` relies on such
 * old entries.
 */
export const cardsOf = (player: Player) => [...lastDaysOf(player).keys()].filter(type => hasCard(player, type));
export const isCardRewardDue = (player: Player, type: number) => hasCard(player, type) && !claimedOf(player).has(type);

/** Gives the role a card without its rewards, or prolongs it. */
export function giveCard(player: Player, type: number): void {
  // Days left are added to a new month. On day 20 with last day 39, 20 + 30 = 50 days make the
  // last day 69. A card that ran out starts again from today. For a lasting card the last day is
  // infinite.
  const days = lasts(type) ? Number.POSITIVE_INFINITY : daysLeft(player, type) + MONTH_DAYS;
  lastDaysOf(player).set(type, player.clock.day + days - 1);
}

const rowsOf = ({ server }: Player) => server.rows<PrivilegeCardRow>('privilege');

function recordOf(player: Player, { type, rmb, openRew, everydayRew }: PrivilegeCardRow): Part<PrivilegeCardVO> {
  // This holds only for a card the role has; `state` falls back to `unbought` otherwise. A lasting
  // card reports 0 days, as its real count is infinite.
  const held = isCardRewardDue(player, type) ? State.claimable : State.claimed;
  return {
    type,
    rmb,
    openAward: stacksOf(openRew),
    daylyAward: stacksOf(everydayRew),
    remainDay: lasts(type) ? 0 : daysLeft(player, type),
    state: hasCard(player, type) ? held : State.unbought,
    showTime: type === Card.QL_LT ? Math.floor(saleOf(player).until / SECOND) : 0,
  };
}

/** The cards that a purchase brings: the bundle is two. */
const typesIn = (type: number) => (type === Card.QL_LT ? [Card.QIANLONG2, Card.LIFE] : [type]);

/** The new month card takes the old one's place, and the bundle is for those who have neither of its halves. */
function isOffered(player: Player, type: number): boolean {
  // Having ever bought `QIANLONG2` hides the old card, even once both have run out. A role whose
  // old card still runs may go on renewing it.
  if (type === Card.MONTH) return hasCard(player, type) || !lastDaysOf(player).has(Card.QIANLONG2);
  return type !== Card.QL_LT || !typesIn(type).some(half => hasCard(player, half));
}

/**
 * Later steps count on `refuse` not returning. A lasting card can't be bought twice, while a
 * monthly one may be renewed.
 */
function onSale(player: Player, id: number): PrivilegeCardRow {
  const card = rowsOf(player).find(row => row.id === id) ?? player.refuse('商品不存在');
  const isOver = card.type === Card.QL_LT && saleOf(player).until <= player.clock.now;
  if (isOver || !isOffered(player, card.type)) player.refuse('商品已下架');
  return typesIn(card.type).some(type => lasts(type) && hasCard(player, type)) ? player.refuse('特权已激活') : card;
}

export const cardOffer: Kinds['offers'] = {
  price: (player, { typeId }) => onSale(player, typeId).rmb,
  grant(player, { typeId }) {
    const types = typesIn(onSale(player, typeId).type);
    // The bundle is replaced by the rows of its two halves, so each half brings its own opening
    // reward.
    const cards = rowsOf(player).filter(({ type }) => types.includes(type));
    for (const { type, openRew } of cards) {
      giveCard(player, type);
      player.grant(openRew);
    }
    // Sent after all cards are given, so that the records show the new days and a daily reward
    // ready to claim.
    player.send('PrivilegeCardRefresh_C', { vo: cards.map(card => recordOf(player, card)) });
  },
};

export const cardAnswers: Answers = {
  PrivilegeCardMain_S(player, { type }) {
    // Without a type the window gets what is on offer; with one it gets that card, offered or not.
    const cards = rowsOf(player).filter(card => (type ? card.type === type : isOffered(player, card.type)));
    player.send('PrivilegeCardMain_C', { vos: cards.map(card => recordOf(player, card)) });
  },

  PrivilegeCardGet_S(player, { type }) {
    const card = rowsOf(player).find(row => row.type === type);
    if (!card || !isCardRewardDue(player, type)) return player.refuse('没有可以领取的奖励');
    // Noted before the record is built, so that the reply already says `claimed`.
    claimedOf(player).add(type);
    player.grant(card.everydayRew);
    player.send('PrivilegeCardGet_C', { vo: recordOf(player, card) });
  },
};
