import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { click } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { enterWorldIn } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { DouyinModule } from './DouyinModule';

beforeEach(startModules);
afterEach(() => void vi.unstubAllGlobals());

test('the button leads to the sidebar, and claims once the player has come back through it', async () => {
  await enterWorldIn(['sidebarReward'], DouyinModule);
  const navigateToScene = vi.fn();
  const swan = vi.spyOn(GameGlobal, 'swan', 'get').mockReturnValue({ navigateToScene } as never);
  GameParams.debug = 0;
  openWindow(FunctionUIConst.UI_DOU_YIN_FOLLOW_UP);
  await settle();
  const { btn_get } = DouyinModule.getInstance().moduleUI!;
  click(btn_get);
  swan.mockRestore();
  expect(navigateToScene).toHaveBeenCalledWith(expect.objectContaining({ scene: 'sidebar' }));

  vi.stubGlobal('miniLaunchOptions', { location: 'sidebar_card' });
  DispatchManager.dispatchEventN(ModuleCommand.LAUNCH_OPTIONS_CHANGE);
  expect(btn_get.label).toBe('领取奖励');
  click(btn_get);
  expect(await takeRewards()).toHaveLength(3);
  expect(btn_get.visible).toBe(false);
});
