import { Path2D } from '@napi-rs/canvas';
import { fill, roundBox, stroke, wash } from '#local/art/brushes';
import { burst, type Effect, shine, swirl } from '#local/art/effects';
import type { Artwork, FrameRequest } from '#local/art/index';
import { MATERIALS, type Material } from '#local/art/materials';
import { clear, GOLD, INK } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { bodies } from './rows';

type Look = Omit<FrameRequest, 'name'>;

const { blossom } = MATERIALS;
const TITLES = { 1: '道 侣', 2: '游 历', 4: '道侣切磋' };
const TABS = ['道侣', '游历', '天赋', '加成'];
const LANDMARKS: readonly [shape: string, material: Material][] = [
  ['pagoda', 'gold'],
  ['maple-leaf', 'flame'],
  ['sailboat', 'wood'],
  ['ringing-bell', 'bronze'],
  ['peach', 'blossom'],
  ['sword-in-stone', 'frost'],
  ['moon', 'light'],
];

/** In a field of 100. */
const HEART = 'M50 92C20 70 5 52 5 34C5 8 40 3 50 26C60 3 95 8 95 34C95 52 80 70 50 92z';

const heart: Painter = (ink, { width }) => {
  const outline = new Path2D(HEART);
  ink.scale(width / 100, width / 100);
  fill(ink, outline, wash(ink, [0, 10, 0, 92], blossom.base, blossom.dark));
  stroke(ink, outline, blossom.line, 7);
  stroke(ink, outline, GOLD.light, 3);
};

const risingHearts: Effect = (ink, { width, height, time }) => {
  for (let index = 0; index < 9; index++) {
    const size = (0.25 + 0.12 * (index % 3)) * Math.sin(time * Math.PI);
    ink.save();
    ink.translate((width - 60) * (index / 8), (height - 60) * (1 - time * (0.6 + 0.1 * ((index * 3) % 5))));
    ink.scale(size, size);
    fill(ink, new Path2D(HEART), clear(blossom.base, 0.9));
    ink.restore();
  }
};

const flat = (colour: string, radius: number): Look => ({
  kind: 'veil',
  paint: (ink, { width, height }) => fill(ink, roundBox(0, 0, width, height, radius), colour),
});

const frames: Record<string, Look> = {
  ...Object.fromEntries(Object.entries(TITLES).map(([id, text]) => [`img_title${id}`, { kind: 'title', text }])),
  ...Object.fromEntries(TABS.map((text, index) => [`tab${index + 1}`, { kind: 'caption', text }])),
  ...Object.fromEntries(
    LANDMARKS.map(([shape, material], index) => [
      `img_place${index + 1}`,
      { kind: 'charm', shape, material, text: '' },
    ]),
  ),
  img_title5: { kind: 'title', text: '游历归来', height: 84 },
  img_banner: {
    place: 'blossoms',
    time: 'dusk',
    text: '以武会友\n切磋得胜 情谊愈深',
    shape: 'crossed-swords',
    material: 'blossom',
  },
  img_xin: { kind: 'black', width: 92, height: 92, paint: heart },
  img_mask: { ...flat(clear(INK.line, 0.5), 10), width: 182, height: 274 },
  img_nameDi: { kind: 'tooltip', width: 34, height: 118 },
  img_jd1: flat(blossom.dark, 0),
  img_jd2: flat('#c9c0a8', 0),
  img_jt1: { kind: 'greyLamp', width: 56, height: 56 },
  img_jt2: { kind: 'black', width: 56, height: 56, paint: heart },
  font_favour: { kind: 'whiteDigits', height: 40 },
  btn_fight: { kind: 'emblem', shape: 'crossed-swords', material: 'cinnabar', text: '挑战' },
  btn_yl: { kind: 'emblem', shape: 'compass', material: 'gold', text: '游历' },
};

export const artwork: Artwork = {
  bodies,
  pictures: [
    ...Object.entries(frames).map(([name, look]) => ({ ...look, name: `daoLv/${name}.png` })),
    { name: 'res/bg/img_daoLvBg.png', kind: 'backdrop', place: 'blossoms', time: 'dawn', width: 594, height: 430 },
    { name: 'res/bg/img_youLiBg.png', kind: 'backdrop', place: 'peaks', time: 'day', width: 594, height: 945 },
    ...Object.keys(bodies).map(id => ({ name: `res/ui/daolv/s${id}.png`, width: 180, height: 210 })),
  ],
  movies: {
    'res/animation/daoLvEff.json': () => ({ effect: shine, size: [416, 34], tone: blossom }),
    'res/animation/DaoLvHeartFullEff.json': () => ({ effect: burst, size: [180, 170], tone: blossom }),
    'res/animation/DaoLvHeartUpEff.json': () => ({ effect: risingHearts, size: [534, 440], frames: 12 }),
    'res/animation/DaoLvYouLiEff.json': () => ({ effect: swirl, size: [234, 172], tone: GOLD }),
  },
};
