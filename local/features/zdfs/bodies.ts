import { bagOf } from '#local/Bag';
import { Chance } from '#local/Chance';
import { madeUpPieces, outfitOf } from '#local/outfits';
import type { Player } from '#local/Player';
import { type Attributes, attributeList, powerOf } from '#local/power';
import { measure } from '#local/strength';
import type { Part, ZdfsRoleVO } from '#proto';

/** It is dressed from the beginning, the yang body is bare. */
const YIN = 2;
const CLOTHES = [0, 1_023_000, 1_022_000];

const looksOf = ({ store }: Player) => store.part('bodyLooks', () => new Map<number, Player['role']['logo']>());

/** Returns the attributes that the role has with that body. */
export function activate(player: Player, type: number): Attributes {
  const { role } = player;
  const looks = looksOf(player).set(role.fsId, role.logo);
  role.fsId = type;
  role.logo = looks.get(type) ?? { userId: role.userId, clothesId: CLOTHES[type] };
  return measure(player);
}

/** What the world would tell of the role if that body were active. */
export function bodyOf(player: Player, type: number): Part<ZdfsRoleVO> {
  const { fsId, stageVO: stage } = player.role;
  const attributes = activate(player, type);
  const outfit = outfitOf(player, player.role);
  activate(player, fsId);
  return { ...outfit, type, stage, power: `${powerOf(attributes)}`, attr: attributeList(attributes) };
}

/** The other bodies come with the first choice of a path. */
export function awaken(player: Player): void {
  bagOf(player).dress(YIN, madeUpPieces(player, player.role, new Chance('yin')));
}
