import type { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import type { HPVO, Part, TurnbaseRoleVO, TurnbaseTargetVO } from '#proto';
import { RoleType } from '#tables/Enumerations';
import type { Fighter } from './fighters';

/** A fighter in the course of a battle. */
export class Combatant {
  readonly id: string;
  readonly hpMax: number;
  hp: number;
  isStunned = false;

  constructor(readonly fighter: Fighter) {
    this.id = fighter.id;
    this.hpMax = Math.max(1, this.amountOf('hpMax'));
    this.hp = Math.min(fighter.hp ?? this.hpMax, this.hpMax);
  }

  get hpVO(): Part<HPVO> {
    return { hp: { value: `${this.hp}`, valueLimit: `${this.hpMax}` } };
  }

  /** The ids of units are their owner's own: two players may have the same hero. */
  heroId(fightType = 0): string {
    return `${this.id}-hero${fightType}`;
  }

  amountOf(key: string): number {
    return this.fighter.attributes[key] ?? 0;
  }

  /** Changes his hit points as far as they go, and tells by how much. */
  change(amount: number): Part<TurnbaseTargetVO> & { changeValue: string } {
    const before = this.hp;
    this.hp = Math.max(0, Math.min(this.hpMax, before + Math.round(amount)));
    return { targetId: this.id, changeValue: `${this.hp - before}`, hp: this.hpVO };
  }

  /** His record, for entering a battle as he is now. */
  entry(protocol: ProtocolLibrary, round: number, pos: number): Part<TurnbaseRoleVO> {
    const { id, hpVO } = this;
    const { monster, user, plist = [], fabao, anqi } = this.fighter;
    const data = monster
      ? protocol.message('MonsterVO').encode({ ...monster, id, hp: hpVO.hp })
      : protocol.message('UserVO').encode({ ...user, userId: id, hp: hpVO });
    const heroes = plist.map(hero => ({ ...hero, id: this.heroId(hero.fightType), fightType: hero.fightType ?? 0 }));
    return { type: monster ? RoleType.monster : RoleType.user, round, pos, data, plist: heroes, fabao, anqi };
  }
}
