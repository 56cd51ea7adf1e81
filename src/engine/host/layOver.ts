import type { DisplayNode } from '../display/DisplayNode';
import type { Rect } from '../display/Rect';
import { stage } from '../display/Stage';

/**
 * Lays an element of the page over a control, or over a part of it, turned as the stage is. Gives how many of the page's
 * pixels one of the control's takes.
 */
export function layOver({ style }: HTMLElement, control: DisplayNode, part?: Rect): number {
  const { x, y, width, height } = part ?? { x: 0, y: 0, width: control.width, height: control.height };
  const start = stage.toPage(control.toStage({ x, y }));
  const next = stage.toPage(control.toStage({ x: x + 1, y }));
  const zoom = Math.hypot(next.x - start.x, next.y - start.y);
  Object.assign(style, {
    position: 'fixed',
    left: `${start.x}px`,
    top: `${start.y}px`,
    width: `${width * zoom}px`,
    height: `${height * zoom}px`,
    transformOrigin: '0 0',
    transform: stage.turn ? `rotate(${stage.turn}deg)` : '',
  });
  return zoom;
}
