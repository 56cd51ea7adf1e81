/*
 * Runs the hall against the local server and checks the text on its tabs, the change to a chosen
 * mode, and the direct way to a mode by its function id. Each step that opens something is
 * followed by `settle` before the layers are read.
 */
import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import { FunctionConst } from '#tables/FunctionConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, settle, startModules } from '../base/headless';
import { XiangMoTaModule } from '../xiangMoTa/XiangMoTaModule';
import { TiaoZhanModule } from './TiaoZhanModule';

test('the hall tells how each mode stands, and gives way to the one that is chosen', async () => {
  startModules();
  const { player } = await enterWorld(TiaoZhanModule);
  const hall = TiaoZhanModule.getInstance();
  hall.show();
  await settle();
  // None of the states expected below contains the 9 pushed here.
  await push(player, 'FunctionData_C', { type: 3, vo: [{ functionId: 70502, data: ['9'] }] });
  const { cells } = hall.moduleUI!.btnTab;
  const states = ['剩余次数:3', '剩余次数:4', '剩余次数:3', '当前:1-4层', '当前:2-2层', '当前:1-7层'];
  expect(cells.map(cell => cell.lblState.text)).toEqual(states);

  click(cells[4]!);
  await settle();
  // The list has to hold the tower alone, so this also proves that the hall has closed.
  expect(LayerManager.subPanel.uiList).toEqual([XiangMoTaModule.getInstance().moduleUI]);
});

test('the id of a function leads to its own mode while the hall has never been shown', async () => {
  startModules();
  await enterWorld(TiaoZhanModule);
  openWindow(FunctionConst.FUNCTION_XIANG_MO_TA);
  await settle();
  expect(LayerManager.subPanel.uiList).toEqual([XiangMoTaModule.getInstance().moduleUI]);
});
