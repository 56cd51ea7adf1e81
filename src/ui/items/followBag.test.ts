/*
 * Checks that bag changes are gathered into one refresh and that closing the view cancels it.
 */
import { expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { View } from '#engine';
import { open, passTime } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { followBag } from './followBag';

const change = () => DispatchManager.dispatchEventN(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [], []);

test('a burst of changes is one refresh, 300 ms after the first, and none comes after the window has gone', () => {
  startCore();
  const view = new View();
  const refresh = vi.fn();
  followBag(view, refresh);
  open(view);
  change();
  passTime(200);
  change();
  expect(refresh).not.toHaveBeenCalled();
  // This is 350 ms after the first change but only 150 after the second, which must not restart
  // the wait.
  passTime(150);
  expect(refresh).toHaveBeenCalledOnce();

  change();
  // Leaving the stage drops the refresh that is still pending.
  view.removeSelf();
  change();
  passTime(1000);
  expect(refresh).toHaveBeenCalledOnce();
});
