import { Button, type DisplayNode, HtmlText, List, Slider, stage, TextInput } from '#engine';
import { nodeAt } from '#engine/headless/headless';
import { GuideView } from '#modules/guide/view/GuideView';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';

const CLOSER = /close|back$|exit|btnJump|^img_mask$/i;
/** They end the game, and nothing here would load the page again. */
const FATAL = /^SettingPanel .*\b(btnSwitch|btnExit)$/;

export const isCloser = (node: DisplayNode) => CLOSER.test(node.name);

export function shownWindows(): DisplayNode[] {
  const all = [...LayerManager.layers, LayerManager.plot, LayerManager.tip].flatMap(layer =>
    layer instanceof MaskWindowLayer ? layer.uiList : layer.children,
  );
  return all.filter(node => node.displayed && node !== LayerManager.maskLayer);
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

export function isReached(node: DisplayNode): boolean {
  const { x, y } = middleOf(node);
  const hit = x >= 0 && y >= 0 && x < stage.width && y < stage.height ? nodeAt(x, y) : undefined;
  return !!hit && node.contains(hit);
}

/** What a guide points at. */
export function pointedAt(): DisplayNode | undefined {
  const { displayed, targetUI } = GuideView.getInstance();
  return displayed && targetUI && isReached(targetUI) ? targetUI : undefined;
}

/** The main screen is there with nothing on it, and takes presses. */
export function isHome(): boolean {
  const main = MainUIModule.getInstance().moduleUI;
  if (!main?.displayed || GlobalFlags.isTurnFight || LayerManager.hasOpenPanel()) return false;
  return !LayerManager.prompt.numChildren && controlsOf(main).some(isReached);
}
