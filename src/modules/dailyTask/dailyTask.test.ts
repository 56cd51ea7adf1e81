import { beforeEach, expect, test } from 'vitest';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { DAY } from '#local/Clock';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { ChatModule } from '../mainUI/chat/ChatModule';
import { DailyTaskModule } from './DailyTaskModule';

let player: Player;

beforeEach(startModules);

async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, DailyTaskModule, ChatModule));
  await reopen();
}

async function reopen(): Promise<void> {
  DailyTaskModule.getInstance().close();
  openWindow(FunctionUIConst.UI_DAILY_TASK);
  await settle();
}

const view = () => DailyTaskModule.getInstance().moduleUI!;
const row = (index: number) => view()._list.cellAt(index)!;
const titleOf = (index: number) => HtmlUtil.filterHtml(row(index).txt_title.text);
const openChests = () =>
  view().track.stops.flatMap(({ reward, txt_goal }) => (reward.btn_claim.visible ? txt_goal.text : []));
const isRed = () => RedPointUtil.hasRedId(RedID.v44);

test('a task brings points, the points open a chest, and the red point goes with the last claim', async () => {
  await open();
  const coins = bagOf(player).balanceOf(ClientConst.COIN);
  expect([titleOf(0), view().txt_points.text, openChests(), isRed()]).toEqual(['砸开神石(10/10)', '10', [], true]);

  click(row(0).btn_get);
  click(row(0).btn_get);
  expect((await takeRewards()).sort()).toEqual(['240002 x5000', '241800 x20']);
  expect([titleOf(0), view().txt_points.text, openChests(), isRed()]).toEqual([
    '在聊天中发言(0/1)',
    '30',
    ['20'],
    true,
  ]);

  click(view().track.stops[0]!.reward.btn_claim);
  expect(await takeRewards()).toEqual(['240002 x10000']);
  await settle();
  expect([openChests(), isRed(), bagOf(player).balanceOf(ClientConst.COIN)]).toEqual([[], false, coins + 15_000]);
});

test('one claim takes all tasks and one all chests, also when the window closes first; the next day begins anew', async () => {
  await open('dailyTaskDone');
  const claims: string[] = [];
  player.server.link.onRequest = name => void (name === 'DailyTasksGet_S' && claims.push(name));
  for (const index of [1, 0]) click(row(index).btn_get);
  await takeRewards();
  expect(claims).toHaveLength(1);
  expect(view()._list.cells.some(({ btn_get }) => btn_get.displayed)).toBe(false);
  expect(openChests()).toEqual(['20', '40', '70', '100']);

  click(view().track.stops[3]!.reward.btn_claim);
  click(view().btnClose);
  expect(await takeRewards()).toContain('240004 x100');
  await reopen();
  expect(openChests()).toEqual([]);

  player.clock.advance(DAY);
  await reopen();
  expect([view().txt_points.text, titleOf(0)]).toEqual(['0', '每日登录(1/1)']);
});

test('an open task leads to its window', async () => {
  await open();
  click(row(1).btn_go);
  await settle();
  expect([view().onStage, ChatModule.getInstance().isPop]).toEqual([false, true]);
});

test('bears a day without chests and a task that no table knows', async () => {
  await open();
  await push(player, 'DailyTasksMain_C', { mvos: [{ missionId: 5, maxNum: 1 }] });
  expect([titleOf(0), view().track.stops]).toEqual(['', []]);
});
