/*
 * Checks the ways into a window: links written in table cells, the link parser, a button, and
 * opening by id. The tests work on the one LayerManager, so what counts is which window lies on
 * top after each step has settled.
 */
import { expect, test } from 'vitest';
import { openById } from '#data/openById';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { View } from '#engine';
import type { Feature } from '#local/Feature';
import * as features from '#local/features/all';
import { playGame } from '#local/headless';
import { openWindow, press, settle, topWindow } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import type { HorseWindow } from '#modules/horse/view/HorseWindow';
import type { MaoXianFrame } from '#modules/maoXian/view/MaoXianFrame';
import { ChatClickEvent } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { makeLateModules } from '#tools/tour/stops';
import { LayerManager } from '#ui/layers/LayerManager';

const { UI_HORSE, UI_MAO_XIAN } = FunctionUIConst;
const LINK = new RegExp(`^${ChatClickEvent.OPEN_WIN}_(\\d+)`);

test('every link in the tables of the local world leads to a window', async () => {
  await playGame();
  makeLateModules();
  const rows = Object.values<Feature>(features).flatMap(({ tables }) => Object.values(tables ?? {}).flat());
  // Only cells that begin with the link pattern count, and only their digits are kept; other cells
  // give an empty list, which flatMap drops.
  const targets = rows.flatMap(row => Object.values(row).flatMap(cell => LINK.exec(`${cell}`)?.[1] ?? []));
  expect(targets.length).toBeGreaterThan(100);
  expect(targets.filter(id => !WindowRoutes.getInstance().openerOf(Number(id)))).toEqual([]);
});

test('a link and a button bring up a window that is open, also from below another one', async () => {
  await playGame();
  openWindow(UI_HORSE);
  await settle();
  // The second turn follows the link while its window is already open, and it must stay on top.
  for (let turn = 0; turn < 2; turn++) {
    TextLinkParser.openWin(`${UI_MAO_XIAN}`);
    await settle();
  }
  const adventure = topWindow<MaoXianFrame>();
  expect(adventure._param).toBe(UI_MAO_XIAN);
  await press(adventure.panelView.btn_zq);
  expect(topWindow<HorseWindow>()._param).toBe(UI_HORSE);
});

test('every window comes up anew from below another one', async () => {
  await playGame();
  makeLateModules();
  const below: number[] = [];
  let count = 0;
  for (const id of Object.values(FunctionUIConst).filter(id => WindowRoutes.getInstance().openerOf(id))) {
    // Clearing the layer first makes sure that the window found below comes from this id and not
    // from the last one.
    LayerManager.removeAllWindowLayerHandler();
    openById(id);
    await settle(100);
    const window = topWindow();
    if (!window) continue;
    count++;
    // An empty view covers the window. Opening the id again must take the cover away and leave the
    // same window object on top.
    const above = LayerManager.subPanel.addChild(new View());
    openById(id);
    await settle(100);
    if (above.parent || topWindow() !== window) below.push(id);
  }
  expect([count > 100, below]).toEqual([true, []]);
});
