/*
 * Checks what two features may both claim, first with `checkClashes` on small pairs, then through
 * the start of a whole world. The case names double as the words expected in the message.
 */
import { expect, test } from 'vitest';
import { checkClashes } from './clashes';
import type { Feature } from './Feature';
import { startWorld } from './server';

/**
 * Without `keys` the check falls back to `id`; an empty list says that no column is a key.
 */
const rows = (table: string, row: object, keys?: string[]): Feature => ({
  tables: { [table]: [row] },
  keys: keys && { [table]: keys },
});
const twice = (feature: Feature) => [feature, feature] as const;

// In the case of "up" only the first feature names `lev`, yet it holds for the second too, because
// the keys of all features are merged.
test.each<[string, Feature, Feature]>([
  ['the answer to Idle_S', ...twice({ answers: { Idle_S() {} } })],
  ['the file a.xml', ...twice({ files: { 'a.xml': () => '' } })],
  ['the situation late', ...twice({ situations: { late: { about: '' } } })],
  ['the mission type 2', ...twice({ missionTypes: { 2: () => [] } })],
  ['the text 5', { texts: { 5: '是' } }, { texts: { 5: '否' } }],
  ['the row with id 1 of "pet"', rows('pet', { id: 1, a: 1 }), rows('pet', { id: 1, a: 2 })],
  ['the row with lev 1 of "up"', rows('up', { id: 1, lev: 1 }, ['lev']), rows('up', { id: 2, lev: 1 })],
  ['the item with id 1', rows('gift', { id: 1, name: 'a' }), rows('equip', { id: 1, name: 'b' })],
])('two features may not both have %s', (what, one, other) => {
  // `toThrow` looks for a part of the message, so a hint may follow these words.
  expect(() => checkClashes({ one, other })).toThrow(`"one" and "other" both have ${what}`);
});

test.each<[string, Feature, Feature]>([
  ['the same words', ...twice({ texts: { 5: '是' } })],
  ['the same row', ...twice(rows('pet', { id: 1 }))],
  ['an id that is no key', rows('drop', { id: 1, a: 1 }, []), rows('drop', { id: 1, a: 2 })],
])('they may share %s', (_, one, other) => {
  expect(() => checkClashes({ one, other })).not.toThrow();
});

test('a clash, or a red point whose parent nobody has, stops the start', async () => {
  const start = (trial: Feature) => startWorld({ features: { trial } });
  // The world brings "login" along itself, so a single trial feature is enough for a clash.
  await expect(start({ answers: { Idle_S() {} } })).rejects.toThrow('"login" and "trial"');
  await expect(start({ redPoints: { nodes: [{ id: 'a', parent: 'b' }] } })).rejects.toThrow('red point b');
});
