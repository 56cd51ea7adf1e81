import type { Land, Terrain } from './Land';

/** Peach trees round a lake, which is crossed by jumps; its brook has a ford. */
const peachVale: Land = {
  id: 120001,
  name: '青丘桃源',
  look: 'spring',
  columns: 36,
  rows: 48,
  tile: 512,
  open: `9,11,4.2 | 9,11,2.4 17,9,2.4 26,11,2.6 | 26,11,4.2 | 26,11,2.6 29,16,2.3 28,20,1.8
    | 27,31,1.8 28,34,2.4 26,38,2.6 | 26,38,4.2 | 26,38,2.4 18,40,2.4 9,37,2.6 | 9,37,4.2
    | 9,37,2.4 7,30,2.2 8,25,2 10,20,2.6 9,11,2.2 | 11,19,3.4`,
  roads: `9,11,.8 13,10,.8 17,8.6,.8 22,10,.8 26,11,1.1 29,15,.7 28,19,.5
    | 27,32,.5 28,35,.7 26,38,1.1 22,39,.8 18,40.6,.8 13,39,.8 9,37,1.1 7,31,.8 8,25,.9 11,20,.8 9,15,.8 9,11,.8`,
  courts: '9,11,2.7',
  water:
    '24,25.5,4.2 29,25.5,4.6 38,24,4 | 23,26,3 18,26,1.7 13,24,1.3 8,25,1.4 3,27,1.4 -2,26,1.6 | 20,26,2 19,21,1.6 20,17,2.6',
  fords: '8,23,1.9 8,27,1.9',
  islets: '26,24,.95 | 29,27,.95',
  landmarks: [
    ['pavilion', 9, 7],
    ['lantern', 6, 10],
    ['lantern', 12, 13],
    ['oldTree', 13, 20],
    ['stele', 26, 18],
    ['boulder', 23, 8],
    ['oldTree', 29, 10],
    ['lantern', 29, 32],
    ['boulder', 29, 40],
    ['lantern', 18, 38],
    ['oldTree', 6, 36],
  ],
  born: [9, 11],
  hangPoints: [
    [17, 9, 1],
    [26, 12, 1],
    [28, 20, 0],
    [26, 37, 1],
    [17, 40, 0],
    [10, 37, 1],
    [8, 25, 0],
    [10, 19, 1],
    [9, 12, 0],
  ],
  jumps: [
    [28, 20],
    [26, 24],
    [29, 27],
    [27, 31],
  ],
  decorations: [
    { skeleton: 'ripples', layer: -1, at: [[23, 25]] },
    { skeleton: 'ripples', layer: -1, at: [[31, 24]] },
    { skeleton: 'seal', layer: 0, at: [[9, 11]] },
    { skeleton: 'banner', layer: 1, at: [[12, 8]] },
    { skeleton: 'petals', layer: 2, at: [[13, 18]] },
    { skeleton: 'petals', layer: 2, at: [[29, 8]] },
    {
      skeleton: 'crane',
      layer: 2,
      at: [
        [0, 16],
        [14, 11],
        [24, 16],
        [35, 26],
      ],
    },
  ],
};

/** Bamboo islands in a green lake full of lotus, joined by planks. */
const lotusMarsh: Land = {
  id: 120002,
  name: '云梦寒潭',
  look: 'marsh',
  columns: 46,
  rows: 38,
  tile: 256,
  open: `8,10,4.2 | 8,10,2.4 15,8,2.2 22,10,2.4 | 22,10,4 | 37,12,4.2 | 37,12,2.4 39,19,2.2 36,27,2.4 | 36,27,4.2
    | 21,28,4 | 21,28,2.4 14,29,2.2 9,27,2.4 | 9,27,3.8`,
  roads:
    '8,14,.6 8,10,1 15,7.6,.7 22,10,.9 26,11,.6 | 33,12,.6 37,12,1 39.4,19,.7 36,27,.9 32,28,.6 | 25,28,.6 21,28,.9 14,29.4,.7 9,27,.9 9,23,.6',
  water: `-2,19,3 9,18.5,3.6 17,19,4.6 26,19,5 31,20,3.4 | 28,18,3 29.5,11,3 29,4,3.4 31,-2,4
    | 27,21,3 28.5,28,3 29,34,3.4 26,40,4 | 47,17,2.4 45,22,2.4`,
  islets: '20.4,19.2,2.2 21.6,19.2,2.2',
  planks: '25,11,.9 34,12,.9 | 33,28,.9 24,28,.9 | 9,24,.9 8,13,.9',
  landmarks: [
    ['pavilion', 21, 19],
    ['lantern', 25, 9],
    ['lantern', 34, 14],
    ['boulder', 6, 8],
    ['oldTree', 40, 10],
    ['stele', 34, 25],
    ['boulder', 19, 26],
    ['lantern', 11, 24],
  ],
  born: [8, 11],
  hangPoints: [
    [14, 8, 0],
    [21, 10, 1],
    [37, 13, 1],
    [36, 27, 1],
    [21, 29, 1],
    [9, 27, 1],
    [9, 10, 1],
  ],
  decorations: [
    { skeleton: 'ripples', layer: -1, at: [[29, 15]] },
    { skeleton: 'ripples', layer: -1, at: [[12, 19]] },
    { skeleton: 'ripples', layer: -1, at: [[28, 25]] },
  ],
};

