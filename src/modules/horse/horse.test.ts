import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import type { DisplayNode } from '#engine';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { mountOf } from '#local/features/horse/horse';
import { SADDLE } from '#local/features/horse/mountRows';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { hearSources, openWindow, press, regainLink, settle, startModules, topWindow } from '../base/headless';
import { HorseModule } from './HorseModule';
import type { HorseHuaXingPanel } from './view/HorseHuaXingPanel';
import type { HorseInfoPanel } from './view/HorseInfoPanel';
import type { HorseSuccess } from './view/HorseSuccess';

let player: Player;
let sources: number[];
let told: string[];

beforeEach(() => {
  startModules();
  told = [];
  sources = hearSources();
  const noteGrowth = (growth?: { stage: number; level: number }) => told.push(`${growth?.stage}.${growth?.level}`);
  DispatchManager.addEventListener(ModuleCommand.SHOW_HORSE_ENTER, noteGrowth, told);
});

const view = () => HorseModule.getInstance().moduleUI!.panelView;
const panel = <Panel extends DisplayNode>() => topWindow<BaseTitleFrame<Panel>>().panelView;

async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, HorseModule, BagModule));
  openWindow(FunctionUIConst.UI_HORSE);
  await settle();
}

test('the mount is raised plainly and quickly, and goes on to its next stage in the information panel', async () => {
  await open();
  expect([view().txt_jd.text, view().cost.txtNum.text, view().addNum.text]).toEqual(['5/20', '800/5', '+1.5%']);
  click(view().btn_up);
  await press(view().btn_up);
  click(view().btn_check);
  expect([view().txt_jd.text, view().cost.txtNum.text]).toEqual(['10/20', '795/10']);
  await press(view().btn_up);
  expect([view().btn_up.label, view().txt_jd.text, view().jdBg.visible]).toEqual(['进 阶', '', false]);

  await press(view().btn_up);
  expect([mountOf(player).stage, panel<HorseInfoPanel>().cost.txtNum.text]).toEqual([1, '785/30']);
  await press(panel<HorseInfoPanel>().btn_active);
  const { boxName1, boxName2 } = topWindow<HorseSuccess>();
  expect([boxName1, boxName2].map(({ jieNum, jiNum }) => jieNum.text + jiNum.text)).toEqual(['一阶3级', '二阶1级']);
  expect([told, LayerManager.subPanel.uiList.length]).toEqual([['1.2', '1.3', '2.1'], 2]);
});

test('the main screen hears of a level that comes when the window has been closed', async () => {
  await open();
  click(view().btn_up);
  HorseModule.getInstance().close();
  await settle();
  expect(told).toEqual(['1.2']);
});

test('one item is enough to ask, and without any its source opens', async () => {
  await open();
  player.pay(`${SADDLE},799`);
  await settle(100);
  await press(view().btn_up);
  await press(view().btn_up);
  expect([view().txt_jd.text, bagOf(player).balanceOf(SADDLE), sources]).toEqual(['6/20', 0, [SADDLE]]);
});

test('what the top hides shows again below it, and replies of other features change nothing', async () => {
  await open('horseTop');
  const shown = () => [view().btn_up, view().nowBox, view().txt_max].map(({ visible }) => visible);
  await push(player, 'UpgradeUp_C', { functionId: 1, vo: { stage: 1, level: 1 } });
  expect(shown()).toEqual([false, false, true]);
  await push(player, 'HorseMain_C', { itemVO: { stage: 2, level: 1, exp: '0', expLimit: '40' } });
  expect(shown()).toEqual([true, true, false]);
});

test('a look is activated, used and cancelled', async () => {
  await open();
  await press(view().btn_huaXing);
  const looks = panel<HorseHuaXingPanel>();
  click(looks._list.cellAt(2)!);
  expect(HtmlUtil.filterHtml(looks.txt_desc.text)).toBe('每缕兽魂使生命+20(0/1000)');
  await press(looks.btn_active);
  expect(sources).toEqual([232423]);

  click(looks._list.cellAt(1)!);
  await regainLink();
  await press(looks.btn_active);
  await press(looks.btn_hh);
  expect([view().txt_name.text, player.role.logo.horseId, looks.txt_desc.text]).toEqual(['青鸾', 1002, '']);
  await press(looks.btn_cancl);
  expect([view().txt_name.text, player.role.logo.horseId, looks.btn_hh.visible]).toEqual(['踏雪', 1001, true]);
});
