/*
 * Lays out a banner with a list of gift rows below it.
 */
import { data, image, layout, list } from '#engine';
import type { LegionFightGiftVO } from '#proto';
import { LegionFightGiftItemUI } from './LegionFightGiftItemUI';
import { rows } from './warParts';

/**
 * The banner ends at 14 + 130 = 144, 12 above the list, which ends at 882 within the 900.
 */
export class LegionFightGiftPanelUI extends layout(
  { width: 614, height: 900 },
  data<readonly LegionFightGiftVO[]>(),
  image('', { skin: 'legionFight/img_giftHead.png', x: 20, y: 14, width: 574, height: 130 }),
  list('_list', { ...rows, cell: LegionFightGiftItemUI, y: 156, height: 726 }),
) {}
