import { type DisplayNode, stage } from '#engine';
import { middleOf } from '#ui/effects/middleOf';

/** A node and all that it holds, the lower ones first. */
export function nodesOf(node: DisplayNode): DisplayNode[] {
  return [node, ...node.children.flatMap(nodesOf)];
}

/** The same without those that are hidden. */
export function shownNodesOf(node: DisplayNode): DisplayNode[] {
  return node.visible ? [node, ...node.children.flatMap(shownNodesOf)] : [];
}

/** "MailView > _list > MailItem > txt_title": the last few names on the way to a node. */
export function pathOf(node: DisplayNode): string {
  const names: string[] = [];
  for (let one: DisplayNode | null = node; one?.parent; one = one.parent) {
    names.unshift(one.name || one.constructor.name);
  }
  return names.slice(-4).join(' > ');
}

export function skinOf(node: DisplayNode): string {
  const { skin } = node as { skin?: unknown };
  return typeof skin === 'string' ? skin : '';
}

/** What a press on the middle of a node hits, as the stage was last drawn. Beyond the stage there is nothing to press. */
export function hitAt(node: DisplayNode): DisplayNode | undefined {
  const { x, y } = middleOf(node);
  return x >= 0 && y >= 0 && x < stage.width && y < stage.height ? stage.nodeAt({ x, y }) : undefined;
}

/** A caption takes no press itself: it is reached when the press goes to what it stands on. */
export function isReached(node: DisplayNode): boolean {
  const hit = hitAt(node);
  return !!hit && (node.contains(hit) || (!node.mouseEnabled && !!node.parent?.contains(hit)));
}
