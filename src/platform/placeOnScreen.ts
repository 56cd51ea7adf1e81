import type { DisplayNode, Rect } from '#engine';

/** Where a control stands on the stage, times a ratio: for what a host lays over it. */
export function placeOnScreen(control: DisplayNode, ratio: number): Rect {
  const { x, y } = control.toStage({ x: 0, y: 0 });
  return { x: x * ratio, y: y * ratio, width: control.width * ratio, height: control.height * ratio };
}
