import { disc, fill, stroke, wash } from '#local/art/brushes';
import { radiance, stream, twinkle } from '#local/art/effects';
import type { Artwork, FrameRequest } from '#local/art/index';
import { CINNABAR, clear, GOLD, INDIGO, JADE, SILVER, type Tone } from '#local/art/palette';
import { write } from '#local/art/words';

type Look = Omit<FrameRequest, 'name'>;

const TITLES = { 1: '家 园', 3: '采集记录', 4: '福娃管理', 6: '探 寻', 8: '聚宝盆', 9: '资源详情' };
const BOWLS = [
  ['青铜', 'bronze', JADE],
  ['白银', 'silver', SILVER],
  ['鎏金', 'gold', GOLD],
] as const;

const worker = { woman: false, garb: 'tunic', hairdo: 'buns', hair: 'black', trim: 'gold', weapon: 'staff' } as const;

/** A disc with a golden rim, and perhaps a word. */
const token = (tone: Tone, text = ''): Look => ({
  kind: 'black',
  paint(ink, { width }) {
    const middle = width / 2;
    const face = disc(middle, middle, middle - 2);
    fill(ink, face, wash(ink, [0, 0, 0, width], tone.base, tone.dark));
    stroke(ink, face, GOLD.base, Math.max(2, width / 24));
    const lettering = {
      size: width * 0.6,
      colours: ['#ffffff', GOLD.light],
      outline: clear(tone.line, 0.8),
      outlineWidth: 2,
    };
    if (text) write(ink, text, [middle, middle, width], { ...lettering, hand: 'brush' });
  },
});

const emblem = (shape: string, material: Look['material'], text: string): Look => ({
  kind: 'emblem',
  shape,
  material,
  text,
  width: 84,
  height: 84,
});
const nobody = (material: Look['material']): Look => ({
  kind: 'icon',
  shape: 'fishing-pole',
  material,
  width: 110,
  height: 110,
});

const frames: Record<string, Look> = {
  ...Object.fromEntries(Object.entries(TITLES).map(([id, text]) => [`img_title${id}`, { kind: 'title', text }])),
  ...Object.fromEntries(BOWLS.map(([text], place) => [`tab${place + 1}`, { kind: 'caption', text: `${text}盆` }])),
  btn_record: emblem('scroll-quill', 'paper', '记录'),
  btn_refresh: emblem('cycle', 'jade', '刷新'),
  btn_gl: emblem('baby-face', 'amber', '福娃'),
  btn_jbp: emblem('cauldron', 'gold', '聚宝盆'),
  btn_auto1: emblem('abacus', 'wood', '自动'),
  btn_auto2: emblem('abacus', 'flame', '采集中'),
  btn_tx: emblem('compass', 'bronze', '探寻'),
  btn_video: emblem('play-button', 'cinnabar', '免费'),
  btn_more: { kind: 'add' },
  btn_less: { kind: 'less' },
  img_role0: nobody('stone'),
  img_role6: nobody('wood'),
  img_role7: nobody('iron'),
  img_role1: { kind: 'person', body: { ...worker, cloth: 'cinnabar' }, width: 104, height: 132 },
  img_role4: { kind: 'person', body: { ...worker, cloth: 'indigo' }, width: 104, height: 132 },
  img_manager: {
    kind: 'person',
    body: { woman: false, garb: 'robe', cloth: 'amber', hair: 'white', face: 'beard', headgear: 'hat', weapon: 'fan' },
  },
  img_worker: { kind: 'icon', shape: 'baby-face', material: 'amber' },
  img_me: { ...token(JADE, '我'), width: 50, height: 50 },
  img_numBg: token(INDIGO),
  img_rebate: token(CINNABAR),
  font_rebate: { kind: 'digits', chars: '0123456789%', gap: -12, height: 34 },
  img_glow: { kind: 'halo' },
  img_arrow: { kind: 'arrow' },
  img_collecting: { kind: 'jadeRibbon', text: '采集中' },
  img_talk: { kind: 'white' },
  img_shore: { place: 'lake', time: 'dawn' },
  img_vault: { place: 'cave', time: 'night' },
};

export const artwork: Artwork = {
  pictures: [
    ...Object.entries(frames).map(([name, look]) => ({ ...look, name: `dongTian/${name}.png` })),
    { name: 'res/bg/img_dongTianBg.png', kind: 'backdrop', place: 'lake', time: 'day', width: 604, height: 960 },
    ...BOWLS.map(
      ([, material], place): FrameRequest => ({
        name: `res/bg/img_pen${place + 1}.png`,
        kind: 'icon',
        shape: 'cauldron',
        material,
        width: 300,
        height: 300,
      }),
    ),
  ],
  movies: {
    'res/animation/dongtianEff.json': () => ({ effect: twinkle, size: [280, 280], tone: GOLD }),
    'res/animation/dongTianLineEff.json': () => ({ effect: rope, size: [109, 370], tone: GOLD }),
    'res/animation/juBaoPenEff*.json': id => ({
      effect: radiance,
      size: [400, 400],
      tone: BOWLS[Number(id.at(-1)) - 1]?.[2],
    }),
  },
};

/** A stream that sways only a little. */
function rope(...[ink, moment]: Parameters<typeof stream>): void {
  const width = 20;
  ink.translate((moment.width - width) / 2, 0);
  stream(ink, { ...moment, width });
}
