import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click, until } from '#engine/headless/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, regainLink, rewardPopup, settle } from '../base/headless';
import { enterOffer, jump, take } from '../offer/headless';
import { MonthCardModule } from './MonthCardModule';

const { UI_MONTH_CARD } = FunctionUIConst;
const view = () => MonthCardModule.getInstance().moduleUI!;
const flags = () => [GameData.roleVO.monthPrivilege, GameData.roleVO.godPrivilege];

test('the month card is bought, claimed and renewed, and the sale of the bundle ends', async () => {
  const { player } = await enterOffer(MonthCardModule, UI_MONTH_CARD, ['cardsSaleEnding']);
  const { btnBuy, txt_days, boxBundle, imgGot } = view();
  expect([view().page, view().fontPrice.text, boxBundle.visible]).toEqual([1, '¥30', true]);
  expect(await take(btnBuy)).toEqual(['240003 x300']);
  expect([flags(), btnBuy.label, txt_days.text]).toEqual([[1, 0], '领 取', '剩余：30天']);
  expect(await take(btnBuy)).toEqual(['240004 x50']);
  expect([btnBuy.label, imgGot.visible]).toEqual(['续 费', true]);
  await take(btnBuy);
  expect(txt_days.text).toBe('剩余：60天');
  await jump(player, 60_000);
  expect(boxBundle.visible).toBe(false);
});

test('the bundle brings both cards and takes the old month card away', async () => {
  await enterOffer(MonthCardModule, UI_MONTH_CARD);
  expect(await take(view().btnBuyAll)).toEqual(['240003 x1280']);
  expect([flags(), view().box1.onStage, view().boxBundle.visible, view().page]).toEqual([[1, 1], false, false, 2]);
  await take(view().btnBuy);
  expect([view().btnBuy.visible, view().imgGot.visible]).toEqual([false, true]);
});

test('a change that comes before the cards themselves hides none for good', async () => {
  const { player } = await enterOffer(MonthCardModule);
  player.server.link.onRequest = name => {
    if (name === 'PrivilegeCardMain_S') player.send('PrivilegeCardRefresh_C', { vo: [{ type: 3 }] });
  };
  openWindow(UI_MONTH_CARD);
  await settle();
  expect([view().box1.onStage, view().cards.children.indexOf(view().box1)]).toEqual([true, 0]);
});

test('a lost link leaves the card that the player has chosen', async () => {
  await enterOffer(MonthCardModule, UI_MONTH_CARD);
  click(view().box3);
  await regainLink();
  expect([view().page, view().fontPrice.text]).toEqual([3, '¥98']);
});

test('a payment that ends after closing still brings the privilege, and ends the sale of the bundle', async () => {
  await enterOffer(MonthCardModule, UI_MONTH_CARD);
  click(view().box3);
  click(view().btnBuy);
  click(view().btnClose);
  await until(() => GameData.roleVO.godPrivilege, 'the purchase');
  await settle();
  expect([flags(), rewardPopup()]).toEqual([[0, 1], undefined]);
  openWindow(UI_MONTH_CARD);
  await settle();
  expect([view().box1.onStage, view().boxBundle.visible]).toEqual([true, false]);
});
