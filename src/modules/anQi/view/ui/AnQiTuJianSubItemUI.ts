import type { AnQiRow } from '#data/growth/AnQiConfig';
import { data, image, layout } from '#engine';

/** A weapon of the handbook, and whether the player has had it. */
export interface HandbookEntry {
  readonly bool: boolean;
  readonly pzVO: AnQiRow;
}

export class AnQiTuJianSubItemUI extends layout(
  { width: 124, height: 108 },
  data<HandbookEntry>(),
  image('', { skin: 'anQi/img_tz.png', centerX: 0, bottom: 0, width: 110, height: 40 }),
  image('body', { centerX: 0, width: 88, height: 88 }),
) {}
