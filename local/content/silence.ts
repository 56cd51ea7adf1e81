const RATE = 8000;
const HEAD = 44;

/** A second of it, as a wave file of 16 bits on one channel. Players go by a file's content, not by its name. */
export function silence(): Uint8Array {
  const file = Buffer.alloc(HEAD + 2 * RATE);
  file.write('RIFF');
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  const format = [16, 0x1_0001, RATE, 2 * RATE, 0x10_0002];
  for (const [index, value] of format.entries()) file.writeUInt32LE(value, 16 + 4 * index);
  file.write('data', 36);
  file.writeUInt32LE(file.length - HEAD, 40);
  return file;
}
