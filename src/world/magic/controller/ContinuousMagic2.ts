import type { Player } from '#world/actors/Player';
import type { Hurt } from '../data/Hurt';
import { isControlled, isOwn } from '../MagicScene';
import { ContinuousMagic } from './ContinuousMagic';

/** The `continuousType` of this kind. With another one the chain makes no link. */
const LINKING = 2;

/** A chain that begins with the caster's own hurt, and does not wait long for the server. */
export class ContinuousMagic2 extends ContinuousMagic {
  static override readonly classType: string = 'com.scene.magic.controller.ContinuousMagic2';

  protected override readonly thickness = undefined;

  protected override inOrder(hurts: readonly Hurt[]): readonly Hurt[] {
    const own = hurts.filter(({ targetId }) => targetId === this.play.caster?.mParam).at(-1);
    return own ? [own, ...hurts.filter(hurt => hurt !== own)] : hurts;
  }

  protected override get isDue(): boolean {
    const { continuousType, demageGap } = this.data;
    return continuousType === LINKING && (this.isWaiting ? this.passTime > 2 * demageGap : super.isDue);
  }

  protected override searchesFor(caster: Player | undefined): boolean {
    return isControlled(caster) || isOwn(caster);
  }
}
