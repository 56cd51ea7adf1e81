/*
 * Checks effects and music against a fake audio context that records the sources it starts, so a
 * test sees what sounds and plays the browser's part by calling onended itself. A file holds its
 * own url as text, and decoding hands that back as the name of the source.
 */
import { expect, test } from 'vitest';
import { passTime, until } from '../headless/headless';
import { fetchers } from '../loading/index';
import { Sounds } from './Sounds';

/** Enough of the page's audio to see what is played where; each file is its own text, "bad" ones cannot be read. */
function fakeAudio() {
  const sources: { text: string; onended: (() => void) | null; stopped: boolean; loop: boolean; offset: number }[] = [];
  const node = () => ({ gain: { value: 1 }, connect() {}, disconnect() {}, context });
  const context = {
    state: 'running',
    currentTime: 0,
    createGain: node,
    decodeAudioData: async (bytes: ArrayBuffer) => {
      const text = new TextDecoder().decode(bytes);
      if (text.includes('bad')) throw new Error('EncodingError');
      return { text, duration: 2 };
    },
    createBufferSource: () => ({
      ...node(),
      stopped: false,
      hasEnd: false,
      // Voice sets the buffer before it starts the source. The source itself goes into the list,
      // so later changes to loop, onended or stopped show there.
      start(_: number, offset: number) {
        const { text } = (this as unknown as { buffer: { text: string } }).buffer;
        sources.push(Object.assign(this as never, { text, offset }));
      },
      // A second stop throws, as in the browsers that Voice.silence allows for. An end set for
      // later does not count as stopped.
      stop(at?: number) {
        if (this.hasEnd) throw new Error('InvalidStateError');
        this.hasEnd = true;
        this.stopped = at === undefined;
      },
    }),
  };
  fetchers.bytes = async (_, { url }) => new TextEncoder().encode(url);
  return { context, sources, sounds: new Sounds(() => context as unknown as AudioContext) };
}

test('an effect plays to its end, a damaged or muted one is over at once', async () => {
  const { context, sources, sounds } = fakeAudio();
  const done: string[] = [];
  const errors: string[] = [];
  sounds.on('error', errors, (url: string) => errors.push(url));
  const play = (url: string) => sounds.play(url, 1, () => done.push(url), 0.5);
  play('hit.wav');
  // Stopped before its buffer is there, it never starts a source and never counts as complete.
  play('hit.wav').stop();
  play('bad.wav');
  await until(() => done.length);
  expect([sources.map(({ text, offset }) => [text, offset]), done, errors]).toEqual([
    [['hit.wav', 0.5]],
    ['bad.wav'],
    ['bad.wav'],
  ]);
  sources[0]!.onended!();
  sounds.soundMuted = true;
  play('muted.wav');
  // The muting is read when play is called, so lifting it right after does not bring the effect
  // back.
  sounds.soundMuted = false;
  context.state = 'suspended';
  play('untouched.wav');
  await until(() => done.length === 4);
  expect([done.slice(1), sources.length]).toEqual([['hit.wav', 'muted.wav', 'untouched.wav'], 1]);
});

test('an effect of two rounds is over after them, also in browsers that set its end only once', async () => {
  const { sources, sounds } = fakeAudio();
  let done = 0;
  sounds.play('walk.wav', 2, () => done++);
  await until(() => sources.length);
  // Voice has already set the end at 2 × 2 s, so ending it must not call stop again: the fake
  // would throw.
  sources[0]!.onended!();
  expect(done).toBe(1);
});

test('one music plays, goes on when it is asked for again and comes back after muting', async () => {
  const { sources, sounds } = fakeAudio();
  const playing = () => sources.filter(source => !source.stopped).map(source => source.text);
  sounds.playMusic('town.wav');
  await until(() => sources.length === 1);
  sounds.playMusic('town.wav');
  sounds.playMusic('cave.wav');
  // "cave.wav" is stopped while it still loads, so only the town and the field ever become
  // sources.
  sounds.playMusic('field.wav');
  await until(() => sources.length === 2);
  expect([playing(), sources[1]!.loop]).toEqual([['field.wav'], true]);

  sounds.musicMuted = true;
  expect(playing()).toEqual([]);
  // While muted the music is only remembered; lifting the mute starts the one asked for last.
  sounds.playMusic('fight.wav');
  sounds.musicMuted = false;
  await until(() => playing().length);
  expect(playing()).toEqual(['fight.wav']);
  sounds.stopMusic();
  expect([playing(), sounds.music]).toEqual([[], null]);
});

test('the music is asked for until it comes whole, and no longer once another has taken its place', async () => {
  const { sources, sounds } = fakeAudio();
  const asked: string[] = [];
  fetchers.bytes = async (_, { url }) => {
    const tries = asked.push(url);
    // The first two requests fail and the third brings bytes that cannot be decoded. Both count as
    // lost, so only the fourth plays.
    if (tries < 3) throw new Error('lost');
    return new TextEncoder().encode(tries < 4 ? 'bad' : url);
  };
  sounds.playMusic('cave.wav');
  await until(() => asked.length);
  sounds.playMusic('town.wav');
  await until(() => sources.length);
  passTime(60_000);
  expect(asked).toEqual(['cave.wav', 'town.wav', 'town.wav', 'town.wav']);
  expect(sources.map(({ text }) => text)).toEqual(['town.wav']);
});

test('without audio everything is silent and over', async () => {
  const sounds = new Sounds();
  let done = 0;
  sounds.play('hit.wav', 1, () => done++);
  sounds.playMusic('town.wav');
  await until(() => done);
  // The effect is over at once, but the music remains the one asked for, though nothing sounds.
  expect(sounds.music?.url).toBe('town.wav');
});
