/*
 * A rising row that takes its ground by channel and its size from that ground, so a row used again
 * is dressed anew by each `show`. The size is read right after the skin is set, so the atlas has
 * to be loaded by then.
 */
import { Picture } from '#engine';
import { ChatType } from '#tables/Enumerations';
import { RisingRow } from './RisingRow';

const LEADING = 6;

/** The grounds, and how far from their middle the text stands. */
const NEWS = { skin: 'mainUI/img_NotifyRightbg.png', x: 10, y: 0 };
const WINE = { skin: 'wineParty/bgNotify.png', x: 0, y: 10 };

/** News of an activity on its ground. */
export class ActivityNoticeItem extends RisingRow {
  static readonly WINE_ATLAS = 'res/ui/wineParty.json';

  /**
   * The base class has already added the text, so index 0 puts the ground behind it.
   */
  readonly #ground = this.addChildAt(new Picture(), 0);

  constructor() {
    super();
    Object.assign(this.html, { fontSize: 16, color: '#fca300', leading: LEADING });
  }

  show(text: string, channel: number): void {
    const { skin, x, y } = channel === ChatType.MSG_WINE_DRINK ? WINE : NEWS;
    const { html } = this;
    this.#ground.skin = skin;
    this.size(this.#ground.width, this.#ground.height);
    html.text = text;
    // On a ground 200 wide a text of 121 leaves 79, half of which is 39; news then stands at x 49.
    html.move(x + ((this.width - html.textWidth) >> 1), y + ((this.height - html.textHeight) >> 1));
  }
}
