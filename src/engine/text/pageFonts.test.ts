/*
 * Runs a font load on fake timers against a stubbed fetch: the first request never answers, the
 * next four get status 503 and the sixth brings four bytes. The stub keeps the abort signal of
 * each request, which shows when the hanging one was given up.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { fetchers } from '../loading/fetchers';
import { pageFonts } from './pageFonts';

test('a font file that hangs gives its connection back, and is asked for until it comes', async () => {
  const { font } = fetchers;
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
    fetchers.font = font;
  });
  const asked: AbortSignal[] = [];
  const hang = (signal: AbortSignal) =>
    new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(new Error('Given up'))));
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    if (asked.push(signal) === 1) return hang(signal);
    return Promise.resolve(asked.length < 6 ? new Response('', { status: 503 }) : new Response('font'));
  });
  const added: string[] = [];
  fetchers.font = async (family, bytes) => void added.push(`${family} ${bytes.length}`);
  const loading = pageFonts().load('a.woff2', 'a');
  await vi.advanceTimersByTimeAsync(14_000);
  expect(asked.map(({ aborted }) => aborted)).toEqual([false]);
  // No fake timer fires after this, so the load must be done by 47 s, or the await below would not
  // end.
  await vi.advanceTimersByTimeAsync(33_000);
  await loading;
  expect([asked.length, asked[0]!.aborted, added]).toEqual([6, true, ['a 4']]);
});
