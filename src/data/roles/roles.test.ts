/*
 * Checks how records of roles and other live things turn writes into fields and events. The tests
 * write to a record, let time pass where an event is delayed, and compare what `hear` has
 * collected in `heard`. That list is shared, so it is replaced before each test and emptied with
 * `splice(0)` between steps. Some cases need the record to be the player's own, which is either
 * `GameData.roleVO` or a role whose UUID equals `GameData.roleUUID`.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ObjectPool } from '#core/objects/ObjectPool';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import type { BattleAttributeVO, LogoVO, UserVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LiveThingType } from './LiveThingType';
import { LiveThingVO } from './LiveThingVO';
import { RoleConst } from './RoleConst';
import { RoleVO } from './RoleVO';

let heard: unknown[][];

/** Notes the arguments of an event each time it is raised. */
function hear(event: string): void {
  // The arguments are kept as one array, so events on different names can be told apart only by
  // what they carry.
  DispatchManager.addEventListener(event, (...args: never[]) => heard.push(args), { event });
}

function thingOf(kind: string): LiveThingVO {
  const thing = new LiveThingVO();
  thing.setUUID('123', kind, 2);
  return thing;
}

beforeEach(() => {
  startCore();
  startGameData();
  heard = [];
});

test('what changes within a frame is told once', () => {
  const thing = thingOf(LiveThingType.MONTYPE);
  hear(ModuleCommand.REFRESH_HEADTOP_INFO);
  Object.assign(thing, { name: '狼妖', level: 12, shield: 3, title: '3,12' });
  passTime();
  // Four fields were written, yet one event comes, with the thing as its argument.
  expect(heard.splice(0)).toEqual([[thing]]);
  expect([thing.UUID, thing.titleArr]).toEqual([
    '123_2',
    ['res/animation/title/title3.json', 'res/animation/title/title12.json'],
  ]);

  hear(ModuleCommand.AVATAR_BLOOD_CHANGE);
  thing.hpVO = { value: '100', valueLimit: '500' };
  // Writes 90, 60 and 30, then -20 follows. `changeValue` covers the last step alone, 30 to -20 =
  // -50, while `hp` reads 0 and `hpVO` keeps '-20'.
  for (let hp = 90; hp > 0; hp -= 30) thing.hp = hp;
  thing.hp = -20;
  passTime(200);
  expect(heard.splice(0)).toEqual([[thing, false]]);
  expect(thing).toMatchObject({ hp: 0, hpMax: 500, changeValue: -50, hpPer: 0, hpVO: { value: '-20' } });
  // This way of setting the life points takes over the value without raising the blood event.
  thing.updateHPVO({ hp: { value: '80', valueLimit: '500' } });
  passTime(200);
  expect([thing.hp, heard]).toEqual([80, []]);
});

test('a speed has a lower bound, and the pace follows it', () => {
  const thing = thingOf(LiveThingType.MONTYPE);
  hear(ModuleCommand.AVATAR_SPEED_CHANGE);
  thing.speed = 30;
  thing.speed = -1;
  // The -1 reads back as 50, and two writes below that bound make one event, raised without any
  // time passing.
  expect([thing.speed, thing.countSpeed, thing.pixSpeed, heard.length]).toEqual([50, 5000, 0.0128, 1]);
});

test('a record that comes from the pool is as new', () => {
  const first = ObjectPool.getObject(RoleVO);
  first.setUUID('7', LiveThingType.PLAYERTYPE);
  Object.assign(first, { level: 30, hp: 5, vipLevel: 3, titleArr: ['a'], atkMin: 4, exp: 9 });
  first.setAttribute('unheard', 'of');
  hear(ModuleCommand.REFRESH_HEADTOP_INFO);
  first.dispose();
  // A second dispose must not put the record into the pool twice, or two later callers would share
  // it.
  first.dispose();
  // The writes above would have refreshed the head display by now; dispose has called that off, so
  // `heard` stays empty.
  passTime();
  const second = ObjectPool.getObject(RoleVO);
  expect(second).toBe(first);
  expect(ObjectPool.getObject(RoleVO)).not.toBe(first);
  // A spread copies own fields but no accessors of the prototype, so `level` and `hp` are read by
  // hand.
  expect({ ...second, level: second.level, hp: second.hp }).toMatchObject({
    ...{ UUID: '', mType: '', level: 0, hp: -1, titleArr: [], atkMin: 0, _exp: -1 },
  });
  expect([second.getAttribute('unheard'), heard]).toEqual([undefined, []]);
});

test('the server writes data fields by name, and nothing else of a record', () => {
  const role = new RoleVO();
  role.level = 60;
  // A mix of number fields, a method, the prototype, fields that must not be written this way and
  // a name that the record lacks.
  const volist = [
    ...['atkMin', 'healBanLev', 'dispose', '__proto__', 'nickName', 'coins', 'UUID', 'other'].map(key => ({
      key,
      value: '5',
    })),
    { key: 'atkMax', value: 'none' },
  ];
  role.updateBattleAttributeVO({ volist } as BattleAttributeVO);
  // `healBanLev` is 65, the sent 5 on top of level 60. A value that is no number leaves `atkMax`
  // at 0, and the names that may not be written keep what they had.
  expect(role).toMatchObject({ atkMin: 5, atkMax: 0, healBanLev: 65, UUID: '', coins: 0, nickName: 'S0.' });
  expect([role.dispose, Object.getPrototypeOf(role)]).toEqual([RoleVO.prototype.dispose, RoleVO.prototype]);
  // A name without a field is kept apart as the text that was sent, '__proto__' included; `atkMin`
  // reads back as a number.
  expect(['atkMin', 'other', '__proto__'].map(key => role.getAttribute(key))).toEqual([5, '5', '5']);
  GameData.roleVO.setAttribute('attackExp', '1205');
  expect(GameData.roleVO).toMatchObject({ exp: 1205, lastExpAtk: true });
});

