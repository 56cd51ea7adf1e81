/*
 * Flattens the client's state and the world's into two records with the same keys and compares
 * them key by key. A reply still under way would show as a difference, so Monkey calls this only
 * while the network is quiet.
 */
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { reportMistake } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { bagOf } from '../Bag';
import type { Player } from '../Player';

type Holdings = Record<string, number | undefined>;

const FIGURES = ['level', 'exp', 'qx', 'power', 'stage'] as const;
/**
 * The name reads the client's role, the id the world's bag.
 */
const CURRENCIES = [
  ['coins', ClientConst.COIN],
  ['diamonds', ClientConst.DIAMOND_BIND],
  ['diamondFill', ClientConst.DIAMOND],
  ['honor', ClientConst.HORNOR],
  ['contribution', ClientConst.CONTRIBUTION],
] as const;

/**
 * The stack's id is in the key, so one stack of 5 differs from stacks of 3 and 2.
 */
const stacks = (all: Iterable<{ id: number; tempId: number; num: number }>) =>
  [...all].map(({ id, tempId, num }) => [`item ${tempId} (stack ${id})`, num]);

function ofClient(): Holdings {
  return Object.fromEntries([
    ...FIGURES.map(name => [name, GameData.roleVO[name]]),
    ...CURRENCIES.map(([name]) => [name, GameData.roleVO[name]]),
    ...stacks(BagData.getInstance()._bagDic.values()),
  ]);
}

function ofWorld(player: Player): Holdings {
  const bag = bagOf(player);
  return Object.fromEntries([
    ...FIGURES.map(name => [name, player.role[name]]),
    ...CURRENCIES.map(([name, id]) => [name, bag.balanceOf(id)]),
    ...stacks(bag.stacks),
  ]);
}

/** Reports where figures, balances and bag of the client are not the world's. */
export function checkHoldings(player: Player): void {
  const [client, world] = [ofClient(), ofWorld(player)];
  // Keys of both sides, so that a stack which only one of them has is compared too.
  for (const name of Object.keys({ ...client, ...world })) {
    // Missing counts as zero: an empty stack on one side alone passes, one of 3 is reported.
    if ((client[name] ?? 0) !== (world[name] ?? 0)) reportMistake(`Client and world differ on ${name}.`);
  }
}
