/*
 * Encodes a message by filling a buffer from its end towards its start. Fields, list items and
 * characters are visited last to first, and for each field the content goes in first, then its
 * length if it has one, then its tag, so that the result reads forwards in the usual order. The
 * buffer and the position of its first written byte are shared by the methods and reused by later
 * calls. Whatever writes must reserve room before it moves the position down.
 */
import type { Field } from './Field';
import { FieldKind } from './FieldKind';
import type { Message } from './FieldTable';
import type { MessageType } from './MessageType';

const DEEPEST = 64;
const REPLACEMENT_CHARACTER = 0xfffd;

/**
 * Completes the sentence "must be ..." in the error for a wrong value. The record type demands an
 * entry for every kind.
 */
const EXPECTED: Readonly<Record<FieldKind, string>> = {
  [FieldKind.int32]: 'a whole number of 32 bits',
  [FieldKind.int64]: 'a whole number',
  [FieldKind.bool]: 'true or false',
  [FieldKind.string]: 'a text',
  [FieldKind.bytes]: 'bytes',
  [FieldKind.message]: 'a record',
};

/** Turns messages into bytes, from the last byte to the first: so a record's length is known when it is written. */
export class Writer {
  private bytes = new Uint8Array(1024);
  private at = 0;

  write(type: MessageType, message: Message): Uint8Array<ArrayBuffer> {
    // Starting from the end again also discards what a failed write left behind.
    this.at = this.bytes.length;
    this.message(type, message, 0);
    // A copy, because the next call overwrites the buffer.
    return this.bytes.slice(this.at);
  }

  private message(type: MessageType, message: Message, depth: number) {
    if (depth > DEEPEST) throw new RangeError(`${type.name}: records are nested too deeply`);
    const fields = type.table.all;
    for (let i = fields.length - 1; i >= 0; i--) {
      const field = fields[i];
      const value = message[field.name];
      // A message made by its type inherits defaults, so a value equal to the default counts only
      // when the message holds it itself. A size of 0 that was set is written; an inherited 0 is
      // not.
      const absent =
        value === undefined || value === null || (value === field.absent && !Object.hasOwn(message, field.name));
      if (!absent) this.field(type, field, value, depth);
      else if (field.rule === 'required') throw new TypeError(`${type.name}.${field.name} is missing`);
    }
  }

  private field(type: MessageType, field: Field, value: unknown, depth: number) {
    if (!field.repeated) return this.value(type, field, value, depth);
    if (!Array.isArray(value)) throw new TypeError(`${type.name}.${field.name} must be a list, not ${typeof value}`);
    // Each item gets a tag of its own, and an empty list writes nothing. A null item is refused,
    // unlike a null field, which counts as absent.
    for (let i = value.length - 1; i >= 0; i--) this.value(type, field, value[i], depth);
  }

  private value(type: MessageType, field: Field, value: unknown, depth: number) {
    if (!this.content(field, value, depth)) {
      throw new TypeError(`${type.name}.${field.name} must be ${EXPECTED[field.kind]}, not ${typeof value}`);
    }
    this.number(field.tag);
  }

  /** Writes a value without its tag, or says that its type is wrong. */
  private content(field: Field, value: unknown, depth: number): boolean {
    switch (field.kind) {
      case FieldKind.int32:
        // The comparison fails for fractions, NaN and numbers outside the signed 32-bit range:
        // 2^31 | 0 is -2^31.
        if (typeof value !== 'number' || (value | 0) !== value) return false;
        if (value < 0) this.long(value);
        else this.number(value);
        return true;
      case FieldKind.string:
        if (typeof value !== 'string') return false;
        this.text(value);
        return true;
      case FieldKind.message: {
        if (typeof value !== 'object' || value === null || Array.isArray(value)) return false;
        // Counted from the buffer's end, because writing the record may move everything into a
        // larger buffer, where an old position would mean nothing.
        const written = this.bytes.length - this.at;
        this.message(field.type!, value as Message, depth + 1);
        this.number(this.bytes.length - this.at - written);
        return true;
      }
      case FieldKind.bool:
        if (typeof value !== 'boolean') return false;
        this.number(value ? 1 : 0);
        return true;
      case FieldKind.int64:
        if (!Number.isSafeInteger(value)) return false;
        this.long(value as number);
        return true;
      case FieldKind.bytes:
        if (!(value instanceof Uint8Array)) return false;
        this.reserve(value.length);
        this.at -= value.length;
        this.bytes.set(value, this.at);
        this.number(value.length);
        return true;
    }
  }

