import { catalogText, notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { StatusType } from '#data/skills/StatusType';
import { PkStatus, PkType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MonsterKind } from '#tables/MonsterKind';
import { LayerManager } from '#ui/layers/LayerManager';

/** What the rules ask of an actor. */
export interface Judged {
  readonly liveVO?: LiveThingVO | undefined;
  readonly liveType?: number;
  readonly isMyPlayer?: boolean;
  readonly isBoss?: boolean;
}

/** What they ask of a skill that is played, and of one of its effects. */
interface Play {
  readonly caster?: Judged | undefined;
  readonly scene?: object | undefined;
  readonly lasts?: boolean;
}
interface Effect {
  readonly effectID: string;
  readonly showBoss: number;
}

type Test = (attacker: LiveThingVO, target: LiveThingVO) => boolean;

const { MONTYPE, PLAYERTYPE, PET, isCanAttackType } = LiveThingType;
const NOT_AT_WAR = 8061946;
const OUTLAWS: readonly number[] = [PkStatus.PK_STATUS_YELLOW, PkStatus.PK_STATUS_RED];

const isOwned = (thing: LiveThingVO) => !!thing.owner && thing.owner === GameData.roleUUID;
const isUntouchable = (thing: LiveThingVO) => StatusType.isAddStatusType(thing.UUID, StatusType.noHitTypes) > 0;
const isCountryman = (monster: LiveThingVO, of: LiveThingVO) =>
  !!monster.countryId && monster.countryId === of.countryId;
const isOfOwnCamp = ({ camp }: LiveThingVO) =>
  GameData.roleVO.pkType === PkType.PK_CAMP && camp === GameData.roleVO.camp;
const recordOf = (one: Judged | LiveThingVO | undefined) => (one instanceof LiveThingVO ? one : one?.liveVO);

/** Who may attack whom, who is a friend, and which effects stay unseen. */
export class PkRule {
  static readonly isPkPeaceCanAttack: Test = (_, target) => target.mType === MONTYPE;
  static readonly isPkAllCanAttack: Test = () => true;
  static readonly isPkTeamCanAttack: Test = (attacker, target) => target.teamId !== attacker.teamId;
  static readonly isPkCorpsCanAttack: Test = (attacker, target) => target.corpsId !== attacker.corpsId;
  static readonly isPkCampCanAttack: Test = (attacker, target) => target.camp !== attacker.camp;
  static readonly isPkCountryCanAttack: Test = (attacker, target) => target.countryId !== attacker.countryId;
  static readonly isPkServerCanAttack: Test = (attacker, target) =>
    target.getAttribute('serverUniqueId') !== attacker.getAttribute('serverUniqueId');
  /** A hero is as good or bad as its owner. */
  static readonly isPkEvilCanAttack: Test = (_, target) => {
    const player = target.mType === PET && target.owner ? GameData.fightSceneVO.playerDic.get(target.owner) : target;
    return player?.mType === PLAYERTYPE && OUTLAWS.includes(player.pkStatus);
  };

  /** Which players and heroes may be attacked in each PK mode. In the other modes none may, and none is a friend. */
  static readonly pkTypeFilterFuns: Readonly<Record<number, Test | undefined>> = {
    [PkType.PK_PEACE]: this.isPkPeaceCanAttack,
    [PkType.PK_ALL]: this.isPkAllCanAttack,
    [PkType.PK_TEAM]: this.isPkTeamCanAttack,
    [PkType.PK_CORPS]: this.isPkCorpsCanAttack,
    [PkType.PK_CAMP]: this.isPkCampCanAttack,
    [PkType.PK_EVIL]: this.isPkEvilCanAttack,
    [PkType.PK_SERVER]: this.isPkServerCanAttack,
  };

  static isCanAttack(attacker: LiveThingVO | undefined, target: LiveThingVO | undefined): boolean {
    if (!attacker || !target || target === attacker || target.hp <= 0) return false;
    if (!isCanAttackType.has(target.mType) || isOwned(target)) return false;
    if (target.mType === MONTYPE) return !isOfOwnCamp(target) && !isCountryman(target, attacker);
    return PkRule.#modeAllows(attacker, target);
  }

  /** The actor, when the own role may attack it. With `notify` the player is told of a country that is not at war. */
  static canAttackMouseTarget<Actor extends Judged>(actor: Actor | undefined, notify = false): Actor | undefined {
    const target = actor?.liveVO;
    if (!target || target.hp <= 0 || actor.isMyPlayer || !isCanAttackType.has(target.mType)) return undefined;
    if (target.mType !== MONTYPE) return PkRule.#modeAllows(GameData.roleVO, target) ? actor : undefined;
    return actor.liveType && !isOfOwnCamp(target) && PkRule.#isOfEnemyCountry(target, notify) ? actor : undefined;
  }

  static checkTargetIsFriend(one: Judged | LiveThingVO | undefined): boolean {
    const target = recordOf(one);
    if (!target || !isCanAttackType.has(target.mType)) return false;
    if (target.mType === MONTYPE) return isOwned(target) || isOfOwnCamp(target);
    const { roleVO } = GameData;
    return target.isOwn || isOwned(target) || PkRule.pkTypeFilterFuns[roleVO.pkType]?.(roleVO, target) === false;
  }

  /** Not the own role, but the monsters of its country too. */
  static checkTargetIsOtherFriend(one: Judged | LiveThingVO | undefined): boolean {
    const target = recordOf(one);
    if (!target || target.isOwn) return false;
    return PkRule.checkTargetIsFriend(target) || (target.mType === MONTYPE && isCountryman(target, GameData.roleVO));
  }

  /** Whether an effect of a play is left out. Only the main scene leaves any out: while it is covered, all but what lasts. */
  static isHideEffectChk({ caster, scene, lasts }: Play, effect?: Effect, target?: Judged): boolean {
    if (!caster || !scene || scene !== LayerManager.scene) return false;
    if (!lasts && (GlobalFlags.isTurnFight || GlobalFlags.hasBigPanel)) return true;
    if (effect && (effect.effectID === '0' || (effect.showBoss && !target?.isBoss))) return true;
    return caster.liveVO?.mType === MONTYPE && !!target?.liveVO?.isOwn;
  }

  static canTransmit(first: number, second: number, third: number): boolean {
    return third < 0 || third === first || second === first;
  }

  static #modeAllows(attacker: LiveThingVO, target: LiveThingVO): boolean {
    return !isUntouchable(target) && !!PkRule.pkTypeFilterFuns[attacker.pkType]?.(attacker, target);
  }

  /** Monsters without a country and escort carts are everybody's enemies. */
  static #isOfEnemyCountry({ countryId, monsterType }: LiveThingVO, notify: boolean): boolean {
    if (!countryId || monsterType === MonsterKind.BIAOCHE) return true;
    const isEnemy = GameData.declareWarCountry?.includes(countryId);
    if (isEnemy === false && notify) notice1(catalogText(NOT_AT_WAR));
    return isEnemy ?? countryId !== GameData.roleVO.countryId;
  }
}
