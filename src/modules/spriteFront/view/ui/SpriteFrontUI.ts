// The layouts of a spirit-front screen. No module opens them yet.
import { box, button, checkBox, comboBox, Dialog, image, label, layout, layoutOf, list, slider, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemGrid } from '#ui/items/parts';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { AttrHtmlItem } from '#ui/rows/AttrHtmlItem';
import { HtmlTextRender } from '#ui/text/HtmlTextRender';
import { bandHeading, ornateHeading } from '#ui/text/headings';
import { fontImage, mhtml } from '#ui/text/parts';

const rateDigits = { skin: 'spriteFront/font_per.png', chars: '0123456789.%' } as const;

/** Cells in a ring round the centre, named by their slots. */
const ring = (firstSlot: number, count: number, radius: number, side: number) =>
  Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * (index + 0.5)) / count;
    const place = { centerX: Math.round(radius * Math.sin(angle)), centerY: Math.round(-radius * Math.cos(angle)) };
    return itemGrid('', { ...place, name: `${firstSlot + index}`, width: side, height: side });
  });

export class SpriteFrontUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_spriteFrontBg.png', width: 614, height: 614 }),
  box(
    'boxPieces',
    { width: 614, height: 614 },
    ...ring(201, 4, 148, 98),
    ...ring(301, 8, 268, 80),
    itemGrid('centerItem', { centerX: 0, centerY: 0 }),
  ),
  bandHeading('属性加成', 626),
  list('baseBox', { cell: AttrHtmlItem, x: 22, y: 676, width: 570, height: 110, repeatX: 4, spaceY: 6 }),
  label('lblStage', { x: 30, y: 818 }),
  goalBar('lblProgress', { x: 130, y: 820, width: 450 }),
  button('btnAuto', { ...look.sideButton, label: '自 动', centerX: -195, bottom: 24 }),
  button('btnActive', { ...look.mainButton, label: '提炼奇门', labelSize: 28, centerX: 0, bottom: 24 }),
  button('btnCanwu', { ...look.sideButton, label: '参 悟', centerX: 195, bottom: 24 }),
) {}

const section = { cell: HtmlTextRender, x: 70, width: 400, height: 90, repeatX: 2, spaceX: 40, spaceY: 8 } as const;

export class SpriteFrontAttrPanelUI extends layoutOf(Dialog)(
  { width: 520, height: 680 },
  ...darkPopup('详细属性'),
  ornateHeading('基础属性', 70),
  list('_list1', { ...section, y: 114 }),
  ornateHeading('战斗属性', 214),
  list('_list2', { ...section, y: 258 }),
  ornateHeading('战斗抗性', 358),
  list('_list3', { ...section, y: 402 }),
  ornateHeading('觉醒奇门', 502),
  mhtml('html4', { x: 70, y: 546, width: 380, height: 110, color: '#fbf9fa', wordWrap: true }),
) {}

export class SpriteFrontRateItemUI extends layout(
  { width: 260, height: 36 },
  fontImage('fontRate', { ...rateDigits, x: 10, centerY: 0 }),
  image('imgArrow', { skin: 'common/img_jt1.png', centerX: 0, centerY: 0 }),
  fontImage('fontChange', { ...rateDigits, x: 160, centerY: 0 }),
) {}

export class SpriteFrontCanwuUI extends layout(
  { width: 614, height: 620 },
  itemGrid('item', { x: 30, y: 24 }),
  label('lblName', { x: 148, y: 26 }),
  label('lblWx', { text: '当前悟性：', right: 30, y: 26 }),
  label('lblDesc', { x: 148, y: 64, width: 436, fontSize: 21, wordWrap: true }),
  bandHeading('提炼概率', 146),
  list('listColor', { cell: SpriteFrontRateItemUI, x: 40, y: 198, width: 534, height: 230, repeatX: 2, spaceX: 14 }),
  button('btnLess', { skin: 'common/btn_rec.png', x: 110, y: 452 }),
  slider('slider', { skin: 'common/buyCountSet.png', centerX: 0, y: 459, width: 280, min: 1, max: 100 }),
  button('btnMore', { skin: 'common/btn_add.png', right: 110, y: 452 }),
  button('btnUse', { ...look.mainButton, label: '使 用', centerX: 0, bottom: 24 }),
) {}

const tick = { skin: 'common/checkbox.png', stateNum: 2, labelSize: 22, labelColors: '#2d3f48', centerY: 0 } as const;
const choice = { skin: 'common/combobox.png', x: 260, width: 260, centerY: 0 } as const;
const line = { width: 534, height: 48 } as const;

export class SpriteFrontSetUI extends layout(
  { width: 614, height: 620 },
  label('', { text: '开启自动模式后，满足以下条件将提示', centerX: 0, y: 24 }),
  vbox(
    '',
    { x: 40, y: 72, space: 6 },
    box('', line, label('', { text: '奇门品质', centerY: 0 }), comboBox('cbQuality', choice)),
    box('', line, checkBox('chkPowerUp', { ...tick, label: '战力提升时停止' })),
    box('', line, checkBox('chkAttr1', { ...tick, label: '属性' }), comboBox('cbAttr1', choice)),
    box('', line, checkBox('chkAnd', { ...tick, label: '同时' }), checkBox('chkOr', { ...tick, label: '或', x: 130 })),
    box('', line, checkBox('chkAttr2', { ...tick, label: '奇门组合' }), comboBox('cbAttr2', choice)),
    box('', line, checkBox('chkQuick', { ...tick, label: '提炼加速' })),
    box('', line, checkBox('chkConsume', { ...tick, label: '基础消耗' }), comboBox('cbConsume', choice)),
  ),
  button('btnStart', { ...look.mainButton, label: '开始', centerX: 0, bottom: 24 }),
) {}
