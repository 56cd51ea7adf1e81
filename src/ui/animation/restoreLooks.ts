import type { DisplayNode } from '#engine';

/** Takes a node off its parent and back to how it was when it was made, for its next use. */
export function restoreLooks(node: DisplayNode): void {
  node.scale(1);
  node.alpha = 1;
  node.visible = true;
  node.rotation = 0;
  node.removeSelf();
}
