/** How far each step of a round turns its word; the four rounds repeat their own four. */
const TURNS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];
const SINES = Uint32Array.from({ length: 64 }, (_, i) => Math.floor(Math.abs(Math.sin(i + 1)) * 2 ** 32));
const START = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
const BLOCK = 64;
/** The text's length in bits follows it, in 8 bytes, of which no text here needs more than 4. */
const LENGTH_BYTES = 8;

/** The text in whole blocks: a single bit, zeros and its length follow it. */
function padded(text: string): DataView {
  const bytes = new TextEncoder().encode(text);
  const blocks = Math.ceil((bytes.length + 1 + LENGTH_BYTES) / BLOCK);
  const view = new DataView(new ArrayBuffer(blocks * BLOCK));
  new Uint8Array(view.buffer).set(bytes);
  view.setUint8(bytes.length, 0x80);
  view.setUint32(view.byteLength - LENGTH_BYTES, bytes.length * 8, true);
  return view;
}

/** What a step mixes of three words, and which word of the block it takes. */
function mix(step: number, b: number, c: number, d: number): [mixed: number, word: number] {
  if (step < 16) return [(b & c) | (~b & d), step];
  if (step < 32) return [(d & b) | (~d & c), (5 * step + 1) % 16];
  if (step < 48) return [b ^ c ^ d, (3 * step + 5) % 16];
  return [c ^ (b | ~d), (7 * step) % 16];
}

function addBlock(sums: Uint32Array, view: DataView, at: number): void {
  let [a, b, c, d] = sums as unknown as [number, number, number, number];
  for (let step = 0; step < 64; step++) {
    const [mixed, word] = mix(step, b, c, d);
    const sum = (a + mixed + SINES[step]! + view.getUint32(at + word * 4, true)) | 0;
    const turn = TURNS[(step >> 4) * 4 + (step % 4)]!;
    [a, b, c, d] = [d, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0, b, c];
  }
  for (const [i, value] of [a, b, c, d].entries()) sums[i]! += value;
}

/** The MD5 digest of a text as 32 lower-case hexadecimal digits. It names files and signs requests; it keeps no secret. */
export function md5(text: string): string {
  const view = padded(text);
  const sums = Uint32Array.from(START);
  for (let at = 0; at < view.byteLength; at += BLOCK) addBlock(sums, view, at);
  return Array.from(new Uint8Array(sums.buffer), byte => byte.toString(16).padStart(2, '0')).join('');
}
