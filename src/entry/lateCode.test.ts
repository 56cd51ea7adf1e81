/*
 * Follows what the player is asked while code or files fail to come, and when "重 试" starts the
 * page anew instead of trying again. Timers and the browser's navigator and location are replaced,
 * so that a new start is only counted and the test goes on after it.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { stage } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { Retry } from '#launch/Retry';
import { insist } from './insist';
import { LoadBar2 } from './LoadBar2';
import { followCode, untilThere } from './lateCode';
import { Prompt } from './Prompt';
import { openQuestions } from './Questions';

/**
 * Stands in for navigator as well, so setting onLine here cuts the network for the code under
 * test.
 */
let page: { onLine: boolean; starts: number };
let retries: number;

beforeEach(() => {
  startCore();
  page = { onLine: true, starts: 0 };
  retries = 0;
  GameGlobal.loadBar = new LoadBar2();
  openQuestions();
  vi.useFakeTimers();
  vi.stubGlobal('navigator', page);
  vi.stubGlobal('location', { reload: () => page.starts++ });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
});

const prompt = () => stage.children.find(node => node instanceof Prompt);

function retry(): void {
  click(prompt()!.btnYes);
  passTime(300);
}

const askToRetry = (complaint: string) => GameGlobal.showAlert(complaint, new Retry(() => retries++));

test('while code is late the player may start anew, but not without a network; the question goes when the code comes', async () => {
  let arrive = (_code: string) => {};
  const code = untilThere(followCode(new Promise<string>(resolve => (arrive = resolve))));
  vi.advanceTimersByTime(14_000);
  expect(prompt()).toBeUndefined();
  // The fifth check, at 5 × 3 = 15 seconds, is the first to find the code late.
  vi.advanceTimersByTime(1000);
  page.onLine = false;
  retry();
  // Offline there is no new start, so the answer runs and clears isAsked. The next check, within 3
  // seconds, asks again.
  vi.advanceTimersByTime(3000);
  expect([page.starts, prompt()?.btnYes.label]).toEqual([0, '重 试']);
  page.onLine = true;
  retry();
  expect([page.starts, prompt()]).toEqual([1, undefined]);
  vi.advanceTimersByTime(15_000);
  arrive('game');
  expect([await code, prompt()]).toEqual(['game', undefined]);
});

test('what late code has held up is waited for without a question once the code is there', async () => {
  let arrive = () => {};
  const code = followCode(new Promise<void>(resolve => (arrive = resolve)));
  void untilThere(new Promise(() => {}));
  vi.advanceTimersByTime(15_000);
  arrive();
  await code;
  // With the code there, the button only clears isAsked. Later checks find nothing late and stay
  // silent, though what is waited for never comes.
  retry();
  vi.advanceTimersByTime(30_000);
  expect([page.starts, prompt()]).toEqual([0, undefined]);
});

test('while code that was asked for ahead hangs, every "重 试" starts anew', async () => {
  let arrive = () => {};
  const code = followCode(new Promise<void>(resolve => (arrive = resolve)));
  vi.advanceTimersByTime(15_000);
  // followCode only notes that code is late; the asking is done by untilThere, which is not used
  // here.
  expect(prompt()).toBeUndefined();
  askToRetry('lost');
  retry();
  expect([page.starts, retries]).toEqual([1, 0]);
  arrive();
  await code;
  askToRetry('lost again');
  retry();
  expect([page.starts, retries]).toEqual([1, 1]);
});

test('the third "重 试" in a row starts anew, unless what was lost has come in between', async () => {
  /** Each "重 试" brings three attempts. */
  async function lose(retries: number): Promise<string> {
    // One more attempt than there are losses brings the file: for two retries six attempts fail
    // and the seventh succeeds.
    let losses = 3 * retries;
    const file = insist(async () => (losses-- > 0 ? undefined : 'file'), 'lost');
    for (let asked = 0; asked < retries; asked++) {
      // The pauses of insist run on the engine's timers, which passTime moves, while advancing by
      // 0 lets its promises settle in between.
      for (; !prompt(); passTime(100)) await vi.advanceTimersByTimeAsync(0);
      retry();
    }
    return file;
  }
  // Three presses in all, but each insist counts its attempts from 0, so neither file reaches its
  // third.
  expect([await lose(1), await lose(2), page.starts]).toEqual(['file', 'file', 0]);
  page.onLine = false;
  expect(await lose(3)).toBe('file');
  page.onLine = true;
  // Not awaited: the third press starts the page anew instead of trying again, so this promise
  // stays open.
  void lose(3);
  await vi.waitFor(() => expect(page.starts).toBe(1));
});
