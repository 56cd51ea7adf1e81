import type { Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { DirectUtil } from '#core/objects/DirectUtil';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { DisplayNode, Picture } from '#engine';
import { SceneEvent } from '#tables/SceneEvent';
import { FIGHT_MAP } from '#world/things/ThingMap';
import { ImageMap } from './ImageMap';
import { SceneMap } from './SceneMap';

const CELLS = 3;

class Current {
  map?: BitmapSceneMap;
}

/** The map of a fight or a preview: whole pictures, which slide sideways a little with whom the camera follows. */
export class BitmapSceneMap extends SceneMap {
  /** That of the fight scene, once there is one. */
  static get instance(): BitmapSceneMap {
    return single(Current).map!;
  }
  static set instance(map: BitmapSceneMap) {
    single(Current).map = map;
  }

  override name = FIGHT_MAP;
  readonly resScale = 0.4;
  /** Treasures fly here, under the fighters. */
  readonly fabaoLayer = this.addChildAt(new DisplayNode(), 1);

  constructor(sceneWidth = 0, sceneHeight = 0) {
    super(sceneWidth, sceneHeight);
    this.fabaoLayer.mouseEnabled = false;
    this.elementsVect.splice(1, 0, this.fabaoLayer);
  }

  /** How far it can slide. The lowest picture gives its size, and may come late. */
  get offWidth(): number {
    return Math.max(0, (this.mapVect.at(-1)?.pixWidth ?? 0) - this.sceneWidth);
  }

  /** Shows the map whose pictures have been loaded, or lost. */
  initMap(texture: Texture | undefined): void {
    if (!texture) DebugAlert.alert_message(`缺少地图资源${this.mapId}`);
    this.tilecols = this.tilerows = DirectUtil.tilecols = DirectUtil.tilerows = CELLS;
    this.camera.panTo(0, 0);
    this.createAndInitMap(plan => this.addChildAt(new ImageMap(this, { ...plan, anchors: {} }), plan.index));
    this.moveField();
    DispatchManager.dispatchEvent(SceneEvent.MapoLoadComplete, this.mapId);
  }

  moveField(): void {
    if (!this.RSRole) return;
    this.camera.step();
    this.scrollTo(Math.floor((this.offWidth * this.fieldPoint.x) / this.sceneWidth), 0);
  }

  shake(amplitude = 10, duration = 1000, swingTime = 50, layer = -1): void {
    if (amplitude <= 0) return;
    const index = layer % 10;
    const background = this.mapVect[index];
    this.stopShake();
    if (index >= 0 && !background) return;
    const still = this.#layStillPicture();
    this.startShake({ amplitude, duration, swingTime }, background).onEnd(() => still?.destroy());
  }

  override clear(): void {
    super.clear();
    this.allMapThing.clear();
    this.fabaoLayer.removeChildren();
  }

  /** A picture may be no larger than the view: a copy of the lowest one, under the map, fills what a swing bares. */
  #layStillPicture(): Picture | undefined {
    const lowest = this.mapVect.at(-1);
    if (!lowest) return undefined;
    const still = Object.assign(new Picture(), { skin: lowest.plan.url, mouseEnabled: false });
    return this.parent?.addChildAt(still.move(this.x + lowest.x, this.y + lowest.y), this.parent.indexOf(this));
  }
}
