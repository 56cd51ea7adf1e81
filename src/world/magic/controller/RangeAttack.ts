import { PlayType } from '../data/MagicArgs';
import { BulletData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { executeArrowEffect, reportMissingBullet } from '../play/projectiles';
import type { Bullet } from '../unit/Bullet';

/** A projectile for each special record. */
export class RangeAttack extends MagicController<BulletData> {
  static override readonly classType: string = 'com.scene.magic.controller.RangeAttack';
  static override readonly classData = BulletData;

  override optimizeBullet(bullet: Bullet, { angle = 0 }: BulletData): void {
    bullet.rotation = angle;
  }

  protected override start(): void {
    super.start();
    const { type, magicData, target } = this.play;
    if (type !== PlayType.use) return;
    for (const record of [magicData].flat() as BulletData[]) {
      executeArrowEffect(this, record, target, () => this.showArrowEnd());
    }
  }

  protected override lackRecord(): void {
    reportMissingBullet(this.play.skillId);
    super.lackRecord();
  }
}
