/*
 * Lays out one chance of the forge: the figure keeps its right edge however long it is, and an
 * arrow with a second figure follows.
 */
import { data, hbox, image, layout } from '#engine';
import { fontImage } from '#ui/text/parts';
import type { ForgeChance } from '../../BaoJiaConfig';

/**
 * Both figures have to keep to these characters.
 */
const digits = { skin: 'baoJia/font_per.png', chars: '0123456789.%' } as const;

export class BaoJiaRateItemUI extends layout(
  { width: 283, height: 48 },
  data<ForgeChance>(),
  fontImage('fontCurr', { ...digits, right: 120, centerY: 0 }),
  hbox(
    '',
    { x: 175, centerY: 0, align: 'middle', space: 2 },
    image('imgJiantou', { width: 22, height: 22 }),
    fontImage('fontUpOrDown', digits),
  ),
) {}
