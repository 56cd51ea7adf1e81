import { box, button, checkBox, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { itemGrid } from '#ui/items/parts';
import { countdown } from '#ui/text/parts';
import { ShenDiaoJdItemUI } from './ShenDiaoJdItemUI';

const hub = { x: 360, y: 540, anchorX: 0.5, mouseEnabled: false };
const middle = { centerX: 0, centerY: 0 };

export class ShenDiaoPanelUI extends layoutOf(Dialog)(
  { width: 708, height: 1233 },
  image('', look.dialog),
  image('', { skin: 'res/bg/img_shenDiaoBg.png', x: 24, y: 84, width: 660, height: 756 }),
  image('', { skin: 'shenDiao/img_title.png', x: 354, y: 38, anchorX: 0.5, anchorY: 0.5 }),
  image('', { skin: 'shenDiao/img_eagle.png', x: 250, y: 92, width: 220, height: 200 }),
  image('', { ...hub, skin: 'shenDiao/img_wheel.png', y: 532, width: 572, height: 572, anchorY: 0.5 }),
  image('selectImg', { ...hub, skin: 'shenDiao/img_select.png', width: 178, height: 292, anchorY: 1, visible: false }),
  box('circleBox', { x: 1, y: 173, width: 700, height: 660, mouseThrough: true }),
  box(
    'zhen',
    { ...hub, width: 70, height: 126, anchorY: 1 },
    image('', { skin: 'shenDiao/img_zhen.png', width: 70, height: 77 }),
  ),
  image('', { ...hub, skin: 'shenDiao/img_zhenBg.png', width: 120, height: 120, anchorY: 0.5 }),
  emblemButton('btn_gl', 'shenDiao/btn_gl.png', { x: 40, y: 100, width: 92, height: 92 }),
  box(
    '',
    { x: 24, y: 852, width: 660, height: 136 },
    image('', look.inset),
    label('', { text: '累计次数', x: 12, width: 112, y: 32, align: 'center' }),
    label('txt_count', { x: 12, width: 112, y: 64, align: 'center', fontSize: 30, color: '#8a5a1e' }),
    list('_list', { cell: ShenDiaoJdItemUI, x: 141, y: 14, width: 376, height: 112, repeatY: 1, hScrollBarSkin: '' }),
    box(
      'box6',
      { x: 540, y: 8, width: 94, height: 120, visible: false },
      box(
        'itemBox6',
        { width: 94, height: 94 },
        image('bg6', { ...middle, skin: 'shenDiao/img_yd.png', width: 100, height: 100 }),
        itemGrid('rareItem', { ...middle, onlyShowIcon: true, mouseAbled: false, mouseEnabled: false }),
        image('gou6', { ...middle, skin: 'common/img_gou.png' }),
        image('btn_add', { ...middle, skin: 'shenDiao/img_add.png', width: 52, height: 52 }),
      ),
      label('txt_num6', { centerX: 0, y: 95, color: '#ca6e24' }),
    ),
  ),
  label('txt_ci', { centerX: 0, y: 1008 }),
  button('cjBox', { ...look.mainButton, skin: 'shenDiao/btn_1.png', centerX: 0, y: 1050, width: 230, height: 72 }),
  label('txt_lb', {
    text: '点击抽奖',
    font: 'KaiTi',
    fontSize: 32,
    color: '#fefeff',
    centerX: 0,
    y: 1067,
    mouseEnabled: false,
  }),
  countdown('txt_cd', { fontSize: 28, color: '#fefeff', centerX: 0, y: 1068, mouseEnabled: false }),
  checkBox('btn_check', { ...look.checkBox, label: '跳过动画', x: 500, y: 1069 }),
  countdown('txt_time', { centerX: 0, y: 1146 }),
  button('btn_close', { ...look.close, name: 'btn_close', right: 0 }),
) {}
