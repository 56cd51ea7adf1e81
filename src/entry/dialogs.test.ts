/*
 * Opens the prompt and the document window on the headless stage and works them by clicks, drags
 * and passing time. Answers write to one shared list, so a test sees which of them ran and which
 * did not.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Handler, stage } from '#engine';
import { click, drag, open, passTime } from '#engine/headless/headless';
import { OtherTips } from './OtherTips';
import { showPrompt } from './Prompt';

beforeEach(startCore);

const run: string[] = [];
/**
 * A handler's arguments serve twice: the prompt shows them as the button's label, and the answer
 * gets them when it runs. So the list holds the labels of the buttons that took effect.
 */
const note = (...texts: string[]) => run.push(texts.join());
beforeEach(() => {
  run.length = 0;
});

test('a prompt asks with one button or two, and its answer may open the next one', () => {
  const next = new Handler(null, () => showPrompt('next'), ['去']);
  const prompt = showPrompt('a<br/>b<br/>c', false, next, new Handler(null, note, ['不去']));
  passTime();
  expect([prompt.btnYes.label, prompt.btnNo.label, prompt.btnNo.onStage]).toEqual(['去', '不去', true]);
  expect(prompt.bg.height).toBe(prompt.boxBtn.y + 80);
  click(prompt.btnYes);
  // The answer opens the next question in the same prompt object, so closing after a click must
  // not take away what the answer has just shown. Without a handler the button falls back to its
  // own label, and the second button goes.
  expect([prompt.onStage, prompt.lbltip.text, prompt.btnYes.label, prompt.btnNo.onStage]).toEqual([
    true,
    'next',
    '确 定',
    false,
  ]);
  click(prompt.btnYes);
  expect([prompt.onStage, run]).toEqual([false, []]);
});

test('a further prompt takes the place of the first, whose answers never run', () => {
  const first = new Handler(null, note, ['first']);
  const prompt = showPrompt('one', true, first);
  showPrompt('two', false, new Handler(null, note, ['second']));
  passTime();
  // The second call also replaces the wide form of the first, not just its text and answers.
  expect([prompt.maskBg.visible, prompt.width]).toEqual([false, 401]);
  click(prompt.btnYes);
  expect(run).toEqual(['second']);
});

test('the wide form covers the stage, also when that grows', () => {
  const prompt = showPrompt('wide', true);
  stage.resize(900, 1400);
  passTime();
  // The background keeps its width of 600 and is centred: (900 - 600) / 2 = 150.
  expect([prompt.width, prompt.height, prompt.bg.width, prompt.bg.x]).toEqual([900, 1400, 600, 150]);
});

const PLAIN = Array.from({ length: 60 }, (_, i) => `${i} <b>plain</b>`).join('\n');

test('documents show as markup only when they are written so, and scroll', () => {
  const tips = open(OtherTips);
  tips.dataProvider = { title: '隐私政策', content: `<p>a</p>${'line<br/>'.repeat(60)}` };
  passTime();
  expect(tips.txtHtml.height).toBeGreaterThan(tips.txtPanel.height);
  expect([tips.txtTitle.text, tips.txtLab.text]).toEqual(['隐私政策', '']);

  tips.dataProvider = { content: PLAIN };
  passTime();
  // Content without a title leaves the earlier title standing; only null, further down, clears it.
  expect([tips.txtTitle.text, tips.txtHtml.text, tips.txtLab.text]).toEqual(['隐私政策', '', PLAIN]);
  drag(tips.txtPanel, 0, -60);
  expect(tips.txtLab.scrollTop).toBe(120);
  drag(tips.txtPanel, 0, 200);
  // Dragging back further than the text had moved stops at the top.
  expect(tips.txtLab.scrollTop).toBe(0);

  tips.dataProvider = { content: 'short' };
  drag(tips.txtPanel, 0, -60);
  expect(tips.txtLab.scrollTop).toBe(0);

  // One tag inside is not enough to count as markup: this text is shown letter for letter.
  tips.dataProvider = { content: 'a <br/> <b' };
  expect(tips.txtLab.text).toBe('a <br/> <b');
  tips.dataProvider = null;
  expect([tips.txtTitle.text, tips.txtLab.text]).toEqual(['', '']);
});
