import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { readItems } from '#data/bag/headless';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Box, Handler, registerClasses, stage, View } from '#engine';
import { click, open, passTime, point } from '#engine/headless/headless';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { startModules } from '../base/headless';
import { PropsGetWayModule } from './PropsGetWayModule';

const { OPEN_PROPS_GET_WAY, OPEN_PROPS_GET_WAY2, PROPS_GET_WAY_GO_TO } = ModuleCommand;
const { OPEN_WINDOW_BY_ID, CHANGE_MAP_ID } = ModuleCommand;
const { UI_PROPS_GET_WAY, UI_SHOP } = FunctionUIConst;
const IRON = 230102;
const CLOSED = 70110;

const goods = { pageID: 1, tagID: 1, index: 1, props: `${IRON},5`, coinType: 2, price: 100, limiteType: 1 };
const tables = {
  functionalItem: [{ id: IRON, name: '玄铁令' }],
  openFunction: [{ id: CLOSED, type: 9, parameter: 5 }],
  itemGet: [
    { uId: 1, id: IRON, order: 3, text: '神石', boundary: '2_7011001_4' },
    { uId: 2, id: IRON, order: 1, text: '宝库', funcId: CLOSED },
    { uId: 3, id: IRON, order: 2, text: '礼包', goodsId: 11 },
    { uId: 4, id: IRON, order: 2, text: '限购', goodsId: 12 },
  ],
  malConfig: [
    { ...goods, goodID: 11, limitNum: 0 },
    { ...goods, goodID: 12, limitNum: 5 },
  ],
};

/** Notices, windows and callbacks, in order. */
let steps: unknown[];
const note = (step: string) => new Handler(steps, () => steps.push(step));
const module = () => PropsGetWayModule.getInstance();
const names = () => module().moduleUI?.listPath.cells.map(cell => cell.txtName.text);

function pick(index: number): void {
  click(module().moduleUI!.listPath.cellAt(index)!);
}

function popUp(ids: number[], window: Box, position?: number): void {
  DispatchManager.dispatchEventN(OPEN_PROPS_GET_WAY2, ids, window, note('followed'), position);
  passTime();
}

beforeEach(() => {
  startModules();
  readItems(tables);
  FuncOpenManager.getInstance().init();
  LanguageManager.langDict[8016501] = '暂无途径';
  LanguageManager.langDict[8000026] = '已达上限';
  steps = [];
  useNotice(text => steps.push(text));
  DispatchManager.addEventListener(OPEN_WINDOW_BY_ID, (...window) => steps.push(window), steps);
  DispatchManager.addEventListener(PROPS_GET_WAY_GO_TO, () => steps.push('gone'), steps);
  module().UIResUrls = [];
});

test('a tooltip lists the ways to its item, and the player follows one', () => {
  const tip = LayerManager.tip.showToolTip(null, View);
  const box = tip.addChild(new Box());
  const item = ItemConfig.getInstance().itemVO(IRON)!;
  DispatchManager.dispatchEventN(OPEN_PROPS_GET_WAY, item, box, note('closed'));
  passTime();
  expect([names(), module().moduleUI!.listPath.cellAt(0)!.btnJump.gray]).toEqual([
    ['宝库', '礼包', '限购', '神石'],
    true,
  ]);

  pick(0);
  pick(0);
  expect(steps.splice(0)).toEqual(['新手等级5级开放', '新手等级5级开放']);
  DispatchManager.dispatchEvent(CHANGE_MAP_ID);
  pick(3);
  expect(steps.splice(0)).toEqual([[7011001, ['4']], 'closed', 'gone']);
  expect([LayerManager.tip.currTip, module().isPop]).toEqual([null, false]);

  DispatchManager.dispatchEventN(OPEN_PROPS_GET_WAY, ItemConfig.getInstance().nullItem, box);
  expect(steps).toEqual(['暂无途径']);
});

test('the window id shows the tooltip of an item, which is to list the ways to it', () => {
  class ItemTips extends View {}
  registerClasses({ ItemTips });
  module().openWindow(UI_PROPS_GET_WAY);
  module().openWindow(UI_PROPS_GET_WAY, [IRON, -4]);
  expect(LayerManager.tip.currTip?.dataSource).toMatchObject({ tempId: IRON, needNum: 1, fromType: 103 });
});

test('a list pops up at a place of a window and goes when the player turns elsewhere', () => {
  const window = open(Object.assign(new Box(), { width: 700, height: 900, x: 10, y: 300 }));
  const height = 900 - 44 - 2 * 62 - 6;
  for (const [position, x, y] of [
    [0, 126, 0],
    [2, 252, height >> 1],
    [3, 252, height],
    [5, 0, height],
    [7, 0, 0],
  ] as const) {
    popUp([1, 99, 2], window, position);
    const view = module().moduleUI!;
    expect([names(), view.x, view.y]).toEqual([['神石', '宝库'], x, y]);
    point('pointerdown', 20 + x, 310 + y);
    expect(module().isPop).toBe(true);
    point('pointerdown', 5, 5);
    expect(module().isPop).toBe(position === 7);
  }
  DispatchManager.dispatchEvent(CHANGE_MAP_ID);
  expect(module().isPop).toBe(false);

  popUp([1], window);
  window.removeSelf();
  stage.addChild(window);
  expect([module().isPop, window.numChildren]).toEqual([false, 0]);
  popUp([1], window, 1);
  pick(0);
  expect(steps).toEqual([[7011001, ['4']], 'followed', 'gone']);
});

test.each([
  ['as many as can be paid', 3, 950, 0, 9],
  ['one that is too dear', 3, 50, 0, 1],
  ['no more than are left', 4, 950, 3, 2],
  ['none when all are bought', 4, 950, 5, undefined],
])('the shop offers %s', (_, way, diamonds, buyNum, needNum) => {
  GameData.roleVO.diamond = diamonds;
  popUp([way], open(Object.assign(new Box(), { width: 700, height: 900 })));
  pick(0);
  steps.length = 0;
  const answer = { label: 1, type: 0, goods: [{ id: way + 8, buyNum, per: 0 }], typeArgs: 0 };
  for (let i = 0; i < 2; i++) Connection.getInstance().dispatchEvent(Cmd.MallLabel_C, answer);
  const [offer, ...more] = steps;
  expect(more).toEqual([]);
  if (!needNum) expect(offer).toBe('已达上限');
  else {
    const [id, [mode, item]] = offer as [number, [number, ItemVO]];
    expect([id, mode]).toEqual([UI_SHOP, 1]);
    expect(item).toMatchObject({ tempId: IRON, id: way + 8, needNum, price: 100, fromType: 7, goodsVo: { buyNum } });
  }
});

test('goods of which the shop has told nothing do not come up with the next shop', () => {
  popUp([3], open(Object.assign(new Box(), { width: 700, height: 900 })));
  pick(0);
  passTime(REPLY_LIMIT);
  steps.length = 0;
  Connection.getInstance().dispatchEvent(Cmd.MallLabel_C, { label: 1, type: 0, goods: [], typeArgs: 0 });
  expect(steps).toEqual([]);
});
