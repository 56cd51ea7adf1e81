import { MathUtil } from '#core/objects/MathUtil';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import { FOREVER } from '../data/MagicEffect';
import { ContinuousData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { MagicUtil } from '../MagicUtil';
import { angleTo, middleOf, shifted, timeFor } from '../places';
import { type Ticket, ticketFor } from '../ticket';
import { stretch } from './beams';

const USUAL_PULL_MS = 500;

/** Hooks are thrown at every target and pulled back. A definition without actions holds tethers instead. */
export class CatchDragMagic extends MagicController<ContinuousData> {
  static override readonly classType: string = 'com.scene.magic.controller.CatchDragMagic';
  static override readonly classData = ContinuousData;

  protected override start(): void {
    super.start();
    const { vo, actions } = this.play;
    if (!vo?.attackHurts?.length) this.dispose(true);
    else if (actions) this.scope.after(this.data.delay, () => this.#throwHooks(), 'throw');
    else this.#holdTethers();
  }

  /** The hurt shows when the last hook has caught, and the play ends when the last is back. */
  #throwHooks(): void {
    const targets = this.isHidden ? [] : this.targets;
    let flying = targets.length;
    let out = targets.length;
    const caught = () => --flying > 0 || this.showArrowEnd();
    const back = () => --out > 0 || this.finish(true);
    for (const target of targets) this.#throwHook(target, caught, back);
    if (targets.length) return;
    caught();
    back();
  }

  #throwHook(target: Player, caught: () => void, back: () => void): void {
    const { data, scope } = this;
    const { caster, position, scene, demages } = this.play;
    const from = shifted(position, 0, -(caster?.bodyHeight ?? 0) / 2);
    const to = middleOf(target);
    const reach = Math.max(0, MathUtil.getDistance(from, to) - SceneConst.GridH);
    const layer = MagicUtil.getLayer(scene, data.addToType, data.layerType);
    const hook = this.units.show(data, layer, shifted(from, data.offsetX, data.offsetY), FOREVER);
    const ticket = ticketFor(hook);
    const pulled = () => {
      ticket()?.dispose();
      back();
    };
    const startDrag = () => {
      const ms = demages?.demageVOs[0]?.moveDuration ?? USUAL_PULL_MS;
      scope.tween(hook, { scaleX: 1 }, ms, { delay: data.dragDelay, complete: pulled });
      caught();
    };
    Object.assign(hook, { rotation: angleTo(from, to), scaleX: 1 });
    scope.tween(hook, { scaleX: reach / data.lineWidth }, timeFor(reach, data.moveSpeed), { complete: startDrag });
  }

  #holdTethers(): void {
    const { targetDeathDelay } = this.play;
    const tethers = new Map<Player, Ticket<AnimEffect>>();
    const refresh = () => {
      const { caster } = this.play;
      const targets = caster && !this.isHidden ? this.targets : [];
      for (const [target, tether] of tethers) if (!targets.includes(target)) tether()?.dispose();
      for (const target of targets) tethers.set(target, ticketFor(this.#tie(caster!, target, tethers.get(target)?.())));
      if (!targets.length) this.finish(true);
    };
    this.joinCaster();
    this.scope.everyFrame(refresh, 'tick');
    if (targetDeathDelay) this.scope.after(targetDeathDelay, () => this.dispose(true), 'letGo');
  }

  #tie(caster: Player, target: Player, tether: AnimEffect | undefined): AnimEffect {
    const { data } = this;
    const unit = tether ?? this.units.show(data, caster.topEffectLayer, caster, FOREVER);
    const middle = (actor: Player, rideUp: number) => ({
      x: data.offsetX,
      y: heightOn(actor, MagicConst.POS_ADDTO_MIDDLE, rideUp) + data.offsetY,
    });
    stretch(unit, [caster, middle(caster, data.rideUp)], [target, middle(target, 0)], data.lineWidth);
    return unit;
  }
}
