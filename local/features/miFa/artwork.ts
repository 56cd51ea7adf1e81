/*
 * Lists the artwork of the arts' windows as requests by file name, so that pictures, skeletons and
 * movies are drawn by shared painters. Names, qualities and skill ids come from the arts' own
 * rows, which keeps the pictures in step with the tables. Digit strips take their characters from
 * the view's own definitions. Movies are matched by a name pattern, and their tone is read from
 * the id they are asked for.
 */
import { burst, type Effect, radiance } from '#local/art/effects';
import { qualityTone } from '#local/art/palette';
import { prop } from '#local/art/props';
import type { Artwork, FrameRequest } from '#local/art/request';
import { qualityBand, shade } from '#local/samples/plates';
import { stripOf } from '#local/samples/strips';
import { fragmentDigits, percentDigits } from '#modules/miFa/view/ui/miFaDigits';
import { artPictures, paintBook } from './artPictures';
import { mifa, ODDS, TYPES } from './arts';

/**
 * Only the last character counts, so this works for qualities of one digit: an id ending in 5 gets
 * the tone of quality 5.
 */
const toneIn = (id: string) => qualityTone(Number(id.at(-1)));

/** The book lies where the cell of a drawn art writes its name. */
const drawnBook: Effect = (ink, { tone }) => {
  // Moving before scaling keeps the offset in frame pixels. The cover, which starts at 12,4 in the
  // book's own measure, lands at 49 + 9.6 and 20 + 3.2, and the whole book stays inside the
  // movie's 226 by 180.
  ink.translate(49, 20);
  ink.scale(0.8, 0.8);
  paintBook(ink, tone);
};

/**
 * The keys are the numbers in the file names. Number 5 has an entry of its own among the pictures
 * because it also sets a height.
 */
const TITLES = { 2: '武技详情', 3: '重置武技', 4: '印 记', 6: '武技图鉴' };

/**
 * The skill pictures are named by skill id and not by art id, so the arts with a skill from
 * FINISHERS get their files under that number.
 */
const pictures: FrameRequest[] = [
  ...artPictures(mifa),
  ...mifa.map(({ skillId, name }) => ({ name: `res/ui/miFa/skill/${skillId}.png`, text: name, height: 56 })),
  { name: 'spriteFront/title1.png', kind: 'title', text: '武 技' },
  { name: 'spriteFront/img_lab1.png', kind: 'caption', text: '武技', states: 2 },
  ...Object.entries(TITLES).map(
    ([id, text]): FrameRequest => ({ name: `miFa/img_title${id}.png`, kind: 'title', text }),
  ),
  { name: 'miFa/img_title5.png', kind: 'title', text: '武技推演', height: 64 },
  { name: 'miFa/img_dbq.png', kind: 'head' },
  ...TYPES.flatMap(({ name: text }, index): FrameRequest[] => [
    { name: `miFa/lb${index + 1}.png`, kind: 'caption', text, states: 2, height: 36 },
    { name: `miFa/img_name${index + 1}.png`, kind: 'jadeRibbon', text, width: 100, height: 34 },
  ]),
  ...[...'壹贰叁'].map((text, index): FrameRequest => {
    // The three numerals stand for the three combinations, whose ids also count from 1.
    return { name: `miFa/img_${index + 1}.png`, kind: 'jadeBadge', text, width: 60, height: 60 };
  }),
  ...Object.keys(ODDS).map(quality => ({
    name: `miFa/img_qualityBg${quality}.png`,
    width: 420,
    height: 48,
    paint: qualityBand,
  })),
  { name: 'miFa/btn_ghzh.png', kind: 'emblem', shape: 'cycle', material: 'jade', text: '切换' },
  { name: 'miFa/btn_bjzh.png', kind: 'emblem', shape: 'scroll-quill', material: 'amber', text: '编辑' },
  { name: 'miFa/btn_fs.png', kind: 'emblem', shape: 'meditation', material: 'amethyst', text: '分身' },
  { name: 'miFa/btn_change.png', kind: 'emblem', shape: 'anticlockwise-rotation', material: 'amber', text: '重置' },
  { name: 'miFa/btn_play.png', kind: 'emblem', shape: 'play-button', material: 'cinnabar', text: '免费' },
  { name: 'miFa/btn_close.png', kind: 'back', states: 1 },
  { name: 'miFa/btn_add.png', kind: 'plus' },
  { name: 'miFa/img_cwd.png', kind: 'ring' },
  { name: 'miFa/img_light.png', kind: 'halo' },
  { name: 'miFa/img_new.png', kind: 'fresh' },
  { name: 'miFa/img_nBg.png', kind: 'amount' },
  { name: 'miFa/img_clDi.png', kind: 'amount' },
  { name: 'miFa/img_jd.png', kind: 'bar' },
  { name: 'miFa/img_jdProcess.png', kind: 'barFill' },
  { name: 'miFa/img_sp.png', kind: 'icon', shape: 'jigsaw-piece', material: 'gold' },
  { name: 'miFa/img_maxJie.png', kind: 'seal', text: '已满阶' },
  { name: 'miFa/img_maxJi.png', kind: 'seal', text: '已满级' },
  { name: 'miFa/img_shade.png', paint: shade },
  { name: fragmentDigits.skin, kind: 'whiteDigits', chars: fragmentDigits.chars, height: 20 },
  stripOf(percentDigits, 'whiteDigits'),
  { name: 'res/bg/img_miFaLibrary.jpg', kind: 'backdrop', place: 'peaks', time: 'dusk' },
  { name: 'res/bg/img_miFaStudy.jpg', kind: 'backdrop', place: 'forest', time: 'night' },
  { name: 'res/bg/img_miFaBg.jpg', kind: 'backdrop', place: 'peaks', time: 'night' },
  {
    name: 'res/bg/img_miFaTuiYan.png',
    kind: 'person',
    body: { woman: false, garb: 'robe', cloth: 'paper', weapon: 'fan' },
  },
];

/**
 * The last two movie patterns differ only in their folder: the one under mifa is a steady
 * radiance, the other a burst. Both take their tone from the id, as the book does, so one entry
 * serves all qualities.
 */
export const artwork: Artwork = {
  pictures,
  skeletons: {
    'res/animation/mifa/fx_gongfajiemian_1.skel': () => prop('spell-book', 'gold', { size: 180 }),
    'res/animation/mifa/fx_gongfajiemian_2.skel': () => prop('yin-yang', 'light', { size: 460, habit: 'pulse' }),
  },
  movies: {
    'res/animation/mifa/miFaBookEff*.json': id => ({
      effect: drawnBook,
      size: [226, 180],
      tone: toneIn(id),
      frames: 2,
    }),
    'res/animation/mifa/miFaQualityEff*.json': id => ({ effect: radiance, size: [266, 256], tone: toneIn(id) }),
    'res/animation/miFaQualityEff*.json': id => ({ effect: burst, size: [260, 260], tone: toneIn(id) }),
  },
};
