import type { DisplayNode } from '../display/DisplayNode';
import { ScrollBox } from './ScrollBox';

/** Scrolls all that a node holds back to its start. */
export function rewind(node: DisplayNode): void {
  if (node instanceof ScrollBox) {
    for (const bar of [node.hScrollBar, node.vScrollBar]) if (bar.offset) bar.value = 0;
  }
  for (const child of node.children) rewind(child);
}
