import { Dialog, image, label, layoutOf } from '#engine';
import { itemList } from '#ui/items/parts';

export class CongratulateGetUI extends layoutOf(Dialog)(
  { width: 720, height: 392 },
  image('imgBg', {
    skin: 'res/bg/img_fight_victoryBg.png',
    sizeGrid: '287,0,97,0',
    left: 0,
    right: 0,
    top: 0,
    bottom: -50,
    mouseEnabled: false,
  }),
  image('imgTitle', { skin: 'res/bg/img_gxhd.png', x: 360, y: 52, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
  itemList('listReward', { type: 1, centerX: 0, y: 184, width: 596, height: 98, repeatX: 6, spaceX: 9, spaceY: 30 }),
  label('txt_tip', {
    text: '点击空白区域关闭',
    font: 'KaiTi',
    fontSize: 25,
    color: '#fbf9fa',
    centerX: 0,
    bottom: -80,
  }),
) {}
