/*
 * Walks a browser through the tour's plan, first the stops that need no situation, then one group
 * for each distinct set of situations, and expects no faults at the end.
 */
import { expect, test } from 'vitest';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { Stop } from '#tools/tour/stops';
import type { GamePage } from './GamePage';
import { playGrownRoles } from './grownRoles';

const enter = playGrownRoles();

/** What goes wrong is told with the window at which it happened. */
async function visit(game: GamePage, stops: readonly Stop[]): Promise<string[]> {
  const faults: string[] = [];
  for (const stop of stops) {
    await game.page
      .evaluate(async one => (await loadTour()).visit(one), stop)
      .catch(fault => game.faults.push(`${fault}`));
    // Emptying the game's own list here keeps a fault from being told again under the next stop.
    faults.push(...game.faults.splice(0).map(fault => `${stop}: ${fault}`));
  }
  return faults;
}

test('every window of the tour opens, shows its tabs and closes', async () => {
  const { game } = await enter();
  const plan = await game.page.evaluate(async () => (await loadTour()).plan());
  expect(plan.map(({ stop }) => stop)).toContain(FunctionUIConst.UI_DAILY_TASK);
  const stopsIn = (needs: string) => plan.filter(one => `${one.situations}` === needs).map(({ stop }) => stop);
  const faults = await visit(game, stopsIn(''));
  // Situations are compared as joined text: ['a', 'b'] becomes 'a,b', which is split again for
  // `enter`. The empty text was visited above.
  for (const needs of new Set(plan.map(({ situations }) => `${situations}`).filter(Boolean))) {
    await enter(...needs.split(','));
    faults.push(...(await visit(game, stopsIn(needs))));
  }
  expect(faults).toEqual([]);
});
