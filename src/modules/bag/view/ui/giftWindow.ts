import { button, image, label } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

/** What the windows for gifts have in common: a head, and below it the gift with what the tables say of it. */
export const giftWindow = [
  image('', look.dialog),
  label('', { ...look.dialogTitle, text: '道具详情', font: 'KaiTi', centerX: 0, y: 23 }),
  itemGrid('item', { x: 32, y: 80, width: 98, height: 98 }),
  label('lblName', { font: 'KaiTi', fontSize: 25, x: 150, y: 80 }),
  mhtml('lbldes', {
    x: 150,
    y: 114,
    width: 448,
    height: 70,
    font: 'KaiTi',
    fontSize: 23,
    leading: 8,
    wordWrap: true,
    overflow: 'scroll',
  }),
  image('', { ...look.divider, x: 24, y: 194, width: 582 }),
  button('btnClose', { skin: 'common/btn_close.png', right: -6, top: -6, width: 54, height: 54 }),
] as const;

export const useButton = {
  ...look.mainButton,
  label: '使 用',
  centerX: 0,
} as const;
