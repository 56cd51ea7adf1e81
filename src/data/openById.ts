import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Asks the router for a window of any feature, by its window id or function id. */
export function openById(...request: [id: number, parameters?: unknown]): void {
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, ...request);
}

/** For links, and where the player's own window makes way. The one in front would close when it is asked for again. */
export function openAnew(id: number, parameters?: unknown): void {
  DispatchManager.dispatchEventN(ModuleCommand.CLOSE_WINDOW_BY_ID, id);
  openById(id, parameters);
}
