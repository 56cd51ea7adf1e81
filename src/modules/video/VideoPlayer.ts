import { type DisplayNode, timers } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import type { HostVideo } from '#platform/video/HostVideo';
import { MiniVideo } from '#platform/video/MiniVideo';
import { PageVideo } from '#platform/video/PageVideo';
import { ShellVideo } from '#platform/video/ShellVideo';

/** By then the window has found its place. */
const SETTLED_MS = 10;

const addressOf = (path: string) => path && GameParams.cdnPath + path;

/** Plays a video over a control, in whichever way the host has. */
export class VideoPlayer {
  /** The control that the video covers. */
  coordSpace: DisplayNode | undefined;
  /** For the buttons that pages show. */
  playUrl = '';
  closeUrl = '';
  closeSize = { width: 0, height: 0 };
  closeBack: (() => void) | undefined;

  #video: HostVideo | undefined;
  #playing = false;

  /** A path on the content server starts a video, an empty one ends it. */
  set videoUrl(path: string) {
    timers.clear(this);
    this.#video?.destroy();
    this.#video = path ? this.#makeVideo(addressOf(path)) : undefined;
    this.#playing = false;
    this.changeElementPos();
    if (path) timers.once(SETTLED_MS, this, this.changeElementPos);
  }

  get playing(): boolean {
    return this.#playing;
  }
  set playing(value: boolean) {
    this.#playing = value;
    this.#video?.setPlaying?.(value);
  }

  startPlay(): void {
    this.playing = true;
  }

  changeElementPos(): void {
    if (this.coordSpace) this.#video?.cover(this.coordSpace);
  }

  dispose(): void {
    this.videoUrl = '';
    this.coordSpace = undefined;
  }

  #makeVideo(address: string): HostVideo {
    if (GameGlobal.onMiniGame) return new MiniVideo(address);
    if (inAppShell()) return new ShellVideo(address);
    return new PageVideo(address, {
      playImage: addressOf(this.playUrl),
      closeImage: addressOf(this.closeUrl),
      closeSize: this.closeSize,
      onToggle: () => (this.playing = !this.playing),
      onClose: () => this.closeBack?.(),
    });
  }
}
