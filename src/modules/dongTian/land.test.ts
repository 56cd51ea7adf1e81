import { expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { click, passTime } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { neighbours } from '#local/features/dongTian/Estate';
import { WAGE } from '#local/features/dongTian/rows';
import { push } from '#local/headless';
import type { Player } from '#local/Player';
import type { DTTreasureVO, Part } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { press, regainLink, settle, takeRewards } from '../base/headless';
import { GuideControls } from '../guide/GuideControls';
import { GuideModule } from '../guide/GuideModule';
import { takesPress } from '../guide/view/places';
import { DongTianModule } from './DongTianModule';
import { alert, enterLand, land, openDetail, slot, visitNeighbour, waitSeconds, windows } from './headless';

const PEARLS = { templateId: WAGE, count: 10, level: 5 };

const closeLand = () => press(DongTianModule.getInstance().moduleUI!.btnClose);

function pushSlot(player: Player, fields: Part<DTTreasureVO>): Promise<void> {
  const { userId } = player.role;
  const list = [{ userId, index: 1, level: 1, item: PEARLS, ...fields }];
  return push(player, 'DongtianPanelRefresh_C', { userId, list });
}

test('more workers take less time, pull the treasure in, and come back with it', async () => {
  const { player, estate } = await enterLand();
  estate.ownLand[0]!.fill(PEARLS);
  await pushSlot(player, { level: PEARLS.level });
  const before = bagOf(player).balanceOf(WAGE);
  const detail = await openDetail(1);
  const offer = () => [detail.txt_count.text, detail.txt_time.text];
  expect(offer()).toEqual(['1/5', '收集时间：00:01:30']);
  for (let presses = 0; presses < 3; presses++) await press(detail.btn_more, 50);
  expect(offer()).toEqual(['3/5', '收集时间：00:00:45']);
  await push(player, 'DongtianRemainTime_C', { userId: player.role.userId, index: 1, fuwaNum: 2, remainTime: 1 });
  expect(offer()).toEqual(['3/5', '收集时间：00:00:45']);

  await press(detail.btn_get);
  expect([detail.onStage, land().txt_val1.text, slot(1).txt_num1.text]).toEqual([false, '闲【0】', '3']);
  await waitSeconds(22);
  expect(Math.abs(slot(1).itemBox.y - (228 + 27) / 2)).toBeLessThan(10);

  await openDetail(1);
  await waitSeconds(24);
  expect(await takeRewards()).toEqual([`${WAGE} x10`]);
  expect([detail.onStage, slot(1).onStage, land().txt_val1.text]).toEqual([false, false, '闲【3】']);
  expect([bagOf(player).balanceOf(WAGE) - before, estate.today.energy]).toEqual([10, 91]);
  expect(player.deeds.total('DongtianFinish_S')).toBe(1);
});

test('what is asked for on the land stays away once that is closed; a land that comes unasked opens it', async () => {
  const { player } = await enterLand();
  const module = DongTianModule.getInstance();
  for (const ask of [module.askWorkers, module.explore, () => module.goTo('0')]) {
    ask.call(module);
    module.close();
    await settle();
    expect([module.isPop, windows().workers.shown, windows().exploration.shown]).toEqual([false, undefined, undefined]);
    module.show();
    await settle();
  }
  module.close();
  await push(player, 'DongtianMain_C', { userId: player.role.userId });
  expect(module.isPop).toBe(true);
});

test('a list that is asked for anew does not come back once it is closed', async () => {
  await enterLand();
  const module = DongTianModule.getInstance();
  module.askWorkers();
  await settle();
  Connection.getInstance().dispatchEvent(Cmd.DongtianFuwaNum_C, { freeNum: 2 });
  expect(windows().workers.shown).toBeDefined();
  windows().workers.close();
  await settle();
  expect(windows().workers.shown).toBeUndefined();

  module.explore();
  await settle();
  module.exploreAnew();
  windows().exploration.close();
  await settle();
  expect(windows().exploration.shown).toBeUndefined();

  module.askWorkers();
  await settle();
  expect(windows().workers.shown).toBeDefined();
});

test('the box starts where the tug stands, and the side that ends first has the clock', async () => {
  const { player } = await enterLand();
  for (const [pos, y] of [
    [50, 162],
    [-100, 361],
    [250, 95],
  ]) {
    await pushSlot(player, { pos });
    expect(slot(1).itemBox.y).toBe(y);
  }
  const now = TimeUtil.getServerTime();
  for (const [own, rob, clocks, way] of [
    [300, 200, [false, true], 1],
    [200, 300, [true, false], -1],
    [200, 200, [false, false], -1],
  ] as const) {
    await pushSlot(player, { myFuwaNum: 1, robFuwaNum: 1, myRemainTime: now + own, robRemainTime: now + rob });
    const { timeBg1, timeBg2, itemBox } = slot(1);
    expect([[timeBg1.visible, timeBg2.visible], Math.sign(itemBox.y - 228)]).toEqual([clocks, way]);
  }
  await pushSlot(player, { myFuwaNum: 1, myRemainTime: now - 5 });
  passTime(3000);
  expect(slot(1).itemBox.y).toBe(27);
  await pushSlot(player, { level: 0 });
  expect(slot(1).onStage).toBe(false);
});

test('a guide finds the first treasure wherever workers have pulled it', async () => {
  const { player } = await enterLand();
  GuideModule.getInstance();
  await regainLink();
  await pushSlot(player, { pos: -100 });
  expect(takesPress(GuideControls.getInstance().get(GuideID.ID19)!)).toBe(true);
});

test.each([-1, 0, 1])('one end is told once, when the detail counts %i s longer than the land', async longer => {
  const { player } = await enterLand();
  const myRemainTime = TimeUtil.getServerTime() + 5;
  await pushSlot(player, { myFuwaNum: 1, myRemainTime });
  const detail = await openDetail(1);
  const remainTime = myRemainTime - TimeUtil.getServerTime() + longer;
  await push(player, 'DongtianRemainTime_C', { userId: player.role.userId, index: 1, fuwaNum: 1, remainTime });
  await waitSeconds(7);
  expect([player.deeds.total('DongtianFinish_S'), detail.onStage]).toEqual([1, false]);
});

test('one robber wins and one loses, and the log leads to the land of the winner', async () => {
  await enterLand('landContested');
  await press(land().gl);
  const rows = windows().workers.shown!.panelView._list;
  expect(rows.cells.map(({ toMe, toRival }) => [toMe.visible, toRival.visible])).toEqual([
    [false, true],
    [true, false],
  ]);
  await waitSeconds(61);
  expect(await takeRewards()).toHaveLength(1);
  expect(rows.array).toEqual([]);
  windows().workers.close();

  await press(land().btn_record);
  const [own, lost] = windows().log.shown!.panelView._list.cells;
  expect([own!.meBox.visible, own!.btn_go.visible, own!.txt_desc.color]).toEqual([true, false, ClientConst.GREEN]);
  expect([lost!.txt_name.text, lost!.txt_desc.color]).toEqual([neighbours[1]!.nickName, ClientConst.RED]);
  await press(lost!.btn_go);
  expect([land().txt_name.text, windows().log.shown]).toEqual([`${neighbours[1]!.nickName}的家园`, undefined]);
});

test('one treasure of a land is robbed at a time, and closing it leads home to the list of lands', async () => {
  const { player, estate } = await enterLand('landContested');
  await visitNeighbour();
  const { btn_refresh, btn_auto, btn_jbp, adBox, nameBg } = land();
  expect([btn_refresh, btn_auto, btn_jbp, adBox, nameBg].filter(({ visible }) => visible)).toEqual([nameBg]);

  const detail = await openDetail(2);
  expect([detail.ownBox.visible, detail.noOwn.visible, detail.btn_back.visible]).toEqual([false, false, false]);
  await press(detail.btn_get);
  expect(estate.idle).toBe(2);
  await openDetail(1);
  expect(detail.btn_get.label).toBe('抢 夺');
  await press(detail.btn_more);
  await press(detail.btn_get);
  expect([slot(1).me2.visible, slot(1).timeBg2.visible, land().txt_val1.text]).toEqual([true, true, '闲【0】']);
  await openDetail(4);
  expect(detail.txt_time.text).toBe('同一家园中只能抢夺一件宝物');
  windows().detail.close();

  await closeLand();
  const first = windows().exploration.shown!.panelView.nearby._list.cellAt(0)!;
  expect([land().onStage, nameBg.visible, first.badge.visible]).toEqual([true, false, true]);
  windows().exploration.close();
  await waitSeconds(61);
  expect([estate.home.bowls.map(({ schedule }) => schedule), estate.idle]).toEqual([[50, 0, 0], 5]);

  await takeRewards();
  const closings = player.deeds.total('DongtianClose_S');
  await closeLand();
  expect([land().onStage, player.deeds.total('DongtianClose_S') - closings]).toEqual([false, 1]);
});

test('one is sent at once, and more can follow him, also to a treasure that is robbed', async () => {
  const { estate } = await enterLand('landContested');
  estate.land(neighbours[0]!.userId)[3]!.fill(PEARLS);
  await visitNeighbour();
  click(slot(4).grid);
  await press(windows().detail.shown!.panelView.btn_get);
  expect(estate.idle).toBe(1);
  const detail = await openDetail(4);
  await press(detail.btn_more);
  await press(detail.btn_get);
  expect(estate.idle).toBe(0);
});

test('the detail of a treasure closes when another one takes its place, also while the link was lost', async () => {
  const { player, estate } = await enterLand();
  estate.ownLand[0]!.fill(PEARLS);
  await pushSlot(player, { level: 1 });
  const detail = await openDetail(1);
  await pushSlot(player, { level: 1, robFuwaNum: 1 });
  expect(detail.onStage).toBe(true);
  await pushSlot(player, { level: 2 });
  expect(detail.onStage).toBe(false);
  await openDetail(1);
  await regainLink();
  expect(detail.onStage).toBe(false);
});

test('a land that something else takes off stays closed, and a lost link brings the same land again', async () => {
  const { player } = await enterLand();
  await visitNeighbour();
  await regainLink();
  expect([player.deeds.total('DongtianMain_S'), land().nameBg.visible]).toEqual([3, true]);
  LayerManager.subPanel.removeChildren();
  await settle();
  expect(LayerManager.subPanel.uiList).toEqual([]);

  DongTianModule.getInstance().goTo(neighbours[2]!.userId);
  await settle();
  expect([land().onStage, player.deeds.total('DongtianMain_S')]).toEqual([true, 4]);
});

test('what stands open over the land outlasts a lost link, and closes when he goes to another', async () => {
  const { player } = await enterLand();
  await press(land().gl);
  await regainLink();
  expect([windows().workers.shown?.onStage, player.deeds.total('DongtianWufa_S')]).toEqual([true, 2]);
  windows().workers.close();
  await press(land().btn_record);
  await regainLink();
  expect(windows().log.shown).toBeDefined();
  DongTianModule.getInstance().goTo(neighbours[2]!.userId);
  await settle();
  expect(windows().log.shown).toBeUndefined();
});

test('without an idle worker nobody is sent, until one is called back, once for a double tap', async () => {
  const { estate } = await enterLand('landAllBusy');
  const detail = await openDetail(5);
  await press(detail.btn_more);
  expect([detail.txt_count.text[0], detail.txt_count.color]).toEqual(['0', ClientConst.RED]);
  await press(detail.btn_get);
  expect(estate.jobs).toHaveLength(3);

  await press(land().gl);
  const workers = windows().workers.shown!.panelView;
  // The second half of a double tap hits the treasure that has moved up.
  for (const wait of [400, 500]) await press(workers._list.cellAt(0)!.btn_back, wait);
  expect([workers._list.array.length, workers.txt_free.text, slot(1).upBox.visible]).toEqual([2, '【1】', false]);
  await press(workers._list.cellAt(0)!.btn_back);
  expect(workers._list.array).toHaveLength(1);
});

test('a worker is paid once, the source opens for the next, and the last ends the hiring', async () => {
  const { player } = await enterLand();
  await press(land().gl);
  const workers = windows().workers.shown!.panelView;
  const reds = () => [land().gl, workers.btn_hire].map(button => RedPointUtil.hasRedFromUI(button));
  expect(reds()).toEqual([true, true]);
  click(workers.btn_hire);
  await press(workers.btn_hire);
  expect([workers.txt_total.text, bagOf(player).balanceOf(WAGE), ...reds()]).toEqual(['【4】', 15, false, false]);

  const opened: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, (id: unknown) => opened.push(id), opened);
  click(workers.btn_hire);
  expect(opened).toEqual([FunctionUIConst.UI_PROPS_GET_WAY]);
  await push(player, 'DongtianEmploy_C', { totalNum: 6, freeNum: 6 });
  await settle();
  expect([workers.txt_full.visible, workers.btn_hire.visible, workers.cost.visible]).toEqual([true, false, false]);
});

