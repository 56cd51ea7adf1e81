import { TimeUtil } from '#core/text/TimeUtil';
import { type Callback, runCallback, timers } from '#engine';
import { MHTMLDivElement } from './MHTMLDivElement';

const SECOND = 1000;

/** A line that counts down to a moment of the server's clock. Off the stage it rests, and is right when it comes back. */
export class CountdownLine extends MHTMLDivElement {
  /** Writes the seconds that are left, in rich text. */
  format: (seconds: number) => string = TimeUtil.getTime0;
  /** Stands there at the end. Without it 0 seconds are written. */
  endText: string | undefined;
  /** Runs once when it runs out, or when it comes back after that. Not for a time that was over from the start. */
  endHandler: Callback = null;
  /** The same a second later, for whoever asks the server what follows: it may have rounded the time down. */
  askHandler: Callback = null;

  /** In ms; undefined while nothing is counted. */
  #end: number | undefined;

  get secondsLeft(): number {
    return Math.ceil(this.#msLeft / SECOND);
  }

  /** Counts some seconds from now. */
  countDown(seconds: number): void {
    this.#start(TimeUtil.getMilliseconds() + seconds * SECOND);
  }

  /** Counts to a moment in seconds since 1970. */
  countTo(moment: number | string): void {
    this.#start(Number(moment) * SECOND);
  }

  /** The text stays as it is. */
  stop(): void {
    this.#end = undefined;
    timers.clear(this, this.#tick);
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    if (!this.onStage) timers.clear(this);
    else if (this.#end !== undefined) this.#tick();
  }

  get #msLeft(): number {
    return Math.max((this.#end ?? 0) - TimeUtil.getMilliseconds(), 0) || 0;
  }

  #start(end: number): void {
    this.#end = end;
    this.#write();
  }

  #tick(): void {
    this.#write();
    if (this.#end !== undefined) return;
    runCallback(this.endHandler);
    if (this.askHandler) timers.once(SECOND, this, runCallback, [this.askHandler]);
  }

  #write(): void {
    const left = this.#msLeft;
    this.text = left ? this.format(Math.ceil(left / SECOND)) : (this.endText ?? this.format(0));
    if (!left) this.stop();
    else if (this.onStage) timers.once(left % SECOND || SECOND, this, this.#tick);
  }
}
