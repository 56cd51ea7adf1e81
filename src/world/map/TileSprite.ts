import type { Texture } from 'pixi.js';
import { DisplayNode, Label } from '#engine';
import { GameParams } from '#launch/GameParams';
import { TileSlot } from './TileSlot';

/** A slot that is a node of its own. It keeps its old picture until the next is there, and names it in debug mode. */
export class TileSprite extends TileSlot {
  #caption?: Label;

  constructor(layer: DisplayNode) {
    super(layer.addChild(new DisplayNode()));
  }

  override draw(texture: Texture | undefined): void {
    if (!texture) return;
    super.draw(texture);
    if (!GameParams.debugMode || !this.dataOwner) return;
    const { c, r, url } = this.dataOwner;
    console.log(`${c},${r} texture:${url} ${!texture.destroyed}`);
    this.#caption ??= this.#makeCaption();
    this.#caption.text = `${c},${r} ${url.slice(url.lastIndexOf('/'))}`;
    this.#caption.move(this.bmp.x, this.bmp.y);
  }

  override dispose(): void {
    super.dispose();
    this.holder.destroy();
  }

  #makeCaption(): Label {
    const caption = Object.assign(new Label(), { color: '#00ff00' });
    caption.graphics.outline({ x: 0, y: 0, width: 512, height: 512 }, '#00000000', '#000000');
    return this.holder.addChild(caption);
  }
}
