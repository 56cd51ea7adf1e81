import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { SettingManager } from '#data/SettingManager';
import { setWallClock, until } from '#engine/headless/headless';
import { DAY, MINUTE } from '#local/Clock';
import { DIG_HINT } from '#local/features/guide/guides';
import { playGame, push } from '#local/headless';
import { ADType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { alerts, openWindow, pressEach, settle, takeRewards } from '../base/headless';
import { WindowRoutes } from '../base/WindowRoutes';
import type { ClothBody } from '../cloth/view/ClothBody';
import { FirstRechargeModule } from '../firstRecharge/FirstRechargeModule';
import { GuideManager } from '../guide/GuideManager';
import { LimitTargetModule } from '../limitTarget/LimitTargetModule';
import { MonthCardModule } from '../monthCard/MonthCardModule';
import { OpenServerActivityModule } from '../openServerActivity/OpenServerActivityModule';
import { TeHuiGiftModule } from '../teHuiGift/TeHuiGiftModule';
import { jump, shown, take, tap } from './headless';

const isOpen = (windowId: number) => WindowRoutes.getInstance().openerOf(windowId)!.isPop;
const cards = () => MonthCardModule.getInstance().moduleUI!;

async function open(windowId: number): Promise<void> {
  openWindow(windowId);
  await settle();
}

async function buyCard(box: 'box2' | 'box3'): Promise<void> {
  await pressEach(cards()[box]);
  await take(cards().btnBuy);
  await pressEach(cards().btnClose);
}

test('the month card, bought by the link of the dig settings, unlocks their switch and spares the ads', async () => {
  const { player } = await playGame();
  await open(UI.UI_STONE_AUTO);
  await tap('lblMonthCard');
  await buyCard('box2');
  expect([SettingManager.digQuick, !!shown('（已激活）')]).toEqual([true, true]);

  DispatchManager.dispatchEventN(ModuleCommand.PLAY_AD, ADType.FABAO_CALL);
  await settle(100);
  expect(player.deeds.total('watchedAd')).toBe(1);
});

test('the life card, bought by the link of the forge settings, unlocks their switch and raises the duel cap', async () => {
  await playGame();
  await open(UI.UI_BAO_JIA);
  await tap('btn_auto', 'lblLiftCard');
  await buyCard('box3');
  expect([shown('（已激活）'), shown('chkDigQuick')]).toMatchObject([{}, { selected: true }]);
  expect([SettingManager.actQuickBJ, DouFaConfig.getInstance().ticketCap]).toEqual([true, 70]);
});

test('the adventure leads to the cards, and shows at once what was bought', async () => {
  await playGame();
  await open(UI.UI_MAO_XIAN);
  await tap('txt_link');
  await buyCard('box2');
  expect(shown('txt_link')).toHaveProperty('text', expect.stringContaining('已激活'));
});

test('the recruiting leads to the cards, and shows at once what was bought', async () => {
  await playGame();
  await open(UI.UI_PET_CALL);
  shown('lblBottom')!.raise('link', 'life');
  await settle();
  await buyCard('box3');
  expect(shown('lblBottom')).toHaveProperty('text', expect.stringContaining('已激活'));
});

test('a silenced voucher question is asked again where the button shows no price', async () => {
  await playGame({ situations: ['rechargeVouchers'] });
  await open(UI.UI_MONTH_CARD);
  await pressEach(cards().btnBuy);
  await take(alerts()[0]!.okButton);
  await take(cards().btnBuy);
  for (const [windowId, control, offer] of [
    [UI.UI_MONTH_CARD, 'btnBuy', '特权卡'],
    [UI.UI_BODHI_SYRUP, 'BodhiSlurryItem', '菩提特权'],
    [UI.UI_TOAD_BLESS, 'btnGet', '金蟾赐福'],
  ] as const) {
    if (!isOpen(windowId)) await open(windowId);
    await tap(control);
    expect(alerts().map(({ txtContent }) => txtContent.text)).toEqual([`是否消耗30代金券购买${offer}？`]);
    await pressEach(alerts()[0]!.noButton);
  }
});

test('a barred disguise leads to its tier of the first recharge, whose badge leads back', async () => {
  await playGame({ situations: ['clothNoDisguises'] });
  await open(UI.UI_CLOTH_BODY);
  const wardrobe = shown('ClothBody') as ClothBody;
  await pressEach(wardrobe._list.cellAt(5)!);
  await tap('btn_go');
  expect(FirstRechargeModule.getInstance().moduleUI!.itemPage.selectedItem?.vo.id).toBe(9100);
  await tap('iconExtr');
  expect([isOpen(UI.UI_RECHARGE_FIRST), wardrobe.onStage]).toEqual([false, true]);
});

test('the missions and the ladder of each running target lead to a window, or to the stone', async () => {
  await playGame();
  const targets = LimitTargetModule.getInstance();
  for (const [type, tab, button, windowId] of [
    [1, 2, 'btn_go', undefined],
    [1, 3, 'btn_pay', UI.UI_TIAN_DAO],
    [2, 3, 'btn_pay', UI.UI_MAO_XIAN],
    [3, 3, 'btn_pay', UI.UI_PET],
    [6, 3, 'btn_pay', UI.UI_GONGFA],
  ] as const) {
    await open(UI.UI_LIMIT_TARGET);
    targets.openEvent(type);
    await settle(100);
    await pressEach(targets.panel!.subTab.items[tab]!);
    await tap(button);
    expect([type, targets.isPop, targets.panel!.onStage]).toEqual([type, false, false]);
    if (windowId) expect(isOpen(windowId)).toBe(true);
    else expect(GuideManager.getInstance().currGuideVO?.id).toBe(DIG_HINT);
    if (windowId) WindowRoutes.getInstance().openerOf(windowId)!.close();
  }
});

test('the next day renews quotas and rewards, and mails the prize of a target that has ended', async () => {
  const { player } = await playGame({ situations: ['superGiftSoldOut', 'cardsOwned'] });
  await open(UI.UI_RECHARGE_FIRST);
  await tap('btn_buy');
  await until(() => FirstRechargeModule.getInstance().moduleUI!.list.array[0]!.state, 'the purchase');
  await tap('itemBox');
  await takeRewards();
  await tap('btn_close');
  await open(UI.UI_LIFE_CARD);
  await take(cards().btnBuy);
  await pressEach(cards().btnClose);
  const { page } = cards();

  await jump(player, DAY);
  await open(UI.UI_LIFE_CARD);
  expect([cards().page, cards().btnBuy.label, cards().txt_days.text]).toEqual([page, '领 取', '剩余：29天']);
  await pressEach(cards().btnClose);
  await open(UI.UI_RECHARGE_FIRST);
  expect(FirstRechargeModule.getInstance().moduleUI!.list.array.map(day => day!.state)).toEqual([2, 1, 0]);
  await tap('btn_close');
  await open(UI.UI_SUPER_GIFT);
  expect(shown('每日限购:1')).toBeDefined();
  await tap('btnClose');

  await jump(player, 2 * DAY);
  await open(UI.UI_EMAIL);
  expect(shown('群侠争锋排名奖励')).toBeDefined();
});

test("the special offer's button goes with its time, whatever the device shows, and its window stays", async () => {
  await playGame({ situations: ['teHuiGiftEnding'] });
  const isOffered = () => FuncOpenManager.getInstance().checkFuncOpen(F.FUNCTION_SPECIAL_OFFER_GIFT);
  setWallClock(DAY);
  await tap('btn_teHui');
  await settle(2000);
  expect(isOffered()).toBe(true);
  await settle(MINUTE);
  const window = TeHuiGiftModule.getInstance().moduleUI!;
  expect([isOffered(), window.onStage, window.txt_time.text]).toEqual([false, true, '活动已结束']);
  await tap('btn_close');
  expect(shown('btn_teHui')).toBeUndefined();
});

test('an open hub takes the title of a season', async () => {
  const { player } = await playGame();
  await open(UI.UI_OPEN_SERVER_ACTIVITY);
  const art = 310001;
  await push(player, 'RegularUI_C', { functionId: F.FUNCTION_OPEN_SERVER_ACTIVITY, resourceId: art, titleId: art });
  expect(OpenServerActivityModule.getInstance().moduleUI!.imgTitle.skin).toBe(`res/icon/activity/title/${art}.png`);
});
