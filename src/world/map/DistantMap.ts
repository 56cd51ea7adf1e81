import { TileMap1 } from './TileMap1';

/** A tiled layer so far away that it stays where it was when it was built. */
export class DistantMap extends TileMap1 {
  static override readonly classType = 'com.scene.sceneElement.map.DistantMap';

  override renderUpdate(): void {}

  protected override preLoadMap(): void {}
}
