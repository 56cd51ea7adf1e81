import { timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { MainVersion } from '#launch/MainVersion';
import { Retry } from '#launch/Retry';

/** How long to wait before the second and the third try, in ms. */
const PAUSES = [1000, 4000];
/** So many tries go by without a question. */
const ROUND = PAUSES.length + 1;

/**
 * Files without which the game cannot go on. A lost one is asked for again after growing pauses, and after the third
 * loss as soon as the player wants to: one question stands for all files that are lost by then.
 */
export class NeededFiles {
  #lost: (() => void)[] = [];

  /** `ask` requests the file and calls `lost` when it fails or cannot be read. */
  load(url: string, ask: (lost: () => void) => void, losses = 0): void {
    ask(() => {
      MainVersion.renew(url);
      GameGlobal.loadBar?.tellLoss();
      const pause = PAUSES[losses % ROUND];
      const again = () => this.load(url, ask, losses + 1);
      if (pause !== undefined) timers.delay(pause, again);
      else this.#askPlayer(again, Math.floor(losses / ROUND));
    });
  }

  #askPlayer(again: () => void, tries: number): void {
    this.#lost.push(again);
    if (this.#lost.length > 1) return;
    GameGlobal.showAlert('游戏资源加载失败，请检查网络后重试', new Retry(() => this.#tryAgain(), tries));
  }

  #tryAgain(): void {
    for (const again of this.#lost.splice(0)) again();
  }
}
