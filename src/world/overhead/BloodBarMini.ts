/*
 * Draws a background with a fill whose width follows the share of life left. Each change of life
 * or picture goes through hpChanged, which sets the width at once here and which a subclass may
 * override to show it in another way. The bar is pooled, so dispose clears its life, fill and
 * looks before handing it back.
 */
import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import { DisplayNode } from '#engine';
import { restoreLooks } from '#ui/animation/restoreLooks';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BarFill } from './BarFill';
import { LimitNumVO } from './LimitNumVO';

/** Whose a bar is. Roles are friends by 1. */
export const BarType = { friend: 0, friendlyRole: 1, enemy: 2 } as const;

/** A plain bar of life points. */
export class BloodBarMini extends DisplayNode implements Poolable {
  static readonly classType: string = 'com.scene.sceneElement.BloodBarMini';

  inPool = false;
  /** A `BarType`, once it has been given one. */
  type = -1;
  readonly ownerHP = new LimitNumVO();

  protected readonly ground = this.graphics.texture(SharedTextures.enemyBarBg);
  readonly hpBarSpr = this.addChild(new BarFill()).move(1, 1);

  /** How wide the fill is seen. */
  get hpWidth(): number {
    return this.hpBarSpr.shown;
  }

  setBloodBarType(type: number = BarType.friend): void {
    this.type = type;
    this.hpBarSpr.picture = type === BarType.friend ? SharedTextures.hpFriendBar : SharedTextures.hpEnemyBar;
    // The width is a share of the picture's width, so a new picture needs it worked out again.
    this.hpChanged();
  }

  setPerset(value: number, valueLimit: number): void {
    this.ownerHP.take({ value, valueLimit });
    this.hpChanged();
  }

  dispose(): void {
    this.ownerHP.zero();
    this.hpBarSpr.empty();
    restoreLooks(this);
    ObjectPool.disposeObject(this);
  }

  protected hpChanged(): void {
    // Rounded down to whole pixels: 33 of 100 on a picture 50 wide is 16.5 and shows 16. A value
    // and limit of 0 give a share of 0.
    this.hpBarSpr.shown = Math.trunc(this.hpBarSpr.picture.width * this.ownerHP.share);
  }

  protected override measureWidth(): number {
    return this.ground.width;
  }
  protected override measureHeight(): number {
    return this.ground.height;
  }
}
