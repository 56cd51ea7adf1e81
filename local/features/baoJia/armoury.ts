import { bagOf, type Piece } from '#local/Bag';
import { attributesOf, itemRow } from '#local/itemRows';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, attributeList, powerOf, rounded, scaled, sumOf, WHOLE } from '#local/power';
import { BEST_LEVEL, baojiaSuit, baojiaUp, equip, METALS, PRICES, SUIT_COUNT, TIER_STEP } from './armourRows';

const SHOWN_QUALITIES = 10;
/** What a piece of the first quality gives on average. */
const PLAIN = { gongJi: 24, fangYu: 16, hpMax: 240 };
const FIRST_SPECIAL = 4;

/** Level and experience of all armours, the level of the hammer, and the armours that are unlocked. */
export const armouryOf = ({ store, role }: Player) =>
  store.part('baoJia', () => ({
    ...(role.isGrown ? { level: 5, exp: 200, wx: 4 } : { level: 1, exp: 0, wx: 0 }),
    unlocked: new Set([1]),
  }));

/** The share of each quality. The hammer's level moves the peak up. */
export function oddsAt(wx: number): { quality: number; share: number; per: string }[] {
  const peak = Math.min(1.5 + wx / 8, METALS.length - 1);
  const weights = Array.from({ length: SHOWN_QUALITIES }, (_, rank) => {
    return rank < METALS.length ? Math.exp(-((rank + 1 - peak) ** 2) / 3) : 0;
  });
  const all = weights.reduce((sum, weight) => sum + weight);
  return weights.map((weight, rank) => {
    return { quality: rank + 1, share: weight / all, per: `${Number(((100 * weight) / all).toFixed(2))}%` };
  });
}

/** Puts a piece into the bag: slot, quality, suit and strength by lot. */
export function forgePiece(player: Player): { id: number; templateId: number } {
  const { chance } = player;
  const { quality } = chance.pick(oddsAt(armouryOf(player).wx), ({ share }) => Math.round(share * WHOLE));
  const { id } = chance.pick(equip.filter(row => row.quality === quality));
  const base = Object.entries(PLAIN).map(([key, amount]) => {
    return [key, rounded(key, (amount * 1.5 ** (quality - 1) * chance.between(80, 120)) / 100)];
  });
  const amounts = { ...Object.fromEntries(base), ...(quality >= FIRST_SPECIAL && { fangYuPer: 20 * quality }) };
  const suitId = chance.between(1, SUIT_COUNT);
  const rolled = { baseAttrs: attributeList(amounts), power: `${powerOf(amounts)}`, suitId };
  return { id: bagOf(player).addPiece(id, rolled), templateId: id };
}

export function gainExp(player: Player, amount: number): void {
  const armoury = armouryOf(player);
  armoury.exp += amount;
  while (armoury.level < BEST_LEVEL && armoury.exp >= baojiaUp[armoury.level - 1]!.stoneUpExp) {
    armoury.exp -= baojiaUp[armoury.level++ - 1]!.stoneUpExp;
  }
}

const ownOf = (pieces: readonly Piece[]) => amountsOf(pieces.flatMap(({ baseAttrs = [] }) => baseAttrs));

/** What an armour adds to the attributes of its pieces: by its level, and by their suits. */
export function bonusOf(player: Player, armour: number): Attributes {
  const pieces = bagOf(player).piecesOn(armour);
  const rates = amountsOf(attributesOf(baojiaUp[armouryOf(player).level - 1]!.attUp));
  const tiers = baojiaSuit.map(({ type, num, key }) => {
    const suit = pieces.filter(({ suitId }) => suitId === type);
    const qualities = suit.map(piece => itemRow(player.server, piece.equipTemplateId).quality).sort((a, b) => b - a);
    return num <= qualities.length ? { [key]: TIER_STEP * qualities[num - 1]! } : {};
  });
  const raised = scaled(ownOf(pieces), key => (rates[key] ?? 0) / WHOLE);
  return sumOf([Object.fromEntries(Object.keys(PLAIN).map(key => [key, raised[key]!])), ...tiers]);
}

/** An armour as the client is told of it. */
export function armourOf(player: Player, id: number) {
  const { level, exp, unlocked } = armouryOf(player);
  const bag = bagOf(player);
  const equipAttrs = attributeList(sumOf([ownOf(bag.piecesOn(id)), bonusOf(player, id)]));
  return { id, level, exp, equipAttrs, state: Number(bag.armour === id), isUnLock: unlocked.has(id) };
}

export const armoursOf = (player: Player) => PRICES.map((_, index) => armourOf(player, index + 1));
