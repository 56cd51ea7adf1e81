import { Texture } from 'pixi.js';
import type { DisplayNode, DrawCommand } from '#engine';
import type { MapTileLoader } from './MapTileLoader';

/** A place in a layer's window of tiles. Only the tile that it was given last may fill it. */
export class TileSlot {
  dataOwner: MapTileLoader | undefined;
  protected readonly bmp: DrawCommand;

  constructor(protected readonly holder: DisplayNode) {
    this.bmp = holder.graphics.texture(Texture.EMPTY);
  }

  /** Asks for the tile again if it has it already. */
  show(tile: MapTileLoader, size: number): void {
    if (tile !== this.dataOwner) {
      this.#letGo();
      this.dataOwner = tile;
      this.draw(undefined);
      this.bmp.position.set(tile.c * size, tile.r * size);
    }
    tile.tileBmp = this;
    tile.load();
  }

  draw(texture: Texture | undefined): void {
    this.bmp.texture = texture ?? Texture.EMPTY;
  }

  dispose(): void {
    this.#letGo();
    this.bmp.destroy();
  }

  #letGo(): void {
    if (this.dataOwner?.tileBmp === this) this.dataOwner.tileBmp = undefined;
  }
}
