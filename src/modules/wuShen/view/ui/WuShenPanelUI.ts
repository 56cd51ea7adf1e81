import { button, Dialog, data, hbox, image, label, layoutOf, list } from '#engine';
import type { WushenMissionMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { rewardCell } from '#ui/rewards/parts';
import { fontImage } from '#ui/text/parts';
import { WuShenItemUI } from './WuShenItemUI';

const turn = { ...look.sideButton, bottom: 34, width: 150, height: 56, labelSize: 26, visible: false };

export class WuShenPanelUI extends layoutOf(Dialog)(
  { width: 710, height: 1110 },
  data<WushenMissionMain_C>(),
  image('', { skin: 'res/bg/img_wuShenBg.png', width: 710, height: 1110 }),
  image('', { skin: 'wuShen/img_title.png', x: 364, y: 56, anchorX: 0.5, anchorY: 0.5 }),
  image('', { skin: 'wuShen/img_banner.png', x: 66, y: 116, width: 596, height: 190 }),
  fontImage('txt_chapter', { skin: 'wuShen/img_num.png', chars: '一二三四五六七八九十第章', gap: -8, x: 90, y: 150 }),
  goalBar('bar', { x: 90, y: 252, width: 426 }),
  rewardCell('cellReward', { x: 548, y: 176, sway: 30 }),
  label('', {
    text: '章节奖励',
    x: 540,
    width: 100,
    y: 268,
    align: 'center',
    fontSize: 20,
    ...look.outlined,
  }),
  list('_list', {
    cell: WuShenItemUI,
    x: 66,
    y: 322,
    width: 596,
    height: 675,
    spaceY: 8,
    selectEnable: false,
    vScrollBarSkin: '',
  }),
  button('btn_last', { ...turn, label: '上一章', x: 76 }),
  hbox('dots', { space: 20, centerX: 9, bottom: 52 }),
  button('btn_next', { ...turn, label: '下一章', x: 502 }),
  button('btnClose', { ...look.close, name: 'btnClose', right: 12, top: 14 }),
) {}
