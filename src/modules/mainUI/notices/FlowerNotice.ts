/*
 * Shows the waiting texts first in, first out, each centred between the margins for a fixed time.
 * The base class decides when the next one comes; here a timer ends each turn, and a text too wide
 * for its room slides until its end is seen.
 */
import { single } from '#core/Singleton';
import { Tween, timers } from '#engine';
import { Banner } from './Banner';

const SIZE = { width: 849, height: 60 };
const MARGIN = 103;
const ROOM = SIZE.width - 2 * MARGIN;
const FROM_BOTTOM = 283;
const SHOWN_MS = { last: 5000, hurried: 3000 };
const SLIDE = { ms: 1000, spare: 10 };

/** Tells who has sent flowers to whom, in the order in which it happened. */
export class FlowerNotice extends Banner {
  static getInstance(): FlowerNotice {
    return single(FlowerNotice);
  }

  constructor() {
    super();
    Object.assign(this, { ...SIZE, bottom: FROM_BOTTOM - SIZE.height });
    Object.assign(this.ground, { ...SIZE, skin: 'mainUI/kfNotify.png' });
    Object.assign(this.html, { fontSize: 16, bold: true, color: '#fca300', stroke: 1, strokeColor: '#000000' });
    this.slot.move(MARGIN, 0).clip = { x: 0, y: 0, width: ROOM, height: SIZE.height };
  }

  protected override takeText(): string | undefined {
    return this.waiting.shift();
  }

  protected override run(): void {
    const { html } = this;
    const spare = ROOM - html.textWidth;
    html.move(Math.max(spare >> 1, 0), ((SIZE.height - html.textHeight) >> 1) - 3);
    // The room is 643. A text of 700 has -57 to spare and slides to x -67, so it ends at 633, 10
    // pixels inside the edge.
    if (spare < 0) Tween.to(html, { x: spare - SLIDE.spare }, SLIDE.ms);
    // The time is settled when the text appears; one that arrives later does not shorten it.
    timers.once(this.waiting.length ? SHOWN_MS.hurried : SHOWN_MS.last, this, this.showNext);
  }

  protected override halt(): void {
    // All texts share one node, so a slide left running would drag the next text along.
    Tween.clear(this.html);
    timers.clear(this);
  }
}
