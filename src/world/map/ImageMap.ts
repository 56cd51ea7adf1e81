import { Picture } from '#engine';
import { BaseMap, type LayerHost } from './BaseMap';
import type { LayerPlan } from './layerPlans';

/** One whole picture that does not follow the view. */
export class ImageMap extends BaseMap {
  static override readonly classType = 'com.scene.sceneElement.map.ImageMap';

  readonly picture = this.addChild(new Picture());

  constructor(host: LayerHost, plan: LayerPlan) {
    super(host, plan);
    this.picture.on('loaded', this, this.resetMap).skin = plan.url;
  }

  override get pixWidth(): number {
    return this.picture.width * this.picture.scaleX;
  }

  override get pixHeight(): number {
    return this.picture.height * this.picture.scaleY;
  }

  /** That of a land covers the width of the view, which may have changed. That of a fight keeps its size. */
  override resetMap(): void {
    const { host, picture } = this;
    if (host.mapVO && picture.loaded) picture.scale(Math.max(1, host.sceneWidth / picture.width));
    this.place(0, 0);
  }

  override dispose(): void {
    this.picture.destroy();
    super.dispose();
  }
}
