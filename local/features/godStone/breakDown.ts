import { bagOf, type Piece } from '#local/Bag';
import { EXP, type Given } from '#local/goods';
import { type ItemRow, itemRow } from '#local/itemRows';
import { changeExp } from '#local/levels';
import type { Player } from '#local/Player';
import type { StoneBreakDown_S } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { REMNANT } from './stoneRows';

/** Marks coins and experience that the client shows only when their icons have flown. */
const DUG = { coins: 15009, exp: 5 };
const REMNANT_ODDS = 0.1;

/** What a piece of the role's own equipment leaves. */
export function salvageOwn(player: Player, { quality }: ItemRow): Given[] {
  const exp = 3 * (quality + 1) * (player.role.level + 20);
  bagOf(player).add(ClientConst.COIN, 50 * quality ** 2, DUG.coins);
  changeExp(player, exp, DUG.exp);
  player.deeds.add(`gained ${EXP}`, exp);
  const remnant = { templateId: REMNANT, count: Number(player.chance.hits(REMNANT_ODDS)) };
  return player.grant([{ templateId: ClientConst.QI_BLOOD, count: 5 * quality }, remnant]);
}

/** Pays for pieces that are gone. */
export function payForPieces(player: Player, pieces: readonly Piece[]): void {
  const items = pieces.map(({ equipId: id, equipTemplateId: tempId }) => {
    const row = itemRow(player.server, tempId);
    return { id, tempId, items: player.server.kinds('salvage').get(row.type)?.(player, row) ?? [] };
  });
  player.deeds.add('stone.decomposed', pieces.length);
  player.send('StoneBreakDown_C', { items, equipType: pieces[0]?.equipType });
}

export function breakDown(player: Player, { ids }: StoneBreakDown_S): void {
  const bag = bagOf(player);
  const stacks = [...new Set(ids)].flatMap(id => bag.find(id) ?? []).filter(({ eq }) => eq);
  if (!stacks.length) player.refuse('背包中没有该装备');
  for (const stack of stacks) bag.takeFrom(stack);
  payForPieces(
    player,
    stacks.map(({ eq }) => eq as Piece),
  );
}
