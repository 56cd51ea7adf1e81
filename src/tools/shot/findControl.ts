import { type DisplayNode, stage } from '#engine';
import { middleOf } from '#ui/effects/middleOf';
import { hitAt, isReached, pathOf, shownNodesOf } from '../inspect/nodes';

export interface Point {
  x: number;
  y: number;
}

export function isCalled(node: DisplayNode, name: string): boolean {
  const { text } = node as { text?: unknown };
  return [node.name, node.constructor.name, text].includes(name);
}

/**
 * Where a player would click a control, in stage pixels. It is given by its name, class or text; "MailItem#2" is the
 * second of those that can be reached, and "360,900" is that point.
 */
export function findControl(wanted: string): Point {
  const [, x, y] = /^(\d+),(\d+)$/.exec(wanted) ?? [];
  if (x) return { x: Number(x), y: Number(y) };
  const [, name = '', place = 1] = /^(.*?)(?:#(\d+))?$/.exec(wanted)!;
  const shown = shownNodesOf(stage);
  const called = shown.filter(node => isCalled(node, name));
  const reached = called.filter(isReached);
  const control = reached[Number(place) - 1];
  if (control) return middleOf(control);
  if (reached.length) throw new Error(`Only ${reached.length} of "${name}" can be reached`);
  const cover = called[0] && hitAt(called[0]);
  if (cover) throw new Error(`"${name}" cannot be reached: ${pathOf(cover)} is hit instead`);
  const names = new Set(shown.filter(node => node.name && isReached(node)).map(node => node.name));
  throw new Error(`No "${name}" is shown. There are: ${[...names].join(' ')}`);
}
