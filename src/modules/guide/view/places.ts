import { Dialog, type DisplayNode, Panel, type Rect, stage, View } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';

/** The stage has layers, and these have windows. */
const WINDOW_DEPTH = 2;

/** A node behind all that it lies in, from the stage on. */
const lineOf = (node: DisplayNode): DisplayNode[] => [...(node.parent ? lineOf(node.parent) : []), node];

const isLayer = (node: DisplayNode | null) => LayerManager.layers.some(layer => layer === node);

/** A panel that scrolls only sideways. It is too low to hold a step's text. */
const isStrip = (node: DisplayNode) =>
  node instanceof Panel && node.hScrollBarSkin !== undefined && node.vScrollBarSkin === undefined;

/** Scrolls a strip to a control that lies beyond its ends. */
export function bringIntoView(control: DisplayNode): void {
  for (let node = control.parent; node; node = node.parent) {
    if (!(node instanceof Panel && isStrip(node))) continue;
    const { x, width } = boxOf(control, node);
    if (x < 0 || x + width > node.width) node.hScrollBar.value += x + (width - node.width) / 2;
  }
}

/** What a control moves, scrolls and closes with. None while it is not on the stage. */
export function windowOf(control: DisplayNode): DisplayNode | undefined {
  for (let node: DisplayNode | null = control; node?.onStage; node = node.parent) {
    if (isStrip(node)) continue;
    if (node instanceof Dialog || node instanceof Panel || isLayer(node)) return node;
    if (node instanceof View && isLayer(node.parent)) return node;
  }
  return undefined;
}

/** Whether a node lies on another window than a control, above it. Windows stand on layers, as their shades do. */
export function isOnHigherWindow(node: DisplayNode, control: DisplayNode): boolean {
  const [path, own] = [node, control].map(lineOf) as [DisplayNode[], DisplayNode[]];
  const fork = own.findIndex((ancestor, depth) => ancestor !== path[depth]);
  const { children } = own[fork - 1] ?? stage;
  return fork > 0 && fork <= WINDOW_DEPTH && children.indexOf(path[fork]!) > children.indexOf(own[fork]!);
}

/** The box of a control in the pixels of another node, however it is scaled or mirrored. */
export function boxOf(control: DisplayNode, within: DisplayNode = stage): Rect {
  const from = within.fromStage(control.toStage({ x: 0, y: 0 }));
  const to = within.fromStage(control.toStage({ x: control.width, y: control.height }));
  return {
    x: Math.round(Math.min(from.x, to.x)),
    y: Math.round(Math.min(from.y, to.y)),
    width: Math.round(Math.abs(to.x - from.x)),
    height: Math.round(Math.abs(to.y - from.y)),
  };
}
