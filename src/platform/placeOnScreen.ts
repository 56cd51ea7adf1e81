import { type DisplayNode, type Rect, stage } from '#engine';

/**
 * Where a control stands in the window, which does not turn with the stage: in the stage's pixels, times a ratio. For
 * what a host lays over it.
 */
export function placeOnScreen(control: DisplayNode, ratio: number): Rect {
  const start = stage.toCanvas(control.toStage({ x: 0, y: 0 }));
  const end = stage.toCanvas(control.toStage({ x: control.width, y: control.height }));
  const scale = ratio / stage.scaleX;
  return {
    x: Math.min(start.x, end.x) * scale,
    y: Math.min(start.y, end.y) * scale,
    width: Math.abs(end.x - start.x) * scale,
    height: Math.abs(end.y - start.y) * scale,
  };
}
