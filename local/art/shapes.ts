/*
 * Turns the name of a shape into a function that paints it. A painted treasure is taken first;
 * otherwise the outline comes from an icon library, read once and kept, and is embossed in the
 * colours of the tone. A name found in neither ends in an error that lists similar names.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Path2D } from '@napi-rs/canvas';
import { edge, fill, stroke, wash } from './brushes';
import { clear, mix, type Tone } from './palette';
import type { Ink } from './sketch';
import { TREASURES, type Treasure } from './treasures';

let library: Map<string, string> | undefined;

/** Path data by name. */
function outlines(): Map<string, string> {
  if (library) return library;
  const file = createRequire(import.meta.url).resolve('@iconify-json/game-icons/icons.json');
  const icons: Record<string, { body: string }> = JSON.parse(readFileSync(file, 'utf8')).icons;
  // Keeps only the first path of each icon. An icon without one throws here, before library is
  // set.
  library = new Map(Object.entries(icons).map(([name, { body }]) => [name, / d="([^"]+)"/.exec(body)![1]!]));
  return library;
}

/**
 * The word "jade" gives -j, ja, ad, de and e-; the added marks let beginnings and ends count.
 */
const pairsIn = (word: string) => new Set([...`-${word}`].map((_, i) => `-${word}-`.slice(i, i + 2)));

/** The names that look most like a word, the nearest first. */
export function shapesLike(word: string, count: number): string[] {
  const wanted = pairsIn(word);
  const likeness = (name: string) => {
    const pairs = pairsIn(name);
    const shared = [...pairs].filter(pair => wanted.has(pair)).length;
    // Shared pairs add at most 0.5, so a name that contains the word beats one that does not: for
    // "sword", "swords" scores 1 + 5 / 13.
    return Number(name.includes(word)) + shared / (pairs.size + wanted.size);
  };
  return [...Object.keys(TREASURES), ...outlines().keys()]
    .map(name => ({ name, score: likeness(name) }))
    .sort((a, b) => b.score - a.score)
    .slice(0, count)
    .map(({ name }) => name);
}

/** A flat shape made solid: an ink outline, light from the top left, a bright and a dark bevel. */
function embossed(ink: Ink, path: Path2D, tone: Tone): void {
  const [left, top, right, bottom] = path.computeTightBounds();
  // The longer side becomes 86 units. Stroke widths below are in the path's own units: with a side
  // of 512, the outline of 30 comes out about 5 wide.
  const scale = 86 / Math.max(right - left, bottom - top);
  ink.save();
  ink.translate(50, 49);
  ink.scale(scale, scale);
  ink.translate(-(left + right) / 2, -(top + bottom) / 2);
  ink.translate(0, 10);
  stroke(ink, path, clear(tone.line, 0.35), 36);
  ink.translate(0, -10);
  stroke(ink, path, tone.line, 30);
  const shades = [tone.light, mix(tone.light, tone.base, 0.7), tone.base, mix(tone.base, tone.dark, 0.8)];
  fill(ink, path, wash(ink, [left + (right - left) * 0.25, top, right - (right - left) * 0.3, bottom], ...shades));
  // Keeps the bevels inside the shape; the outline reaches beyond it and so had to be stroked
  // before.
  ink.clip(path);
  edge(ink, path, [10, 13], clear(tone.dark, 0.6));
  edge(ink, path, [-6, -8], clear('#ffffff', 0.6));
  ink.restore();
}

/** What paints the shape of a name: one of the painted treasures, or one of the library. */
export function shapeOf(name: string): Treasure {
  if (Object.hasOwn(TREASURES, name)) return TREASURES[name as keyof typeof TREASURES];
  const outline = outlines().get(name);
  if (!outline) throw new Error(`No shape is called "${name}". The nearest: ${shapesLike(name, 8).join(', ')}`);
  return (ink, tone) => embossed(ink, new Path2D(outline), tone);
}
