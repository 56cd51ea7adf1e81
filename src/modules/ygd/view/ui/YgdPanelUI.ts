import { box, button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { countdown } from '#ui/text/parts';
import { YgdItem1UI } from './YgdItem1UI';
import { YgdItem2UI } from './YgdItem2UI';

const rows = { x: 20, width: 680, top: 430, bottom: 116, spaceY: 6, vScrollBarSkin: '' };

export class YgdPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/bg/img_ygdBg.jpg', left: 0, right: 0, top: 0, bottom: 0 }),
  image('imgDesc', { x: 20, y: 130, width: 680, height: 220 }),
  box(
    'boxCycle',
    { x: 20, y: 362, width: 680, height: 56 },
    label('txt_count', { ...look.outlined, text: '奖励轮次:1/5', x: 8, centerY: 0 }),
    countdown('txt_time', { ...look.outlined, centerX: 0, centerY: 0 }),
    box(
      'boxLink',
      { right: 0, width: 180, height: 56 },
      image('', { skin: 'ygd/img_czDi.png', width: 180, height: 56 }),
      label('txt_link', { ...look.outlined, text: '前往召唤', centerX: -12, width: 120, align: 'center', centerY: 0 }),
      image('', { skin: 'ygd/img_jt.png', right: 16, centerY: 0, width: 26, height: 26 }),
    ),
  ),
  list('_list1', { ...rows, cell: YgdItem1UI, selectEnable: false }),
  list('_list2', { ...rows, cell: YgdItem2UI, top: 362 }),
  box(
    'boxTop',
    { top: 0, width: 720, height: 90, mouseThrough: true },
    button('btnClose', { skin: 'ygd/btn_exit.png', x: 16, y: 14, width: 62, height: 62 }),
    image('', { skin: 'ygd/img_money.png', x: 510, y: 26, width: 180, height: 38 }),
    image('imgMoney', { x: 494, y: 22, width: 46, height: 46 }),
    label('txt_money', { color: '#fbf9fa', x: 540, y: 31, width: 120, align: 'center' }),
    button('btnAdd', { skin: 'ygd/btn_add.png', x: 664, y: 24, width: 42, height: 42 }),
  ),
  image('', { skin: 'ygd/img_down.png', left: 0, right: 0, bottom: 0, height: 110, mouseEnabled: false }),
  tabPlus('btnTab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'ygd/lb1.png,ygd/lb2.png',
    space: 30,
    centerX: 0,
    bottom: 25,
  }),
) {}
