import { box, button, checkBox, hbox, image, label, layout, part } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { barDigits } from '#ui/text/barDigits';
import { fontImage, mhtml } from '#ui/text/parts';
import { bonusDigits } from './horseDigits';
import { StageLineUI } from './StageLineUI';

const bar = { width: 540, height: 24 } as const;
const heading = { font: 'KaiTi', fontSize: 23, color: '#74848e', anchorX: 0.5 } as const;

export class HorseUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_horseBg.jpg', width: 614, height: 470 }),
  image('', { skin: 'res/bg/img_dz.png', centerX: 0, y: 320, width: 340, height: 96 }),
  box('bodySp', { x: 307, y: 366, mouseEnabled: false }),
  image('', { skin: 'horse/img_nameBg.png', centerX: 0, y: 14, width: 240, height: 44 }),
  label('txt_name', { centerX: 0, y: 22, font: 'KaiTi', fontSize: 27, color: '#f7e6b5' }),
  box(
    '',
    { x: 14, y: 14, width: 130, height: 80 },
    image('', { ...look.darkPlate, width: 130, height: 80 }),
    box(
      'typeBox',
      { width: 130, height: 80, visible: false },
      image('typeName', { centerX: 0, y: 6 }),
      fontImage('addNum', { ...bonusDigits, centerX: 0, y: 42 }),
    ),
    image('img_wu', { skin: 'horse/wu.png', centerX: 0, centerY: 0, visible: false }),
  ),
  image('', { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', centerX: 0, y: 432, width: 300, height: 52 }),
  hbox(
    '',
    { centerX: 0, y: 440, align: 'middle' },
    image('', { skin: 'common/power2.png' }),
    fontImage('fontPower', { skin: 'common/numPower.png', chars: '0123456789.万亿', gap: -14, numGap: -32 }),
  ),
  part(StageLineUI)('lvBox', { centerX: 0, y: 498 }),
  button('btn_xiang', { skin: 'common/btn_xiang.png', right: 36, y: 496 }),
  box(
    'jdBox',
    { ...bar, centerX: 0, y: 550 },
    image('jdBg', { ...bar, skin: 'horse/img_jdBg.png' }),
    image('jd', { ...bar, skin: 'horse/img_jd.png' }),
    fontImage('txt_jd', { ...barDigits, centerX: 0, centerY: 0 }),
    label('txt_max', { text: 'Max', centerX: 0, centerY: 0, fontSize: 26, color: '#ca6e24', visible: false }),
  ),
  box(
    '',
    { x: 20, y: 588, width: 574, height: 214 },
    image('', look.inset),
    mhtml('txt_attr', { left: 0, right: 0, y: 10, align: 'center', fontSize: 24 }),
    box(
      'nowBox',
      { y: 46 },
      label('', { ...heading, text: '当前', x: 170 }),
      label('', { ...heading, text: '下级', x: 400 }),
    ),
    part(AttrCompareBox)('attributes', { x: 105, y: 76, width: 460, height: 130, type: 2, fontSize: 23, space: 1 }),
  ),
  costLine('cost', { x: 250, y: 814, width: 210, format: String, visible: false }),
  button('btn_huaXing', { ...look.sideButton, label: '化 形', x: 70, y: 854 }),
  button('btn_up', { ...look.mainButton, label: '升 级', x: 270, y: 854 }),
  checkBox('btn_check', {
    skin: 'common/checkbox.png',
    stateNum: 2,
    label: '快速升级',
    labelSize: 22,
    labelColors: '#2d3f48',
    x: 454,
    y: 867,
  }),
  label('txt_tip', { centerX: 0, bottom: 18, fontSize: 20, color: '#74848e' }),
) {}
