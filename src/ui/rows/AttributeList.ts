import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { type Align, List, Picture, textDefaults, View } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

/** Beside the lines, for the bar that shows while there are more than fit. */
const BAR_ROOM = 14;
const ARROW = { skin: 'common/img_jt1.png', width: 26, height: 26, anchorX: 0.5, centerY: 0 };

type Attributes = readonly AttributeEntry[] | string | null | undefined;

const linesOf = (text: string) => (text ? text.split(/<br\/>|\n/) : []);
const entriesOf = (attributes: Attributes) =>
  (typeof attributes === 'object' ? attributes : AttrUtil.getAttrVOs(attributes)) ?? [];

class AttributeLine extends View {
  readonly text = this.addChild(Object.assign(new MHTMLDivElement(), { left: 0, right: 0, centerY: 0 }));
  readonly arrow = this.addChild(Object.assign(new Picture(), ARROW));

  protected override onData(): void {
    this.text.text = this.dataSource as string;
  }
}

/** Its cells share the width of the list. */
class Lines extends List<AttributeLine> {
  isCompared = false;

  constructor(private readonly frame: AttributeList) {
    super();
    Object.assign(this, { left: 0, right: -BAR_ROOM, selectEnable: false, vScrollBarSkin: 'common/vscroll.png' });
    this.cell = AttributeLine;
  }

  protected override createCell(): AttributeLine {
    const { width, columns, spaceX, fontSize, align } = this.frame;
    const line = super.createCell();
    line.size((width + spaceX) / columns - spaceX, fontSize + 1);
    Object.assign(line.text, { fontSize, align });
    line.arrow.x = line.width + spaceX / 2;
    return line;
  }

  protected override renderCell(line: AttributeLine, index: number): void {
    const isNext = this.isCompared && index % 2 === 1;
    line.text.color = isNext ? this.frame.nextColor : this.frame.color;
    line.arrow.visible = this.isCompared && !isNext && !!this.array[index + 1];
    super.renderCell(line, index);
  }
}

/** Attributes below each other and side by side. It scrolls when there are more than it has room for. */
export class AttributeList extends View {
  /** Lines side by side. */
  columns = 1;
  /** Between two columns, and between two lines. */
  spaceX = 8;
  spaceY = 6;
  fontSize = 22;
  color: string = textDefaults.color;
  /** Of what is going to be. */
  nextColor: string = ClientConst.GREEN;
  /** Of the amounts, where it is another. */
  valueColor = '';
  /** Between an attribute and its amount, in markup. */
  separator = '&nbsp;';
  /** Where each line stands in its column. */
  align: Align = 'left';
  /** Few lines stand at the middle of the height, not at its top. */
  isCentred = false;

  readonly #lines = this.addChild(new Lines(this));
  #text = '';
  #nextText = '';
  #owner: unknown;

  constructor() {
    super();
    this.on('leave', this, this.#rewind);
  }

  /** The id of what has the attributes. Those of another begin at the top; new amounts leave the list in its place. */
  get owner(): unknown {
    return this.#owner;
  }
  set owner(owner: unknown) {
    if (owner !== this.#owner) this.#rewind();
    this.#owner = owner;
  }

  /** A line of markup for each attribute, joined by line breaks. */
  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.#text = text;
    this.#nextText = '';
    this.#show(linesOf(text));
  }

  /** What the text is compared with. */
  get nextText(): string {
    return this.#nextText;
  }

  /** Shows attributes, also as a table writes them. The two ends of a range share a line. */
  show(attributes: Attributes): void {
    const all = entriesOf(attributes);
    const { color, valueColor } = this;
    const lines = (AttrUtil.getMinAttr(all) ?? []).map(entry => this.#lineOf(entry, all, color, valueColor || color));
    this.text = lines.join('<br/>');
  }

  /** Shows in two columns what is and what is going to be, each as a text of its own, paired by their lines. */
  compare(before: string, after: string): void {
    const next = linesOf(after);
    this.#text = before;
    this.#nextText = after;
    this.#show(
      linesOf(before).flatMap((line, index) => [line, next[index] ?? '']),
      true,
    );
  }

  /** The same for attributes, each beside its own. One that only the other side has is 0. */
  compareAttributes(before: Attributes, after: Attributes): void {
    const sets = [entriesOf(before), entriesOf(after)];
    const entries = (AttrUtil.getMinAttr(sets.flat()) ?? []).sort(AttrUtil.sortAttrVo);
    const keys = [...new Set(entries.map(({ key }) => key))];
    const [now, next] = sets.map(all =>
      keys.map(key => this.#lineOf(AttrUtil.getAttributeVO(key, all) ?? { key, value: 0 }, all)).join('\n'),
    );
    this.compare(now!, next!);
  }

  /** Without colours it takes those of its column. */
  #lineOf(entry: AttributeEntry, all: readonly AttributeEntry[], nameColor = '', valueColor = ''): string {
    const { fontSize, separator } = this;
    const upper = AttrUtil.getAttributeVO(AttrConfig.getLimitKey(entry.key) ?? '', all);
    const style = { separator: '', nameSize: fontSize, valueSize: fontSize };
    return AttrUtil.getAttrDesList(entry, upper, nameColor, valueColor, style)!.join(separator);
  }

  #rewind(): void {
    this.#lines.scrollTo(0);
  }

  #show(array: readonly string[], isCompared = false): void {
    const lines = this.#lines;
    const { columns: repeatX, spaceX, spaceY } = this;
    const maxHeight = this.hasHeight ? this.height : Number.POSITIVE_INFINITY;
    Object.assign(lines, { isCompared, repeatX, spaceX, spaceY, maxHeight, array });
    if (this.isCentred) lines.centerY = 0;
    // What lies below it is clicked, unless it can be dragged.
    this.mouseEnabled = lines.scrollBar.max > 0;
  }
}
