import { box, button, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import { filled, look } from '#ui/controls/look';
import { emblemButton, powerPlate } from '#ui/controls/plates';
import { itemGridHBox } from '#ui/items/parts';
import type { TrialLevel } from '../../TianDaoBattleConfig';

/** The middle of the column with a level's state. */
const STATE = 200;

export class TianDaoBattleTopItemUI extends layout(
  { width: 161, height: 356 },
  data<number>(),
  image('imgSelect', {
    name: 'selectBox',
    skin: 'TianDaoBattle/img_selected.png',
    width: 161,
    height: 356,
    visible: false,
  }),
  image('img', { width: 161, height: 356 }),
) {}

export class TianDaoBattleItemUI extends layout(
  { width: 638, height: 156 },
  data<TrialLevel>(),
  image('', look.row),
  image('', { skin: 'itemRes/img_itemBg0.png', x: 18, y: 24, width: 108, height: 108 }),
  image('imgHead', { x: 22, y: 28, width: 100, height: 100 }),
  label('lblName', { x: 142, y: 18, font: 'KaiTi', fontSize: 26 }),
  button('btndetail', { skin: 'common/btn_xiang.png', y: 10 }),
  powerPlate('fontPower', { right: 14, y: 12, width: 210 }),
  itemGridHBox('itembox', { x: 142, y: 62, width: 345, space: 8, scaleX: 0.8, scaleY: 0.8 }),
  button('btnFight', { ...look.mainButton, skin: 'common/btn_157.png', label: '挑 战', centerX: STATE, centerY: 22 }),
  image('iconLock', { skin: 'common/img_lock.png', centerX: STATE, centerY: 2 }),
  image('imgYTZ', { skin: 'common/img_hasFight.png', centerX: STATE, centerY: 24 }),
  label('lblFight', { text: '请完成上一关挑战', fontSize: 22, color: '#ff0400', centerX: STATE, centerY: 22 }),
) {}

export class TianDaoBattleUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/bg/tianDaoBattleBg.jpg', centerY: 0, width: 720, height: 1560 }),
  box(
    'boxTop',
    filled,
    image('', { skin: 'TianDaoBattle/img_title.png', centerX: 0, y: 16 }),
    image('', {
      skin: 'TianDaoBattle/img_lsd.png',
      sizeGrid: '12,12,12,12',
      left: 26,
      right: 26,
      top: 404,
      bottom: 124,
    }),
    list('list1', { cell: TianDaoBattleTopItemUI, x: 13, y: 98, repeatX: 5, spaceX: 10, scaleX: 0.82, scaleY: 0.82 }),
    button('btnBack', {
      name: 'close',
      skin: 'TianDaoBattle/btnBack.png',
      stateNum: 1,
      x: 18,
      y: 14,
      width: 62,
      height: 62,
    }),
    button('btnHelp', { skin: 'common/img_notice.png', stateNum: 1, x: 94, y: 24 }),
    list('list2', {
      cell: TianDaoBattleItemUI,
      x: 41,
      top: 418,
      bottom: 138,
      width: 638,
      spaceY: 5,
      vScrollBarSkin: '',
    }),
  ),
  emblemButton('btnSuzhan', 'TianDaoBattle/btn_suzhan.png', { right: 36, bottom: 14, width: 100, height: 100 }),
  image(
    '',
    { ...look.darkPlate, x: 36, bottom: 42, width: 270, height: 44 },
    label('lblNum', { text: '今日可扫荡次数：1/1', color: '#fbf9fa', centerX: 0, centerY: 0 }),
  ),
) {}

export class TianDaoBattleCleanUI extends layoutOf(Dialog)(
  { width: 650, height: 410 },
  image('', look.dialog),
  image('', { skin: 'common/img_tips.png', centerX: 0, y: 14 }),
  box('', { name: 'drag', width: 650, height: 70 }),
  label('lbl1', { centerX: 0, y: 92, align: 'center', leading: 8 }),
  label('lbl2', { text: '可获得奖励：', x: 70, y: 198 }),
  itemGridHBox('itembox', { x: 212, y: 162, width: 380, space: 8 }),
  label('lbl3', { text: '确认是否扫荡？', centerX: 0, y: 274 }),
  button('btnCancle', { ...look.sideButton, name: 'cancel', label: '取 消', centerX: 130, bottom: 30 }),
  button('btnSubmit', { ...look.mainButton, name: 'ok', label: '确 定', centerX: -130, bottom: 30 }),
) {}
