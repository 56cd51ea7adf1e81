/*
 * Lists the pictures and animations of the guild windows. A request either names a kind or a
 * place, or brings a painter from isles.ts that draws the picture itself. Tables of titles and
 * flags are expanded into requests, with the file names built from their keys or places.
 */
import { sunbeams, twinkle } from '#local/art/effects';
import { GOLD } from '#local/art/palette';
import type { Artwork, FrameRequest } from '#local/art/request';
import * as isles from './isles';

/**
 * The keys become file names, and SMALL_TITLES uses the same pattern, so a key may stand in just
 * one of the two.
 */
const TITLES = {
  apply: '加入帮派',
  create: '创建帮派',
  hall: '帮派大厅',
  manager: '帮派信息',
  rank: '帮派排行',
  task: '帮派任务',
  help: '帮派协助',
  shop2: '帮派集市',
};
const SMALL_TITLES = { name: '帮派改名', wx: '修改微信', notice: '修改公告', declare: '修改宣言' };

/**
 * The place in the list is the number in the file name: the first entry is img_flag1, which
 * matches the flag 1 that a new Guild starts with. New flags belong at the end, or the existing
 * numbers change their look.
 */
const FLAGS = [
  ['yin-yang', 'jade'],
  ['crossed-swords', 'cinnabar'],
  ['lotus', 'indigo'],
  ['tiger-head', 'amber'],
  ['eagle-emblem', 'water'],
  ['fire', 'blood'],
  ['moon', 'shadow'],
  ['dragon-head', 'gold'],
] as const;

/**
 * Shape and material matter to the painters that draw an emblem, such as taskBoard, market,
 * meetingPlace and arena. The hall and the tower ask for neither, because their painters draw
 * none. Of the three job ribbons, the first two share a kind and the third has the jade one.
 */
const pictures: FrameRequest[] = [
  ...Object.entries(TITLES).map(
    ([name, text]): FrameRequest => ({ name: `legion/img_title_${name}.png`, kind: 'title', text }),
  ),
  ...Object.entries(SMALL_TITLES).map(
    ([name, text]): FrameRequest => ({ name: `legion/img_title_${name}.png`, kind: 'title', text, height: 38 }),
  ),
  ...FLAGS.map(([shape, material], index) => ({
    name: `res/ui/legion/flag/img_flag${index + 1}.png`,
    paint: isles.flag,
    shape,
    material,
    width: 160,
    height: 160,
  })),
  ...['盟主', '副盟主', '精英'].map(
    (text, index): FrameRequest => ({
      name: `legion/img_job${index + 1}.png`,
      kind: index < 2 ? 'ribbon' : 'jadeRibbon',
      text,
    }),
  ),
  { name: 'legion/img_shop2.png', kind: 'caption', text: '帮派集市' },
  { name: 'legion/img_use.png', kind: 'jadeRibbon', text: '使用中' },
  { name: 'legion/img_hasHelp.png', kind: 'jadeSeal', text: '已协助' },

  { name: 'res/ui/legion/img_legionBg.jpg', paint: isles.skyline, width: 1440, height: 1560 },
  { name: 'legion/img_hall.png', paint: isles.hall },
  { name: 'legion/img_task.png', paint: isles.taskBoard, shape: 'scroll-unfurled', material: 'paper' },
  { name: 'legion/img_trial.png', paint: isles.arena, shape: 'oni', material: 'blood' },
  { name: 'legion/img_shop.png', paint: isles.market, shape: 'ingot', material: 'gold' },
  { name: 'legion/img_help.png', paint: isles.meetingPlace, shape: 'shaking-hands', material: 'jade' },
  { name: 'legion/img_cangBao.png', paint: isles.tower },

  { name: 'legion/btn_rank.png', kind: 'emblem', shape: 'podium', material: 'gold', text: '排行' },
  { name: 'legion/btn_apply.png', kind: 'emblem', shape: 'letter', material: 'cinnabar', text: '申请' },
  { name: 'legion/btn_xieLi.png', kind: 'emblem', shape: 'three-friends', material: 'blossom', text: '协力' },
  { name: 'legion/btn_edit.png', kind: 'emblem', shape: 'quill-ink', material: 'jade' },
  { name: 'legion/img_chat.png', kind: 'icon', shape: 'chat-bubble', material: 'paper' },
  { name: 'legion/img_activation.png', kind: 'icon', shape: 'flame', material: 'flame' },

  {
    name: 'legion/img_founding.png',
    place: 'temple',
    time: 'dawn',
    text: '开宗立派\n聚天下英才而用之',
    shape: 'cloud',
    material: 'light',
  },
  { name: 'legion/img_rankHead.png', place: 'peaks', time: 'dusk' },
  { name: 'legion/img_taskHead.png', place: 'forest', time: 'day', text: '众志成城\n全帮活跃，共启宝箱' },
  {
    name: 'legion/img_helpHead.png',
    place: 'lake',
    time: 'dawn',
    text: '守望相助\n举手之劳，同门之谊',
    shape: 'shaking-hands',
    material: 'jade',
  },
];

/**
 * Each movie is a function, so its settings are built when it is called.
 */
export const guildArt: Artwork = {
  pictures,
  movies: {
    'res/animation/legionExit.json': () => ({ effect: twinkle, size: [640, 500], tone: GOLD, frames: 12 }),
    'res/animation/cangBaoGeEff.json': () => ({ effect: twinkle, size: [110, 110], tone: GOLD, frames: 12 }),
    'res/animation/legionLight.json': () => ({ effect: sunbeams, size: [360, 640], tone: GOLD, frames: 14 }),
  },
};
