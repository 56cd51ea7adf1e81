import { type DisplayNode, type Rect, stage } from '#engine';

/**
 * Where a control stands on the page, which does not turn with the stage. For what a host lays over it. In the page's
 * pixels, or, with the density of the screen, in those of the device.
 */
export function placeOnPage(control: DisplayNode, density = 1): Rect {
  const start = stage.toPage(control.toStage({ x: 0, y: 0 }));
  const end = stage.toPage(control.toStage({ x: control.width, y: control.height }));
  return {
    x: Math.min(start.x, end.x) * density,
    y: Math.min(start.y, end.y) * density,
    width: Math.abs(end.x - start.x) * density,
    height: Math.abs(end.y - start.y) * density,
  };
}
