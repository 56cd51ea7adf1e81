import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { timers } from '#engine';
import { Cmd } from '#tables/Cmd';

/** Holds the buttons of a draw from its request until the prize has been shown. A refusal or a long silence frees them. */
export class DrawLock {
  #phase: 'free' | 'waiting' | 'running' = 'free';

  constructor(private readonly onChange: () => void) {}

  get isLocked(): boolean {
    return this.#phase !== 'free';
  }

  /** A draw is being played. */
  get isRunning(): boolean {
    return this.#phase === 'running';
  }

  /** The request has gone out. */
  wait(): void {
    timers.once(REPLY_LIMIT, this, this.stopWaiting);
    Connection.getInstance().addSocketListener(Cmd.Exception_C, this.stopWaiting, this);
    this.#phase = 'waiting';
    this.onChange();
  }

  /** No reply is expected any more. What runs already goes on. */
  stopWaiting(): void {
    if (this.#phase === 'waiting') this.release();
  }

  /** The reply is there, and is being played. */
  run(): void {
    this.#enter('running');
  }

  release(): void {
    this.#enter('free');
  }

  #enter(phase: 'free' | 'running'): void {
    timers.clear(this);
    Connection.getInstance().removeSocketListener(Cmd.Exception_C, this.stopWaiting, this);
    this.#phase = phase;
    this.onChange();
  }
}
