import { beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { settingsOf } from '#local/features/setting';
import { enterWorld, joinWorld } from '#local/headless';
import type { Player } from '#local/Player';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { settle, startModules } from '../base/headless';
import { SettingModule } from './SettingModule';

let notices: string[];
const manager = () => SettingManager.getInst();
const stored = (player: Player) => JSON.parse(settingsOf(player).text);
const load = (setting: string) => Connection.getInstance().dispatchEvent(Cmd.HangSendSetting_C, { setting });

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(html => notices.push(HtmlUtil.filterHtml(html)));
});

async function enter(): Promise<Player> {
  const { player } = await enterWorld(SettingModule);
  await settle(50);
  return player;
}

test('changes are stored, once a frame and only when something has changed', async () => {
  const player = await enter();
  expect([stored(player), notices]).toEqual([manager().defaultValue, []]);

  for (const [index, value] of [
    [4, 1],
    [6, 'kBaoJi'],
    [8, 'jiYun'],
  ] as const)
    manager().updateSaveSet('base', 'base', index, value);
  await settle(50);
  DispatchManager.dispatchEvent(ModuleCommand.SAVE_SETTING, [0]);
  manager().setData('jianFaCheck', 0, 1);
  await settle(50);
  expect(stored(player)).toMatchObject({ base: { attribute: ['kBaoJi'] }, jianFaCheck: 0 });
  expect([player.deeds.total('HangSaveSetting_S'), notices]).toEqual([3, ['设置保存成功']]);
});

test('nothing is saved before the server has told what it holds', async () => {
  const { player } = await joinWorld();
  SettingModule.getInstance();
  manager().setData('speed', 2, 1);
  await settle(50);
  expect(settingsOf(player).text).toBe('');
});

test('an old text is completed, and one that holds no settings changes nothing', async () => {
  await enter();
  load('{"speed":2,"base":{"base":[1,3],"sound":[0]}}');
  const flags = () => [
    SettingManager.playSpeed,
    SettingManager.quality,
    SettingManager.openMusice,
    SettingManager.fightDetail,
  ];
  expect(flags()).toEqual([2, 3, 0, true]);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const text of ['{', 'null', '[1]', '7', '{"base":{"base":5}}']) load(text);
  expect(flags()).toEqual([2, 3, 0, true]);
  load('{"speed":0}');
  expect(flags()).toEqual([1, 1, 1, true]);
});

test('a part is replaced also by an empty value; without one all goes back to the defaults', async () => {
  const player = await enter();
  manager().updateSet('base', 'base', 1, 5);
  DispatchManager.dispatchEventN(ModuleCommand.UPDATE_SETTING, 'DingTian', '');
  expect([manager().getData('DingTian'), SettingManager.quality]).toEqual(['', 5]);
  SettingManager.playSpeed = 2;
  DispatchManager.dispatchEventN(ModuleCommand.UPDATE_SETTING, null, null, true);
  await settle(50);
  expect([stored(player), SettingManager.quality]).toEqual([{ ...manager().defaultValue, speed: 2 }, 1]);
});

test('quick digging begins with the month card', async () => {
  await enter();
  expect(SettingManager.digQuick).toBe(false);
  GameData.roleVO.monthPrivilege = 1;
  DispatchManager.dispatchEventN(ModuleCommand.PRIVILEGE_LEVEL_CHANGE);
  expect(SettingManager.digQuick).toBe(true);
});
