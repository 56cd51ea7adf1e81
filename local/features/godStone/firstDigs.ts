import { bagOf } from '#local/Bag';
import { type ItemRow, itemRow } from '#local/itemRows';
import type { Player } from '#local/Player';

/** What a new role digs first: pieces for empty slots, then weak ones on which it learns to take them apart. */
export const FIRST_DIGS = { worn: 4, spare: 3 };

const wornSlots = (player: Player) =>
  bagOf(player).wornPieces.map(({ equipTemplateId }) => itemRow(player.server, equipTemplateId).subType);

export const isSpareDue = (player: Player) =>
  !player.role.isGrown &&
  wornSlots(player).length >= FIRST_DIGS.worn &&
  player.deeds.total('stone.decomposed') < FIRST_DIGS.spare;

/** The pieces among which a dig chooses. After the first ones, every other dig of a new role fills a slot. */
export function favoured<Row extends ItemRow>(player: Player, rows: readonly Row[]): readonly Row[] {
  if (player.role.isGrown) return rows;
  const slots = wornSlots(player);
  if (isSpareDue(player)) return rows.filter(({ subType }) => slots.includes(subType));
  const forEmpty = rows.filter(({ subType }) => !slots.includes(subType));
  const fills = slots.length < FIRST_DIGS.worn || player.deeds.total('dug') % 2 === 1;
  return fills && forEmpty.length ? forEmpty : rows;
}
