import { expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { DongTianData } from '#data/home/DongTianData';
import type { DisplayNode } from '#engine';
import { click, until } from '#engine/headless/headless';
import { DAY, SECOND } from '#local/Clock';
import { treasures, WAGE } from '#local/features/dongTian/rows';
import { settingsOf } from '#local/features/setting';
import { playGame } from '#local/headless';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { press, regainLink, settle, takeRewards } from '../base/headless';
import { alert, enterLand, land, slot, waitSeconds, windows } from './headless';

async function openManager() {
  await press(land().btn_auto);
  return windows().manager.shown!;
}

/** The payment comes back apart from any request. */
async function buy(button: DisplayNode): Promise<void> {
  const { rmb } = GameData.roleVO;
  click(button);
  await until(() => GameData.roleVO.rmb > rmb, 'the payment');
  await settle();
}

async function openBowl() {
  await press(land().btn_jbp);
  return windows().bowl.shown!.panelView;
}

test('the manager is tried, sends idle workers to the ticked treasures only, and is stopped', async () => {
  const { estate, notices } = await enterLand();
  for (const [place, one] of estate.ownLand.entries()) {
    one.fill({ templateId: place < 2 ? WAGE : ClientConst.COIN, count: 1, level: place + 1 });
  }
  const manager = await openManager();
  const state = () => [manager.btn_go.label, manager.btn_xf.visible, RedPointUtil.hasRedFromUI(land().btn_auto)];
  expect([...state(), manager.txt_no.text, manager.txt_time.text]).toEqual(['试 用', false, false, '暂未雇佣', '3天']);
  await press(manager.btn_go);
  await press(alert()!.okButton);
  expect(state()).toEqual(['自 动', true, true]);

  const rows = manager._list.cells;
  for (const row of rows.filter(({ lock }) => !lock.visible)) click(row.btn_check);
  await press(manager.btn_go);
  expect(notices).toEqual(['请先设定需采集的道具']);
  click(rows[0]!.btn_check);
  rows[0]!.combox.selectedIndex = 1;
  await press(manager.btn_go);
  await waitSeconds(1);
  expect([...state(), land().btn_auto.skin]).toEqual(['中 止', true, false, 'dongTian/btn_auto2.png']);
  expect([estate.jobs.map(({ index }) => index), slot(2).upBox.visible]).toEqual([[2], true]);

  await press(manager.btn_go);
  expect([...state(), estate.home.manager.isAuto]).toEqual(['自 动', true, true, false]);
});

test('the choice comes from the stored settings, and only a change saves it', async () => {
  const { player } = await enterLand('landManagerIdle');
  const [first, second] = treasures.map(({ tid }) => tid);
  const DingTian = `999,0,1|${second},9,1|${first},2,0`;
  Connection.getInstance().dispatchEvent(Cmd.HangSendSetting_C, { setting: JSON.stringify({ DingTian }) });
  const { _list } = await openManager();
  const shown = _list.cells.slice(0, 3).map(({ btn_check, combox }) => `${btn_check.selected} ${combox.selectedLabel}`);
  expect([shown, DongTianData.getInstance().setDataArr.join('|')]).toEqual([
    ['false 3级', 'true 5级', 'true 1级'],
    DingTian,
  ]);
  await press(_list.cellAt(0)!.btn_check);
  expect(JSON.parse(settingsOf(player).text).DingTian).toBe(`999,0,1|${second},9,1|${first},2,1`);
});

test('a hire that has run out is bought anew, and then prolonged', async () => {
  const { player, estate, notices } = await enterLand('landManagerGone');
  const manager = await openManager();
  expect([manager.btn_go.visible, manager.xfBox.money3.text]).toEqual([false, '¥50']);
  await buy(manager.xfBox.money1);
  expect([manager.xfBox.visible, manager.btn_go.label, notices.at(-1)]).toEqual([false, '自 动', '续费成功']);

  await press(manager.btn_xf);
  await buy(windows().renewal.shown!.offers.money2);
  const days = ((estate.home.manager.until - player.clock.seconds) * SECOND) / DAY;
  expect([Math.round(days), windows().renewal.shown]).toEqual([37, undefined]);
  expect(manager.txt_time.text).toMatch(/^雇佣中：36天/);
});

test('time that was bought while the link was lost shows in the open renewal', async () => {
  const { estate } = await enterLand('landManagerIdle');
  await press((await openManager()).btn_xf);
  const left = () => windows().renewal.shown!.txt_time.text;
  expect(left()).toMatch(/^剩余雇佣时长：1天/);
  estate.home.manager.until += (30 * DAY) / SECOND;
  await regainLink();
  expect(left()).toMatch(/^剩余雇佣时长：31天/);
});

test.each([
  [[], false],
  [['landManagerIdle'], true],
  [['landManagerWorking'], false],
  [['landManagerGone'], false],
])('at the login %j the mark on the home button shows: %s', async (situations, isMarked) => {
  await playGame({ situations });
  expect(MainUIModule.getInstance().moduleUI!.dtPop.visible).toBe(isMarked);
});

test('a bowl is bought, and then leads to the lands where it fills', async () => {
  const { estate } = await enterLand();
  const bowl = await openBowl();
  const offer = () => [bowl.btn_go.visible, bowl.btn_buy.visible && bowl.btn_buy.label];
  expect(offer()).toEqual([true, false]);
  await press(bowl.btn_tab.items[1]!);
  await regainLink();
  expect(offer()).toEqual([false, '¥6']);
  await buy(bowl.btn_buy);
  expect([...offer(), estate.home.bowls[1]!.isBought]).toEqual([true, false, true]);
  await press(bowl.btn_go);
  expect([bowl.onStage, !!windows().exploration.shown]).toEqual([false, true]);
});

test('a claim belongs to the bowl that was asked for, and after the last the button goes', async () => {
  const { estate } = await enterLand('landBowls');
  estate.home.bowls[2]!.schedule = 100;
  const bowl = await openBowl();
  expect([bowl.btn_tab.selectedIndex, bowl.btn_buy.label]).toEqual([1, '领 取']);
  click(bowl.btn_buy);
  click(bowl.btn_buy);
  click(bowl.btn_tab.items[2]!);
  expect(await takeRewards()).toEqual([`${ClientConst.DIAMOND_BIND} x480`]);
  expect([bowl.ylq.visible, land().btn_jbp.visible]).toEqual([false, true]);

  click(bowl.btn_buy);
  windows().bowl.close();
  expect(await takeRewards()).toEqual([`${ClientConst.DIAMOND_BIND} x3000`]);
  expect(land().btn_jbp.visible).toBe(false);
});
