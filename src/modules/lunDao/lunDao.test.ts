import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import type { ComboBox } from '#engine';
import { click, drag, passTime, until } from '#engine/headless/headless';
import { DAY } from '#local/Clock';
import { entrantsOf, tournamentOf } from '#local/features/lunDao/tournament';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { World } from '#local/server';
import {
  openWindow,
  plain,
  press,
  regainLink,
  rewardPopup,
  settle,
  takeRewards,
  topWindow,
} from '#modules/base/headless';
import { closeResult, finishFight } from '#modules/fight/headless';
import type { BuyCountPanel } from '#modules/shop/view/BuyCountPanel';
import type { LunDaoGuess_S } from '#proto';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { placeholderOf, SLOTS } from './bracket';
import { LunDaoConfig } from './LunDaoConfig';
import { LunDaoModule } from './LunDaoModule';
import { LunDaoSubWindowModule } from './LunDaoSubWindowModule';

let world: World;
let player: Player;

const tournament = () => LunDaoModule.getInstance();
const windows = () => LunDaoSubWindowModule.getInstance();
const view = () => tournament().moduleUI!;

async function open(...situations: string[]): Promise<void> {
  ({ world, player } = await playGame({ situations }));
  openWindow(UI.UI_LUN_DAO);
  await settle();
}

async function choose(box: ComboBox, index: number): Promise<void> {
  box.selectedIndex = index;
  await settle();
}

test('a fight of the debate raises the score, whose rewards are claimed at once', async () => {
  await open('fightsWon');
  const { _list, scoreBox, lblFightNum } = view().page2;
  const point = LunDaoConfig.getInstance().msg!.point + 90;
  click(_list.cellAt(2)!.card.btn_fight);
  await finishFight();
  expect(plain(view().endInfo.txt_fen1)).toBe(`${point}(+90)`);
  await closeResult();
  expect([scoreBox.txt_point.text, lblFightNum.text]).toEqual([`论道积分:${point}`, '斗法次数:4/5']);

  click(scoreBox.track.stops[0]!.reward.btn_claim);
  expect(await takeRewards()).toEqual(expect.arrayContaining(['240002 x10000', '233006 x50']));
  expect(scoreBox.track.stops.some(({ reward }) => reward.btn_claim.visible)).toBe(false);
});