/** Red rocks with maples that float in an evening sky. */
const emberIsles: Land = {
  id: 120003,
  name: '赤霞浮屿',
  look: 'embers',
  columns: 36,
  rows: 44,
  tile: 512,
  open: '9,10,3.8 | 9,10,2.2 14,9,1.9 | 26,12,3.9 | 27,8.4,2.6 | 26,12,2.2 28,18,1.8 | 26,32,4 | 26,32,2.2 21,34,1.8 | 9,31,3.8 | 9,31,2.2 8,25,1.8',
  roads: '9,13,.6 9,10,1 15,9,.6 | 23,11,.6 26,12,1 28,19,.6 | 27,29,.6 26,32,1 20,34,.6 | 12,32,.6 9,31,1 8,24,.6',
  courts: '26,32,2.4',
  planks: '15,9,.9 23,11,.9 | 28,19,.9 27,29,.9 | 20,34,.9 12,32,.9 | 8,24,.9 9,13,.9',
  brink: 1.1,
  landmarks: [
    ['oldTree', 7, 8],
    ['lantern', 14, 8],
    ['pavilion', 27, 8],
    ['lantern', 26, 18],
    ['stele', 29, 30],
    ['lantern', 24, 29],
    ['boulder', 6, 31],
  ],
  born: [9, 11],
  hangPoints: [
    [14, 9, 0],
    [26, 13, 1],
    [26, 32, 1],
    [10, 31, 1],
    [10, 10, 1],
  ],
};

/** Dead woods under no sun, where red lilies line a glowing river. */
const netherShore: Land = {
  id: 120004,
  name: '幽冥彼岸',
  look: 'nether',
  columns: 34,
  rows: 44,
  tile: 512,
  open: `9,10,4.2 | 9,10,2.4 17,8,2.3 25,12,2.4 | 25,12,4.2 | 25,12,2.3 25,19,2 | 25,25,2 24,33,2.4 | 24,33,4.4
    | 24,33,2.4 16,36,2.3 9,32,2.4 | 9,32,4 | 9,32,2.3 8,25,2 | 8,18,2 9,10,2.3`,
  roads: '8,19,.7 9,10,1 17,7.6,.8 25,12,1 25,19,.7 | 25,25,.7 24,33,1 16,36.4,.8 9,32,1 8,24,.7',
  courts: '24,33,2.9',
  water: '-2,20,2 8,21.5,1.9 16,22,2.8 25,22,1.9 36,20,2.2 | 16,22,2 17,17,2.4',
  planks: '25,18.6,.9 25,25.4,.9 | 8,18,.9 8,25,.9',
  landmarks: [
    ['gate', 9, 7],
    ['oldTree', 28, 10],
    ['lantern', 23, 18],
    ['lantern', 27, 26],
    ['stele', 21, 31],
    ['stele', 27, 31],
    ['boulder', 6, 33],
    ['lantern', 10, 25],
    ['lantern', 6, 17],
  ],
  born: [9, 11],
  hangPoints: [
    [16, 8, 0],
    [24, 12, 1],
    [24, 33, 1],
    [10, 32, 1],
    [9, 11, 1],
  ],
};

/** In the order of the chapters, and of the sample monsters. */
export const LANDS: readonly Land[] = [peachVale, lotusMarsh, emberIsles, netherShore];

/** The terrace on which fighters stand, from 895 to 1140 pixels down. */
const terrace = (id: number, look: Terrain['look']): Terrain => ({
  id,
  look,
  columns: 12,
  rows: 25,
  open: '1,15.6,4 9,15.6,4 | 5.1,17,3 5.1,26,2.4',
  courts: '2.6,15.5,3.3 7.6,15.5,3.3 | 5.1,17,1.4 5.1,26,1.2',
  brink: 1,
  landmarks: [
    ['gate', 5.1, 11.4],
    ['oldTree', 0.3, 11.2],
    ['oldTree', 10.1, 11.3],
    ['lantern', 2.2, 11.9],
    ['lantern', 8, 11.9],
  ],
});

/** The stage of all fights that name none, and one in layers. */
export const STAGES = { plain: terrace(201006, 'spring'), layered: terrace(201007, 'embers') };
