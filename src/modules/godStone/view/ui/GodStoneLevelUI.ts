import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { costLine, itemGridHBox } from '#ui/items/parts';
import { RateItemUI } from './RateItemUI';

const heading = {
  y: 34,
  width: 200,
  align: 'center',
  fontSize: 26,
  color: '#f7e6b5',
  stroke: 2,
  strokeColor: '#14232a',
} as const;

export class GodStoneLevelUI extends layout(
  { width: 614, height: 970 },
  box(
    '',
    { width: 614, height: 940, centerY: 0 },
    image('', { skin: 'godStone/img_hall.png', x: 7, width: 600, height: 92 }),
    image('', { skin: 'godStone/img_pavilion.png', x: 50, y: 4, width: 84, height: 84 }),
    label('lblCurrLv', { ...heading, x: 177 }),
    label('lblNextLv', { ...heading, x: 404 }),
    list('listColor', { cell: RateItemUI, x: 7, y: 102, height: 422, spaceY: 10, vScrollBarSkin: '' }),
    box(
      '',
      { x: 7, y: 536, width: 600, height: 186 },
      image('', look.inset),
      label('', { text: '升级后,挑战阁主将有概率额外产出新道具', centerX: 0, y: 14 }),
      itemGridHBox('listProps', {
        x: 12,
        y: 52,
        width: 576,
        height: 128,
        space: 12,
        type: 2,
        showName: true,
        align: 'center',
      }),
    ),
    image(
      'imgUp',
      { skin: 'godStone/img_plate.png', sizeGrid: '12,12,12,12', centerX: 0, y: 738, width: 320, height: 80 },
      label('lblUpgradeTime', { centerX: 0, centerY: 0, align: 'center', color: '#fbf9fa', leading: 6 }),
    ),
    button('btnCorpSupport', { skin: 'godStone/btn_assist.png', stateNum: 1, x: 496, y: 732, width: 92, height: 92 }),
    button(
      'btnAdv',
      { ...look.sideButton, label: '减少时间', labelSize: 28, x: 67, y: 878 },
      image('', { skin: 'common/img_video.png', x: -18, centerY: 0 }),
    ),
    label('lblAdvTime', { x: 67, y: 846, width: 170, align: 'center', color: '#e74444', visible: false }),
    button('btnAddSpeed', { ...look.mainButton, label: '升 级', x: 222, y: 878 }),
    costLine('cost', { x: 187, y: 833, width: 240, height: 40 }),
    image('imgMaxLv', { skin: 'common/img_maxlv.png', centerX: 0, y: 810, visible: false }),
  ),
) {}
