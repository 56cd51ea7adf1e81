import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { Panel, VBox } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { AttrCompareItem } from './AttrCompareItem';

type Entries = readonly AttributeEntry[] | null | undefined;

const BASE = 1;

const isBase = ({ key }: AttributeEntry) => AttrConfig.typeOf(key) === BASE;

/** Compares attributes before and after a change, a line for each that there was before. With a height it scrolls. */
export class AttrCompareBox extends Panel {
  _leftColor = '#2d3f48';
  _rightColor: string = ClientConst.GREEN;
  /** Both sides have names. Without it only the left one has, and no colon follows them. */
  isShowRightName = true;
  /** How the lines are laid out: see `setType` of `AttrCompareItem`. */
  type = 1;
  fontSize = 24;
  /** Markup that follows each name. */
  nameSuffix = '';

  readonly _renders: AttrCompareItem[] = [];
  readonly #lines = this.addChild(Object.assign(new VBox(), { space: 5 }));

  constructor() {
    super();
    this.vScrollBarSkin = 'common/vscroll.png';
  }

  /** Between two lines. */
  get space(): number {
    return this.#lines.space;
  }
  set space(value: number) {
    this.#lines.space = value;
  }

  /** Compares attribute texts, as tables write them. */
  setData(before?: string | null, after?: string | null, onlyBase = false): void {
    const [left, right] = [before, after].map(text => {
      const entries = AttrUtil.getAttrVOs(text);
      return onlyBase ? entries?.filter(isBase) : entries;
    });
    this.refreshBaseInfo(left, right);
  }

  setLinkData(before: Entries, after?: Entries): void {
    this.refreshBaseInfo(before, after);
  }

  refreshBaseInfo(before: Entries, after?: Entries): void {
    this.#lines.removeChildren();
    const entries = (AttrUtil.getMinAttr(before) ?? []).sort(AttrUtil.sortAttrVo);
    for (const [index, entry] of entries.entries()) {
      const line = (this._renders[index] ??= new AttrCompareItem());
      const changed = after && AttrUtil.getAttributeVO(entry.key, after);
      const newText = changed ? this.#textOf(changed, after, this._rightColor, this.isShowRightName) : '';
      line.setLinkData(this.#textOf(entry, before!, this._leftColor), newText);
      line.setType(this.type);
      this.#lines.addChild(line);
    }
  }

  #textOf(entry: AttributeEntry, all: readonly AttributeEntry[], color: string, hasName = true): string {
    const upper = AttrUtil.getAttributeVO(AttrConfig.getLimitKey(entry.key) ?? '', all);
    const separator = this.nameSuffix + (this.isShowRightName ? '：' : '');
    const sizes = { nameSize: this.fontSize, valueSize: this.fontSize };
    const [name, value] = AttrUtil.getAttrDesList(entry, upper, color, color, { separator, ...sizes })!;
    return hasName ? name + value : value;
  }
}
