import type { DisplayNode } from './DisplayNode';

/** One direction of the plane, as names of node properties, so that rows and columns share their code. */
export interface Axis {
  readonly place: 'x' | 'y';
  readonly size: 'width' | 'height';
  readonly scale: 'scaleX' | 'scaleY';
  readonly anchor: 'anchorX' | 'anchorY';
  readonly pins: readonly ['left', 'right', 'centerX'] | readonly ['top', 'bottom', 'centerY'];
}

export const ACROSS: Axis = {
  place: 'x',
  size: 'width',
  scale: 'scaleX',
  anchor: 'anchorX',
  pins: ['left', 'right', 'centerX'],
};

export const DOWN: Axis = {
  place: 'y',
  size: 'height',
  scale: 'scaleY',
  anchor: 'anchorY',
  pins: ['top', 'bottom', 'centerY'],
};

/** How much room a node takes, its scale included. */
export const lengthOf = (node: DisplayNode, axis: Axis): number => node[axis.size] * Math.abs(node[axis.scale]);

/** Whether edges of its parent decide where the node stands. */
export const isPinned = (node: DisplayNode, axis: Axis): boolean => axis.pins.some(pin => node[pin] !== undefined);

/** Puts the node's near edge at a place, wherever its anchor is. */
export function putAt(node: DisplayNode, axis: Axis, start: number): void {
  node[axis.place] = start + node[axis.anchor] * lengthOf(node, axis);
}
