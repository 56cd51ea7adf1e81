import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { FOREVER } from '../data/MagicEffect';
import { LineData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { along, angleTo, byCells, isOnMap, standOf } from '../places';

/** Effects march along a line, step by step. */
export class LineMagic extends MagicController<LineData> {
  static override readonly classType: string = 'com.scene.magic.controller.LineMagic';
  static override readonly classData = LineData;

  protected override start(): void {
    super.start();
    const { delay, timeGap, count } = this.data;
    const { position, destination } = this.play;
    const angle = angleTo(position, destination);
    const length = MathUtil.getDistance(position, this.#endTowards(angle));
    const march = (step: number) => {
      if (step <= count) {
        this.#createSubMagic(along(position, angle, (length * step) / count));
        return;
      }
      this.scope.stop('tick');
      this.finish();
    };
    this.scope.pulse({ delay, gap: timeGap, leading: true }, march, 'tick');
  }

  /** The skill says how many cells the line is long. It stops at the edge of the map. */
  #endTowards(angle: number): Point {
    const { caster, position, scene } = this.play;
    const direction = DirectUtil.angle2Dir(angle);
    let end = caster ? standOf(scene.sceneBG, caster) : position;
    for (let left = Number(this.level?.parameter); left > 0; left--) {
      const next = byCells(end, DirectUtil.DIR_WALK_X[direction]!, DirectUtil.DIR_WALK_Y[direction]!);
      if (isOnMap(scene.sceneBG, next)) end = next;
    }
    return end;
  }

  /** The steps outlive the play, but for those that would never go. */
  #createSubMagic(at: Point): void {
    for (const record of this.play.specialEffects ?? []) {
      const unit = this.effects.executeEffect1(record, at, 0, record.delay - this.scaled(record.delay));
      if (unit && unit.timeOut < FOREVER) this.units.release(unit);
    }
  }
}
