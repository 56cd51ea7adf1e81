import type { DisplayNode } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';

/** Puts a window over the others, unless it is open. */
export function popUp<Window extends DisplayNode>(window: Window): Window {
  return window.parent ? window : LayerManager.subPanel.addChild(window);
}
