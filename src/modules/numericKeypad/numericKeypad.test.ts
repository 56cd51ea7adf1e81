import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Box } from '#engine';
import { click, open, passTime } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { startModules } from '../base/headless';
import type { KeypadEntry } from './KeypadEntry';
import { NumericKeypadModule } from './NumericKeypadModule';

const { OPEN_NUMERIC_KEYPAD, CLOSE_NUMERIC_KEYPAD, NUMERIC_KEYPAD_CHANGE, NUMERIC_KEY_PAD_CLOSE } = ModuleCommand;

let told: unknown[];

function openFor(entry: Partial<KeypadEntry>): KeypadEntry {
  const parent = open(Object.assign(new Box(), { width: 700, height: 900 }));
  const given = { num: 0, parent, ...entry };
  DispatchManager.dispatchEventN(OPEN_NUMERIC_KEYPAD, given);
  passTime();
  return given;
}

/** "<" deletes. */
function press(keys: string): void {
  const keypad = NumericKeypadModule.getInstance().moduleUI!;
  for (const key of keys) click(key === '<' ? keypad.btnDelete : keypad.childNamed(`btnNum${key}`)!);
}

beforeEach(() => {
  startModules();
  told = [];
  NumericKeypadModule.getInstance().UIResUrls = [];
  DispatchManager.addEventListener(NUMERIC_KEYPAD_CHANGE, num => told.push(num), told);
  DispatchManager.addEventListener(NUMERIC_KEY_PAD_CLOSE, () => told.push('closed'), told);
});

test.each<[keys: string, entry: Partial<KeypadEntry>, told: number[]]>([
  ['50', {}, [5, 50]],
  ['3', { num: 12, maxNum: 99 }, [99]],
  ['<<', { num: 7 }, [0, 0]],
  ['90<', { num: 123_456_789 }, [1_234_567_899, 9_999_999_999, 999_999_999]],
])('the keys %s change a count', (keys, entry, nums) => {
  const given = openFor(entry);
  press(keys);
  expect([told, given.num]).toEqual([nums, nums.at(-1)]);
});

test('it stands in the window that asks, until it is confirmed or its window goes', () => {
  const keypad = () => NumericKeypadModule.getInstance().moduleUI!;
  DispatchManager.dispatchEventN(OPEN_NUMERIC_KEYPAD, null);
  expect(keypad()).toBeUndefined();
  const { parent } = openFor({});
  expect([keypad().parent, keypad().x, keypad().y]).toEqual([parent, 0, 76]);
  openFor({ x: 5, y: 6 });
  expect([keypad().x, keypad().y, told.splice(0)]).toEqual([5, 6, ['closed']]);
  click(keypad().btnSure);
  expect([keypad().dataSource, told.splice(0)]).toEqual([undefined, ['closed']]);
  openFor({}).parent.removeSelf();
  DispatchManager.dispatchEvent(CLOSE_NUMERIC_KEYPAD);
  expect([keypad().parent, told]).toEqual([null, ['closed']]);
});
