/*
 * Puts each notice on the top layer at a fixed starting line and lets the shown rows rise from
 * there. `RisingRows` lends the rows and takes them back when they have faded; a fourth row ends
 * the oldest at once.
 */
import { single } from '#core/Singleton';
import { loader, stage, timers } from '#engine';
import { ChatType } from '#tables/Enumerations';
import { LayerManager } from '#ui/layers/LayerManager';
import { ActivityNoticeItem } from './ActivityNoticeItem';
import { RisingRows } from './RisingRows';

const START_Y = 320;
const FROM_RIGHT = 300;
const SPACE = 7;

/** Short news of activities. Each pushes the earlier ones up. */
export class ActivityNoticeQueue {
  static getInstance(): ActivityNoticeQueue {
    return single(ActivityNoticeQueue);
  }

  readonly rows = new RisingRows(ActivityNoticeItem);

  DDMessage(text: string, channel: number): void {
    const show = () => this.#show(text, channel);
    // The row takes its size from the ground picture, so the atlas must be there before it is
    // shown.
    if (channel === ChatType.MSG_WINE_DRINK) void loader.request(ActivityNoticeItem.WINE_ATLAS, 'atlas').then(show);
    else show();
  }

  #show(text: string, channel: number): void {
    const row = LayerManager.top.addChild(this.rows.take());
    row.show(text, channel);
    row.move(stage.width - row.width - FROM_RIGHT, START_Y);
    this.rows.endOldest();
    // Several notices in one frame share a single rise, which then knows all the places.
    timers.frameOnce(1, this, this.#rise);
  }

  #rise(): void {
    // With rows 40 high, three of them go to y 179, 226 and 273. A height of 0 would otherwise
    // divide by zero.
    this.rows.eachPlace((row, places) => row.riseTo(START_Y - places * (row.height + SPACE), row.height || 1));
  }
}
