import { DirectUtil } from '#core/objects/DirectUtil';
import { MathUtil, type Point } from '#core/objects/MathUtil';
import { FrameManager } from '#core/schedule/FrameManager';
import type { Stop } from '#core/schedule/RunScope';
import { runGuarded } from '#core/schedule/runGuarded';
import { TweenMin } from '#core/tween/TweenMin';
import { SettingManager } from '#data/SettingManager';
import { MagicConst } from '#tables/MagicConst';
import { AnimEffect } from '#ui/effects/AnimEffect';
import { heightOn } from '#ui/effects/placeOn';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { PkRule } from '#world/actors/PkRule';
import type { Player } from '#world/actors/Player';
import { isResource } from '../data/fields';
import { MagicEffect } from '../data/MagicEffect';
import type { MagicController } from '../MagicController';
import { isOwnRole } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { along, angleTo, isSamePlace, pointsLeft, shifted } from '../places';

const {
  ADDTO_ME,
  ADDTO_TARGET,
  ADDTO_SRC_GROUND,
  ADDTO_DEST_GROUND,
  ADDTO_ME_GROUND,
  ADDTO_TARGET_GROUND,
  ADDTO_SRC_ONCE,
  ADDTO_DEST_ONCE,
} = MagicConst;

const FOR_CASTER = new Set<number>([ADDTO_ME, ADDTO_SRC_GROUND, ADDTO_ME_GROUND, ADDTO_SRC_ONCE]);
const FOR_MAIN_TARGET = new Set<number>([ADDTO_DEST_GROUND, ADDTO_TARGET_GROUND, ADDTO_DEST_ONCE]);
const Special = { quake: -1, mask: -2, shakeTarget: -3 } as const;
/** A shake ends where it began, so it would leave such a body up there. */
const isInAir = ({ bodyLayer }: Player) => TweenMin.targetDic.get(bodyLayer).length > 0;
/** A rider sits this much lower than its mount lifts it. */
const SEAT = 25;
const ORIGIN: Point = { x: 0, y: 0 };

export const isForCaster = ({ addToType }: MagicEffect) => FOR_CASTER.has(addToType);

/** Has a unit show the pictures of another direction. */
export function turnUnit(unit: AnimEffect, direction: number): void {
  if (unit.dir === direction) return;
  unit.dir = direction;
  if (!unit.sk && unit.isPlaying && unit.visible) unit.init();
}

/** Puts the effects of a definition on actors and on the ground, for one play. */
export class EffectPlacement {
  readonly #magic: MagicController;
  readonly #repeats = new Map<MagicEffect, Stop>();
  /** The random angle that the effects of a stage share. */
  #joinAngle?: number;

  constructor(magic: MagicController) {
    this.#magic = magic;
  }

  /** The effects of one stage, each for whom it is meant. */
  placeStage(records: readonly MagicEffect[]): void {
    const { play } = this.#magic;
    const scatter = () => MathUtil.random(play.randomOffset, -play.randomOffset);
    const offsets = { offsetX: scatter(), offsetY: scatter() };
    this.#joinAngle = undefined;
    for (const record of records) {
      const isScattered = play.randomOffset > 0 && record.addToType > ADDTO_TARGET;
      const placed = isScattered ? Object.assign(new MagicEffect(), record, offsets) : record;
      if (isForCaster(record)) this.executeEffect(placed, play.caster);
      else if (FOR_MAIN_TARGET.has(record.addToType)) this.executeEffect(placed, play.target);
      else this.showTargetEffects(placed);
      if (record.repeatGap > 0) this.#repeat(record, placed);
    }
  }

