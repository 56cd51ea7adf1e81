import { box, button, data, image, label, layout } from '#engine';
import type { JuBaoPenVO } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { itemGrid } from '#ui/items/parts';
import { fontImage, mhtml } from '#ui/text/parts';

const BAR = { width: 500, height: 28, sizeGrid: '0,12,0,12' } as const;
const ACTION = { centerX: 0, y: 716 } as const;

export class DongTianJuBaoPanelUI extends layout(
  { width: 614, height: 880 },
  data<readonly JuBaoPenVO[]>(),
  image('', { skin: 'dongTian/img_vault.png', x: 10, y: 10, width: 594, height: 480 }),
  image('', { ...look.darkPlate, x: 40, y: 26, width: 534, height: 46 }),
  mhtml('txt_tip1', { x: 40, y: 36, width: 534, align: 'center', fontSize: 24, color: '#f7e6b5' }),
  movieBitmap('_eff', { x: 307, y: 280, alignCenter: true }),
  image('pen', { centerX: 0, y: 140, width: 300, height: 300 }),
  image(
    'fanLi',
    { skin: 'dongTian/img_rebate.png', x: 456, y: 96, width: 124, height: 124 },
    fontImage('num', { skin: 'dongTian/font_rebate.png', chars: '0123456789%', gap: -12, centerX: 0, y: 30 }),
    label('', { ...look.outlined, text: '返利', font: 'KaiTi', fontSize: 26, centerX: 0, y: 66 }),
  ),
  mhtml('txt_tip2', { x: 20, y: 506, width: 574, align: 'center' }),
  image(
    'jdBg',
    { ...BAR, skin: 'common/progBig.png', centerX: 0, y: 548 },
    image('jd', { ...BAR, skin: 'common/progBig$progress.png' }),
    label('txt_jd', { ...look.outlined, fontSize: 20, centerX: 0, centerY: 0 }),
  ),
  box(
    'itemBox',
    { centerX: 0, y: 592, width: 260, height: 108 },
    image('', look.inset),
    itemGrid('item', { x: 30, y: 12, scaleX: 0.85, scaleY: 0.85 }),
    label('txt_itemNum', { x: 132, centerY: 0, fontSize: 34, bold: true, color: '#b5541c' }),
  ),
  button('btn_buy', { ...look.mainButton, ...ACTION }),
  button('btn_go', { ...look.sideButton, ...ACTION, label: '前往采集' }),
  image('ylq', { skin: 'common/img_hasGet.png', centerX: 0, y: 702 }),
  tabPlus('btn_tab', {
    skin: 'common/tab_plus1.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'dongTian/tab1.png,dongTian/tab2.png,dongTian/tab3.png',
    space: 8,
    centerX: 0,
    y: 802,
  }),
) {}
