import { expect, onTestFinished, test, vi } from 'vitest';
import { http } from '#engine';
import type { MiniDevice } from './MiniDevice';
import { loadBytes, sendRequest } from './miniNetwork';

test('a file is lost when the platform hears nothing for long, but not while a large one is on its way', async () => {
  vi.useFakeTimers();
  const { send } = http;
  onTestFinished(() => {
    vi.useRealTimers();
    http.send = send;
  });
  const given: string[] = [];
  const answered: Record<string, () => void> = {};
  const request: MiniDevice['request'] = ({ url, success }) => ({
    abort: () => given.push(url),
    onHeadersReceived: listener => {
      answered[url] = () => {
        listener({} as never);
        setTimeout(() => success!({ statusCode: 200, data: new ArrayBuffer(3) }), 40_000);
      };
    },
  });
  http.send = (url, call) => sendRequest({ request } as MiniDevice, url, call);
  const signal = new AbortController().signal;
  const load = (url: string) => loadBytes(url, { url, signal, report: () => {} }).then(bytes => bytes.length, String);
  const files = ['large', 'silent'].map(load);
  answered['large']!();
  await vi.advanceTimersByTimeAsync(40_000);
  expect(await Promise.all(files)).toEqual([3, 'Error: Aborted']);
  expect(given).toEqual(['silent']);
});
