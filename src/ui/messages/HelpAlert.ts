import { single } from '#core/Singleton';
import type { Align } from '#engine';
import { Alert } from './Alert';

/** Explains something in an alert. There is one at a time: a second text takes the place of the first. */
export class HelpAlert {
  static show(text: string, align: Align = 'left'): void {
    single(HelpAlert).#show(text, align);
  }

  #alert: Alert | null = null;

  #show(text: string, align: Align): void {
    this.#alert?.close();
    const closeFunction = this.#forget;
    this.#alert = Alert.show(text, { caller: this, closeFunction, twoButtons: false, align, isModal: true });
  }

  #forget(): void {
    this.#alert = null;
  }
}
