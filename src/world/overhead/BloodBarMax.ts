/*
 * Shows an actor's life and anger as two sliding fills. The setters only store values in the two
 * LimitNumVO records and queue updateView, which later works out both widths from the shares and
 * lets each BarFill slide there. The glow over a full anger bar is the exception, switched at once
 * in setDQVO. setBloodBarType supplies the pictures, and the glow takes its height from them, so
 * it belongs before the first anger.
 */
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BarFill } from './BarFill';
import { BarType, BloodBarMini } from './BloodBarMini';
import { type Limited, LimitNumVO } from './LimitNumVO';

const INSET = 1;
const FULL_ANGER = 'res/animation/angerFull.json';

/** The bar over an actor's head: life points, and below them anger if it has any. Changes slide. */
export class BloodBarMax extends BloodBarMini {
  static override readonly classType = 'com.scene.sceneElement.BloodBarMax';

  readonly ownerDQ = new LimitNumVO();
  readonly dqBarSpr = new BarFill();
  /** Glows while the anger is full. */
  dqEff: MovieBitmap | undefined;

  readonly #dqGround = Object.assign(this.graphics.texture(SharedTextures.dqBarBg), { visible: false });

  get dqWidth(): number {
    return this.dqBarSpr.shown;
  }

  override setBloodBarType(type: number = BarType.friend): void {
    const isEnemy = type === BarType.enemy;
    this.type = type;
    this.ground.texture = isEnemy ? SharedTextures.enemyBarBg : SharedTextures.myBarBg;
    this.hpBarSpr.picture = isEnemy ? SharedTextures.hpEnemyBar : SharedTextures.hpFriendBar;
    this.dqBarSpr.picture = SharedTextures.dqBar;
    this.hpChanged();
  }

  setHPVO(record: Limited): void {
    this.ownerHP.take(record);
    this.hpChanged();
  }

  /** Without a record or a limit there is no bar of anger. */
  setDQVO(record: Limited | undefined): void {
    const anger = this.ownerDQ;
    anger.take(record);
    if (!this.#hasAnger) anger.zero();
    // The check for anger matters here: without it a value of 0 would equal a limit of 0 and light
    // the glow.
    this.#showGlow(this.#hasAnger && anger.value === anger.valueLimit);
    later.add(this, this.updateView);
  }

  /** Runs at the end of a frame in which something has changed. */
  updateView(): void {
    const { hpBarSpr, dqBarSpr } = this;
    const barWidth = this.width - 2 * INSET;
    const below = SharedTextures.myBarBg.height;
    hpBarSpr.slideTo(NumberUtil.hpFormat(barWidth, this.ownerHP.share));
    this.#dqGround.visible = this.#hasAnger;
    this.#dqGround.y = below;
    if (this.#hasAnger) {
      // Index 1 lies just above the life fill, which the base class adds first, and below a glow
      // that is already there.
      this.addChildAt(dqBarSpr, 1).move(INSET, below);
      dqBarSpr.slideTo(NumberUtil.hpFormat(barWidth, this.ownerDQ.share));
    } else {
      // Emptied as well as removed, so that anger coming back later has its width at once instead
      // of sliding from an old one.
      dqBarSpr.empty();
      dqBarSpr.removeSelf();
    }
  }

  override dispose(): void {
    this.setDQVO(undefined);
    this.dqBarSpr.empty();
    super.dispose();
  }

  protected override hpChanged(): void {
    // Replaces the direct setting of the width in the base class, so that life slides too.
    later.add(this, this.updateView);
  }

  protected override measureWidth(): number {
    return SharedTextures.myBarBg.width;
  }
  protected override measureHeight(): number {
    return SharedTextures.myBarBg.height + (this.#hasAnger ? SharedTextures.dqBarBg.height : 0);
  }

  /**
   * The limit decides, not the value: 0 of 100 still shows the background of the anger bar.
   */
  get #hasAnger(): boolean {
    return this.ownerDQ.valueLimit > 0;
  }

  #showGlow(shown: boolean): void {
    // Stops a glow that is already playing from being loaded again, and makes no MovieBitmap for a
    // bar whose anger has never been full.
    if (shown === !!this.dqEff?.parent) return;
    const glow = (this.dqEff ??= Object.assign(new MovieBitmap(), { alignCenter: true }));
    if (!shown) {
      glow.stop();
      glow.removeSelf();
      return;
    }
    this.addChild(glow).move(this.width >> 1, this.hpBarSpr.picture.height + (SharedTextures.dqBar.height >> 1));
    glow.loadAtlas(FULL_ANGER);
    glow.play();
  }
}