test('the tick of the refresh counts only with a yes', async () => {
  const { player, estate, notices } = await enterLand();
  const diamonds = () => bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  const before = (GameData.roleVO.diamond = diamonds());
  await press(land().btn_refresh);
  const tip = windows().refreshTip.shown!;
  click(tip.btn_check);
  await press(tip.btn_close);
  await press(land().btn_refresh);
  expect([tip.onStage, player.deeds.total('DongtianRefresh_S')]).toEqual([true, 0]);

  estate.today.refreshes = 2;
  click(tip.btn_check);
  await press(tip.btn_refresh);
  click(land().btn_refresh);
  await press(land().btn_refresh);
  expect([tip.onStage, before - diamonds()]).toEqual([false, 40]);
  click(land().btn_refresh);
  expect(notices).toContain('刷新次数不足');
});

test('a video brings a special treasure, for which refresh and recall ask first', async () => {
  const { estate } = await enterLand();
  GameData.roleVO.monthPrivilege = 1;
  await press(land().btn_an);
  await press(windows().videoRefresh.shown!.btn_watch);
  expect([land().txt_free.text, slot(1).dataSource.level, slot(1).timeBg2.visible]).toEqual(['免费刷新：2/3', 5, true]);
  await press(land().btn_refresh);
  await press(alert()!.noButton);
  expect(windows().refreshTip.made).toBeUndefined();

  await press((await openDetail(1)).btn_get);
  await press((await openDetail(1)).btn_back);
  expect(estate.idle).toBe(2);
  await press(alert()!.okButton);
  expect([estate.idle, land().txt_val1.text]).toEqual([3, '闲【3】']);
});

