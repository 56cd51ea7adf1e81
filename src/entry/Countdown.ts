import { type HtmlText, timers } from '#engine';

const SECOND_MS = 1000;

/** Counts the seconds until the game is entered without the player, in a text that shows only meanwhile. */
export class Countdown {
  readonly #text: HtmlText;
  readonly #ended: () => void;
  #left = 0;

  constructor(text: HtmlText, ended: () => void) {
    this.#text = text;
    this.#ended = ended;
    this.stop();
  }

  start(seconds: number): void {
    this.#left = seconds;
    this.#text.visible = true;
    this.#show();
    timers.loop(SECOND_MS, this, this.#tick);
  }

  stop(): void {
    timers.clear(this, this.#tick);
    this.#text.visible = false;
  }

  #tick(): void {
    this.#left--;
    this.#show();
    if (this.#left > 0) return;
    this.stop();
    this.#ended();
  }

  #show(): void {
    this.#text.text = `<span color='#00e900'>${this.#left}秒</span>后进入游戏`;
  }
}
