import { layout, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';

export class DaoLvFlyUI extends layout(
  { width: 180, height: 210, mouseEnabled: false },
  part(RoleDisplay)('bodySp', { x: 80, y: 150, bodyScale: 1, scaleX: 0.45, scaleY: 0.45 }),
) {}
