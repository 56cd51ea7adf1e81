import { expect, onTestFinished, test, vi } from 'vitest';
import { http, httpRequest } from '#engine';
import type { MiniDevice, MiniImage } from './MiniDevice';
import { loadBytes, loadImage, sendRequest } from './miniNetwork';

test('a file is lost when the platform hears nothing for long, but not while it is on its way or waits for others', async () => {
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
  const createImage = (): MiniImage => ({ src: '', onload: null, onerror: null });
  const device = { request, createImage } as MiniDevice;
  http.send = (url, call) => sendRequest(device, url, call);
  const signal = new AbortController().signal;
  const asked = (url: string) => ({ url, signal, report: () => {} });
  const files = ['large', 'queued', 'silent'].map(url =>
    loadBytes(url, asked(url)).then(bytes => bytes.length, String),
  );
  const picture = loadImage(device, 'picture', asked('picture')).catch(String);
  for (const url of ['large', 'queued']) {
    await vi.advanceTimersByTimeAsync(14_000);
    answered[url]!();
  }
  await vi.advanceTimersByTimeAsync(40_000);
  expect(await Promise.all(files)).toEqual([3, 3, 'Error: Aborted']);
  expect(given).toEqual(['silent']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await picture).toBe('Error: Aborted');
});

test('a platform passes on that its caches are to ask the server', async () => {
  const request: MiniDevice['request'] = ({ header, success }) => {
    const data = new TextEncoder().encode(header['cache-control']).buffer;
    success!({ statusCode: 200, data });
    return undefined;
  };
  const { send } = http;
  onTestFinished(() => {
    http.send = send;
  });
  http.send = (url, call) => sendRequest({ request } as MiniDevice, url, call);
  expect(await httpRequest({ url: 'version.json', cache: 'no-cache' })).toBe('no-cache');
});
