import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { click, nodeAt, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { ChannelPayment } from '#launch/reporters';
import { bagOf } from '#local/Bag';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { rechargeOf, takePayment } from '#local/purchases';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Alert } from '#ui/messages/Alert';
import { BagModule } from '../bag/BagModule';
import { alerts, openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from './RechargeModule';

const { DIAMOND, token: VOUCHER } = ClientConst;
const FIRST_PRODUCT = 200001;

let player: Player;
let notices: string[];

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
});
afterEach(() => {
  vi.unstubAllGlobals();
});

const view = () => RechargeModule.getInstance().moduleUI!;
const cell = (index: number) => view().list.cellAt(index)!;

async function enter(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, RechargeModule, BagModule));
  await settle(50);
}

async function open(...situations: string[]): Promise<void> {
  await enter(...situations);
  openWindow(FunctionUIConst.UI_RECHARGE_BUYTOKENS);
  await settle();
}

async function order(id = FIRST_PRODUCT, price = 6): Promise<void> {
  DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.FILL, id, price);
  await settle(50);
}

test('a product is paid once for a double tap, and only its first purchase is doubled', async () => {
  await open();
  const totals: number[] = [];
  DispatchManager.addEventListener(ModuleCommand.RECHARGE_SUCCESS, () => totals.push(GameData.roleVO.totalRmb), totals);
  expect([view().btnTab.items.length, cell(0).txtRmb.text, cell(0).imgFirst.visible]).toEqual([1, '6元', true]);
  click(cell(0));
  click(cell(0));
  expect(await takeRewards()).toEqual([`${DIAMOND} x120`]);
  expect([cell(0).imgFirst.visible, cell(1).imgFirst.visible]).toEqual([false, true]);
  click(cell(0));
  expect(await takeRewards()).toEqual([`${DIAMOND} x60`]);
  expect([totals, GameData.roleVO.rmb, rechargeOf(player)]).toEqual([[6, 12], 12, { total: 12, today: 12, days: 1 }]);
});

test('a tap in the moment when the window comes up buys nothing', async () => {
  await enter();
  openWindow(FunctionUIConst.UI_RECHARGE_BUYTOKENS);
  await until(() => view()?.list.array.length, 'the products');
  const orders = player.deeds.total('RechargeArgs_S');
  for (const expected of [0, 1]) {
    click(cell(0));
    await settle(500);
    expect(player.deeds.total('RechargeArgs_S') - orders).toBe(expected);
  }
});

test('the lower edge of a price belongs to its own product, not to the one below', async () => {
  await open();
  const card = cell(0).imgBg;
  const edge = card.toStage({ x: card.width / 2, y: card.height - 2 });
  expect(cell(0).contains(nodeAt(edge.x, edge.y)!)).toBe(true);
});

test('the success of an earlier payment frees no second order while one is awaited', async () => {
  await enter();
  const send = vi.spyOn(Connection.getInstance(), 'sendMessage');
  const ask = () => DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.FILL, FIRST_PRODUCT, 6);
  const askAgain = vi.fn().mockImplementationOnce(ask);
  DispatchManager.addEventListener(ModuleCommand.RECHARGE_SUCCESS, askAgain, askAgain);
  player.send('RechargeSuccess_C', { type: RechargeType.FILL, typeId: FIRST_PRODUCT, money: 6 });
  ask();
  await until(() => askAgain.mock.calls.length, 'the earlier success');
  expect(send.mock.calls.filter(([, cmd]) => cmd === Cmd.RechargeArgs_S)).toHaveLength(1);
});

test('where only vouchers pay, the player is led to them and then spends them', async () => {
  await open('rechargeDiscount');
  click(view().btnTab.items[0]!);
  await settle();
  expect(cell(8).txtRmb.text).toBe('6.48元');
  click(cell(0));
  click(alerts()[0]!.okButton);
  await settle();
  expect([cell(1).txtRmb.text, view().lblTip2.text, view().imgTips.visible]).toEqual([
    '6元',
    '100代金券=1元充值代币',
    true,
  ]);
  click(cell(1));
  expect(await takeRewards()).toEqual([`${VOUCHER} x600`, `${DIAMOND} x60`]);
  expect([view().lblMoney.text, rechargeOf(player).total]).toEqual(['600', 0]);

  await order();
  expect(alerts()[0]!.txtContent.text).toBe('是否消耗6代金券购买仙玉？');
  click(alerts()[0]!.okButton);
  await takeRewards();
  expect([bagOf(player).balanceOf(VOUCHER), rechargeOf(player).total]).toEqual([594, 6]);
});

