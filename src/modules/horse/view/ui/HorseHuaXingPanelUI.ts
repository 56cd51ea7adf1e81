import { box, button, data, image, label, layout, list } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { costLine, itemGrid } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';
import type { LookEntry } from '../../horseRules';

const cell = { width: 98, height: 98 } as const;
const middle = { centerX: 0, centerY: 0 } as const;
const action = { centerX: 0, y: 540, visible: false } as const;

export class HorseHuaXingItemUI extends layout(
  cell,
  data<LookEntry>(),
  itemGrid('grid', { mouseEnabled: false, mouseAbled: false }),
  box(
    'imgMask',
    cell,
    image('', { ...cell, skin: 'horse/img_lockBg.png' }),
    image('', { skin: 'common/img_lock.png', right: 4, bottom: 4, width: 34, height: 34 }),
  ),
  image('gou', { ...middle, skin: 'common/img_gou2.png', visible: false }),
  image('selectBox', { ...cell, skin: 'horse/img_select.png', visible: false }),
) {}

export class HorseHuaXingPanelUI extends layout(
  { width: 614, height: 870 },
  image('', { skin: 'res/bg/img_horseHxBg.png', width: 614, height: 360 }),
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 260, width: 260, height: 76 }),
  movieBone('body', { x: 307, y: 296, scaleX: 0.56, scaleY: 0.56, mouseEnabled: false }),
  image('', { skin: 'horse/img_nameBg.png', centerX: 0, y: 14, width: 240, height: 44 }),
  label('txt_name', { centerX: 0, y: 22, font: 'KaiTi', fontSize: 27, color: '#f7e6b5' }),
  box(
    'btn_jc',
    { right: 12, y: 12, width: 92, height: 72 },
    image('', { skin: 'common/img_notice.png', centerX: 0 }),
    label('', {
      text: '累计加成',
      centerX: 0,
      y: 46,
      fontSize: 20,
      ...look.outlined,
    }),
  ),
  box(
    '',
    { x: 20, y: 372, width: 574, height: 116 },
    image('', look.inset),
    attributeList('attrList', { x: 36, y: 18, width: 526, height: 52, columns: 3, spaceX: 6 }),
    mhtml('txt_desc', { left: 20, right: 20, y: 70, align: 'center' }),
  ),
  costLine('needBox', { centerX: 0, y: 500, format: String, visible: false }),
  button('btn_active', { ...look.mainButton, ...action, label: '激 活' }),
  button('btn_hh', { ...look.mainButton, ...action, label: '幻 化' }),
  button('btn_cancl', { ...look.sideButton, ...action, label: '取 消' }),
  box('', { x: 20, y: 616, width: 574, height: 238 }, image('', look.inset)),
  list('_list', {
    cell: HorseHuaXingItemUI,
    x: 38,
    y: 630,
    width: 538,
    height: 210,
    repeatX: 5,
    spaceX: 12,
    spaceY: 12,
    vScrollBarSkin: '',
  }),
) {}
