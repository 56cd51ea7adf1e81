/*
 * Checks that a gain made while the link was silent still reaches the client's role data after a
 * drop and a quick login.
 */
import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { until } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { playGame } from './headless';
import { changeExp, expLimitOf } from './levels';

test('what a lost link has swallowed is told after the quick login', async () => {
  const { world, player } = await playGame({ situations: ['newRole', 'guidesBehind'] });
  const { link } = world.game;
  link.silent = true;
  // One more than the limit makes a new role level 2 with 1 exp left over.
  changeExp(player, expLimitOf(player) + 1);
  player.refresh();
  link.drop();
  link.silent = false;
  await until(() => GlobalFlags.isQuickLogin, 'the quick login');
  await settle();
  const { level, exp, power } = GameData.roleVO;
  expect([level, exp, power]).toEqual([2, 1, player.role.power]);
});