test('a special treasure that came by push is asked about, and its time ends nothing', async () => {
  const { player } = await enterLand();
  await pushSlot(player, { level: 0 });
  await pushSlot(player, { specialTime: TimeUtil.getServerTime() + 2 });
  await waitSeconds(3);
  await press(land().btn_refresh);
  expect([!!alert(), slot(1).onStage, player.deeds.total('DongtianFinish_S')]).toEqual([true, true, 0]);
});

test('the list of lands rests after a refresh, and leaves out the own land', async () => {
  const { player } = await enterLand();
  await press(land().btn_tx);
  const { btn_refresh, txt_time, nearby, friends } = windows().exploration.shown!.panelView;
  await press(btn_refresh);
  expect([btn_refresh.disabled, txt_time.text]).toEqual([true, '00:30']);

  const lands = { nearby: [{ userId: player.role.userId }], daoyou: [{ userId: '7', name: '<b>甲' }] };
  await push(player, 'DongtianExplore_C', { ...lands, remainTime: 1 });
  await waitSeconds(2);
  expect([btn_refresh.disabled, txt_time.text, nearby.imgEmpty.visible]).toEqual([false, '', true]);
  expect([friends.y, friends.height, friends._list.cellAt(0)!.txt_name.text]).toEqual([486, 217, '&lt;b&gt;甲']);
});
