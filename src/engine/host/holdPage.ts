import { ScrollBox } from '../containers/ScrollBox';
import type { DisplayNode } from '../display/DisplayNode';
import { pointer } from '../display/Pointer';
import type { Stage } from '../display/Stage';

const scrolls = (node: DisplayNode) =>
  node instanceof ScrollBox && [node.hScrollBar, node.vScrollBar].some(bar => bar.wheelEnabled && bar.max > 0);

function isInScrollBox(node: DisplayNode | null | undefined): boolean {
  return !!node && (scrolls(node) || isInScrollBox(node.parent));
}

/**
 * A wheel that turns over a list turns the list alone, at its end too, and not the page that the game stands in. Over a
 * list that has room for all its rows, and over everything else, the page scrolls.
 *
 * PixiJS only listens along. It has noted where the pointer is by the time this is asked.
 */
export function holdPage(canvas: EventTarget, stage: Stage): void {
  const hold = (event: Event) => {
    if (!(event as WheelEvent).ctrlKey && isInScrollBox(stage.nodeAt(pointer))) event.preventDefault();
  };
  canvas.addEventListener('wheel', hold, { passive: false });
}
