const FIRST_CAPACITY = 64;

const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

/** Little-endian numbers and texts in a row of bytes, read and written at a position. Reading past the end throws. */
export class ByteBuffer {
  position = 0;
  #bytes: Uint8Array<ArrayBuffer>;
  #view: DataView;
  #length: number;

  /** Reads given bytes in place, or starts empty. */
  constructor(bytes: ArrayBuffer | Uint8Array<ArrayBuffer> = new Uint8Array(0)) {
    this.#bytes = bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes);
    this.#view = viewOf(this.#bytes);
    this.#length = this.#bytes.length;
  }

  get length(): number {
    return this.#length;
  }

  /** How many bytes are left behind the position. */
  get left(): number {
    return this.#length - this.position;
  }

  /** All bytes, without a copy. */
  get bytes(): Uint8Array<ArrayBuffer> {
    return this.#bytes.subarray(0, this.#length);
  }

  readInt8(): number {
    return this.#view.getInt8(this.#take(1));
  }
  readInt16(): number {
    return this.#view.getInt16(this.#take(2), true);
  }
  readInt32(): number {
    return this.#view.getInt32(this.#take(4), true);
  }
  readUint32(): number {
    return this.#view.getUint32(this.#take(4), true);
  }
  readFloat32(): number {
    return this.#view.getFloat32(this.#take(4), true);
  }

  /** A text of some bytes in UTF-8. */
  readText(length: number): string {
    return new TextDecoder().decode(this.readBytes(length));
  }

  /** A copy of the next bytes. */
  readBytes(length: number): Uint8Array<ArrayBuffer> {
    const start = this.#take(length);
    return this.#bytes.slice(start, start + length);
  }

  /** A buffer of its own with the next bytes, at position 0. */
  readSlice(length: number): ByteBuffer {
    return new ByteBuffer(this.readBytes(length));
  }

  writeInt8(value: number): void {
    this.#room(1).setInt8(this.#take(1), value);
  }
  writeInt16(value: number): void {
    this.#room(2).setInt16(this.#take(2), value, true);
  }
  writeInt32(value: number): void {
    this.#room(4).setInt32(this.#take(4), value, true);
  }
  writeUint32(value: number): void {
    this.#room(4).setUint32(this.#take(4), value, true);
  }
  writeFloat32(value: number): void {
    this.#room(4).setFloat32(this.#take(4), value, true);
  }

  /** Writes a text in UTF-8, without its length, and gives the number of bytes. */
  writeText(text: string): number {
    const bytes = new TextEncoder().encode(text);
    this.writeBytes(bytes);
    return bytes.length;
  }

  writeBytes(bytes: Uint8Array): void {
    this.#room(bytes.length);
    this.#bytes.set(bytes, this.#take(bytes.length));
  }

  #take(size: number): number {
    const start = this.position;
    if (!(size >= 0 && size <= this.left)) throw new RangeError(`${size} bytes are asked for, ${this.left} are left`);
    this.position += size;
    return start;
  }

  /** Makes room for some bytes at the position. */
  #room(size: number): DataView {
    this.#length = Math.max(this.#length, this.position + size);
    if (this.#length > this.#bytes.length) this.#grow();
    return this.#view;
  }

  #grow(): void {
    const bytes = new Uint8Array(Math.max(FIRST_CAPACITY, this.#length * 2));
    bytes.set(this.#bytes);
    this.#bytes = bytes;
    this.#view = viewOf(bytes);
  }
}
