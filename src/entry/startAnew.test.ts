/*
 * Follows orStartAnew from silence to the arrival of the code, on a faked clock.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { stage } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { LoadBar2 } from './LoadBar2';
import { Prompt } from './Prompt';
import { openQuestions } from './Questions';
import { orStartAnew } from './startAnew';

test('the question whether to start anew goes when the late code comes', async () => {
  startCore();
  // With a loading bar the question is drawn on the stage as a Prompt, where `isAsked` looks for
  // it; without one it would go to the page.
  GameGlobal.loadBar = new LoadBar2();
  openQuestions();
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const isAsked = () => stage.children.some(child => child instanceof Prompt);
  let arrive = (_code: string) => {};
  const code = orStartAnew(new Promise<string>(resolve => (arrive = resolve)));
  // Nothing is asked after 14 seconds of silence; the fifteenth brings the question.
  vi.advanceTimersByTime(14_000);
  expect(isAsked()).toBe(false);
  vi.advanceTimersByTime(1000);
  expect(isAsked()).toBe(true);
  arrive('game');
  // The array is filled in order, so `isAsked` runs after the code has settled and the question
  // was withdrawn.
  expect([await code, isAsked()]).toEqual(['game', false]);
});
