/*
 * Drives the queue of questions through the functions that openQuestions sets on GameGlobal, and
 * checks what a player would find on the stage. Each test begins with a fresh core, queue and
 * `heard`. Handlers made by note record that they were run, while answer and answerAll press the
 * yes button until the queue has no more to show.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box, Handler, stage } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { LoadBar2 } from './LoadBar2';
import { Prompt } from './Prompt';
import { openQuestions } from './Questions';

/** What has been answered or clicked. */
let heard: string[];

beforeEach(() => {
  startCore();
  heard = [];
  GameGlobal.loadBar = new LoadBar2();
  openQuestions();
});

/**
 * The text is also the handler's first argument, so it becomes the button's label. Each call makes
 * a new handler, which the queue takes for another asker.
 */
const note = (text: string) => new Handler(null, () => heard.push(text), [text]);

function shown(): Prompt | undefined {
  const prompts = stage.children.filter(node => node instanceof Prompt);
  expect(prompts.length).toBeLessThan(2);
  return prompts[0];
}

/** A double tap answers one question. */
function answer(): void {
  click(shown()!.btnYes);
  // Even when others wait, nothing is shown until the rest of 300 ms after an answer is over.
  expect(shown()).toBeUndefined();
  passTime(300);
}

/** Presses the button of what is shown, again and again; gives the texts. */
function answerAll(): string[] {
  const texts: string[] = [];
  for (let prompt = shown(); prompt; prompt = shown()) {
    texts.push(prompt.lbltip.text);
    answer();
  }
  return texts;
}

test('a prompt asks with one button or two, and its answer may open the next one', () => {
  const next = new Handler(null, () => GameGlobal.showAlert('next'), ['去']);
  GameGlobal.showAlert('a<br/>b<br/>c', next, note('不去'));
  const prompt = shown()!;
  passTime();
  expect([prompt.btnYes.label, prompt.btnNo.label, prompt.btnNo.onStage]).toEqual(['去', '不去', true]);
  expect(prompt.bg.height).toBe(prompt.boxBtn.y + 80);
  answer();
  expect([shown()?.lbltip.text, shown()?.btnYes.label, shown()?.btnNo.onStage]).toEqual(['next', '确 定', false]);
  // The first handler only asks the next question, and that one has no handler, so nothing is
  // heard.
  expect([answerAll(), heard]).toEqual([['next'], []]);
});

test('the wide form covers the stage, also when that grows', () => {
  GameGlobal.showAlert('wide', undefined, undefined, true);
  stage.resize(900, 1400);
  passTime();
  const { width, height, bg } = shown()!;
  // The frame keeps its 600 and stays in the middle: (900 - 600) / 2 = 150.
  expect([width, height, bg.width, bg.x]).toEqual([900, 1400, 600, 150]);
});

test('no question is lost to another; notices give way to whatever comes next', () => {
  GameGlobal.showAlert('a notice');
  GameGlobal.showAlert('first', note('1'));
  GameGlobal.showAlert('another notice');
  GameGlobal.showAlert('second', note('2'));
  GameGlobal.showAlert('the last notice');
  // Each question pushes out the notice before it. The last notice has nothing after it and stays.
  expect([answerAll(), heard]).toEqual([
    ['first', 'second', 'the last notice'],
    ['1', '2'],
  ]);
});

test('one answer serves all questions that look the same, and none that only read the same', () => {
  const again = () => new Handler(null, () => heard.push('again'), ['重 试']);
  GameGlobal.showAlert('lost', again());
  GameGlobal.showAlert('lost', note('leave'));
  GameGlobal.showAlert('lost', again());
  answer();
  // The two that are alike in text and label go with one press, and both handlers run. The third
  // differs in its label alone, so it is asked next.
  expect([heard, shown()?.btnYes.label]).toEqual([['again', 'again'], 'leave']);
});

test('a question whose markup is faulty is read as it stands, and holds up no other', () => {
  GameGlobal.showAlert("<font color='red'>维护中", note('1'));
  GameGlobal.showAlert('second', note('2'));
  // The end tag is missing, so the text is escaped before it is set, and the field holds the
  // escaped form.
  expect([answerAll(), heard]).toEqual([
    ['&lt;font color=&#39;red&#39;&gt;维护中', 'second'],
    ['1', '2'],
  ]);
});

test('who asks can withdraw it, shown or waiting, and takes nothing else away', () => {
  const [first, second, third] = ['1', '2', '3'].map(note);
  // Text alone cannot tell these three apart; hideAlert finds them by their handlers.
  for (const handler of [first, second, third]) GameGlobal.showAlert('lost', handler);
  GameGlobal.showAlert('a notice');
  GameGlobal.hideAlert(second);
  GameGlobal.hideAlert(first);
  GameGlobal.hideNotice();
  expect([answerAll(), heard]).toEqual([['lost'], ['3']]);
});

test('who asks anew gives up its last question, and is answered once', () => {
  const asker = note('1');
  GameGlobal.showAlert('old', asker);
  GameGlobal.showAlert('of another', note('2'));
  // The first "new" replaces "old" and the second replaces the first, so the asker has one
  // question left, now behind the other's.
  for (const text of ['new', 'new']) GameGlobal.showAlert(text, asker);
  expect([answerAll(), heard]).toEqual([
    ['of another', 'new'],
    ['2', '1'],
  ]);
});

test('a question hears of its own links only, and lies above what comes later', () => {
  const hear = (id: string) => heard.push(id);
  for (const name of ['first', 'second'])
    GameGlobal.showAlert(name, note(name)).on('link', heard, (link: string) => hear(`${name} ${link}`));
  // This box covers the whole stage and is added after the prompt, which stays on top by its
  // zOrder.
  stage.addChild(Object.assign(new Box(), { width: stage.width, height: stage.height, backColor: '#000000' }));
  for (let turn = 0; turn < 2; turn++) {
    shown()!.lbltip.raise('link', 'privacy');
    answer();
  }
  expect(heard).toEqual(['first privacy', 'first', 'second privacy', 'second']);
});
