const SPACE = '[\\u3000 \\t\\r\\n\\f]';
const OUTER_SPACE = new RegExp(`^${SPACE}+|${SPACE}+$`, 'g');
const ONE_SPACE = new RegExp(`^${SPACE}$`);
const PLACEHOLDER = /\{(\d+)\}/g;

const textOf = (value: unknown) => `${value ?? ''}`;

/** Trims texts and fills their placeholders "{0}", "{1}" ... */
export class StringUtil {
  static readonly illegalCharReg = /[\u4e00-\u9fa5]/;

  static trim(text?: string | null): string {
    return (text ?? '').replace(OUTER_SPACE, '');
  }

  /** Trims each piece of a text that is split at a separator. */
  static trimArrayElements(text: string, separator: string): string {
    return text ? text.split(separator).map(StringUtil.trim).join(separator) : text;
  }

  static isNull(text?: string | null): boolean {
    return !text;
  }

  static isWhitespace(char: string): boolean {
    return ONE_SPACE.test(char);
  }

  /** Fills the first place of each placeholder, the highest first. Places without a value stay. */
  static replace(text: string | null | undefined, ...values: unknown[]): string {
    return StringUtil.replace2(text, values);
  }

  static replace2(text: string | null | undefined, values: readonly unknown[]): string {
    // A function gives the value, because "$" has a meaning in replacement texts.
    const fill = (filled: string, value: unknown, i: number) => filled.replace(`{${i}}`, () => textOf(value));
    return values.reduceRight<string>(fill, textOf(text));
  }

  /** Fills every place of each placeholder. The values may come as one list. */
  static substitute(text: string | null | undefined, ...values: unknown[]): string {
    const list = values.length === 1 && Array.isArray(values[0]) ? values[0] : values;
    return textOf(text).replace(PLACEHOLDER, (place, i) => (Number(i) < list.length ? textOf(list[Number(i)]) : place));
  }

  /** Whether it holds a common Chinese character. */
  static hasChinese(text: string): boolean {
    return StringUtil.illegalCharReg.test(text);
  }
}
