/*
 * Proves that the generated maps work in the game's own code: maps' bundle goes into MapManager
 * before each test, and MapoLoader decodes single lands from it. The first test walks every land
 * with the real path finder. The second compares the first land's block mask with its painted
 * landscape.
 */
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { CellFlag } from '#data/map/CellFlag';
import { MapManager } from '#data/map/MapManager';
import { MapoLoader } from '#data/map/MapoLoader';
import { startGameData } from '#data/startGameData';
import { PathFinder } from '#world/paths/PathFinder';
import { Landscape } from './art/Landscape';
import type { Land } from './Land';
import { LANDS } from './lands';
import { maps } from './maps';

const bundle = Uint8Array.from(maps.files!['res/map/mapo/map.biz']!() as Uint8Array);

beforeEach(() => {
  startCore();
  startGameData();
  MapManager.getInstance().resolveMapBiz(bundle);
});

const decoded = ({ id }: Land) => new MapoLoader().getMapVO(id)!;

test.each(LANDS)('on $name each hang point is reached from the one before, and jumps end on ground', land => {
  const { born, hangPoints, jumps = [] } = land;
  const finder = PathFinder.getInstance();
  finder.preInitMaskData(decoded(land));
  // Cells are checked as x,y pairs, and a land without jumps checks its birth place alone.
  for (const [x, y] of [born, ...jumps]) expect(finder.getNodeWalkable(x, y), `${x},${y}`).toBe(true);
  let from = born;
  // The first hang point comes again at the end, so the way back to it is tested too.
  for (const [x, y] of [...hangPoints, hangPoints[0]!]) {
    const way = finder.findPath(...from, x, y)?.map(cell => `${cell.x},${cell.y}`);
    expect(way?.at(-1)).toBe(`${x},${y}`);
    // Arriving at the first jump cell means that the next walk starts at the last one. Without
    // jumps the comparison never matches.
    from = `${jumps[0]}` === `${x},${y}` ? jumps.at(-1)! : [x, y];
  }
});

test('the first land has cells of every kind, and its lake is painted where it blocks', () => {
  const land = LANDS[0]!;
  const mask = decoded(land).blockMask!;
  const { isAlpha, isSafe, isWater } = CellFlag;
  expect([isAlpha, isSafe, isWater].map(is => mask.flat().some(is))).toEqual([true, true, true]);
  const looksWet = (x: number, y: number) => {
    const ink = createCanvas(1, 1).getContext('2d');
    // Only the pixel at the cell's centre is painted: cell 23,24 is sampled at 1504,1568.
    Landscape.of(land).paint(ink, { x: x * 64 + 32, y: y * 64 + 32, width: 1, height: 1 });
    const [red, , blue] = ink.getImageData(0, 0, 1, 1).data;
    return blue! > red! + 30;
  };
  const columns = [23, 24, 26, 28];
  expect(columns.map(x => looksWet(x, 24))).toEqual([true, true, false, true]);
  // The mask is indexed by row first, and a falsy cell blocks.
  expect(columns.map(x => !mask[24]![x])).toEqual([true, true, false, true]);
});
