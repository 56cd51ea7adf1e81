import { DebugAlert } from '#core/DebugAlert';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { TurnbaseFightVO, TurnbaseHurtVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { Avatar } from '#world/actors/Avatar';
import { NumberKind } from '#world/overhead/NumberKind';
import type { Attack } from './Attack';
import type { Battlefield } from './Battlefield';
import { FighterAttack } from './FighterAttack';
import { AttackType, takeHit } from './hits';
import { showDetail } from './passives';
import { startRound } from './roundStart';
import { WeaponAttack } from './WeaponAttack';

/** What the playback tells of its course. */
export interface RoundEvents {
  roundBegins(round: number): void;
  roundsAreOver(): void;
}

const FIRST_ROUND_MS = 500;
const NEW_WAVE_MS = 400;
const BETWEEN_ROUNDS_MS = 240;
/** After a blow that cannot be shown. The play speed does not shorten it. */
const PASS_MS = 40;

/** Plays the rounds of a battle: hidden weapons, what happens at a round's start, then blow after blow. */
export class RoundPlayback {
  readonly #rounds: TurnbaseFightVO[];
  /** The blows that are to come of this part of the round, and what follows them. */
  #hurts: TurnbaseHurtVO[] = [];
  #afterHurts = () => {};
  #areWeapons = false;

  constructor(
    private readonly field: Battlefield,
    private readonly events: RoundEvents,
  ) {
    this.#rounds = [...field.battle.voList];
  }

  start(): void {
    const { field } = this;
    for (const state of field.battle.startStates) field.showState(Object.assign(state, { stateType: [] }));
    field.scope.after(FIRST_ROUND_MS, () => this.#nextRound());
  }

  #nextRound(): void {
    const round = this.#rounds.shift();
    if (!round) {
      this.events.roundsAreOver();
      return;
    }
    const hasNewWave = round.round > 1 && this.field.relieve(round.round);
    this.events.roundBegins(round.round || 1);
    if (!round.aqList.length) {
      this.#beginBlows(round, hasNewWave ? NEW_WAVE_MS : 0);
      return;
    }
    this.#hurts = [...round.aqList];
    this.#areWeapons = true;
    this.#afterHurts = () => this.#beginBlows(round, 0);
    this.#nextHurt();
  }

  #beginBlows(round: TurnbaseFightVO, leastPause: number): void {
    const { hurts, pause } = startRound(this.field, round);
    this.#hurts = hurts;
    this.#areWeapons = false;
    this.#afterHurts = () => this.field.wait(BETWEEN_ROUNDS_MS, () => this.#nextRound());
    this.field.wait(Math.max(pause, leastPause), () => this.#nextHurt());
  }

  #nextHurt(): void {
    const { field } = this;
    const hurt = this.#hurts.shift();
    if (!hurt) {
      this.#afterHurts();
      return;
    }
    const attacker = field.actorOf(hurt.attackerId);
    const target = this.#targetOf(hurt);
    if (!attacker) DebugAlert.alert_message(`找不到攻击者${hurt.attackerId}`);
    if (!target && hurt.actions.length) DebugAlert.alert_message(`找不到被攻击者:${hurt.actions[0]!.targetId}`);
    if (attacker && target) this.#strike(hurt, attacker, target);
    else this.#pass(hurt, attacker);
    if (attacker) field.showState(hurt.attackerState);
  }

  /** Whom a blow is aimed at: the first of its targets that is there. The fallen are gone. */
  #targetOf({ actions }: TurnbaseHurtVO): Avatar | undefined {
    for (const { targetId } of actions) {
      const target = this.field.actorOf(targetId);
      if (target) return target;
    }
    return undefined;
  }

  /** A blow without anybody who strikes or is struck: its marks are seen, and what it does. */
  #pass(hurt: TurnbaseHurtVO, attacker: Avatar | undefined): void {
    const { field } = this;
    if (attacker && hurt.attackType === AttackType.counter) field.showNumber(attacker, 0, NumberKind.counter);
    if (attacker) field.sprites.zoom(hurt.attackerId, hurt.fabaoIds);
    this.#takeHits(hurt);
    for (const { targetId, changeValue } of hurt.actions) {
      const target = field.actorOf(targetId);
      if (!target) continue;
      field.showChange(target, Number(changeValue));
      field.showOwnHealth(target);
    }
    field.scope.after(PASS_MS, () => this.#nextHurt());
  }

  #strike(hurt: TurnbaseHurtVO, attacker: Avatar, target: Avatar): void {
    const [next] = this.#hurts;
    const follows = next?.attackerId === hurt.attackerId && next.attackType > AttackType.plain;
    const nextTarget = follows ? this.#targetOf(next) : undefined;
    const staysThere = !!nextTarget && nextTarget !== attacker;
    this.#takeHits(hurt);
    const order = { hurt, target, staysThere, next: this.#hurts[0], done: () => this.#nextHurt() };
    const isWeapon = this.#areWeapons && hurt.attackType !== AttackType.revive;
    const weapon = isWeapon ? this.field.sprites.weaponOf(hurt.attackerId) : undefined;
    const attack: Attack = weapon
      ? new WeaponAttack(this.field, weapon, order, attacker)
      : new FighterAttack(this.field, attacker, order);
    attack.play();
  }

  /** The targets get their hit points at once; the skill only shows it. */
  #takeHits({ actions, attackerId }: TurnbaseHurtVO): void {
    for (const hit of [...actions].reverse()) {
      const target = this.field.actorOf(hit.targetId);
      if (!target) continue;
      for (const detail of hit.showVos) showDetail(this.field, detail);
      const revival = takeHit(target, hit);
      if (revival) this.#hurts.unshift(revival);
      if (target.liveVO!.remainBlood > 0 || !hit.hp) continue;
      DispatchManager.dispatchEventN(ModuleCommand.ROLE_DEAD_EVENT, target.liveVO!, attackerId, '');
    }
  }
}
