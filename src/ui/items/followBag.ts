import { DispatchManager } from '#core/schedule/DispatchManager';
import { type DisplayNode, timers } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';

const GATHER_MS = 300;

class BagWatch {
  constructor(
    private readonly changes: readonly string[],
    private readonly refresh: () => void,
  ) {}

  start(): void {
    for (const change of this.changes) DispatchManager.addEventListener(change, this.#gather, this);
  }

  stop(): void {
    for (const change of this.changes) DispatchManager.removeEventListener(change, this.#gather, this);
    timers.clear(this);
  }

  #gather(): void {
    if (!timers.has(this, this.refresh)) timers.once(GATHER_MS, this, this.refresh);
  }
}

/**
 * Refreshes a view while it is on the stage, once for all that changes in the bag or the purse within 300 ms.
 * Call it once, in the view's constructor.
 */
export function followBag(view: DisplayNode, refresh: () => void, { currencies = true } = {}): void {
  const { BAG_ITEM_CHANGE_EVENT, UPDATE_RESOURCE } = ModuleCommand;
  const watch = new BagWatch(currencies ? [BAG_ITEM_CHANGE_EVENT, UPDATE_RESOURCE] : [BAG_ITEM_CHANGE_EVENT], refresh);
  view.on('enter', watch, watch.start).on('leave', watch, watch.stop);
  if (view.onStage) watch.start();
}
