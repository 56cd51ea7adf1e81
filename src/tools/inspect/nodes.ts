import type { DisplayNode } from '#engine';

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
