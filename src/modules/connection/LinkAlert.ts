import { Alert, type AlertOptions } from '#ui/messages/Alert';
import { leaveGame } from './leaveGame';

/** The one alert that the link shows at a time. */
export class LinkAlert {
  #alert: Alert | undefined;

  get isShown(): boolean {
    return !!this.#alert;
  }

  /** The link is lost and the player can start anew. Should it come back, the alert is closed. */
  showLost(text: string): void {
    if (this.#alert) return;
    this.#show(text, { yesHandler: leaveGame });
    this.#alert!.name = 'outlineAlert';
  }

  /** The game is over. */
  showLast(text: string, onLeave: () => void): void {
    this.close();
    this.#show(text, { yesHandler: onLeave, okLabel: '退 出', showClose: false, isModal: true });
  }

  close(): void {
    Alert.recycleObj(this.#alert);
    this.#alert = undefined;
  }

  #show(text: string, options: AlertOptions): void {
    const closeFunction = () => {
      this.#alert = undefined;
    };
    this.#alert = Alert.show(text, { ...options, twoButtons: false, closeFunction });
  }
}
