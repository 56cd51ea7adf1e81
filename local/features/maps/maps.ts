/*
 * Turns the lands and stages into what the client loads: map table rows, the packed map file,
 * pictures, skeletons and texts. A land's id doubles as its resource id, which ties the row to its
 * files. The map file is surveyed and packed on the first request for it.
 */
import { mapBundle } from '#local/content/mapBundle';
import type { Feature } from '#local/Feature';
import { DECORATIONS } from './art/decorations';
import { minimap } from './art/pictures';
import { backgroundFiles, layerRows } from './backgrounds';
import type { Land } from './Land';
import { LANDS, STAGES } from './lands';
import { Survey } from './Survey';

/**
 * An array in a template joins with commas, so a birth place of [12, 30] is written as 12,30.
 */
const landRow = ({ id, name, born }: Land) => ({
  id,
  name,
  resourceId: id,
  gridMap: 1,
  type: 1,
  subType: 1,
  view: '5,7',
  bornPoint: `${born}`,
  direction: 3,
  pkType: 1,
});

/** A map on which nobody walks. */
export const stageRow = (id: number, name: string) => ({ id, name, resourceId: id, gridMap: 0, type: 4, subType: 0 });

const blocks = () => LANDS.map(land => ({ ...land, cells: new Survey(land).cells }));
/**
 * Later requests get this same array, so whoever changes bytes should copy it first, as the maps
 * test does.
 */
let bundle: Uint8Array | undefined;

/** The lands on which the role hunts, and the stages of its fights. */
export const maps: Feature = {
  tables: {
    map: [...LANDS.map(landRow), stageRow(STAGES.plain.id, '云台'), stageRow(STAGES.layered.id, '落霞台')],
    manyMap: layerRows,
    npcList: [],
  },
  files: { 'res/map/mapo/map.biz': () => (bundle ??= mapBundle(blocks())) },
  pictures: [...backgroundFiles, ...LANDS.map(minimap)],
  skeletons: Object.fromEntries(
    Object.entries(DECORATIONS).map(([name, actor]) => [`res/atlas/decorate/${name}.skel`, actor]),
  ),
  texts: {
    3151: '寻路起点(',
    3152: ')不在地图内',
    3153: '寻路终点(',
    3155: '无法直达',
    3156: '号拐点',
    3157: '路径中有空的或重复的点',
    3174: '地图尺寸小于它的格子',
    3180: '格子(',
    3181: ')不存在',
    8000067: '今日充值{0}元方可进入',
    8000070: '境界{0}至{1}重方可进入',
    8000071: '开服第{0}天开放',
    8000072: '斗气{0}至{1}级方可进入',
    8000074: '尊位不符，无法进入',
    8051103: '等级不符，无法进入',
  },
};
