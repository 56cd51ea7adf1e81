import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { GlobalFonts } from '@napi-rs/canvas';

/** `brush` for titles and seals, `print` for digits and small words. */
export type Hand = 'brush' | 'print';

interface Slice {
  file: string;
  family: string;
  ranges: [from: number, to: number][];
  registered: boolean;
}

const SHEETS: Record<Hand, string> = {
  brush: 'lxgw-wenkai-lite-webfont/lxgwwenkailite-bold.css',
  print: '@fontsource/noto-sans-sc/900.css',
};

const slices = new Map<Hand, Slice[]>();

function rangesOf(text: string): [number, number][] {
  return text.split(',').map(range => {
    const [from, to] = range.trim().slice(2).split('-');
    return [Number.parseInt(from!, 16), Number.parseInt(to ?? from!, 16)];
  });
}

/** The fonts come cut into files by character range; each is registered as a family of its own when first drawn. */
function slicesOf(hand: Hand): Slice[] {
  let list = slices.get(hand);
  if (list) return list;
  const sheet = createRequire(import.meta.url).resolve(SHEETS[hand]);
  const faces = readFileSync(sheet, 'utf8').matchAll(
    /url\(['"]?([^'")]+\.woff2)['"]?\)[^;]*;\s*unicode-range:\s*([^;}]+)/g,
  );
  list = [...faces].map(([, file, ranges], i) => ({
    file: join(dirname(sheet), file!),
    family: `${hand}${i}`,
    ranges: rangesOf(ranges!),
    registered: false,
  }));
  slices.set(hand, list);
  return list;
}

/** A CSS font in which every character of the text has its glyph. */
export function fontFor(hand: Hand, size: number, text: string): string {
  const families = new Set<string>();
  for (const char of text) {
    const code = char.codePointAt(0)!;
    const slice = slicesOf(hand).find(({ ranges }) => ranges.some(([from, to]) => code >= from && code <= to));
    if (!slice) continue;
    if (!slice.registered) slice.registered = GlobalFonts.registerFromPath(slice.file, slice.family) !== null;
    families.add(slice.family);
  }
  return `${size}px ${[...families, 'sans-serif'].join(', ')}`;
}
