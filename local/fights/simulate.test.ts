/*
 * Checks `simulate` by reading what it returns: how long equals last, whether the recorded changes
 * of hit points agree with the totals beside them, who strikes first, and whether each rate leaves
 * its mark. The battles go through `fight`, which fills in a plan of 'a' against 'b' with seed 1,
 * so a test names just what it varies. All seeds are fixed, so a failure comes back on the next
 * run.
 */
import { expect, test } from 'vitest';
import type { HPVO, Part } from '#proto';
import { type Attributes, attributesWorth } from '../power';
import { wholeProtocol } from '../protocol';
import type { Fighter } from './fighters';
import { type BattlePlan, simulate } from './simulate';

const protocol = wholeProtocol();
const POWER = 48_000;
const SEEDS = Array.from({ length: 200 }, (_, seed) => seed);
const GEAR = { plist: [{ templateId: 101 }], heroSkill: 5001, fabao: [{ id: 101, level: 1 }], anqi: [1101] };
const RATES = { jiYun: 3000, baoJi: 3000, lianJi: 3000, shanBi: 3000, fanJi: 3000, xiXue: 3000 };

function fighter(id: string, more: Attributes = {}, power = POWER): Fighter {
  return { id, attributes: { ...attributesWorth(power), ...more }, skills: [1011] };
}

const fight = (plan: Partial<BattlePlan>) =>
  simulate({ attackers: fighter('a'), targets: fighter('b'), rounds: 15, seed: 1, ...plan }, protocol);

test.each([
  ['bare', {}],
  ['with all gear', GEAR],
])('equals, %s, need four to eight rounds', (_, gear) => {
  const sides = { attackers: { ...fighter('a'), ...gear }, targets: { ...fighter('b'), ...gear } };
  const lengths = SEEDS.map(seed => fight({ ...sides, seed }).record.voList!.length);
  expect(Math.min(...lengths)).toBeGreaterThanOrEqual(4);
  expect(Math.max(...lengths)).toBeLessThanOrEqual(8);
});

test('hit points add up through every kind of blow, nobody fallen strikes, and a seed repeats its battle', () => {
  const attackers = { ...fighter('a', RATES, 2 * POWER), ...GEAR };
  const wave = [fighter('c', RATES), { ...fighter('d', RATES), ...GEAR }];
  const targets = [{ ...fighter('b', RATES), hp: 5000 }, wave];
  for (const seed of SEEDS) {
    const { record, attackerHp, targetHp, isWin } = fight({ attackers, targets, seed });
    const hp: Record<string, number> = { a: 120_000, b: 5000, c: 60_000, d: 60_000 };
    // Keeps its own tally by id and compares it after each change, so a blow that is missing or
    // out of order shows at once.
    const follow = (id = '', change = '', after?: Part<HPVO>) => {
      hp[id]! += Number(change);
      expect(`${hp[id]}`).toBe(after?.hp?.value);
    };
    for (const { aqList, fbTrigger, hurtList } of record.voList!) {
      const triggers = fbTrigger!.map(({ roleId, tvo }) => ({ attackerId: roleId, actions: [tvo!], attackAction: [] }));
      // The lists must be replayed in the order in which a round works them out. Triggers name
      // their owner `roleId`, so they are first brought into the shape of the others.
      for (const { attackerId, actions = [], attackAction = [] } of [...aqList!, ...triggers, ...hurtList!]) {
        // Just the first letter counts, so a hero's blow is put down to his owner. This needs ids
        // of one letter.
        expect(hp[attackerId![0]!]).toBeGreaterThan(0);
        for (const hit of actions) follow(hit.targetId, hit.changeValue, hit.hp);
        for (const steal of attackAction) follow(steal.targetId, steal.changeValue, steal.hpVO);
      }
    }
    expect([attackerHp, targetHp, isWin]).toEqual([hp.a, hp.b! + hp.c! + hp.d!, !targetHp]);
    const [first, ...later] = record.targets!.map(({ round }) => round!);
    expect(later.every(round => round > first!)).toBe(true);
    expect(fight({ attackers, targets, seed }).record).toEqual(record);
  }
});

test('the quicker strikes first, and at the round limit the attacker has lost', () => {
  // With `gongJi` 1 the blows of 'b' are worth the least, 1, so 'a' lives through both rounds.
  const { record, isWin, damage, targetHp } = fight({ targets: fighter('b', { minJie: 9999, gongJi: 1 }), rounds: 2 });
  expect(record.voList!.flatMap(({ hurtList }) => hurtList!.map(hurt => hurt.attackerId)).join('')).toBe('baba');
  expect([isWin, damage + targetHp]).toEqual([false, 60_000]);
});

test.each([
  ['jiYun', 'kJiYun', '"addStateList":[1]'],
  ['baoJi', 'kBaoJi', '"damageType":1'],
  ['lianJi', 'kLianJi', '"attackType":1'],
  ['shanBi', 'kShanBi', '"damageType":-1'],
  ['fanJi', 'kFanJi', '"attackType":2'],
  ['xiXue', 'kXiXue', '"type":4'],
])('%s shows in the record, unless %s is as high', (rate, resistance, mark) => {
  // At 7000 against 7000 the difference is 0, and so are the odds.
  const against = (amount: number) =>
    JSON.stringify(
      fight({ attackers: fighter('a', { [rate]: 7000 }), targets: fighter('b', { [resistance]: amount }) }),
    );
  expect([against(0).includes(mark), against(7000).includes(mark)]).toEqual([true, false]);
});
