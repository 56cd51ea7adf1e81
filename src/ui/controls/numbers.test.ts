/*
 * Checks how the stepper and the plain number field hold a number in its range, and how the
 * stepper lays out its buttons. The handlers of a stepper write into told in the order of their
 * calls, so one list shows both what was reported and when. Calling splice(0) on it returns the
 * reports and empties it for the next step.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Button, type DisplayNode } from '#engine';
import { click, open, passTime, type } from '#engine/headless/headless';
import { HNumericStepper } from './HNumericStepper';
import { NumberInput } from './NumberInput';

const WIDTHS = { minBtn: 30, reduce: 40, add: 40, maxBtn: 50 };

let told: string[];

/** A stepper of 200 pixels whose buttons have sizes without a picture. */
function makeStepper(shown: readonly ('minBtn' | 'maxBtn')[] = []): HNumericStepper & { reduce: Button; add: Button } {
  const stepper = Object.assign(new HNumericStepper(), { width: 200, height: 60 });
  // Picked by their place among the buttons: the first is skipped, the next two are reduce and
  // add. Another order of children would give the wrong ones their names.
  const [, reduce, add] = stepper.children.filter(child => child instanceof Button) as Button[];
  const whole = Object.assign(stepper, { reduce: reduce!, add: add! });
  for (const [name, width] of Object.entries(WIDTHS)) whole[name as 'add'].size(width, 50);
  for (const name of shown) stepper[name].visible = true;
  stepper.limitHandler = () => told.push('limit');
  stepper.inputChangeHandler = () => told.push(`${stepper.num}`);
  return open(whole);
}

beforeEach(() => {
  startCore();
  told = [];
});

test('a stepper keeps the number in its range, and tells what the player has changed', () => {
  const stepper = makeStepper(['minBtn', 'maxBtn']);
  const field = stepper.textInput;
  stepper.num = 98;
  passTime();
  expect([field.text, told]).toEqual(['98', []]);
  click(stepper.add);
  click(stepper.add);
  // The first click goes from 98 to 99; the second meets the limit, and the number is still
  // reported after it.
  expect(told.splice(0)).toEqual(['99', 'limit', '99']);
  field.typed('');
  passTime();
  // An emptied field falls back to 1, and that counts as a change by the player.
  expect([stepper.num, field.text, told.splice(0)]).toEqual([1, '1', ['1']]);
  stepper.max = 1000;
  click(stepper.maxBtn);
  type(field, '5');
  expect([stepper.num, told.splice(0)]).toEqual([1000, ['1000']]);
  // A handler of one's own takes the place of the button's usual step, so the number stays at
  // 1000.
  stepper.minHandler = () => told.push('own');
  click(stepper.minBtn);
  expect([stepper.num, told]).toEqual([1000, ['own']]);
});

// The field starts 5 pixels before reduce ends: 0 + 40 - 5 = 35, or 40 + 40 - 5 = 75 once minBtn
// is shown.
test.each<[shown: ('minBtn' | 'maxBtn')[], reduce: number, field: number, width: number, add: number]>([
  [[], 0, 35, 120, 150],
  [['minBtn'], 40, 75, 90, 160],
  [['maxBtn'], 0, 35, 70, 110],
  [['minBtn', 'maxBtn'], 40, 75, 30, 100],
])('a stepper with %s beside its buttons', (shown, reduce, field, width, add) => {
  const stepper = makeStepper(shown);
  const { textInput } = stepper;
  expect([stepper.reduce.x, textInput.x, textInput.width, stepper.add.x]).toEqual([reduce, field, width, add]);
  const middle = (control: DisplayNode) => control.y + control.height / 2;
  expect([textInput.height, middle(textInput), middle(stepper.add)]).toEqual([40, 30, 30]);
  if (stepper.maxBtn.visible) expect(stepper.maxBtn.x).toBe(150);
});

test('a number input takes numbers of its range, and no focus', () => {
  const field = open(Object.assign(new NumberInput(), { width: 90, height: 30, minNum: 3, maxNum: 50, text: 7 }));
  field.focused = true;
  // The range is applied on the input event: 99 is above 50 and becomes 50, then 1 is below 3 and
  // becomes 3.
  field.typed('99');
  expect([field.focused, field.text]).toEqual([false, '50']);
  field.typed('1');
  expect(field.text).toBe('3');
});
