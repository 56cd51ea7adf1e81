import { expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { click, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { warOf } from '#local/features/legionFight/war';
import { MERIT, WAR_TOKEN } from '#local/features/legionFight/warRows';
import { push } from '#local/headless';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RewardState } from '#ui/rewards/RewardState';
import { pressEach, rewardPopup, settle, takeRewards } from '../base/headless';
import { closeResult, finishFight } from '../fight/headless';
import { TurnbaseFightModule } from '../fight/TurnbaseFightModule';
import { confirm, playWith } from '../legion/headless';
import { LegionFightConfig } from './LegionFightConfig';
import { LegionFightModule } from './LegionFightModule';

const view = () => LegionFightModule.getInstance().moduleUI!;
const windows = () => LegionFightModule.getInstance().windows;

test('the player is matched, buys a bonus and beats three opponents', async () => {
  const { notices } = await playWith(UI.UI_LEGION_FIGHT, 'fightsWon');
  const { card, bonuses, summary, winPop, attackEnd } = windows();
  const { fightBox } = view();
  await pressEach(view().btn_fight);
  expect([card.onStage, fightBox.visible]).toEqual([true, false]);
  await settle();
  // The second tap of a double one falls on a bonus that costs diamonds.
  await pressEach(card);
  await pressEach(bonuses._list.cellAt(1)!.btn_buy);
  expect([bonuses.onStage, view().attack!.addKey]).toEqual([true, 0]);
  await settle();
  await pressEach(bonuses._list.cellAt(1)!.btn_buy, fightBox.btn_check, fightBox.btn_oneKey);
  expect([notices, fightBox.btn_check.selected]).toEqual([['还需要战胜3个玩家解锁', '个人积分达到100解锁'], false]);

  for (const [points, heals] of [
    [20, false],
    [15, true],
    [10, false],
  ] as const) {
    await pressEach(fightBox.opponents[0]!.btn_fight);
    await finishFight();
    expect([summary.onStage, summary.txt_point.text.includes(`+${points}`), winPop.onStage]).toEqual([
      true,
      true,
      false,
    ]);
    await closeResult();
    expect(winPop.onStage).toBe(heals);
    winPop.close();
  }
  expect(attackEnd.txt_desc.text).toContain('帮派3名成员');
  await pressEach(attackEnd.btn_yes);
  expect([fightBox.visible, LegionFightConfig.getInstance().msg!.point]).toEqual([false, 105]);
});

test('a veteran strikes back from the records with one key, but not during an attack', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_FIGHT, 'fightsWon', 'legionFightVeteran');
  const { records, bonuses, attackEnd, card } = windows();
  const strikeBack = async () => {
    await pressEach(view().btn_zb);
    await pressEach(records.btnTab.items[1]!);
    await pressEach(records.panelView._list.cellAt(0)!.btn_fight);
  };
  await strikeBack();
  expect([card.onStage, bagOf(player).balanceOf(WAR_TOKEN)]).toEqual([false, 4]);
  await pressEach(bonuses.btnClose, view().btn_close);
  await strikeBack();
  expect(notices).toEqual(['请先完成还未结束的进攻']);

  await pressEach(records.btnClose, view().btn_fight, bonuses.btnClose, view().fightBox.btn_oneKey);
  await confirm();
  await finishFight();
  await closeResult();
  expect([attackEnd.onStage, warOf(player).points]).toEqual([true, 145]);
});

test('an opponent whose defeat is closed without a link has gone when the link is back', async () => {
  const { player } = await playWith(UI.UI_LEGION_FIGHT, 'fightsWon', 'legionFightAttack');
  const { fightBox } = view();
  const standing = () => fightBox.opponents.filter(({ visible }) => visible).length;
  await pressEach(view().btn_fight);
  await pressEach(fightBox.opponents[0]!.btn_fight);
  await finishFight();
  const before = standing();
  const lost = Connection.getInstance();
  player.server.link.drop();
  await until(() => !lost.connected, 'the cut');
  await closeResult();
  await until(() => standing() < before, 'the news');
});

test('who is expelled during an attack can leave the war', async () => {
  const { player } = await playWith(UI.UI_LEGION_FIGHT, 'legionFightAttack', 'legionExpelled');
  await pressEach(view().btn_fight);
  player.clock.advance(5000);
  await push(player, 'Idle_C');
  expect(view().fightBox.visible).toBe(true);
  await pressEach(view().btn_close);
  expect(view().onStage).toBe(false);
});

