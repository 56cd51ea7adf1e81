import { type Callback, runCallback } from '../controls/Callback';
import type { Rect } from '../display/Rect';
import { ScrollBox } from './ScrollBox';

/** Scrolls what is put into it. */
export class Panel extends ScrollBox {
  /** Runs with the part of the content that is seen, at every scroll. */
  scrollHandler: Callback<[visible: Rect]> = null;

  /** Scrolls to a place of the content, at once or in some ms. */
  scrollTo(x: number, y: number, ms = 0): void {
    this.hScrollBar.scrollTo(x, ms);
    this.vScrollBar.scrollTo(y, ms);
  }

  protected override scrolled(): void {
    runCallback(this.scrollHandler, this.visibleRect);
  }
}
