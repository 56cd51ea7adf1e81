import { type DisplayNode, stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { placeOnPage } from '../placeOnPage';
import type { HostVideo } from './HostVideo';

/** The app shell plays no videos itself: it shows a page of the content server that does. */
export class ShellVideo implements HostVideo {
  readonly #page: string;

  constructor(src: string) {
    this.#page = `${GameParams.cdnPath}video.html?u=${encodeURIComponent(src)}&v=${GameParams.h5vars.clientVer ?? ''}`;
  }

  cover(area: DisplayNode): void {
    const { x, y, width, height } = placeOnPage(area, devicePixelRatio);
    const turn = stage.turn ? `&turn=${stage.turn}` : '';
    globalThis.conch?.setExternalLinkEx?.(this.#page + turn, x, y, width, height, false);
  }

  destroy(): void {
    globalThis.conch?.closeExternalLink?.();
  }
}
