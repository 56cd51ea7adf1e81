import type { ClothSoulOpen_C, Part, RegularActivity_VO, RegularActivityOpen_S, TurnbaseFight_S } from '#proto';
import type { Answers } from './Feature';
import type { FightPlan } from './fights/startFight';
import type { Given } from './goods';
import type { Player } from './Player';

type LookRequest = 'ClothSoulAction_S' | 'ClothSoulUpLev_S' | 'ClothSoulGet_S' | 'ClothSoulGetAttr_S';

/**
 * Requests that many features share have one owner, who looks the kind up in a table that the features fill. This is
 * what an entry of each table is.
 */
export interface Kinds {
  /** By function id, for `RegularActivityOpen_S`: the activities that run. */
  activities: (player: Player, request: RegularActivityOpen_S) => readonly Part<RegularActivity_VO>[];
  /** By function id, for both fight requests: refuses, or takes the cost and tells who is to be fought. */
  fights: (player: Player, request: TurnbaseFight_S) => FightPlan;
  /** By function id, for `FunctionData_S`: the type of the hub that has the entry, and what the entry shows. */
  hubCounters: { hub: number; data(player: Player): readonly (string | number)[] };
  /** By type, for the `ClothSoul` requests: its share of the list of all looks, and its answers. */
  looks: { owned(player: Player): Part<ClothSoulOpen_C> } & Pick<Answers, LookRequest>;
  /** By mission type, for `MissionTypeDelivery_S`: hands in all that is done, and returns what was granted. */
  missionTypes: (player: Player) => readonly Given[];
}

export type KindTables = { [Table in keyof Kinds]?: Readonly<Record<number, Kinds[Table]>> };

/** What the number of each table's entries is. */
export const KIND_NAMES: Readonly<Record<keyof Kinds, string>> = {
  activities: 'activity list',
  fights: 'fight',
  hubCounters: 'hub counter',
  looks: 'type of look',
  missionTypes: 'mission type',
};
