/*
 * Decodes one message in a single forward pass, with a cursor that the methods share and advance.
 * A tag picks the field, the field's kind picks how the value is read, and a nested record runs
 * through the same loop with an end of its own. Bytes are not checked one by one: past the array
 * they read as undefined, which ends a number, and the cursor is compared with the expected end
 * afterwards. An instance serves one decode, since the cursor is not set back.
 */
import type { Field } from './Field';
import { FieldKind } from './FieldKind';
import type { Message } from './FieldTable';
import type { MessageType } from './MessageType';

/**
 * The outermost message has depth 0, so 64 levels below it pass. Without a limit, nested input
 * could exhaust the call stack. The writer has the same limit; a lower one here would refuse
 * messages that it writes.
 */
const DEEPEST = 64;
/** Characters that one call may join. */
const LONGEST_CALL = 4096;
const REPLACEMENT_CHARACTER = 0xfffd;

/** Turns the bytes of one message into its values. */
export class Reader {
  private at = 0;

  constructor(private readonly bytes: Uint8Array) {}

  read(type: MessageType): Message {
    return this.message(type, this.bytes.length, 0);
  }

  private message(type: MessageType, end: number, depth: number): Message {
    if (depth > DEEPEST) throw new RangeError('records are nested too deeply');
    const { table } = type;
    const message = table.empty();
    while (this.at < end) {
      const tag = this.number();
      const field = table.byId[tag >>> 3];
      // The whole tag is compared, not just the number, so a value in another wire form is not
      // misread as this field's kind.
      if (field === undefined || field.tag !== tag) {
        this.otherForm(field, tag, end, message);
        continue;
      }
      const value = field.kind === FieldKind.int32 ? this.number() : this.value(field, end, depth);
      if (field.repeated) (message[field.name] as unknown[]).push(value);
      else message[field.name] = value;
    }
    this.arriveAt(end);

    // Defaults are inherited, so a plain lookup would find a value even for a field that never
    // came. Only an own property proves that it was read.
    for (const name of table.required) {
      if (!Object.hasOwn(message, name)) throw new TypeError(`${type.name}.${name} is missing`);
    }
    return message;
  }

  private value(field: Field, end: number, depth: number): unknown {
    switch (field.kind) {
      case FieldKind.int32:
        return this.number();
      case FieldKind.string:
        return this.text(this.stop(end));
      case FieldKind.message:
        return this.message(field.type!, this.stop(end), depth + 1);
      case FieldKind.bool:
        return this.number() !== 0;
      case FieldKind.int64:
        return this.long();
      case FieldKind.bytes:
        return this.run(this.stop(end));
    }
  }

  /** A field that the schema lacks is passed over; the numbers of a list may come packed into one run. */
  private otherForm(field: Field | undefined, tag: number, end: number, message: Message) {
    if (field === undefined) return this.skip(tag, end);
    // A packed run has wire type 2 where the field's own tag has 0, hence the 2: field 7 has tag
    // 56 alone and 58 packed. Both forms append to the same list.
    const packed = field.repeated && field.kind < FieldKind.string && tag === field.tag + 2;
    if (!packed) throw new TypeError(`${field.name} has the form of another type`);
    const list = message[field.name] as unknown[];
    const stop = this.stop(end);
    while (this.at < stop) list.push(this.value(field, stop, 0));
    this.arriveAt(stop);
  }

  private skip(tag: number, end: number) {
    const wireType = tag & 7;
    if (tag >>> 3 === 0) throw new TypeError('0 is no field number');
    if (wireType === 0) this.number();
    else if (wireType === 1) this.at += 8;
    else if (wireType === 2) this.at = this.stop(end);
    else if (wireType === 5) this.at += 4;
    else throw new TypeError(`wire type ${wireType} is not in use`);
  }

  /** Reading past the end does no harm until here. */
  private arriveAt(end: number) {
    if (this.at !== end) throw new RangeError('a value runs past the end');
  }

