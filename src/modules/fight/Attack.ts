import { DispatchManager } from '#core/schedule/DispatchManager';
import type { Stop } from '#core/schedule/RunScope';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { reportFault } from '#engine';
import type { TurnbaseHurtVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { Avatar } from '#world/actors/Avatar';
import { MagicManager } from '#world/magic/MagicManager';
import { MagicUtil } from '#world/magic/MagicUtil';
import { SkillActionVO } from '#world/magic/SkillActionVO';
import { ticketFor } from '#world/magic/ticket';
import { NumberKind } from '#world/overhead/NumberKind';
import type { Battlefield } from './Battlefield';
import { AttackType, REVIVE, takeHp } from './hits';
import { PASSIVE, showDetail } from './passives';

export interface AttackOrder {
  readonly hurt: TurnbaseHurtVO;
  readonly target: Avatar;
  /** The attacker strikes again at once. */
  readonly staysThere: boolean;
  readonly next: TurnbaseHurtVO | undefined;
  done(): void;
}

/** The skip may be locked, so an attack that never ends would shut the player in. */
const LONGEST_MS = 30_000;
/** A longer frame is a pause of the game. */
const LONGEST_FRAME_MS = 100;

/** One blow: the attacker comes within reach, casts its skill, and leaves again. */
export abstract class Attack<Attacker extends Avatar = Avatar> {
  protected abstract readonly skillId: number;

  /** The hit may come before the end of the attacker's action, or after it. */
  readonly #awaited = new Set(['hit', 'return']);
  #stopListening?: Stop;
  #stopWatching?: Stop;
  #use?: SkillActionVO;
  readonly #hit = () => this.#onHit();
  /** A monster that dies of its own blow is gone before its action has ended. */
  protected readonly isThere: () => unknown;

  constructor(
    protected readonly field: Battlefield,
    protected readonly attacker: Attacker,
    protected readonly order: AttackOrder,
  ) {
    this.isThere = ticketFor(attacker);
  }

  play(): void {
    const { field, attacker } = this;
    if (this.order.hurt.attackType === AttackType.counter) field.showNumber(attacker, 0, NumberKind.counter);
    this.#watch();
    this.approach(() => this.isThere() && this.#cast());
    this.#showTreasures();
  }

  protected abstract approach(then: () => void): void;
  protected abstract withdraw(then: () => void): void;

  /** Hook: the skill is about to be cast. */
  protected prepare(): void {}
  /** Hook: the blow has been seen. */
  protected landed(): void {}

  /** Whom the skill is aimed at. */
  protected get aim(): Avatar {
    return this.order.target;
  }

  protected get isSecretArt(): boolean {
    return MiFaConfig.SKILL.has(this.skillId);
  }

  #showTreasures(): void {
    const { field } = this;
    const { attackerId, fabaoIds, actions } = this.order.hurt;
    if (!field.sprites.zoom(attackerId, fabaoIds)) return;
    for (const hit of actions) {
      for (const { type, targetId, changeValue } of hit.showVos) {
        const other = targetId !== hit.targetId && type !== PASSIVE && type !== REVIVE && field.actorOf(targetId);
        if (other) field.delayFlyBlood(other, Number(changeValue));
      }
    }
  }

  #cast(): void {
    const { field, attacker, skillId } = this;
    const { hurt, target } = this.order;
    this.prepare();
    this.#listen();
    if (hurt.attackType === AttackType.combo) field.showNumber(attacker, 0, NumberKind.combo);
    if (hurt.attackType === AttackType.stun) {
      field.showNumber(attacker, 0, this.isSecretArt ? NumberKind.skillCombo : NumberKind.stun);
    }
    this.#showSideEffects();
    const hits = hurt.actions.filter(({ targetId }) => field.actorOf(targetId));
    const use = (this.#use = SkillActionVO.create({
      skillId,
      ownerId: attacker.mParam,
      targetUUId: target.mParam,
      towardPoint: this.aim.tilePointVO,
      attackHurts: hits.map(hit => Object.assign(hit, { changeHp: Number(hit.changeValue) || 0 })),
      callBack: this.#hit,
    }));
    MagicManager.getInstance().toResponseAttack(use, attacker, MagicUtil.getSkillVO(skillId), field.scene);
  }

  #showSideEffects(): void {
    for (const effect of this.order.hurt.attackAction) {
      const actor = this.field.actorOf(effect.targetId);
      if (!actor) continue;
      showDetail(this.field, effect);
      if (effect.type === PASSIVE) continue;
      const change = Number(effect.changeValue);
      takeHp(actor, effect.hpVO);
      if (change) this.field.delayFlyBlood(actor, change);
    }
  }

  /** Some definitions have no moment for the damage: their use has gone by the end of the action, and calls nobody. */
  get #hasMissedHit(): boolean {
    return !!this.#use && !this.#stopListening && this.#use.callBack !== this.#hit;
  }

  #onHit(): void {
    const { field } = this;
    if (field.scope.ended || !this.#awaited.has('hit')) return;
    for (const { targetId, state, fabaoIds } of this.order.hurt.actions) {
      const target = field.actorOf(targetId);
      if (target) field.showState(state);
      if (target) field.showHealth(target, this.attacker);
      field.sprites.zoom(targetId, fabaoIds);
    }
    this.#fellOthers();
    this.landed();
    this.#reach('hit');
  }

  /** Whoever has been struck beside the targets, and has not borne it. */
  #fellOthers(): void {
    const { actions, attackAction } = this.order.hurt;
    const known = [this.attacker.mParam, ...actions.map(({ targetId }) => targetId)];
    const others = [
      ...attackAction.map(({ type, targetId, hpVO: hp }) => ({ type, targetId, hp })),
      ...actions.flatMap(({ showVos }) => showVos),
    ];
    for (const { type, targetId, hp } of others) {
      const other = type !== PASSIVE && type !== REVIVE && !known.includes(targetId) && this.field.actorOf(targetId);
      if (!other || !hp) continue;
      takeHp(other, hp);
      if (!other.isAlive) this.field.showOwnHealth(other);
    }
  }

  #listen(): void {
    const { PLAY_NEXT_ROUND_FIGHT } = ModuleCommand;
    DispatchManager.addEventListener(PLAY_NEXT_ROUND_FIGHT, this.#onActionEnd, this);
    const stop = () => DispatchManager.removeEventListener(PLAY_NEXT_ROUND_FIGHT, this.#onActionEnd, this);
    this.#stopListening = this.field.scope.onEnd(stop);
  }

  #onActionEnd(actor: Avatar): void {
    if (actor !== this.attacker || !this.#stopListening) return;
    this.#stopListening();
    this.#stopListening = undefined;
    if (this.isThere()) this.withdraw(() => this.#reach('return'));
    else this.#reach('return');
  }

  #reach(step: string): void {
    if (!this.#awaited.delete(step) || this.#awaited.size) return;
    this.#stopWatching?.();
    this.order.done();
  }

  #watch(): void {
    let passed = 0;
    this.#stopWatching = this.field.scope.everyFrame(elapsed => {
      passed += Math.min(elapsed, LONGEST_FRAME_MS);
      if (this.#hasMissedHit) this.#onHit();
      if (this.isThere() && passed < LONGEST_MS) return;
      this.#stopWatching?.();
      if (this.isThere()) reportFault(new Error(`The skill ${this.skillId} of ${this.attacker.mParam} has not ended`));
      this.#onHit();
      if (this.#stopListening) this.#onActionEnd(this.attacker);
      else this.#reach('return');
    });
  }
}
