import { expect, test } from 'vitest';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TongJingConfig } from '#data/contests/TongJingConfig';
import { GameData } from '#data/GameData';
import { click, passTime } from '#engine/headless/headless';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { alerts, openWindow, press, settle, takeRewards } from '#modules/base/headless';
import { CheckInfoModule } from '#modules/checkInfo/CheckInfoModule';
import { closeResult, finishFight } from '#modules/fight/headless';
import { fightEvent } from '#modules/report/fightEvents';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RealmBattleModule } from './RealmBattleModule';

let player: Player;

const contest = () => RealmBattleModule.getInstance();
const view = () => contest().moduleUI!;
const refreshText = () => HtmlUtil.filterHtml(view().lblRefreshNum.text);

async function open(...situations: string[]): Promise<void> {
  ({ player } = await playGame({ situations }));
  openWindow(FunctionUIConst.UI_REALM_BATTLE);
  await settle();
}

test('a win brings the score of the position and completes a task', async () => {
  await open('fightsWon');
  const score = TongJingConfig.getInstance().myScore + 20;
  click(view().card2.btn_fight);
  await finishFight();
  expect([HtmlUtil.filterHtml(contest().summary.txt_fen1.text), contest().summary.boxGift.visible]).toEqual([
    `${score}(20)`,
    false,
  ]);
  await closeResult();
  expect([view().lblFightNum.text, RedPointUtil.hasRedId(RedID.v800081)]).toEqual(['征战次数:4/5', true]);

  await press(view().btnTask);
  const { list } = view().tasks.panelView;
  click(list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240009 x20');
  await settle();
  expect([list.cellAt(0)!.imgClaimed.visible, RedPointUtil.hasRedId(RedID.v800081)]).toEqual([true, false]);
  await press(list.cellAt(1)!.btn_go);
  expect([view().tasks.onStage, view().onStage]).toEqual([false, true]);
});

test('fights and refreshes are bought up to their limits, and the end of the day stays', async () => {
  await open('realmBattleSpent');
  const diamonds = GameData.roleVO.diamonds;
  const secondsLeft = view().lblTime.secondsLeft;
  await press(view().card1.btn_fight);
  expect([player.deeds.total('fought'), refreshText().split('/')[1]]).toEqual([0, '10']);
  passTime(10_000);
  for (let turn = 0; turn < 4; turn++) {
    await press(view().btnAddFight);
    for (const { okButton } of alerts()) await press(okButton);
    await press(view().btnRefresh);
  }
  expect([view().lblFightNum.text, refreshText(), diamonds - GameData.roleVO.diamonds]).toEqual([
    '征战次数:3/5',
    '已无刷新次数',
    220,
  ]);
  expect(view().lblTime.secondsLeft).toBeLessThan(secondsLeft - 10);
});

test('in the highest group the rivals stand in rows, and three bodies fight', async () => {
  await open('realmBattleHighest', 'fightsLost');
  expect([view().fightBox.visible, view().fightList.array.map(rival => rival!.winScore)]).toEqual([
    false,
    [30, 20, 10, 5, 5],
  ]);
  const score = TongJingConfig.getInstance().myScore - 15;
  click(view().fightList.cellAt(0)!.btnFight);
  expect(fightEvent(await finishFight())).toEqual(['lunjian_zhengba_pvp_failure', { zhengba_failure_rank: score }]);
  expect(contest().summary.txt_fen1.text).toContain('(-15)');
});

test('homage is paid once, and what the server leaves out is not shown', async () => {
  await open();
  const { supreme } = view();
  await press(view().btnRank2);
  expect(supreme.list.array.filter(entry => entry!.zhiba).map(entry => entry!.ranking)).toEqual([4, 5, 6, 7, 8, 9, 10]);
  click(supreme.btnZan);
  expect(await takeRewards()).toEqual(['240004 x20']);
  await press(supreme.btnZan);
  expect([supreme.btnZan.skin, RedPointUtil.hasRedFromUI(view().btnRank2)]).toEqual([
    'realmBattle/btn_yichaobai.png',
    false,
  ]);

  await push(player, 'RealmBattleSupreme_C', { list: [] });
  expect([supreme.myRank.lblUnranked.visible, supreme.myRank.lblName.text]).toEqual([true, player.role.nickName]);
  await push(player, 'RealmBattleMain_C', { realm: 3, clist: [{}, {}], topList: [{ ranking: 1 }] });
  const { card2, card3, rank1, rank2, btnRank2, lblTime } = view();
  expect([card2, card3, rank1, rank2, btnRank2, lblTime].map(({ visible }) => Number(visible))).toEqual([
    1, 0, 1, 0, 0, 0,
  ]);
});

test('the tasks stand there before any of them is under way, and a rival is looked at by his plate', async () => {
  await open();
  await push(player, 'RealmBattleTask_C', {});
  expect(view().tasks.panelView.list.array).not.toEqual([]);
  click(view().card1.plate);
  await settle();
  expect(CheckInfoModule.getInstance().isPop).toBe(true);
});
