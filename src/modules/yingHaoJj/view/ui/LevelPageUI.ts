import { box, image, label, layout, list } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { YingHaoJjItem1UI } from './YingHaoJjItem1UI';

const head = { y: 8, font: 'KaiTi', fontSize: 26, color: '#8a5a1e' };
const lock = { skin: 'yingHaoJj/img_lock.png', y: 6, width: 28, height: 28 };
const glow = { alignCenter: true, mouseEnabled: false, visible: false };

export class LevelPageUI extends layout(
  { width: 582, height: 900 },
  image('', { skin: 'res/bg/img_yingHaoJjBg.png', width: 582, height: 190 }),
  label('', { ...look.outlined, text: '总积分', x: 24, y: 78 }),
  label('txt_jf', { ...look.outlined, x: 104, y: 68, fontSize: 36, color: '#ffe08a' }),
  movieBitmap('_eff2', { ...glow, x: 140, y: 88 }),
  label('txt_needPoint', { ...look.outlined, x: 24, y: 118, fontSize: 20 }),
  goalBar('jd', { x: 24, y: 148, width: 390 }),
  box(
    'itemBox',
    { x: 446, y: 62, width: 110, height: 120 },
    movieBitmap('_eff', { ...glow, x: 55, y: 48 }),
    image('icon1', { x: 7, width: 96, height: 96 }),
    label('txt_has', { ...look.outlined, centerX: 0, y: 94 }),
  ),
  box('', { x: 96, y: 196 }, label('', { ...head, text: '基础福利' })),
  box(
    'jinJieBox',
    { x: 212, y: 196, width: 136, height: 44 },
    label('', { ...head, text: '进阶福利' }),
    image('lock1', { ...lock, x: 104 }),
  ),
  box(
    'chaoZhiBox',
    { x: 396, y: 196, width: 136, height: 44 },
    label('', { ...head, text: '超值福利' }),
    image('lock2', { ...lock, x: 104 }),
  ),
  list('_list1', { cell: YingHaoJjItem1UI, y: 242, width: 582, height: 653, vScrollBarSkin: '' }),
  box(
    'nextBox',
    { y: 645, width: 582, height: 250, visible: false },
    image('', look.row),
    box(
      'bxBox',
      { x: 30, y: 40, width: 160, height: 160 },
      movieBitmap('bxEff', { ...glow, source: 'res/animation/yingHaoJjBoxEff.json', x: 80, y: 80 }),
      image('', { skin: 'yingHaoJj/img_box.png', x: 10, y: 10, width: 140, height: 140 }),
    ),
    label('txt_canGet', { x: 220, y: 44, fontSize: 28, color: '#2c925b' }),
    label('txt_next', { x: 220, y: 92 }),
    label('txt_nextDesc', { x: 220, y: 134, width: 336, wordWrap: true, leading: 6, fontSize: 21, color: '#8a5a1e' }),
  ),
  movieBitmap('_flyEff', { ...glow, source: 'res/animation/equipPath.json', rotation: 130 }),
  movieBitmap('_baoEff', { ...glow, source: 'res/animation/equipBao.json', x: 110, y: 765 }),
) {}
