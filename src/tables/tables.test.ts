/*
 * Guards the shared tables against slips that compile without complaint: a value given to two
 * names, entries that went missing, a number that leads to the wrong command name. The other tests
 * cover message types, the resetting of shared flags and the check for the QQ host. Some of them
 * write to module-wide objects and to `globalThis`, so a hook cleans up after each test and none
 * depends on what ran before it.
 */
import { afterEach, expect, expectTypeOf, test } from 'vitest';
import type { Command } from '#proto';
import { ClientConst } from './ClientConst';
import { Cmd, commandNames } from './Cmd';
import { FunctionConst } from './FunctionConst';
import { FunctionUIConst } from './FunctionUIConst';
import { GlobalFlags } from './GlobalFlags';
import { ModuleCommand } from './ModuleCommand';
import { PlatformConst } from './PlatformConst';
import { RedID } from './RedID';
import { TableNames } from './TableNames';

afterEach(() => {
  GlobalFlags.reset();
  ClientConst.reset();
  // Deleting also works when the property was never set, so this can run after tests that leave it
  // alone.
  Reflect.deleteProperty(globalThis, 'qqAppPlatform');
});

/** Commands of the server's whose number a later one took over, and six of the seven records without a number. */
const REPLACED = [
  ...[0, 0, 0, 0, 0, 0, 55, 56, 310, 1601, 1602, 1603, 1604, 2701, 2702, 2704, 2705, 2706, 2707],
  ...[3003, 3004, 3005, 3006, 8634, 50100, 50101],
];

// Each row holds a title, the table, the least number of entries and the values that repeat on
// purpose. A value is listed once for each name beyond its first.
test.each<[string, object, number, (string | number)[]]>([
  ['ModuleCommand', ModuleCommand, 794, []],
  ['TableNames', TableNames, 427, ['corpsFightMap', 'corpsFightShow', 'corpsPersonalReward', 'gemSuit']],
  ['Cmd', Cmd, 1998, REPLACED],
  ['FunctionConst', FunctionConst, 294, [70223]],
  ['FunctionUIConst', FunctionUIConst, 512, []],
  ['RedID', RedID, 574, []],
])('%s gives no value to two names but on purpose, and has lost none', (_, members, least, shared) => {
  const values: unknown[] = Object.values(members);
  // Keeps each occurrence after the first: 5, 7, 5, 5 leaves 5, 5. Both sides are sorted by the
  // same default text order, so only the contents count.
  expect(values.filter((value, index) => values.indexOf(value) < index).sort()).toEqual([...shared].sort());
  // A lower bound, so new names need no change here.
  expect(values.length).toBeGreaterThanOrEqual(least);
});

test('one registry can hold functions and windows: only 12 is both', () => {
  const functions = new Set(Object.values(FunctionConst));
  expect(Object.values(FunctionUIConst).filter(id => functions.has(id))).toEqual([12]);
});

// Where several names share a number, a lookup can give back just one. The rows fix which, for
// each number in `REPLACED` and for 98.
test.each([
  [0, 'SkillEso'],
  [55, 'MsgKFUserLeave_S'],
  [56, 'MsgKFUserBack_C'],
  [98, 'Login_S'],
  [310, 'BuffInfo_C'],
  [1601, 'PetMain_S'],
  [1602, 'PetMain_C'],
  [1603, 'PetLevelUp_S'],
  [1604, 'PetLevelUp_C'],
  [2701, 'GuildTreasureShopMain_S'],
  [2702, 'GuildTreasureShopMain_C'],
  [2704, 'GuildTreasureShopBargain_C'],
  [2705, 'GuildTreasureShopBuy_S'],
  [2706, 'GuildTreasureShopBuy_C'],
  [2707, 'GuildTreasureShopClose_S'],
  [3003, 'RealmBattleRefresh_C'],
  [3004, 'RealmBattleRefreshNum_C'],
  [3005, 'RealmBattleLogList_S'],
  [3006, 'RealmBattleLogList_C'],
  [8634, 'FriendsSearch_S'],
  [50100, 'RankingActMain_S'],
  [50101, 'RankingActMain_C'],
])('command %i means %s', (number, name) => {
  expect(commandNames()[number]).toBe(name);
});

// The type checker decides this one; at run time these expectations pass whatever the types are.
test('a command carries the type of the message that travels under its number', () => {
  expectTypeOf(Cmd.Login_C).toEqualTypeOf<Command<'Login_C'>>();
  expectTypeOf(Cmd.BuffInfo_S).toEqualTypeOf<Command<'BuffInfo_C'>>();
  expectTypeOf(Cmd.YaYunMain_S).toEqualTypeOf<number>();
});

test('shared flags go back to their start values, lists included', () => {
  GlobalFlags.reconnectNum = 2;
  GlobalFlags.myLogoRes.push('1001');
  ClientConst.Medicines.push(7);
  GlobalFlags.reset();
  ClientConst.reset();
  // The lists were changed in place, so this also shows that a reset brings in new arrays.
  expect([GlobalFlags.reconnectNum, GlobalFlags.myLogoRes, ClientConst.Medicines]).toEqual([0, [], []]);
});

test.each([
  [undefined, true],
  ['', true],
  ['yyb', true],
  ['wx', false],
  ['QQ', false],
])('the app %s is hosted by QQ: %s', (qqAppPlatform, hosted) => {
  Object.assign(globalThis, { qqAppPlatform });
  expect(PlatformConst.isQQInnerPlatfrom()).toBe(hosted);
});
