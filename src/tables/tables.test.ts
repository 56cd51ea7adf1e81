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
  Reflect.deleteProperty(globalThis, 'qqAppPlatform');
});

test('every table is complete, and no value is shared but where it must be', () => {
  const sizes = Object.entries({
    ModuleCommand,
    TableNames: { ...TableNames },
    Cmd,
    FunctionConst,
    FunctionUIConst,
    RedID,
  }).map(([table, members]) => [table, Object.keys(members).length, new Set(Object.values(members)).size]);
  expect(sizes).toEqual([
    ['ModuleCommand', 794, 794],
    ['TableNames', 427, 423],
    ['Cmd', 1998, 1972],
    ['FunctionConst', 294, 293],
    ['FunctionUIConst', 512, 512],
    ['RedID', 574, 574],
  ]);
});

test('one registry can hold functions and windows: only 12 is both', () => {
  const functions = new Set(Object.values(FunctionConst));
  expect(Object.values(FunctionUIConst).filter(id => functions.has(id))).toEqual([12]);
});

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
