import { box, image, label, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';

const FOOT = 852;

export class DongTianPanelUI extends layout(
  { width: 604, height: 960, centerX: 0 },
  image('', { skin: 'res/bg/img_dongTianBg.png', width: 604, height: 960 }),
  movieBitmap('_eff1', { x: 10, y: 260, mouseEnabled: false }),
  movieBitmap('_eff2', { x: 594, y: 380, scaleX: -1, mouseEnabled: false }),
  image(
    'nameBg',
    {
      skin: 'common/img_hdzbTitleBg2.png',
      sizeGrid: '0,40,0,40',
      centerX: 0,
      y: 24,
      width: 380,
      height: 48,
      visible: false,
    },
    label('txt_name', { font: 'KaiTi', fontSize: 27, color: '#f7e6b5', centerX: 0, centerY: 0 }),
  ),
  box(
    'adBox',
    { x: 16, y: 752, visible: false },
    image('', { ...look.darkPlate, x: 50, y: 24, width: 204, height: 36 }),
    emblemButton('btn_an', 'dongTian/btn_video.png', {}),
    label('txt_free', { x: 90, y: 30, fontSize: 22, color: '#fbf9fa' }),
  ),
  emblemButton('btn_record', 'dongTian/btn_record.png', { x: 16, y: FOOT }),
  emblemButton('btn_refresh', 'dongTian/btn_refresh.png', { x: 106, y: FOOT }),
  box(
    'glBox',
    { x: 200, y: FOOT, width: 204, height: 84 },
    image('', { ...look.darkPlate, x: 50, y: 6, width: 154, height: 72 }),
    emblemButton('gl', 'dongTian/btn_gl.png', {}),
    label('txt_val1', { x: 100, y: 13, color: '#a8f0c0' }),
    label('txt_val2', { x: 100, y: 45, color: '#fbf9fa' }),
  ),
  emblemButton('btn_jbp', 'dongTian/btn_jbp.png', { x: 414, y: FOOT, visible: false }),
  emblemButton('btn_auto', 'dongTian/btn_auto1.png', { x: 504, y: FOOT }),
  emblemButton('btn_tx', 'dongTian/btn_tx.png', { x: 504, y: 752 }),
) {}
