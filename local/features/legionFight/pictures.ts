/*
 * Lists the pictures that the guild war requests, described by kind, shape, material and text. Two
 * helpers build the numbered titles and the round of buttons, and shared presets supply the sizes
 * of backdrops and banners.
 */
import type { FrameRequest } from '#local/art/request';

/**
 * The file number is the place in the list plus one, so the third text becomes title3.png.
 * Inserting a text in the middle shifts all later pictures to other names.
 */
const numbered = (stem: string, kind: 'title' | 'caption', texts: readonly string[]) =>
  texts.map((text, index): FrameRequest => ({ name: `legionFight/${stem}${index + 1}.png`, kind, text }));

/**
 * Width and height come from the one size, so emblems are square: 96 unless the caller gives
 * another, such as 190 for the large buttons.
 */
const emblem = (
  name: string,
  shape: string,
  material: FrameRequest['material'],
  text: string,
  size = 96,
): FrameRequest => ({
  name: `legionFight/${name}.png`,
  kind: 'emblem',
  shape,
  material,
  text,
  width: size,
  height: size,
});

/**
 * The constant assertion keeps kind as a literal type, which a request needs once this is spread
 * into it.
 */
const SCREEN = { kind: 'backdrop', width: 720, height: 1560 } as const;
/**
 * Fields written after the spread win, which is how img_title.png gets a height of 100 instead of
 * 84.
 */
const news = { kind: 'title', height: 84 } as const;

/**
 * Repeated texts are intended to be separate files: the captions at places 2 and 4 read the same
 * but become lb2.png and lb4.png.
 */
export const pictures: FrameRequest[] = [
  { name: 'legionFight/img_ysx.png', kind: 'greySeal', text: '已售罄' },
  { name: 'legionFight/img_ylq.png', kind: 'seal', text: '已领取' },
  ...numbered('title', 'title', [
    '战场公告',
    '帮派战报',
    '个人奖励',
    '帮派奖励',
    '功勋商店',
    '帮战礼包',
    '出战成就',
    '个人排行',
    '帮派排行',
  ]),
  ...numbered('lb', 'caption', ['公告', '帮派', '个人', '帮派', '个人']),
  { name: 'res/bg/img_legionFightBg.png', ...SCREEN, place: 'battlefield', time: 'dusk' },
  { name: 'legionFight/img_swords.png', shape: 'crossed-swords', material: 'gold', width: 340, height: 340 },
  { name: 'res/bg/img_legionFightBg2.png', ...SCREEN, place: 'battlefield', time: 'night' },
  { name: 'legionFight/img_title.png', ...news, text: '帮派乱斗', height: 100 },
  { name: 'legionFight/img_matched.png', ...news, text: '匹配成功' },
  { name: 'legionFight/img_attackEnd.png', ...news, text: '进攻结束' },
  { name: 'legionFight/img_streak.png', ...news, text: '连胜奖励' },

  emblem('btn_1', 'scroll-quill', 'jade', '报名中', 190),
  emblem('btn_2', 'sword-clash', 'blood', '匹配', 190),
  emblem('btn_4', 'sands-of-time', 'stone', '已休战', 190),
  emblem('btn_5', 'sword-clash', 'flame', '继续进攻', 190),
  emblem('btn_rank', 'podium', 'gold', '排行'),
  emblem('btn_jl', 'open-treasure-chest', 'amber', '奖励'),
  emblem('btn_dh', 'shop', 'jade', '兑换'),
  emblem('btn_cj', 'trophy-cup', 'amethyst', '成就'),
  emblem('btn_zb', 'scroll-unfurled', 'indigo', '战报'),
  emblem('btn_lb', 'present', 'cinnabar', '礼包'),
  emblem('img_lian', 'flame', 'blood', '连胜', 120),

  { name: 'legionFight/img_jc1.png', kind: 'icon', shape: 'broadsword', material: 'steel' },
  { name: 'legionFight/img_jc2.png', kind: 'icon', shape: 'tiger-head', material: 'amber' },
  { name: 'legionFight/img_jc3.png', kind: 'icon', shape: 'dragon-head', material: 'gold' },
  { name: 'legionFight/img_life.png', kind: 'icon', shape: 'heart-plus', material: 'blood' },
  { name: 'legionFight/img_chat.png', kind: 'icon', shape: 'chat-bubble', material: 'paper' },
  { name: 'legionFight/img_podium.png', kind: 'paleBackdrop', place: 'battlefield', time: 'dawn' },
  {
    name: 'legionFight/img_bonusHead.png',
    place: 'battlefield',
    time: 'dusk',
    text: '战前擂鼓\n一鼓作气，势如破竹',
    shape: 'drum',
    material: 'cinnabar',
  },
  {
    name: 'legionFight/img_giftHead.png',
    place: 'desert',
    time: 'dusk',
    text: '粮草先行\n每日补给，助阵沙场',
    shape: 'present',
    material: 'gold',
  },
];
