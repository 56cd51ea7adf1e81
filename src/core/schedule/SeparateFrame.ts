import { Handler, type Listener } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FrameCallList } from './FrameCallList';
import { FrameFunList } from './FrameFunList';
import { FrameOnceList } from './FrameOnceList';
import { FrameSequence } from './FrameSequence';
import { pairKey } from './pairKey';
import { runGuarded } from './runGuarded';

type Calls = Handler[];
type CallsByPair = Map<string, Handler>;

/** Puts a spent object by for its next use, as long as there is room. */
function keep<Spent>(pool: Spent[], spent: Spent, most: number): void {
  if (pool.length < most && !pool.includes(spent)) pool.push(spent);
}

/** Spreads work over frames: lists that run some jobs in each pass, sequences, and calls for the next pass. */
export class SeparateFrame {
  static readonly ASTAR_FIND_PATH = 'astarFindPath';
  static readonly SOCKET_DISPATCH = 'socketDispatch';
  static readonly LIVETHING_DISPOSE = 'liveThingDispose';
  static readonly MAPTILE_DISPOSE = 'mapTileDispose';

  /** The number of passes so far. */
  static frameIndex = 0;
  static readonly dict = new Map<string, FrameFunList>();
  static readonly dict2 = new Map<string, FrameCallList | FrameOnceList>();
  static readonly dict4 = new Map<string, FrameSequence>();
  /** Calls for the pass after the one that they are filed under. */
  static readonly nextDict = new Map<number, CallsByPair>();
  static readonly nextVect = new Map<number, Calls>();

  static readonly #vectFuns: Calls[] = [];
  static readonly #vectDict: CallsByPair[] = [];
  static readonly #vectFramVO3: FrameFunList[] = [];

  /** Adds a job to a list, which runs `perFrame` of them in each pass from now on. */
  static push(fn: Listener, caller: object, key: string, args?: readonly unknown[], perFrame = 5): void {
    SeparateFrame.#listOf(key, FrameCallList, perFrame).push(fn, caller, args);
  }

  /** The same for a list in which each caller and function has one job, unless the key has another list already. */
  static pushOnce(fn: Listener, caller: object, key: string, args?: readonly unknown[], perFrame = 5): void {
    SeparateFrame.#listOf(key, FrameOnceList, perFrame).push(fn, caller, args);
  }

  static remove(fn: Listener, caller: object, key: string): void {
    const functions = SeparateFrame.dict.get(key);
    if (functions) functions.remove(fn as () => unknown);
    else SeparateFrame.dict2.get(key)?.remove(fn, caller);
  }

  static delFrame(key: string): void {
    for (const lists of [SeparateFrame.dict, SeparateFrame.dict2]) {
      lists.get(key)?.dispose();
      lists.delete(key);
    }
  }

  /** Runs one handler in each pass, then the last one. */
  static eachFrameCallOne(handlers: readonly Handler[], endHandler?: Handler | null): void {
    const sequence = new FrameSequence(handlers, endHandler);
    SeparateFrame.dict4.set(sequence.id, sequence);
  }

  /** Calls in the next pass, as often as it was asked to; what was asked for last runs first. */
  static pushNextFrame(fn: Listener, caller: object, args?: readonly unknown[]): void {
    const { nextVect, frameIndex } = SeparateFrame;
    let calls = nextVect.get(frameIndex);
    if (!calls) nextVect.set(frameIndex, (calls = SeparateFrame.newVectFun()));
    calls.push(new Handler(caller, fn, args));
  }

  /** Calls once in the next pass. While that call waits, asking again changes nothing, its arguments included. */
  static pushOnceNextFrame(fn: Listener, caller: object, args?: readonly unknown[]): void {
    const { nextDict, frameIndex } = SeparateFrame;
    let calls = nextDict.get(frameIndex);
    if (!calls) nextDict.set(frameIndex, (calls = SeparateFrame.newDictionary()));
    const key = pairKey(fn, caller);
    if (!calls.has(key)) calls.set(key, new Handler(caller, fn, args));
  }

  /** Takes back what `pushOnceNextFrame` put off. */
  static delNextFrame(fn: Listener, caller: object): void {
    SeparateFrame.nextDict.get(SeparateFrame.frameIndex)?.delete(pairKey(fn, caller));
  }

  /** One pass; the frame ticker makes it. Whatever is asked for the next pass meanwhile waits for that one. */
  static execute(): void {
    SeparateFrame.frameIndex++;
    for (const list of [...SeparateFrame.dict.values(), ...SeparateFrame.dict2.values()]) list.execute();
    for (const sequence of [...SeparateFrame.dict4.values()]) {
      if (sequence.execute()) SeparateFrame.dict4.delete(sequence.id);
    }
    SeparateFrame.#callPairs();
    SeparateFrame.#callPlain();
  }

  static newVectFun(): Calls {
    return SeparateFrame.#vectFuns.pop() ?? [];
  }

  static recycVectFun(calls: Calls): void {
    calls.length = 0;
    keep(SeparateFrame.#vectFuns, calls, 10);
  }

  static newDictionary(): CallsByPair {
    return SeparateFrame.#vectDict.pop() ?? new Map();
  }

  static recycDictionary(calls: CallsByPair): void {
    calls.clear();
    keep(SeparateFrame.#vectDict, calls, 20);
  }

  static newFrameVO3(
    fn: () => unknown,
    startFun: (() => unknown) | null = null,
    endFun: (() => unknown) | null = null,
    perFrame = 10,
  ): FrameFunList {
    const list = SeparateFrame.#vectFramVO3.shift() ?? new FrameFunList();
    list.push(fn, perFrame);
    return Object.assign(list, { startFun, endFun });
  }

  static recycFrameVO3(list: FrameFunList): void {
    list.dispose();
    keep(SeparateFrame.#vectFramVO3, list, 50);
  }

  /** Forgets all work that waits, so that a test starts afresh. */
  static reset(): void {
    const { dict, dict2, dict4, nextDict, nextVect } = SeparateFrame;
    for (const table of [dict, dict2, dict4, nextDict, nextVect]) table.clear();
    SeparateFrame.frameIndex = 0;
  }

  static #listOf(key: string, kind: typeof FrameCallList | typeof FrameOnceList, perFrame: number) {
    let list = SeparateFrame.dict2.get(key);
    if (!list) SeparateFrame.dict2.set(key, (list = new kind()));
    list.eachCount = perFrame;
    return list;
  }

  /** A call leaves its batch before it runs, so a failure that surfaces keeps the others for the next pass. */
  static #callPairs(): void {
    for (const [index, calls] of SeparateFrame.nextDict) {
      if (index >= SeparateFrame.frameIndex) return;
      for (const [key, call] of calls) {
        calls.delete(key);
        runGuarded(() => call.run(), GameParams.debugMode);
      }
      SeparateFrame.nextDict.delete(index);
      SeparateFrame.recycDictionary(calls);
    }
  }

  static #callPlain(): void {
    for (const [index, calls] of SeparateFrame.nextVect) {
      if (index >= SeparateFrame.frameIndex) return;
      while (calls.length) {
        const call = calls.pop()!;
        runGuarded(() => call.run(), GameParams.debug);
      }
      SeparateFrame.nextVect.delete(index);
      SeparateFrame.recycVectFun(calls);
    }
  }
}
