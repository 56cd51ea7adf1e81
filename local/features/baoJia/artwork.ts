/*
 * Describes the pictures, skeletons and movie of the armour window. Skeletons are chosen by name:
 * an armour is looked up in ARMOURS, while a hammer name ending in a digit gives a burst in the
 * metal of that quality and one without a digit gives the hammer itself. Each is a prop whose
 * motions are replaced by a single one called stand.
 */
import { shine } from '#local/art/effects';
import type { Actor } from '#local/art/figure';
import type { Material } from '#local/art/materials';
import { GOLD, qualityTone } from '#local/art/palette';
import { prop } from '#local/art/props';
import type { Artwork } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { ribbon } from '#local/art/words';
import { zcEffect } from '#local/features/godStone/stoneRows';
import { METALS } from './armourRows';

/**
 * The keys are the full skeleton names that the pattern fx_baojia* can match. A matching name
 * without an entry here would make armour throw, as it spreads the entry into the call of prop.
 */
const ARMOURS: Readonly<Record<string, [shape: string, material: Material]>> = {
  fx_baojiaqingse: ['lamellar', 'jade'],
  fx_baojiazise: ['layered-armor', 'amethyst'],
  fx_baojiachengse: ['chest-armor', 'gold'],
};

type Motion = Actor['motions'][string];

/**
 * Keeps the figure but drops all motions that the prop brought along, so whatever should survive
 * must be passed in again.
 */
const playing = ({ figure }: Actor, motion: Motion): Actor => ({ figure, motions: { stand: motion } });

/** It floats above its origin, which lies on the stand. */
function armour(id: string): Actor {
  const actor = prop(...ARMOURS[id]!, { size: 240 });
  const motion = actor.motions.stand!;
  // The prop's own tracks are spread first to keep them, then root is replaced. Equal values at
  // both ends hold the armour at a height of 66 instead of moving it.
  return playing(actor, { ...motion, tracks: { ...motion.tracks, root: { y: [66, 66] } } });
}

/**
 * Turn, x and y have six values each, so the swing and the shift go step by step together. They
 * end on the values they began with, which lets the motion repeat without a jump. The light is
 * kept at a fade of 0 throughout.
 */
const hammer = () =>
  playing(prop('warhammer', 'gold', { size: 116 }), {
    seconds: 0.8,
    tracks: {
      body: { turn: [0, -40, 95, 80, 40, 0], x: [28, 56, 10, 14, 22, 28], y: [64, 96, 66, 76, 72, 64] },
      light: { fade: [0, 0] },
    },
  });

/**
 * A name ending in 3 takes METALS[2], water. One ending in 0 looks up index -1, finds nothing and
 * falls back to light. Both tracks stay at a fade of 0 for their first two values, so the burst
 * appears only after a pause.
 */
const burst = (quality: number) =>
  playing(prop('bright-explosion', METALS[quality - 1] ?? 'light', { size: 150 }), {
    seconds: 0.7,
    tracks: {
      body: { grow: [0.1, 0.1, 0.9, 1.1, 1.2], fade: [0, 0, 1, 0.7, 0] },
      light: { grow: [0.2, 0.2, 1, 1.4, 1.6], fade: [0, 0, 1, 0.8, 0] },
    },
  });

/** Five rows in the colours of their qualities, each beginning with its name. */
const qualityRows =
  (first: number): Painter =>
  (ink, sketch) => {
    // Starting from 6, this takes the indexes 5 to 9, the sixth to the tenth row.
    for (const { quality, qualityNime } of zcEffect.slice(first - 1, first + 4)) {
      const paint = ribbon(qualityTone(quality));
      ink.globalAlpha = 0.3;
      paint(ink, { ...sketch, text: '', height: 48 });
      ink.globalAlpha = 1;
      // The two shifts add up to 0 across and 54 down, so each row begins 6 below the band of the
      // one before, which is 48 high. Changing one shift without the other would make the rows
      // drift.
      ink.translate(5, 6);
      paint(ink, { ...sketch, text: qualityNime, width: 68, height: 36 });
      ink.translate(-5, 48);
    }
  };

export const artwork: Artwork = {
  pictures: [
    { name: 'baoJia/img_title1.png', kind: 'title', text: '宝 甲' },
    { name: 'baoJia/img_title2.png', kind: 'title', text: '锻锤参悟' },
    { name: 'baoJia/img_auto.png', kind: 'title', text: '自动锻打' },
    { name: 'baoJia/btn_auto.png', kind: 'emblem', shape: 'gear-hammer', material: 'steel', text: '自动' },
    { name: 'baoJia/btn_up.png', kind: 'emblem', shape: 'hammer-drop', material: 'thunder', text: '参悟' },
    { name: 'baoJia/img_anvil.png', kind: 'icon', shape: 'anvil', material: 'steel' },
    { name: 'baoJia/img_hammer.png', kind: 'icon', shape: 'warhammer', material: 'gold' },
    { name: 'baoJia/img_stand.png', kind: 'pedestal' },
    { name: 'baoJia/img_lock.png', kind: 'lock' },
    { name: 'baoJia/img_ycd.png', kind: 'ribbon', text: '已穿戴' },
    { name: 'baoJia/font_level.png', kind: 'digits', chars: '0123456789Lv·阶宝甲', height: 36 },
    { name: 'baoJia/font_per.png', kind: 'whiteDigits', chars: '0123456789.%', height: 24 },
    { name: 'baoJia/img_colors1.png', kind: 'white', paint: qualityRows(1) },
    { name: 'baoJia/img_colors2.png', kind: 'white', paint: qualityRows(6) },
    { name: 'res/bg/img_baoJiaBg.png', kind: 'backdrop', place: 'cave', time: 'night' },
  ],
  skeletons: {
    'res/animation/baoJiaEff/fx_baojia*.skel': armour,
    'res/animation/baoJiaEff/fx_zachui*.skel': id => (/\d$/.test(id) ? burst(Number(id.at(-1))) : hammer()),
  },
  movies: { 'res/animation/baoJiaEff/baoJiaUpEff.json': () => ({ effect: shine, size: [290, 56], tone: GOLD }) },
};
