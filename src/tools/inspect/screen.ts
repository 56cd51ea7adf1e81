import { Button, Dialog, type DisplayNode, HtmlText, List, Slider, stage, TextInput } from '#engine';
import { GuideView } from '#modules/guide/view/GuideView';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MinDrop } from '#ui/effects/MinDrop';
import { LayerManager } from '#ui/layers/LayerManager';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';
import { MiniLoading } from '#ui/messages/MiniLoading';
import { isReached } from './nodes';

const CLOSER = /close|back$|exit|btnJump|^img_mask$/i;
/** It leads to the login page, where nothing here would choose a server. */
const FATAL = /^SettingPanel .*\bbtnSwitch$/;

export const isCloser = (node: DisplayNode) => CLOSER.test(node.name);

export function shownWindows(): DisplayNode[] {
  const layers = [...LayerManager.layers, LayerManager.plot, LayerManager.tip];
  const all = layers.flatMap(layer => (layer instanceof MaskWindowLayer ? layer.uiList : layer.children));
  // What the hunt drops flies above the windows.
  return all.filter(node => node.displayed && node !== LayerManager.maskLayer && !(node instanceof MinDrop));
}

/** "MailWindow _list btn_get": the window of a node, and the last names on the way to it. */
export function titleOf(node: DisplayNode): string {
  const names: string[] = [];
  let window = node;
  for (; window.parent?.parent?.parent; window = window.parent) names.unshift(window.name || window.constructor.name);
  return [window.constructor.name, ...names.slice(-3)].join(' ');
}

export const isFatal = (node: DisplayNode) => FATAL.test(titleOf(node));

function takesPresses(node: DisplayNode): boolean {
  if (node.has('click') || node.has('press') || node.tooltip) return true;
  if (node instanceof HtmlText) return node.has('link');
  return node instanceof Button || node instanceof TextInput || node instanceof Slider;
}

/** The controls that are shown and do something, covered or not. */
export function controlsOf(node: DisplayNode = stage): DisplayNode[] {
  if (!node.visible || !node.mouseEnabled) return [];
  const own = node instanceof List ? (node.cells as DisplayNode[]) : takesPresses(node) ? [node] : [];
  return [...own, ...node.children.flatMap(child => controlsOf(child))];
}

/** What a guide points at. */
export function pointedAt(): DisplayNode | undefined {
  const { displayed, targetUI } = GuideView.getInstance();
  return displayed && targetUI && isReached(targetUI) ? targetUI : undefined;
}

/** What lies between the player and the main screen. Nothing when that is free and takes presses. */
export function obstacle(): string | undefined {
  const main = MainUIModule.getInstance().moduleUI;
  const { prompt, top } = LayerManager;
  if (!main?.displayed) return 'the main screen is hidden';
  if (GlobalFlags.isTurnFight) return 'a fight';
  if (LayerManager.hasOpenPanel()) return shownWindows().at(-1)!.constructor.name;
  const isWindow = (node: DisplayNode) => node instanceof Dialog || node instanceof MiniLoading;
  const window = prompt.children[0] ?? [...top.children, ...stage.children].find(isWindow);
  if (window) return window.constructor.name;
  if (GuideView.getInstance().focusSpr.displayed)
    return `a guide that points at ${GuideView.getInstance().targetUI?.name}`;
  if (controlsOf(main).some(isReached)) return undefined;
  return `${stage.nodeAt({ x: stage.width / 2, y: stage.height / 2 })?.constructor.name}`;
}
