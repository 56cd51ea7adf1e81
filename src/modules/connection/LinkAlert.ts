import { stage } from '#engine';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';
import type { AlertOptions } from '#ui/messages/Alert';
import { EarlyAlert } from '#ui/messages/EarlyAlert';
import { leaveGame } from './leaveGame';

/** The doors of a fight that was still loading come later, and rest with the game while the link is down. */
const OVER_ALL = { left: 0, right: 0, top: 0, bottom: 0, zOrder: 1 };

/** The one alert that the link shows at a time. No window or fight that comes up later may hide it. */
export class LinkAlert {
  readonly #alert = new EarlyAlert();
  #layer: MaskWindowLayer | undefined;

  get isShown(): boolean {
    return this.#alert.isOpen;
  }

  /** The link is lost and the player can start anew. Should it come back, the alert is closed. */
  showLost(text: string): void {
    if (!this.isShown) this.#show(text, { yesHandler: leaveGame });
  }

  /** The game is over. */
  showLast(text: string, onLeave: () => void): void {
    this.#show(text, { yesHandler: onLeave, okLabel: '退 出', showClose: false });
  }

  close(): void {
    this.#alert.close();
  }

  #show(text: string, options: AlertOptions): void {
    this.#layer ??= Object.assign(new MaskWindowLayer(), { closeDialogOnSide: false });
    const layer = stage.addChild(Object.assign(this.#layer, OVER_ALL));
    this.#alert.show(text, { ...options, twoButtons: false, layer });
  }
}
