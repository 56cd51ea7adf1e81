import type { Point } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TweenMin } from '#core/tween/TweenMin';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import { SceneEvent } from '#tables/SceneEvent';
import { Avatar } from '#world/actors/Avatar';
import type { Player } from '#world/actors/Player';
import type { TeleportData } from '../data/specialRecords';
import type { MagicController } from '../MagicController';
import { along, angleTo, directionTo, isPictureMap, placeOf, upTo } from '../places';

/** A dash begins this far before the target and ends as far behind it. */
const RUN_UP = 3 * SceneConst.GridW;
/** The map shakes with the last dash. */
const QUAKE = { after: 50, pixels: 4, ms: 400, leg: 50 };

/** The dashes of one play, across its target and back, each with one hit. The camera stays where it is meanwhile. */
export class RandomDashes {
  static readonly #ofCaster = new WeakMap<Player, RandomDashes>();

  readonly #magic: MagicController;
  readonly #data: TeleportData;
  readonly #caster: Player;
  readonly #over: () => void;
  readonly #centre: Point;
  /** Where the caster returns to, and whether the camera followed it. */
  readonly #fieldPoint: Point;
  readonly #wasFollowed: boolean;
  #angle: number;

  /** A series that begins while another is going on takes that one's place, and its way home. */
  constructor(magic: MagicController, data: TeleportData, caster: Player, over: () => void) {
    const { scene, destination, target, vo } = magic.play;
    const former = RandomDashes.#ofCaster.get(caster);
    this.#magic = magic;
    this.#data = data;
    this.#caster = caster;
    this.#over = over;
    this.#centre = destination;
    this.#angle = angleTo(caster, destination);
    this.#fieldPoint = former ? former.#fieldPoint : placeOf(caster);
    this.#wasFollowed = former ? former.#wasFollowed : scene.sceneBG.RSRole === caster;
    RandomDashes.#ofCaster.set(caster, this);
    if (former) {
      former.#magic.attack.waive();
      former.#magic.dispose(true);
    }
    if (this.#wasFollowed) scene.sceneBG.RSRole = undefined;
    TweenMin.kill(caster);
    // On the hunt a monster has as much life as it takes blows.
    magic.damage.jisuanSplitDemages(vo?.attackHurts ?? [], Math.max(1, target?.liveVO?.hp ?? 0));
  }

  dash(): void {
    const magic = this.#magic;
    const { play, damage, scope } = magic;
    const caster = this.#caster;
    const isLast = damage.demageInx >= damage.demages.length - 1;
    play.position = along(this.#centre, this.#angle, -RUN_UP);
    play.destination = along(this.#centre, this.#angle, RUN_UP);
    caster.toturn(directionTo(play.position, play.destination));
    caster.setPix(play.position.x, play.position.y);
    scope.tween(caster, { pixx: play.destination.x, pixy: play.destination.y }, magic.scaled(this.#data.moveTime), {
      delay: magic.scaled(play.damageDelay) * (isLast ? 2 : 1),
      begin: () => damage.executeSplitDemage() ?? damage.showTargetsDemage(),
      complete: () => this.#onRandomMoveEnd(isLast),
    });
    magic.executeMagic(MagicConst.JUST);
    if (isLast)
      scope.after(magic.scaled(QUAKE.after), () => play.scene.sceneBG.shake(QUAKE.pixels, QUAKE.ms, QUAKE.leg));
  }

  /** However the series ends, the caster is back, the camera follows it, and the hunt learns that it is over. */
  resetField(): void {
    const { caster, scene } = this.#magic.play;
    if (RandomDashes.#ofCaster.get(this.#caster) !== this) return;
    RandomDashes.#ofCaster.delete(this.#caster);
    if (caster instanceof Avatar) caster.moveStop();
    caster?.setPix(this.#fieldPoint.x, this.#fieldPoint.y);
    if (caster) caster.canControl = true;
    if (caster && this.#wasFollowed) scene.sceneBG.RSRole = caster;
    const concernsHunt = !isPictureMap(scene.sceneBG) && (!!caster || GlobalFlags.bossFighting);
    if (!caster) console.log('冲刺有点问题1');
    if (!caster && concernsHunt) console.log('冲刺有点问题2');
    if (concernsHunt) DispatchManager.dispatchEvent(SceneEvent.BOSS_KILL_COMPLETE);
  }

  #onRandomMoveEnd(isLast: boolean): void {
    const magic = this.#magic;
    const { damage } = magic;
    const locked = this.#caster instanceof Avatar ? this.#caster.targetLockId : undefined;
    const hasKilled = damage.demages[damage.demageInx++]?.hurts.some(
      hurt => hurt.targetId === locked && hurt.blood <= 0,
    );
    if (isLast || hasKilled) {
      this.#over();
      return;
    }
    this.#angle += 90 + upTo(180);
    magic.scope.after(magic.scaled(this.#data.delay), () => this.dash());
  }
}
