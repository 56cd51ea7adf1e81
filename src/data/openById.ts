import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Asks the router for a window of any feature, by its window id or function id. One that is open comes up anew. */
export function openById(...request: [id: number, parameters?: unknown]): void {
  DispatchManager.dispatchEventN(ModuleCommand.MAKE_WAY, request[0]);
  openAbove(...request);
}

/** The same for what is only looked at or answered on the way: the windows that are open stay below it. */
export function openAbove(...request: [id: number, parameters?: unknown]): void {
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, ...request);
}
