/*
 * Lays out an item, a text and a button to go on, for data that pairs the item with its text and
 * an activated flag.
 */
import type { ItemVO } from '#data/items/ItemVO';
import { button, data, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { ItemGridRender100 } from '#ui/items/ItemGridRender100';

/**
 * The text ends at 146 + 280 = 426 and the button starts at 600 - 20 - 136 = 444.
 */
export class PetCallSelectItemUI extends layout(
  { width: 600, height: 100 },
  data<{ item: ItemVO; activated: boolean; text: string }>(),
  part(ItemGridRender100)('grid', { x: 32 }),
  label('txt_desc', {
    x: 146,
    centerY: 0,
    width: 280,
    height: 92,
    valign: 'middle',
    wordWrap: true,
    leading: 6,
    fontSize: 22,
  }),
  button('btn_go', {
    ...look.sideButton,
    label: '前 往',
    labelSize: 27,
    right: 20,
    centerY: 0,
    width: 136,
    height: 52,
  }),
) {}
