/*
 * Answers the requests that tooltips make. Only the equipment tip looks anything up; the other
 * answers send fixed values and echo the ids they were asked with.
 */
import type { ItemEquipTipVo, Part } from '#proto';
import { bagOf, pieceOf } from '../Bag';
import type { Feature } from '../Feature';
import type { ItemRow } from '../itemRows';
import type { Player } from '../Player';
import { quenchingOf } from './equipStrengthen/equipStrengthen';

/** What the server knows of a piece of equipment. Those of other players are as their templates say. */
function recordOf(player: Player, id: number, tempId: number): Part<ItemEquipTipVo> {
  // The template is only the fallback: a piece found in the player's bag by its id wins. If
  // neither exists, eg is undefined and strengthen is too, because quenchingOf is not called then.
  const row = player.server.rows<ItemRow>('equip').find(one => one.id === tempId);
  const eg = bagOf(player).findPiece(id) ?? (row && pieceOf(row, id));
  return { eg, strengthen: eg && quenchingOf(player, eg.equipTemplateId), ownerType: 1 };
}

/** What tooltips ask for. */
export const tips: Feature = {
  answers: {
    GetEquipTip_S(player, { id, tempId, position }) {
      player.send('GetEquipTip_C', { look: recordOf(player, id, tempId), position });
    },
    PropsTips_S: player => player.send('PropsTips_C', { vo: {} }),
    GetUserEquipSoul_S: (player, { userId }) => player.send('GetUserEquipSoul_C', { userId, volist: [], add: 0 }),
    GetUserGemLv_S: (player, { userId, type }) => player.send('GetUserGemLv_C', { userId, type, lv: 1 }),
    AchievementTip_S: (player, { userId }) => player.send('AchievementTip_C', { userId, rank: 1 }),
  },
};
