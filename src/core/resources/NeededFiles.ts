import { timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { MainVersion } from '#launch/MainVersion';
import { Retry } from '#launch/Retry';

/** How long to wait before the second and the third try, in ms. */
const PAUSES = [1000, 4000];

/**
 * Files without which the game cannot go on. A lost one is asked for again after growing pauses, and after the third
 * loss as soon as the player wants to: one question stands for all files that are lost by then.
 */
export class NeededFiles {
  #lost: (() => void)[] = [];
  readonly #retry = new Retry(() => this.#tryAgain());

  /** `ask` requests the file and calls `lost` when it fails or cannot be read. */
  load(url: string, ask: (lost: () => void) => void, losses = 0): void {
    ask(() => {
      MainVersion.renew(url);
      GameGlobal.loadBar?.tellLoss();
      const pause = PAUSES[losses];
      if (pause !== undefined) timers.delay(pause, () => this.load(url, ask, losses + 1));
      else this.#askPlayer(() => this.load(url, ask));
    });
  }

  #askPlayer(again: () => void): void {
    this.#lost.push(again);
    if (this.#lost.length > 1) return;
    GameGlobal.showAlert('游戏资源加载失败，请检查网络后重试', this.#retry);
  }

  #tryAgain(): void {
    for (const again of this.#lost.splice(0)) again();
  }
}
