import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import type { ItemsLike } from '#ui/items/ItemGridHBox';
import { itemGridHBox } from '#ui/items/parts';
import { placeMark } from '#ui/players/parts';

/** A reward, and who gets it: some places, those of a group with an emblem, or whoever the words name. */
export interface PlaceReward {
  readonly places?: string | number;
  readonly medalsForRanges?: boolean;
  readonly emblem?: string;
  readonly words?: string;
  readonly items: ItemsLike;
}

export class PlaceRewardItemUI extends layout(
  { width: 566, height: 105 },
  data<PlaceReward>(),
  image('', look.row),
  placeMark('place', { x: 52, centerY: 0 }),
  image('icon', { x: 40, centerY: 0, width: 84, height: 84 }),
  label('lblRank', { x: 4, width: 156, align: 'center', centerY: 0 }),
  itemGridHBox('itemGrid', { type: 6, space: 10, x: 166, width: 390, y: 15, height: 76 }),
) {}
