import { Dispatcher } from '../events/Dispatcher';
import { loader } from '../loading/Loader';
import { LostFiles } from '../loading/LostFiles';
import { Voice } from './Voice';

interface Output {
  readonly context: AudioContext;
  readonly effects: GainNode;
  readonly music: GainNode;
}

/** How many decoded effects are kept for the next time. */
const KEPT = 40;

const pageAudio = () => (typeof AudioContext === 'undefined' ? undefined : new AudioContext());

/** Browsers let sound out at a touch only, and phones take it back, for instance after a call. A hidden page is silent. */
function wakeByTouch(context: AudioContext): void {
  if (typeof document === 'undefined') return;
  const wake = () => {
    if (!document.hidden && context.state !== 'running') context.resume().catch(() => {});
  };
  for (const type of ['touchend', 'pointerup', 'keydown']) document.addEventListener(type, wake, true);
  document.addEventListener('visibilitychange', () => (document.hidden ? context.suspend() : wake()));
}

/**
 * Plays effects, and one music at a time, by url.
 *
 * Browsers are silent before the first touch: the music waits for it, effects are left out. What cannot be loaded or
 * read raises "error" with the url; as long as it is the music, it is asked for again. Whatever else is not heard to its
 * end counts as complete, unless it was stopped.
 */
export class Sounds extends Dispatcher {
  readonly #openAudio: () => AudioContext | undefined;
  #output: Output | null | undefined;
  readonly #buffers = new Map<string, Promise<AudioBuffer | undefined>>();
  #music: Voice | null = null;
  readonly #lost = new LostFiles(url => {
    if (this.music?.url === url) void this.#startMusic(this.music);
  });
  #musicMuted = false;
  #soundVolume = 1;
  #musicVolume = 1;
  /** Leaves new effects out. */
  soundMuted = false;

  constructor(openAudio: () => AudioContext | undefined = pageAudio) {
    super();
    this.#openAudio = openAudio;
  }

  /** Silences the music. Without it the music that was asked for last begins again. */
  get musicMuted(): boolean {
    return this.#musicMuted;
  }
  set musicMuted(value: boolean) {
    if (value === this.#musicMuted) return;
    this.#musicMuted = value;
    if (value) this.#music?.silence();
    else if (this.music) void this.#startMusic(this.music);
  }

  /** 0 to 1. */
  get soundVolume(): number {
    return this.#soundVolume;
  }
  set soundVolume(value: number) {
    this.#soundVolume = value;
    if (this.#output) this.#output.effects.gain.value = value;
  }

  /** 0 to 1. */
  get musicVolume(): number {
    return this.#musicVolume;
  }
  set musicVolume(value: number) {
    this.#musicVolume = value;
    if (this.#output) this.#output.music.gain.value = value;
  }

  /** The music that was asked for last, until it ends or is stopped. */
  get music(): Voice | null {
    return this.#music?.over ? null : this.#music;
  }

  /** Opens the device ahead of the first sound, whose frame would have to wait for it. */
  prepare(): void {
    this.#open();
  }

  /** Plays an effect some times over. */
  play(url: string, loops = 1, complete?: () => void, startTime = 0): Voice {
    const voice = new Voice(url, loops, complete, startTime);
    const output = this.#open();
    if (this.soundMuted || !output) queueMicrotask(() => voice.end());
    else void this.#startEffect(voice, output);
    return voice;
  }

  /** Plays a music in place of the present one; 0 loops go on for ever. The music that already plays goes on. */
  playMusic(url: string, loops = 0, complete?: () => void, startTime = 0): Voice {
    if (this.music?.url === url) return this.music;
    this.stopMusic();
    const voice = new Voice(url, loops, complete, startTime);
    this.#music = voice;
    void this.#startMusic(voice);
    return voice;
  }

  stopMusic(): void {
    this.#music?.stop();
    this.#music = null;
  }

  async #startEffect(voice: Voice, output: Output): Promise<void> {
    const buffer = await this.#buffer(voice.url, output.context);
    if (buffer && output.context.state === 'running') voice.sound(buffer, output.effects);
    else voice.end();
  }

  async #startMusic(voice: Voice): Promise<void> {
    const output = this.#open();
    if (this.#musicMuted || !output || this.#lost.rests(voice.url)) return;
    const buffer = await this.#buffer(voice.url, output.context);
    // A decoded music takes some ten megabytes a minute.
    this.#buffers.delete(voice.url);
    if (!buffer) {
      this.#lost.add(voice.url);
      return;
    }
    this.#lost.delete(voice.url);
    if (!this.#musicMuted) voice.sound(buffer, output.music);
  }

  #buffer(url: string, context: AudioContext): Promise<AudioBuffer | undefined> {
    const buffer = this.#buffers.get(url) ?? this.#load(url, context);
    this.#buffers.delete(url);
    this.#buffers.set(url, buffer);
    if (this.#buffers.size > KEPT) this.#buffers.delete(this.#buffers.keys().next().value!);
    return buffer;
  }

  async #load(url: string, context: AudioContext): Promise<AudioBuffer | undefined> {
    const bytes = await loader.request(url, 'binary');
    loader.release(url);
    try {
      if (bytes) return await context.decodeAudioData(bytes.slice().buffer);
    } catch {
      // Damaged, or of a kind that this browser does not play.
    }
    this.#buffers.delete(url);
    this.raise('error', url);
    return undefined;
  }

  #open(): Output | null {
    if (this.#output !== undefined) return this.#output;
    const context = this.#openAudio();
    if (!context) return (this.#output = null);
    const output = { context, effects: context.createGain(), music: context.createGain() };
    output.effects.connect(context.destination);
    output.music.connect(context.destination);
    this.#output = output;
    this.soundVolume = this.#soundVolume;
    this.musicVolume = this.#musicVolume;
    wakeByTouch(context);
    return output;
  }
}

export let sounds = new Sounds();

export function useSounds(next: Sounds): Sounds {
  sounds = next;
  return next;
}
