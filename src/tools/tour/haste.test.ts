import { expect, test } from 'vitest';
import { wqResManager } from '#core/resources/wqResManager';
import { GameData } from '#data/GameData';
import { reportMistake } from '#engine';
import { prepareGame } from '#local/headless';
import { Network } from '#local/monkey/Network';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { shownWindows } from '../inspect/screen';
import { exceptions } from './exceptions';
import { LONGEST_MS } from './legs/headless';
import { allStops, openerOf, type Stop, treatmentOf } from './stops';
import { titleOf } from './titleOf';
import { closeWindows, hasComeUp, windowsOf } from './windows';

const FRAME_MS = 100;
/** In this time the role has got into the game. */
const START_MS = 5000;
/** In this time a window has loaded and come up. */
const OPENING_MS = 600;

const situations = new Set(exceptions.flatMap(one => ('situations' in one && one.situations) || []));
const isLoading = () => WindowRoutes.getInstance().canUseModules.some(module => module.isLoading);

/** Whether a window comes up when it is asked for as if for the first time, and `meddle` runs while it loads. */
async function comesUp(stop: Stop, meddle: () => void, network: Network): Promise<boolean> {
  const others = shownWindows();
  wqResManager.instance.releaseModules(Number.POSITIVE_INFINITY);
  openerOf(stop)();
  if (isLoading()) meddle();
  await network.pass(OPENING_MS, FRAME_MS);
  const isUp = hasComeUp(stop, others);
  closeWindows(stop, windowsOf(stop, others));
  await network.pass(FRAME_MS, FRAME_MS);
  return isUp;
}

test('each window opens when it is asked for twice while it loads, and stays closed when it is closed meanwhile', {
  timeout: LONGEST_MS,
}, async () => {
  const { world, start } = await prepareGame({ situations: [...situations] });
  const network = new Network(world, (_, hear) => hear);
  start();
  await network.pass(START_MS, FRAME_MS);
  expect(GameData.roleVO.isEnterScene, 'the role is in the game').toBeTruthy();
  const closedEarly = new Set<Stop>();
  for (const stop of allStops()) {
    const { noWindow, staysOpen } = treatmentOf(stop);
    if (typeof stop === 'string' || noWindow) continue;
    const close = () => {
      closeWindows(stop, []);
      closedEarly.add(stop);
    };
    const isEarly = !staysOpen && (await comesUp(stop, close, network));
    if (isEarly && closedEarly.has(stop)) reportMistake(`${titleOf(stop)} comes up although it was closed.`);
    if (!(await comesUp(stop, openerOf(stop), network))) reportMistake(`${titleOf(stop)} does not open.`);
  }
  // The others load nothing of their own.
  expect(closedEarly.size).toBeGreaterThan(allStops().length / 2);
});