  /** On every target that is not crowded with effects. */
  showTargetEffects(record: MagicEffect): void {
    for (const actor of this.#magic.targets) if (actor.hasNoTopEffect) this.executeEffect(record, actor);
  }

  /** One effect, for an actor or for none. */
  executeEffect(record: MagicEffect, actor: Player | undefined): void {
    if (!this.#mayShow(record, actor)) return;
    if (Number(record.effectID) < 0) {
      this.#special(record, actor);
      return;
    }
    // What was to stand in an actor that is gone has no place.
    if (!actor && !MagicUtil.isOnGround(record.addToType)) return;
    const unit = this.#take(record, actor);
    this.#turn(unit, record, actor);
    this.#start(unit, record, this.#placeFor(record, actor));
  }

  /** One effect at a point of the scene. The extra delay is not shortened by the scene's speed. */
  executeEffect1(record: MagicEffect, at: Point, rotation = 0, extraDelay = 0): AnimEffect | undefined {
    if (!this.#mayShow(record) || Number(record.effectID) < 0) return undefined;
    const unit = this.#take(record);
    unit.rotation = rotation;
    unit.delayTime += extraDelay;
    this.#start(unit, record, at);
    return unit;
  }

  /** The effects that the definition leaves to the controller, all at one point. */
  placeSpecials(at: Point, rotation = 0, extraDelay = 0): void {
    for (const record of this.#magic.play.specialEffects ?? []) this.executeEffect1(record, at, rotation, extraDelay);
  }

  /** The caster is taller than before, or rides: what lasts in its body belongs elsewhere now. */
  fitBearer(): void {
    const { caster } = this.#magic.play;
    for (const unit of this.#magic.units.timeOutEffects) {
      const { magicEff: record, target } = unit;
      const isInBody = target === caster && record instanceof MagicEffect && record.addToType <= ADDTO_TARGET;
      if (isInBody) unit.y = this.#placeFor(record, caster).y + record.offsetY;
    }
  }

  stopRepeats(): void {
    for (const stop of this.#repeats.values()) stop();
  }

  #mayShow(record: MagicEffect, actor?: Player): boolean {
    const { isRunning, play } = this.#magic;
    return isRunning && isResource(record.effectID) && !PkRule.isHideEffectChk(play, record, actor);
  }

  /** What moves the whole picture is kept for the player's own skills. */
  #special(record: MagicEffect, actor: Player | undefined): void {
    const magic = this.#magic;
    const { caster, scene } = magic.play;
    if (caster && !isOwnRole(caster)) return;
    const { offsetX, timeOut, speed, addToType, delay } = record;
    const map = scene.sceneBG;
    const kind = Number(record.effectID);
    if (kind === Special.mask) map.showMapMask(true, timeOut);
    else if (kind === Special.shakeTarget && actor && !isInAir(actor)) {
      UIEffectManager.getInstance().startShake(actor.bodyLayer);
    } else if (kind === Special.quake && !SettingManager.closeQuake) {
      TweenMin.delayCall(magic.scaled(delay), map.shake, map).push(offsetX, timeOut, speed, addToType);
    }
  }

  #take(record: MagicEffect, actor?: Player): AnimEffect {
    const magic = this.#magic;
    const { addToType, layerType, hasDir, rideUp, speed } = record;
    const layer = MagicUtil.getLayer(magic.play.scene, addToType, layerType, actor);
    const unit = magic.units.take(AnimEffect, layer, record.timeOut > 0);
    const followsActor =
      addToType <= ADDTO_TARGET || addToType === ADDTO_ME_GROUND || addToType === ADDTO_TARGET_GROUND;
    unit.initPosParam((followsActor && actor) || null, record);
    unit.hasPosed = addToType <= ADDTO_TARGET;
    unit.waitLoad = record.waitLoad > 0;
    return Object.assign(unit, { hasDir, rideUp, frameGap: speed, delayTime: magic.scaled(record.delay) });
  }

  #start(unit: AnimEffect, record: MagicEffect, at: Point): void {
    const magic = this.#magic;
    const isMirrored = unit.scaleY < 0;
    if (record.timeOut > 0) {
      unit.timeOut = magic.play.timeOut + record.timeOut;
      magic.endTime = Math.max(magic.endTime, FrameManager.currentTimer + unit.timeOut);
    }
    unit.move(at.x + record.offsetX, at.y + record.offsetY);
    unit.init(record.effectID, record.sk, magic.play.scene.resScale);
    if (isMirrored) unit.scaleY = -Math.abs(unit.scaleY);
    // The body calls nobody at its frames, so what is to go with them goes with the cast.
    unit.start(record.startType === MagicConst.TIME_FRAME ? MagicConst.JUST : record.startType);
  }

  #placeFor(record: MagicEffect, actor: Player | undefined): Point {
    const { position, destination } = this.#magic.play;
    const anchor = shifted(this.#anchorOf(record, actor), actor?.centerOffsetPx ?? 0, actor?.centerOffsetPy ?? 0);
    return along(anchor, angleTo(position, destination), record.radius);
  }

  #anchorOf({ addToType, posType, rideUp }: MagicEffect, actor: Player | undefined): Point {
    const { position, destination } = this.#magic.play;
    const height = actor ? heightOn(actor, posType, rideUp) : 0;
    if (addToType === ADDTO_SRC_GROUND) return shifted(position, 0, height);
    if (addToType === ADDTO_DEST_GROUND) return shifted(destination, 0, height);
    if (MagicUtil.isOnGround(addToType)) return actor ? shifted(actor, 0, height) : destination;
    if (!actor || addToType > ADDTO_TARGET) return ORIGIN;
    const isSeated = posType === MagicConst.POS_ADDTO_MIDDLE && heightOn(actor, 0, rideUp) && !actor.driveState;
    return { x: 0, y: height + (isSeated ? SEAT : 0) };
  }

