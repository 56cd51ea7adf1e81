import { DispatchManager } from '#core/schedule/DispatchManager';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ModuleCommand } from '#tables/ModuleCommand';
import { watchSkins } from '../inspect/looks';
import type { Shown } from './Director';
import { findView, showView } from './showView';

function openWindow(id: number, params: unknown): void {
  if (!WindowRoutes.getInstance().openerOf(id)) {
    throw new Error(`No module opens the window ${id}. Does src/game/modules.ts name it?`);
  }
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, id, params);
}

/** Shows in the running game what the address asks for: "window=id", with "params=JSON", or "show=SomeGallery". */
export async function showInGame(query: URLSearchParams): Promise<Shown> {
  const { show, window, params } = Object.fromEntries(query);
  if (show) return showView(await findView(show), query);
  watchSkins();
  if (window) openWindow(Number(window), params && JSON.parse(params));
  return {};
}
