import { BaseMap } from './BaseMap';

/** A layer without a picture, which decorations can be put into. */
export class NearbyMap extends BaseMap {
  static override readonly classType = 'com.scene.sceneElement.map.NearbyMap';
}
