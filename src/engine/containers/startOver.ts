import type { DisplayNode } from '../display/DisplayNode';
import { List } from './List';

/** All lists in a window that follow their entries start over with their next records. Held rows stay. */
export function startOver(window: DisplayNode): void {
  if (window instanceof List && !window.isHeld) window.startOver();
  for (const child of window.children) startOver(child);
}
