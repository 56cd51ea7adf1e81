/*
 * Runs LongData over a made-up world and checks both of its ways: table rows through tables() and
 * sent values through answer(). Each kind of stretch must lengthen reward lists, Han texts and
 * names, and leave alone what merely looks like a reward.
 */
import { expect, test } from 'vitest';
import type { GameServer } from './GameServer';
import { LongData } from './longData';

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index);
/**
 * Twelve keys of each kind exceed the ten entries of the longest stretch, so a list can be filled
 * without naming a key twice.
 */
const rows: Record<string, object[]> = {
  roleDefinition: upTo(12).map(index => ({ id: `power${index}` })),
  consumables: upTo(12).map(index => ({ id: 230100 + index })),
};
const game = { rows: (table: string) => rows[table] ?? [] } as unknown as GameServer;

const entriesOf = (list: unknown) => String(list).split('|');

test.each([
  ['many', 10, 'power3,60', '230105,2', 3],
  ['large', 7, 'power3,123456789', '230105,987654', 4],
])('"%s" makes lists, amounts and texts longer', (name, entries, attribute, reward, repeats) => {
  const longData = new LongData(name, game);
  const sample = { id: 1, attr: 'power3,60', reward: '230105,2', cost: '230105,2', desc: '提升所有伙伴的攻击' };
  const [row] = longData.tables({ sample: [sample] }).sample as [typeof sample];
  const { id, cost, desc } = row;
  // The cost is written like a reward, but its column name matches no reward word, so it stays as
  // it was.
  expect({ id, cost, desc }).toEqual({ id: 1, cost: sample.cost, desc: sample.desc.repeat(repeats) });
  for (const [list, first] of [
    [row.attr, attribute],
    [row.reward, reward],
  ]) {
    expect(entriesOf(list)[0]).toBe(first);
    expect(new Set(entriesOf(list).map(entry => entry.split(',')[0])).size).toBe(entries);
  }
  const answer = {
    rewards: [{ templateId: 230105, count: 2 }],
    props: [{ templateId: 230105, count: 2 }],
    userName: '云中客',
  };
  const { rewards, props, userName } = longData.answer(answer);
  expect([rewards.length, `230105,${rewards[0]!.count}`, props]).toEqual([entries, reward, answer.props]);
  // Three characters are repeated and then cut at nine.
  expect(userName).toHaveLength(9);
});

test('an unknown kind names those that there are', () => {
  expect(() => new LongData('huge', game)).toThrow('many and large');
});
