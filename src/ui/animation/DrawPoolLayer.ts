import type { Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { DisplayNode, type DrawCommand } from '#engine';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { SharedTextures } from './SharedTextures';

/**
 * Draws many small pictures without a node for each: callers take a draw command and write to it. Each key has a node
 * of its own for all its commands and children, and these nodes lie above each other in a chosen order.
 */
export class DrawPoolLayer extends DisplayNode {
  /** By key. The layer itself is the node of keys that were first asked for without a place. */
  readonly drawPool = new Map<string, DisplayNode>();

  /** A command at (0, 0), blank unless a texture is given. */
  getCmd(key = 'default', index = -1, texture?: Texture | null, withMatrix = false): DrawCommand {
    if (index < 0 && !this.drawPool.has(key)) this.drawPool.set(key, this);
    const { graphics } = this.#nodeOf(key, index, 'cmdLay');
    return GraphicsCmdUtil.addTexture(graphics, texture ?? SharedTextures.headEmpty, 0, 0, withMatrix);
  }

  /** Takes a command back. */
  recoverCmd(key: string, cmd: DrawCommand | null | undefined): void {
    const node = this.drawPool.get(key || 'default');
    if (!node) {
      DebugAlert.alert_message(catalogText(3206) + key + catalogText(3208));
    } else if (!cmd) {
      DebugAlert.alert_message(`${cmd}不能为空`);
    } else {
      if (cmd.matrix) GraphicsCmdUtil.recoverMatrix(cmd.matrix);
      cmd.matrix = null;
      GraphicsCmdUtil.removeCmd(node.graphics, cmd);
    }
  }

  /** Puts a child into the key's node, which it returns. */
  onDrawNode(key: string, child: DisplayNode, index = -1): DisplayNode {
    const node = this.getDrawSprite(key, index);
    node.addChild(child);
    child.visible = true;
    return node;
  }

  getDrawSprite(key: string, index = -1): DisplayNode {
    return this.#nodeOf(key, index, 'nodeLay');
  }

  onClearNode(key: string, child: DisplayNode): void {
    this.drawPool.get(key)?.removeChild(child);
  }

  /** Empties the node of one key, or all. They can be used on. */
  clearAll(key?: string): void {
    const nodes = key === undefined ? [...this.drawPool.values(), this] : [this.drawPool.get(key)];
    for (const node of nodes) if (node) this.#empty(node);
  }

  /** A node that was taken off the layer comes back. */
  #nodeOf(key: string, index: number, name: string): DisplayNode {
    const known = this.drawPool.get(key);
    if (known && (known === this || known.parent)) return known;
    const place = index < 0 ? this.numChildren : Math.min(index, this.numChildren);
    const node = this.addChildAt(known ?? new DisplayNode(), place);
    if (!known) node.name = name + place;
    this.drawPool.set(key, node);
    return node;
  }

  /** The layer's own key must not take the nodes of the others with it. */
  #empty(node: DisplayNode): void {
    node.graphics.clear();
    const kept = new Set(this.drawPool.values());
    for (const child of [...node.children]) if (!kept.has(child)) node.removeChild(child);
  }
}
