import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { openBuyDialog } from '#data/bag/buyGoods';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { huntMarketOf } from '#local/features/shop/huntMarket';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { openWindow, rewardPopup, settle, startModules, takeRewards } from '../base/headless';
import { GoodsOffer } from '../propsGetWay/GoodsOffer';
import { ShopModule } from './ShopModule';
import type { BuyCountPanel } from './view/BuyCountPanel';
import type { HuntShopItem } from './view/HuntShopItem';

const TOKEN = 230102;
const TALLY = 232001;

let player: Player;
let notices: string[];

const frame = () => ShopModule.getInstance().moduleUI!;
const cell = (index: number) => frame().market.list.cellAt(index)!;
const dialog = () => (LayerManager.subPanel.uiList.at(-1) as TabFrame2<BuyCountPanel> | undefined)?.panelView;

beforeEach(async () => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
  ({ player } = await enterWorld(ShopModule, BagModule));
  await settle(50);
  GameData.roleVO.diamond = 88_000;
});

async function open(id: number): Promise<void> {
  openWindow(id);
  await settle();
}

async function ask(fields: Partial<ItemVO>, tempId = TOKEN): Promise<BuyCountPanel> {
  openBuyDialog(Object.assign(ItemConfig.getInstance().itemVO(tempId)!, fields));
  await settle();
  return dialog()!;
}

test('free goods are taken at once, others in the chosen count, and once for a double tap', async () => {
  await open(FunctionConst.FUNCTION_SHOP);
  click(cell(0).btn);
  click(cell(0).btn);
  expect([await takeRewards(), cell(0).imgSellAll.visible, notices]).toEqual([[`${TOKEN} x10`], true, []]);

  const before = bagOf(player).balanceOf(TOKEN);
  click(cell(1).btn);
  await settle();
  const { btnMore, btnLess, btnBuy, slider, lblCount } = dialog()!;
  slider.value = 0;
  expect([slider.value, slider.max, btnLess.disabled]).toEqual([1, 5, true]);
  click(btnMore);
  expect(lblCount.text).toBe('数量：2');
  click(btnBuy);
  click(btnBuy);
  expect(await takeRewards()).toEqual([`${TOKEN} x200`]);
  expect([dialog(), cell(1).lblXiangou.text, bagOf(player).balanceOf(TOKEN) - before]).toEqual([
    undefined,
    '今日限购:3',
    200,
  ]);
  expect(MoneyUtil.lastBuy).toEqual({ storeName: '集市', costName: '仙玉', costNum: 400, productName: '玄铁令200' });
});

test('a refusal leaves the dialog open and its button free; the shop need not be open for it', async () => {
  new GoodsOffer().make(1002);
  await settle();
  const { resources } = player.role;
  resources.diamond = 0;
  click(dialog()!.btnBuy);
  await settle(50);
  resources.diamond = 200;
  click(dialog()!.btnBuy);
  expect([await takeRewards(), notices.length, frame().onStage]).toEqual([[`${TOKEN} x100`], 1, false]);
});

test('money that comes while the dialog is open buys more', async () => {
  GameData.roleVO.diamond = GameData.roleVO.diamondFill = 0;
  await open(FunctionConst.FUNCTION_SHOP);
  click(cell(1).btn);
  await settle();
  const { btnMore, lblCount, slider } = dialog()!;
  expect(slider.max).toBe(1);
  GameData.roleVO.diamond = 600;
  DispatchManager.dispatchEventN(ModuleCommand.UPDATE_RESOURCE);
  await settle(300);
  click(btnMore);
  expect([slider.max, lblCount.text]).toEqual([3, '数量：2']);
});

test('a reply about another page or unknown goods leaves the market as it is', async () => {
  await open(FunctionUIConst.UI_MINING_SHOP);
  await push(player, 'MallLabel_C', { label: 1, goods: [{ id: 1001, buyNum: 1 }] });
  await push(player, 'MallBuy_C', { id: 7, buyNum: 1, num: 1 });
  expect([cell(0).dataSource.pageID, cell(0).btn.visible, rewardPopup()]).toEqual([10, true, undefined]);
  expect(frame().market.boxCoins.numChildren).toBe(3);
});

