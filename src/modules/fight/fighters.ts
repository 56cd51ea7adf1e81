import { CommandMap } from '#core/net/CommandMap';
import { ConvertUtil } from '#core/text/ConvertUtil';
import type { Messages, MonsterVO, Part, TurnbaseBattleVO, TurnbaseMultiFight_C, TurnbaseRoleVO, UserVO } from '#proto';
import { RoleType } from '#tables/Enumerations';

type Bearing = Omit<TurnbaseRoleVO, 'type' | 'data'>;

/** Somebody in a battle, with his record decoded. */
export type Fighter = Bearing &
  ({ type: typeof RoleType.user; data: UserVO } | { type: typeof RoleType.monster; data: MonsterVO });

/** A fighter as the server sends him, or as a file has him: with a word for his type, and base64 or a plain record. */
type StoredFighter = Part<Bearing> & { readonly type?: number | string; readonly data?: object | string };

type Sides<One> = { readonly attackers?: readonly One[]; readonly targets?: readonly One[] };

/** A fight to play. With `isVideo` it is a recording: it plays at the plain speed and has no result. */
export type RecordedFight = Part<Omit<TurnbaseMultiFight_C, 'voList'>> & {
  readonly voList?: readonly (Part<Omit<TurnbaseBattleVO, 'attackers' | 'targets'>> & Sides<StoredFighter>)[];
  readonly isVideo?: number;
};

export type Battle = Omit<TurnbaseBattleVO, 'attackers' | 'targets'> & Required<Sides<Fighter>>;

export type Fight = Omit<TurnbaseMultiFight_C, 'voList'> & { voList: Battle[]; isVideo?: number };

export const idOf = (fighter: Fighter) => (fighter.type === RoleType.user ? fighter.data.userId : fighter.data.id);

/** The player who leads a side, if one does. */
export const leadingUser = ([first]: readonly Fighter[] = []) =>
  first?.type === RoleType.user ? first.data : undefined;

function recordOf<Name extends 'UserVO' | 'MonsterVO'>(name: Name, data: object | string): Messages[Name] {
  const type = CommandMap.getProtoClass(name)!;
  if (typeof data === 'string') return type.decode(Uint8Array.from(ConvertUtil.atob(data), char => char.charCodeAt(0)));
  return data instanceof Uint8Array ? type.decode(data) : type.create(data as Part<Messages[Name]>);
}

function decoded(role: TurnbaseRoleVO): Fighter | undefined {
  const { type, data = {} } = role as StoredFighter;
  if (type === RoleType.user || type === 'user') {
    return Object.assign(role as Bearing, { type: RoleType.user, data: recordOf('UserVO', data) });
  }
  if (type !== RoleType.monster && type !== 'monster') return undefined;
  return Object.assign(role as Bearing, { type: RoleType.monster, data: recordOf('MonsterVO', data) });
}

/** Decodes the records of fighters, and tells their heroes whose they are. Who is neither user nor monster is left out. */
function transUserVOs(roles: readonly TurnbaseRoleVO[]): Fighter[] {
  const fighters = roles.flatMap(role => decoded(role) ?? []);
  for (const fighter of fighters) for (const hero of fighter.plist) hero.userId = idOf(fighter);
  return fighters;
}

/** A whole copy with all records decoded. Playing changes it, and leaves the original as it was. */
export function readFight(original: RecordedFight): Fight {
  const fight = CommandMap.getProtoClass('TurnbaseMultiFight_C')!.create(original as Part<TurnbaseMultiFight_C>);
  const voList = fight.voList.map(battle =>
    Object.assign(battle, { attackers: transUserVOs(battle.attackers), targets: transUserVOs(battle.targets) }),
  );
  return Object.assign(fight, { voList });
}
