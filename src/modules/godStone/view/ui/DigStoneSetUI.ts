import { box, button, checkBox, comboBox, htmlText, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';

const tick = { ...look.checkBox, toggle: false } as const;
const choice = { ...look.comboBox, width: 168, itemWidth: 168, visibleNum: 7 } as const;
const rule = { ...look.divider, left: 20, right: 20 } as const;

export class DigStoneSetUI extends layout(
  { width: 614, height: 742 },
  box('', { left: 10, right: 10, y: 8, height: 604 }, image('', look.inset)),
  label('', { text: '装备品质', x: 40, y: 38 }),
  comboBox('cmbQuality', {
    ...look.comboBox,
    skin: 'godStone/combo_dark.png',
    x: 198,
    y: 30,
    width: 376,
    itemWidth: 376,
    visibleNum: 9,
  }),
  image('', { ...rule, y: 88 }),

  checkBox('chkPower', { ...tick, label: '装备战力提升时停止', x: 40, y: 110 }),
  checkBox('chkAnd', { ...tick, label: '同时', x: 198, y: 164 }),
  checkBox('chkOr', { ...tick, label: '或', x: 406, y: 164 }),
  checkBox('chkAttr1', { ...tick, label: '属性', x: 40, y: 222 }),
  comboBox('cmbCombat1', { ...choice, x: 198, y: 218 }),
  label('', { text: '和', x: 374, y: 226 }),
  comboBox('cmbResist1', { ...choice, x: 406, y: 218 }),
  label('', { text: '或', x: 46, y: 268, color: '#4584a3' }),
  checkBox('chkAttr2', { ...tick, label: '属性', x: 40, y: 304 }),
  comboBox('cmbCombat2', { ...choice, x: 198, y: 300 }),
  label('', { text: '和', x: 374, y: 308 }),
  comboBox('cmbResist2', { ...choice, x: 406, y: 300 }),
  image('', { ...rule, y: 362 }),

  checkBox('chkFull', { ...tick, label: '挑战状满时停止', x: 40, y: 386 }),
  checkBox('chkQuick', { ...tick, label: '挑战阁主加速', x: 40, y: 444 }),
  label('lblMonthCard', { x: 226, y: 449 }),
  box(
    'boxTili',
    { x: 40, y: 498, width: 534, height: 41 },
    checkBox('chkConsume', { ...tick, label: '基础挑战消耗', y: 4 }),
    comboBox('cmbConsume', { ...choice, x: 198 }),
    label('', { text: '玄铁令', x: 378, y: 8 }),
  ),
  checkBox('chkCloseTips', { ...tick, label: '自动拾取', x: 40, y: 560, toggle: true }),
  label('', { text: '（关闭获取道具提示）', x: 180, y: 565, color: '#e74444' }),

  button('btnStart', { ...look.mainButton, label: '开始', centerX: 0, y: 626 }),
  htmlText('txtHint', { text: "条件不足的装备将自动<span color='#e74444'>分解</span>", centerX: 0, y: 692 }),
) {}
