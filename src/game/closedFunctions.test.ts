/*
 * Opens the windows whose function is still closed to a new role, and checks that each stays shut
 * and gives exactly one notice.
 */
import { expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { playGame } from '#local/headless';
import { openWindow, settle } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { FunctionConst } from '#tables/FunctionConst';
import { makeLateModules } from '#tools/tour/stops';

const FUNCTIONS = new Set<number>(Object.values(FunctionConst));

test('every function with a window has a rule, and a new role is told why a closed one does not open', async () => {
  await playGame({ situations: ['newRole', 'guidesBehind'] });
  makeLateModules();
  const [routes, functions] = [WindowRoutes.getInstance(), FuncOpenManager.getInstance()];
  // A window belongs to the function with its own id or, failing that, to the one left when the
  // last two digits are dropped: 7011001 would be looked up as 70110. Ids that match neither way
  // are left out.
  const windows = routes.ids
    .map(id => ({ id, functionId: FUNCTIONS.has(id) ? id : Math.floor(id / 100) }))
    .filter(({ functionId }) => FUNCTIONS.has(functionId));
  const withoutRule = windows.filter(({ functionId }) => !functions.getDataById(functionId));
  expect(withoutRule, 'Give each an `openFunction` row in the local world').toEqual([]);

  const closed = windows.filter(({ functionId }) => !functions.checkFuncOpen(functionId));
  // One function known to be closed must be in the list, since the loop below would pass on an
  // empty one.
  expect(closed.map(({ id }) => id)).toContain(FunctionConst.FUNCTION_LIMIT_TARGET);
  for (const { id } of closed) {
    const notices: string[] = [];
    useNotice(text => notices.push(text));
    openWindow(id);
    await settle(50);
    expect.soft([routes.openerOf(id)!.isPop, notices.length], `${id}`).toEqual([false, 1]);
  }
});
