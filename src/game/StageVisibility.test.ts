/*
 * Checks that the two listeners which followMiniGame hands to `swan`, for a return to the app and
 * for the end of a call, both bring the music back while it is not muted and leave it alone while
 * it is.
 */
import { expect, test, vi } from 'vitest';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { GameGlobal } from '#launch/GameGlobal';
import { startModules } from '#modules/base/headless';
import { StageVisibility } from './StageVisibility';

test('the music of a mini-game goes on after a look at another app and after a call, unless it is muted', () => {
  startModules();
  SoundPlayer.reset();
  const returns: (() => void)[] = [];
  // One collector serves both events, so `returns` holds two listeners after followMiniGame.
  // `onHide` is left out, which the optional call there allows.
  const hear = (listener: () => void) => returns.push(listener);
  const audio = { play: vi.fn(), stop() {}, onEnded() {}, onError() {} };
  const swan = { createInnerAudioContext: () => audio, onShow: hear, onAudioInterruptionEnd: hear };
  Object.assign(GameGlobal, { onMiniGame: true, swan });
  new StageVisibility().followMiniGame();
  SoundPlayer.playMusic('town');
  for (const muted of [false, true]) {
    SoundPlayer.musicMuted = muted;
    for (const comeBack of returns) comeBack();
  }
  expect(audio.play).toHaveBeenCalledTimes(2);
});
