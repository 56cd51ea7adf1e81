import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { INSIGHT } from '#local/features/miFa/arts';
import { CRYSTAL } from '#local/features/tianDao/laws';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, press, settle, startModules, takeRewards } from '../base/headless';
import { TianDaoBattleModule } from './TianDaoBattleModule';

let player: Player;
let notices: string[];

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
});

const module = () => TianDaoBattleModule.getInstance();
const view = () => module().moduleUI!;
const states = () =>
  view()
    .list2.array.map(level => level!.state)
    .join('');

async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, TianDaoBattleModule));
  GameData.roleVO.stage = 7;
  openWindow(FunctionUIConst.UI_BEN_YUAN);
  await settle();
}

test.each([
  ['water', 2, '33122200', 30],
  ['earth', 4, '31222200', 0],
])('a fight for the %s moves the ladder only when it is won', async (_, trial, after, crystals) => {
  await open();
  const fight = (functionId: number, uid: number | string) =>
    module().sendSocketMessage({ functionId, uid: `${uid}` }, Cmd.TurnbaseFight_S);
  DispatchManager.addEventListener(ModuleCommand.START_FIGHT, fight, notices);
  await press(view().list1.cellAt(trial)!);
  expect(states()).toBe('31222200');
  await press(view().list2.cellAt(1)!.btnFight);
  expect([view().list1.selectedIndex, states(), bagOf(player).balanceOf(CRYSTAL) - 300]).toEqual([
    trial,
    after,
    crystals,
  ]);
  expect(player.deeds.total('fought')).toBe(1);
});

test('the sweep pays by the furthest trial, once a day, also when the window has closed', async () => {
  await open();
  await press(view().btnSuzhan);
  expect(module().clearWin!.lbl1.text).toContain('木之本源');
  click(module().clearWin!.btnSubmit);
  module().close();
  expect((await takeRewards()).sort()).toEqual([`${INSIGHT} x15`, `${CRYSTAL} x20`]);

  openWindow(FunctionUIConst.UI_BEN_YUAN);
  await settle();
  await press(view().btnSuzhan);
  expect([view().lblNum.text, view().btnSuzhan.gray, notices]).toEqual([
    '今日可扫荡次数：0/1',
    true,
    ['今日可扫荡次数不足'],
  ]);
});

test('there is no sweep before the first victory, and a level names the stage that it needs', async () => {
  await open('tianDaoBattleUntried');
  await press(view().btnSuzhan);
  view().list2.scrollTo(7);
  expect([notices, states(), view().list2.cellAt(6)!.lblFight.text]).toEqual([
    ['请先击败任意本源boss'],
    '12222200',
    '金丹后期解锁',
  ]);
});
