// Measures what a tick of the game's clock costs when much is waiting and moving.
import '#engine/headless/navigator';
import { startCore } from '#core/headless';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { clock } from '#engine';
import type { BenchRow } from './BenchRow';

const FRAME_MS = 17;
const TICKS = 3000;

/** 1,000 timeouts that set themselves again, 200 frame handlers and 200 endless tweens of two properties. */
function fill(ticker: FrameManager): void {
  // Delays from 500 to 1499 ms spread the timeouts over many ticks instead of letting them all
  // fall due in one.
  for (let index = 0; index < 1000; index++) {
    const again = () => TimerManager.setTimeout(again, ticker, 500 + index);
    again();
  }
  for (let index = 0; index < 200; index++) {
    let calls = 0;
    ticker.addFrameHandler(() => calls++, {});
  }
  for (let index = 0; index < 200; index++) {
    const target = { x: 0, y: 0 };
    // A tween passes this function on as its callback, to be started anew on the same target.
    const again = () => {
      TweenMin.to(target, 500 + index, TweenMin.newTweenVO(null, 0, null, null, again), ['x', index, 'y', -index]);
    };
    again();
  }
}

export async function run(): Promise<BenchRow[]> {
  startCore();
  const { steady } = clock;
  let time = steady();
  // The game's clock moves only by hand from here on, so 3,000 ticks cover 51 s of game time
  // without waiting for them. It is replaced before `fill`, so that the timers start on the same
  // clock that the ticks advance.
  clock.steady = () => time;
  const ticker = FrameManager.getInstance();
  fill(ticker);
  const start = performance.now();
  for (let tick = 0; tick < TICKS; tick++) {
    time += FRAME_MS;
    ticker.onEnterFrame();
  }
  // The mean over all ticks, in real time: 1,500 ms for 3,000 ticks would be 0.5 ms.
  const value = (performance.now() - start) / TICKS;
  clock.steady = steady;
  startCore();
  return [{ name: 'tick with 1,000 timers, 200 frame handlers and 200 tweens', value, limit: 1, unit: 'ms' }];
}
