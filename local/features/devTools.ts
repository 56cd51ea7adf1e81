import type { Feature } from '#local/Feature';
import { MATERIAL } from './items/consumables';
import { monster } from './monsters/monsterRows';

/** What "@@addm" puts on the map, and what the skin previewer spars with. */
const dummies = [61002, 601001].map(id => ({ ...monster[0]!, id, name: '陪练' }));

/** What "@@fly" lets fly. */
const trinkets = [
  [41021, '铜铃', 'ringing-bell_bronze'],
  [43211, '纸鹤', 'dove_light'],
  [45320, '玉笛', 'flute_jade'],
  [411006, '香囊', 'swap-bag_cinnabar'],
  [411035, '折扇', 'handheld-fan_gold'],
  [41102, '松果', 'acorn_amber'],
  [41003, '棋子', 'token_iron'],
].map(([id, name, icon]) => ({ ...MATERIAL, id, name, icon, quality: 2, order: 2, describe: '不值几文的小玩意。' }));

/** What the developers' console and its commands name. */
export const devTools: Feature = {
  tables: {
    monster: dummies,
    consumables: trinkets,
    spineRes: [{ id: 10000, resId: 10000, name: '升级' }],
  },
  texts: { 2869: '协议:{0}条', 2876: '{0}-{1}-{2} {3}:{4}:{5} {6}' },
};
