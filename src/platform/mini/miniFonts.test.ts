import { expect, onTestFinished, test, vi } from 'vitest';
import { http } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import type { MiniPlatform } from '#launch/MiniPlatform';
import { miniFonts } from './miniFonts';

test('sheets and files of fonts are asked for until they come', async () => {
  vi.useFakeTimers();
  const { send } = http;
  onTestFinished(() => {
    vi.useRealTimers();
    GameGlobal.reset();
    http.send = send;
  });
  const asked: string[] = [];
  http.send = async url => new Response('sheet', { status: asked.push(url) < 3 ? 503 : 200 });
  const downloadFile: MiniPlatform['downloadFile'] = ({ url, success, fail }) => {
    const tries = asked.push(url) - 3;
    if (tries === 1) fail!({});
    else success!({ statusCode: tries === 2 ? 404 : 200, tempFilePath: url });
    return undefined;
  };
  GameGlobal.swan = { downloadFile, loadFont: path => `family of ${path}` };
  const { readSheet, load } = miniFonts('fonts/');
  const sheet = readSheet('a.css');
  await vi.advanceTimersByTimeAsync(3000);
  const font = load('a.woff2', 'a');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await Promise.all([sheet, font])).toEqual(['sheet', 'family of fonts/a.woff2']);
  expect(asked).toEqual([...Array(3).fill('fonts/a.css'), ...Array(3).fill('fonts/a.woff2')]);
});
