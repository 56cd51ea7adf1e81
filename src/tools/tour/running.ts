/*
 * Lists what is waiting to be called at this moment: timers of several kinds, and listeners on the
 * stage, the pointer, the event dispatcher and the connection. Each source keeps its entries in a
 * shape of its own, and `running` brings them all into one form. The lists are built afresh on
 * each call and change nothing in the sources.
 */
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import type { PassTable } from '#core/schedule/PassTable';
import { pairKey } from '#core/schedule/pairKey';
import { TimerManager } from '#core/schedule/TimerManager';
import { type Handler, type Listener, pointer, stage, timers } from '#engine';

/** A timer, or a listener of something that lasts for the whole run. */
export interface Running {
  readonly caller: object;
  /** "Class.method" */
  readonly name: string;
  /** What it waits for. */
  readonly kind: string;
  /** Tells it from all others. */
  readonly key: string;
}

/**
 * Gives a list of one or none, so that `flatMap` drops entries without a caller or a method.
 */
function running(kind: string, caller: object | null, method: Listener | null): Running[] {
  if (!caller || !method) return [];
  // For a static method the caller is the class itself, whose constructor would only give the name
  // "Function".
  const owner = typeof caller === 'function' ? caller : caller.constructor;
  // The kind is part of the key, so one method of one caller counts separately as a timeout and as
  // an interval.
  return [{ caller, kind, name: `${owner.name}.${method.name}`, key: `${kind} ${pairKey(method, caller)}` }];
}

const handlers = (kind: string, table: PassTable<Handler>) =>
  table.values().flatMap(({ caller, listener }) => running(kind, caller, listener));

export function runningTimers(): Running[] {
  const { timeoutArr, intervalDic, countDownDic, SecondLoopDic } = TimerManager.instance;
  const ticker = FrameManager.getInstance();
  return [
    ...timers.pending.flatMap(({ caller, run }) => running('timer', caller, run)),
    ...timeoutArr.flatMap(({ caller, handler }) => running('timeout', caller, handler)),
    ...intervalDic.values().flatMap(({ caller, fun }) => running('interval', caller, fun)),
    ...countDownDic.values().flatMap(one => running('countdown', one.caller, one.secCallBack ?? one.completeCall)),
    ...handlers('every second', SecondLoopDic),
    ...handlers('every frame', ticker.frameHandlerDic),
    ...ticker.getTickList().flatMap(ticked => running('tick', ticked, ticked.onTick)),
  ];
}

export function runningListeners(): Running[] {
  // Without a dispatcher there are no commands to list, and the other listeners are still told.
  const commands = Connection.getInstance().dispatcher?.observers ?? [];
  return [
    ...[...DispatchManager._dictCommand].flatMap(([name, table]) => handlers(`event ${name}`, table)),
    ...[...commands].flatMap(([cmd, table]) => handlers(`command ${cmd}`, table)),
    ...[stage, pointer].flatMap(source =>
      source.listeners().flatMap(one => running(one.type, one.caller, one.listener)),
    ),
  ];
}

export function allRunning(): Running[] {
  return [...runningTimers(), ...runningListeners()];
}
