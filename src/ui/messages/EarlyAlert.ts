import { ResPath } from '#core/resources/ResPath';
import { clock, loader, timers } from '#engine';
import { Alert, type AlertOptions } from './Alert';

const RETRY_MS = 200;
/** Bare words are better than none. */
const PATIENCE_MS = 5000;

/** One alert that may be asked for before the pictures of windows are there. It waits for them, but not for long. */
export class EarlyAlert {
  #alert: Alert | undefined;

  /** Whether it is shown, or waits to be. */
  get isOpen(): boolean {
    return !!this.#alert || timers.has(this, this.#open);
  }

  /** Takes the place of the last one. */
  show(text: string, options: AlertOptions): void {
    this.close();
    this.#open(text, options, clock.steady() + PATIENCE_MS);
  }

  /** Calls nobody. */
  close(): void {
    timers.clear(this);
    Alert.recycleObj(this.#alert);
  }

  #open(text: string, options: AlertOptions, latest: number): void {
    if (!loader.held(ResPath.Common_URL, 'atlas') && clock.steady() < latest) {
      timers.once(RETRY_MS, this, this.#open, [text, options, latest]);
      return;
    }
    this.#alert = Alert.show(text, options);
    this.#alert.once('leave', this, this.#forget);
  }

  #forget(): void {
    this.#alert = undefined;
  }
}
