// Runs in the page that forge.ts opens.
import { Connection } from '#core/net/Connection';
import { stage } from '#engine';
import { BaoJiaConfig } from '#modules/baoJia/BaoJiaConfig';
import { BaoJiaModule } from '#modules/baoJia/BaoJiaModule';
import { changeForgeSetting, ForgeSetting } from '#modules/baoJia/forgeSettings';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { Cmd } from '#tables/Cmd';
import { nodesOf } from '#tools/inspect/nodes';
import { runningTimers } from '#tools/tour/running';
import { LayerManager } from '#ui/layers/LayerManager';
import { enterGame, LEAP_MS, passFrame, passUntil, timeFrames } from './gamePage';

type Counts = Record<'nodes' | 'timers', number>;

export interface Measured {
  readonly frame: number;
  readonly growth: Counts;
}

/**
 * Counts of BaojiaGet_C replies after which each sample may start. Forging continues while the
 * first sample is taken, so the second starts at 200 replies, not 200 more.
 */
const FORGES = { early: 20, late: 200 };
/** Above all that is forged. */
const NO_QUALITY = 10;
const COUNTED_MS = 20_000;

let forges = 0;

/** The least of a while, which leaves out what comes and goes by itself. Forging goes on meanwhile. */
async function count(): Promise<Counts> {
  const least: Counts = { nodes: Infinity, timers: Infinity };
  // 20,000 ms in leaps of 50 ms makes 400 samples. Infinity as the start lets the first one
  // replace it.
  for (let passed = 0; passed < COUNTED_MS; passed += LEAP_MS) {
    await passFrame(LEAP_MS);
    least.nodes = Math.min(least.nodes, nodesOf(stage).length - nodesOf(LayerManager.fix).length);
    least.timers = Math.min(least.timers, runningTimers().length);
  }
  return least;
}

export async function measure(): Promise<Measured> {
  await enterGame();
  const module = BaoJiaModule.getInstance();
  // Listening begins before auto-forging does, so the first reply is counted too.
  Connection.getInstance().addSocketListener(Cmd.BaojiaGet_C, () => forges++, window);
  module.show();
  await passUntil(() => BaoJiaConfig.getInstance().msg);
  changeForgeSetting(ForgeSetting.quality, NO_QUALITY);
  module.onStartAutoActive();
  const frame = await timeFrames();
  GodStoneModule.getInstance().stopAll();
  // Replies that came during the timed frames count as well, so this may return at once.
  await passUntil(() => forges >= FORGES.early);
  const early = await count();
  await passUntil(() => forges >= FORGES.late);
  const late = await count();
  // The difference leaves out what was there from the start: 310 nodes early and 312 late give 2.
  // A negative number means that fewer were left.
  return { frame, growth: { nodes: late.nodes - early.nodes, timers: late.timers - early.timers } };
}
