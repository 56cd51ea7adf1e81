import { Dialog, type DisplayNode, List, Panel, type Rect, stage, View } from '#engine';
import { WindowManager } from '#modules/window/WindowManager';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';

/** The stage has layers, and these have windows. */
const WINDOW_DEPTH = 2;

/** A node behind all that it lies in, from the stage on. */
const lineOf = (node: DisplayNode): DisplayNode[] => [...(node.parent ? lineOf(node.parent) : []), node];

const isLayer = (node: DisplayNode | null) => LayerManager.layers.some(layer => layer === node);

/** A panel that scrolls only sideways. It is too low to hold a step's text. */
const isStrip = (node: DisplayNode) =>
  node instanceof Panel && node.hScrollBarSkin !== undefined && node.vScrollBarSkin === undefined;

/** Scrolls whatever a control lies in until all of it is seen. */
export function bringIntoView(control: DisplayNode): void {
  for (let node = control.parent; node; node = node.parent) {
    if (!(node instanceof Panel || node instanceof List)) continue;
    const { x, y, width, height } = boxOf(control, node);
    if (x < 0 || x + width > node.width) node.hScrollBar.value += x + (width - node.width) / 2;
    if (y < 0 || y + height > node.height) node.vScrollBar.value += y + (height - node.height) / 2;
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

/**
 * Whether a control would take a press on its middle if nothing lay over its window. It does not when it is hidden,
 * disabled, scrolled out of its list or covered within the window.
 */
export const takesPress = (control: DisplayNode) =>
  control.displayed && stage.reaches(control, lineOf(control)[WINDOW_DEPTH]);

/** Whether one of the windows that are shown one at a time has the player's attention, and not the control's. */
export function isBehindPopup(control: DisplayNode): boolean {
  const popup = WindowManager.getInstance().currSubPanleWindow;
  return !!popup && !popup.contains(control);
}

/** Whether a window or an alert above a control's own would take the press. The guide's mask has a hole for it. */
export function isCovered(control: DisplayNode, mask: DisplayNode): boolean {
  const hit = stage.nodeAt(middleOf(control));
  return isBehindPopup(control) || (!!hit && hit !== mask && isOnHigherWindow(hit, control));
}

/** Whether a node lies on another window than a control, above it. Windows stand on layers, as their shades do. */
function isOnHigherWindow(node: DisplayNode, control: DisplayNode): boolean {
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
