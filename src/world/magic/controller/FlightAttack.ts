import { DirectUtil } from '#core/objects/DirectUtil';
import type { DisplayNode } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { MagicUtil } from '../MagicUtil';
import { along, angleTo, eitherWay, placeOf, shifted } from '../places';
import type { Bullet } from '../unit/Bullet';
import { chestOf, FlyingSword, STRIKE_SHARE, TURN_SHARE } from './FlyingSword';
import type { SwordUse } from './SwordUse';

/** With more uses waiting the sword cuts its way short. */
const MOST_WAITING = 8;
const APPROACH_MS = 500;
const DRAW_HEIGHT = 60;
/** The places of a record that name the target. With the others the sword strikes at its caster. */
const AT_TARGET: readonly number[] = [
  MagicConst.ADDTO_TARGET,
  MagicConst.ADDTO_DEST_GROUND,
  MagicConst.ADDTO_TARGET_GROUND,
];

/** A sword strikes once for each use, and stays out between them until one has no target. */
export class FlightAttack extends FlyingSword {
  static override readonly classType: string = 'com.scene.magic.controller.FlightAttack';

  #waiting: SwordUse[] = [];
  #state: 'drawing' | 'idle' | 'aiming' | 'striking' = 'idle';

  protected override start(): void {
    this.#waiting = [];
    super.start();
  }

  protected override take(use: SwordUse): void {
    const { addToType, layerType } = this.data;
    const isCrowded = this.#waiting.push(use) > MOST_WAITING;
    if (!this.bullet) this.#createSubMagic(MagicUtil.getLayer(this.play.scene, addToType, layerType));
    else if (this.#state === 'idle' || (isCrowded && this.#state === 'aiming')) this.onEndAtk();
  }

  protected override onEndAtk(): void {
    const wasDrawing = this.#state === 'drawing';
    // A use that is passed over still shows its hurt.
    this.use?.strike();
    this.use = this.#waiting.shift();
    this.#state = this.use ? 'aiming' : 'idle';
    if (!this.use) {
      this.rest();
      return;
    }
    const { caster, target } = this.use.play;
    const aim = AT_TARGET.includes(this.data.addToType) ? target : caster;
    this.interrupt();
    if (!aim) {
      this.inSheath();
      return;
    }
    this.cp = chestOf(aim);
    if (wasDrawing) this.onPullEnd(APPROACH_MS);
    else this.#turnToTarget(this.bullet!);
  }

  protected override onStartAtk(heading: number, reach: number): void {
    this.#state = 'striking';
    super.onStartAtk(heading, reach);
  }

  protected override onEnd(): void {
    super.onEnd();
    for (const use of this.#waiting.splice(0)) use.dispose(true);
  }

  #createSubMagic(layer: DisplayNode): void {
    const sword = this.draw(layer);
    this.#state = 'drawing';
    sword.move2(placeOf(sword), shifted(sword, 0, -DRAW_HEIGHT), STRIKE_SHARE * this.moveTime, () => this.onEndAtk());
  }

  /** It flies in a circle until its heading sweeps past the target, or for one whole turn if that lies inside. */
  #turnToTarget(sword: Bullet): void {
    const velocity = this.data.moveRad / (STRIKE_SHARE * this.moveTime);
    const rate = (eitherWay() * 180) / (TURN_SHARE * this.moveTime);
    const offTarget = () => DirectUtil.rotaionIn180(sword.rotation - angleTo(sword, this.cp));
    let turned = 0;
    const onTick = (elapsed: number) => {
      const before = offTarget();
      turned += rate * elapsed;
      sword.rotation = DirectUtil.rotaionIn180(sword.rotation + rate * elapsed);
      const { x, y } = along(sword, sword.rotation, velocity * elapsed);
      sword.move(x, y);
      const off = offTarget();
      if ((Math.abs(off) < 90 && off * before <= 0) || Math.abs(turned) >= 360)
        this.onStartAtk(sword.rotation, this.drawReach());
    };
    this.scope.everyFrame(onTick, 'motion');
  }
}
