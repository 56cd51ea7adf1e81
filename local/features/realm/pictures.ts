/*
 * Describes the art of the realm windows and of the tip for changed equipment: still pictures, one
 * movie and one skeleton. Most pictures name a ready-made kind or a place and time, while the
 * seated figure is put together from three existing painters. Rows for states and equipment slots
 * are made from lists, so their file names depend on the order of those lists. The realm feature
 * spreads the result into itself.
 */
import { chase } from '#local/art/effects';
import type { Artwork, FrameRequest } from '#local/art/index';
import { KINDS } from '#local/art/kinds';
import { levelUpFigure } from '#local/art/levelUp';
import type { Motion } from '#local/art/motions';
import { GOLD } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { TIP_SLOTS } from '#modules/roleWindow/ui/RoleEquipChangeTipUI';

/** One who meditates on a pedestal, in a halo. */
const seated: Painter = (ink, sketch) => {
  // The inner painters get the same sketch with another width and height, so shape and material
  // pass through to the icon and make one figure jade and the other gold.
  const { width, height } = sketch;
  // Saving and restoring the ink keeps each shift to its own part; without it the offsets would
  // add up.
  const at = (x: number, y: number, paint: Painter, across: number, down: number) => {
    ink.save();
    ink.translate(x, y);
    paint(ink, { ...sketch, width: across, height: down });
    ink.restore();
  };
  // The order is from back to front: pedestal, halo, figure. In a width of 200 the pedestal spans
  // 10 to 190, the halo starts at 20 and the figure at 24, four inside the halo on each side.
  at(10, height - 84, KINDS.pedestal.paint, width - 20, 84);
  at(width / 2 - 80, 0, KINDS.halo.paint, 160, 160);
  at(width / 2 - 76, 4, KINDS.icon.paint, 152, 152);
};

/** Light rises round the role as it changes. */
const rising: Motion = {
  seconds: 0.9,
  tracks: {
    seal: { grow: [0.4, 1, 1.1, 1.2], fade: [0.4, 0.8, 0.6, 0] },
    pillar: { grow: [0.6, 1.3, 1.4, 1.4], fade: [0.3, 1, 1, 0] },
    motes: { y: [-30, 90, 180, 250], fade: [0, 1, 1, 0] },
  },
};

/**
 * The position gives the file name: the third look becomes img_state3. A row put in the middle
 * would shift the pictures of those behind it.
 */
const STATES: readonly Omit<FrameRequest, 'name'>[] = [
  { kind: 'darkTitle', text: '进行中' },
  { kind: 'darkTitle', text: '进行中' },
  { kind: 'ribbon', text: '可领取' },
  { kind: 'jadeRibbon', text: '已完成' },
  { kind: 'darkTitle', text: '进行中' },
];

/**
 * Matched by index with TIP_SLOTS, so both lists must keep the same order and length, or a slot
 * gets another's name or none.
 */
const SLOT_NAMES = ['武器', '衣袍', '护腕', '项链', '法靴', '头冠', '戒指', '玉佩'];

const changeTip: FrameRequest[] = [
  { name: 'roleEquipChange/img_minbg.png', kind: 'tooltip' },
  { name: 'roleEquipChange/img_des.png', kind: 'title', text: '装备更换', height: 32 },
  { name: 'roleEquipChange/img_line.png', kind: 'rule' },
  { name: 'roleEquipChange/img_grid.png', kind: 'plainSlot' },
  ...TIP_SLOTS.map((slot, index): FrameRequest => {
    // The file name carries the slot's own value, while the text follows its position in the list.
    return { name: `roleEquipChange/img_name${slot}.png`, kind: 'darkTitle', text: SLOT_NAMES[index], height: 24 };
  }),
];

/**
 * In the state pictures the height of 32 stands before the spread look, so a look that brings its
 * own height would win.
 */
export const artwork: Artwork = {
  pictures: [
    { name: 'realm/title1.png', kind: 'title', text: '境 界' },
    { name: 'realm/title2.png', kind: 'title', text: '天 赋' },
    { name: 'realm/lb1.png', kind: 'caption', text: '境界' },
    { name: 'realm/lb2.png', kind: 'caption', text: '天赋' },
    { name: 'realm/img_title2.png', kind: 'title', text: '突破成功', height: 84 },
    { name: 'realm/img_dd1.png', paint: seated, shape: 'meditation', material: 'jade' },
    { name: 'realm/img_dd2.png', paint: seated, shape: 'meditation', material: 'gold' },
    { name: 'realm/img_maxDi.png', place: 'heaven', time: 'day', shape: 'lotus', material: 'gold' },
    ...STATES.map((look, index) => ({ name: `realm/img_state${index + 1}.png`, height: 32, ...look })),
    { name: 'res/bg/img_realmBg1.png', place: 'peaks', time: 'dusk' },
    { name: 'res/bg/img_realmBg2.jpg', place: 'peaks', time: 'night' },
    ...changeTip,
  ],
  movies: { 'res/animation/roleEquipChangeTipEff.json': () => ({ effect: chase, size: [84, 84], tone: GOLD }) },
  skeletons: {
    'res/animation/realmEff/fx_jingjietisheng.skel': () => ({ figure: levelUpFigure, motions: { animation: rising } }),
  },
};
