/*
 * Checks which functions are open, what happens to their icons, and which sentence tells the
 * player how to open a closed one. A test plays the server by sending lists of ids to the manager,
 * then reads back both the open state and the icon objects. Where the game runs and what the
 * launch hides also have a say, so some tests set global flags first. Tables and messages are
 * filled anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { library } from '#local/content/library';
import { FunctionConst as F } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { FuncOpenManager } from './FuncOpenManager';
import { TaskConfig } from './TaskConfig';

const BAG = 70010;
const PARENT = 70020;
/**
 * Rows that share an id are alternative ways to open one function. The parameter's meaning depends
 * on the type: a level for 1, a main task for 2, a tier of the first recharge for 4.
 */
const openFunction = [
  { id: 1, type: 1, parameter: 50, kfDay: 3, remarks: '即可' },
  { id: 1, type: 2, parameter: 1007 },
  { id: 2, type: 1, parameter: 30 },
  { id: 3, type: 4, parameter: 11 },
  { id: 3, type: 1, parameter: 9 },
  { id: 4, type: 1, parameter: 30, text: '敬请期待' },
  { id: 5, type: 5, parameter: 88, effect: 1 },
  { id: 6, type: 99, parameter: 1 },
];
/**
 * Two ids have two rows each. For the parent icon, the row with showState 1 and number 2 is the
 * one expected to count, although it comes second.
 */
const functionIcon = [
  { id: BAG, line: 0, number: 1, parentIcon: PARENT, text: '背包' },
  { id: PARENT, line: 0, number: 7, showState: 2 },
  { id: PARENT, line: 0, number: 2, showState: 1 },
  { id: 9, line: 1, number: 1 },
  { id: 9, line: 1, showState: 2 },
];

const functions = () => FuncOpenManager.getInstance();

beforeEach(() => {
  startCore();
  const firstRecharge = [{ giftPackId: 11, rmb: 6 }];
  const task = [{ id: 1006, nextId: 1007 }, { id: 1007 }];
  ConfigManager.openLibrary(
    library({ openFunction, functionIcon, firstRecharge, task, functionIconBase: [{ time: 8 }] }),
  );
  LanguageManager.langParseJson([
    { id: 8001001, msg: '{0}级开启{1}' },
    { id: 8000191, msg: '还差{0}个任务' },
  ]);
});

test('the server opens functions, and icons come up with the icon that holds them', () => {
  functions().init();
  const { icons } = functions();
  // Nothing is open yet, so all icons are hidden: those whose line is 0 are kept by id, the other
  // under its line. The waiting time of 8 in the table becomes 8000.
  expect([[...icons.hideIconDic.keys()], [...icons.hideIconAreaDic], functions().hideWaitTime]).toEqual([
    [BAG, PARENT],
    [[1, [icons.funcIconVODic.get(9)]]],
    8000,
  ]);
  functions().initFuncOpen([{ id: 5 }]);
  // The answer names the parent icon, which opens with the bag inside it although the server never
  // mentioned it.
  expect(functions().addFuncOpen([{ id: BAG, iconTime: 60 }, { id: 9 }])).toEqual([PARENT]);
  expect(functions().addFuncOpen([{ id: 9 }])).toBeUndefined();
  expect(functions().checkFuncOpen(PARENT)).toBe(true);
  expect(icons.funcIconVODic.get(PARENT)).toMatchObject({ isOpen: true, number: 2 });
  expect(icons.funcIconVODic.get(BAG)).toMatchObject({ isOpen: true, parentIcon: PARENT });
  expect(functions().getSecConfigByIconId(PARENT)).toEqual([icons.funcIconVODic.get(BAG)]);
  expect(functions().getFuncIconTime(BAG)).toBeGreaterThan(0);
  // The bag's icon was given 60 seconds; one second more brings the time left to 0 and not below.
  passTime(61_000);
  expect(functions().getFuncIconTime(BAG)).toBe(0);
  functions().removeFuncOpen(BAG);
  expect([functions().checkFuncOpen(BAG), icons.funcIconVODic.get(BAG)!.isOpen]).toEqual([false, false]);
});

