import type { Point } from '#core/objects/MathUtil';
import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import type { DisplayNode } from '#engine';
import { AnimEffect } from '#ui/effects/AnimEffect';
import type { Player } from '#world/actors/Player';
import { isResource } from '../data/fields';
import type { BulletData } from '../data/specialRecords';
import { Bullet } from '../unit/Bullet';
import { Particle } from '../unit/Particle';

/** What special records say of the picture that their controller shows. */
export interface UnitLook {
  readonly bulletID: string;
  readonly sk: number;
  readonly playSpeed: number;
}

/** Ends the effects of a resource that stand in a layer, whoever has made them. */
export function endEffectsIn(layer: DisplayNode, resId: number | string): void {
  for (const child of [...layer.children].reverse()) {
    if (child instanceof AnimEffect && `${child.resId}` === `${resId}`) child.playComplete(true);
  }
}

/** The effect units that one play has made. At its end those that are held go; the others play out by themselves. */
export class Units {
  readonly #allEffs = new Set<AnimEffect>();
  readonly #held = new WeakSet<AnimEffect>();

  /** Those that are still this play's: one that has ended may already serve another. */
  get all(): AnimEffect[] {
    for (const unit of this.#allEffs) if (unit.owner !== this) this.#allEffs.delete(unit);
    return [...this.#allEffs];
  }

  /** The effects of the definition that have a time of their own, in the order in which they were placed. */
  get timeOutEffects(): AnimEffect[] {
    return this.all.filter(unit => unit.magicEff && this.#held.has(unit));
  }

  /** A unit from the pool, in a layer. It is not started. */
  take<Unit extends AnimEffect>(kind: PooledClass<Unit>, layer: DisplayNode, isHeld: boolean): Unit {
    const unit = ObjectPool.getObject(kind);
    unit.owner = this;
    unit.isActive = true;
    this.#allEffs.delete(unit);
    this.#allEffs.add(unit);
    if (isHeld) this.#held.add(unit);
    else this.#held.delete(unit);
    return layer.addChild(unit);
  }

  /** Plays a special record's picture: once, or over and over for some ms and no longer than the play. */
  show({ bulletID, sk, playSpeed }: UnitLook, layer: DisplayNode, at: Point, timeOut = 0, delayTime = 0): AnimEffect {
    const unit = this.take(AnimEffect, layer, timeOut > 0);
    Object.assign(unit, { timeOut, delayTime, frameGap: playSpeed }).move(at.x, at.y);
    if (isResource(bulletID)) unit.init(bulletID, sk);
    else unit.timeOut ||= 1;
    unit.start();
    return unit;
  }

  bullet(caster: Player | undefined, record: BulletData, layer: DisplayNode, isHeld = true): Bullet {
    const bullet = this.take(Bullet, layer, isHeld);
    bullet.initBullet(caster, record);
    return bullet;
  }

  /** Lets a unit outlive the play. */
  release(unit: AnimEffect): void {
    this.#held.delete(unit);
  }

  /** Takes all of them away at once. */
  clear(): void {
    for (const unit of this.all) this.#held.add(unit);
    this.end();
  }

  /** No projectile arrives any more. */
  end(): void {
    for (const unit of this.all.reverse()) {
      if (unit instanceof Particle) unit.moveCompleted = undefined;
      if (this.#held.has(unit)) unit.dispose();
    }
    this.#allEffs.clear();
  }
}
