import { expect, test } from 'vitest';
import type { Feature } from '#local/Feature';
import * as features from '#local/features/all';
import { playGame } from '#local/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { ChatClickEvent } from '#tables/Enumerations';
import { makeLateModules } from '#tools/tour/stops';

const LINK = new RegExp(`^${ChatClickEvent.OPEN_WIN}_(\\d+)`);

test('every link in the tables of the local world leads to a window', async () => {
  await playGame();
  makeLateModules();
  const rows = Object.values<Feature>(features).flatMap(({ tables }) => Object.values(tables ?? {}).flat());
  const targets = rows.flatMap(row => Object.values(row).flatMap(cell => LINK.exec(`${cell}`)?.[1] ?? []));
  expect(targets.length).toBeGreaterThan(100);
  expect(targets.filter(id => !WindowRoutes.getInstance().openerOf(Number(id)))).toEqual([]);
});
