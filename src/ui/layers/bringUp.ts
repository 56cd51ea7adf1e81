import { Connection } from '#core/net/Connection';
import type { DisplayNode } from '#engine';
import { LayerManager } from './LayerManager';

/**
 * Puts a window over the others of a layer. One that is open stays where it is. One that the player has closed stays so
 * when the message that is heard was only to renew it.
 */
export function bringUp<Shown extends DisplayNode>(window: Shown, layer: DisplayNode = LayerManager.subPanel): Shown {
  return window.parent || Connection.getInstance().isTooLate ? window : layer.addChild(window);
}
