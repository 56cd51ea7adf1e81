/*
 * Moves the caster through a chain of tweens: to a point beside the target, a short thrust to the
 * strike point, back to that side point and then home. Each leg starts the next from its
 * completion callback, and `showArrowEnd` runs at the end of the thrust. `#goHome` is set from the
 * departure until the arrival; `holdsCaster` reads it, and `onEnd` uses it to put back a caster
 * whose flight was cut short. A treasure with `ownerFollow` stays at the side point instead of
 * flying home.
 */
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { FaBao } from '#world/actors/FaBao';
import type { Player } from '#world/actors/Player';
import { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { PlayType } from '../data/MagicArgs';
import { BulletData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { aimAt, isPictureMap, placeOf, shifted, timeFor } from '../places';

/** How long the thrust takes, and the way back from it. Half of it for a treasure that has just come to its owner. */
const THRUST_MS = 180;

/** The caster itself, as a rule a magic treasure, flies up to the target, strikes and comes back. */
export class RangeMoveAttack extends MagicController<BulletData> {
  static override readonly classType: string = 'com.scene.magic.controller.RangeMoveAttack';
  static override readonly classData = BulletData;

  protected override readonly needsRecord = false;

  /** Takes the caster back to where it belongs. There is one while it is away. */
  #goHome?: () => void;

  override get holdsCaster(): boolean {
    return !!this.#goHome;
  }

  protected override start(): void {
    super.start();
    const { type, caster } = this.play;
    // The base `start` may already have ended the play, and then the caster must not set out.
    if (type !== PlayType.use || !this.isRunning) return;
    if (caster && this.data) this.#setOut(caster);
    else this.lackBullet();
  }

  protected override onEnd(): void {
    if (this.play.caster) this.#goHome?.();
    this.#goHome = undefined;
  }

  #setOut(caster: Player): void {
    const { data } = this;
    const { target, destination, scene } = this.play;
    const map = scene.sceneBG;
    const treasure = caster instanceof FaBao ? caster : undefined;
    const staysOut = !!treasure?.ownerFollow;
    // A treasure's home is its own offset; any other caster returns to the spot it left.
    const home = treasure ? { x: treasure.offsetX, y: treasure.offsetY } : placeOf(caster);
    const strike = shifted(target ? aimAt(target, data) : destination, 0, data.offsetY);
    const isOnTheRight = caster.x > (isPictureMap(map) ? map.sceneWidth / 2 : strike.x);
    // With an `offsetX` of 80 and a strike at x 500, a caster on the right stops at 580 and one on
    // the left at 420.
    const approach = shifted(strike, isOnTheRight ? data.offsetX : -data.offsetX, 0);
    const moveTime = timeFor(MathUtil.getDistance(shifted(caster, 0, data.offsetY), approach), data.moveSpeed);
    const pauseTime = staysOut ? 0 : data.delay;
    const thrustTime = this.scaled(staysOut ? THRUST_MS / 2 : THRUST_MS);
    const fly = ({ x, y }: Point, ms: number, delay: number, complete: () => void) =>
      this.scope.tween(caster, { pixx: x, pixy: y }, ms, { delay, complete });
    const arrive = () => {
      if (!staysOut) this.#goHome?.();
      this.#goHome = undefined;
      this.attack.settle();
    };
    const hit = () => {
      this.showArrowEnd();
      fly(approach, thrustTime, 0, staysOut ? arrive : () => fly(home, moveTime, pauseTime, arrive));
    };
    this.#goHome = () => {
      caster.setPix(home.x, home.y);
      if (treasure) (map instanceof BitmapSceneMap ? map.fabaoLayer : map.elementLayer).addChild(caster);
    };
    this.joinCaster();
    caster.setPix(caster.x, caster.y);
    if (treasure) map.topLayer.addChild(caster);
    fly(approach, moveTime, 0, () => fly(strike, thrustTime, pauseTime, hit));
  }
}
