import type { DrawCommand } from '#engine';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { Movie } from './Movie';
import { hasRound, moveOn } from './Playhead';
import { restoreLooks } from './restoreLooks';
import { SharedTextures } from './SharedTextures';
import type { Spritesheet } from './Spritesheet';

/** Plays one direction of a sprite sheet. */
export class MovieAnim extends Movie {
  static readonly classType = 'com.controls.MovieAnim';

  sheet: Spritesheet | null = null;
  /** Called once, after the next frame that is drawn. */
  enterFrameCallBack: (() => unknown) | null = null;
  #command: DrawCommand | null = null;
  #direction = 0;
  #scaleX = 1;
  #offsetY = 0;

  /** With a horizontal scale of -1 the frames are mirrored. 0 rounds never end. */
  startPlay(direction: number, scaleX: number, offsetY = 0, count = 0): void {
    this.#command ??= GraphicsCmdUtil.addTexture(this.graphics, SharedTextures.emptyTexture, 0, 0, true);
    this.#direction = direction;
    this.#scaleX = scaleX;
    this.#offsetY = offsetY;
    this.currentIndex = 0;
    this.playCount = count;
    this.run();
  }

  stopPlay(): void {
    this.halt();
  }

  /** Gives up callbacks and picture. In full, it is then as if new. */
  dispose(full = false): void {
    this.halt();
    this.forgetCallBack();
    this.enterFrameCallBack = null;
    if (this.#command?.matrix) GraphicsCmdUtil.recoverMatrix(this.#command.matrix);
    this.#command = null;
    this.graphics.clear();
    if (full) restoreLooks(this);
  }

  protected update(now: number): void {
    const { sheet } = this;
    if (!sheet || now < this.nextRenderTime) return;
    if (!hasRound(this, sheet.endFrame)) {
      this.halt();
      this.complete();
      return;
    }
    if (sheet.play(this.#direction, this.currentIndex, this.#command!, this.#scaleX, this.#offsetY)) this.#drawn(now);
    else this.nextRenderTime = now + this.rateGapTime;
  }

  #drawn(now: number): void {
    const { enterFrameCallBack } = this;
    this.enterFrameCallBack = null;
    moveOn(this, now);
    enterFrameCallBack?.();
  }
}
