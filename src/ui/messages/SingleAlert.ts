import type { DisplayNode } from '#engine';
import { Alert, type AlertOptions } from './Alert';

/** An alert of which at most one is open. */
export class SingleAlert {
  #alert: Alert | undefined;

  /** Given a window, it closes when that leaves the stage. */
  constructor(window?: DisplayNode) {
    window?.on('leave', this, this.close);
  }

  /** While one is open it stays, and nothing is returned. */
  show(text: string, options?: AlertOptions): Alert | undefined {
    if (this.#alert) return undefined;
    this.#alert = Alert.show(text, options);
    this.#alert.once('leave', this, this.#forget);
    return this.#alert;
  }

  close(): void {
    Alert.recycleObj(this.#alert);
  }

  #forget(): void {
    this.#alert = undefined;
  }
}
