import { numberPairsOf, numbersOf } from '#core/resources/rows';
import { HOUR } from '#local/Clock';
import { type Given, listOf } from '#local/goods';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { WHOLE } from '#local/power';
import { kCMiner, kCProduce } from './mines';

/** The miner at work, since when, and what has been gathered before. He goes home at midnight. */
export const shiftOf = (player: Player) =>
  player.store.part('mineShift', () => ({ minerId: 0, since: 0, gathered: new Map<number, number>() }));

/** Adds what has been dug up to a moment. Fractions are kept for later. */
export function gather(player: Player, mineId: number, until = player.clock.now): Map<number, number> {
  const shift = shiftOf(player);
  const factors = numberPairsOf(kCMiner[shift.minerId - 1]?.propUp);
  const hours = Math.max(0, until - shift.since) / HOUR;
  const { rew, randomRew, rewOddsShow } = kCProduce[mineId - 1]!;
  const add = (id: number, count: number) => shift.gathered.set(id, (shift.gathered.get(id) ?? 0) + count);
  for (const { templateId, count } of stacksOf(rew))
    add(templateId, (hours * count * (factors.get(templateId) ?? 0)) / WHOLE);
  // What may be found turns up as often as its odds in an hour promise.
  const odds = numbersOf(rewOddsShow);
  for (const [place, { templateId }] of stacksOf(randomRew).entries()) {
    add(templateId, shift.minerId && (hours * odds[place]!) / WHOLE);
  }
  shift.since = until;
  return shift.gathered;
}

export const wholeOf = (gathered: ReadonlyMap<number, number>): Given[] =>
  listOf([...gathered].map(([templateId, count]) => ({ templateId, count: Math.floor(count) })));