test('another match comes in while the overview is open, and leaves an attack alone', async () => {
  const { player } = await playWith(UI.UI_LEGION_FIGHT);
  await push(player, 'LegionFightMain_C', { state: 2, matchNum: 2, costTime: 2 });
  await settle(2500);
  expect(view().txt_need.text).toBe('3');
  await push(player, 'LegionFightMain_C', { state: 2, matchNum: 2, costTime: 5 });
  await pressEach(view().btn_fight);
  await settle();
  await pressEach(windows().card);
  await settle(5000);
  expect(view().fightBox.visible).toBe(true);
});

test('a fight that is skipped and lost shows its summary at once and ends the attack', async () => {
  const { player } = await playWith(UI.UI_LEGION_FIGHT, 'fightsLost', 'legionFightVeteran', 'legionFightAttack');
  const { summary, attackEnd } = windows();
  const { fightBox } = view();
  await pressEach(view().btn_fight, fightBox.btn_check, fightBox.opponents[1]!.btn_fight);
  await settle();
  expect([TurnbaseFightModule.getInstance().isPop, summary.onStage, attackEnd.onStage]).toEqual([false, true, false]);
  expect(summary.txt_point.text).toContain('-5');
  await closeResult();
  expect([fightBox.visible, LegionFightConfig.getInstance().msg!.legionId]).toEqual([false, 0]);

  // The overview that the popup's closing asks for comes too late; only a push opens the war again.
  click(attackEnd.btn_yes);
  await pressEach(view().btn_close);
  expect(view().onStage).toBe(false);
  await push(player, 'LegionFightMain_C', { state: 2 });
  expect(view().onStage).toBe(true);
});

test('rewards are claimed and goods bought, each on its own tab', async () => {
  const { player } = await playWith(UI.UI_LEGION_FIGHT, 'legionFightRewards');
  GameParams.h5vars.readAds = true;
  const { rankGifts, successes, gifts, shop } = windows();
  await pressEach(view().btn_jl);
  await push(player, 'LegionFightScoreGiftGet_C', { type: 2 });
  await pressEach(rankGifts.panelView.btn_get);
  expect(await takeRewards()).toContain(`${MERIT} x200`);
  expect(rankGifts.panelView.ylq.visible).toBe(true);

  await pressEach(rankGifts.btnClose, view().btn_cj);
  await push(player, 'LegionFightSuccessGet_C', { type: 2, id: 1 });
  await pressEach(successes.panelView._list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain(`${MERIT} x30`);
  expect(successes.panelView._list.array.at(-1)!.state).toBe(RewardState.CLAIMED);

  await pressEach(successes.btnClose, view().btn_lb);
  for (const row of [0, 4]) {
    await pressEach(gifts.panelView._list.cellAt(row)!.btn_buy);
    await takeRewards();
  }
  expect(gifts.panelView._list.array.map(gift => gift!.id)).toEqual([1, 2, 3, 4, 5]);

  await pressEach(gifts.panelView._list.cellAt(1)!.btn_buy);
  await settle(7000);
  expect([await takeRewards(), gifts.panelView._list.array[1]!.hasBuy]).toEqual([[`${WAR_TOKEN} x1`, '240004 x20'], 1]);
  await pressEach(gifts.btnClose);
  await push(player, 'MallLabel_C', { label: 3 });
  expect([shop.onStage, rewardPopup()]).toEqual([false, undefined]);
  await pressEach(view().btn_dh);
  const { _list } = shop.panelView;
  expect(_list.array.filter(goods => !goods!.canBuy).map(goods => goods!.pzVO.condParm)).toEqual([300, 500]);
  await pressEach(_list.cellAt(0)!.buyBox);
  expect(await takeRewards()).toEqual(['240002 x5000']);
  await settle(50);
  expect(_list.cellAt(0)!.ysx.visible).toBe(true);
});

test('during the sign-up nobody is ranked, and nothing can be fought or bought', async () => {
  const { notices } = await playWith(UI.UI_LEGION_FIGHT, 'legionFightSignUp');
  await pressEach(view().btn_fight, view().btn_lb, view().btn_rank);
  const { first, _list, txt_rank } = windows().ranking.panelView;
  expect(notices).toEqual(['报名期间礼包暂未开放']);
  expect([first.lblName.text, txt_rank.text]).toEqual(['虚位以待', '我的排行:未上榜']);
  expect(_list.array.map(place => place!.rank)).toEqual([4, 5, 6, 7, 8, 9]);
});
