/*
 * Follows the pictures of a flight by reading where they stand while `passTime` moves time on.
 * Each test gets a fresh layer, so no picture is carried over. The cases cover the way to the bag,
 * the choice of starting places and the single call of `end`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ItemVO } from '#data/items/ItemVO';
import { type DrawCommand, fetchers, stage, textures } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { FlyItemLayer } from './FlyItemLayer';

const PILL = 'res/icon/big/pill.png';

let layer: FlyItemLayer;

beforeEach(() => {
  startCore();
  fetchers.image = async () => ({ width: 80, height: 80 });
  LayerManager.reset();
  layer = new FlyItemLayer();
  LayerManager.createLayers({ flyItem: layer });
  LayerManager.setBands({ cutTop: 60, cutBottom: 0 });
  passTime();
});

const pictures = () => layer.graphics.children as DrawCommand[];
/** On the stage. */
const places = () =>
  pictures()
    .map(({ x, y }) => layer.toStage({ x, y }))
    .map(({ x, y }) => [x, y]);

test('items fly from the middle of the screen to the bag, and take their pictures on the way', async () => {
  // Real `ItemVO` objects are taken as they are, without a look-up in `ItemConfig`. On a stage 720
  // wide the row starts at (720 - 3 * 90) / 2 = 225.
  const items = ['pill', 'scroll', 'pill'].map(icon => Object.assign(new ItemVO(), { icon }));
  layer.showItemToBag(items);
  expect([places(), stage.children.at(-1)]).toEqual([
    [
      [225, 640],
      [315, 640],
      [405, 640],
    ],
    layer,
  ]);
  await until(() => textures.find(PILL));
  expect(pictures().map(({ width }) => width)).toEqual([80, 80, 80]);
  passTime(900);
  // The bag is at x 720 / 2 - 331 = 29, so the first picture must be within 51 pixels of it 100 ms
  // before its end.
  expect(places()[0]![0]).toBeLessThan(80);
  passTime(300);
  expect(pictures()).toEqual([]);
});

test('pictures start at their own places only if there is one for each', () => {
  const target = { x: 9, y: 9 };
  const urls = [PILL, PILL];
  const own = [
    { x: 100, y: 200 },
    { x: 300, y: 400 },
  ];
  // One place in a list for two pictures counts as none, a single place serves both, and an x of 0
  // is refused because both values must be above 0.
  const starts = [own, own.slice(1), own[0], { x: 0, y: 100 }, null];
  const found = starts.map(start => {
    layer.clearAll();
    layer.showItems(urls, start, target);
    return places();
  });
  const middle = [360, 640];
  expect(found).toEqual([
    [
      [100, 200],
      [300, 400],
    ],
    [middle, middle],
    [
      [100, 200],
      [100, 200],
    ],
    [middle, middle],
    [middle, middle],
  ]);
});

test('the end is told once: when the last one has gone, or after three seconds', () => {
  const end = vi.fn();
  const target = { x: 9, y: 9 };
  layer.showItems([PILL, PILL], null, target, { stay: 500, end });
  passTime(1400);
  expect([end.mock.calls.length, pictures().length]).toEqual([0, 2]);
  passTime(300);
  expect([end.mock.calls.length, pictures().length]).toEqual([1, 0]);
  // The first flight has emptied its `end`, so its three-second timer, which runs out during the
  // next wait, calls nothing. This flight lands after 3500 ms: its timer calls `end` first, and
  // the landing has nothing left to call.
  layer.showItems([PILL], null, target, { delay: 2500, end });
  passTime(2900);
  expect(end).toHaveBeenCalledTimes(1);
  passTime(300);
  expect([end.mock.calls.length, pictures().length]).toEqual([2, 1]);
  passTime(1000);
  expect([end.mock.calls.length, pictures().length]).toEqual([2, 0]);
});
