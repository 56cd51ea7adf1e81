/*
 * Plays a mini-game platform whose dialogs only note their texts in a list, a dash marking that
 * the waiting sign is hidden. Questions and waiting texts then overlap, and the list is emptied
 * after each step.
 */
import { expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { GameGlobal } from '#launch/GameGlobal';
import type { MiniPlatform } from '#launch/MiniPlatform';
import { askPlayer, tellWait } from './miniDialogs';

test('a platform asks one question at a time, and says what is waited for only while none stands', async () => {
  startCore();
  const shown: string[] = [];
  const answers: ((confirm: boolean) => void)[] = [];
  const showModal: MiniPlatform['showModal'] = ({ content, success }) => {
    shown.push(content);
    answers.push(confirm => success!({ confirm }));
  };
  const showLoading: MiniPlatform['showLoading'] = ({ title }) => void shown.push(title);
  GameGlobal.swan = { showModal, showLoading, hideLoading: () => void shown.push('-') };

  tellWait('logging in');
  const first = askPlayer('failed');
  const second = askPlayer('newer version');
  tellWait('connecting');
  expect(shown.splice(0)).toEqual(['logging in', '-', 'failed']);
  // The first answer shows the second question; "connecting", told meanwhile, stays back until
  // that is answered too.
  answers[0]!(false);
  expect(shown.splice(0)).toEqual(['newer version']);
  answers[1]!(true);
  expect(shown.splice(0)).toEqual(['connecting']);
  tellWait();
  // No sign stands any more, so this adds no second dash.
  tellWait();
  expect([shown, await first, await second]).toEqual([['-'], false, true]);
});
