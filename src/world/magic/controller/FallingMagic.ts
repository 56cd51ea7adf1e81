import { FallingData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { shifted, timeFor } from '../places';

/** One projectile falls onto the destination. */
export class FallingMagic extends MagicController<FallingData> {
  static override readonly classType: string = 'com.scene.magic.controller.FallingMagic';
  static override readonly classData = FallingData;

  protected override start(): void {
    super.start();
    const { data } = this;
    const { caster, scene, destination, maxDistance } = this.play;
    const { delay, showDelay, delayClear, moveSpeed } = data;
    const from = shifted(destination, data.offsetX, data.offsetY);
    const bullet = this.units.bullet(caster, data, scene.sceneBG.topLayer).scale(data.showScale);
    bullet.rotation = data.angle ?? 0;
    if (!delayClear) {
      bullet.moveCompleted = () => this.showArrowEnd();
      bullet.fly(from, destination, moveSpeed, { delay, showDelay, showOnDelay: data.needRotation });
      return;
    }
    const land = () => {
      bullet.disappearAfter(delayClear);
      this.showArrowEnd();
    };
    bullet.move2(from, destination, timeFor(maxDistance, moveSpeed), land, { delay });
  }
}
