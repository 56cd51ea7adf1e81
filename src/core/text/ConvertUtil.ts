import { catalogText } from '#core/globals';
import { GameParams } from '#launch/GameParams';
import { NumberUtil } from './NumberUtil';

export interface PropVO {
  templateId: number;
  count: number;
  bind: number;
}

const WAN = 10_000;
const BAI_WAN = 100 * WAN;
const YI = WAN * WAN;

const BASE64 = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

const signOf = (value: number) => (value < 0 ? '-' : '');

/** Amounts as the player reads them, and small formats of tables and requests. */
export class ConvertUtil {
  /** Characters that the fonts cannot show, or that would break a line. */
  static readonly illegalChars: readonly string[] = ['\u3000', '□', '囗', '\n', '\r', '\ue7fe'];

  static replaceSpace(text?: string | null): string {
    return ConvertUtil.#swapIllegal(text, ' ');
  }

  static trim(text?: string | null): string {
    return ConvertUtil.#swapIllegal(text, '');
  }

  /** The last digits of a number, with zeros before them. */
  static tran(value: number, width: number): string {
    return `${'0'.repeat(9)}${value}`.slice(-width);
  }

  static tran5(value: number): string {
    return `${value}`.padStart(5, '0');
  }

  static tran2(value: number): string {
    return value > 0 ? NumberUtil.timeFormat(value) : '00';
  }

  static tran_4(value: number): string {
    return `_${`${value}`.padStart(4, '0')}_`;
  }

  static tranHP({ hp }: { hp?: { value: number; valueLimit: number } }): string {
    return hp ? `hp:${hp.value},${hp.valueLimit}` : '';
  }

  /** Items from "id,count,bind|id,count,bind", or from a list of such pieces. */
  static stringToPropVOs(items: string | readonly string[]): PropVO[] {
    const texts = typeof items === 'string' ? items.split('|') : items;
    return texts.filter(Boolean).map(text => {
      const [templateId = 0, count = 0, bind = 0] = text.split(',').map(Number);
      return { templateId, count, bind };
    });
  }

  static StringToInts(text: string, separator: string): number[] {
    return text.split(separator).map(Number);
  }

  static tranNumberToString(value: number): string {
    return NumberUtil.addDot(value);
  }

  static tranStringToNumber(text?: string | null): number {
    return Number((text ?? '').replaceAll(',', ''));
  }

  /** The usual form of an amount: in full below a million, then in 万, then in 亿, with up to two decimals. */
  static tranWanAndYi(value: number): string {
    const amount = Math.abs(value);
    if (amount < BAI_WAN) return `${value}`;
    const [id, unit] = amount < YI ? [2909, WAN] : [2907, YI];
    return catalogText(id, signOf(value) + ConvertUtil.passLastZero(amount / unit));
  }

  static tranGold(value: number): string {
    return ConvertUtil.tranWanAndYi(value);
  }

  static tranNum(value: number): string {
    return ConvertUtil.tranWanAndYi(value);
  }

  /** From a million on in whole 万. */
  static tranBaiWan(value: number): string {
    const amount = Math.abs(value);
    return amount < BAI_WAN ? `${value}` : `${signOf(value)}${ConvertUtil.passLastZero(amount / WAN, 0)}万`;
  }

  /** Already from ten thousand on in 万. */
  static tranStone(value: number): string {
    const amount = Math.abs(value);
    if (amount < WAN) return `${value}`;
    const [unit, name] = amount < YI ? [WAN, '万'] : [YI, '亿'];
    return signOf(value) + ConvertUtil.passLastZero(amount / unit) + name;
  }

  /** From a million on in 万 with two decimals. */
  static tranWan(value: number): string {
    return value < BAI_WAN ? `${value}` : `${(value / WAN).toFixed(2)}万`;
  }

  /** From ten thousand on in 万, with decimals up to a million, then in 亿. */
  static tranYuanlin(value: number): string {
    if (value < WAN) return `${value}`;
    if (value < YI) return catalogText(2909, ConvertUtil.passLastZero(value / WAN, value < BAI_WAN ? 2 : 0));
    return catalogText(2907, ConvertUtil.passLastZero(value / YI));
  }

  /** To the last digit: 123456789 reads 1亿2345万6789. */
  static tranExp(value: number): string {
    const rest = value % WAN;
    return value < WAN ? `${value}` : ConvertUtil.tranHarm2(value) + (rest > 0 ? rest : '');
  }

  static tranHarm(value: number): string {
    return ConvertUtil.tranExp(value);
  }

  /** The same down to the 万. */
  static tranHarm2(value: number): string {
    if (value < WAN) return `${value}`;
    if (value < YI) return `${Math.floor(value / WAN)}万`;
    const rest = value % YI;
    return `${Math.floor(value / YI)}亿${rest > 0 ? `${Math.floor(rest / WAN)}万` : ''}`;
  }

  static tranStone2(value: number): string {
    return `${value}`;
  }

  static tranGold2(value: number): string {
    return `${value}`;
  }

  /** Cuts a number to some decimals, and off the zeros at its end. */
  static passLastZero(value: number, decimals = 2): string {
    const [whole, fraction = ''] = `${value + 0.000001}`.split('.');
    const kept = fraction.slice(0, decimals).replace(/0+$/, '');
    return kept ? `${whole}.${kept}` : whole!;
  }

  static byteToM(bytes: number): string {
    return `${(bytes / 2 ** 20).toFixed(1)}M`;
  }

  /** Puts the pairs of a text like "a:1,b:x" into a record. */
  static toJson(
    text: string,
    record: Record<string, number | string | undefined> = {},
    pairSeparator = ',',
    keySeparator = ':',
  ): Record<string, number | string | undefined> {
    for (const pair of text.split(pairSeparator)) {
      const [key, value] = pair.split(keySeparator);
      if (key) record[key] = ConvertUtil.#readValue(value);
    }
    return record;
  }

  /** Sets a text of two characters apart, so that it stands under longer ones. */
  static addSpace(text: string, space = ' '): string {
    return text.length === 2 ? text[0] + space + text[1] : text;
  }

  /** A price in the money of the edition. */
  static guoJiMoney(text: string): string {
    return GameParams.farLand ? `$${text.replace('元', '').replace('¥', '').replace('￥', '')}` : text;
  }

  /** Decodes base64 into a text with one character for each byte. Not every host has the page's own function. */
  static atob(text: string): string {
    const digits = text.replace(/=+$/, '');
    if (digits.length % 4 === 1) throw new Error('InvalidLengthError');
    let bytes = '';
    let bits = 0;
    for (const [i, digit] of Array.from(digits).entries()) {
      bits = ((bits << 6) | BASE64.indexOf(digit)) & 0xffff;
      if (i % 4) bytes += String.fromCharCode((bits >> (6 - 2 * (i % 4))) & 0xff);
    }
    return bytes;
  }

  static #swapIllegal(text: string | null | undefined, by: string): string {
    return Array.from(text ?? '', char => (ConvertUtil.illegalChars.includes(char) ? by : char)).join('');
  }

  static #readValue(text: string | undefined): number | string | undefined {
    if (text === undefined || text === 'null' || text === 'undefined') return undefined;
    return text === '' || Number.isNaN(Number(text)) ? text : Number(text);
  }
}
