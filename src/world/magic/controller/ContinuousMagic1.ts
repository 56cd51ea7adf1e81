import { MathUtil } from '#core/objects/MathUtil';
import type { Player } from '#world/actors/Player';
import { FOREVER } from '../data/MagicEffect';
import { isControlled, isOwn } from '../MagicScene';
import { along, angleTo, shifted } from '../places';
import { ticketFor } from '../ticket';
import { anchorOf, layerBetween } from './beams';
import { ContinuousMagic } from './ContinuousMagic';

/** The `continuousType` of this kind. With another one the chain makes no link. */
const BOUNCING = 1;

/** A projectile bounces from target to target. */
export class ContinuousMagic1 extends ContinuousMagic {
  static override readonly classType: string = 'com.scene.magic.controller.ContinuousMagic1';

  #flyEnd = true;

  protected override start(): void {
    this.#flyEnd = true;
    super.start();
  }

  protected override get isDue(): boolean {
    const { continuousType, demageGap } = this.data;
    return continuousType === BOUNCING && this.hasResponse && this.#flyEnd && this.passTime >= demageGap;
  }

  protected override searchesFor(caster: Player | undefined): boolean {
    return isControlled(caster) || isOwn(caster);
  }

  /** The projectile hangs on the target, so that it finds it wherever it goes. */
  protected override link(source: Player | undefined, target: Player): void {
    if (!source || this.isHidden) {
      this.strike(target);
      return;
    }
    const { data } = this;
    const unit = this.units.show(data, target.topEffectLayer, target, FOREVER);
    const [flying, thrower, aim] = [ticketFor(unit), ticketFor(source), ticketFor(target)];
    const pointOf = (actor: Player) => shifted(anchorOf(actor, data), actor.x, actor.y);
    let from = pointOf(source);
    let left = MathUtil.getDistance(from, pointOf(target));
    const move = (elapsed: number) => {
      left -= (data.moveSpeed * elapsed) / 1000;
      if (left <= 0 || !flying() || !aim()) {
        flying()?.dispose();
        this.#arrive(aim());
        return;
      }
      if (thrower()) from = pointOf(source);
      unit.rotation = angleTo(from, pointOf(target));
      const { x, y } = along(anchorOf(target, data), unit.rotation, -left);
      const layer = layerBetween(target, source, unit.rotation);
      if (unit.move(x, y).parent !== layer) layer.addChild(unit);
    };
    this.#flyEnd = false;
    this.showTargetSounds(this.play.arrowEndsounds);
    this.scope.everyFrame(move, 'flight');
    move(0);
  }

  #arrive(target: Player | undefined): void {
    this.scope.stop('flight');
    this.#flyEnd = true;
    this.passTime = 0;
    if (target) this.strike(target);
  }
}
