import { box, button, hbox, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { realmPlate } from '#ui/players/parts';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { barDigits } from '#ui/text/barDigits';
import { fontImage } from '#ui/text/parts';

const whole = { width: 614, height: 965, mouseThrough: true };
const pedestal = { y: 66, width: 240, height: 190 };
const outlined = { color: '#fbf9fa', stroke: 4, strokeColor: '#1d2b2e', width: 240, align: 'center' } as const;
const capTitle = { ...outlined, text: '等级上限', fontSize: 21, y: 254 };
const cap = { ...outlined, text: '1级', fontSize: 26, y: 280, color: '#ffe9a8' };
const bar = { width: 540, height: 26, sizeGrid: '0,12,0,12' };
const [LEFT, MIDDLE, RIGHT] = [40, 187, 334];

export class RealmUI extends layout(
  whole,
  image('bg', { skin: 'res/bg/img_realmBg1.png', width: 614, height: 500 }),
  box('viewDi', { y: 500, width: 614, height: 465 }, image('', look.inset)),
  box('', { x: 47, y: 324, width: 520, height: 162 }, image('', { ...look.inset, alpha: 0.92 })),
  part(AttrCompareBox)('attrBox', { x: 72, y: 338, width: 480, height: 136 }),
  box(
    'box1',
    whole,
    image('di1', { skin: 'realm/img_dd1.png', ...pedestal, x: LEFT }),
    image('di2', { skin: 'realm/img_dd2.png', ...pedestal, x: RIGHT }),
    image('', { skin: 'common/img_jt2.png', centerX: 0, y: 140 }),
    realmPlate('boxName1', { x: LEFT + 15, y: 16 }),
    realmPlate('boxName2', { x: RIGHT + 15, y: 16 }),
    label('', { ...capTitle, x: LEFT }),
    label('', { ...capTitle, x: RIGHT }),
    label('txt_level1', { ...cap, x: LEFT }),
    label('txt_level2', { ...cap, x: RIGHT }),
    hbox('itemBox', { centerX: 0, y: 520, space: 10 }),
    label('txt_tip', { text: '达成以上条件且修为足够时方可突破', centerX: 0, y: 790, fontSize: 21, color: '#556067' }),
    box(
      'jdBox',
      { centerX: 0, y: 828, width: bar.width, height: bar.height },
      image('jdBg', { skin: 'common/progBig.png', ...bar }),
      image('jd', { skin: 'common/progBig$progress.png', ...bar }),
      fontImage('txt_jd', { ...barDigits, centerX: 0, centerY: 0 }),
    ),
    button('btn_dj', { ...look.mainButton, label: '突 破', centerX: 0, bottom: 24 }),
  ),
  box(
    'box2',
    { ...whole, visible: false },
    image('', { skin: 'realm/img_dd2.png', ...pedestal, x: MIDDLE }),
    realmPlate('boxName3', { x: MIDDLE + 15, y: 16 }),
    label('', { ...capTitle, x: MIDDLE, bold: true }),
    label('txt_level3', { ...cap, x: MIDDLE }),
    image('', { skin: 'realm/img_maxDi.png', x: 20, y: 520, width: 574, height: 425 }),
    image('imgMax', {
      skin: 'common/img_maxlv.png',
      x: 307,
      y: 850,
      anchorX: 0.5,
      anchorY: 0.5,
      scaleX: 1.5,
      scaleY: 1.5,
    }),
  ),
) {}
