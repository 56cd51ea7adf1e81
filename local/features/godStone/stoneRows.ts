/*
 * Builds the rows behind digging, the stone's levels, the qualities and a few items from compact
 * lists. Numbers come from positions, so an entry put in the middle of a list renumbers all that
 * follow. The first 16 levels are written out, a formula supplies the later ones, and stoneUp
 * joins both.
 */
import { MATERIAL } from '../items/consumables';

/**
 * This sets the length of stoneUp and is also where upgrades stop, so the stone's level has a row
 * as long as it stays from 1 to this.
 */
export const HIGHEST_LEVEL = 35;
export const SPEED_UP_ITEM = 231901;
/** What a piece that is taken apart sometimes leaves. */
export const REMNANT = 230211;

/**
 * Both times are in seconds: a video saves 30 minutes, an item 5.
 */
export const stoneBase = { adReduceTime: 1800, xianYu: 30, propId: SPEED_UP_ITEM, propReduceTime: 300 };

export const oneDigCsm = [1, 4, 6, 10, 15].map((stoneLv, index) => ({ digCsm: index + 1, stoneLv }));

const GRADES = ['凡品', '良品', '上品', '珍品', '绝品', '灵品', '仙品', '圣品'];
const HIGH_GRADES = ['太初', '混元', '鸿蒙', '无极', '造化', '永恒', '不朽', '至尊', '天道'];

/**
 * The 8 plain grades are followed by 9 high ones in three steps each, which makes 35 qualities. 太初
 * is 9, its further steps are 10 and 11, and 混元 is 12.
 */
export const zcEffect = [...GRADES, ...HIGH_GRADES.flatMap(name => [name, `${name}·贰`, `${name}·叁`])].map(
  (qualityNime, index) => ({ quality: index + 1, qualityNime }),
);

/** The seconds and coins that each of the first levels takes, its lowest quality, and the rates from there on. */
const FIRST_LEVELS: readonly (readonly [upTime: number, cost: number, lowest: number, rates: readonly number[]])[] = [
  [300, 150, 1, [6900, 2000, 1000, 100]],
  [900, 600, 1, [5399, 2500, 1800, 281, 20]],
  [1800, 4500, 1, [4200, 3000, 2200, 540, 60]],
  [3600, 9000, 1, [3100, 3300, 2600, 850, 140, 10]],
  [7200, 18_000, 1, [2200, 3300, 3100, 1150, 220, 30]],
  [14_400, 36_000, 1, [1400, 3200, 3550, 1450, 330, 65, 5]],
  [30_000, 64_000, 1, [800, 2900, 3980, 1780, 420, 105, 15]],
  [60_000, 110_000, 1, [300, 2620, 4330, 2070, 500, 153, 25, 2]],
  [120_000, 180_000, 2, [2400, 4550, 2260, 560, 190, 35, 5]],
  [240_000, 300_000, 2, [1784, 4800, 2500, 620, 240, 45, 8, 1]],
  [480_000, 500_000, 3, [2400, 4500, 2200, 620, 225, 46, 8, 1]],
  [900_000, 800_000, 4, [3100, 4100, 1930, 600, 212, 49, 8, 1]],
  [1_600_000, 1_300_000, 5, [3800, 3750, 1620, 565, 204, 52, 8, 1]],
  [2_600_000, 2_000_000, 6, [4400, 3450, 1350, 540, 197, 54, 8, 1]],
  [3_800_000, 3_000_000, 7, [4900, 3200, 1130, 515, 190, 56, 8, 1]],
  [5_000_000, 4_000_000, 8, [5340, 2965, 944, 498, 186, 58, 8, 1]],
];
const LATE_RATES = [5153, 3098, 986, 497, 195, 63, 8, 1];

/** The last number is the chance, in ten-thousandths. */
const OUTPUTS: Readonly<Record<number, string | undefined>> = {
  3: '230110,1,1,0,100',
  5: '230300,1,1,0,500',
  7: '230203,10,1,0,300',
  9: '230105,1,1,0,5',
  11: '230225,1,1,0,300',
  16: '240003,10,1,0,100',
};

/**
 * Level 17 is the first to come from here: 6,000,000 seconds, 9,000,000 coins and 9 as its lowest
 * quality. At level 35 the lowest is 27, and the eight rates reach up to 34, still within
 * zcEffect.
 */
const lateLevel = (level: number) =>
  [(level - 11) * 1_000_000, (level - 15) * 4_500_000, level - 8, LATE_RATES] as const;

export const stoneUp = Array.from({ length: HIGHEST_LEVEL }, (_, index) => {
  const level = index + 1;
  const [upTime, stoneUpExp, lowest, rates] = FIRST_LEVELS[index] ?? lateLevel(level);
  // Each rate belongs to the quality one above the rate before it, so level 1 reads
  // "1,6900|2,2000|3,1000|4,100".
  const showOdds = rates.map((rate, step) => `${lowest + step},${rate}`).join('|');
  return { level, upTime, stoneUpExp, propOutput: OUTPUTS[level] ?? '', showOdds };
});

/**
 * An item's own fields win over those of MATERIAL, and the order is set last, from the quality.
 */
export const consumables = [
  { id: REMNANT, name: '器魄', icon: 'crystal-shine_frost', quality: 3, describe: '装备分解时偶然留存的一点灵性。' },
  {
    id: 230105,
    name: '寻宝令',
    icon: 'treasure-map_amber',
    quality: 5,
    describe: '阁主私藏的令牌，背面刻着一角残图。',
  },
  { id: 230225, name: '灵纹石', icon: 'rune-stone_thunder', quality: 4, describe: '天然生有灵纹的奇石。' },
].map(item => ({ ...MATERIAL, ...item, order: item.quality }));
