import { expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { leaveGame } from './leaveGame';

test('without a network the game is left as soon as there is one again', () => {
  startCore();
  const page = { onLine: false, starts: 0 };
  const hearers: (() => void)[] = [];
  vi.stubGlobal('navigator', page);
  vi.stubGlobal('location', { reload: () => page.starts++ });
  vi.stubGlobal('addEventListener', (type: string, hearer: () => void) => type === 'online' && hearers.push(hearer));
  onTestFinished(() => void vi.unstubAllGlobals());
  leaveGame();
  expect(page.starts).toBe(0);
  page.onLine = true;
  hearers[0]!();
  expect(page.starts).toBe(1);
});
