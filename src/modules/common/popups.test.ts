import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { readItems } from '#data/bag/headless';
import type { ItemVO } from '#data/items/ItemVO';
import { Handler } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { items } from '#local/features/items/items';
import { shop } from '#local/features/shop/shop';
import { joinWorld } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { startModules } from '../base/headless';
import type { ComShop } from './view/ComShop';
import type { CongratulateGet } from './view/CongratulateGet';
import type { GetTips } from './view/GetTips';

const { OPEN_CONGRATULATE_GET, OPEN_EXTRA_GET, OPEN_EXCHANGE_SHOP, SHOW_CHAT_LINK } = ModuleCommand;
const { OPEN_WINDOW_BY_ID, CLICK_FLY_TO_NPC_EVENT, MOVE_GOTO_TARGET, SCENE_CHANGE } = ModuleCommand;
const TOKEN = 230102;

const shown = () => LayerManager.singlePanel.uiList[0] as CongratulateGet | undefined;

beforeEach(() => {
  startModules();
  readItems({ ...shop.tables, ...items.tables });
});

test('rewards of every form stand in rows with their names, and any click closes them', () => {
  const steps: string[] = [];
  const note = (step: string) => new Handler(steps, () => steps.push(step));
  DispatchManager.dispatchEventN(OPEN_CONGRATULATE_GET, []);
  expect(shown()).toBeUndefined();

  DispatchManager.dispatchEventN(OPEN_CONGRATULATE_GET, `${TOKEN},3|240002,500`, 'a.png', note('first'));
  passTime(100);
  const { listReward, imgTitle, height } = shown()!;
  expect(listReward.cells.map(cell => cell.htmlName.text)).toEqual(['玄铁令', '铜钱']);
  expect([height, listReward.width, listReward.height, imgTitle.skin]).toEqual([392, 205, 128, 'a.png']);

  const stacks = Array.from({ length: 12 }, (_, index) => ({ templateId: 230201 + (index % 2), count: 2 }));
  DispatchManager.dispatchEventN(OPEN_CONGRATULATE_GET, stacks.slice(0, 2), null, note('second'));
  passTime(1000);
  expect([steps, imgTitle.skin]).toEqual([['first'], 'res/bg/img_gxhd.png']);
  expect(listReward.cells.map(({ face }) => face.scaleX)).toEqual([1, 1]);
  click(listReward.cells[0]!);
  expect([steps, shown(), LayerManager.tip.currTip]).toEqual([['first', 'second'], undefined, null]);

  DispatchManager.dispatchEventN(OPEN_CONGRATULATE_GET, TOKEN);
  expect(listReward.cells.map(cell => cell.htmlName.text)).toEqual(['玄铁令']);

  DispatchManager.dispatchEventN(OPEN_CONGRATULATE_GET, Array(12).fill('240002,1').join('|'));
  passTime(1000);
  expect([listReward.cells.length, shown()!.height]).toEqual([12, listReward.y + 3 * 128 + 80]);
});

test('extra rewards close by themselves', () => {
  DispatchManager.dispatchEventN(OPEN_EXTRA_GET, [{ templateId: TOKEN, count: 1 }], '首胜奖励');
  const [popup] = LayerManager.subPanel.uiList as GetTips[];
  expect([popup!.lblTip.text, popup!.lblCloseCountDown.text]).toEqual(['首胜奖励', '3秒后自动关闭']);
  passTime(2100);
  expect(popup!.lblCloseCountDown.text).toMatch(/^[12]秒后自动关闭$/);
  passTime(2000);
  expect(popup!.parent).toBeNull();
});

test('a shop gives away what is free and offers the rest, as often as each can be bought', async () => {
  const { player } = await joinWorld();
  DispatchManager.dispatchEventN(OPEN_EXCHANGE_SHOP, 1);
  const [frame] = LayerManager.subPanel.uiList as TabFrame2<ComShop>[];
  const goods = (index: number) => frame!.panelView.list.cellAt(index)!;
  await until(() => frame!.panelView.list.array.length, 'the goods');
  expect([goods(0).btn.label, RedPointUtil.hasRedFromUI(goods(0).btn), goods(0).btn.imgMoney.skin]).toEqual([
    '免费',
    true,
    '',
  ]);
  expect([goods(1).btn.label, goods(1).lblXiangou.text]).toEqual(['200', '今日限购:5']);
  expect([goods(3).lblXiangou.visible, goods(3).btn.visible]).toEqual([false, true]);

  click(goods(0).btn);
  await until(() => goods(0).imgSellAll.visible, 'the purchase');
  expect([goods(0).btn.visible, goods(0).lblXiangou.visible]).toEqual([false, false]);
  expect([...player.today.part('shop', () => new Map())]).toEqual([[1001, 1]]);

  const asked: unknown[][] = [];
  DispatchManager.addEventListener(OPEN_WINDOW_BY_ID, (...window) => asked.push(window), asked);
  click(goods(1).btn);
  click(frame!.panelView.btnAdd);
  const [[window, [, item]], ways] = asked as [[number, [number, ItemVO]], unknown[]];
  expect(window).toBe(FunctionUIConst.UI_SHOP);
  expect(item).toMatchObject({ tempId: TOKEN, id: 1002, price: 200, needNum: 5, fromType: 7 });
  expect(ways).toEqual([FunctionUIConst.UI_PROPS_GET_WAY, [240004, 1]]);
});

test.each<[link: string, event: string, values: unknown[]]>([
  ['event:transmit_12_5_6', CLICK_FLY_TO_NPC_EVENT, ['12', ['5', '6']]],
  ['flyNpc_3_4', CLICK_FLY_TO_NPC_EVENT, [1, ['3', '4']]],
  ['event:postion_101_5_6_2', MOVE_GOTO_TARGET, [2, 'goto', 101, 5, 6]],
  ['event:2_7011001', OPEN_WINDOW_BY_ID, [7011001, undefined]],
  ['event:2_7011001_1_x', OPEN_WINDOW_BY_ID, [7011001, ['1', 'x']]],
  ['5_101', SCENE_CHANGE, ['101', 2]],
])('the chat link %s is followed', (link, event, values) => {
  const heard: unknown[][] = [];
  DispatchManager.addEventListener(event, (...all: unknown[]) => heard.push(all), heard);
  for (const one of [link, 'event:constructor_1', 'playerName_x']) DispatchManager.dispatchEventN(SHOW_CHAT_LINK, one);
  expect(heard).toEqual([values]);
});
