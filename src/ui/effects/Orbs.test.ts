/*
 * Lets two views throw orbs at one target and closes one of them on the way.
 */
import { expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box, View } from '#engine';
import { open, passTime } from '#engine/headless/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { Orbs } from './Orbs';

test('each owner hears its own orbs arrive, once, and those of a closed window are gone', () => {
  startCore();
  LayerManager.reset();
  LayerManager.createLayers();
  const [kept, closed] = [open(View), open(View)];
  const to = kept.addChild(new Box()).size(40, 40).move(600, 100);
  const arrivals: string[] = [];
  const flight = { skin: 'common/8.png', count: 3, from: { x: 300, y: 700 }, to };
  new Orbs(kept).burst({ ...flight, arrived: () => arrivals.push('kept') });
  new Orbs(closed).burst({ ...flight, arrived: () => arrivals.push('closed') });

  // A burst of 850 ms and a flight of 700 ms make 1550, so the orbs are now above the windows, 50
  // ms from the target's middle at 620, 120.
  passTime(1500);
  // Leaving the stage destroys this view's three orbs, so their `arrived` never runs.
  closed.removeSelf();
  const distances = LayerManager.top.children.map(({ x, y }) => Math.hypot(x - 620, y - 120));
  expect(distances.map(distance => distance < 120)).toEqual([true, true, true]);
  passTime(1000);
  expect([arrivals, LayerManager.top.numChildren]).toEqual([['kept'], 0]);
});
