import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { sounds } from '#engine';
import { passTime } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { GameData } from './GameData';
import { SettingManager } from './SettingManager';
import { startGameData } from './startGameData';

let settings: SettingManager;

beforeEach(() => {
  startCore();
  startGameData();
  settings = SettingManager.getInst();
});

test('settings of an older version are completed', () => {
  const old = JSON.parse('{"base":{"base":[1,5,1,0,0,"","",0,"",""]},"jianFaCheck":1}');
  settings.settingData = settings.compatible(undefined, old);
  settings.refresh();
  expect(settings.settingData.base.base.slice(10)).toEqual([0, 1, 1, 1, 1]);
  expect({ ...SettingManager }).toMatchObject({
    autoBroken: true,
    quality: 5,
    consumeNum: 1,
    openMusice: 1,
    qualityBJ: 1,
  });
  expect(settings.getData('jianFaCheck')).toBe(1);
});

test('quick digging takes the month card, and automatic digging', () => {
  const read = () => {
    settings.refresh();
    return SettingManager.getTime2(300);
  };
  SettingManager.autoDig = true;
  expect(read()).toBe(300);
  GameData.roleVO.monthPrivilege = 1;
  expect(read()).toBe(150);
  SettingManager.playSpeed = 2;
  expect(SettingManager.getTime(800)).toBe(400);
});

test('changes take effect at once and are stored together', () => {
  const raised: unknown[] = [];
  const hear = (...args: unknown[]) => raised.push(args);
  DispatchManager.addEventListener(ModuleCommand.SAVE_SETTING, hear, {});
  DispatchManager.addEventListener(ModuleCommand.SETTING_HANGUP_CHANGE, hear, {});
  settings.updateSet('fight', 'base', 0, 1);
  expect(raised).toEqual([]);
  settings.updateSaveSet('base', 'base', 13, 0);
  settings.updateSaveSet('base', 'sound', -1, [0, 50, 1, 30]);
  expect([SettingManager.consumeNum, sounds.musicMuted, sounds.soundMuted]).toEqual([1, true, false]);
  expect([sounds.musicVolume, sounds.soundVolume]).toEqual([0.5, 0.3]);
  expect(raised.splice(0)).toEqual([[], []]);
  passTime();
  settings.setData('TianDao', '1|2', 1);
  expect(raised).toEqual([[0], [1, 'TianDao']]);
});