test('the hunt market sells at its discount, gives its gift once, and refreshes while it may', async () => {
  huntMarketOf(player).offers = [{ id: 8002, buyNum: 4, per: 57 }];
  await open(FunctionUIConst.UI_HUNTING_MARKET);
  const view = frame().huntMarket;
  const { btn, discount, imgSellAll } = view.list.cellAt(0) as HuntShopItem;
  expect([btn.label, discount.lblOldPrice.text, discount.fontRate.text]).toEqual(['57', '100', '5.7折']);
  click(btn);
  await settle();
  click(dialog()!.btnBuy);
  await takeRewards();
  expect([bagOf(player).balanceOf(TALLY), view.purse.lblNum.text, imgSellAll.visible]).toEqual([2943, '2943', true]);

  click(view.gift.btn_claim);
  expect([await takeRewards(), view.gift.btn_claim.visible]).toEqual([[`${TALLY} x50`], false]);

  const costs = [];
  while (!view.btnRefresh.disabled) {
    costs.push(view.lblFree.visible ? view.lblFree.text : view.lblCost.text);
    click(view.btnRefresh);
    click(view.btnRefresh);
    await settle();
  }
  expect([costs, view.boxCost.visible, view.list.array.length]).toEqual([['免费', '20', '50'], false, 9]);
});

test.each([
  ['attempts start at their limit', 250, { fromType: ItemSource.ATTEMPTS, price: 20, needNum: 5 }, [5, 5]],
  ['or at what can be paid', 60, { fromType: ItemSource.ATTEMPTS, price: 20, needNum: 5 }, [3, 3]],
  ['one can be chosen without the money', 5, { fromType: ItemSource.GOODS, price: 20 }, [1, 1]],
  ['no more than 999 are sold', 100_000, { fromType: ItemSource.GOODS, price: 1 }, [1, 999]],
  ['what costs nothing goes to its limit', 0, { fromType: ItemSource.GOODS, price: 0, needNum: 7 }, [1, 7]],
])('%s', async (_, diamond, fields, range) => {
  GameData.roleVO.diamond = diamond;
  const { slider } = await ask(fields);
  expect([slider.value, slider.max]).toEqual(range);
});

test('attempts are paid in diamonds, as often a day as their terms allow', async () => {
  const functionID = 1;
  let attempts = 2;
  const entry = { terms: () => ({ num: 3, price: 20 }), add: (_: Player, count: number) => (attempts += count) };
  player.server.kinds = () => new Map([[functionID, entry]]) as never;
  const fields = { fromType: ItemSource.ATTEMPTS, price: 20, needNum: 3, functionID };
  const { btnLess, btnBuy, cost } = await ask(fields);
  click(btnLess);
  expect(cost.dataSource!.needNum).toBe(40);
  click(btnBuy);
  await settle(50);
  expect([dialog(), attempts, player.role.resources.diamond]).toEqual([undefined, 4, 87_960]);
  click((await ask(fields)).btnBuy);
  await settle(50);
  expect([attempts, notices]).toEqual([4, ['已达到购买上限']]);
});

test('items are used by their feature, if the bag holds any', async () => {
  const counts: number[] = [];
  DispatchManager.addEventListener(ModuleCommand.HUNT_USE_ITEM, count => counts.push(count), counts);
  const fields = { fromType: ItemSource.USE, functionID: FunctionConst.FUNCTION_HUNTING };
  const { btnBuy, lblCount, slider, cost } = await ask(fields, 230110);
  expect([lblCount.text, cost.visible]).toEqual(['数量:50', false]);
  click(btnBuy);
  DispatchManager.dispatchEventN(ModuleCommand.CLOSE_USE_PANEL);
  await ask(fields, 230001);
  click(btnBuy);
  expect([counts, slider.disabled, notices]).toEqual([[50], true, ['道具不足']]);
});

test('who taps twice is not told that the items are missing which he has just used', async () => {
  const { link } = player.server;
  Connection.getInstance().protoRoot!.compile('Hunting');
  const sends = (num: number) => Connection.getInstance().sendOnce({ num }, Cmd.HuntingAddNum_S, Cmd.HuntingAddNum_C);
  DispatchManager.addEventListener(ModuleCommand.HUNT_USE_ITEM, sends, sends);
  // The items leave the bag, and the reply is on its way.
  link.onRequest = name => {
    if (name !== 'HuntingAddNum_S') return;
    player.pay('230110,1', 50);
    link.delay = 60_000;
  };
  const { btnBuy } = await ask({ fromType: ItemSource.USE, functionID: FunctionConst.FUNCTION_HUNTING }, 230110);
  click(btnBuy);
  await until(() => !ItemConfig.getNumByTempId(230110), 'the use');
  click(btnBuy);
  expect(notices).toEqual([]);
});

test('goods of no page of the shop are shown though the shop was never opened', async () => {
  Object.assign(MallConfig.getInstance().getShopGoodsVo(1001)!, { pageID: 0 });
  await push(player, 'MallBuy_C', { id: 1001, buyNum: 1, num: 1 });
  expect(await takeRewards()).toHaveLength(1);
});
