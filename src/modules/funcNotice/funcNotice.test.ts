import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { click } from '#engine/headless/headless';
import { enterWorld, enterWorldIn } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { FuncNoticeModule } from './FuncNoticeModule';

beforeEach(startModules);

test('a claimed preview goes behind those that are still locked', async () => {
  await enterWorld(FuncNoticeModule);
  openWindow(FunctionUIConst.UI_NOTICE);
  await settle();
  const list = FuncNoticeModule.getInstance().moduleUI!.panelView._list;
  const first = list.array[0]!;
  click(list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain(`${first.reward[0]!.templateId} x${first.reward[0]!.count}`);
  const states = list.array.map(preview => preview!.state);
  expect(first.state).toBe(RewardState.CLAIMED);
  expect(list.array.indexOf(first)).toBeGreaterThan(states.lastIndexOf(RewardState.LOCKED));
});

test('a preview can be claimed as soon as the role has its level', async () => {
  const { player } = await enterWorldIn(['newRole'], FuncNoticeModule);
  openWindow(FunctionUIConst.UI_NOTICE);
  await settle();
  const list = FuncNoticeModule.getInstance().moduleUI!.panelView._list;
  const claimable = () => list.array.filter(preview => preview!.state === RewardState.CLAIMABLE).length;
  expect(claimable()).toBe(0);
  player.role.level = 12;
  DispatchManager.dispatchEvent(ModuleCommand.ROLE_LEVEL_CHANGE);
  await settle();
  expect(claimable()).toBeGreaterThan(0);
});
