/*
 * Shows effects one by one at random offsets from a centre, then ends by `dispose` after a wait or
 * earlier by `windDown`. For the controlled caster a second pulse checks whether the play should
 * wind down; for others `onServiceBack` counts the hits in `#hits` and does so itself.
 */
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { MagicConst } from '#tables/MagicConst';
import { RangeCircleData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { isControlled } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { shifted } from '../places';

/** Effects spring up at random places of an area. */
export class MultiRangeCircleMagic extends MagicController<RangeCircleData> {
  static override readonly classType: string = 'com.scene.magic.controller.MultiRangeCircleMagic';
  static override readonly classData = RangeCircleData;

  #hits = 0;

  override onServiceBack(): void {
    if (isControlled(this.play.caster)) {
      super.onServiceBack();
      return;
    }
    this.damage.showTargetsDemage();
    // Hits are counted only while the `tick` pulse is there, so a later one does no more than show
    // its damage.
    if (this.scope.has('tick') && ++this.#hits >= this.data.demageCount) this.windDown();
  }

  protected override start(): void {
    if (this.play.vo?.attackNum) {
      if (this.scope.has('end')) this.#springUp(this.play.destination);
      else this.dispose(true);
      return;
    }
    super.start();
    const { addToType, delay, timeGap, count, radius, demageGap, demageCount } = this.data;
    const { caster, position, destination, duration, isMutiAttack } = this.play;
    const centre = addToType === MagicConst.ADDTO_DEST_GROUND ? destination : position;
    // Drawn separately for x and y, so the area is a square: with a radius of 100 a corner lies
    // about 141 away.
    const scatter = () => MathUtil.random(-radius, radius);
    const place = (step: number) => {
      // The step equal to `count` shows nothing and only starts the wait for the end.
      if (step < count) this.#springUp(shifted(centre, scatter(), scatter()));
      else if (step === count) this.scope.after(duration, () => this.dispose(true));
    };
    this.#hits = this.firstHit;
    if (!caster) return;
    this.joinCaster();
    this.scope.pulse({ delay, gap: timeGap }, place, 'tick');
    if (!isControlled(caster) || !isMutiAttack) return;
    this.scope.pulse({ gap: demageGap }, () => (!this.play.vo || this.#hits >= demageCount) && this.windDown(), 'hits');
  }

  #springUp(at: Point): void {
    const { data } = this;
    if (this.isHidden) return;
    this.units.show(data, MagicUtil.getLayer(this.play.scene, data.addToType, data.layerType), at);
    this.effects.placeSpecials(at);
  }
}
