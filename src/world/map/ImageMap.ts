import { Picture } from '#engine';
import { BaseMap, type LayerHost } from './BaseMap';
import type { LayerPlan } from './layerPlans';

/** One whole picture that does not follow the view. */
export class ImageMap extends BaseMap {
  static override readonly classType = 'com.scene.sceneElement.map.ImageMap';

  readonly picture = this.addChild(new Picture());

  constructor(host: LayerHost, plan: LayerPlan) {
    super(host, plan);
    this.picture.skin = plan.url;
    this.place(0, 0);
  }

  override dispose(): void {
    this.picture.destroy();
    super.dispose();
  }
}
