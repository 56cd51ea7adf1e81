// The tour in a built game, on the real clock. The tests in `browser` and the bench lead it.
import { frames, stage, textures, timers } from '#engine';
import { arrivals } from '../inspect/arrivals';
import { shownWindows } from '../inspect/screen';
import { allStops, openerOf, type Stop, treatmentOf } from './stops';
import { closeWindows, hasComeUp, showTabs, windowsOf } from './windows';

/** Waits are counted in frames without a load or an open request, so a slow machine changes nothing. */
const FRAMES = { toFill: 3, toComeUp: 300 };

async function quietFrame(): Promise<void> {
  await arrivals();
  await new Promise<void>(done => timers.frameOnce(1, done, () => done()));
}

/** A window loads its pictures, asks the server, and then loads what the answer names. */
async function filled(): Promise<void> {
  for (let frame = 0; frame < FRAMES.toFill; frame++) await quietFrame();
}

function draw(): void {
  stage.rendering = true;
  frames.draw();
  stage.rendering = false;
}

/** All windows, each with the situations that it needs, and whether it can be shown again. */
export function plan(): { stop: Stop; situations: readonly string[]; once: boolean }[] {
  return allStops().map(stop => {
    const { situations = [], once = false } = treatmentOf(stop);
    return { stop, situations, once };
  });
}

/** Opens a window, shows its tabs and closes it. Without a graphics card drawing takes long: each tab is drawn once. */
export async function visit(stop: Stop): Promise<void> {
  stage.rendering = false;
  const open = openerOf(stop);
  const others = shownWindows();
  open();
  await filled();
  for (let frame = 0; !treatmentOf(stop).noWindow && !hasComeUp(stop, others); frame++) {
    if (frame === FRAMES.toComeUp) throw new Error('No window came up');
    await quietFrame();
  }
  draw();
  await showTabs(windowsOf(stop, others), () => filled().then(draw));
  closeWindows(stop, windowsOf(stop, others));
  await quietFrame();
}

/** Opens a window between the marks "opening" and "opened", and closes it. No frame passes while it waits for anything. */
export async function reopen(stop: Stop): Promise<void> {
  const { step } = frames;
  const open = openerOf(stop);
  const others = shownWindows();
  frames.step = () => {};
  await arrivals();
  await new Promise(requestAnimationFrame);
  performance.mark('opening');
  open();
  for (let frame = 0; frame < FRAMES.toFill; frame++) await arrivals().then(step);
  draw();
  performance.mark('opened');
  frames.step = step;
  await quietFrame();
  closeWindows(stop, windowsOf(stop, others));
  await quietFrame();
}

export const pictureMemory = (): number => textures.memory;