test('the voucher question is about the last offer, and only a yes silences it', async () => {
  await enter('rechargeVouchers');
  await order();
  click(alerts()[0]!.noButton);
  await order();
  await order(FIRST_PRODUCT + 1, 12);
  expect([alerts().length, bagOf(player).balanceOf(VOUCHER)]).toEqual([1, 1000]);
  click(alerts()[0]!.okButton);
  await takeRewards();
  await order();
  expect([alerts(), bagOf(player).balanceOf(VOUCHER)]).toEqual([[], 982]);
});

test('a double tap pays for an offer once, however soon the answer comes', async () => {
  await enter('rechargeVouchers');
  await order();
  click(alerts()[0]!.okButton);
  await takeRewards();
  const left: number[] = [];
  for (const pause of [0, 500, 0]) {
    await order();
    left.push(bagOf(player).balanceOf(VOUCHER));
    await settle(pause);
  }
  expect(left).toEqual([988, 988, 982]);
});

test('a lack of diamonds leads to the window, by one alert that holds the screen', async () => {
  await enter();
  for (const _ of [1, 2]) MoneyUtil.moneyEnough(MoneyType.diamonds, 1e9);
  const [alert, second] = alerts();
  expect(alert!.isModal).toBe(true);
  click(alert!.okButton);
  await settle();
  expect([second, alert!.zOrder, cell(0).txtNum.text]).toEqual([undefined, new Alert().zOrder, '60']);
});

test('the mock page gets every value whole, and the world takes an order once, at its own price', async () => {
  await enter();
  GameParams.platform = 'qorv';
  player.role.nickName = 'a&cpOrderId=1';
  const page = vi.fn();
  globalThis.callPay = page;
  await order();
  const paid = { ...page.mock.calls[0]![0], rmb: '0.01' };
  expect([1, 2].map(() => takePayment(player.server, paid).paid)).toEqual([true, false]);
  await takeRewards();
  globalThis.callPay = undefined;
  await order();
  await until(() => notices.length, 'the reply');
  expect([notices, rechargeOf(player).total]).toEqual([[expect.stringContaining('支付成功')], 12]);
});

test.each([
  [['local'], []],
  [['other', 'all'], ['充值已关闭']],
  ['local,here', ['充值已关闭']],
])('a page that closes %j', async (closed, expected) => {
  await enter();
  GameParams.platform = 'here';
  vi.stubGlobal('closeRecharge', closed);
  await order();
  expect([notices, rechargeOf(player).total]).toEqual([expected, expected.length ? 0 : 6]);
});

test('the app shell gets the order as text; without any host the player is told', async () => {
  await enter();
  globalThis.callPay = undefined;
  await order();
  expect(notices).toEqual(['当前平台暂不支持充值']);
  const shell = vi.fn();
  vi.stubGlobal('conch', {});
  vi.stubGlobal('callAppMethod', shell);
  GameParams.serverName = '1服';
  await order(FIRST_PRODUCT + 1, 12);
  const [service, text] = shell.mock.calls[0]!;
  expect([service, JSON.parse(text)]).toMatchObject(['pay', { rmb: '12', account: 'tester', serverName: '1服' }]);
});

test.each([
  ['onWXMini', { currencyType: 'CNY', rate: 10, paymentMessageTitle: '我要充值仙玉' }],
  ['onTTMini', { currencyType: 'DIAMOND', rate: 1 }],
])('%s: the channel gets the price in whole fen, and tells failures but no cancelling', async (flag, own) => {
  await enter();
  const payment = vi.fn<(payment: ChannelPayment) => void>();
  const message = vi.fn();
  const info = vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.stubGlobal('sdk', { appId: 'app', userInfo: { token: 'secret' }, payment, modal: { message } });
  Object.assign(GameGlobal, { [flag]: true, swan: { checkSession: ({ success }: { success(): void }) => success() } });
  GameParams.debug = 1;
  await push(player, 'RechargeArgs_C', {
    vo: { rmb: '19.99', proName: '仙玉', ext: 'x', pid: 1, sid: 2, sign: 'secret' },
  });
  const [asked] = payment.mock.calls[0]!;
  expect(asked).toMatchObject({ ...own, appId: 'app', token: 'secret', price: 1999, memo: 'x_1_2_tester' });
  asked.fail({ code: 'cancel', message: 'no' });
  asked.fail({ code: 'poor', message: '余额不足' });
  expect(message.mock.calls).toEqual([['余额不足']]);
  expect(info.mock.calls.join()).not.toContain('secret');
});

test('on QQ the platform is paid for the order that the server has placed', async () => {
  await enter();
  GameGlobal.swan = {
    requestMidasPayment: ({ starCurrency, success, fail }) => (starCurrency === 60 ? success : fail)!({}),
  };
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const outcomes = [];
  for (const money of [60, 61]) {
    await push(player, 'QQMiniPayInfo_C', { prepayId: 'p', money });
    outcomes.push(alerts().map(alert => alert.txtContent.text));
  }
  expect(outcomes).toEqual([['支付成功，商品稍后到账'], ['支付未完成，请稍后重试']]);
});
