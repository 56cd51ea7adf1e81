import { box, button, Dialog, data, image, label, layoutOf, list } from '#engine';
import type { RechargeList_C } from '#proto';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { RechargeRenderUI } from './RechargeRenderUI';

export class RechargeUI extends layoutOf(Dialog)(
  { width: 710, height: 1135, centerY: 24 },
  data<RechargeList_C>(),
  image('', { skin: 'res/bg/shopBg.png', y: 0, width: 710, height: 1076 }),
  image('imgTitle', { skin: 'recharge/img_title2.png', x: 364, y: 56, anchorX: 0.5, anchorY: 0.5 }),
  box(
    'boxTip',
    { centerX: 8, y: 1004, width: 420, height: 34 },
    image('', { skin: 'recharge/img_titleBg.png', width: 420, height: 34 }),
    image('imgTip1', { scaleX: 0.9, scaleY: 0.9, centerX: 0, centerY: 0 }),
  ),
  image('', { skin: 'common/img_shopBg.png', sizeGrid: '12,12,12,12', x: 68, y: 153, width: 590, height: 770 }),
  list('list', {
    cell: RechargeRenderUI,
    x: 64,
    y: 157,
    width: 584,
    height: 763,
    repeatX: 3,
    spaceX: -16,
    spaceY: -15,
    vScrollBarSkin: 'common/vscrollHide.png',
  }),
  tabPlus('btnTab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'recharge/tab1.png,recharge/tab2.png',
    space: 35,
    labelSize: 32,
    labelColors: '#fefeff',
    centerX: 8,
    y: 932,
  }),
  label('imgTips', { text: '购买代金券不计入任何充值活动', font: 'KaiTi', color: '#fbf9fa', centerX: 0, y: 1081 }),
  box(
    '',
    { x: 470, y: 111, width: 180, height: 36 },
    image('', { ...look.moneyPlate, left: 10, right: 0, centerY: 0 }),
    image('iconMoney', { skin: 'common/img_iconStone.png', width: 45, height: 45, centerY: 0 }),
    label('lblMoney', { font: 'KaiTi', color: '#fbf9fa', align: 'center', x: 45, width: 121, centerY: 0 }),
  ),
  label('lblTip2', { text: '1代金券=1元充值代币', font: 'KaiTi', right: 250, y: 116 }),
  image('', { skin: 'common/img_close.png', right: 8, y: 8, width: 62, height: 62 }),
  button('btnClose', { skin: 'common/btn_close.png', right: 12, y: 12, width: 54, height: 54 }),
) {}
