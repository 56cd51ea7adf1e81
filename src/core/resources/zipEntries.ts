import { Inflate, inflateSync } from 'fflate';

const END_MARK = 0x06054b50;
const END_LENGTH = 22;
const LONGEST_COMMENT = 0xffff;
const ENTRY_MARK = 0x02014b50;
const ENTRY_LENGTH = 46;
const FILE_HEAD_LENGTH = 30;
const DEFLATED = 8;
/** So many packed bytes are inflated at a time, which takes about a millisecond. */
const PIECE = 2048;

/** A file in a ZIP archive. It is inflated when it is read. */
export interface ZipEntry {
  readonly name: string;
  text(): string;
  /** The text bit by bit, for a large file that must not hold up a frame. */
  pieces(): Generator<string>;
}

function* inflatePieces(packed: Uint8Array): Generator<string> {
  const decoder = new TextDecoder();
  let piece = '';
  const inflate = new Inflate(bytes => {
    piece += decoder.decode(bytes, { stream: true });
  });
  for (let end = PIECE; end < packed.length + PIECE; end += PIECE) {
    piece = '';
    inflate.push(packed.subarray(end - PIECE, end), end >= packed.length);
    yield piece;
  }
}

function findEnd(view: DataView): number {
  const last = view.byteLength - END_LENGTH;
  for (let at = last; at >= Math.max(0, last - LONGEST_COMMENT); at--) {
    if (view.getUint32(at, true) === END_MARK) return at;
  }
  throw new Error('The file is no ZIP archive');
}

/** Reads the entry whose description begins at a place of the archive's table of contents. */
function readEntry(bytes: Uint8Array, view: DataView, at: number): ZipEntry {
  const short = (offset: number) => view.getUint16(at + offset, true);
  const long = (offset: number) => view.getUint32(at + offset, true);
  const [method, packedSize, size, nameLength, head] = [short(10), long(20), long(24), short(28), long(42)];
  const name = new TextDecoder().decode(bytes.subarray(at + ENTRY_LENGTH, at + ENTRY_LENGTH + nameLength));
  const packed = () => {
    const start = head + FILE_HEAD_LENGTH + view.getUint16(head + 26, true) + view.getUint16(head + 28, true);
    return bytes.subarray(start, start + packedSize);
  };
  const text = () =>
    new TextDecoder().decode(method === DEFLATED ? inflateSync(packed(), { out: new Uint8Array(size) }) : packed());
  function* pieces() {
    if (method === DEFLATED) yield* inflatePieces(packed());
    else yield text();
  }
  return { name, text, pieces };
}

/** The files of a ZIP archive, from its table of contents alone. */
export function zipEntries(bytes: Uint8Array): ZipEntry[] {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const end = findEnd(view);
  const entries: ZipEntry[] = [];
  let at = view.getUint32(end + 16, true);
  for (let left = view.getUint16(end + 10, true); left > 0; left--) {
    if (view.getUint32(at, true) !== ENTRY_MARK) throw new Error('The archive is damaged');
    entries.push(readEntry(bytes, view, at));
    at += ENTRY_LENGTH + view.getUint16(at + 28, true) + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return entries;
}
