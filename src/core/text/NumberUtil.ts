import { getLang } from '#core/globals';

/** Takes off what binary fractions add, such as 0.07 × 100 = 7.000000000000001. */
const exact = (value: number) => Number(value.toPrecision(12));

/** Numbers as the windows show them: decimals, percentages, Chinese numerals, widths of bars. */
export class NumberUtil {
  /** Place units from the right. */
  static Unit = ['', '十', '百', '千', '万'];
  static CNUnit = ['万', '亿'];
  /** 0 to 10. */
  static CN = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];
  /** What becomes a single zero. */
  static zeroReg = /零+/g;

  /** Takes the numerals of the message catalogue. */
  static init(): void {
    NumberUtil.Unit = ['', ...[1960, 3128, 3127, 2908].map(getLang)];
    NumberUtil.CNUnit = [2908, 2906].map(getLang);
    NumberUtil.CN = [3129, 1969, 1968, 1967, 1966, 1965, 1964, 1963, 1962, 1961, 1960].map(getLang);
    NumberUtil.zeroReg = new RegExp(getLang(3130), 'g');
  }

  static reservedDecimal(value: number, decimals: number): number {
    return Math.round(value * 10 ** decimals) / 10 ** decimals;
  }

  /** A whole number with "," between thousands. */
  static addDot(value: number): string {
    return `${value}`.replace(/\B(?=(\d{3})+$)/g, ',');
  }

  /** 123456789 reads 1亿2345万6789. */
  static addCnUnit(value: number): string {
    const [tenThousand, hundredMillion] = NumberUtil.CNUnit;
    return `${Math.trunc(Math.abs(value))}`
      .replace(/\B\d{4}$/, ones => tenThousand + ones)
      .replace(/\B\d{4}(?=\D)/, middle => hundredMillion + middle);
  }

  /** At least two digits. */
  static timeFormat(value: number): string {
    return value < 10 ? `0${value}` : `${value}`;
  }

  /** The Chinese numeral of a whole number up to 99999; larger ones stay in digits. */
  static toChineseNum(value: number): string {
    const digits = `${value}`;
    if (digits.length > NumberUtil.Unit.length) return digits;
    const [zero] = NumberUtil.CN;
    let text = Array.from(digits, (digit, i) => NumberUtil.formatNumber(Number(digit), digits.length - i)).join('');
    while (text.length > 1 && text.endsWith(zero!)) text = text.slice(0, -1);
    return text.replace(NumberUtil.zeroReg, zero!);
  }

  /** One digit with the unit of its place; the ones are place 1. */
  static formatNumber(digit: number, place: number): string {
    const unit = NumberUtil.Unit[place - 1] ?? '';
    if (digit === 1 && place === 2) return unit;
    return digit === 0 ? NumberUtil.CN[0]! : NumberUtil.CN[digit] + unit;
  }

  static format0_1(value?: number): number {
    return Math.min(Math.max(value || 0, 0), 1);
  }

  /** A share that is never quite nothing. */
  static greater0_1(value?: number): number {
    return value && value > 0 ? Math.min(value, 1) : 0.0001;
  }

  /** A share as a whole percentage, which is 100 only when nothing is missing. */
  static performat1_99(value?: number): number {
    if (!value || value < 0) return 0;
    const percent = Math.ceil(exact(value * 100));
    return value < 1 ? Math.min(percent, 99) : percent;
  }

  /** A percentage times 100, as attributes hold it: 1250 reads 12.5%. */
  static performat(value: number): string {
    return `${Number((value / 100).toFixed(2))}%`;
  }

  /** The width of a bar, which is full only when nothing is missing. */
  static hpFormat(width: number, share: number): number {
    if (!(share > 0)) return 0;
    const filled = Math.ceil(exact(width * share));
    return filled === width && share < 1 ? width - 1 : filled;
  }

  static stringToNumArr(text?: string | null, separator = ','): number[] {
    return NumberUtil.#isEmpty(text) ? [] : text!.split(separator).map(Number);
  }

  /** A single number, or the list when there are several. */
  static stringToNumbers(text?: string | null, separator = ','): number | number[] {
    if (NumberUtil.#isEmpty(text)) return 0;
    const whole = Number(text);
    return Number.isNaN(whole) ? NumberUtil.stringToNumArr(text, separator) : whole;
  }

  static toNumber(value: unknown, otherwise: number): number {
    if (value === undefined || value === null || value === '' || value === ' ') return otherwise;
    const number = Number(value);
    return Number.isNaN(number) ? otherwise : number;
  }

  static #isEmpty(text?: string | null): boolean {
    return !text || text === 'null' || text === 'undefined';
  }
}