  #turn(unit: AnimEffect, record: MagicEffect, actor: Player | undefined): void {
    const { position, destination, destPointVO, caster } = this.#magic.play;
    const casterFacing = caster?.liveVO?.dir ?? 0;
    const angleFrom = (from: Point, to: Point) =>
      isSamePlace(from, to) ? DirectUtil.dir2Angle(destPointVO.direction) : angleTo(from, to);
    const rotate = (angle: number) =>
      Object.assign(unit, { rotation: angle, scaleY: record.needTurn && pointsLeft(angle) ? -1 : 1 });
    switch (record.hasDir) {
      case MagicConst.DIR_HASDIR:
      case MagicConst.DIR_WORN:
        unit.dir = actor?.liveVO?.dir ?? 0;
        break;
      case MagicConst.DIR_START_END:
      case MagicConst.DIR_START_END_ROTION:
        unit.dir = DirectUtil.Diff2ResDir(destination.x - position.x, destination.y - position.y);
        if (record.hasDir === MagicConst.DIR_START_END) break;
        unit.rotation = angleTo(position, destination) - (DirectUtil.resDir2Angle[unit.dir] ?? 0);
        break;
      case MagicConst.DIR_AUTO_START_END:
        rotate(record.angle ?? angleFrom(position, destination));
        break;
      case MagicConst.DIR_AUTO_END_START:
        rotate(angleFrom(destination, position));
        break;
      case MagicConst.DIR_AUTO_DIR:
        unit.rotation = DirectUtil.roundAngle(angleFrom(position, destination));
        break;
      case MagicConst.DIR_RANDOM_ANGLE:
        unit.rotation = this.#randomAngle;
        break;
      case MagicConst.DIR_RANDOM_DIR:
        unit.dir = DirectUtil.angle2Dir2(this.#randomAngle);
        break;
      case MagicConst.Owner_dir_angle:
        unit.rotation = DirectUtil.dir2Angle(casterFacing);
        break;
      case MagicConst.FIX_DIR:
        unit.dir = casterFacing;
    }
  }

  get #randomAngle(): number {
    return (this.#joinAngle ??= DirectUtil.roundAngle(this.#magic.drawAngle()));
  }

  #repeat(record: MagicEffect, placed: MagicEffect): void {
    this.#repeats.get(record)?.();
    const beat = () => {
      if (!runGuarded(() => this.#placeAgain(placed), false, '错误')) this.#magic.dispose(true);
    };
    const stop = this.#magic.scope.pulse({ gap: record.repeatGap }, beat);
    this.#repeats.set(record, stop);
  }

  /** What is repeated on the targets ends the play when the damage is over, or nobody is left. */
  #placeAgain(record: MagicEffect): void {
    const magic = this.#magic;
    const { caster, target, vo } = magic.play;
    const isOnce = record.addToType >= ADDTO_SRC_ONCE;
    if (!isOnce && isForCaster(record)) this.executeEffect(record, caster);
    else if (!isOnce && target && FOR_MAIN_TARGET.has(record.addToType)) this.executeEffect(record, target);
    else if (!vo?.attackHurts?.length || !magic.targets.length) magic.dispose(true);
    else for (const actor of magic.targets) this.executeEffect(record, actor);
  }
}
