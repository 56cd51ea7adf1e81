import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { SceneConst } from '#tables/SceneConst';
import type { Player } from '#world/actors/Player';
import type { BulletData } from '../data/specialRecords';
import type { MagicController } from '../MagicController';
import { aimAt, along, angleTo, isSamePlace, pointOn, shifted, timeFor } from '../places';
import type { Bullet } from '../unit/Bullet';

/** Launches a projectile from the caster at an actor, or at the destination where there is none. */
export function executeArrowEffect(
  magic: MagicController,
  record: BulletData,
  target: Player | undefined,
  arrive: () => void,
): void {
  if (!magic.isRunning) return;
  const { caster, scene, position, destination } = magic.play;
  const from = shifted(caster ? pointOn(caster, record.posType, record.rideUp) : position, 0, record.offsetY);
  const to = shifted(target ? aimAt(target, record) : destination, 0, record.offsetY);
  const bullet = magic.units.bullet(caster, record, scene.sceneBG.topLayer);
  magic.optimizeBullet(bullet, record);
  if (record.through) {
    pierce(magic, bullet, [from, to], arrive);
    return;
  }
  bullet.moveCompleted = arrive;
  const delays = { delay: magic.scaled(record.delay), showDelay: magic.scaled(record.showDelay) };
  bullet.fly(from, to, record.moveSpeed * magic.beiSpeed, delays);
}

/** The hit comes as it passes the target. */
function pierce(magic: MagicController, bullet: Bullet, [from, to]: [Point, Point], arrive: () => void): void {
  const { attackRadius, moveSpeed, delay } = bullet.rangeAttackData;
  const reach = attackRadius || (magic.level?.distance ?? 0) * SceneConst.GridW;
  const angle = isSamePlace(from, to) ? DirectUtil.dir2Angle(bullet.player?.liveVO?.dir ?? 0) : angleTo(from, to);
  const msFor = (length: number) => magic.scaled(timeFor(length, moveSpeed));
  const hit = { after: msFor(MathUtil.getDistance(from, to)), call: arrive };
  bullet.throughMove(from, along(from, angle, reach), msFor(reach), hit, { delay: magic.scaled(delay) });
}
