import { frames } from '../time/frames';
import { decodePicture } from './decodePicture';
import { unlessSilent } from './silence';

export interface FetchRequest {
  /** The plain url of the file, as the program names it. */
  readonly url: string;
  readonly signal: AbortSignal;
  /** Takes the share that has arrived, 0 to 1. */
  readonly report: (share: number) => void;
}

/** How files come in. A host without fetch, a local file store or a test puts its own functions in place. */
export interface Fetchers {
  bytes(address: string, request: FetchRequest): Promise<Uint8Array<ArrayBuffer>>;
  /** Gives a decoded picture: whatever the renderer takes. */
  image(address: string, request: FetchRequest): Promise<unknown>;
  /** Makes a font known under a family name. */
  font(family: string, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
}

/** In bytes. A fast link brings megabytes in one turn, and each of them is copied several times. */
const LARGE_CHUNK = 200_000;

function join(chunks: readonly Uint8Array[], length: number): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(length);
  let place = 0;
  for (const chunk of chunks) {
    bytes.set(chunk, place);
    place += chunk.length;
  }
  return bytes;
}

async function readBytes(response: Response, report: (share: number) => void): Promise<Uint8Array<ArrayBuffer>> {
  if (!response.ok) throw new Error(`The server answers ${response.status}`);
  if (!response.body) return new Uint8Array(await response.arrayBuffer());
  const total = Number(response.headers.get('content-length'));
  const chunks: Uint8Array[] = [];
  let received = 0;
  for (const reader = response.body.getReader(); ; ) {
    const { done, value } = await reader.read();
    if (done) break;
    chunks.push(value);
    received += value.length;
    // The length is that of the compressed file: the share must go on growing beyond it.
    report(received / Math.max(total, received + 1));
    if (value.length > LARGE_CHUNK) await frames.giveWay();
  }
  return join(chunks, received);
}

export function fetchBytes(address: string, { signal, report }: FetchRequest): Promise<Uint8Array<ArrayBuffer>> {
  const load = async (signal: AbortSignal, came: () => void) => {
    const response = await fetch(address, { signal });
    return readBytes(response, share => {
      came();
      report(share);
    });
  };
  return unlessSilent(signal, load, { inParts: true });
}

/** What a PNG file begins with behind its first byte, and what its last chunk is called. */
const PNG = [0x50, 0x4e, 0x47];
const IEND = [0x49, 0x45, 0x4e, 0x44];

/** Browsers take the first half of a PNG file for a picture, and leave the rest of it empty. */
function isCutPng(bytes: Uint8Array): boolean {
  const standsAt = (at: number, word: readonly number[]) => word.every((byte, i) => bytes[at + i] === byte);
  if (!standsAt(1, PNG)) return false;
  for (let at = bytes.length; at > 0; at--) if (standsAt(at, IEND)) return false;
  return true;
}

async function fetchPicture(address: string, request: FetchRequest): Promise<unknown> {
  const bytes = await fetchers.bytes(address, request);
  if (isCutPng(bytes)) throw new Error('The picture has no end');
  if (bytes.length > LARGE_CHUNK) await frames.giveWay();
  return decodePicture(new Blob([bytes]), request.url);
}

async function addFont(family: string, bytes: Uint8Array<ArrayBuffer>): Promise<void> {
  const face = new FontFace(family, bytes);
  document.fonts.add(await face.load());
}

export const fetchers: Fetchers = { bytes: fetchBytes, image: fetchPicture, font: addFont };
