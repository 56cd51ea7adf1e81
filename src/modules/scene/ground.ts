import { LoadPriority } from '#core/resources/LoadPriority';
import { ResPath } from '#core/resources/ResPath';
import { wqResManager } from '#core/resources/wqResManager';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import type { MapMode } from '#data/map/MapMode';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';

/** The small picture of a map, which stands in for tiles that have not come yet. */
export const minimapOf = ({ miniMapId }: MapMode): string => `${ResPath.Map_URL}minimap/${miniMapId}.jpg`;

/** Asks for what the main screen will stand on, once the role and the tables are there: without it the map begins black. */
export function preloadGround(): void {
  const chapter = GodStoneConfig.getInstance().getGuajiMode(GameData.chapter);
  const map = chapter && MapManager.getInstance().getMapMode(Number(chapter.mapId));
  if (map) wqResManager.instance.add(minimapOf(map), 'image', LoadPriority.MIN_MAP);
}
