/*
 * Describes the mining pictures as plain data: an entry gives an output path and says what to draw
 * there. Most entries are written out, while the miners and the mines are expanded from arrays, so
 * array positions decide the numbers in those file names.
 */
import type { Body } from '#local/art/cast';
import type { FrameRequest } from '#local/art/request';
import { MINES } from './mines';

/**
 * Order matters: the first body becomes mining/miner1.png and the third mining/miner3.png.
 * Swapping two bodies swaps their pictures.
 */
const MINERS: readonly Body[] = [
  { woman: false, garb: 'tunic', cloth: 'wood', weapon: 'hammer', headgear: 'hat' },
  { woman: false, garb: 'armour', cloth: 'indigo', trim: 'bronze', weapon: 'hammer', headgear: 'helmet' },
  {
    woman: false,
    garb: 'robe',
    cloth: 'cinnabar',
    trim: 'gold',
    weapon: 'hammer',
    face: 'beard',
    hair: 'white',
    hairdo: 'topknot',
  },
];

/**
 * A mine adds two pictures in its own material, counted from 1: the first, in bronze, gives
 * res/ui/mining/1.png and res/ui/mining/stone1.png. A new row in MINES therefore brings its
 * pictures along, while a new miner needs a body of his own in MINERS.
 */
export const pictures: FrameRequest[] = [
  { name: 'mining/title1.png', kind: 'title', text: '矿场副本' },
  { name: 'mining/title2.png', kind: 'title', text: '挖 矿' },
  { name: 'mining/img_title2.png', kind: 'title', text: '通关奖励' },
  { name: 'mining/tab1.png', kind: 'caption', text: '副本' },
  { name: 'mining/tab2.png', kind: 'caption', text: '挖矿' },
  { name: 'mining/img_scene.png', place: 'cave', time: 'dusk' },
  { name: 'mining/img_shaft.png', place: 'cave', time: 'day' },
  {
    name: 'mining/img_privilege.png',
    place: 'cave',
    time: 'dusk',
    text: '寻脉宗师\n永久免费派遣',
    shape: 'war-pick',
    material: 'gold',
    width: 560,
    height: 220,
  },
  { name: 'mining/img_chouBg.png', kind: 'tooltip', width: 99, height: 134 },
  { name: 'mining/img_ypq.png', kind: 'jadeSeal', text: '已派遣' },
  { name: 'mining/btn_reward.png', shape: 'open-treasure-chest', material: 'gold', text: '奖励' },
  { name: 'mining/btn_shop.png', shape: 'shop', material: 'cinnabar', text: '集市' },
  { name: 'mining/btn_priv.png', shape: 'crown', material: 'gold', text: '特权' },
  { name: 'res/icon/attr/wenhui.png', kind: 'title', text: '?', width: 84, height: 84 },
  ...MINERS.map(
    (body, place): FrameRequest => ({
      name: `mining/miner${place + 1}.png`,
      kind: 'person',
      body,
      width: 180,
      height: 195,
    }),
  ),
  ...MINES.flatMap(({ material }, place) => [
    { name: `res/ui/mining/${place + 1}.png`, shape: 'gold-mine', material, width: 120, height: 120 },
    { name: `res/ui/mining/stone${place + 1}.png`, shape: 'crystal-growth', material, width: 120, height: 120 },
  ]),
];
