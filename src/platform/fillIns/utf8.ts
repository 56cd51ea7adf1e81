const DAMAGED = 0xfffd;
/** The least code that needs so many further bytes. */
const LEAST = [0, 0x80, 0x800, 0x10000];
const FIRST_BYTES = [0, 0xc0, 0xe0, 0xf0];
/** So many arguments every engine takes. */
const BATCH = 4096;

const isCharacter = (code: number) => code <= 0x10ffff && (code < 0xd800 || code > 0xdfff);

function lastReached(steps: readonly number[], value: number): number {
  let step = 0;
  while (value >= steps[step + 1]!) step++;
  return step;
}

/** Stands in for TextDecoder. */
export class Utf8Decoder {
  decode(bytes: Uint8Array = new Uint8Array(0)): string {
    let text = '';
    let codes: number[] = [];
    for (let at = 0; at < bytes.length; ) {
      const first = bytes[at++]!;
      const further = lastReached(FIRST_BYTES, first);
      let code = first - FIRST_BYTES[further]!;
      let missing = further;
      for (; missing && (bytes[at]! & 0xc0) === 0x80; missing--) code = (code << 6) | (bytes[at++]! & 0x3f);
      codes.push(!missing && lastReached(LEAST, code) === further && isCharacter(code) ? code : DAMAGED);
      if (codes.length < BATCH && at < bytes.length) continue;
      text += String.fromCodePoint(...codes);
      codes = [];
    }
    return text.replace(/^\ufeff/, '');
  }
}

/** Stands in for TextEncoder. */
export class Utf8Encoder {
  encode(text = ''): Uint8Array {
    const bytes: number[] = [];
    for (const char of text) {
      const code = isCharacter(char.codePointAt(0)!) ? char.codePointAt(0)! : DAMAGED;
      const further = lastReached(LEAST, code);
      bytes.push(FIRST_BYTES[further]! | (code >> (6 * further)));
      for (let left = further - 1; left >= 0; left--) bytes.push(0x80 | ((code >> (6 * left)) & 0x3f));
    }
    return new Uint8Array(bytes);
  }
}
