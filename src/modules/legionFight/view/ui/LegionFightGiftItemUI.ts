/*
 * Sets width, stamp picture and data type for a gift row, and takes the rest from PackRow.
 */
import { data, layoutOf } from '#engine';
import type { LegionFightGiftVO } from '#proto';
import { PackRow } from '#ui/rewards/PackRow';

export class LegionFightGiftItemUI extends layoutOf(PackRow)(
  { width: 574, stampSkin: 'legionFight/img_ysx.png' },
  data<LegionFightGiftVO>(),
) {}
