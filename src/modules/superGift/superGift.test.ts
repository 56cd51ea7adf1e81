import { expect, test } from 'vitest';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { click } from '#engine/headless/headless';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, plain, pressEach, settle, takeRewards } from '../base/headless';
import { enterOffer, take } from '../offer/headless';
import { SuperGiftModule } from './SuperGiftModule';
import { XxzlGiftModule } from './XxzlGiftModule';

test('value packs keep to their tab; what is taken is counted, and what is sold out goes last at the next opening', async () => {
  await enterOffer(SuperGiftModule, FunctionUIConst.UI_SUPER_GIFT + 2);
  const { page, moduleUI } = SuperGiftModule.getInstance();
  const ids = () => page!.list.array.map(pack => pack!.id);
  expect(await take(page!.list.cellAt(0)!.btn_buy)).toEqual(['230204 x3', '240002 x5000']);
  expect(ids()).toEqual([4120, 4121, 4122, 4123, 4124]);
  expect(await take(page!.list.cellAt(1)!.btn_buy)).toContain('230204 x18');
  expect(plain(page!.list.cellAt(1)!.txt_limit)).toBe('每日限购:1');
  SuperGiftModule.getInstance().close();
  openWindow(FunctionUIConst.UI_SUPER_GIFT + 2);
  await settle();
  expect(ids()).toEqual([4121, 4122, 4123, 4124, 4120]);
  await pressEach(moduleUI!.btnTab.items[0]!);
  expect(ids()).toEqual([4100, 4101, 4102, 4103, 4104]);
});

test('the helping packs are sold, and their window goes with their function', async () => {
  await enterOffer(XxzlGiftModule, FunctionUIConst.UI_XXZL_GIFT);
  const module = XxzlGiftModule.getInstance();
  expect(await take(module.page!.list.cellAt(1)!.btn_buy)).toContain('230201 x120');
  expect(await take(module.page!.list.cellAt(0)!.btn_buy)).toContain('230203 x8');
  FuncOpenManager.getInstance().removeFuncOpen(FunctionConst.FUNCTION_XXZL_GIFT);
  module.dispatch(ModuleCommand.FUNCTION_CLOSE, FunctionConst.FUNCTION_XXZL_GIFT);
  expect(module.isPop).toBe(true);
  await settle(600);
  expect(module.isPop).toBe(false);
});

test('a free pack is shown also when the window has closed before the reply', async () => {
  await enterOffer(XxzlGiftModule, FunctionUIConst.UI_XXZL_GIFT);
  const module = XxzlGiftModule.getInstance();
  click(module.page!.list.cellAt(0)!.btn_buy);
  module.close();
  expect(await takeRewards()).toContain('230203 x8');
});
