import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MagicConst } from '#tables/MagicConst';
import type { Player } from '#world/actors/Player';
import { isResource } from '../data/fields';
import { FOREVER } from '../data/MagicEffect';
import type { BulletData } from '../data/specialRecords';
import { sceneOf } from '../MagicScene';
import { along, angleTo, pointsLeft } from '../places';
import { type Ticket, ticketFor } from '../ticket';
import { type FlightOptions, Particle } from './Particle';

/** The share of the way left to which a cropped projectile shrinks. */
const CROP_SHARE = 0.4;

/** A projectile: a particle that looks, turns and reaches as its record says. */
export class Bullet extends Particle {
  static override readonly classType = 'com.scene.magic.unit.Bullet';

  rangeAttackData!: BulletData;
  needTurn = false;

  #player?: Ticket<Player>;
  #end: Point = { x: 0, y: 0 };

  /** The caster. */
  get player(): Player | undefined {
    return this.#player?.();
  }

  /** A large window covers the main scene, and its projectiles with it. */
  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    super.visible = value && !(GlobalFlags.hasBigPanel && this.player?.onMainMap);
  }

  initBullet(caster: Player | undefined, record: BulletData): void {
    this.#player = ticketFor(caster);
    this.rangeAttackData = record;
    this.needTurn = record.needTurn;
    this.frameGap = record.playSpeed;
    this.timeOut = record.isAnimation ? FOREVER : 0;
    this.isActive = true;
    if (isResource(record.bulletID)) this.init(record.bulletID, record.sk, caster && sceneOf(caster)?.sceneBG.resScale);
  }

  /** Has it face along a flight: by the pictures of that direction, or by turning the one picture that it has. */
  initDirRes(from: Point, to: Point): void {
    const { hasDir, needRotation } = this.rangeAttackData;
    const angle = angleTo(from, to);
    if (!this.sk && (hasDir === MagicConst.DIR_HASDIR || hasDir === MagicConst.DIR_START_END)) {
      const facing = this.player?.liveVO?.dir ?? 0;
      this.dir = hasDir === MagicConst.DIR_HASDIR ? facing : DirectUtil.Diff2ResDir(to.x - from.x, to.y - from.y);
      this.init();
      if (needRotation) this.rotation = angle - (DirectUtil.resDir2Angle[this.dir] ?? 0);
      return;
    }
    const side = this.needTurn && pointsLeft(angle) ? -1 : 1;
    if (needRotation) Object.assign(this, { rotation: angle, scaleY: side * Math.abs(this.scaleY) });
    else this.scaleX = side * Math.abs(this.scaleX);
  }

  /** Flies through a target to a point behind it, and ends there. The hit has a time of its own. */
  throughMove(
    from: Point,
    to: Point,
    ms: number,
    hit: { after: number; call(): void },
    options: FlightOptions = {},
  ): void {
    const { life } = this;
    let isDue = true;
    const strike = () => {
      if (isDue) hit.call();
      isDue = false;
    };
    const end = () => {
      strike();
      if (life === this.life) this.flyComplete();
    };
    this.initDirRes(from, to);
    this.travel(from, to, ms, options, end).after(hit.after + (options.delay ?? 0), strike);
  }

  /** Crops a long projectile as it nears the end of its flight, so that it sinks into it. */
  setMoveScroll(): void {
    const { x, y, width, height } = this.bmp;
    const left = MathUtil.getDistance(this, this.#end);
    if (left < width) this.clip = { x, y, width: Math.abs(x) + CROP_SHARE * left, height: Math.abs(y) + height };
  }

  protected override headFor(from: Point, to: Point): Point {
    const { attackRadius } = this.rangeAttackData;
    this.initDirRes(from, to);
    return (this.#end = attackRadius > 0 ? along(from, angleTo(from, to), attackRadius) : to);
  }

  protected override onClearHander(): void {
    this.#player = undefined;
    this.clip = null;
    super.onClearHander();
  }
}
