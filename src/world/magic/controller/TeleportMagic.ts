import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { eases } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { Avatar } from '#world/actors/Avatar';
import type { Player } from '#world/actors/Player';
import { MagicEffect } from '../data/MagicEffect';
import { TeleportData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { isOwnRole } from '../MagicScene';
import { directionTo, isPictureMap, isSamePlace, standOf } from '../places';
import { toss } from '../play/deaths';
import { RandomDashes } from './RandomDashes';

const { TELEPORT_JUMP, TELEPORT_FLASH, TELEPORT_FLASH_LINEAR, TELEPORT_RANDOM } = MagicConst;
const MOVE_MS = { least: 100, most: 800 };
const STEP_NOTICE_MS = 10;

/** The longer a jump takes, the flatter it is. */
const usualJumpHeight = (ms: number) => 276 - 0.32 * ms;

/** The caster itself moves: it slides, jumps, vanishes and appears, or dashes to and fro across its target. */
export class TeleportMagic extends MagicController<TeleportData> {
  static override readonly classType: string = 'com.scene.magic.controller.TeleportMagic';
  static override readonly classData = TeleportData;

  #isMoving = false;
  #dashes?: RandomDashes;

  override get holdsCaster(): boolean {
    return this.#isMoving;
  }

  protected override start(): void {
    const { teleportType, delay } = this.data;
    const { caster } = this.play;
    if (!caster) {
      this.dispose(true);
      return;
    }
    this.#setMoveTime(caster);
    this.#isMoving = true;
    caster.canControl = false;
    if (teleportType === TELEPORT_RANDOM)
      this.#dashes = new RandomDashes(this, this.data, caster, () => this.#endDashes());
    else super.start();
    this.joinCaster();
    if (delay) this.scope.after(this.scaled(delay), () => this.#createSubMagic(caster));
    else this.#createSubMagic(caster);
  }

  /** Whoever is cut short stands at its goal at once. */
  protected override onEnd(): void {
    const { caster } = this.play;
    if (this.#dashes) this.#dashes.resetField();
    else if (this.#isMoving && caster) this.#arrive(caster);
    this.#isMoving = false;
    this.#dashes = undefined;
  }

  #setMoveTime(caster: Player): void {
    const { teleportType, moveTime, stepTime } = this.data;
    const { play } = this;
    const from = standOf(play.scene.sceneBG, caster);
    const cells =
      Math.max(Math.abs(play.destination.x - from.x), Math.abs(play.destination.y - from.y)) / SceneConst.GridW;
    if (teleportType <= TELEPORT_RANDOM) {
      play.timeOut = Math.min(MOVE_MS.most, Math.max(MOVE_MS.least, moveTime || cells * stepTime));
      return;
    }
    const timeOut = (play.timeOut = cells * caster.liveVO!.countSpeed);
    play.effects = play.effects?.map(record => Object.assign(new MagicEffect(), record, { timeOut }));
  }

  #createSubMagic(caster: Player): void {
    const { teleportType, jumpHeight } = this.data;
    const { position, destination, timeOut: ms } = this.play;
    if (caster instanceof Avatar) caster.reachTarget(false);
    if (this.#dashes) {
      this.#dashes.dash();
      return;
    }
    if (!isSamePlace(position, destination)) caster.toturn(directionTo(position, destination));
    if (teleportType > TELEPORT_RANDOM) return;
    const complete = () => this.#onMoveEnd(caster);
    const goal = { pixx: destination.x, pixy: destination.y };
    TweenMin.kill(caster);
    if (teleportType === TELEPORT_FLASH || teleportType === TELEPORT_FLASH_LINEAR) caster.visible = false;
    if (teleportType === TELEPORT_FLASH) Object.assign(caster, goal);
    this.scope.tween(caster, goal, ms, {
      ease: teleportType === TELEPORT_JUMP ? eases.Circ.easeOut : undefined,
      complete,
    });
    if (teleportType !== TELEPORT_JUMP) return;
    toss(this.scope, caster, {
      upDelay: 0,
      upTime: ms / 2,
      downTime: ms / 4,
      upHeight: jumpHeight || usualJumpHeight(ms),
    });
    // After long frames the body may still be in the air when the play ends.
    this.scope.onEnd(() => (caster.bodyLayer.y = 0));
  }

  #onMoveEnd(caster: Player): void {
    this.#arrive(caster);
    this.showArrowEnd();
    this.effects.stopRepeats();
    this.attack.settle();
    if (this.data.teleportType !== TELEPORT_FLASH) return;
    this.dropLateUse();
    this.finish();
  }

  /** A fighter keeps the place of its record, to which the fight takes it back. */
  #arrive(caster: Player): void {
    const { scene, destination, destPointVO } = this.play;
    const { x, y, direction } = destPointVO;
    this.#isMoving = false;
    caster.visible = caster.canControl = true;
    caster.toturn(direction);
    if (isPictureMap(scene.sceneBG)) {
      caster.setPix(destination.x, destination.y);
      return;
    }
    caster.occupy(x, y);
    caster.setPos(x, y);
    if (!isOwnRole(caster)) return;
    const key = `${caster.mParam}checkCurrentStepNode`;
    TimerManager.setTimeout(DispatchManager.dispatchEventN, DispatchManager, STEP_NOTICE_MS, key, true).push(
      ModuleCommand.Role_Postion_Change,
      caster,
    );
  }

  #endDashes(): void {
    this.scope.after(this.scaled(this.play.targetDeathDelay), () => this.dispose(true));
    this.onDemageEnd();
  }
}