test('free refreshes go before paid ones, each for a double tap, and fights are bought in a dialog that then closes', async () => {
  await open();
  const { btnRefresh, lblRefreshNum, btnAddFight, lblFightNum } = view().page2;
  const diamonds = GameData.roleVO.diamonds;
  const counts: string[] = [];
  for (let turn = 0; turn < 6; turn++) {
    await press(btnRefresh, 50);
    await press(btnRefresh);
    counts.push(plain(lblRefreshNum).replace(/^[\d.万]+\//, ''));
  }
  expect(counts).toEqual(['刷新次数:1/2', '10', '20', '30', '已无刷新次数', '已无刷新次数']);

  await press(btnAddFight);
  const dialog = topWindow<TabFrame2<BuyCountPanel>>();
  await press(dialog.panelView.btnBuy);
  expect([dialog.onStage, lblFightNum.text, diamonds - GameData.roleVO.diamonds]).toEqual([
    false,
    '斗法次数:10/5',
    210,
  ]);
});

test('the bracket opens on the newest stage, and shows how far each group has played', async () => {
  await open('lunDaoBracket');
  const { slots, stageTabs, cmbGroup } = view().page4;
  const empty = () => [...new Set(slots.map(({ txt_rank }) => txt_rank.text).filter(Boolean))];
  expect(empty()).toEqual(['16', '8']);
  await choose(cmbGroup, 3);
  expect(empty()).toEqual(['64', '32', '16', '8']);

  await press(stageTabs.tabs[2]!);
  expect([stageTabs.selected!.roleNum, player.deeds.total('LunDaoPkInfo_S')]).toEqual([64, 1]);
  await press(stageTabs.tabs[0]!);
  expect([empty(), slots.filter(({ lines }) => lines[0]?.zOrder).length]).toEqual([[], 7]);
  expect(slots.at(-1)!.txt_name.text).toContain(player.role.nickName);

  await push(player, 'LunDaoPkInfo_C', { val: 512, myZuId: 9, rankList: [{ zuId: 4 }, { zuId: 9 }] });
  expect(cmbGroup.selectedLabel).toBe('第9级');
  expect(placeholderOf(SLOTS.at(-1)!, 8)).toBe('决赛');
});

test('coins are collected and staked, and the dialog starts over with what is left', async () => {
  await open('lunDaoBracket');
  LunDaoConfig.getInstance().msg!.roleNum = 200;
  await press(view().page4.btn_jc);
  const guess = windows().guessFrame!.panelView;
  const vote = guess.vote.panelView;
  expect([guess.stageTabs.selected!.index, guess.stageTabs.tabs.map(({ lock }) => lock.visible)]).toEqual([
    2,
    [false, false, true],
  ]);
  await press(guess.stageTabs.tabs[1]!);
  expect(player.deeds.total('LunDaoGuess_S')).toBe(1);
  await press(guess.coinCell.btn_claim);
  expect([guess.coinBox.txt_count.text, guess.coinCell.btn_claim.visible]).toEqual(['80', false]);

  const cell = guess.list.cells.find(({ btnVote }) => btnVote.visible)!;
  const { bei, heat } = cell.dataSource;
  await press(cell.btnVote);
  await press(vote.btnVote);
  expect([vote.lblStage.text, player.deeds.total('LunDaoVote_S')]).toEqual(['16强', 0]);
  vote.hs.value = 2;
  await press(vote.btnVote);
  expect([vote.lblOfCoins.text, cell.lblHeat.text, guess.coinBox.txt_count.text]).toEqual([
    '0/78',
    `${heat + 2}`,
    '78',
  ]);
  vote.hs.value = 4;
  expect([vote.lblWin, vote.lblLose].map(plain)).toEqual([`可获得:${6 * bei}`, '可获得:30']);
});

test('a lost link leaves the stage and the group chosen, and a stake reaches the contestant who was shown', async () => {
  await open('lunDaoBracket');
  const { page4, btn_cai, btn_gift } = view();
  await press(page4.stageTabs.tabs[0]!);
  await choose(page4.cmbGroup, 5);
  await regainLink();
  expect([page4.stageTabs.selected!.index, page4.cmbGroup.selectedIndex]).toEqual([1, 5]);

  await press(btn_cai);
  const { list, cmbGroup, vote } = windows().guessFrame!.panelView;
  await choose(cmbGroup, 1);
  const chosen = list.array.find(contestant => !contestant!.win)!;
  await regainLink();
  expect([cmbGroup.selectedLabel, list.array.map(contestant => contestant!.userId)]).toEqual([
    '第2组',
    expect.arrayContaining([chosen.userId]),
  ]);
  await press(list.cells.find(({ btnVote }) => btnVote.visible)!.btnVote);
  vote.panelView.hs.value = 3;
  await regainLink();
  await press(vote.panelView.btnVote);
  expect(list.array.find(contestant => contestant!.userId === chosen.userId)!.tou).toBe(3);
  expect([vote.panelView.dataSource.tou, vote.panelView.hs.value]).toEqual([3, 0]);
  await press(vote.btnClose);
  await press(windows().guessFrame!.btnClose);

  await press(btn_gift);
  const { reward } = windows().rewardFrame!;
  await choose(reward.cmbGroup, 0);
  reward.list.height = 200;
  reward.list.scrollTo(reward.list.array.length);
  const { value } = reward.list.scrollBar;
  await regainLink();
  expect([reward.cmbGroup.selectedIndex, reward.list.scrollBar.value]).toEqual([0, value]);
  await choose(reward.cmbGroup, 1);
  expect([value > 0, reward.list.scrollBar.value]).toEqual([true, 0]);
});

test.each([
  ['goes on to', undefined, 3],
  ['stays with what the player has chosen, and unlocks', 0, 1],
])('on a new day the guessing page %s the stage that begins', async (_, chosen, shown) => {
  await open('lunDaoBracket');
  await press(view().btn_cai);
  const { stageTabs, coinCell } = windows().guessFrame!.panelView;
  await press(coinCell.btn_claim);
  if (chosen !== undefined) await press(stageTabs.tabs[chosen]!);
  tournamentOf(player).day = 3;
  player.clock.advance(DAY);
  await until(() => !stageTabs.tabs[2]!.lock.visible, 'the new stage');
  expect(stageTabs.selected!.index).toBe(shown);
});

test('the guessing page lives on after a refusal, shows what was chosen last, and bears to have no stage', async () => {
  await open('lunDaoBracket');
  await press(view().btn_cai);
  const { stageTabs, cmbGroup, list, imgEmpty } = windows().guessFrame!.panelView;
  const asked: string[] = [];
  world.game.link.onRequest = (name, request) => {
    if (name !== 'LunDaoGuess_S') return;
    const { day, group } = request as LunDaoGuess_S;
    asked.push(`${day}.${group}`);
    if (asked.length === 2 || asked.length === 4) player.refuse('稍后再试');
  };
  await press(stageTabs.tabs[0]!);
  for (let attempt = 0; attempt < 2; attempt++) await choose(cmbGroup, 39);
  for (let attempt = 0; attempt < 2; attempt++) await press(stageTabs.tabs[1]!);
  expect([asked, cmbGroup.selectedLabel]).toEqual([['1.1', '1.40', '1.40', '2.1', '2.1'], '第1组']);

  const [first] = list.array;
  click(stageTabs.tabs[0]!);
  await press(stageTabs.tabs[1]!);
  await push(player, 'LunDaoGuess_C', { day: 1, list: [{ userId: 'late' }] });
  await push(player, 'LunDaoVote_C', { userId: first!.userId, tou: 5 });
  expect(list.array[0]).toMatchObject({ userId: first!.userId, tou: 5 });

  await push(player, 'LunDaoGuess_C', {});
  expect([imgEmpty.visible, cmbGroup.visible]).toEqual([true, false]);
  await press(stageTabs.tabs[1]!);
  expect(imgEmpty.visible).toBe(false);
});

test('the final is shown in pairs, and an odd contestant stands alone', async () => {
  await open('lunDaoFinal');
  await press(view().btn_cai);
  const { listFinal, cmbGroup } = windows().guessFrame!.panelView;
  expect([listFinal.array.length, cmbGroup.visible]).toEqual([4, false]);
  await push(player, 'LunDaoGuess_C', { day: 3, list: [{}, {}, {}] });
  expect([0, 1].map(row => listFinal.cellAt(row)!.second.visible)).toEqual([true, false]);
});

test('rankings ask once for a tab or a group, and drop the replies of other tabs', async () => {
  await open();
  await press(view().btn_rank);
  const frame = windows().rankFrame!;
  const { cmbGroup, lblMyRank, lblNote } = frame.rank!;
  expect([cmbGroup.selectedLabel, lblNote.text, player.deeds.total('LunDaoRank_S')]).toEqual([
    '金丹组',
    '*辨法前512名的仙友晋级论道阶段',
    1,
  ]);
  await choose(cmbGroup, 0);
  await push(player, 'LunDaoRank_C', { type: 4, num: 512 });
  expect([cmbGroup.selectedLabel, lblMyRank.text]).toEqual(['筑基组', '我的排名：未上榜']);

  await press(frame.btnTab.items[1]!);
  await push(player, 'LunDaoRank_C', { type: 2, list: [1, 2, 4, 4, 64, 65].map(rank => ({ rank })) });
  const { tiers } = frame.rank2!;
  expect(tiers.map(({ list }) => list.array.map(row => row!.rank))).toEqual([[1], [4, 4, 2], [], [64]]);
  expect([tiers[1]!.list.height, tiers[2]!.lblEmpty.visible]).toEqual([279, true]);
});

test('a drag runs through the tiers into the last one, and back', async () => {
  await open();
  await press(view().btn_rank);
  await press(windows().rankFrame!.btnTab.items[1]!);
  await push(player, 'LunDaoRank_C', { type: 2, list: Array.from({ length: 30 }, (_, row) => ({ rank: row + 1 })) });
  const standings = windows().rankFrame!.rank2!;
  const { column, tiers } = standings;
  const [outer, inner] = [column.vScrollBar, tiers.at(-1)!.list.scrollBar];
  const pull = async (by: number) => {
    for (let turn = 0; turn < 5; turn++) {
      drag(standings, 0, by);
      await settle(1000);
      expect(inner.value === 0 || outer.value === outer.max).toBe(true);
    }
    return [outer.value, inner.value];
  };
  expect(inner.max).toBeGreaterThan(0);
  expect(await pull(-400)).toEqual([outer.max, inner.max]);
  expect(await pull(400)).toEqual([0, 0]);
});

test('a purchase in the shop is shown once', async () => {
  await open();
  await press(view().btn_shop);
  const { _list, txt_count } = windows().shopFrame!.panelView;
  click(_list.cellAt(0)!.buyBox);
  expect(await takeRewards()).toEqual(['230102 x20']);
  await settle();
  expect([rewardPopup(), txt_count.text]).toEqual([undefined, '460']);
});

test('rewards by score are claimed once, and those by place wait for the end', async () => {
  await open();
  await press(view().btn_gift);
  const { reward, btnTab } = windows().rewardFrame!;
  expect(reward.list.array[0]!.words).toBe('1500~以上');
  click(reward.btnGet);
  expect(await takeRewards()).toHaveLength(3);
  expect(reward.btnGet.visible).toBe(false);
  await press(btnTab.items[1]!);
  expect(reward.list.array.slice(0, 4).map(row => row!.places ?? row!.words)).toEqual([1, 2, '4强', '8强']);
  await press(windows().rewardFrame!.btnClose);
  expect(windows().rewardFrame!.onStage).toBe(false);
  expect([reward.btnGet.visible, reward.btnGet.disabled]).toEqual([true, true]);
});

test('the champion is worshipped, and those before him are leafed through', async () => {
  await open('lunDaoCelebration');
  await press(view().page5.btn_cb);
  expect(view().page5.txt_count.text).toBe('今天剩余次数:2');
  const [winner] = entrantsOf(player, 3, 1).filter(({ isOut }) => !isOut);
  expect(view().page5.champion.txt_name.text).toBe(winner!.person.nickName);
  await press(view().btn_wj);
  const { lblJie, btnLeft, btnRight, boxChampion } = windows().previous!;
  expect([lblJie.text, btnRight.visible]).toEqual(['第3届', false]);
  await press(btnLeft);
  await press(btnLeft);
  expect([lblJie.text, btnLeft.visible]).toEqual(['第1届', false]);
  const users = Array.from({ length: 9 }, () => ({ stage: { stage: 1 } }));
  await push(player, 'LunDaoPrevious_C', { list: [{ session: 4, users }] });
  const { tabPanel, tabChampions } = windows().previous!;
  const chosen = tabChampions.items[8]!;
  expect([chosen.selected, chosen.toStage({ x: chosen.width, y: 0 }).x]).toEqual([true, tabPanel.width]);
  await push(player, 'LunDaoPrevious_C', {});
  expect([boxChampion, btnLeft, btnRight].some(({ visible }) => visible)).toBe(false);
});

test('the invitation ends with its time, and can be silenced for a day', async () => {
  ({ world, player } = await playGame());
  const isInvited = async (endTime = 600) => {
    await push(player, 'LunDaoPop_C', { endTime });
    return tournament().tipPanel!.onStage;
  };
  await isInvited(0);
  passTime(1100);
  const popup = tournament().tipPanel!;
  expect([popup.onStage, await isInvited()]).toEqual([false, true]);
  click(popup.btn_check);
  await press(popup.btn_go);
  expect([tournament().isPop, await isInvited()]).toEqual([true, false]);
  player.clock.advance(DAY);
  await settle();
  expect(await isInvited()).toBe(true);
});
