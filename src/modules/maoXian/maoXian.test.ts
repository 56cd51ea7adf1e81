import { expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { MaoXianModule } from './MaoXianModule';
import type { MaoXianGiftFrame } from './view/MaoXianGiftFrame';
import type { MaoXianPanel } from './view/MaoXianPanel';

let player: Player;
let notices: string[];
let maps: number[];

async function enter(...situations: string[]) {
  startModules();
  [notices, maps] = [[], []];
  useNotice(text => notices.push(text));
  DispatchManager.addEventListener(ModuleCommand.START_CHANGE_MAP, id => maps.push(id), maps);
  ({ player } = await enterWorldIn(situations, MaoXianModule, ...fightModules));
  openWindow(FunctionUIConst.UI_MAO_XIAN);
  await settle();
  return MaoXianModule.getInstance().moduleUI!.panelView;
}

async function fight(view: MaoXianPanel): Promise<void> {
  click(view.btn_fight);
  await finishFight();
  await closeResult();
}

test('a win leads to the next stage and a higher income, the end of a chapter to the next map', async () => {
  const view = await enter('maoXianChapterEnd', 'fightsWon');
  const promised = view._list2.cells.map(row => row.txt_info.text);
  expect([view.txt_mapName.text, view._list2.cellAt(0)!.jt.visible, maps]).toEqual(['青丘桃源1-8', true, []]);
  await fight(view);
  expect(view._list1.cells.map(row => row.txt_info.text)).toEqual(promised);
  expect([view.txt_mapName.text, maps]).toEqual(['云梦寒潭2-1', [120002]]);
  expect([GameData.chapter, GameData.roleVO.gkId]).toEqual([2, 8]);
  expect(player.role.simpleVO).toMatchObject({ chapter: 2, xChapter: 8 });
});

test('a loss changes nothing, nor does the state of another copy', async () => {
  const view = await enter('maoXianFresh', 'fightsLost');
  await fight(view);
  await push(player, 'CopyMain_C', { fid: FunctionConst.FUNCTION_COPY_WUXIN, gkId: 9, vos: [{ chapter: 3 }] });
  expect([view.txt_mapName.text, GameData.roleVO.gkId, maps]).toEqual(['青丘桃源1-1', 0, []]);
});

test('after the last stage there is no fight, and a claimed gift moves to the end', async () => {
  const view = await enter('maoXianDone');
  click(view.btn_fight);
  expect(notices).toEqual(['已达最高关卡']);

  click(view.btn_jl);
  const { _list } = (LayerManager.subPanel.uiList[1] as MaoXianGiftFrame).panelView;
  expect(_list.cellAt(0)!.txt_desc.text).toBe('通关青丘桃源1-2');
  click(_list.cellAt(0)!.btn_get);
  click(_list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toEqual(['230102 x10', '240004 x20']);
  expect([_list.array.at(-1), notices.length]).toMatchObject([{ id: 2, state: RewardState.CLAIMED }, 1]);
});
