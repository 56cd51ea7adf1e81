import { MathUtil, type Point } from '#core/objects/MathUtil';
import { MagicConst } from '#tables/MagicConst';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import { AvatarPlan } from '../ActionVO';
import { PlayType } from '../data/MagicArgs';
import { FOREVER } from '../data/MagicEffect';
import type { DartleData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { MagicUtil } from '../MagicUtil';
import { angleTo, middleOf, timeFor } from '../places';
import { type Ticket, ticketFor } from '../ticket';

/** The orbit's height as a share of its width. */
const FLATNESS = 0.6;
/** Round a rider the orbit lies this far above the saddle. */
const ABOVE_SADDLE = 25;

const isInFront = (angle: number) => angle >= 0 && angle < 180;

/** Balls circle the caster until there is a target; then all of them fly at it. */
export class BuildMutiBallCast extends MagicController<DartleData> {
  static override readonly classType: string = 'com.scene.magic.controller.BuildMutiBallCast';

  #balls: Ticket<AnimEffect>[] = [];
  /** How far the ring has turned, in degrees. */
  #turn = 0;

  override get holdsCaster(): boolean {
    return this.scope.has('tick') || this.scope.has('flight');
  }

  override onServiceBack(): void {
    if (!this.scope.has('tick')) return;
    if (this.play.target) this.#shoot();
    else if (this.data.count !== this.#balls.length) this.#refreshBallCount();
  }

  protected override start(): void {
    const { caster, vo, type } = this.play;
    if (!caster) {
      this.dispose(true);
      return;
    }
    this.#balls = [];
    this.#refreshBallCount();
    this.joinCaster();
    this.scope.everyFrame(() => this.#turnRound(), 'tick');
    // A use that has come whole waits for no answer.
    if (type === PlayType.use && vo?.type === AvatarPlan.ACT)
      this.scope.after(this.scaled(this.data.delay), () => this.#shoot(), 'shoot');
  }

  #refreshBallCount(): void {
    const { data } = this;
    const caster = this.play.caster!;
    for (const ball of this.#balls.splice(data.count)) ball()?.dispose();
    while (this.#balls.length < data.count)
      this.#balls.push(ticketFor(this.units.show(data, caster.topEffectLayer, caster, FOREVER)));
    this.#turn = -data.angleSpeed;
    this.#turnRound(data.needRotation);
  }

  #angleOf(index: number): number {
    return ((((360 * index) / this.#balls.length + this.#turn) % 360) + 360) % 360;
  }

  #turnRound(alsoRotates = false): void {
    const caster = this.play.caster!;
    const width = caster.bodyHalfWidth + this.data.offsetX;
    const height = this.#heightOn(caster);
    this.#turn += this.data.angleSpeed;
    for (const [index, ticket] of this.#balls.entries()) {
      const ball = ticket();
      const angle = this.#angleOf(index);
      const { x, y } = MathUtil.getPointOnEllipse(0, height, width, FLATNESS * width, MathUtil.getRadian(angle));
      const layer = isInFront(angle) ? caster.topEffectLayer : caster.bottomEffectLayer;
      if (ball && alsoRotates) ball.rotation = angle;
      if (ball && ball.move(Math.floor(x), Math.floor(y)).parent !== layer) layer.addChild(ball);
    }
  }

  #heightOn(caster: Player): number {
    const { posType, rideUp } = this.data;
    const lift = heightOn(caster, MagicConst.POS_ADDTO_BOTTOM, rideUp);
    if (lift && !caster.driveState) return lift - ABOVE_SADDLE;
    return (
      posType && heightOn(caster, posType === MagicConst.POS_ADDTO_TOP ? posType : MagicConst.POS_ADDTO_MIDDLE, rideUp)
    );
  }

  /** All take the same time, so they land together. */
  #shoot(): void {
    const { caster, target, destination } = this.play;
    const ms = timeFor(MathUtil.getDistance(caster!, target ?? destination), this.data.moveSpeed);
    this.scope.stop('tick');
    this.scope.stop('shoot');
    this.attack.awaitPose();
    this.executeMagic(MagicConst.JUST);
    for (const [index, ticket] of this.#balls.entries()) {
      const ball = ticket();
      if (ball) this.#onShoot(ball, this.#angleOf(index), target ? middleOf(target) : destination, ms);
    }
    this.scope.after(ms, () => this.#land(), 'flight');
  }

  #onShoot(ball: AnimEffect, angle: number, to: Point, ms: number): void {
    const layer = MagicUtil.getLayer(
      this.play.scene,
      MagicConst.ADDTO_ME_GROUND,
      isInFront(angle) ? MagicConst.TOP : MagicConst.BOTTOM,
    );
    const from = layer.fromStage(ball.parent!.toStage(ball));
    layer.addChild(ball).move(from.x, from.y);
    if (this.data.needRotation) ball.rotation = angleTo(from, to);
    this.scope.tween<Point>(ball, to, ms);
  }

  #land(): void {
    for (const ball of this.#balls) ball()?.dispose();
    this.showArrowEnd();
    if (!this.scope.has('split')) this.attack.settle();
    this.windDown();
  }
}
