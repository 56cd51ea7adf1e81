/*
 * Requests the still pictures and movies for 天赋, with painters of its own for a round frame and
 * two thin bars. The other pictures are described by kind or scene, take their emblems from a name
 * table, or reuse the realm pictures under new names. The movies are functions, so each
 * description is made when it is called for.
 */
import { disc, fill, glow, roundBox, stroke, wash } from '#local/art/brushes';
import { burst, shine } from '#local/art/effects';
import { type Artwork, emblemsIn } from '#local/art/index';
import { GOLD, INDIGO, INK, type Tone } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { realmPictures } from '../items/realms';

const orb: Painter = (ink, { width }) => {
  const middle = width / 2;
  // The widest line is 7, so it reaches 3.5 beyond this radius and stays within the margin of 4.
  const rim = disc(middle, middle, middle - 4);
  fill(ink, rim, glow(ink, [middle, middle, middle], INDIGO.base, INDIGO.dark, INK.line));
  // The narrower line goes over this one, which leaves 1.5 of GOLD.line showing on each side.
  stroke(ink, rim, GOLD.line, 7);
  stroke(ink, rim, GOLD.base, 4);
};

/**
 * The colours mirror around the middle, so the bar looks round with its light along the centre.
 */
const thread =
  ({ light, base, line }: Tone): Painter =>
  (ink, { width, height }) =>
    fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, 0, height], line, base, light, base, line));

/**
 * In the logos the kind comes after the spread, so 'icon' wins over a kind set before. The realm
 * pictures change only the folder in their names.
 */
export const artwork: Artwork = {
  pictures: [
    { name: 'tianFu/img_banner.png', place: 'heaven', time: 'dusk', text: '天赋卡\n提升天赋激活成功率' },
    { name: 'tianFu/img_card.png', kind: 'crest', shape: 'inner-self', material: 'flame' },
    { name: 'tianFu/img_yjh.png', kind: 'jadeRibbon', text: '已激活', height: 36 },
    { name: 'tianFu/img_max.png', kind: 'title', text: '天赋已至巅峰', height: 44 },
    { name: 'tianFu/btn_detail.png', kind: 'detail' },
    { name: 'tianFu/img_tipBg.png', kind: 'card' },
    { name: 'tianFu/img_quan.png', paint: orb },
    { name: 'tianFu/img_jd.png', paint: thread(GOLD), kind: 'veil', height: 14 },
    { name: 'tianFu/img_jdBg.png', paint: thread(INK), kind: 'veil', height: 14 },
    { name: 'res/bg/img_tianFuBg.jpg', place: 'stars', time: 'night' },
    ...emblemsIn('tianFu', {
      img_logo1: 'broadsword_flame',
      img_logo2: 'heart-plus_blossom',
      img_logo3: 'checked-shield_gold',
      img_logo4: 'wingfoot_leaf',
      img_logo5: 'bright-explosion_amber',
      img_logo6: 'dodging_frost',
      img_logo7: 'triple-scratches_thunder',
      img_logo8: 'heart-drop_blood',
      img_logo9: 'gourd_amethyst',
      img_logo10: 'swordman_jade',
    }).map(logo => ({ ...logo, kind: 'icon' as const })),
    ...realmPictures.map(word => ({ ...word, name: word.name.replace('res/icon/realm', 'res/ui/tianFu') })),
  ],
  movies: {
    'res/animation/TianFuStageEff.json': () => ({ effect: shine, size: [222, 62], tone: GOLD }),
    'res/animation/TianFuActiveEff.json': () => ({ effect: burst, size: [190, 190], tone: GOLD, frames: 6 }),
  },
};
