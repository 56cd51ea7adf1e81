import { beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { click, passTime } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { settle, startModules } from '../base/headless';
import { WelcomeModule } from './WelcomeModule';

const welcome = () => WelcomeModule.getInstance();

beforeEach(startModules);

test.each([
  ['its button', () => click(welcome().moduleUI!.btnStart)],
  ['ten seconds', () => passTime(10_000)],
])('after %s the missions go on, and it never comes back', async (_, end) => {
  await enterWorld(WelcomeModule);
  const goOn = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.CHECK_NEXT_MISIION_EVENT, goOn, goOn);
  welcome().show();
  await settle();
  expect([welcome().isPop, goOn.mock.calls]).toEqual([true, []]);
  end();
  welcome().show();
  passTime(1000);
  expect([welcome().isPop, goOn.mock.calls]).toEqual([false, [[1]]]);
});
