/*
 * Lists the pictures of the feature and holds painters for some that are not left to a ready kind.
 * A painter takes a tone where the picture differs by type. Many requests are generated from
 * RINGS, laws and the name lists, so their file names follow the type, sub-type, body and quality
 * numbers. The painters measure from the size of the sketch they are given, which lets band and
 * ball serve several sizes.
 */
import { disc, fill, glow, line, roundBox, stroke, wash } from '#local/art/brushes';
import { KINDS } from '#local/art/kinds';
import { CINNABAR, clear, GOLD, INDIGO, INK, JADE, qualityTone, type Tone } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { ribbon, title, write } from '#local/art/words';
import { qualityBand } from '#local/samples/plates';
import { BALL } from '#modules/tianDao/view/ui/ringParts';
import { laws, RINGS } from './laws';

/**
 * One tone for each entry of RINGS, matched by index, so a fourth type would need a fourth tone.
 */
const TONES = [JADE, INDIGO, CINNABAR];
const BODY_NAMES = ['元神', '阳神', '阴神'];
const QUALITY_NAMES = ['凡品', '良品', '上品', '极品', '仙品', '神品'];
const BAND = 92;

/** A band between two golden rims, with the eight trigrams going round it. */
const band =
  (tone: Tone, breadth = BAND): Painter =>
  (ink, { width }) => {
    // The margin of 4 leaves room for the outer rim, whose line is 3 wide and reaches 1.5 beyond
    // its radius.
    const outer = width / 2 - 4;
    const centre = outer - breadth / 2;
    // The count is a multiple of eight, so the ring holds only full sets of trigrams, and at least
    // one set is drawn. At a width of 400 and a breadth of 76 the centre is 158, and 158 / 110
    // rounds to 1, giving 8 signs.
    const signs = 8 * Math.max(1, Math.round(centre / 110));
    ink.translate(width / 2, width / 2);
    stroke(ink, disc(0, 0, centre), clear(tone.line, 0.8), breadth);
    stroke(ink, disc(0, 0, centre), clear(tone.base, 0.3), breadth * 0.6);
    for (const radius of [outer, outer - breadth]) stroke(ink, disc(0, 0, radius), GOLD.base, 3);
    for (const radius of [outer - 8, outer - breadth + 8]) stroke(ink, disc(0, 0, radius), clear(tone.light, 0.7), 1);
    for (let sign = 0; sign < signs; sign++) {
      // The turns add up: each sign is drawn straight above the origin, and after the last one the
      // canvas has gone full circle.
      ink.rotate((2 * Math.PI) / signs);
      for (const bar of [0, 1, 2]) {
        // The three low bits of the number choose whole or broken bars, both 28 long since 11 + 6
        // + 11 = 28. Sign 5 has bits 0 and 2 set, so its outer and inner bars are whole and the
        // middle one is split.
        const outline = sign & (1 << bar) ? 'h28' : 'h11m6 0h11';
        line(ink, `M-14 ${-centre - 9 + 9 * bar}${outline}`, clear(GOLD.light, 0.6), 4);
      }
    }
  };

const ball =
  (tone: Tone): Painter =>
  (ink, { width }) => {
    const middle = width / 2;
    const body = disc(middle, middle, width * 0.46);
    fill(ink, body, glow(ink, [width * 0.38, width * 0.32, width * 0.66], tone.light, tone.base, tone.dark, tone.line));
    // Half of the line lies outside the disc, so the ball reaches 0.46 + 0.02 = 0.48 of the width
    // and stays inside the picture.
    stroke(ink, body, wash(ink, [0, 0, 0, width], GOLD.light, GOLD.dark), width * 0.04);
  };

/** A ball in its ring, above the name of the type. */
const typeButton =
  (tone: Tone): Painter =>
  (ink, sketch) => {
    const { width, height, text } = sketch;
    const letters = {
      hand: 'brush',
      size: 44,
      colours: ['#ffffff', GOLD.light],
      outline: tone.line,
      outlineWidth: 3,
    } as const;
    ink.save();
    ink.translate((width - height) / 2, 0);
    stroke(ink, disc(height / 2, height / 2, height / 2 - 6), clear(GOLD.base, 0.8), 2);
    ink.translate(14, 14);
    // The ball reads only the width, so the smaller one given here shrinks it to fit the ring.
    // With 14 left on each side it shares the ring's centre.
    ball(tone)(ink, { ...sketch, width: height - 28 });
    ink.restore();
    write(ink, text, [width / 2, height / 2, width], letters);
  };

