import { TimerManager } from '#core/schedule/TimerManager';
import { addressOf, attempt, LostFiles } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import type { MiniAudio } from '#launch/MiniPlatform';

const POOLED = 15;
/** An effect is over after this time even if the platform never says so, in ms. */
const LONGEST_MS = 8000;

/** A sound of a mini-game platform, used again and again. */
export class AudioItem {
  static pools: AudioItem[] = [];

  static newAudio(): AudioItem {
    const item = AudioItem.pools.pop() ?? new AudioItem();
    item.#inPool = false;
    return item;
  }

  audio: MiniAudio | null = null;
  url = '';
  /** How often its end must come before it is over. */
  loops = 1;
  /** The platform repeats it by itself. */
  loop = false;
  startTime = 0;
  volume = 1;
  isStopped = true;
  /** It has one owner for the whole run, and no end of its own. */
  forceUse = false;
  /** Called once at the end: first the caller's, then the player's own. */
  complete: (() => void) | null = null;
  innerComplete: (() => void) | null = null;
  #inPool = false;
  readonly #lost = new LostFiles(url => {
    if (url === this.url && !this.isStopped) this.play();
  });

  play(): void {
    if (this.#inPool) {
      console.warn('回收池的对象不能使用');
      return;
    }
    const audio = (this.audio ??= this.#makeAudio());
    if (!audio) return;
    this.isStopped = false;
    const { loop, volume, startTime } = this;
    Object.assign(audio, { loop, volume, startTime, autoplay: true });
    const source = addressOf(this.url);
    if (audio.src !== source) audio.src = source;
    else audio.play();
    if (!this.forceUse) TimerManager.setTimeout(this.onPlayEnd, this, LONGEST_MS);
  }

  onPlayEnd(): void {
    if (--this.loops !== 0) return;
    this.stop();
    const { complete, innerComplete } = this;
    this.complete = this.innerComplete = null;
    if (complete) attempt(complete);
    innerComplete?.();
  }

  stop(): void {
    if (!this.isStopped) this.audio?.stop();
    this.isStopped = true;
  }

  /** Gives it back. */
  dispose(): void {
    this.stop();
    TimerManager.clearTimeout(this.onPlayEnd, this);
    this.complete = this.innerComplete = null;
    if (this.forceUse || this.#inPool) return;
    this.#inPool = AudioItem.pools.length < POOLED;
    if (this.#inPool) AudioItem.pools.push(this);
    else this.audio?.destroy();
  }

  #makeAudio(): MiniAudio | null {
    const audio = GameGlobal.swan?.createInnerAudioContext?.() ?? null;
    audio?.onEnded(() => this.onPlayEnd());
    audio?.onError(() => this.#onError());
    return audio;
  }

  /** An effect would come too late. What plays for the whole run begins anew, with a sound that loads its file again. */
  #onError(): void {
    if (!this.forceUse) return;
    this.audio?.destroy();
    this.audio = null;
    this.#lost.add(this.url);
  }
}
