/*
 * Drives the module through its messages and reads the outcome from its views. settle is awaited
 * so that a load can finish, while passTime moves the clock within a test. Each test begins with
 * the modules started, the world entered and a power of 5000.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { AttrConfig } from '#data/roles/AttrConfig';
import { View } from '#engine';
import { passTime } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { settle, startModules } from '../base/headless';
import { PowerChangeModule } from './PowerChangeModule';

const module = () => PowerChangeModule.getInstance();
const changePower = (by: number) => DispatchManager.dispatchEventN(ModuleCommand.OPEN_POWER_CHANGE, by);
const fly = (key: string, value: number) =>
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_ATTRIBUTE_FLY, '1', [{ key, value: `${value}` }]);
const rows = () =>
  module()
    .column!.rows.filter(row => row.displayed)
    .map(({ y, imgAttr, fontPre, fontValue }) => `${y} ${imgAttr.skin} ${fontPre.text}${fontValue.text}`);

beforeEach(async () => {
  startModules();
  await enterWorld(PowerChangeModule);
  AttrConfig.init();
  GameData.roleVO.power = 5000;
});

test('the popup shows the last change, begins anew with the next, and goes', async () => {
  changePower(10);
  changePower(30);
  await settle(1000);
  const popup = module().popupView!;
  expect([popup.bmpPower.text, popup.addPower.text, popup.x]).toEqual(['5000', '+30', 203]);
  // x was 203 after the popup had settled and is 0 straight after this change, which shows that it
  // starts over.
  changePower(-7);
  expect([popup.addPower.text, popup.addPower.skin, popup.x]).toEqual(['-7', 'powerChange/font_powerReduc.png', 0]);
  passTime(4000);
  expect(popup.onStage).toBe(true);
  passTime(400);
  expect(popup.onStage).toBe(false);
});

test.each([
  ['rewards and tips', () => LayerManager.singlePanel.addChild(new View())],
  ['a success', () => LayerManager.subPanel.addChild(new SuccessPopup())],
])('the popup keeps clear of %s, whichever comes first', async (_, show) => {
  changePower(10);
  await settle(500);
  const popup = module().popupView!;
  const usual = popup.y;
  const shown = show();
  expect(popup.y).toBeGreaterThan(usual);
  changePower(10);
  expect(popup.y).toBeGreaterThan(usual);
  shown.removeSelf();
  // The return to the usual place is checked after another change, not straight after the removal.
  changePower(10);
  expect(popup.y).toBe(usual);
});

test('after a lost atlas the next change tries again', async () => {
  // The first load fails at once, within fly, and onLoadError drops gongJi, so column stays
  // undefined. The change of power then starts a load of its own.
  vi.spyOn(module(), 'startLoadModule').mockImplementationOnce(() => module().onLoadError());
  fly('gongJi', 5);
  changePower(20);
  await settle();
  expect([module().popupView?.addPower.text, module().column]).toEqual(['+20', undefined]);
});

test('changes that come together fly as one column, the last on top and a range in one row', async () => {
  vi.spyOn(AttrConfig, 'getLimitKey').mockImplementation(key => ({ gongJi: 'gongJiMax', gongJiMax: 'gongJi' })[key]);
  // This change loads the atlas and its column runs to the end, so the later ones meet a loaded
  // module that batches.
  fly('minJie', 1);
  await settle(2000);
  fly('gongJi', 5);
  fly('gongJiMax', 9);
  passTime(100);
  // At 100 ms this still falls within the 200 ms begun by gongJi, so all three fly together.
  fly('baoJi', -250);
  passTime(700);
  // The column starts at 200 ms and its two rows take 200 ms each, so at 800 ms they stand in the
  // pause that lasts until about 1100. baoJi came last and is on top, and 250 / 100 gives 2.5%.
  expect(rows()).toEqual(['0 powerChange/baoJi.png -2.5%', '40 powerChange/gongJi.png +5-9']);
  // Leaving takes another 200 ms a row, so the column is gone at about 1500 ms, before the 1800
  // reached here.
  passTime(1000);
  expect(LayerManager.top.numChildren).toBe(0);
});