test('the privilege card is open while one of its cards is', () => {
  functions().initFuncOpen([{ id: F.FUNCTION_MONTH_CARD }]);
  functions().addFuncOpen([{ id: F.FUNCTION_LIFE_CARD }]);
  functions().removeFuncOpen(F.FUNCTION_MONTH_CARD);
  // No call names the privilege card itself. It stays open through the life card after the month
  // card is gone, closes with the last of them, and opens again with the next.
  expect(functions().checkFuncOpen(F.FUNCTION_PRIVILEGE_CARD)).toBe(true);
  functions().removeFuncOpen(F.FUNCTION_LIFE_CARD);
  expect(functions().checkFuncOpen(F.FUNCTION_PRIVILEGE_CARD)).toBe(false);
  functions().addFuncOpen([{ id: F.FUNCTION_LIFE_CARD }]);
  expect(functions().checkFuncOpen(F.FUNCTION_PRIVILEGE_CARD)).toBe(true);
});

test.each([
  ['a browser', () => {}, { shared: false, asked: false, paid: true }],
  ['a mini-game', () => Object.assign(GameGlobal, { onMiniGame: true }), { shared: true, asked: true, paid: true }],
  [
    'hidden purchases',
    () => Object.assign(GlobalFlags, { wxiosHide: true }),
    { shared: false, asked: false, paid: false },
  ],
  [
    'development, whatever the launch hides',
    () => Object.assign(GameParams, { debug: 1, hideFuncs: `${F.FUNCTION_SHARE},${F.FUNCTION_WENJUAN}` }),
    { shared: true, asked: true, paid: true },
  ],
])('%s has its own functions', (_, launch, { shared, asked, paid }) => {
  // The flags have to be set before the functions are opened. The share function is never sent by
  // the server, so its state comes from the surroundings alone.
  launch();
  functions().initFuncOpen([{ id: F.FUNCTION_WENJUAN }, { id: F.FUNCTION_RECHARGE_FIRST }]);
  const open = [F.FUNCTION_SHARE, F.FUNCTION_WENJUAN, F.FUNCTION_RECHARGE_FIRST].map(id =>
    functions().checkFuncOpen(id),
  );
  expect(open).toEqual([shared, asked, paid]);
  // What the server opened stays recorded here even where hidden purchases make the check say no.
  expect(functions().allOpenDic.has(F.FUNCTION_RECHARGE_FIRST)).toBe(true);
});

test('a closed function says what opens it', () => {
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  functions().init();
  // Two tasks are still to be done, 1006 itself and 1007, which is the one required.
  TaskConfig.getInstance().currMainTaskId = 1006;
  // Halves the price of 6 in the recharge row, hence the 3 in the third sentence.
  GameParams.discount = 0.5;
  const days = "<span color='#FF0000'>开服3天且等级达到50级</span>";
  // Alternatives are joined by "或", and the remark of function 1 ends its sentence. Function 4
  // shows its own text in place of the level. An unknown type, as for 6, and an id without rows,
  // as for 7, both give an empty sentence.
  expect([1, 2, 3, 4, 6, 7].map(id => functions().getFuncOpenLevel(id))).toEqual([
    `${days}或还需完成2个主线任务开启即可`,
    '30级开启',
    "激活3元首充或<span color='#FF0000'>9级</span>",
    '敬请期待',
    '',
    '',
  ]);
  GlobalFlags.wxiosHide = true;
  // With purchases hidden the whole sentence goes, the alternative by level included.
  expect(functions().getFuncOpenLevel(3)).toBe('');
  expect([functions().checkAndShowTips(2), functions().checkAndShowTips(6)]).toEqual([false, false]);
  // Function 6 is refused without a notice because its sentence is empty. The number 88 is the
  // parameter of function 5's row of type 5; function 1 has no such row and gives 0.
  expect([notices, functions().getTianfuId(5), functions().getTianfuId(1)]).toEqual([['30级开启'], 88, 0]);
});
