import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import type { HangJumpVO } from '#data/scene/HangJumpVO';
import type { MapPoint } from '#data/scene/points';
import { ShadowConfig } from '#data/scene/ShadowConfig';
import { Handler, stage } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Avatar } from '#world/actors/Avatar';
import type { HorsePet } from '#world/actors/HorsePet';
import type { LeadRole } from '#world/actors/LeadRole';
import type { GameScene } from '#world/scene/GameScene';
import { SceneController } from '#world/scene/SceneController';

const SOON_MS = 10;

/** Where the mount waits, in pixels of the stage. */
function stable(): MapPoint {
  return MoneyUtil.horseUI?.toStage({ x: 0, y: 0 }) ?? { x: stage.width / 2, y: stage.height };
}

/** Lets the own role jump where a jump begins: its mount comes from the main screen, carries it across and goes back. */
export class Riding {
  readonly #controller = SceneController.getInstance();
  /** The mount, while it runs to the role or back. */
  #horse: HorsePet | undefined;
  #isComing = false;
  /** The main screen has been told that the mount has left it. */
  #isOut = false;

  constructor(
    private readonly scene: GameScene,
    private readonly role: LeadRole,
  ) {
    DispatchManager.addEventListener(ModuleCommand.Role_Postion_Change, this.stepCheckJump, this);
    DispatchManager.addEventListener(SceneEvent.JUMP_COMPLETE, this.onDownHorse, this);
  }

  /** A boss may stand where a jump begins. The role would be carried off in mid-strike, and come back the long way. */
  stepCheckJump(actor: Avatar): void {
    if (actor !== this.role || actor.driveState || actor.isJump || this.#isComing || GlobalFlags.bossFighting) return;
    const jump = this.#controller.jumps.jumpAt(GameData.roleVO.mX, GameData.roleVO.mY);
    if (jump) this.onRideHorse(jump);
  }

  onRideHorse(jump: HangJumpVO): void {
    const { roleVO } = GameData;
    GameData.myHorseID ||= roleVO.horseId;
    roleVO.horseId ||= GameData.myHorseID;
    if (!roleVO.horseId) {
      this.#controller.jumps.startSoon(this.role, jump);
      return;
    }
    const horse = this.#callHorse(GameData.myHorseID, stable());
    this.#isComing = true;
    horse.rideHandler = new Handler(this, this.onUpHorseEnd, [jump]);
    horse.seekAttack(this.role.mParam);
    this.#tellOut(true);
  }

  /** A boss may have appeared while the mount was on its way. It then goes back without its rider. */
  onUpHorseEnd(jump: HangJumpVO): void {
    if (GlobalFlags.bossFighting) {
      this.#sendHome(this.#putAway);
      return;
    }
    this.#removeHorse();
    this.role.setEquipId(BodyAnimator.HORSE, GameData.roleVO.horseId);
    this.#controller.jumps.checkReachJump(this.role, jump);
  }

  onDownHorse(): void {
    if (GameData.myHorseID) {
      this.#sendHome(this.onDownHorseEnd);
    } else {
      this.#putAway();
      TimerManager.setTimeout(this.#controller.searchNextMons, this.#controller, SOON_MS);
    }
    this.#dismount();
  }

  onDownHorseEnd(): void {
    this.#putAway();
    this.#controller.searchNextMons();
  }

  /** The map is left: whatever is under way ends here, with the role on its feet and the mount at home. */
  stop(): void {
    this.role.isJump = false;
    this.#dismount();
    this.#putAway();
  }

  #sendHome(arrived: () => void): void {
    const horse = this.#callHorse(GameData.myHorseID ?? 0);
    horse.rideHandler = new Handler(this, arrived);
    horse.downHorse(this.role.mParam, stable());
  }

  #putAway(): void {
    this.#removeHorse();
    if (this.#isOut) this.#tellOut(false);
  }

  #callHorse(id: number, from?: MapPoint): HorsePet {
    this.#removeHorse();
    this.#horse = this.#controller.refresher.addHorse(id, this.scene, from);
    return this.#horse;
  }

  #removeHorse(): void {
    if (this.#horse) this.#controller.refresher.removeHorseOrPet(this.#horse, this.scene);
    this.#horse = undefined;
    this.#isComing = false;
  }

  #dismount(): void {
    this.role.setEquipId(BodyAnimator.HORSE, 0);
    this.role.setEquipId(BodyAnimator.SHADOW, ShadowConfig.getInstance().getShadowId(GameData.roleVO.clothId));
  }

  #tellOut(isOut: boolean): void {
    this.#isOut = isOut;
    DispatchManager.dispatchEventN(SceneEvent.RIDE_HORSE_STATE_CHANGE_EVENT, Number(isOut));
  }
}
