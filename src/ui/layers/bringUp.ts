import type { DisplayNode } from '#engine';
import { LayerManager } from './LayerManager';

/** Puts a window over the others of a layer. One that is open stays where it is. */
export function bringUp<Shown extends DisplayNode>(window: Shown, layer: DisplayNode = LayerManager.subPanel): Shown {
  return window.parent ? window : layer.addChild(window);
}
