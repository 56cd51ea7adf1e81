import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click, until } from '#engine/headless/headless';
import { rosterOf } from '#local/features/pets/roster';
import { playGame, push } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { openWindow, pressEach, regainLink, settle, takeRewards } from '../base/headless';
import { TurnbaseFightModule } from '../fight/TurnbaseFightModule';
import { enterOffer } from '../offer/headless';
import { FirstRechargeModule } from './FirstRechargeModule';

const { UI_RECHARGE_FIRST } = FunctionUIConst;
const offer = () => FirstRechargeModule.getInstance();
const panel = () => offer().moduleUI!;

test('a tier waits for the one before it, and pays its first day at once, also when the window closes', async () => {
  await enterOffer(FirstRechargeModule, UI_RECHARGE_FIRST);
  const { itemPage: tabs, btn_buy, imgBuyPre, list } = panel();
  await pressEach(tabs.cellAt(2)!);
  await regainLink();
  expect([btn_buy.visible, imgBuyPre.visible]).toEqual([false, true]);
  await pressEach(tabs.cellAt(1)!, btn_buy);
  await until(() => panel().imgBought.visible, 'the purchase');
  expect([tabs.selectedIndex, list.array.map(day => day!.state)]).toEqual([1, [1, 0, 0]]);
  click(list.cellAt(0)!.itemBox);
  offer().close();
  expect(await takeRewards()).toContain('230204 x60');
  openWindow(UI_RECHARGE_FIRST);
  await settle();
  await pressEach(tabs.cellAt(2)!);
  expect([btn_buy.visible, imgBuyPre.visible]).toEqual([true, false]);

  offer().close();
  openWindow(UI_RECHARGE_FIRST);
  offer().close();
  await settle(2500);
  expect(offer().isPop).toBe(false);
});

test('an offer that comes unasked shows, although the last request was refused', async () => {
  const { player } = await enterOffer(FirstRechargeModule);
  player.server.link.onRequest = name => void (name === 'FirstRechargeMain_S' && player.refuse('稍后再试'));
  offer().ask();
  await settle(100);
  await push(player, 'FirstRechargeMain_C', { RechargeVO: [{ id: 9100 }] });
  await settle(2500);
  expect(offer().isPop).toBe(true);
});

test('the hero is upgraded, the video plays, and a push waits while it does', async () => {
  const { player } = await playGame({ situations: ['firstRechargeBought'] });
  const fight = TurnbaseFightModule.getInstance();
  offer().dispatch(ModuleCommand.OPEN_WINDOW_BY_ID, [UI_RECHARGE_FIRST, [9102]]);
  await settle();
  await pressEach(panel().list.cellAt(1)!.itemBox);
  expect(panel().itemPage.array.find(tier => tier?.vo.id === 9102)?.vo.reward[1]?.state).toBe(RewardState.CLAIMED);
  expect([offer().upgradePopup?.txt_after.text, rosterOf(player).heroes[0]!.tid, GameData.battlePet?.tid]).toEqual([
    expect.stringContaining('万法灭'),
    112,
    112,
  ]);

  await offer().playVideo();
  await until(() => fight.isPop, 'the fight');
  offer().close();
  offer().ask();
  await settle(100);
  player.send('FirstRechargeMain_C', { RechargeVO: [{ id: 9100 }] });
  await settle(700);
  expect([fight.isPop, offer().isPop]).toEqual([true, false]);
  fight.close();
  offer().dispatch(ModuleCommand.CHECK_LIMIT_GIFT, 1);
  await settle(1000);
  expect([offer().isPop, panel().itemPage.array.length]).toEqual([true, 3]);
});
