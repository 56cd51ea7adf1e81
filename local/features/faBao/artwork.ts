/*
 * Describes the pictures, skeletons and movies of the treasures for the art code to draw. Most
 * pictures only name a ready-made kind, while the empty places and the quality cards bring
 * painters built here from shared brushes. The lists of qualities and treasures generate the
 * numbered files, so a new treasure gets its icon and its skeleton from its own shape and
 * material. Skeletons and movies are functions, so their content is made when they are called.
 */
import { fill, roundBox, stroke, wash } from '#local/art/brushes';
import { chase, flame } from '#local/art/effects';
import { KINDS } from '#local/art/kinds';
import { clear, GOLD, qualityTone } from '#local/art/palette';
import { prop } from '#local/art/props';
import type { Artwork, FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { shade } from '#local/samples/plates';
import { oddsDigits, shardDigits } from '#modules/faBao/view/ui/faBaoDigits';
import { qualities, treasures } from './treasures';

/** A pedestal with a sign floating over it. */
const emptyPlace =
  (sign: Painter): Painter =>
  (ink, sketch) => {
    // The sign is placed at a fixed 30 from the top and the pedestal takes the lowest 64. In a
    // frame of 170 by 190 the pedestal starts at 126 and the sign ends at 102, which leaves a gap
    // of 24 and makes it float.
    const { width, height } = sketch;
    ink.save();
    ink.translate(0, height - 64);
    // The pedestal is told that its height is 64, so it paints itself into the strip at the bottom
    // instead of the whole frame. The width remains that of the frame.
    KINDS.pedestal.paint(ink, { ...sketch, height: 64 });
    ink.restore();
    // Counted from the corner of the frame again, because the restore has undone the shift of the
    // pedestal. Without it the sign would land below the frame. A width of 170 puts it at 49,
    // which is the middle.
    ink.translate((width - 72) / 2, 30);
    sign(ink, { ...sketch, width: 72, height: 72 });
  };

/**
 * Returns a painter for one quality, used both for the tall card of 130 by 336 and for the low
 * strip of 150 by 40. All measures derive from the frame, but the insets are fixed: the strip
 * keeps an inner outline of 132 by 22.
 */
const card =
  (quality: number): Painter =>
  (ink, { width, height }) => {
    const { light, base, dark, line } = qualityTone(quality);
    const edge = roundBox(2, 2, width - 4, height - 4, 14);
    // The colours run from top to bottom and mirror around the middle. The fill has to come before
    // the outlines, which would otherwise be covered.
    fill(ink, edge, wash(ink, [0, 0, 0, height], line, dark, base, dark, line));
    stroke(ink, edge, GOLD.base, 3);
    stroke(ink, roundBox(9, 9, width - 18, height - 18, 9), clear(light, 0.6), 1);
  };

const pictures: FrameRequest[] = [
  { name: 'faBao/img_title.png', kind: 'title', text: '神 兵' },
  { name: 'faBao/img_title2.png', kind: 'title', text: '神兵共鸣' },
  { name: 'faBao/img_title3.png', kind: 'title', text: '神兵详情' },
  { name: 'faBao/img_wwj.png', kind: 'title', text: '寻觅神兵', height: 64 },
  { name: 'faBao/img_wwjBg.png', kind: 'head' },
  { name: 'faBao/img_name1.png', kind: 'title', text: '下 阵', height: 30 },
  { name: 'faBao/img_name2.png', kind: 'title', text: '上 阵', height: 30 },
  { name: 'faBao/btn_state1.png', kind: 'mainButton' },
  { name: 'faBao/btn_state2.png', kind: 'fightButton' },
  { name: 'faBao/btn_change.png', kind: 'emblem', shape: 'cycle', material: 'jade', text: '切换' },
  { name: 'faBao/btn_bj.png', kind: 'emblem', shape: 'scroll-quill', material: 'amber', text: '编辑' },
  { name: 'faBao/btn_play.png', kind: 'emblem', shape: 'play-button', material: 'cinnabar', text: '免费' },
  { name: 'faBao/img_close.png', kind: 'back', states: 1 },
  { name: 'faBao/img_state1.png', width: 170, height: 190, paint: emptyPlace(KINDS.plus.paint) },
  { name: 'faBao/img_state2.png', paint: emptyPlace(KINDS.lock.paint) },
  { name: 'faBao/img_zsBg.png', kind: 'pedestal' },
  { name: 'faBao/img_freeBg.png', kind: 'amount' },
  { name: 'faBao/img_cld.png', kind: 'amount' },
  { name: 'faBao/img_hd.png', kind: 'dark' },
  { name: 'faBao/img_jd.png', kind: 'bar' },
  { name: 'faBao/img_jdProcess.png', kind: 'barFill' },
  { name: 'faBao/img_sp.png', kind: 'icon', shape: 'jigsaw-piece', material: 'gold' },
  { name: 'faBao/img_ring.png', kind: 'jadeLamp' },
  { name: 'faBao/img_skillRing.png', kind: 'redBadge', text: '技' },
  { name: 'faBao/img_shade.png', paint: shade },
  { name: shardDigits.skin, kind: 'whiteDigits', chars: shardDigits.chars, height: 20 },
  { name: oddsDigits.skin, kind: 'whiteDigits', chars: oddsDigits.chars, height: 23, gap: -8 },
  ...[...'壹贰叁'].map((text, index): FrameRequest => {
    // Spreading the string gives one badge per character, and the files are numbered from 1: 壹
    // becomes img_1.png.
    return { name: `faBao/img_${index + 1}.png`, kind: 'jadeBadge', text, width: 60, height: 60 };
  }),
  ...qualities.flatMap((quality): FrameRequest[] => [
    { name: `faBao/img_di${quality}.png`, width: 130, height: 336, paint: card(quality) },
    { name: `faBao/img_colorBg${quality}.png`, width: 150, height: 40, paint: card(quality) },
  ]),
  ...treasures.map(({ id, shape, material }) => ({ name: `res/icon/faBao/${id}.png`, shape, material })),
  { name: 'res/bg/img_faBaoStage.jpg', kind: 'backdrop', place: 'heaven', time: 'dusk' },
  { name: 'res/bg/img_faBaoAltar.jpg', kind: 'backdrop', place: 'stars', time: 'night' },
  { name: 'res/bg/img_faBaoCallBg.jpg', kind: 'backdrop', place: 'temple', time: 'night' },
  { name: 'res/bg/img_faZhenBg.png', kind: 'ring' },
];

export const artwork: Artwork = {
  pictures,
  skeletons: {
    ...Object.fromEntries(
      treasures.map(({ id, shape, material }) => [
        `res/animation/faBao/${id}/${id}.skel`,
        () => prop(shape, material, { size: 200 }),
      ]),
    ),
    'res/animation/faBao/fx_zhoahuanshenbing_1.skel': () => prop('galaxy', 'light', { size: 520, habit: 'pulse' }),
    'res/animation/faBao/fx_zhoahuanshenbing_2.skel': () => prop('sword-altar', 'gold', { size: 340 }),
  },
  movies: {
    'res/animation/faBao/faBaoEffDi*.json': id => {
      // The quality is the last character of the id, so this works for qualities of a single digit
      // only.
      const quality = Number(id.at(-1));
      // Qualities above 4 burn, the others get the running light. The tone follows the quality in
      // both cases.
      return { effect: quality > 4 ? flame : chase, size: [170, 380], tone: qualityTone(quality) };
    },
  },
};
