import type { Material } from '#local/art/materials';
import type { FrameRequest } from '#local/art/request';
import type { Motif } from '#local/art/sketch';

/** What packs of one kind sell, and how they are pictured. */
export interface Ware {
  readonly name: string;
  readonly item: number;
  /** How many of the item a yuan buys. */
  readonly perYuan: number;
  readonly motif: Motif;
}

type Line = [name: string, item: number, perYuan: number, shape: string, material: Material, place: Motif['place']];

const wareOf = ([name, item, perYuan, shape, material, place]: Line): Ware => ({
  name,
  item,
  perYuan,
  motif: { shape, material, place },
});

export const WARES = {
  stone: wareOf(['砸石礼包', 230102, 10, 'stone-crafting', 'steel', 'cave']),
  speed: wareOf(['光阴礼包', 231901, 2, 'hourglass', 'amber', 'stars']),
  saddle: wareOf(['坐骑礼包', 230204, 3, 'horse-head', 'gold', 'desert']),
  breed: wareOf(['进阶礼包', 230204, 5, 'pegasus', 'frost', 'heaven']),
  pill: wareOf(['培养礼包', 230203, 8, 'gourd', 'jade', 'forest']),
  call: wareOf(['招贤礼包', 230103, 1, 'scroll', 'cinnabar', 'blossoms']),
  treasure: wareOf(['神兵礼包', 232400, 1, 'ringing-bell', 'bronze', 'temple']),
  art: wareOf(['武技礼包', 232500, 1, 'yin-yang', 'silver', 'peaks']),
  wine: wareOf(['知己礼包', 230300, 2, 'lotus', 'blossom', 'lake']),
  power: wareOf(['战力礼包', 230202, 2, 'crossed-swords', 'flame', 'battlefield']),
  quench: wareOf(['淬炼礼包', 230201, 20, 'anvil', 'flame', 'forge']),
  heaven: wareOf(['天道礼包', 232580, 1, 'sun', 'light', 'heaven']),
  lock: wareOf(['锁灵礼包', 232581, 1, 'padlock', 'gold', 'heaven']),
  talent: wareOf(['天赋礼包', 230102, 10, 'enlightenment', 'amethyst', 'stars']),
  practice: wareOf(['功法礼包', 232430, 3, 'meditation', 'jade', 'snow']),
  armour: wareOf(['宝甲礼包', 232311, 5, 'breastplate', 'gold', 'hall']),
  insight: wareOf(['突破礼包', 232435, 0.5, 'spinning-sword', 'thunder', 'peaks']),
  temper: wareOf(['锻淬礼包', 232312, 2, 'thor-hammer', 'steel', 'forge']),
};

/** What a pack of a ware holds at a price. */
export const goodsFor = ({ item, perYuan }: Ware, rmb: number) =>
  `${item},${Math.ceil(perYuan * rmb)}|240004,${10 * rmb}|240002,${2000 * rmb}`;

/** The words on a tier's worth, the cheapest first. */
const WORTHS = [
  '十倍返利 机不可失',
  '八倍返利 物超所值',
  '六倍返利 修为精进',
  '五倍返利 一日千里',
  '至尊豪礼 一步登天',
];

/** The pictures of a showcase of packs: a title and a scene for each kind by its number, and the words on worth. */
export function showcasePictures(folder: string, kinds: Record<number, Ware>, time: Motif['time']): FrameRequest[] {
  return [
    ...Object.entries(kinds).flatMap(([id, { name, motif }]): FrameRequest[] => [
      { name: `${folder}/img_title${id}.png`, kind: 'title', text: name, height: 92 },
      { name: `${folder}/${id}.png`, kind: 'backdrop', width: 696, height: 860, time, ...motif },
    ]),
    ...WORTHS.map(
      (text, place): FrameRequest => ({ name: `${folder}/img_val${place + 1}.png`, kind: 'title', text, height: 54 }),
    ),
  ];
}
