import { expect, test } from 'vitest';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { settle } from '../base/headless';
import { enterOffer } from '../offer/headless';
import { OpenServerActivityModule } from './OpenServerActivityModule';

const { UI_OPEN_SERVER_ACTIVITY } = FunctionUIConst;

test('the hub lists what runs, turns to what is asked for, and says what is over', async () => {
  const { notices } = await enterOffer(OpenServerActivityModule, UI_OPEN_SERVER_ACTIVITY);
  const hub = OpenServerActivityModule.getInstance();
  const { tabs } = hub.moduleUI!;
  const askFor = async (type: number) => {
    hub.dispatch(ModuleCommand.OPEN_WINDOW_BY_ID, [UI_OPEN_SERVER_ACTIVITY, [type]]);
    await settle(100);
  };
  expect([tabs.array.map(tab => tab!.activity.actType), tabs.selectedIndex]).toEqual([[1, 4002, 9], 0]);
  await askFor(3);
  expect([notices, hub.isPop, tabs.selectedIndex]).toEqual([['该活动已结束!'], true, 0]);
  await askFor(4002);
  expect([tabs.selectedIndex, tabs.cellAt(1)!.imgLabel.skin]).toEqual([1, 'res/icon/activity/btnLabel/4002_2.png']);
  await askFor(4002);
  expect(hub.isPop).toBe(false);
});
