import type { MessageName, Messages, Part } from '#proto';
import type { Given, Goods } from '../goods';
import type { Player } from '../Player';
import { scaled } from '../power';
import { type Fighter, personFighter } from './fighters';
import { type BattleOutcome, simulate } from './simulate';
import type { Side } from './Team';

type ResultName = Extract<MessageName, `${string}ResultVO`>;

/** A mode's own record of a fight, with the name of its message. */
export type ResultRecord = { [Name in ResultName]: readonly [Name, Part<Messages[Name]>] }[ResultName];

export interface Pairing {
  readonly opponents: Side;
  /** Default: the role. */
  readonly own?: Side;
}

export interface FightOutcome {
  /** Whether most battles were won, or as the plan says. */
  readonly isWin: boolean;
  /** Dealt to the opponents, in all battles. */
  readonly damage: number;
  readonly battles: readonly BattleOutcome[];
}

export interface Settlement {
  /** The world grants them. */
  readonly rewards?: Goods;
  /** The result shows them, but they are claimed elsewhere. */
  readonly promised?: readonly Given[];
  readonly attacker?: ResultRecord;
  readonly target?: ResultRecord;
}

/** A fight as its mode wants it: one battle, or several. */
export type FightPlan = (Pairing | { readonly battles: readonly Pairing[] }) & {
  /** Default: 15. The client shows the limit of its own table, so take the same. */
  readonly rounds?: number;
  readonly mapId?: number;
  /** Against an opponent that nobody can beat. */
  readonly anyDamageWins?: boolean;
  /** Changes what the fight has changed. */
  settle?(outcome: FightOutcome): Settlement | undefined;
};

const USUAL_ROUNDS = 15;
const SEEDS = 2 ** 30;

/** How many times as hard as his attributes say the role's side fights. Situations change it. */
export const handicapOf = (player: Player) => player.store.part('handicap', () => ({ factor: 1 }));

function handicapped(side: Side, factor: number): Side {
  const change = (one: Fighter) => ({ ...one, attributes: scaled(one.attributes, () => factor) });
  return 'id' in side ? change(side) : side.map(wave => [wave].flat().map(change));
}

/** Fights, settles and sends it all to the client, which plays it whoever has asked for it. */
export function startFight(player: Player, functionId: number, plan: FightPlan): FightOutcome {
  const { rounds = USUAL_ROUNDS, mapId, anyDamageWins } = plan;
  const { protocol } = player.server;
  const battles = ('battles' in plan ? plan.battles : [plan]).map(({ own = personFighter(player), opponents }) => {
    const attackers = handicapped(own, handicapOf(player).factor);
    return simulate({ attackers, targets: opponents, rounds, mapId, seed: player.chance.between(1, SEEDS) }, protocol);
  });
  const damage = battles.reduce((sum, battle) => sum + battle.damage, 0);
  const beaten = battles.filter(battle => battle.isWin).length;
  const isWin = anyDamageWins ? damage > 0 : beaten > battles.length / 2;
  const outcome = { isWin, battles, damage };
  for (const deed of isWin ? (['fought', 'won'] as const) : (['fought'] as const)) {
    player.deeds.add(deed);
    player.deeds.add(`${deed}.${functionId}`);
  }

  const { rewards = [], promised = [], attacker, target } = plan.settle?.(outcome) ?? {};
  const encode = (record?: ResultRecord) => record && protocol.message(record[0]).encode(record[1]);
  player.send('TurnbaseMultiFight_C', {
    isWin: Number(isWin),
    voList: battles.map(({ record }) => record),
    rewards: {
      functionId,
      rewards: [...player.grant(rewards), ...promised],
      attackerResData: encode(attacker),
      targetResData: encode(target),
    },
  });
  return outcome;
}
