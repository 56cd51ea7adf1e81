import type { OpenFunctionRow } from '#data/progress/openConditions';
import type { Goods } from '#local/goods';
import type {
  ClothSoulOpen_C,
  CopyMain_C,
  Part,
  RechargeArgs_S,
  RegularActivity_VO,
  RegularActivityOpen_S,
  TurnbaseFight_S,
} from '#proto';
import type { Answers } from './Feature';
import type { FightPlan } from './fights/startFight';
import type { Given } from './goods';
import type { ItemRow } from './itemRows';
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
  /** By `ADType`. What `grant` sends arrives before `AD_END_C`. */
  ads: { mayWatch(player: Player): boolean; grant(player: Player): void };
  /**
   * By function id, for `MallBuyNum_S`. `add` gives attempts that have been paid for, and returns the new total. How many
   * a day may be bought, and for how many diamonds each, tells `terms`, else the function's row of "buyNum".
   */
  attempts: { terms?(player: Player): { num: number; price: number }; add(player: Player, count: number): number };
  /** By function id, for `CopyMain_S` and `CopyReward_S`. `claim` refuses, or notes the claim and returns the gift. */
  copies: { state(player: Player): Part<CopyMain_C>; claim(player: Player, id: number): Goods };
  /** By function id, for `FunctionData_S`: the type of the hub that has the entry, and what the entry shows. */
  hubCounters: { hub: number; data(player: Player): readonly (string | number)[] };
  /** By type, for the `ClothSoul` requests: its share of the list of all looks, and its answers. */
  looks: { owned(player: Player): Part<ClothSoulOpen_C> } & Pick<Answers, LookRequest>;
  /** By shop label, for `MallLabel_S`: what the role has earned in the running contest. It unlocks goods. */
  mallEarnings: (player: Player) => number;
  /** By mission type, for `MissionTypeDelivery_S`: hands in all that is done, and returns what was granted. */
  missionTypes: (player: Player) => readonly Given[];
  /**
   * By `RechargeType`. `price` is in yuan, 0 for free; it refuses what is not on sale, and changes nothing. `grant` hands
   * over what has been paid for. If it returns a number, that is the `xy` of `RechargeSuccess_C`.
   */
  offers: {
    price(player: Player, request: RechargeArgs_S): number;
    grant(player: Player, request: RechargeArgs_S): unknown;
  };
  /** By the `type` of a piece of equipment: grants what one leaves when it is taken apart, and returns what is listed. */
  salvage: (player: Player, row: ItemRow) => Given[];
  /** By the `type` of a consumable: what using one up from the bag does. */
  uses: (player: Player) => unknown;
  /** By the `type` of a row of "openFunction": whether the role has met it. */
  openConditions: (player: Player, row: OpenFunctionRow) => boolean;
}

export type KindTables = { [Table in keyof Kinds]?: Readonly<Record<number, Kinds[Table]>> };

/** What the number of each table's entries is. */
export const KIND_NAMES: Readonly<Record<keyof Kinds, string>> = {
  activities: 'activity list',
  fights: 'fight',
  ads: 'ad type',
  attempts: 'attempts of function',
  copies: 'copy',
  hubCounters: 'hub counter',
  looks: 'type of look',
  mallEarnings: 'earnings of shop',
  missionTypes: 'mission type',
  offers: 'recharge type',
  salvage: 'salvage of equipment type',
  uses: 'use of consumable type',
  openConditions: 'type of open condition',
};