test('clothes suit the sex, and those of the own role keep their pictures', () => {
  const rows = [{ manId: 11, womenId: 12, man1Id: 0, women2Id: 0 }];
  ConfigManager.openLibrary(library({ denaturation: rows }));
  RoleConst.init();
  const { roleVO } = GameData;
  roleVO.sex = 2;
  roleVO.updateLogoVO({ clothesId: 11, horseId: 8 } as LogoVO);
  // The server sent 11, but sex 2 takes its counterpart 12 from the table row.
  expect([roleVO.clothId, GlobalFlags.myLogoRes, GameData.myHorseID]).toEqual([12, ['12'], 8]);
  hear(ModuleCommand.MY_LOGO_CHANGE);
  roleVO.updateLogoVO({ clothesId: 11, horseId: 8 } as LogoVO);
  expect(heard).toEqual([]);
  // A change of sex picks the clothes anew without another logo from the server.
  roleVO.sex = 1;
  expect([roleVO.clothId, GlobalFlags.myLogoRes]).toEqual([11, ['11']]);
});

test('cards and changes of status are told when they are changes', () => {
  const role = new RoleVO();
  hear(ModuleCommand.PRIVILEGE_LEVEL_CHANGE);
  role.updatePrivilege({ privilegeCardIds: [7, 5] });
  expect(role).toMatchObject({ monthPrivilege: 1, huntPrivilege: 1, godPrivilege: 0 });
  expect(heard.splice(0)).toHaveLength(1);

  role.updateUserVO({ userId: '9', level: 5 } as UserVO);
  role.mType = LiveThingType.PLAYERTYPE;
  // Lets the refresh caused by the lines above go by before anyone listens.
  passTime();
  hear(ModuleCommand.REFRESH_HEADTOP_INFO);
  hear(ModuleCommand.PKVALUE_CHANGE);
  hear(ModuleCommand.ZSDChange);
  role.pkStatus = 2;
  passTime();
  // The role is not yet the player's own, so its `pkStatus` refreshes the head display and nothing
  // else.
  expect(heard.splice(0)).toEqual([[role]]);
  GameData.roleUUID = '9';
  for (const value of [2, 3, 3]) Object.assign(role, { pkStatus: value, zsd: value * 10 });
  // `pkStatus` 2 is no change and the first `zsd` of 20 is not told. Then 3 raises [role] and 30
  // raises the gain of 10; the repeat raises nothing.
  expect(heard).toEqual([[role], [10]]);
});

test('gained experience is shown across levels, dug experience apart from it', () => {
  const limits = Array.from({ length: 20 }, (_, i) => ({ exp: (i + 1) * 100 }));
  ConfigManager.openLibrary(library({ roleLevUp: limits }));
  const { roleVO } = GameData;
  const change = (values: object) => {
    // The values are assigned in the order of their keys, so a caller decides whether level, limit
    // or experience arrives first.
    Object.assign(roleVO, values);
    passTime();
    return heard.splice(0);
  };
  hear(ModuleCommand.AVATAR_EXP_CHANGE);
  expect(change({ level: 10, expLimit: 1000, exp: 200 })).toEqual([]);
  expect(change({ exp: 300 })).toEqual([[100, 0]]);
  expect(change({ exp: 900 })).toEqual([[600, 0]]);
  // The rest of level 10 (100), all of level 11 (1100) and 50 in level 12 make 1250, over 2
  // levels.
  expect(change({ level: 12, expLimit: 1200, exp: 50 })).toEqual([[1000 - 900 + 50 + 1100, 2]]);
  expect(change({ level: 12, expLimit: 1200, exp: 50 })).toEqual([]);
  // The next level has the same limit, the one after it tells its own first.
  expect(change({ exp: 1150 })).toEqual([[1100, 0]]);
  expect(change({ level: 13, expLimit: 1200, exp: 30 })).toEqual([[1200 - 1150 + 30, 1]]);
  // The new limit of 1400 arrives before the level, but the rest of the old level still counts to
  // 1200.
  expect(change({ expLimit: 1400, level: 14, exp: 50 })).toEqual([[1200 - 30 + 50, 1]]);

  // Writing `_exp` goes past the setter: 90 - 50 = 40 is booked as dug experience, handed out
  // once, and no event is raised.
  roleVO._exp = 90;
  roleVO.appendDigExp();
  expect([roleVO.getDigExp(), roleVO.getDigExp(), change({})]).toEqual([40, 0, []]);
  for (const qx of [50, 80]) roleVO.qx = qx;
  expect(roleVO.getQxExp()).toBe(30);
});

test('the store fills with time', () => {
  const { roleVO } = GameData;
  expect(roleVO.godStore).toBe(0);
  roleVO.godStoreMax = 100;
  roleVO.godStoreSpeed = 10;
  roleVO.godStore = 50;
  expect(roleVO.godStore).toBe(50);
  passTime(2000);
  expect(roleVO.godStore).toBe(70);
  // 9 seconds at 10 each would give 70 + 90 = 160, so the store stops at its maximum of 100.
  passTime(9000);
  expect(roleVO.godStore).toBe(100);
});
