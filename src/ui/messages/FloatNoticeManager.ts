import { useNotice } from '#core/globals';
import { single } from '#core/Singleton';
import { later, stage } from '#engine';
import { FloatNoticeItem } from './FloatNoticeItem';

const MOST = 6;
const FROM_BOTTOM = 300;
const GAP = 1;

/**
 * Short notices that float over everything, the newest lowest. `notice1` shows one. They go by the engine's time, since
 * the game's rests while the link is down, and then there is most to tell.
 */
export class FloatNoticeManager {
  static getInstance(): FloatNoticeManager {
    return single(FloatNoticeManager);
  }

  /** From now on `notice1` shows its texts here. */
  static init(): void {
    useNotice(html => FloatNoticeManager.getInstance().DDMessage(html));
  }

  /** Those on the screen, the oldest first. */
  readonly #shown: FloatNoticeItem[] = [];
  readonly #idle: FloatNoticeItem[] = [];

  /** Shows rich text: what comes from outside must be escaped. */
  DDMessage(html: string): void {
    const item = this.#idle.shift() ?? new FloatNoticeItem(one => this.#putAway(one));
    stage.addChild(item);
    this.#shown.push(item);
    item.htmlText = html;
    item.move(Math.floor((stage.width - item.width) / 2), this.#startY);
    if (this.#shown.length > MOST) this.#shown[0]!.dispose();
    later.add(this, this.#arrange);
  }

  get #startY(): number {
    return stage.height - FROM_BOTTOM;
  }

  #arrange(): void {
    const rooms = this.#shown.map(({ height }) => height + GAP);
    let place = this.#startY - rooms.reduce((sum, room) => sum + room, 0);
    this.#shown.forEach((item, index) => {
      // None has further to rise than the newest needs, so that quick notices never lie on each other.
      item.y = Math.min(item.y, place + rooms.at(-1)!);
      item.start(place);
      place += rooms[index]!;
    });
  }

  #putAway(item: FloatNoticeItem): void {
    this.#shown.splice(this.#shown.indexOf(item), 1);
    this.#idle.push(item);
  }
}
