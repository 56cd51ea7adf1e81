import type { DisplayNode } from '#engine';
import { Arrivals } from './Arrivals';

function close(this: DisplayNode): void {
  if (!Arrivals.isNew(this)) this.removeSelf();
}

/** From now on a tap anywhere on the window closes it. */
export function closeOnTap(window: DisplayNode): void {
  window.on('click', window, close);
}
