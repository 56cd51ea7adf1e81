import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { ClientConst } from '#tables/ClientConst';
import { AttrConfig } from './AttrConfig';

/** An attribute and its amount: a text as tables and server send it, a number once amounts were added up. */
export interface AttributeEntry {
  key: string;
  value: string | number;
}

type Entries = readonly AttributeEntry[];

/** How the name and value of one attribute are written. */
export interface AttrLineOptions {
  /** Follows the name; "：" by default. */
  separator?: string;
  /** Stands between the ends of a range; "-" by default. */
  joiner?: string;
  valuePrefix?: string;
  nameSize?: number;
  valueSize?: number;
  /** False writes large amounts in full. */
  useUnits?: boolean;
}

/** How a list of attributes is written. */
export interface AttrListOptions extends Omit<AttrLineOptions, 'useUnits'> {
  namePrefix?: string;
  showValue?: boolean;
  /** Stands between attributes; by default a line break. */
  lineSeparator?: string;
}

const { WHITE } = ClientConst;
/** The types of attributes in each section of the windows that list them all. */
const SECTIONS = [[1, 5], [2], [3], [4]];

function valueText({ key, value }: AttributeEntry, useUnits: boolean): string {
  const amount = Number(value);
  if (AttrConfig.isPerAttr(key)) return `${amount / 100}%`;
  return useUnits && !Number.isNaN(amount) ? ConvertUtil.tranWanAndYi(amount) : `${value}`;
}

const colored = (text: string, color: string, size: number) => (color ? HtmlUtil.font(text, color, size) : text);

/** Reads lists of attributes, adds them up and writes them for the player. In tables they read "key,value|key,value". */
export class AttrUtil {
  static getAttrVOs(text?: string | number | null): AttributeEntry[] | undefined {
    if (!text) return undefined;
    return `${text}`.split('|').map(part => {
      const [key = '', value = ''] = part.split(',');
      return { key, value };
    });
  }

  /** The same with equal keys added up. */
  static getAttrVoList(text?: string | null): AttributeEntry[] | undefined {
    const entries = AttrUtil.getAttrVOs(text);
    return entries && AttrUtil.attributeAdd(entries);
  }

  /** A table's attributes at a level: each grows by the same amount with every level above the first. */
  static atLevel(attributes: string, level: number, growth: number): AttributeEntry[] {
    const grown = growth * Math.max(0, level - 1);
    return (AttrUtil.getAttrVOs(attributes) ?? []).map(({ key, value }) => ({ key, value: Number(value) + grown }));
  }

  /** Adds up equal keys within the list. Without `copy` the first entry of each key takes the sum itself. */
  static attributeAdd<List extends AttributeEntry[] | null | undefined>(list: List, copy = true): List {
    if (!list) return list;
    const sums = new Map<string, AttributeEntry>();
    for (const entry of list) {
      const sum = sums.get(entry.key);
      if (sum) sum.value = Number(sum.value) + Number(entry.value);
      else sums.set(entry.key, copy ? { key: entry.key, value: entry.value } : entry);
    }
    list.splice(0, list.length, ...sums.values());
    return list;
  }

  static getAttributeVO<Entry extends AttributeEntry>(key: string, list: readonly Entry[]): Entry | undefined {
    return list.find(entry => entry.key === key);
  }

  /** Leaves out the upper ends of ranges, which are written together with the lower ones. */
  static getMinAttr<Entry extends AttributeEntry>(list?: readonly Entry[] | null): Entry[] | undefined {
    return list?.length ? list.filter(({ key }) => !AttrConfig.isMaxAttr(key)) : undefined;
  }

  /** The basic attributes, those of battle, the resistances, and the special ones. */
  static inSections<Entry extends AttributeEntry>(list: readonly Entry[]): Entry[][] {
    return SECTIONS.map(types => list.filter(({ key }) => types.includes(AttrConfig.typeOf(key))));
  }

  /** Compares by the order in which attributes are shown. */
  static sortAttrVo(a: AttributeEntry, b: AttributeEntry): number {
    const [first, second] = [AttrConfig.getAttrCfg(a.key), AttrConfig.getAttrCfg(b.key)];
    return first && second ? first.order - second.order : 0;
  }

  /**
   * One attribute as [name, value].
   *
   * @param upper the other end of its range
   */
  static getAttrDesList(
    entry?: AttributeEntry | null,
    upper?: AttributeEntry | null,
    nameColor = WHITE,
    valueColor = WHITE,
    options: AttrLineOptions = {},
  ): [name: string, value: string] | undefined {
    if (!entry) return undefined;
    const {
      separator = '：',
      joiner = '-',
      valuePrefix = '',
      nameSize = 21,
      valueSize = 20,
      useUnits = true,
    } = options;
    const range = upper ? joiner + valueText(upper, useUnits) : '';
    const name = AttrConfig.getAttrName(entry.key) + separator;
    const value = valuePrefix + valueText(entry, useUnits) + range;
    return [colored(name, nameColor, nameSize), colored(value, valueColor, valueSize)];
  }

  /** A list as text, one attribute a line. An empty name colour makes it plain text, else it is markup. */
  static getAttrDes(
    list?: Entries | null,
    nameColor = WHITE,
    valueColor = WHITE,
    showName = true,
    options: AttrListOptions = {},
  ): string {
    const { namePrefix = '', showValue = true, lineSeparator } = options;
    const lineBreak = lineSeparator || (nameColor ? '<br/>' : '\n');
    const lines = (AttrUtil.getMinAttr(list) ?? []).sort(AttrUtil.sortAttrVo).map(entry => {
      const upper = AttrUtil.getAttributeVO(AttrConfig.getLimitKey(entry.key) ?? '', list!);
      const [name, value] = AttrUtil.getAttrDesList(entry, upper, nameColor, valueColor, options)!;
      return (showName && name ? namePrefix + name : '') + (showValue ? value : '');
    });
    return lines.filter(Boolean).join(lineBreak);
  }

  /** The same from an attribute text. */
  static getAttriDes(
    text?: string | null,
    nameColor = WHITE,
    valueColor = WHITE,
    showName = true,
    options: AttrListOptions = {},
  ): string {
    return AttrUtil.getAttrDes(AttrUtil.getAttrVOs(text), nameColor, valueColor, showName, options);
  }

  /** Names and values in one line. */
  static getAttrDes2(list: Entries, separator = '：', gap = '     '): string {
    return list.map(entry => AttrConfig.getAttrName(entry.key) + separator + AttrConfig.getAttrFormat(entry)).join(gap);
  }

  /** The values alone, one a line. */
  static getAttrDes4(list: Entries, prefix = '', lineSeparator = '\n'): string {
    return list.map(entry => prefix + AttrConfig.getAttrFormat(entry)).join(lineSeparator);
  }
}
