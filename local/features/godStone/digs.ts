import { bagOf, type Piece } from '#local/Bag';
import type { Given } from '#local/goods';
import { attributesOf, type ItemRow } from '#local/itemRows';
import type { Player } from '#local/Player';
import { amountsOf, attributeList, powerOf, RESISTANCES, scaled, WHOLE } from '#local/power';
import type { StoneDig_S } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { announceFind, RARE } from '../chat/talk';
import { equip } from '../items/equipment';
import { favoured, isSpareDue } from './firstDigs';
import { stoneOf } from './stone';
import { oneDigCsm, stoneUp } from './stoneRows';

const BEST_QUALITY = 9;
const FIRST_WITH_RATES = 3;
const RATE_PER_QUALITY = 50;
/** In percent of what its row has. A spare piece is weaker than any other. */
const LUCK = { least: 80, most: 120, spare: 70 };
const DUG_ID = 180_000;

/**
 * The twin of each sample piece that is dug. Its row has no attributes, because they are rolled. That is also how the
 * client tells it from a gift, which it drops at the role's feet at once, without a boss.
 */
export const dugEquip = equip.map(row => {
  return { ...row, id: DUG_ID + row.id, level: 1, level1: 0, attrs: '', combatAttrs: '', combatResAttrs: '' };
});

function rollQuality(player: Player): number {
  const odds = stoneUp[stoneOf(player).level - 1]!.showOdds.split('|').map(pair => pair.split(',').map(Number));
  return Math.min(BEST_QUALITY, player.chance.pick(odds, ([, rate]) => rate!)[0]!);
}

function rollAttributes({ chance }: Player, { attrs, quality }: ItemRow, isSpare: boolean): Partial<Piece> {
  const luck = () => (isSpare ? LUCK.spare : chance.between(LUCK.least, LUCK.most)) / 100;
  const rate = (keys: readonly string[]) =>
    quality < FIRST_WITH_RATES
      ? undefined
      : { key: chance.pick(keys), value: `${Math.round(RATE_PER_QUALITY * quality * luck())}` };
  const baseAttrs = attributeList(scaled(amountsOf(attributesOf(attrs)), luck));
  const [combatAttrs, resAttrs] = [rate(Object.keys(RESISTANCES)), rate(Object.values(RESISTANCES))];
  return { baseAttrs, combatAttrs, resAttrs, power: `${powerOf(amountsOf([...baseAttrs, combatAttrs, resAttrs]))}` };
}

function digPiece(player: Player): Given {
  const isSpare = isSpareDue(player);
  const quality = isSpare ? 1 : rollQuality(player);
  const fitting = equip.filter(row => row.quality === quality && [0, player.role.job].includes(row.occupation));
  const row = player.chance.pick(favoured(player, fitting));
  const templateId = DUG_ID + row.id;
  bagOf(player).addPiece(templateId, rollAttributes(player, row, isSpare));
  // The news waits until the boss has dropped it.
  if (quality >= RARE) player.clock.after(4000, () => announceFind(player, templateId));
  return { templateId, count: 1 };
}

/** What the levels up to the stone's own yield besides. */
function rollExtras(player: Player): Given[] {
  return stoneUp.slice(0, stoneOf(player).level).flatMap(({ propOutput }) => {
    const [templateId, count = 1, , , odds = 0] = propOutput.split(',').map(Number);
    return templateId && player.chance.hits(odds / WHOLE) ? [{ templateId, count }] : [];
  });
}

/** The bag is told first: a boss can only drop what is there. */
export function dig(player: Player, { num }: StoneDig_S): void {
  const isAllowed = oneDigCsm.some(row => row.digCsm >= num && row.stoneLv <= stoneOf(player).level);
  if (!isAllowed) player.refuse('藏兵阁等级不足');
  player.pay({ templateId: ClientConst.digProps, count: 1 }, num);
  const pieces = Array.from({ length: num }, () => digPiece(player));
  const items = player.grant(pieces.flatMap(() => rollExtras(player)));
  player.deeds.add('dug', num);
  player.send('StoneDig_C', { num, equip: pieces, items });
}
