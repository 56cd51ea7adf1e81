import { data, image, label, layout, list } from '#engine';
import type { AccRechargeMain_C } from '#proto';
import { rewardCell } from '#ui/rewards/parts';
import { countdown } from '#ui/text/parts';
import { AccRechargeItemUI } from './AccRechargeItemUI';

export class AccRechargeUI extends layout(
  { width: 590, height: 745, centerY: 0 },
  data<AccRechargeMain_C>(),
  label('lbltips', { text: '1元代金券=100元充值额度', font: 'KaiTi', x: 6, y: -30 }),
  label('lblTotalRecharge', { font: 'KaiTi', right: 6, y: -30 }),
  image('imgTop', { width: 590, height: 190 }),
  image('', {
    skin: 'common/img_whiteBg4.png',
    sizeGrid: '12,12,12,12',
    x: 364,
    y: 12,
    width: 214,
    height: 166,
    alpha: 0.9,
  }),
  countdown('lblTime', {
    font: 'KaiTi',
    fontSize: 21,
    x: 372,
    y: 16,
    width: 194,
    height: 62,
    align: 'right',
    valign: 'middle',
  }),
  rewardCell('item', { type: 4, x: 499, y: 92 }),
  label('', { text: '免费领取', font: 'KaiTi', color: '#b0562c', x: 386, y: 110 }),
  list('list', { cell: AccRechargeItemUI, x: 3, y: 197, width: 584, height: 604, spaceY: 6, vScrollBarSkin: '' }),
) {}
