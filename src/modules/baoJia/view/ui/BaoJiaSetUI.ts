/*
 * Lays out the conditions of the automatic forge: a quality, a gain in power, a suit, and below
 * them the speed and the cost, with the button that starts it. The view holds no logic of its own.
 */
import { button, checkBox, comboBox, htmlText, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { ComboListItem } from '#ui/rows/ComboListItem';

/**
 * Without `toggle` a click does not change the tick by itself; the code that handles the click has
 * to set it.
 */
const check = { ...look.checkBox, toggle: false } as const;
/**
 * The width is a default, which the quality box replaces with 376 after the spread.
 */
const combo = { ...look.comboBox, cell: ComboListItem, width: 168 } as const;
/**
 * Ends at 30 + 554 = 584, as far from the right edge as from the left.
 */
const rule = (y: number) => image('', { ...look.divider, x: 30, y, width: 554 });

export class BaoJiaSetUI extends layout(
  { width: 614, height: 660 },
  image(
    '',
    { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', x: 20, y: 18, width: 574, height: 44 },
    label('', { text: '开启自动模式后，满足以下条件将提示', centerX: 0, centerY: 0 }),
  ),
  label('', { text: '装备品质', x: 52, y: 97 }),
  comboBox('comQuality', {
    ...combo,
    x: 176,
    y: 88,
    width: 376,
    visibleNum: 9,
    labelStroke: 4,
    labelStrokeColor: '#1d2b2e',
  }),
  rule(152),
  checkBox('chkPowerUpStop', { ...check, label: '装备战力提升时停止', x: 52, y: 180 }),
  checkBox('chkAnd', { ...check, label: '同时', x: 98, y: 238 }),
  checkBox('chkOr', { ...check, label: '或', x: 238, y: 238 }),
  checkBox('chkAttribute1', { ...check, label: '套装为', x: 52, y: 296 }),
  comboBox('comAttr1', { ...combo, x: 238, y: 292 }),
  rule(356),
  checkBox('chkDigQuick', { ...check, label: '自动锻打加速', x: 52, y: 384 }),
  label('lblLiftCard', { x: 238, y: 389 }),
  checkBox('chkConsume', { ...check, label: '基础挑战消耗', x: 52, y: 446 }),
  comboBox('comConsumeNum', { ...combo, x: 238, y: 442 }),
  label('txt_itemName', { x: 420, y: 451 }),
  button('btnStart', { ...look.mainButton, label: '开始', centerX: 0, y: 530 }),
  htmlText('', { text: "条件不足的装备将自动<span color='#e74444'>分解</span>", centerX: 0, y: 608, fontSize: 21 }),
) {}
