import type { LayerHost } from './BaseMap';
import type { LayerPlan } from './layerPlans';
import { TileMap1 } from './TileMap1';
import { TileSprite } from './TileSprite';

/** A tiled layer whose tiles are nodes, for looking into it. It is held by its middle alone. */
export class TileMap3 extends TileMap1 {
  static override readonly classType = 'com.scene.sceneElement.map.TileMap3';

  protected override readonly slotClass = TileSprite;

  constructor(host: LayerHost, plan: LayerPlan) {
    const { left, top, ...middle } = plan.anchors;
    super(host, plan.isMainMap ? plan : { ...plan, anchors: middle });
  }
}
