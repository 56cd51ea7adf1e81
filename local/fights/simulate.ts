/*
 * Turns a plan into a finished battle: the record of its rounds and the hit points left. Each
 * round calls in reinforcements, orders those standing by `minJie`, then lets them act in three
 * passes: hidden weapons, treasures, and turns with their heroes. Hit points and stuns live in the
 * combatants and change while the entries are being built, so the order of evaluation is also the
 * order of the record. One `Chance` serves the whole battle: a draw added, dropped or moved
 * changes what follows it under the same seed.
 */
import type { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import type { FabaoTriggerVO, Part, TurnbaseBattleVO, TurnbaseFightVO, TurnbaseHurtVO } from '#proto';
import { Chance } from '../Chance';
import { RESISTANCES, WHOLE } from '../power';
import type { Combatant } from './Combatant';
import { type Side, Team } from './Team';

export interface BattlePlan {
  readonly attackers: Side;
  readonly targets: Side;
  /** When they are over, the attackers have lost. */
  readonly rounds: number;
  readonly mapId?: number;
  readonly seed: number;
}

export interface BattleOutcome {
  readonly record: Part<TurnbaseBattleVO>;
  readonly isWin: boolean;
  /** By how much the targets' hit points have fallen. */
  readonly damage: number;
  /** What each side has left. */
  readonly attackerHp: number;
  readonly targetHp: number;
}

type Hurt = Part<TurnbaseHurtVO>;

const Attack = { plain: 0, combo: 1, counter: 2 };
const Damage = { dodged: -1, plain: 0, critical: 1 };
const LIFE_STEAL = 4;
const STUNNED = { iconId: [117], stateType: [1], addStateList: [1] };

/** So strong that equals need some six rounds. */
const FORCE = 2.7;
/** What a blow is worth beside one of the fighter himself. */
const Share = { hero: 0.25, treasure: 0.1, hiddenWeapon: 0.1, critical: 2 };
const SPREAD = 0.1;
/** Nothing is certain, and no combo endless. */
const BEST_ODDS = 0.8;
const MOST_COMBOS = 3;

/** Fights a battle out. The same plan gives the same battle. */
export function simulate(plan: BattlePlan, protocol: ProtocolLibrary): BattleOutcome {
  return new Battle(plan, protocol).fight();
}

class Battle {
  readonly #chance: Chance;
  readonly #left: Team;
  readonly #right: Team;

  constructor(
    private readonly plan: BattlePlan,
    protocol: ProtocolLibrary,
  ) {
    this.#chance = new Chance(plan.seed);
    this.#left = new Team(plan.attackers, protocol);
    this.#right = new Team(plan.targets, protocol);
  }

  fight(): BattleOutcome {
    const [left, right] = [this.#left, this.#right];
    const hpBefore = right.hp;
    const voList: Part<TurnbaseFightVO>[] = [];
    // `hp` counts the waves still waiting too, so a fallen wave does not end the battle; the next
    // one enters when the following round begins.
    while (voList.length < this.plan.rounds && left.hp && right.hp) voList.push(this.#round(voList.length + 1));
    const isWin = !right.hp;
    const sides = { attackerId: left.all[0]?.id, attackers: left.entries, targets: right.entries };
    const record = { ...sides, voList, isWin: Number(isWin), mapId: this.plan.mapId };
    // Targets can win hit points back through `xiXue`, so the difference is kept from going below
    // 0.
    return { record, isWin, damage: Math.max(0, hpBefore - right.hp), attackerHp: left.hp, targetHp: right.hp };
  }

  #round(round: number): Part<TurnbaseFightVO> {
    this.#left.reinforce(round);
    this.#right.reinforce(round);
    const order = [...this.#left.standing, ...this.#right.standing];
    // The sort is stable: at equal `minJie` the attackers come first, as they stand first in the
    // list.
    order.sort((a, b) => b.amountOf('minJie') - a.amountOf('minJie'));
    const inTurn = <Entry>(act: (one: Combatant, foe: Combatant) => Entry[]) =>
      order.flatMap(one => {
        // Looked up when his turn comes, not when the round begins, so whoever has fallen
        // meanwhile is skipped and no blow goes to the fallen.
        const foe = this.#foeOf(one);
        return foe ? act(one, foe) : [];
      });
    // The fields are worked out in the order written here, and each pass starts from the hit
    // points that the one before has left. Reordering them changes the battle.
    return {
      round,
      aqList: inTurn((one, foe) => (one.fighter.anqi?.length ? [this.#aid(one, foe, Share.hiddenWeapon)] : [])),
      fbTrigger: inTurn((one, foe) => this.#treasure(one, foe, round)),
      hurtList: inTurn((one, foe) => [...this.#turn(one, foe), ...this.#heroTurn(one)]),
    };
  }

  /** Whom somebody strikes. None when he has fallen, or all of them. */
  #foeOf(one: Combatant): Combatant | undefined {
    if (!one.hp) return undefined;
    return (this.#left.all.includes(one) ? this.#right : this.#left).standing[0];
  }

  #turn(one: Combatant, foe: Combatant): Hurt[] {
    // A stun costs one turn of his own blows and ends with it. His hero still strikes.
    if (one.isStunned) {
      one.isStunned = false;
      return [{ attackerId: one.id, attackerState: { targetId: one.id } }];
    }
    const hurts = [this.#strike(one, foe, Attack.plain)];
    // The plain blow is already in `hurts`, so up to three combos can follow it, four blows in
    // all.
    while (foe.hp && hurts.length <= MOST_COMBOS && this.#rolls('lianJi', one, foe)) {
      hurts.push(this.#strike(one, foe, Attack.combo));
    }
    // One counter at most answers the whole turn, and nothing answers a counter. It may fell
    // `one`, and then his hero stays out.
    if (foe.hp && !foe.isStunned && this.#rolls('fanJi', foe, one)) hurts.push(this.#strike(foe, one, Attack.counter));
    return hurts;
  }

  #strike(one: Combatant, foe: Combatant, attackType: number): Hurt {
    const attack = { attackerId: one.id, skillId: this.#chance.pick(one.fighter.skills), attackType };
    // Who dodges holds the rate here, so `foe` comes first. The stunned cannot dodge.
    if (!foe.isStunned && this.#rolls('shanBi', foe, one)) {
      return { ...attack, hpVO: one.hpVO, actions: [{ ...foe.change(0), damageType: Damage.dodged }] };
    }
    const isCritical = this.#rolls('baoJi', one, foe);
    const hit = foe.change(-this.#blow(one, foe, isCritical ? Share.critical : 1));
    const stuns = foe.hp > 0 && !foe.isStunned && this.#rolls('jiYun', one, foe);
    foe.isStunned ||= stuns;
    const state = stuns ? { ...STUNNED, targetId: foe.id } : undefined;
    // Heals by a share of the change that the hit records: at a rate of 0.3, a change of -1000
    // asks for 300.
    const { changeValue } = one.change(-hit.changeValue * this.#rate('xiXue', one, foe));
    return {
      ...attack,
      hpVO: one.hpVO,
      actions: [{ ...hit, state, damageType: isCritical ? Damage.critical : Damage.plain }],
      attackAction: +changeValue ? [{ targetId: one.id, type: LIFE_STEAL, changeValue, hpVO: one.hpVO }] : [],
    };
  }

  #heroTurn(one: Combatant): Hurt[] {
    // Sought anew, since the turn just before may have felled the foe or `one` himself.
    const foe = this.#foeOf(one);
    const skillId = one.fighter.heroSkill;
    return foe && skillId ? [{ ...this.#aid(one, foe, Share.hero), attackerId: one.heroId(), skillId }] : [];
  }

  /** What fights for somebody always hits, and brings nothing else about. */
  #aid(one: Combatant, foe: Combatant, share: number): Hurt {
    return { attackerId: one.id, actions: [foe.change(-this.#blow(one, foe, share))] };
  }

  /** His treasures take turns. They never kill: nobody falls at the start of a round. */
  #treasure(one: Combatant, foe: Combatant, round: number): Part<FabaoTriggerVO>[] {
    const { fabao = [] } = one.fighter;
    // Leaves at least 1 hit point: a blow of 800 against 500 left deals 499. Against 1 left it
    // comes to 0, and no entry is made.
    const damage = fabao.length && Math.min(this.#blow(one, foe, Share.treasure), foe.hp - 1);
    return damage ? [{ roleId: one.id, id: fabao[(round - 1) % fabao.length]!.id, tvo: foe.change(-damage) }] : [];
  }

  #blow(one: Combatant, foe: Combatant, share: number): number {
    // At least 1, since 0 against a `fangYu` of 0 would divide 0 by 0.
    const attack = Math.max(1, one.amountOf('gongJi'));
    const luck = 1 + SPREAD * (2 * this.#chance.next() - 1);
    // Attack and defence of 1000 each give 2.7 * 1000² / 2000 = 1350 for a full share, before luck
    // moves it by up to a tenth. The minimum of 1 lets each blow count, however strong the
    // defence.
    return Math.max(1, (FORCE * share * luck * attack ** 2) / (attack + foe.amountOf('fangYu')));
  }

  /**
   * What the rate exceeds the other's resistance by, as a fraction from 0 to 0.8. It serves as
   * odds, and for `xiXue` as the share healed.
   */
  #rate(key: keyof typeof RESISTANCES, one: Combatant, foe: Combatant): number {
    return Math.max(0, Math.min(BEST_ODDS, (one.amountOf(key) - foe.amountOf(RESISTANCES[key])) / WHOLE));
  }

  #rolls(key: keyof typeof RESISTANCES, one: Combatant, foe: Combatant): boolean {
    return this.#chance.hits(this.#rate(key, one, foe));
  }
}
