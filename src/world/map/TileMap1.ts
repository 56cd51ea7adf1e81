import { type FarRule, TileMap } from './TileMap';

/** A tiled layer among others, which scrolls at its own speed. */
export class TileMap1 extends TileMap {
  static override readonly classType: string = 'com.scene.sceneElement.map.TileMap1';

  protected override readonly farRule: FarRule = { width: 2500, height: 5000, cols: 4, rows: 6 };
}
