import { box, button, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { artPicture, costLine } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const brush = { font: 'KaiTi', fontSize: 25 } as const;
const after = { ...brush, x: 350, color: '#2c925b' } as const;
const arrow = { skin: 'common/img_jt1.png', x: 286 } as const;
const slot = { skin: 'itemRes/img_itemBg0.png', x: 0, width: 98, height: 98 } as const;
const add = { skin: 'itemRes/img_itemAdd.png', centerX: 0, centerY: 0 } as const;
const limit = { ...brush, text: '25级\n解锁', color: '#e74444', align: 'center', centerX: 0, centerY: 0 } as const;
const action = { ...look.mainButton, right: 24, bottom: 16 } as const;
const stamp = { right: 36, bottom: 4, width: 146, height: 84, visible: false } as const;
const cost = { bottom: 32, width: 170, align: 'left' } as const;

export class MiFaDetailPanelUI extends layout(
  { width: 614, height: 965 },
  image('', { skin: 'res/bg/img_miFaStudy.jpg', width: 614, height: 350 }),
  image('', { skin: 'miFa/img_light.png', centerX: 0, y: 20, width: 320, height: 280 }),
  image('', { skin: 'miFa/img_nBg.png', centerX: 0, y: 14, width: 240, height: 42 }),
  label('txt_topName', { ...brush, fontSize: 28, centerX: 0, y: 20 }),
  artPicture('art', { centerX: 0, y: 70 }),
  label('txt_lv', { ...brush, color: '#fbf9fa', stroke: 4, strokeColor: '#111d22', centerX: 0, y: 244 }),
  box('effectBox', { x: 307, y: 155, mouseEnabled: false }),
  button('btn_zb', { ...look.mainButton, label: '装 备', centerX: 0, y: 280 }),
  image(
    'zbz',
    { skin: 'miFa/img_nBg.png', centerX: 0, y: 288, width: 160, height: 42 },
    label('txt_zbz', { ...brush, text: '装备中', color: '#f7e6b5', centerX: 0, centerY: 0 }),
  ),
  emblemButton('btn_change', 'miFa/btn_change.png', { right: 16, y: 254 }),
  box(
    'yjBox',
    { x: 20, y: 70, width: 98, height: 240, visible: false },
    label('', { ...brush, text: '印记', color: '#fbf9fa', centerX: 0 }),
    image('grid1', { ...slot, y: 34 }, image('btn_add1', add), label('txt_limit1', limit)),
    image('grid2', { ...slot, y: 140 }, image('btn_add2', add), label('txt_limit2', limit)),
  ),
  box(
    '',
    { x: 14, y: 380, width: 586, height: 338 },
    image('', look.inset),
    bandHeading('突破效果', -18),
    label('txt_stage', { ...brush, color: '#ca6e24', centerX: 0, y: 30 }),
    label('', { ...brush, text: '等级上限：', x: 100, y: 72 }),
    label('txt_lvMax1', { ...brush, x: 230, y: 72 }),
    image('jt1', { ...arrow, y: 74 }),
    label('txt_lvMax2', { ...after, y: 72 }),
    label('', { ...brush, text: '技能等级：', x: 100, y: 112 }),
    label('txt_skillLv1', { ...brush, x: 230, y: 112 }),
    image('jt2', { ...arrow, y: 114 }),
    label('txt_skillLv2', { ...after, y: 112 }),
    image('', { skin: 'common/img_line.png', left: 20, right: 20, y: 150 }),
    mhtml('txt_desc', { x: 28, y: 168, width: 530, height: 88, fontSize: 22, leading: 6, wordWrap: true }),
    costLine('fragments', { ...cost, x: 28 }),
    button('btn_tp', { ...action, label: '突 破' }),
    image('txt_max', { ...stamp, skin: 'miFa/img_maxJie.png' }),
  ),
  box(
    '',
    { x: 14, y: 750, width: 586, height: 202 },
    image('', look.inset),
    bandHeading('装备效果', -18),
    label('txt_lv2', { ...brush, color: '#ca6e24', centerX: 0, y: 30 }),
    attributeList('txt_equipAttr', {
      x: 20,
      y: 68,
      width: 546,
      height: 58,
      columns: 3,
      fontSize: 23,
      align: 'center',
      isCentred: true,
    }),
    costLine('moneyBox1', { ...cost, x: 28 }),
    costLine('moneyBox2', { ...cost, x: 190 }),
    button('btn_levelUp', { ...action, label: '升 级' }),
    image('maxJi', { ...stamp, skin: 'miFa/img_maxJi.png' }),
  ),
) {}
