import { GameData } from '#data/GameData';
import type { MapPoint } from '#data/scene/points';
import { TileUtil } from '#world/paths/TileUtil';
import { SceneController } from '#world/scene/SceneController';

/** A boss comes down on the hang point, unless the role has jumped off it: the way back leads round the whole map. */
export function bossPlace(point = GameData.tagpoint): MapPoint | undefined {
  if (!point) return undefined;
  const { mX, mY } = GameData.roleVO;
  const landing = SceneController.getInstance().jumps.landingFrom(point);
  const distanceTo = ({ x, y }: MapPoint) => TileUtil.tileDistance(mX, mY, x, y);
  return GameData.leadRole?.isJump || distanceTo(landing) < distanceTo(point) ? landing : point;
}
