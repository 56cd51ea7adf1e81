import { PassTable } from '#core/schedule/PassTable';
import { pairKey } from '#core/schedule/pairKey';
import { runGuarded } from '#core/schedule/runGuarded';
import { Handler, type Listener } from '#engine';
import type { MessageOf, SocketHandler, SocketKey } from './messageTypes';

/** Hands messages from the game server to who listens. It outlives the connections, so nobody registers twice. */
export class SocketDispatcher {
  readonly observers = new Map<SocketKey, PassTable<Handler>>();

  /** The same function and caller count once. */
  addEventListener<Key extends SocketKey>(key: Key, fn: SocketHandler<Key>, caller: object): void {
    let handlers = this.observers.get(key);
    if (!handlers) this.observers.set(key, (handlers = new PassTable()));
    handlers.set(pairKey(fn, caller), new Handler(caller, fn, [], false));
  }

  removeEventListener(key: SocketKey, fn: Listener, caller: object): void {
    this.observers.get(key)?.delete(pairKey(fn, caller));
  }

  hasEventListener(key: SocketKey, fn: Listener, caller: object): boolean {
    return !!this.observers.get(key)?.has(pairKey(fn, caller));
  }

  hasEventListeners(key: SocketKey): boolean {
    return !!this.observers.get(key)?.size;
  }

  removeAllEventListener(): void {
    this.observers.clear();
  }

  /** Calls the handlers at once, in the order in which they came. One that fails does not stop the others. */
  dispatchEvent<Key extends SocketKey>(key: Key, message?: MessageOf<Key>): void {
    const values = message === undefined ? [] : [message];
    this.observers.get(key)?.each(handler => runGuarded(() => handler.run(...values), false, '函数执行错误'));
  }
}
