import { GameEvent } from '#core/schedule/GameEvent';
import { Box, type DisplayNode, Panel, type ScrollBar, timers } from '#engine';
import { RedPointUtil } from './RedPointUtil';
import { ScrollArrow } from './ScrollArrow';

const GLIDE_MS = 200;
const CHECK_MS = 50;

/** Whether something lies before or behind the part of a panel that is seen. */
export interface Beyond {
  before: boolean;
  behind: boolean;
}

/** A panel with arrows at its ends. They show while there is more, and carry a red dot while one lies out of sight. */
export class ArrowScrollPanel extends Panel {
  arrowSkin = 'common/img_jt5.png';
  /** How far the arrows stand off: top, right, bottom, left. */
  padding: readonly [number, number, number, number] = [0, 0, 0, 0];
  /** Whether a long press on an arrow goes on and on. */
  arrowPressLongAble = false;

  protected arrows?: { back: ScrollArrow; next: ScrollArrow };

  /** Looks for red dots on the controls in a box that begin before `from` or end behind `to`, in the scroll direction. */
  static checkChildRedPoint(box: DisplayNode, from: number, to: number, vertical: boolean): Beyond {
    const beyond = { before: false, behind: false };
    for (const child of box.children) {
      const start = vertical ? child.y : child.x;
      const length = vertical ? child.height : child.width;
      if (!child.visible) continue;
      if (RedPointUtil.hasRedFromUI(child)) {
        beyond.before ||= start < from;
        beyond.behind ||= start + length > to;
      } else if (child instanceof Box) {
        const inside = ArrowScrollPanel.checkChildRedPoint(child, from - start, to - start, vertical);
        beyond.before ||= inside.before;
        beyond.behind ||= inside.behind;
      }
    }
    return beyond;
  }

  protected override fit(): void {
    super.fit();
    this.#showArrows();
  }

  protected override scrolled(): void {
    super.scrolled();
    this.#showArrows();
  }

  protected override destroyed(): void {
    super.destroyed();
    timers.clear(this);
    this.arrows?.back.destroy();
    this.arrows?.next.destroy();
  }

  get #isVertical(): boolean {
    return this.vScrollBarSkin !== undefined;
  }
  get #bar(): ScrollBar {
    return this.#isVertical ? this.vScrollBar : this.hScrollBar;
  }

  #showArrows(): void {
    const { back, next } = (this.arrows ??= this.#makeArrows());
    const bar = this.#bar;
    bar.step = bar.room / 2;
    back.visible = Math.round(bar.value) > 0;
    next.visible = Math.round(bar.value) < Math.floor(bar.max);
    this.#placeArrows(back, next);
    if (!timers.has(this, this.#markArrows)) timers.once(CHECK_MS, this, this.#markArrows);
  }

  #makeArrows(): { back: ScrollArrow; next: ScrollArrow } {
    const vertical = this.#isVertical;
    const make = (rotation: number, direction: number) => {
      const arrow = this.addFixed(new ScrollArrow(this.arrowSkin, rotation));
      arrow.on('click', this, this.#step, [direction]);
      if (this.arrowPressLongAble) arrow.on(GameEvent.PRESS_LONG, this, this.#step, [direction]);
      return arrow;
    };
    return { back: make(vertical ? 180 : 90, -1), next: make(vertical ? 0 : -90, 1) };
  }

  #placeArrows(back: ScrollArrow, next: ScrollArrow): void {
    const { width, height } = this;
    const [top, right, bottom, left] = this.padding;
    const half = back.width / 2;
    if (this.#isVertical) {
      back.move(width / 2, -top - half);
      next.move(width / 2, height + bottom + half);
    } else {
      back.move(-left - half, height / 2);
      next.move(width + right + half, height / 2);
    }
  }

  #step(direction: number): void {
    const bar = this.#bar;
    bar.scrollTo(bar.value + direction * bar.step, GLIDE_MS);
  }

  #markArrows(): void {
    const { value, room } = this.#bar;
    const { before, behind } = ArrowScrollPanel.checkChildRedPoint(this.content, value, value + room, this.#isVertical);
    const { back, next } = this.arrows!;
    this.#mark(back, before);
    this.#mark(next, behind);
  }

  #mark(arrow: ScrollArrow, red: boolean): void {
    if (red) RedPointUtil.addRedToUI(arrow, arrow.width, 0);
    else RedPointUtil.removeRedFromUI(arrow);
  }
}
