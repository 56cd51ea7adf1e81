import { Handler } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Player } from '#world/actors/Player';
import { AvatarPlan } from '../ActionVO';
import { PlayType } from '../data/MagicArgs';
import type { MagicController } from '../MagicController';

/** Gives an actor its body back, also from a pose that is held on its last frame. */
export function standAfterAttack(actor: Player): void {
  if (actor.animUnLock && actor.pose !== BodyAnimator.ATTACK) return;
  actor.animUnLock = true;
  actor.onStand();
}

/** Tells the caster of one play that its attack is complete: exactly once, for fights and heroes go on by it. */
export class CasterAttack {
  readonly #magic: MagicController;
  /** The play is an attack. */
  #isAttack = false;
  #isOwed = false;
  #poseEnd?: Handler;

  constructor(magic: MagicController) {
    this.#magic = magic;
  }

  /** The caster is in a pose of this play. */
  get isFramePlaying(): boolean {
    return !!this.#poseEnd && this.#poseEnd === this.#magic.play.caster?.attackPlayEndHandler;
  }

  /** The play begins, or begins again with a new use. */
  begin(): void {
    const { type, vo, actions } = this.#magic.play;
    this.#isOwed = this.#isAttack = type === PlayType.use && (vo?.type === AvatarPlan.ACT || !!actions);
  }

  /** The play goes on with a use, and becomes an attack with it if it has been none. */
  takeUse(): void {
    if (!this.#isAttack) this.begin();
  }

  /** The caster is about to take its pose, if it has one, and the attack lasts at least as long. */
  awaitPose(): void {
    const { caster, actions } = this.#magic.play;
    if (!caster?.bg || !actions?.some(action => action.executer === MagicConst.EXECUTE_SELF)) return;
    const former = caster.attackPlayEndHandler?.caller;
    // An attack that is cut off by the next one is not completed in the middle of that.
    if (former instanceof CasterAttack) former.#isOwed = false;
    this.#isOwed = true;
    caster.attackPlayEndHandler = this.#poseEnd = new Handler(this, this.#onAttackFramePlayEnd, [], false);
  }

  /** Completes the attack if neither a pose nor a motion keeps the caster busy. */
  settle(): void {
    if (!this.isFramePlaying && !this.#magic.holdsCaster) this.end();
  }

  /** Completes the attack now. */
  end(): void {
    const { play, actions } = this.#magic;
    const { caster } = play;
    this.#forgetPose();
    // An effect, too, may have had its caster take a pose that locks the body.
    const hasBody = this.#isOwed || (!!actions.magicAct && !caster?.animUnLock);
    if (hasBody && caster && !caster.attackPlayEndHandler) standAfterAttack(caster);
    this.#complete();
  }

  /** Somebody else completes it. */
  waive(): void {
    this.#isOwed = false;
  }

  #onAttackFramePlayEnd(caster: Player, ended: boolean): void {
    const magic = this.#magic;
    if (ended && magic.chainsPoses && magic.actions.hasNextPose) {
      caster.canControl = false;
      magic.actions.playJoinAction();
      return;
    }
    this.#forgetPose();
    if (!magic.holdsCaster) this.#complete();
  }

  #forgetPose(): void {
    if (this.isFramePlaying) this.#magic.play.caster!.attackPlayEndHandler = null;
    this.#poseEnd?.release();
    this.#poseEnd = undefined;
  }

  #complete(): void {
    const { caster } = this.#magic.play;
    if (!this.#isOwed || !caster) return;
    this.#isOwed = false;
    caster.playAttack = false;
    caster.canControl = true;
    if (!caster.attackPlayEndHandler) caster.animUnLock = true;
    caster.onAttackComplete();
  }
}
