import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { MapManager } from '#data/map/MapManager';
import { layerPlans } from '#world/map/layerPlans';
import { DOORS } from './view/ChangeMapEffect';

/** Where a battle takes place that names no map. */
export const DEFAULT_MAP = 201_006;

function load(urls: readonly string[], priority: number): void {
  for (const url of urls) wqResManager.instance.add(url, 'image', priority);
}

function fieldOf(mapId: number): string[] {
  const mode = MapManager.getInstance().getMapMode(mapId || DEFAULT_MAP);
  return mode ? layerPlans(mode).map(({ url }) => url) : [];
}

/** Asked for while the doors still close, the field is there when they open. */
export function loadField(mapId: number): void {
  load(fieldOf(mapId), LoadPriority.MODULE);
}

/** A slow link takes seconds for the doors: without this the first fight would begin on an empty field. */
export function preloadFight(): void {
  load([...DOORS, ...fieldOf(DEFAULT_MAP)], LoadPriority.OTHER);
}
