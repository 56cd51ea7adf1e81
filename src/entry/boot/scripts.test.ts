/*
 * Drives loadScripts with plain objects as script elements and a fake clock, to show when it calls
 * its arrival.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { loadScripts } from './scripts';

test('scripts that are late are told of once, and still count when they come', () => {
  vi.useFakeTimers();
  const scripts: Partial<HTMLScriptElement>[] = [];
  const createElement = () => {
    const script = {};
    scripts.push(script);
    return script;
  };
  vi.stubGlobal('document', { createElement, body: { appendChild: (script: object) => script } });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  const heard: string[] = [];
  const arrival = {
    loaded: () => heard.push('loaded'),
    lost: () => heard.push('lost'),
    late: () => heard.push('late'),
  };
  const arrive = (i: number) => (scripts[i]!.onload as () => void)();
  loadScripts(['engine.js', 'client.js'], true, { root: 'https://cdn/', query: '?v=7' }, arrival);
  expect(scripts.map(({ src }) => src)).toEqual(['https://cdn/engine.js', 'https://cdn/client.js?v=7']);
  // Each file but the last restarts the 15 seconds, so 14 and 14 pass in silence. The timer then
  // runs out once, 15 seconds after the first file, and is not set again. The last file still
  // counts.
  vi.advanceTimersByTime(14_000);
  arrive(0);
  vi.advanceTimersByTime(14_000);
  expect(heard).toEqual([]);
  vi.advanceTimersByTime(60_000);
  arrive(1);
  vi.advanceTimersByTime(60_000);
  expect(heard).toEqual(['late', 'loaded']);
});
