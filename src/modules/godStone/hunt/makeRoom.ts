import { DirectUtil } from '#core/objects/DirectUtil';
import type { RunScope } from '#core/schedule/RunScope';
import { SettingManager } from '#data/SettingManager';
import type { MapPoint } from '#data/scene/points';
import { Monster } from '#world/actors/Monster';
import { cellCentre } from '#world/things/cellCentre';
import { allActors } from './mainScene';

/** In pixels. */
const ROOM = 160;
const PUSH_MS = 250;

/** All but the role turn to the cell on which a boss comes down, and those who stand too near are thrown back. */
export function makeRoom(cell: MapPoint, scope: RunScope): void {
  const centre = cellCentre(cell.x, cell.y);
  for (const actor of allActors()) {
    if (actor.isLeadRole) continue;
    const [dx, dy] = [actor.pixx - centre.x, actor.pixy - centre.y];
    actor.toturn(DirectUtil.Diff2Dir(-dx, -dy));
    if (Math.hypot(dx, dy) >= ROOM) continue;
    const angle = Math.atan2(dy, dx);
    const goal = { pixx: centre.x + ROOM * Math.cos(angle), pixy: centre.y + ROOM * Math.sin(angle) };
    const stop = scope.tween(actor, goal, SettingManager.getTime2(PUSH_MS));
    // One that dies on its way never arrives, and the scope would keep its tween.
    scope.after(2 * PUSH_MS, stop);
    if (actor instanceof Monster && actor.isAlive) actor.toHit();
  }
}
