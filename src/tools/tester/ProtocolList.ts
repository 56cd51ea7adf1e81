/*
 * Shows the captured messages of the shared module and passes clicks on filters, clearing and
 * pausing back to it. State lives in the module: a click changes it there, its "change" event
 * queues a redraw, and the redraw copies rows and filter ticks back into the controls. Only the
 * selected record is kept here.
 */
import { later } from '#engine';
import { SystemUtil } from '#platform/SystemUtil';
import { decoded, oneLine } from './messageText';
import { type Captured, type Filter, ProtocalListModule } from './ProtocalListModule';
import { ProtocolListItem } from './ProtocolListItem';
import { ProtocolListUI } from './ui/ProtocolListUI';

const FILTERS: readonly Filter[] = ['hideHeart', 'hideRecive', 'hideSend', 'onlySelected', 'hideSelected'];

/** The page with the captured messages. Raises "protocalSelectChange" with the one that is clicked. */
export class ProtocolList extends ProtocolListUI {
  readonly #model = ProtocalListModule.getInstance();
  #selected: Captured | undefined;

  constructor() {
    super();
    const { list } = this;
    list.cell = ProtocolListItem;
    list.renderHandler = row => (row as ProtocolListItem).mark(row.dataSource === this.#selected);
    list.pickHandler = record => this.#select(record);
    for (const filter of FILTERS)
      this[filter].clickHandler = () => this.#model.setFilter(filter, this[filter].selected);
    this.btnClear.clickHandler = () => this.#model.clear();
    this.btnPause.clickHandler = () => this.#togglePause();
    this.txtLimit.text = this.#model.snum;
    this.txtLimit.on('enterKey', this, this.#takeLimit).on('blur', this, this.#takeLimit);
    this.txtMessage.on('click', this, () => SystemUtil.setClipboard(this.txtMessage.text));
    this.#model.on('change', this, () => later.add(this, this.#redraw));
    this.#redraw();
  }

  /** A list that stood at its end follows it. */
  #redraw(): void {
    // Must be read before the rows are replaced, since new rows can move `max` and the old end
    // would no longer be recognised.
    const bar = this.list.scrollBar;
    const isAtEnd = bar.value >= bar.max;
    // A copy, because the module adds to and trims its arrays in place.
    this.list.array = [...this.#model.shown];
    if (isAtEnd) bar.value = bar.max;
    // Read back because setting one filter can remove another: turning on `onlySelected` drops
    // `hideSelected`.
    for (const filter of FILTERS) this[filter].selected = this.#model.filters.has(filter);
  }

  #select(record: Captured): void {
    this.#selected = record;
    // Renders the rows again, so the old selection loses its mark and the new one gains it.
    this.list.refresh();
    const message = decoded(record);
    this.txtMessage.text = message ? oneLine(message) : '';
    this.raise('protocalSelectChange', record);
  }

  #togglePause(): void {
    this.#model.pause = !this.#model.pause;
    this.btnPause.label = this.#model.pause ? '开启抓包' : '暂停抓包';
  }

  #takeLimit(): void {
    const limit = Math.floor(Number(this.txtLimit.text));
    if (limit > 0) this.#model.snum = limit;
    // Writes back the limit in force: "12.7" becomes 12, while "0" or "abc" gives way to the
    // former value.
    this.txtLimit.text = this.#model.snum;
  }
}
