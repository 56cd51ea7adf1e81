import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { click, until } from '#engine/headless/headless';
import { MERIT } from '#local/features/junXian/junXian';
import { personFighter } from '#local/fights/fighters';
import { enterWorldIn, playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, press, settle, startModules, topWindow } from '../base/headless';
import { DouFaModule } from '../douFa/DouFaModule';
import { closeResult, finishFight } from '../fight/headless';
import { JunXianLevelModule } from './JunXianLevelModule';
import { JunXianModule } from './JunXianModule';
import { JunXianRankModule } from './JunXianRankModule';
import { JunXianJunGongUpTip } from './view/JunXianJunGongUpTip';
import { JunXianUpTip } from './view/JunXianUpTip';

const { UI_JUN_XIAN_RANK, UI_JUN_XIAN_LEVEL, UI_CHECK_INFO } = FunctionUIConst;

let player: Player;

const ranking = () => JunXianRankModule.getInstance().moduleUI!;
const level = () => JunXianLevelModule.getInstance().moduleUI!;

async function open(id: number, ...situations: string[]): Promise<void> {
  startModules();
  ({ player } = await enterWorldIn(situations, JunXianModule));
  if (id) openWindow(id);
  await settle();
}

test('vacant places are listed behind the held ones, and a first place that comes later is shown', async () => {
  await open(UI_JUN_XIAN_RANK, 'junXianVacant');
  const view = ranking();
  const first = () => [view.txt_name.text, view.box3.num3.text, view.box3.w3.visible, view.body.figure.visible];
  expect(view._list.array.map(row => row!.ranking)).toEqual([2, 3, 5, 4, 6, 7, 8, 9, 10]);
  expect([view.txt_myRank.text, ...first()]).toEqual(['我的排行:未上榜', '虚位以待', '', true, false]);

  const looked: unknown[] = [];
  const note = (id: number, params?: unknown) => id === UI_CHECK_INFO && looked.push(params);
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, note, looked);
  const second = view._list.cellAt(0)!;
  click(view.body);
  click(second.headBg);
  expect([looked, second.txt_junXian.text, second.txt_Zy.text]).toEqual([
    [[second.dataSource.userId]],
    '大将军',
    '10%',
  ]);

  const rankingList = [{ ranking: 1, userId: '1', name: '甲', logo: { clothesId: 1_011_000 } }];
  await push(player, 'JunxianRanking_C', { rankingList });
  expect(first()).toEqual(['甲', '15%', false, true]);
});

test('a top place is celebrated once, and suppresses in fights', async () => {
  await open(UI_JUN_XIAN_RANK, 'junXianSecond');
  const popups = () => LayerManager.subPanel.uiList.filter(window => window instanceof JunXianUpTip).length;
  expect([popups(), ranking().txt_myZy.text, personFighter(player).user!.jxRanking]).toEqual([1, '10%', 2]);
  await settle(3000);
  const tabs = JunXianModule.getInstance().moduleUI!.btnTab.items;
  click(tabs[1]!);
  await settle();
  expect([level().imgJx.skin, level().bg2.skin]).toEqual(['res/ui/fightUI/jx15.png', 'junXian/img_bg2.png']);
  click(tabs[0]!);
  await settle();
  expect(popups()).toBe(0);
});

test('before the first level the attributes that it will bring are announced', async () => {
  await open(UI_JUN_XIAN_LEVEL, 'junXianVacant');
  const { text, nextText } = level().txt_attr1;
  expect([level().txt_lv.text, text, nextText]).toEqual(['0级', '攻击+0\n防御+0\n生命+0', '攻击+6\n防御+4\n生命+60']);
});

test('the level tab shows the merit beyond the base of its level', async () => {
  await open(UI_JUN_XIAN_LEVEL);
  const shown = () => [level().txt_jd.text, level().jd.clip?.width, level().btn_get.visible];
  expect(shown()).toEqual(['120/600', 107, true]);
  for (const [standing, expected] of [
    [{ level: 3, myScore: 10 }, ['0/300', 0, true]],
    [{ level: 10, myScore: 5700 }, ['1160/1000', 538, false]],
    [{ level: 99, myScore: 9000 }, ['', 0, true]],
  ] as const) {
    await push(player, 'JunxianLevel_C', standing);
    expect(shown()).toEqual(expected);
  }
});

test('a new level is told when the fight that has brought it has gone, and an open window shows the merit', async () => {
  ({ player } = await playGame({ situations: ['fightsWon'] }));
  player.grant(`${MERIT},470`);
  for (const id of [UI_JUN_XIAN_LEVEL, FunctionUIConst.UI_DOU_FA]) {
    openWindow(id);
    await settle();
  }
  const duel = DouFaModule.getInstance().panel;
  await press(duel.btn_fight);
  click(duel.rivals._list.cellAt(0)!.btn_fight);
  await finishFight();
  const shown = () => [topWindow() instanceof JunXianJunGongUpTip, level().txt_lv.text, level().txt_jd.text];
  expect(shown()).toEqual([false, '6级', '590/600']);
  await closeResult();
  expect(shown()).toEqual([true, '7级', '30/700']);
});

test('new levels are told while the window has never been open, for three seconds from the first', async () => {
  await open(0);
  player.grant(`${MERIT},500`);
  player.refresh();
  await until(() => LayerManager.subPanel.uiList.length, 'the popup');
  await settle(1500);
  const [popup] = LayerManager.subPanel.uiList as JunXianJunGongUpTip[];
  expect(popup!.txt_lv2.text).toBe('Lv.7');
  await push(player, 'JunxianLevelUp_C', { level: 8 });
  expect(popup!.txt_lv2.text).toBe('Lv.8');
  await settle(2200);
  expect(LayerManager.subPanel.uiList).toEqual([]);
});
