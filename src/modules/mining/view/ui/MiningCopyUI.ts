import { box, button, checkBox, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton, namedPlate, sectionTitle } from '#ui/controls/plates';
import { SlotMachine } from '#ui/controls/SlotMachine';
import { costLine, itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';

const check = { ...look.checkBox, y: 706, visible: false };

export class MiningCopyUI extends layout(
  { width: 614, height: 880 },
  image('', { skin: 'mining/img_scene.png', width: 614, height: 456 }),
  box('formation', { width: 614, height: 456, clip: { x: 0, y: 0, width: 614, height: 456 } }),
  namedPlate('lblMapName', { centerX: 0, y: 10 }),
  emblemButton('btnReward', 'mining/btn_reward.png', { x: 10, y: 8 }),
  emblemButton('btnShop', 'mining/btn_shop.png', { right: 10, y: 8 }),
  label('txtDone', {
    text: '矿场中已无敌人',
    font: 'KaiTi',
    fontSize: 36,
    color: '#8a4b1c',
    centerX: 0,
    y: 640,
    visible: false,
  }),
  box(
    'stageBox',
    { width: 614, height: 880, mouseThrough: true },
    image('', { ...look.inset, left: 20, right: 20, top: 468, bottom: 312 }),
    sectionTitle('挑战奖励', { x: 32, y: 501, width: 150 }),
    itemGridHBox('items', { type: 3, space: 12, x: 200, y: 478, width: 380, height: 82 }),
    image('', { ...look.inset, left: 20, right: 20, top: 578, bottom: 128 }),
    label('', { text: '可选\n加成', font: 'KaiTi', fontSize: 27, leading: 4, color: '#8a4b1c', x: 36, y: 606 }),
    button('btnDetail', { skin: 'common/btn_xiang.png', x: 42, y: 680 }),
    part(SlotMachine)('machine', { x: 104, y: 590, width: 307, height: 134 }),
    checkBox('chk0', { ...check, x: 136 }),
    checkBox('chk1', { ...check, x: 240 }),
    checkBox('chk2', { ...check, x: 344 }),
    costLine('cost', { x: 426, y: 612, width: 156, txtColor: '#2d3f48' }),
    button('btnChou', { ...look.sideButton, label: '抽取', labelSize: 28, x: 426, y: 660, width: 156, height: 56 }),
    mhtml('htmlAtt', { x: 57, y: 764, width: 500, align: 'center', text: '请先抽取属性' }),
    button('btnFight', { ...look.mainButton, label: '挑战', centerX: 0, bottom: 18, disabled: true }),
  ),
) {}
