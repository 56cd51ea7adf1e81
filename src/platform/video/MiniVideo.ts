/*
 * Plays a looping video through the platform's own player, which is laid over a control by writing
 * position and size into it.
 */
import type { DisplayNode } from '#engine';
import type { MiniPlatform, MiniPlayer } from '#launch/MiniPlatform';
import { messages } from '../messages';
import { placeOnPage } from '../placeOnPage';
import type { HostVideo } from './HostVideo';

declare global {
  var wx: MiniPlatform | undefined;
}

/** The video of a mini-game platform. Where that has none, nothing plays. */
export class MiniVideo implements HostVideo {
  readonly #player: MiniPlayer | undefined;

  constructor(src: string) {
    const player = (this.#player = globalThis.wx?.createVideo?.({ src, autoplay: true, loop: true }));
    player?.onError(() => messages.notice('视频资源加载异常'));
    // Playing waits until the video is ready where the platform can tell that, else it starts at
    // once.
    if (player?.onCanplay) player.onCanplay(() => player.play());
    else player?.play();
  }

  cover(area: DisplayNode): void {
    if (this.#player) Object.assign(this.#player, placeOnPage(area));
  }

  destroy(): void {
    const player = this.#player;
    // Listeners go first, so that stopping cannot call them.
    player?.offError?.();
    player?.offCanplay?.();
    player?.stop();
    player?.destroy();
  }
}
