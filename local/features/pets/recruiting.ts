/*
 * Deals the cards on the recruiting table and sells the heroes on them. A paid refresh and a
 * watched video both end in deal, which draws three different heroes, stores them and sends them.
 * Two counters in the stored table steer the draws: zxkFloors leads to a hero of quality 6 for
 * holders of the life card, ptFloors to the chosen target. Buying a card hands the hero over to
 * the roster.
 */
import type { Answers } from '#local/Feature';
import type { Kinds } from '#local/Kinds';
import type { Player } from '#local/Player';
import { hasCard } from '../monthCard/cards';
import { CALL, callCost, pet, petCall, QUALITIES } from './heroes';
import { addHero, extraRecords, rosterOf, templateOf } from './roster';

export const LIFE_CARD = 3;
const RULES = petCall[0]!;
/**
 * Hero ids for the very first table only; later tables come from deal.
 */
const FIRST_CARDS = { grown: [103, 109, 104], fresh: [101, 102, 104] };

const cardsOf = (ids: readonly number[]) => ids.map(petId => ({ petId, isBuy: 0 }));

/** The cards on the table, the target, and how far both guarantees are away. */
export const tableOf = ({ store, role }: Player) =>
  store.part('recruiting', () => ({
    petList: cardsOf(role.isGrown ? FIRST_CARDS.grown : FIRST_CARDS.fresh),
    godPetId: 0,
    ptFloors: CALL.untilTarget,
    zxkFloors: CALL.untilGuarantee,
    isBuyGift: 0,
  }));

export const videosOf = (player: Player) => player.today.part('recruitVideos', () => ({ left: RULES.adRefreshNumber }));

/** For holders of the life card, every so many refreshes. */
function isGuaranteeDue(player: Player): boolean {
  const table = tableOf(player);
  // The order of the tests matters: without the card the counter is not touched. With it, 20 falls
  // to 1 over nineteen deals, and the twentieth reaches 0, grants the hero and restores 20.
  if (!hasCard(player, LIFE_CARD) || --table.zxkFloors > 0) return false;
  table.zxkFloors = CALL.untilGuarantee;
  return true;
}

/** Cards of the target's quality count towards him. When he comes, the count begins anew. */
function drawCard(player: Player, quality: number, dealt: readonly number[]): number | undefined {
  const table = tableOf(player);
  const left = pet.filter(hero => hero.quality === quality && !dealt.includes(hero.uId));
  // Quality 7 has a single hero, so a second draw of it in one deal finds nobody. The caller then
  // rolls a new quality.
  if (!left.length) return undefined;
  const counts = templateOf(table.godPetId)?.quality === quality && !dealt.includes(table.godPetId);
  // The counter falls only if the card counts. With target 110, two draws that give 111 take it
  // from 3 to 1, and the next of that quality must be 110.
  const card = counts && --table.ptFloors <= 0 ? table.godPetId : player.chance.pick(left).uId;
  // Also resets when the target came by plain luck.
  if (card === table.godPetId) table.ptFloors = CALL.untilTarget;
  return card;
}

function deal(player: Player): void {
  // The guaranteed card is drawn first, so it takes one of the three places and the others cannot
  // repeat it.
  const dealt = isGuaranteeDue(player) ? [drawCard(player, CALL.quality, [])!] : [];
  while (dealt.length < CALL.cards) {
    const card = drawCard(player, player.chance.pick(QUALITIES, ({ weight }) => weight).quality, dealt);
    if (card) dealt.push(card);
  }
  tableOf(player).petList = cardsOf(dealt);
  player.send('PetCallRefresh_C', { petList: tableOf(player).petList });
}

function mayBeTarget(player: Player, id: number): boolean {
  // Compares whole ids; a plain substring test would find 11 in "110".
  const isIn = (ids: string) => ids.split('|').includes(`${id}`);
  return (
    isIn(RULES.petGuarantee) ||
    (isIn(RULES.petGuarantee2) && !!tableOf(player).isBuyGift && rosterOf(player).had.has(id))
  );
}

export const refreshVideo: Kinds['ads'] = {
  mayWatch: player => videosOf(player).left > 0,
  grant(player) {
    videosOf(player).left--;
    deal(player);
  },
};

export const recruiting: Answers = {
  PetCallMain_S(player) {
    const hadPetIds = [...rosterOf(player).had];
    player.send('PetCallMain_C', { ...tableOf(player), refresh: videosOf(player).left, hadPetIds });
  },

  PetCallRefresh_S(player) {
    player.pay(RULES.refreshConsume);
    deal(player);
  },

  PetCallDraw_S(player, { petId }) {
    // A card can be bought once, since bought ones are not found again. A new deal replaces all
    // the cards with unbought ones.
    const card =
      tableOf(player).petList.find(one => one.petId === petId && !one.isBuy) ?? player.refuse('该侠客已离开');
    player.pay(callCost(templateOf(petId)!.quality));
    card.isBuy = 1;
    player.send('PetCallDraw_C', { petId, attr: extraRecords(addHero(player, petId).extras) });
  },

  PetCallSelect_S(player, { id }) {
    if (!mayBeTarget(player, id)) player.refuse('不能指定该侠客');
    tableOf(player).godPetId = id;
    player.send('PetCallSelect_C', { id });
  },
};
