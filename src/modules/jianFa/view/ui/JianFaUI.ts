import { box, button, checkBox, hbox, image, label, layout, list, panel } from '#engine';
import { look } from '#ui/controls/look';
import { DaoLvRoleGrid } from '#ui/items/DaoLvRoleGrid';
import { costLine } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { barDigits } from '#ui/text/barDigits';
import { fontImage, mhtml } from '#ui/text/parts';
import { JianFaBaseItemUI } from './JianFaBaseItemUI';
import { familyParts } from './JianFaChangePanelUI';
import { levelDigits, stageDigits } from './jianFaDigits';

const ground = { width: 602, height: 330 } as const;
const link = { fontSize: 20, color: '#e74444', underline: true } as const;
const bar = { height: 24, sizeGrid: '0,12,0,12' } as const;
const foot = { y: 806, width: 614, height: 150, visible: false } as const;

export class JianFaUI extends layout(
  { width: 614, height: 967 },
  box('bg', { ...ground, x: 6, clip: { ...ground, x: 0, y: 0 }, mouseEnabled: false }),
  box(
    '',
    { x: 6, y: 334, width: 602, height: 44 },
    image('', look.row),
    label('', { text: '总加成', x: 12, centerY: 0, font: 'KaiTi', color: '#ca6e24' }),
    attributeList('txt_attr', {
      x: 90,
      y: 5,
      width: 460,
      height: 34,
      columns: 3,
      fontSize: 22,
      separator: '',
      isCentred: true,
    }),
    button('btn_xiang', { skin: 'common/btn_xiang.png', right: 4, centerY: 0, width: 36, height: 36 }),
  ),
  box('', { x: 16, y: 392, width: 120, height: 112 }, ...familyParts),
  button('btn_jt', { skin: 'common/btn_change.png', x: 132, y: 414 }),
  list('_list', { cell: JianFaBaseItemUI, x: 200, y: 386, width: 398, height: 122, spaceX: 12, hScrollBarSkin: '' }),
  box(
    '',
    { x: 16, y: 516, width: 582, height: 146 },
    image('', look.inset),
    label('txt_js', { x: 10, y: 16, width: 120, align: 'center', fontSize: 22, leading: 4 }),
    label('txt_state', { text: '(学习激活)', x: 10, y: 108, width: 120, align: 'center', fontSize: 20 }),
    mhtml('txt_descName', { x: 146, y: 18, width: 260, fontSize: 20 }),
    panel(
      'descPanel',
      { x: 146, y: 54, width: 420, height: 82, vScrollBarSkin: '' },
      mhtml('txt_desc', { width: 420, fontSize: 20, leading: 6, color: '#2c925b', wordWrap: true }),
    ),
    hbox(
      'activeItemBox',
      { right: 14, y: 8, align: 'middle', space: 4, visible: false },
      label('', { ...link, text: '消耗' }),
      image('needIcon', { width: 40, height: 40 }),
      label('', { ...link, text: '激活' }),
    ),
  ),
  hbox(
    '',
    { x: 30, y: 682, align: 'middle', space: 4 },
    fontImage('txt_jie', stageDigits),
    fontImage('txt_lv', levelDigits),
  ),
  mhtml('txt_downAttr', { right: 46, y: 690, width: 260, align: 'right', fontSize: 22 }),
  box(
    'jdBox',
    { x: 30, y: 728, width: 538, height: 24 },
    image('', { ...bar, skin: 'jianFa/img_jdBg.png', width: 538 }),
    image('jd', { skin: 'jianFa/img_jd.png', width: 0, height: 24 }),
    fontImage('txt_sld', { ...barDigits, centerX: 0, centerY: 0 }),
  ),
  label('lblFlyExp', {
    centerX: 0,
    y: 716,
    fontSize: 28,
    color: '#2c925b',
    stroke: 4,
    strokeColor: '#fffdf6',
    visible: false,
  }),
  panel('', { x: 30, y: 758, width: 554, height: 40, hScrollBarSkin: '' }, hbox('boxBase', { y: 4, space: 8 })),
  box(
    'lwBox',
    foot,
    list('_list2', { cell: DaoLvRoleGrid, x: 40, y: 16, width: 330, height: 108, spaceX: 6, hScrollBarSkin: '' }),
    button('btn_lw', { ...look.mainButton, label: '练 武', right: 46, y: 16 }),
    checkBox('btn_check', {
      skin: 'common/checkbox.png',
      stateNum: 2,
      label: '十连练武',
      labelSize: 22,
      labelColors: '#2d3f48',
      x: 416,
      y: 90,
    }),
  ),
  box(
    'tpBox',
    foot,
    costLine('itemBox', { centerX: 0, y: 20 }),
    button('btn_tp', { ...look.mainButton, label: '突 破', centerX: 0, y: 64 }),
  ),
  label('max', {
    text: '已升至最高',
    font: 'KaiTi',
    fontSize: 36,
    color: '#ca6e24',
    centerX: 0,
    y: 856,
    visible: false,
  }),
) {}
