/*
 * Checks which facts make readDesktop choose the desktop client: a marker, a launch value, or an
 * address with both of its parts, and none of them on a phone.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { browser } from '#engine';
import { GameParams } from '#launch/GameParams';
import { readDesktop } from './readDesktop';

test.each([
  ['a page', {}, false],
  ['the client by its marker', { marker: {} }, true],
  ['the client by its launch values', { model: 2 }, true],
  ['a developer who asks for it', { search: '?model=2&debug=1' }, true],
  ['a player who asks for it', { search: '?model=2' }, false],
  ['a phone', { marker: {}, mobile: true }, false],
] as const)('whether %s is the desktop client', (_, facts, isDesktop) => {
  // Each case names only what differs from an ordinary page with model 1.
  const { marker, model, search, mobile } = { marker: undefined, model: 1, search: '', mobile: false, ...facts };
  startCore();
  vi.stubGlobal('conch_steam', marker);
  vi.stubGlobal('pc_big_bg', false);
  onTestFinished(() => void vi.unstubAllGlobals());
  browser.mobile = mobile;
  const vars = { model };
  GameParams.initParams(vars);
  readDesktop(vars, search);
  // Taking the values a second time shows that the model was also written into `vars`; had only
  // GameParams been changed, it would fall back to 1 here.
  GameParams.initParams(vars);
  expect([globalThis.pc_big_bg, GameParams.model]).toEqual([isDesktop, isDesktop ? 2 : 1]);
});
