import { box, button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar, priceButton, tabPlus } from '#ui/controls/parts';
import { rewardCell } from '#ui/rewards/parts';
import { countdown, mhtml } from '#ui/text/parts';
import { XianTuItem1UI } from './XianTuItem1UI';
import { XianTuItem2UI } from './XianTuItem2UI';
import { XianTuItem3UI } from './XianTuItem3UI';

const page = { x: 72, width: 582, y: 104, height: 940, mouseThrough: true };
const rows = { width: 582, vScrollBarSkin: '', selectEnable: false };
const columnTitle = (text: string, x: number, width: number) =>
  label('', { text, x, width, y: 250, align: 'center', font: 'KaiTi', fontSize: 28, color: '#8a5a1e' });

export class XianTuPanelUI extends layoutOf(Dialog)(
  { width: 714, height: 1170 },
  image('', { skin: 'res/bg/shopBg.png', width: 714, height: 1080 }),
  image('', { skin: 'xianTu/img_title.png', x: 366, y: 58, anchorX: 0.5, anchorY: 0.5 }),
  box(
    'boxHead',
    { ...page, y: 116, height: 230 },
    image('', { skin: 'res/bg/img_xianTuBg2.png', width: 582, height: 230 }),
    image('', { skin: 'xianTu/img_desc.png', x: 16, y: 22, width: 330, height: 64 }),
    box('boxMount', { x: 460, y: 186, mouseEnabled: false }),
    box(
      'boxCaption',
      { x: 370, y: 192, width: 190, height: 30, backColor: '#1d2b2e' },
      label('', { ...look.outlined, text: '赠送坐骑皮肤', fontSize: 20, centerX: 0, centerY: 0 }),
    ),
    priceButton('btn_buy1', { x: 110, y: 108 }),
    image('imgBought', { skin: 'xianTu/img_ygm.png', x: 116, y: 98, width: 130, height: 70, visible: false }),
    box(
      '',
      { x: 60, y: 186, width: 242, height: 32, backColor: '#f6efdc' },
      countdown('txt_time1', { centerX: 0, centerY: 0, fontSize: 19 }),
    ),
  ),
  box(
    'page1',
    page,
    columnTitle('基础福利', 96, 140),
    columnTitle('超值福利', 244, 338),
    list('_list1', { ...rows, cell: XianTuItem1UI, y: 290, height: 650 }),
  ),
  box(
    'page2',
    page,
    mhtml('txt_jd2', { x: 8, y: 250 }),
    list('_list2', { ...rows, cell: XianTuItem2UI, x: 4, width: 574, y: 290, height: 650, spaceY: 8 }),
  ),
  box(
    'page3',
    page,
    image('', { skin: 'res/bg/img_xianTuBg1.png', y: 12, width: 582, height: 230 }),
    label('txt_top', { ...look.outlined, centerX: 0, y: 28 }),
    rewardCell('cellGift', { x: 59, y: 80, sway: 30 }),
    label('', { ...look.outlined, text: '免费礼包', fontSize: 20, x: 155, y: 108 }),
    label('', { ...look.outlined, text: '积福奖励', fontSize: 20, x: 347, y: 108 }),
    rewardCell('cellTotal', { right: 59, y: 80, sway: 30 }),
    goalBar('bar', { centerX: 0, y: 194, width: 464 }),
    countdown('txt_time', { centerX: 0, y: 252, fontSize: 22 }),
    list('_list3', { ...rows, cell: XianTuItem3UI, y: 290, height: 650, spaceY: 8 }),
  ),
  button('btnClose', { ...look.close, name: 'btnClose', right: 12, top: 14 }),
  tabPlus('_tab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'xianTu/lb1.png,xianTu/lb2.png,xianTu/lb3.png',
    space: 30,
    centerX: 0,
    bottom: 34,
  }),
) {}
