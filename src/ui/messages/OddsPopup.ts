import { single } from '#core/Singleton';
import { Dialog, layoutOf, list } from '#engine';
import { bringUp } from '#ui/layers/bringUp';
import { type Odds, OddsRow } from '#ui/rows/OddsRow';
import { mhtml } from '#ui/text/parts';
import { darkPopup } from './ui/darkPopup';

const TOP = 72;
const MARGIN = 24;
const MOST_ROWS = 11;

/** Lists the odds of a draw, and is as high as they need. A click beside it closes it. */
export class OddsPopup extends layoutOf(Dialog)(
  { width: 480, height: 300 },
  ...darkPopup(),
  mhtml('txt_tip', { x: MARGIN, y: TOP, width: 432, wordWrap: true, fontSize: 20, color: '#c9d6d2' }),
  list('_list', { cell: OddsRow, x: MARGIN, width: 432, spaceY: 6, vScrollBarSkin: '' }),
) {
  static getInstance(): OddsPopup {
    return single(OddsPopup);
  }

  /** The tip is rich text above the rows. */
  showInfo(odds: readonly Odds[], { title = '概率公示', tip = '' } = {}): void {
    const { _list, txt_tip } = this;
    this.txt_title.text = title;
    txt_tip.text = tip;
    _list.y = TOP + (tip ? txt_tip.textHeight + 12 : 0);
    _list.repeatY = Math.min(odds.length, MOST_ROWS);
    _list.array = odds;
    _list.scrollTo(0);
    this.height = _list.y + _list.height + MARGIN;
    bringUp(this);
  }
}
