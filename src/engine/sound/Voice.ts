import { attempt } from '../events/faults';

/** One sound that plays or is about to. */
export class Voice {
  #source: AudioBufferSourceNode | null = null;
  #over = false;

  constructor(
    readonly url: string,
    /** 0 plays without end. */
    readonly loops: number,
    readonly complete: (() => void) | undefined,
    /** Where the first round begins, in seconds. */
    readonly startTime: number,
  ) {}

  /** It has ended, or was stopped. */
  get over(): boolean {
    return this.#over;
  }

  sound(buffer: AudioBuffer, output: AudioNode): void {
    if (this.#over || this.#source) return;
    const source = output.context.createBufferSource();
    source.buffer = buffer;
    source.loop = this.loops !== 1;
    source.connect(output);
    source.onended = () => this.end();
    source.start(0, this.startTime);
    if (this.loops > 1) source.stop(output.context.currentTime + buffer.duration * this.loops - this.startTime);
    this.#source = source;
  }

  /** Breaks off. It can sound again, from the start. */
  silence(): void {
    const source = this.#source;
    this.#source = null;
    if (!source) return;
    source.onended = null;
    source.disconnect();
    // Safari refuses this until 14.1 where an end is set.
    if (this.loops < 2) source.stop();
  }

  /** Ends it for good. It does not count as complete. */
  stop(): void {
    this.#over = true;
    this.silence();
  }

  end(): void {
    if (this.#over) return;
    this.stop();
    attempt(() => this.complete?.());
  }
}
