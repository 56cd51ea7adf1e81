/*
 * Runs the usual start of the base class and, for a play of type `use`, hands every special record
 * to `executeArrowEffect`, with `showArrowEnd` as the callback.
 */
import { PlayType } from '../data/MagicArgs';
import { BulletData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { executeArrowEffect } from '../play/projectiles';
import type { Bullet } from '../unit/Bullet';

/** A projectile for each special record. */
export class RangeAttack extends MagicController<BulletData> {
  static override readonly classType: string = 'com.scene.magic.controller.RangeAttack';
  static override readonly classData = BulletData;

  protected override readonly needsRecord = false;

  override optimizeBullet(bullet: Bullet, { angle = 0 }: BulletData): void {
    bullet.rotation = angle;
  }

  protected override start(): void {
    super.start();
    const { type, magicData, target } = this.play;
    if (type !== PlayType.use) return;
    // The play may hold one record, a list or nothing; all three become a list, and an empty one
    // leads to `lackBullet`.
    const records = [magicData ?? []].flat() as BulletData[];
    for (const record of records) executeArrowEffect(this, record, target, () => this.showArrowEnd());
    if (!records.length) this.lackBullet();
  }
}
