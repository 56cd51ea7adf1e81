/*
 * Announcements wait in `#pending` and start one at a time: zoom in, then lift all shown rows by a
 * place. A new message starts a row by timer while there is room, and a row that ends starts the
 * next waiting one. The queue joins the top layer with a message and leaves it with its last row.
 */
import { single } from '#core/Singleton';
import { DisplayNode, eases, Tween, timers } from '#engine';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { RisingRows } from './RisingRows';
import { VerticalNoticeItem } from './VerticalNoticeItem';

const START_MS = 200;
const ZOOM = { from: 1.8, ms: 500 };
/**
 * Rows are 32 high, so the pitch leaves one pixel between them.
 */
const RISE = { pitch: 33, frames: 30 };

/** Announcements that spring up in the middle and rise. What finds no room waits for a row to end. */
export class VerticalNoticeQueue extends DisplayNode {
  static getInstance(): VerticalNoticeQueue {
    return single(VerticalNoticeQueue);
  }

  readonly rows = new RisingRows(VerticalNoticeItem, () => this.#rowEnded());
  readonly #pending: string[] = [];
  #mayStart = true;

  constructor() {
    super();
    Object.assign(this, { width: 0, centerX: 0, y: 226, mouseEnabled: false });
  }

  DDMessage(text: string): void {
    const started = this.rows.shown.length;
    this.#pending.push(text);
    if (started < RisingRows.MOST && this.#mayStart) {
      // Messages within 200 ms restart the same timer, so a burst starts one row and the rest
      // wait. With two rows shown, the third takes the last room and bars further starts until a
      // row has ended.
      this.#mayStart = started < RisingRows.MOST - 1;
      timers.once(START_MS, this, this.#start);
    }
    bringUp(this, LayerManager.top);
  }

  #start(): void {
    const text = this.#pending.shift();
    if (text === undefined) return;
    const row = this.addChild(this.rows.take());
    row.html.text = text;
    // The row is anchored at its middle, so half its height puts its top edge at 0.
    row.move(0, row.height / 2).scale(ZOOM.from);
    Tween.to(row, { scaleX: 1, scaleY: 1 }, ZOOM.ms, { ease: eases.Elastic.easeOut, complete: () => this.#rise() });
    this.rows.endOldest();
  }

  #rise(): void {
    this.rows.eachPlace((row, places) => row.riseTo(row.height / 2 - places * RISE.pitch, RISE.frames));
  }

  #rowEnded(): void {
    if (this.#pending.length < 2) this.#mayStart = true;
    // A row that was pushed out leaves no room, so nothing follows it.
    if (this.rows.shown.length < RisingRows.MOST) this.#start();
    // This comes last, because the start above may just have added a row.
    if (!this.rows.shown.length) this.removeSelf();
  }
}
