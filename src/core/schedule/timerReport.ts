/*
 * Reduces the differing timer records to pairs of caller and function, and renders each pair as a
 * line of names. The manager's `checkLoop` prints the result, which also takes in the frame
 * handlers and the engine's own timers. The manager is imported as a type only, so this import
 * adds no cycle at run time.
 */
import { type Listener, timers } from '#engine';
import { FrameManager } from './FrameManager';
import type { TimerManager } from './TimerManager';

interface Called {
  readonly caller: object | null;
  readonly fn: Listener | null;
}

function describe({ caller, fn }: Called): string {
  // A class can itself be the caller, for static methods; its constructor would only read
  // "Function", so its own name is taken.
  const owner = typeof caller === 'function' ? caller : caller?.constructor;
  return `${owner?.name || 'nullCaller'} ${fn?.name || 'nullMethod'}`;
}

/** One section for each kind of timer: its callbacks, then how many there are. */
function section(name: string, called: readonly Called[]): string[] {
  return [`${name}>>>>`, ...called.map(describe), `${name} len:${called.length}`];
}

/** Everything that waits for its time, for finding what was never taken back. */
export function timerReport(manager: TimerManager): string[] {
  // `reverse` works in place, so it gets a copy: the manager's list has to stay ordered from last
  // to first.
  const timeouts = [...manager.timeoutArr].reverse().map(({ caller, handler }) => ({ caller, fn: handler }));
  const intervals = manager.intervalDic.values().map(({ caller, fun }) => ({ caller, fn: fun }));
  // A countdown with only a `completeCall` shows as "nullMethod".
  const countDowns = manager.countDownDic.values().map(({ caller, secCallBack }) => ({ caller, fn: secCallBack }));
  const handlers = (table: TimerManager['SecondLoopDic']) =>
    table.values().map(({ caller, listener }) => ({ caller, fn: listener }));
  return [
    `timeoutArr len:${timeouts.length}`,
    ...timeouts.map(describe),
    ...section('intervalDic', intervals),
    ...section('countDownDic', countDowns),
    ...section('SecondLoopDic', handlers(manager.SecondLoopDic)),
    ...section('frameHandlerDic', handlers(FrameManager.getInstance().frameHandlerDic)),
    'engine timers',
    ...timers.names(),
    '>>>>>>>>>>>>>>>>>>>>>>>>>>>',
  ];
}