const paper: Painter = (ink, { width, height }) => {
  const edge = roundBox(1, 1, width - 2, height - 2, 10);
  fill(ink, edge, clear(INK.line, 0.88));
  stroke(ink, edge, GOLD.dark, 2);
};

const openLock: Painter = (ink, sketch) => {
  // The painter of the icon kind does the drawing, so only the shape, the material and the fainter
  // alpha are set here.
  ink.globalAlpha = 0.8;
  KINDS.icon.paint(ink, { ...sketch, shape: 'padlock-open', material: 'steel' });
};

const at = (name: string) => `tianDao/${name}.png`;

export const pictures: FrameRequest[] = [
  { name: 'res/ui/tianDao/img_tianDaoBg1.jpg', kind: 'backdrop', place: 'stars', time: 'night' },
  { name: 'res/ui/tianDao/img_tianDaoBg2.png', kind: 'backdrop', place: 'heaven', time: 'night' },
  { name: 'res/ui/tianDao/img_quan.png', kind: 'halo' },
  { name: at('img_title'), kind: 'title', text: '天 道', height: 84 },
  { name: at('img_zdljTitle'), kind: 'title', text: '拦截设置' },
  { name: at('btn_back'), kind: 'back', states: 1 },
  { name: at('tab'), kind: 'tab', width: 180, height: 62 },
  { name: at('btn_sxzl'), kind: 'emblem', shape: 'scroll-unfurled', material: 'paper', text: '总览' },
  { name: at('btn_zdlj'), kind: 'emblem', shape: 'checked-shield', material: 'jade', text: '拦截' },
  { name: at('img_lock1'), kind: 'icon', shape: 'padlock', material: 'gold' },
  { name: at('img_lock2'), width: 46, height: 46, paint: openLock },
  { name: at('img_heart'), kind: 'icon', shape: 'yin-yang', material: 'light' },
  { name: at('img_xy'), kind: 'arrow' },
  { name: at('img_hd'), paint: paper },
  { name: at('img_zs'), paint: ribbon(CINNABAR) },
  { name: at('img_d0'), width: 230, height: 88, paint: qualityBand },
  ...BODY_NAMES.map((text, body): FrameRequest => ({ name: at(`img_type${body}`), kind: 'caption', text, states: 2 })),
  ...laws.map(({ subType, sign }) => {
    return { name: at(`img_${subType}`), text: sign, width: 120, height: 120, paint: title(GOLD) };
  }),
  ...RINGS.flatMap(({ type, name: text }, index): FrameRequest[] => {
    const tone = TONES[index]!;
    return [
      { name: `res/ui/tianDao/img_tianDaoQuan${type}.png`, paint: band(tone) },
      { name: `res/ui/tianDao/img_quan${type}.png`, width: 400, height: 400, paint: band(tone, 76) },
      { name: at(`img_ball${type}`), width: 2 * BALL, height: 2 * BALL, paint: ball(tone) },
      { name: at(`btn_${type}`), text, paint: typeButton(tone) },
      { name: at(`img_title${type}`), kind: 'title', text, width: 150, height: 64 },
      {
        name: at(`img_t${type}`),
        width: 116,
        height: 32,
        paint: ribbon({ ...tone, light: tone.base, base: tone.dark }),
      },
      ...BODY_NAMES.map((body, fsId) => ({
        name: at(`img_${type}_${fsId}`),
        text: `${body}·${text}`,
        width: 150,
        height: 34,
        paint: ribbon(tone),
      })),
    ];
  }),
  ...QUALITY_NAMES.flatMap((text, index): FrameRequest[] => [
    { name: at(`img_p${index + 1}`), text, width: 72, height: 32, paint: ribbon(qualityTone(index + 1)) },
    { name: at(`img_pBg${index + 1}`), width: 229, height: 47, paint: qualityBand },
    { name: at(`img_a${index + 1}`), width: 400, height: 35, paint: qualityBand },
    { name: at(`img_d${index + 1}`), width: 230, height: 88, paint: qualityBand },
  ]),
];
