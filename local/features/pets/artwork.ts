/*
 * Requests all pictures of the heroes' windows and joins them with the heroes' bodies and one
 * movie. Much of the list is generated: a picture for each tab, star colour, quality and
 * attribute, named by a running number or by the quality. `petAtt` supplies the qualities, so a
 * row added there brings its badge, stripe and attribute icons along. The painters `goldFrame` and
 * `dusk` are exported for other features' artwork too.
 */
import { fill, roundBox, stroke, wash } from '#local/art/brushes';
import { chase } from '#local/art/effects';
import { emblemsIn } from '#local/art/index';
import { clear, GOLD, qualityTone } from '#local/art/palette';
import type { Artwork, FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { inkFade } from '#local/samples/plates';
import { namePlates } from '../kit';
import { bodies, petAtt } from './heroes';

/** A golden edge round a picture, with a stud in each corner. */
export const goldFrame: Painter = (ink, { width, height }) => {
  // The broad line goes first and the narrower gold one follows on the same path, so that the
  // first still shows along both sides. The other order would hide the gold.
  stroke(ink, roundBox(3, 3, width - 6, height - 6, 4), GOLD.line, 6);
  stroke(ink, roundBox(3, 3, width - 6, height - 6, 4), GOLD.base, 3);
  // A faint thin line further in, 10 from each edge.
  stroke(ink, roundBox(10, 10, width - 20, height - 20, 2), clear(GOLD.light, 0.5), 1);
  // Studs are 8 wide and stand 6 from the edges: on a picture 96 wide they reach from 6 to 14 and
  // from 82 to 90. They are drawn last, over the lines.
  for (const x of [6, width - 14]) for (const y of [6, height - 14]) fill(ink, roundBox(x, y, 8, 8, 2), GOLD.base);
};

/** Darkens the lower part of a picture, so that light words can stand on it. */
export const dusk = inkFade([0, 0.75, 0.85, 0.9, 0.92, 0.94]);

/** A stripe for each quality. */
const rateColours: Painter = (ink, { width, height }) => {
  // The height is shared out evenly, so the stripes move when `petAtt` gets another row.
  const step = height / petAtt.length;
  for (const [index, { quality }] of petAtt.entries()) {
    const { base, dark } = qualityTone(quality);
    // Strong in the middle and faint towards both ends.
    const colours = wash(ink, [0, 0, width, 0], clear(dark, 0.2), base, clear(dark, 0.2));
    // Each stripe gives up 6 above and 6 below, which leaves 12 between neighbours. A step of 50
    // makes a stripe 38 high; the step has to stay above 12.
    fill(ink, roundBox(0, index * step + 6, width, step - 12, 6), colours);
  }
};

/**
 * The place gives the file number from 1: 召唤 is `tab3` and `title3`. The titles put 侠客 before the
 * word, except for the first, which is that word itself.
 */
const TABS = ['侠客', '羁绊', '召唤', '升级', '吞噬', '洗炼'];
/**
 * The place gives the star's number, so `img_quality_star1` is silver and `img_quality_star6` is
 * made of light.
 */
const STAR_COLOURS = ['silver', 'gold', 'frost', 'amethyst', 'blood', 'light'] as const;
/**
 * The keys become part of the file names, so renaming one renames its icons. Each shape is drawn
 * once for every quality in `petAtt`.
 */
const ATTRIBUTE_SHAPES: Readonly<Record<string, string>> = {
  gongJiPer: 'broadsword',
  fangYuPer: 'checked-shield',
  hpMaxPer: 'heart-plus',
  baoJi: 'bright-explosion',
  lianJi: 'triple-scratches',
  shanBi: 'dodging',
  fanJi: 'sword-clash',
  xiXue: 'heart-drop',
};
/**
 * The common size of the three scenes behind training, devouring and refining; each adds its own
 * place and time.
 */
const STAGE = { kind: 'backdrop', width: 594, height: 388 } as const;

/**
 * Requests that give no size or kind leave these to the code that reads them.
 */
const pictures: FrameRequest[] = [
  ...TABS.flatMap((text, index): FrameRequest[] => [
    { name: `pet/tab${index + 1}.png`, kind: 'caption', text },
    { name: `pet/title${index + 1}.png`, kind: 'title', text: index ? `侠客${text}` : '侠 客' },
  ]),
  ...STAR_COLOURS.map((material, index): FrameRequest => {
    return { name: `pet/img_quality_star${index + 1}.png`, shape: 'round-star', material, width: 40, height: 40 };
  }),
  ...petAtt.map(({ quality, qualityName }): FrameRequest => {
    // The badge has room for one character, so it takes the first of the quality's name.
    return { name: `pet/imgQ${quality}.png`, kind: 'badge', text: qualityName[0] };
  }),
  ...Object.entries(ATTRIBUTE_SHAPES).flatMap(([key, shape]) =>
    petAtt.map(({ quality }): FrameRequest => {
      // Below quality 6 the icons are silver, from 6 on gold: `gongJiPer5.png` is silver and
      // `gongJiPer6.png` gold.
      const material = quality < 6 ? 'silver' : 'gold';
      return { name: `res/icon/attr/${key}${quality}.png`, kind: 'icon', shape, material, width: 56, height: 56 };
    }),
  ),
  ...namePlates('pet/img_quality_bg', 'pet/img_quality_'),
  { name: 'pet/img_selectPet.png', kind: 'title', text: '选择侠客' },
  { name: 'pet/imgClear.png', kind: 'title', text: '洗炼结果' },
  { name: 'pet/img_char_main.png', kind: 'ribbon', text: '主战侠客', width: 130, height: 36 },
  { name: 'pet/img_char_help1.png', kind: 'jadeRibbon', text: '协战一', width: 100, height: 30 },
  { name: 'pet/img_char_help2.png', kind: 'jadeRibbon', text: '协战二', width: 100, height: 30 },
  { name: 'pet/imgMain.png', kind: 'redBadge', text: '主', width: 56, height: 56 },
  { name: 'pet/imgXie.png', kind: 'jadeBadge', text: '协', width: 56, height: 56 },
  { name: 'pet/img_toAdd.png', kind: 'add', states: 1 },
  { name: 'pet/btnAdd.png', kind: 'add', states: 1 },
  { name: 'pet/img_toLock.png', kind: 'lock', width: 72, height: 72 },
  { name: 'pet/img_clickSelect.png', kind: 'plus' },
  { name: 'pet/imgJiantou.png', kind: 'down' },
  { name: 'pet/img_fazhe.png', kind: 'ring' },
  { name: 'pet/img_frame.png', paint: goldFrame },
  { name: 'pet/img_hasCall.png', kind: 'seal', text: '已结识' },
  { name: 'pet/img_hasNot.png', kind: 'ribbon', text: '未拥有', width: 76 },
  { name: 'pet/font_lv.png', kind: 'digits', chars: '0123456789Lv.阶', height: 32, gap: -8 },
  { name: 'pet/btn_fangsheng.png', shape: 'dove', material: 'silver', text: '放生' },
  { name: 'pet/btn_reset.png', shape: 'cycle', material: 'frost', text: '重置' },
  { name: 'pet/btn_shangzhen.png', shape: 'crossed-swords', material: 'cinnabar', text: '上阵' },
  { name: 'pet/btn_lock.png', shape: 'padlock', material: 'gold', text: '已锁', width: 84, height: 84 },
  { name: 'pet/btn_unlock.png', shape: 'padlock-open', material: 'jade', text: '未锁' },
  { name: 'pet/btn_clearLock.png', kind: 'icon', shape: 'padlock-open', material: 'steel' },
  { name: 'pet/btn_clearUnlock.png', kind: 'icon', shape: 'padlock', material: 'gold', width: 56, height: 56 },
  { name: 'pet/btn_callPet.png', shape: 'shaking-hands', material: 'gold', text: '结识' },
  { name: 'res/ui/pet/rateColor.png', paint: rateColours },
  { name: 'res/ui/pet/img_squadBg.jpg', place: 'peaks', time: 'dawn' },
  { name: 'res/ui/pet/img_callBg.jpg', place: 'hall', time: 'night' },
  { name: 'res/ui/pet/img_upBg.jpg', ...STAGE, place: 'blossoms', time: 'day' },
  { name: 'res/ui/pet/img_eatBg.jpg', ...STAGE, place: 'battlefield', time: 'dusk' },
  { name: 'res/ui/pet/img_clearBg.jpg', ...STAGE, place: 'lake', time: 'night' },
  { name: 'res/icon/attr/wenhui.png', kind: 'icon', shape: 'help', material: 'stone', width: 48, height: 48 },
  { name: 'res/icon/attr/wen.png', kind: 'icon', shape: 'help', material: 'amber', width: 48, height: 48 },
  ...emblemsIn('res/icon/skill', {
    5001: 'saber-slash_leaf',
    5002: 'lotus-flower_blossom',
    5003: 'mailed-fist_bronze',
    5004: 'spear-feather_steel',
    5005: 'twirly-flower_frost',
    5006: 'thrown-daggers_venom',
    5007: 'high-shot_light',
    5008: 'lantern-flame_amber',
    5009: 'lyre_amethyst',
    5010: 'relic-blade_thunder',
    5011: 'spinning-sword_blossom',
    5012: 'enlightenment_light',
  }),
];

/**
 * The movie is given as a function, so its description is made when it is called for. `bodies` is
 * handed on from `heroes` unchanged.
 */
export const artwork: Artwork = {
  pictures,
  bodies,
  movies: { 'res/animation/petCallSelect.json': () => ({ effect: chase, size: [222, 318], tone: GOLD }) },
};
