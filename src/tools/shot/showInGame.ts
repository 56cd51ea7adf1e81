import { watchSkins } from '../inspect/looks';
import { openerOf } from '../tour/stops';
import type { Shown } from './Director';
import { PictureTour } from './PictureTour';
import { findView, showView } from './showView';

/** Shows in the running game what the address asks for: "window=id", with "params=JSON", "tour=words" or "show=SomeGallery". */
export async function showInGame(query: URLSearchParams): Promise<Shown> {
  const { show, window, params, tour, situation } = Object.fromEntries(query);
  if (show) return showView(await findView(show), query);
  watchSkins();
  if (window) openerOf(Number(window) || window, params && JSON.parse(params))();
  if (tour !== undefined) Object.assign(globalThis, { tour: new PictureTour(tour.split(','), !!situation) });
  return {};
}
