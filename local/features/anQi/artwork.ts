/*
 * Describes the pictures and moving weapons that the hidden weapons window draws, keyed by the
 * file names the client loads. Icons, plates and boxes are derived from the weapon rows or short
 * lists, and the rest are written out. The order of KINDS, QUALITIES and the box materials decides
 * which picture gets which look.
 */
import { qualityTone } from '#local/art/palette';
import { prop } from '#local/art/props';
import { type Artwork, emblemsIn, type FrameRequest } from '#local/art/request';
import { ribbon } from '#local/art/words';
import { anQiType, KINDS, QUALITIES, skillIcons } from './weaponRows';

/**
 * Kinds and qualities count from 1, the lists from 0. Weapon 2306 has kind 6 and quality 3, so it
 * gets thrown daggers in water. The hand plays no part: 1306 looks the same.
 */
const icons = anQiType.map(({ id, subType, quality }): FrameRequest => {
  const { shape } = KINDS[subType - 1]!;
  return { name: `res/icon/anQi/${id}.png`, kind: 'icon', shape, material: QUALITIES[quality - 1]!.material };
});

/**
 * Quality 1 gets no plate here.
 */
const plates = [2, 3, 4, 5].map((quality): FrameRequest => {
  return {
    name: `anQi/img_di${quality}.png`,
    kind: 'plaque',
    paint: ribbon(qualityTone(quality)),
    width: 64,
    height: 28,
  };
});

/**
 * The number in the name equals the box id in anQiBox: 1 to 3 are the main hand's, locked, and 4
 * to 6 the off hand's. Reordering the materials changes which box wears them.
 */
const boxes = (['wood', 'jade', 'gold', 'iron', 'frost', 'amethyst'] as const).map((material, index): FrameRequest => {
  const shape = index < 3 ? 'locked-chest' : 'chest';
  return { name: `anQi/img_${index + 1}.png`, kind: 'icon', shape, material, width: 124, height: 124 };
});

export const artwork: Artwork = {
  pictures: [
    ...icons,
    ...plates,
    ...boxes,
    ...emblemsIn('res/icon/skill', skillIcons),
    { name: 'anQi/img_t1.png', kind: 'title', text: '主手暗器' },
    { name: 'anQi/img_t2.png', kind: 'title', text: '副手暗器' },
    { name: 'anQi/lb1.png', kind: 'caption', text: '技能' },
    { name: 'anQi/lb2.png', kind: 'caption', text: '属性' },
    { name: 'anQi/btn_gl.png', kind: 'emblem', shape: 'rolling-dices', material: 'bone', text: '概率' },
    { name: 'anQi/btn_tj.png', kind: 'emblem', shape: 'spell-book', material: 'jade', text: '图鉴' },
    { name: 'anQi/btn_cz.png', kind: 'emblem', shape: 'cycle', material: 'frost', text: '重置' },
    { name: 'anQi/img_grid.png', kind: 'plainSlot', width: 136, height: 122 },
    { name: 'anQi/img_jnd.png', kind: 'plainSlot' },
    { name: 'anQi/img_hw.png', kind: 'dark', width: 104, height: 104 },
    { name: 'anQi/img_tz.png', kind: 'pedestal', width: 196, height: 76 },
    { name: 'anQi/img_wjf.png', kind: 'icon', shape: 'talisman', material: 'cinnabar' },
    { name: 'anQi/img_ysz.png', kind: 'ribbon', text: '已上阵' },
    { name: 'anQi/img_fsysz.png', kind: 'jadeRibbon', text: '分身已上阵' },
    { name: 'anQi/img_max.png', kind: 'seal', text: '已满级' },
    { name: 'anQi/img_gxBg.png', kind: 'white' },
    { name: 'anQi/img_hd.png', kind: 'card', width: 120, height: 60 },
    { name: 'anQi/img_yd1.png', kind: 'head', width: 64, height: 40 },
    {
      name: 'anQi/img_jd.png',
      width: 12,
      height: 75,
      // Object.assign returns the ink itself, so the colour is set before the fill. The rectangle
      // repeats the picture's width and height and must change with them.
      paint: ink => Object.assign(ink, { fillStyle: '#3f9e80' }).fillRect(0, 0, 12, 75),
    },
    {
      name: 'anQi/img_jdBg.png',
      width: 12,
      height: 75,
      paint: ink => Object.assign(ink, { fillStyle: '#c4b896' }).fillRect(0, 0, 12, 75),
    },
    { name: 'anQi/img_num.png', kind: 'amberDigits', chars: '0123456789级', height: 36 },
    { name: 'anQi/img_power.png', kind: 'digits', chars: '0123456789.万亿', height: 26 },
    { name: 'res/bg/img_anQiBg1.png', kind: 'backdrop', place: 'hall', time: 'night', width: 614, height: 360 },
    { name: 'res/bg/img_anQiBg2.png', place: 'forest', time: 'night', width: 614, height: 936 },
    { name: 'res/bg/img_anQiBg3.png', place: 'lake', time: 'night', width: 614, height: 936 },
  ],
  skeletons: {
    'res/animation/anQi/*.skel': id => {
      // Two kinds share one skeleton name, and the first in KINDS decides the shape, so the wild
      // kind is drawn as thrown daggers. An id that no kind has would throw.
      const { shape } = KINDS.find(({ skeleton }) => skeleton === id)!;
      return prop(shape, 'steel', { size: 180, habit: shape === 'shuriken' ? 'spin' : 'float' });
    },
  },
};
