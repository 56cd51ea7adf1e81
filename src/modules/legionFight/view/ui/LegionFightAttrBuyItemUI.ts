/*
 * Lays out a card for one BonusRow, with picture, attribute text, price and buy button from top to
 * bottom.
 */
import { button, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import type { BonusRow } from '../../LegionFightConfig';

/**
 * The label 免费 at y 170 and the cost line at y 164 occupy the same strip, so only one of them can
 * be visible at a time.
 */
export class LegionFightAttrBuyItemUI extends layout(
  { width: 184, height: 274 },
  data<BonusRow>(),
  image('', look.row),
  image('itemBg', { centerX: 0, y: 18, width: 104, height: 104 }),
  image('imgName', { centerX: 0, y: 24, width: 92, height: 92 }),
  label('txt_attr', { fontSize: 21, centerX: 0, y: 134, width: 172, align: 'center' }),
  label('txt_need', { text: '免费', color: '#2c925b', centerX: 0, y: 170 }),
  costLine('cost', { centerX: 0, y: 164, width: 180 }),
  button('btn_buy', {
    ...look.mainButton,
    label: '购 买',
    labelSize: 26,
    width: 136,
    height: 50,
    centerX: 0,
    bottom: 14,
  }),
) {}
