import { beforeEach, expect, test } from 'vitest';
import { hear } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { localStore } from '#engine';
import { click } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { openWindow, settle, startModules } from '#modules/base/headless';
import { SettingModule } from '#modules/setting/SettingModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { changeDigSetting, DigSetting } from './digSettings';
import { GodStoneModule } from './GodStoneModule';
import { reachSetCondition } from './stopConditions';

beforeEach(() => {
  startModules();
  SettingManager.getInst().refresh();
});

async function openSettings(stoneLevel: number) {
  await enterWorld(GodStoneModule, SettingModule);
  GameData.roleVO.stoneLevel = stoneLevel;
  openWindow(FunctionUIConst.UI_STONE_AUTO);
  await settle();
  return GodStoneModule.getInstance().moduleUI!.panelView;
}

const worn = { quality: 5, power: 100 };
const rates = { combatAttrs: { key: 'jiYun', value: '1' }, resAttrs: { key: 'kBaoJi', value: '1' } };
const stun = { gouAttr1: 1, attr1prop1: 'jiYun' };

test.each([
  ['too low a quality', { quality: 6 }, { power: 200 }, false],
  ['no condition', {}, { power: 1 }, true],
  ['more power', { powerUpStop: 1 }, { power: 101 }, true],
  ['the same power', { powerUpStop: 1 }, {}, false],
  ['the attribute, or power', { powerUpStop: 1, ...stun }, rates, true],
  ['the attribute without power, where both must hold', { powerUpStop: 1, and: 1, ...stun }, rates, false],
  ['the attribute and power', { powerUpStop: 1, and: 1, ...stun }, { ...rates, power: 101 }, true],
  ['the attribute, where power no longer has to hold too', { and: 1, ...stun }, rates, true],
  ['no resistance, where any will do', stun, { combatAttrs: rates.combatAttrs }, false],
  ['another resistance', { gouAttr2: 1, attr2prop2: 'kXiXue' }, rates, false],
  ['the second condition', { gouAttr1: 1, attr1prop1: 'baoJi', gouAttr2: 1 }, rates, true],
])('whether digging stops at %s', (_, settings, piece, stops) => {
  for (const [name, value] of Object.entries(settings))
    changeDigSetting(DigSetting[name as keyof typeof DigSetting], value);
  expect(reachSetCondition({ ...worn, ...piece }, worn)).toBe(stops);
  expect(reachSetCondition({ ...worn, ...piece }, undefined)).toBe(!('quality' in settings));
});

test('"同时" and "或" come and go with the conditions that they join, and closing saves', async () => {
  const panel = await openSettings(1);
  const saves = hear(ModuleCommand.SAVE_SETTING);
  const after = (box: typeof panel.chkAnd) => {
    click(box);
    return [panel.chkAnd.selected, panel.chkOr.selected, SettingManager.and];
  };
  expect(after(panel.chkAnd)).toEqual([false, false, false]);
  expect(after(panel.chkAttr1)).toEqual([false, false, false]);
  expect(after(panel.chkPower)).toEqual([true, false, true]);
  expect(after(panel.chkOr)).toEqual([false, true, false]);
  expect(after(panel.chkAttr1)).toEqual([false, false, false]);
  click(panel.chkQuick);
  expect([panel.chkQuick.selected, SettingManager.powerUpStop, saves.length]).toEqual([false, true, 0]);
  GodStoneModule.getInstance().close();
  expect(saves).toHaveLength(1);
});

test('the choices follow the level of the stone', async () => {
  const panel = await openSettings(11);
  expect([SettingManager.quality, panel.cmbQuality.label]).toEqual([3, '【上品】或以上']);
  panel.cmbConsume.selectedIndex = 4;
  expect([SettingManager.consumeNum, panel.cmbConsume.label]).toEqual([4, '4']);
  GameData.roleVO.stoneLevel = 15;
  const saves = hear(ModuleCommand.SAVE_SETTING);
  DispatchManager.dispatchEventN(ModuleCommand.STONE_LEVEL_CHANGE);
  const withoutNotice = [1];
  expect([SettingManager.consumeNum, saves]).toEqual([5, [withoutNotice]]);
});

test('a card that is bought while the window shows unlocks the quick dig', async () => {
  const panel = await openSettings(1);
  expect(panel.chkQuick.selected).toBe(false);
  GameData.roleVO.monthPrivilege = 1;
  await settle();
  expect([panel.chkQuick.selected, panel.lblMonthCard.text]).toEqual([true, '（已激活）']);
});

test('item tips stay closed for the day', () => {
  SettingManager.closeTips = true;
  expect(SettingManager.closeTips).toBe(true);
  localStore.set('GodStoneCloseTipsTime', '202425');
  expect(SettingManager.closeTips).toBe(false);
});
