import { FrameManager } from '#core/schedule/FrameManager';
import { DisplayNode, type Listener } from '#engine';
import type { Playhead } from './Playhead';

/**
 * What frame animations on the display list share. They take neither room nor clicks unless they are given a size, so
 * they can lie over anything.
 */
export abstract class Movie extends DisplayNode implements Playhead {
  currentIndex = 0;
  playCount = 0;
  rateGapTime = 100;
  nextRenderTime = 0;
  isPlaying = false;

  /** Called at the end of the last round. */
  completeCallBack: Listener | null = null;
  completeCaller: object | null = null;
  completeParams: readonly unknown[] | null = null;

  /** One tick of the game's clock. */
  protected abstract update(now: number): void;

  protected run(): void {
    this.isPlaying = true;
    FrameManager.instance.addFrameHandler(this.update, this);
  }

  protected halt(): void {
    this.isPlaying = false;
    FrameManager.instance.removeFrameHandler(this.update, this);
  }

  protected complete(): void {
    this.completeCallBack?.apply(this.completeCaller, (this.completeParams ?? []) as never[]);
  }

  protected forgetCallBack(): void {
    this.completeCallBack = this.completeCaller = this.completeParams = null;
  }

  protected override destroyed(): void {
    this.halt();
  }
}
