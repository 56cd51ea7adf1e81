import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { click, passTime } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { base, TOKEN } from '#local/features/qunXianHui/rows';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { MARKUP_NAME } from '#local/people';
import { openWindow, press, settle, takeRewards, topWindow } from '#modules/base/headless';
import { RankType } from '#modules/common/RankingRecord';
import { closeResult, finishFight } from '#modules/fight/headless';
import { fightEvent } from '#modules/report/fightEvents';
import { ReportManager } from '#modules/report/ReportManager';
import type { BuyCountPanel } from '#modules/shop/view/BuyCountPanel';
import { VictoryModule } from '#modules/victory/VictoryModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { RewardState } from '#ui/rewards/RewardState';
import { QunXianHuiModule } from './QunXianHuiModule';

let player: Player;

const ladder = () => QunXianHuiModule.getInstance();
const view = () => ladder().moduleUI!;
const entry = (place: number) => view().fightList[place]!.target;
const tickets = () => view().tickets.txt_count.text;
const offers = () =>
  view().fightList.map(({ target }) => {
    const shown = { fight: target.btnFight, sweep: target.btnClear1, own: target.imgMe };
    return Object.entries(shown).find(([, control]) => control.displayed)?.[0];
  });

async function open(...situations: string[]): Promise<void> {
  ({ player } = await playGame({ situations }));
  openWindow(FunctionUIConst.UI_QunXianHuiMain);
  await settle();
}

test('a win takes the place of the loser, and figures out of view rest', async () => {
  await open('fightsWon');
  const place = Number(entry(2).lblRank.text);
  expect(offers()).toEqual(['fight', 'fight', 'fight', 'own', 'sweep', 'sweep']);
  expect(view().map.visibleRect.y).toBe(entry(3).y + (entry(3).height - view().height) / 2);

  const [rests, plays] = [vi.spyOn(view().seat1.figure, 'stopPlay'), vi.spyOn(entry(3).anim, 'stopPlay')];
  click(entry(2).btnFight);
  expect(fightEvent(await finishFight())).toEqual(['lunjian_qunxiahui_pvp_success', { qunxiahui_success_rank: place }]);
  await closeResult();
  expect([QunXianHuiConfig.myRank, entry(3).lblRank.text, tickets()]).toEqual([place, `${place}`, '7/8']);
  expect([rests.mock.calls.length > 0, plays.mock.calls.length]).toEqual([true, 0]);
});

test('one who has dropped may challenge all above him, and positions without an entry are hidden', async () => {
  await open();
  const list = [{ ranking: 50, userId: player.role.userId }, { ranking: 45 }, { ranking: 51 }];
  await push(player, 'QxhRefreshList_C', { type: 2, list });
  expect(offers()).toEqual(['fight', 'own', 'sweep', undefined, undefined, undefined]);
});

test('sweeps pay for each ticket, once for a double tap, and do not set the clock of the tickets back', async () => {
  await open();
  const tokens = bagOf(player).balanceOf(TOKEN);
  click(entry(4).btnClear2);
  click(entry(4).btnClear2);
  await settle();
  const result = VictoryModule.getInstance().moduleUI!.dataSource;
  expect(result.reward!.find(({ templateId }) => templateId === TOKEN)!.count).toBe(50);
  expect([tickets(), entry(4).btnClear2.label, bagOf(player).balanceOf(TOKEN)]).toEqual([
    '3/8',
    '扫荡3次',
    tokens + 50,
  ]);
  await closeResult();

  passTime(20_000);
  await press(view().btnRefresh);
  expect(view().lblAddEnemy.secondsLeft).toBeLessThan(base.propCd - 19);
  passTime((base.propCd - 20) * 1000);
  await settle(1500);
  expect([tickets(), entry(4).btnClear2.label]).toEqual(['4/8', '扫荡4次']);
  passTime(3 * base.propCd * 1000);
  await settle(1500);
  expect(tickets()).toBe('7/8');
});

test('without a ticket he is offered some, and above the cap none comes back', async () => {
  await open('qunXianHuiNoTickets');
  await press(entry(2).btnFight);
  const dialog = topWindow<TabFrame2<BuyCountPanel>>();
  await press(dialog.panelView.btnBuy);
  expect([dialog.onStage, tickets(), view().lblAddEnemy.text]).toEqual([false, '10/8', '']);
  await press(view().tickets.btn_add);
  expect(dialog.onStage).toBe(false);
});

test('places that were reached pay once, also when the ladder closes first', async () => {
  await open();
  const { list } = view().success.panelView;
  const claimable = () => list.array.filter(row => row!.state === RewardState.CLAIMABLE).map(row => row!.reward.id);
  await press(view().btnSuccessReward);
  const ids = claimable();
  expect([ids.at(-1), ids.includes(1), RedPointUtil.hasRedId(RedID.v800052)]).toEqual([9, false, true]);
  for (const id of ids) {
    list.scrollTo(id - 1);
    click(list.cellAt(id - 1)!.btnGet);
    if (id === ids.at(-1)) ladder().close();
    expect(await takeRewards()).toContain(`240004 x${500 - 50 * id}`);
    await settle();
  }
  expect([ladder().mainMesg!.getIds, RedPointUtil.hasRedId(RedID.v800052)]).toEqual([ids, false]);

  ladder().show();
  await settle();
  await push(player, 'QxhMain_C', { topRanking: 0 });
  expect(claimable()).toEqual([]);
});

test('names in the log are no markup, and a robot in first place does not unrank the player', async () => {
  await open();
  await press(view().btnLog);
  expect(view().log.panelView.list.cellAt(2)!.leftName.text).toContain(HtmlUtil.escape(MARKUP_NAME));
  await press(view().log.btnClose);
  await press(view().btnRank);
  await push(player, 'QxhRankList_C', { list: [{ ranking: 1, type: 0 }] });
  expect(ladder().rankFrame.panelView.myRank.text).toBe(`我的排行：${entry(3).lblRank.text}`);
});

test('lends its ranking window without opening, and reports the own place when it does', async () => {
  await playGame();
  const voList = [{ ranking: 1, type: RankType.CHAPTER, name: '甲' }];
  DispatchManager.dispatchEventN(ModuleCommand.Persion_Rank, { voList, myRanking: 7, myChapter: '3-2' });
  await settle();
  const { onStage, panelView } = ladder().rankFrame;
  expect([onStage, ladder().isPop, panelView.myRank.text]).toEqual([true, false, '我的排行：7']);

  const report = vi.spyOn(ReportManager, 'event');
  ladder().show();
  await settle();
  expect(report).toHaveBeenCalledWith('lunjian_qunxiahui_pvp_display', {
    qunxiahui_current_rank: Number(entry(3).lblRank.text),
  });
});
