import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { Picture } from '#engine';
import { MovieBone } from '#ui/animation/MovieBone';
import { Bodiless } from './Bodiless';

/** What a treasure looks like. */
export interface FaBaoLook {
  readonly resId: number | string;
  readonly quality: number | string;
}

const CENTRED = { anchorX: 0.5, anchorY: 0.5 };

/** A magic treasure that floats beside a fighter. */
export class FaBao extends Bodiless {
  static override readonly classType = 'com.scene.sceneElement.FaBao';

  readonly fbbg = this.addChildAt(Object.assign(new Picture(), CENTRED), 0);
  readonly headIcon = this.addChild(new MovieBone()).scale(0.3);
  readonly fbBing = Object.assign(new Picture(), CENTRED, { skin: 'sceneRes/img_bing.png' });
  ownerFollow = false;
  /** Its place beside its owner, to which it comes back after a strike. */
  offsetX = 0;
  offsetY = 0;

  #mode: FaBaoLook | undefined;

  override init(record?: LiveThingVO): void {
    super.init(record);
    this.bodyHeight = -60;
    this.bingDong = false;
  }

  get mode(): FaBaoLook | undefined {
    return this.#mode;
  }
  set mode(look: FaBaoLook | undefined) {
    this.#mode = look;
    this.fbbg.skin = look ? `sceneRes/${look.quality}.png` : '';
    this.headIcon.source = look ? `res/animation/faBao/${look.resId}/${look.resId}.skel` : '';
    if (look) this.headIcon.play();
  }

  /** It is frozen. */
  set bingDong(value: boolean) {
    if (value) this.addChild(this.fbBing);
    else this.fbBing.removeSelf();
  }

  /** Swells once, as it takes effect. */
  zoomUpAndDown(): void {
    this.swell(1.2, 200);
  }

  override playAction(): void {}
  override onAttack(): void {}
  override onAttackComplete(): void {}

  protected override renew(): void {
    this.mode = undefined;
    this.ownerFollow = false;
    super.renew();
  }
}