  /** Reads a length and says where the run of bytes after it stops. */
  private stop(end: number): number {
    const length = this.number();
    // Lengths come out signed, so 0xffffffff arrives as -1 and needs the first test. If the length
    // itself ran past the end, the difference is negative and even a length of 0 is refused.
    if (length < 0 || length > end - this.at) throw new RangeError('a length runs past the end');
    return this.at + length;
  }

  private run(stop: number): Uint8Array {
    const run = this.bytes.subarray(this.at, stop);
    this.at = stop;
    return run;
  }

  private number(): number {
    const byte = this.bytes[this.at++];
    return byte < 128 ? byte : this.longNumber(byte & 127);
  }

  /** The low 32 bits of a number whose first seven bits are read. */
  private longNumber(start: number): number {
    const { bytes } = this;
    let byte = bytes[this.at++];
    let result = start | ((byte & 127) << 7);
    if (byte < 128) return result;
    byte = bytes[this.at++];
    result |= (byte & 127) << 14;
    if (byte < 128) return result;
    byte = bytes[this.at++];
    result |= (byte & 127) << 21;
    if (byte < 128) return result;
    byte = bytes[this.at++];
    // Of the fifth byte only the low four bits fit; the shift drops the others. Up to five more
    // bytes are read and ignored, since a negative int32 takes ten: the low 32 bits of -1 are all
    // ones, which is -1 again.
    result |= byte << 28;
    for (let rest = 0; byte > 127; rest++) {
      if (rest === 5) throw new RangeError('a number does not end');
      byte = bytes[this.at++];
    }
    return result;
  }

  /** A 64-bit number, exact up to 2 to the power 53. */
  private long(): number {
    let low = 0;
    let middle = 0;
    let high = 0;
    let byte = 128;
    for (let shift = 0; byte > 127; shift += 7) {
      if (shift === 70) throw new RangeError('a number does not end');
      byte = this.bytes[this.at++];
      if (shift < 28) low |= (byte & 127) << shift;
      else if (shift < 56) middle |= (byte & 127) << (shift - 28);
      else high |= (byte & 127) << (shift - 56);
    }
    // The parts hold 28, 28 and 8 bits, as bitwise operators work on 32 at most. The top 8 carry
    // the sign: for -1 they give -1, and (-1 * 2^28 + 2^28 - 1) * 2^28 + 2^28 - 1 is -1.
    const signed = (high << 24) >> 24;
    return (signed * 2 ** 28 + middle) * 2 ** 28 + low;
  }

  /** Not every host has a TextDecoder, and for short texts this is faster. */
  private text(stop: number): string {
    if (this.at === stop) return '';
    let result = '';
    let units: number[] = [];
    while (this.at < stop) {
      const byte = this.bytes[this.at++];
      if (byte < 0x80) units.push(byte);
      else this.character(byte, stop, units);
      if (units.length < LONGEST_CALL) continue;
      result += String.fromCharCode.apply(null, units);
      units = [];
    }
    return result + String.fromCharCode.apply(null, units);
  }

  /** Adds a character of several bytes. A broken one, as a cut text may end with, becomes the replacement character. */
  private character(first: number, stop: number, units: number[]) {
    // Counts the bytes that must follow. Bytes that cannot start a character get 0 and become one
    // replacement character.
    const more = first < 0xc2 || first > 0xf4 ? 0 : first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
    let point = more === 0 ? REPLACEMENT_CHARACTER : first & (0x3f >> more);
    for (let i = 0; i < more; i++) {
      const byte = this.at < stop ? this.bytes[this.at] : 0;
      // The unfit byte is not consumed, so the next round reads it as a start of its own.
      if (byte >> 6 !== 2) {
        units.push(REPLACEMENT_CHARACTER);
        return;
      }
      point = (point << 6) | (byte & 63);
      this.at++;
    }
    // Above 0xffff a character needs two units: 0x1f600 gives 0xd7c0 + 0x7d = 0xd83d and 0xdc00 +
    // 0x200 = 0xde00.
    if (point < 0x10000) units.push(point);
    else units.push(0xd7c0 + (point >> 10), 0xdc00 + (point & 1023));
  }
}
