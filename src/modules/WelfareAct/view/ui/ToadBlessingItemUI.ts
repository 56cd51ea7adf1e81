import { box, button, data, image, label, layout } from '#engine';
import type { BlessVO } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { rowTitle } from '#ui/rewards/rowParts';

const rewards = { type: 6, space: 8, y: 64, height: 76 };
const action = { right: 18, y: 74, width: 150, height: 56, labelSize: 26 };
const mark = { skin: 'toadBlessing/iconBuqian.png', y: 46, width: 44, height: 44, mouseEnabled: false };

export class ToadBlessingItemUI extends layout(
  { width: 654, height: 164 },
  data<{ readonly day: BlessVO; readonly isBought: boolean }>(),
  image('', look.row),
  ...rowTitle,
  itemGridHBox('item1', { ...rewards, x: 24, width: 170 }),
  itemGridHBox('item2', { ...rewards, x: 220, width: 250 }),
  box('boxMissed', { mouseEnabled: false }, image('', { ...mark, x: 10 }), image('', { ...mark, x: 206 })),
  button(
    'btnGet',
    { ...look.sideButton, ...action },
    image('imgMoney', { x: 12, centerY: -1, width: 34, height: 34, mouseEnabled: false }),
  ),
  button('btnQiandao', { ...look.mainButton, ...action, label: '签 到' }),
  image('imgClaimed', { skin: 'common/img_hasGet.png', right: 30, y: 60 }),
  label('lblWait', { text: '待签到', right: 18, width: 150, y: 88, align: 'center', color: '#6f7d80' }),
) {}
