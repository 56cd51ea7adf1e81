import type { FaBaoGridVO } from '#data/growth/FaBaoConfig';
import { box, button, data, image, label, layout } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { buttonPlus } from '#ui/controls/parts';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';

/** From one ring of the level band to the next. */
export const BAND_STEP = 112;

const ringAt = (place: number) => ({ x: 63 + BAND_STEP * (place - 1), y: 32, anchorX: 0.5, anchorY: 0.5 });
const ring = (place: number) => ({ ...ringAt(place), skin: 'faBao/img_ring.png', width: 50, height: 50 });
const level = (place: number) => ({
  ...ringAt(place),
  fontSize: 22,
  color: '#fbf9fa',
  stroke: 3,
  strokeColor: '#0c3029',
});
const bar = { x: 63, y: 25, width: 448, height: 14, sizeGrid: '5,3,5,3' } as const;
const page = { skin: 'common/btn_page.png', y: 160, anchorX: 0.5, anchorY: 0.5 } as const;
const carry = { right: 16, y: 250, width: 110, height: 46, labelStateNum: 1 } as const;
const centred = { left: 20, right: 20, align: 'center', fontSize: 22 } as const;

export class FaBaoDetailPanelUI extends layout(
  { width: 614, height: 930 },
  data<FaBaoGridVO>(),
  image('', { skin: 'res/bg/img_faBaoAltar.jpg', width: 614, height: 310 }),
  image('', { skin: 'faBao/img_zsBg.png', centerX: 0, y: 238, width: 170, height: 64 }),
  box('bodySp', { x: 307, y: 144, mouseEnabled: false }, movieBone('body', {})),
  button('btn_left', { ...page, x: 46, scaleX: -1 }),
  button('btn_right', { ...page, x: 568 }),
  buttonPlus('btn_shang', { ...carry, skin: 'faBao/btn_state1.png', labelSkin: 'faBao/img_name2.png' }),
  buttonPlus('btn_xia', { ...carry, skin: 'faBao/btn_state2.png', labelSkin: 'faBao/img_name1.png' }),
  image('', { skin: 'common/img_giftBg.png', sizeGrid: '10,10,10,10', centerX: 0, y: 318, width: 300, height: 40 }),
  mhtml('txt_name', { ...centred, y: 326 }),
  box(
    '',
    { x: 20, y: 366, width: 574, height: 116 },
    image('', look.inset),
    mhtml('txt_desc', { x: 18, y: 14, width: 486, height: 92, fontSize: 22, leading: 6, wordWrap: true }),
    button('btn_xiang', { skin: 'common/btn_xiang.png', right: 12, y: 12 }),
  ),
  box(
    '',
    { x: 20, y: 490, width: 574, height: 112 },
    image('', look.inset),
    attributeList('_attrList', { x: 100, y: 16, width: 400, height: 54, columns: 2, spaceX: 40, separator: '' }),
    mhtml('txt_attr', { ...centred, y: 30, color: '#e74444' }),
    label('txt_tip', { text: '所有神兵加成同时生效', centerX: 0, bottom: 10, fontSize: 19, color: '#74848e' }),
  ),
  box(
    'jdBox',
    { x: 20, y: 606, width: 574, height: 96 },
    image('', { ...bar, skin: 'common/img_progressBg.png' }),
    image('jd', { ...bar, skin: 'common/img_progress.png' }),
    image('di1', ring(1)),
    image('di2', ring(2)),
    image('di3', ring(3)),
    image('di4', ring(4)),
    image('di5', ring(5)),
    image('skillDi', { ...ringAt(5), skin: 'faBao/img_skillRing.png', width: 62, height: 62 }),
    label('txt_lv1', level(1)),
    label('txt_lv2', level(2)),
    label('txt_lv3', level(3)),
    label('txt_lv4', level(4)),
    label('txt_lv5', level(5)),
    mhtml('txt_down', { ...centred, y: 68 }),
  ),
  box('shardBox', { centerX: 0, y: 708, mouseEnabled: false }),
  button('btn_up', { ...look.mainButton, label: '升 级', centerX: 0, bottom: 18 }),
  label('txt_max', { text: '已升至最高级', font: 'KaiTi', fontSize: 36, color: '#ca6e24', centerX: 0, y: 740 }),
) {}
