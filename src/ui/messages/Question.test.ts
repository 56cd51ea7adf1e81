/*
 * Runs `Question` against real alerts on the headless stage. The tests ask, press a button through
 * `answer`, and compare the callbacks that ran, in order, with what the rule promises.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { stage, View } from '#engine';
import { click, open, passTime } from '#engine/headless/headless';
import { Alert } from './Alert';
import { Question, type TickRule } from './Question';

/**
 * Finds only direct children of the stage, hence `parentLayer` is set to the stage before each
 * test.
 */
const alerts = () => stage.children.filter(child => child instanceof Alert);

function answer(button: 'okButton' | 'noButton' | 'btnClose', ticked = false): void {
  passTime();
  const [alert] = alerts();
  alert!.noMoreCheck.selected = ticked;
  click(alert![button]);
}

beforeEach(() => {
  startCore();
  Alert.parentLayer = stage;
});

// In each expected text the first word comes from the answer and the second from asking again.
// With "goAhead", a ticked no runs `no`, yet the next asking runs `yes` at once.
test.each<[TickRule, Parameters<typeof answer>[0], boolean, string]>([
  ['goAhead', 'okButton', false, 'yes asked'],
  ['goAhead', 'noButton', true, 'no yes'],
  ['sameAnswer', 'okButton', true, 'yes yes'],
  ['sameAnswer', 'noButton', true, 'no silenced'],
  ['sameAnswer', 'btnClose', true, 'no silenced'],
  ['onlyYes', 'okButton', true, 'yes yes'],
  ['onlyYes', 'noButton', true, 'no asked'],
])('%s, answered by %s, ticked: %s', (rule, button, ticked, expected) => {
  const question = new Question(rule);
  const done: string[] = [];
  const options = { no: () => done.push('no'), silencedNo: () => done.push('silenced') };
  question.ask('?', () => done.push('yes'), options);
  answer(button, ticked);
  question.ask('?', () => done.push('yes'), options);
  // An alert that is open now means that no answer was kept.
  if (alerts().length) done.push('asked');
  expect(done.join(' ')).toBe(expected);
});

test('a yes belongs to what was asked first, and the question goes with its window', () => {
  const question = new Question('sameAnswer');
  const window = open(View);
  const bought: number[] = [];
  // The second asking meets an open question and is dropped, so the click buys 1 and never 2.
  for (const id of [1, 2]) question.ask(`${id}`, () => bought.push(id), { window });
  expect(alerts().map(alert => alert.txtContent.text)).toEqual(['1']);
  answer('okButton');

  question.ask('3', () => bought.push(3), { window });
  // Leaving the stage withdraws the question: neither callback runs, and it may be asked again.
  window.removeSelf();
  expect([bought, alerts(), question.isOpen]).toEqual([[1], [], false]);
});