  /** Makes room for more bytes in front. */
  private reserve(size: number) {
    if (this.at >= size) return;
    const written = this.bytes.subarray(this.at);
    // With 24 of 1024 bytes written and 30000 wanted, the new buffer has 62048 bytes and the
    // position becomes 62024. The written part stays at the end, and doubling keeps such moves
    // rare.
    this.bytes = new Uint8Array((this.bytes.length + size) * 2);
    this.at = this.bytes.length - written.length;
    this.bytes.set(written, this.at);
  }

  /** A number from 0 on, of up to 32 bits. */
  private number(value: number) {
    this.reserve(5);
    if (value < 128) {
      this.bytes[--this.at] = value;
      return;
    }
    // Within a number the low seven bits come first, so the position steps back by the full size
    // and the bytes are filled in forwards. 300 becomes 172, 2.
    this.at -= value < 2 ** 14 ? 2 : value < 2 ** 21 ? 3 : value < 2 ** 28 ? 4 : 5;
    let next = this.at;
    for (let rest = value; ; rest >>>= 7) {
      if (rest < 128) {
        this.bytes[next] = rest;
        return;
      }
      this.bytes[next++] = (rest & 127) | 128;
    }
  }

  /** A number of up to 64 bits; a negative one always takes ten bytes. */
  private long(value: number) {
    let size = value < 0 ? 10 : 1;
    // Divides instead of shifting, since a shift would cut the value to 32 bits.
    for (let rest = value; rest >= 128; rest /= 128) size++;
    this.reserve(size);
    this.at -= size;
    const last = this.at + size - 1;
    let low = value >>> 0;
    // Rounding down gives the upper half of the two's complement for negatives too: -1 yields all
    // ones in both halves, hence nine bytes of 255 and a final 1.
    let high = Math.floor(value / 2 ** 32) >>> 0;
    for (let next = this.at; next < last; next++) {
      this.bytes[next] = (low & 127) | 128;
      low = (low >>> 7) | (high << 25);
      high >>>= 7;
    }
    this.bytes[last] = low;
  }

  private text(text: string) {
    // A unit takes three bytes at most, and a pair of units takes four. Reserving once lets the
    // loop and `character` write without further checks.
    this.reserve(text.length * 3);
    const end = this.at;
    for (let i = text.length - 1; i >= 0; i--) {
      const unit = text.charCodeAt(i);
      if (unit < 0x80) this.bytes[--this.at] = unit;
      else if (unit < 0xd800 || unit > 0xdfff) this.character(unit);
      else {
        // Going backwards, the second half of a pair is met first. Looking from the unit before it
        // gives the whole character, and the index then skips the first half. A half without its
        // partner becomes the replacement character.
        const point = i > 0 ? text.codePointAt(i - 1)! : 0;
        this.character(point > 0xffff ? point : REPLACEMENT_CHARACTER);
        if (point > 0xffff) i--;
      }
    }
    this.number(end - this.at);
  }

  private character(point: number) {
    const { bytes } = this;
    bytes[--this.at] = (point & 63) | 128;
    if (point < 0x800) {
      bytes[--this.at] = (point >> 6) | 0xc0;
      return;
    }
    bytes[--this.at] = ((point >> 6) & 63) | 128;
    if (point < 0x10000) {
      bytes[--this.at] = (point >> 12) | 0xe0;
      return;
    }
    bytes[--this.at] = ((point >> 12) & 63) | 128;
    bytes[--this.at] = (point >> 18) | 0xf0;
  }
}
