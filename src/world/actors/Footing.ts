/*
 * Keeps the floor sprites of one actor in step with its position and with the floor layer it is
 * in. Position, layer and marker are held separately, so a marker may be added before any layer is
 * entered; entering then lays it at the last position. A shadow does not outlast its layer:
 * leaving hands it back, and it has to be shown again after the next `enter`.
 */
import type { Texture } from 'pixi.js';
import { type DrawCommand, Picture } from '#engine';
import type { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { DrawKey } from '#world/things/DrawKey';

const MARKER = { skin: 'sceneRes/img_bossFloor.png', anchorX: 0.5, anchorY: 0.5 };

/** What lies on the floor under an actor: its flat shadow, and the pulsing marker of a boss. */
export class Footing {
  shadowBmp: DrawCommand | undefined;
  floorEff: Picture | undefined;

  #floor: DrawPoolLayer | undefined;
  #x = 0;
  #y = 0;

  enter(floor: DrawPoolLayer): void {
    // Must come before `#floor` is replaced, since a shadow goes back through the layer held
    // there.
    this.leave();
    this.#floor = floor;
    this.#layMarker();
  }

  leave(): void {
    this.showShadow(undefined);
    // The marker is only taken off here, not destroyed, so the next `enter` can lay it again.
    this.#liftMarker();
    this.#floor = undefined;
  }

  moveTo(x: number, y: number): void {
    this.#x = x;
    this.#y = y;
    this.shadowBmp?.position.set(x, y);
    this.floorEff?.move(x, y);
  }

  /** Without a picture there is none. */
  showShadow(picture: Texture | undefined): void {
    const floor = this.#floor;
    if (picture && floor) {
      const shadow = (this.shadowBmp ??= floor.getCmd(DrawKey.LiveShadow, 0, SharedTextures.emptyTexture));
      shadow.texture = picture;
      shadow.anchor.set(0.5);
      shadow.position.set(this.#x, this.#y);
    } else if (this.shadowBmp) {
      floor?.recoverCmd(DrawKey.LiveShadow, this.shadowBmp);
      this.shadowBmp = undefined;
    }
  }

  addMarker(): void {
    this.floorEff ??= Object.assign(new Picture(), MARKER);
    this.#layMarker();
  }

  dropMarker(): void {
    this.#liftMarker();
    this.floorEff?.destroy();
    this.floorEff = undefined;
  }

  #layMarker(): void {
    if (!this.floorEff || !this.#floor) return;
    this.#floor.addChild(this.floorEff).move(this.#x, this.#y);
    UIEffectManager.getInstance().startScale(this.floorEff, 0.9);
  }

  #liftMarker(): void {
    if (!this.floorEff) return;
    UIEffectManager.getInstance().stopScale(this.floorEff);
    this.floorEff.removeSelf();
  }
}
