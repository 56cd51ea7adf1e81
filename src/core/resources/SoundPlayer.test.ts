/*
 * Checks sound effects and music on both paths: through the audio objects of a mini-game and
 * through the engine's `sounds` in a browser. `onMiniGame` switches to the first path and collects
 * each created object in `audios`, so a test can see how many were made, which ones play and how
 * loud. The tests call `end` and `fail` themselves to act as the platform, and `passTime` brings
 * on time limits and retries.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { sounds } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { AudioItem } from './AudioItem';
import { SoundPlayer } from './SoundPlayer';

/** A platform's sound, as far as it is played with here. */
class FakeAudio {
  playing = false;
  destroyed = false;
  volume = 1;
  /**
   * Does nothing until the player registers its listener; a test then calls it to report the end
   * of the sound.
   */
  end = () => {};
  fail = () => {};
  #src = '';

  get src(): string {
    return this.#src;
  }
  set src(value: string) {
    this.#src = value;
    // Setting the address alone counts as playing, so a sound shows up in `playing()` even if
    // `play` is not called.
    this.playing = true;
  }
  play(): void {
    this.playing = true;
  }
  stop(): void {
    this.playing = false;
  }
  destroy(): void {
    this.playing = false;
    this.destroyed = true;
  }
  onEnded(listener: () => void): void {
    this.end = listener;
  }
  onError(listener: () => void): void {
    this.fail = listener;
  }
}

let audios: FakeAudio[];
const playing = () => audios.filter(audio => audio.playing).map(audio => audio.src);

beforeEach(() => {
  startCore();
  SoundPlayer.reset();
  audios = [];
});

function onMiniGame(): void {
  GameGlobal.onMiniGame = true;
  GameGlobal.swan = {
    createInnerAudioContext: () => {
      const audio = new FakeAudio();
      audios.push(audio);
      return audio as never;
    },
  };
}

test('effects of a mini-game end by themselves or after 8 seconds and are used again', () => {
  onMiniGame();
  const done: string[] = [];
  SoundPlayer.playSound('hit.mp3', 1, () => done.push('hit'));
  expect(playing()).toEqual(['res/soundMobile/hit.wav']);
  audios[0]!.end();
  SoundPlayer.playSound('hit.mp3', 1, () => done.push('again'));
  // Still one object: the second effect took over the one that the first had given back.
  expect([done, audios.length, playing().length]).toEqual([['hit'], 1, 1]);
  // No `end` is called this time, so the callback can only come from the limit of 8 seconds.
  passTime(8200);
  expect([done, playing()]).toEqual([['hit', 'again'], []]);

  // All 16 sound at once, so the one object at hand is joined by 15 new ones. When they end, 15 go
  // back to the pool and the last is destroyed.
  for (let i = 0; i < 16; i++) SoundPlayer.playSound('step');
  for (const audio of audios) audio.end();
  expect([AudioItem.pools.length, audios.filter(audio => audio.destroyed).length]).toEqual([15, 1]);
  SoundPlayer.soundMuted = true;
  expect([SoundPlayer.playSound('step'), playing()]).toEqual([undefined, []]);
});

test('music that is asked for while it is muted plays afterwards', () => {
  onMiniGame();
  SoundPlayer.playMusic('town');
  SoundPlayer.musicMuted = true;
  SoundPlayer.playMusic('cave');
  expect(playing()).toEqual([]);
  SoundPlayer.musicMuted = false;
  // The request made while muted replaces `town`, and it plays on the object that is already
  // there.
  expect([playing(), audios.length]).toEqual([['res/soundMobile/cave.wav'], 1]);
  SoundPlayer.stopMusic();
  expect(playing()).toEqual([]);
});

test('on a mini-game, too, everything is as loud as it is set, the music that plays included', () => {
  onMiniGame();
  SoundPlayer.playMusic('town');
  SoundPlayer.setVolumes(0.5, 0.3);
  SoundPlayer.playSound('hit');
  // The first volume is that of music, which already plays on the first object; the second is that
  // of effects.
  expect(audios.map(({ volume }) => volume)).toEqual([0.5, 0.3]);
  SoundPlayer.playMusic('cave');
  expect(audios[0]!.volume).toBe(0.5);
});

test('the music of a mini-game is asked for until it comes or is stopped', () => {
  onMiniGame();
  SoundPlayer.playMusic('town');
  SoundPlayer.setVolumes(0.5, 1);
  // The wait doubles after the second loss. Each round looks 100 ms before and 100 ms after the
  // retry is due.
  for (const pause of [1000, 2000]) {
    // Takes the newest object, since a retry may have made another one.
    audios.at(-1)!.fail();
    passTime(pause - 100);
    expect(playing()).toEqual([]);
    passTime(200);
    expect([playing(), audios.at(-1)!.volume]).toEqual([['res/soundMobile/town.wav'], 0.5]);
  }
  audios.at(-1)!.fail();
  // Stopping during the wait has to cancel the retry, so nothing plays in the ten seconds that
  // follow.
  SoundPlayer.stopMusic();
  passTime(10_000);
  expect(playing()).toEqual([]);
});

test('in a browser the engine plays, and the last music comes back with the switch', () => {
  SoundPlayer.playMusic('town');
  expect(sounds.music?.url).toBe('res/soundMobile/town.wav');
  SoundPlayer.stopMusic();
  SoundPlayer.musicMuted = true;
  expect([sounds.musicMuted, sounds.music]).toEqual([true, null]);
  // `town` returns although it was stopped before the muting: the switch brings back the last
  // music that was asked for.
  SoundPlayer.musicMuted = false;
  expect(sounds.music?.url).toBe('res/soundMobile/town.wav');
});
