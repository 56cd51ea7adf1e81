import { reportFault } from '../events/faults';
import { glyphPages } from './GlyphPages';
import { type Font, type FontFile, Typeface, type TypefacePackage } from './Typeface';

/** How font files get in: a page fetches them, tests read them from the disk. Paths begin with the package's name. */
export interface FontSource {
  readSheet(path: string): string | Promise<string>;
  /** Makes a file known as a family. Without a promise it is there at once. Gives the name, if the host takes another. */
  load(path: string, family: string): void | Promise<unknown>;
}

const SIM_HEI: TypefacePackage = { folder: '@fontsource/noto-sans-sc', sheet: '400.css', weights: ['-400-', '-700-'] };
const KAI_TI: TypefacePackage = {
  folder: 'lxgw-wenkai-lite-webfont',
  sheet: 'lxgwwenkailite-regular.css',
  weights: ['lite-regular-', 'lite-bold-'],
};

/** Characters of different widths that most texts need: their files are there before the first text. */
const FIRST = 'ANan0123456789 .,:;!?()/-';
/** So long a file is waited for by what wants to begin complete. */
const PATIENCE_MS = 4000;
const WIDE = 0x2e80;

/** Which font a text asks for. */
interface FontChoice {
  readonly font: string;
  readonly bold: boolean;
}

let simHei = new Typeface(SIM_HEI, '', () => {});
let kaiTi = simHei;
/** Settles when the typefaces know which file holds what. */
let sheets = Promise.resolve();

const typefaceOf = (font: string) => (font === 'KaiTi' ? kaiTi : simHei);

/** Counts what has replaced the system's font: files, and the sheets that say which file holds what. `sheets` is the last of these. */
export const arrivals = { count: 0, sheets: 0 };

/** One for each file that is on its way. */
const awaited = new Set<Promise<void>>();

/** Whether the system's font stands in for characters whose files may still come soon. */
export const fontsLoading = (): boolean => awaited.size > 0;

export function fontOf(char: string, { font, bold }: FontChoice): Font {
  return typefaceOf(font).font(char, bold);
}

/** Loads the files of a text that will be shown soon. `loadFonts` must have been called, but need not have ended. */
export async function preloadText(text: string, font: string, bold = false): Promise<void> {
  await sheets;
  for (const char of text) typefaceOf(font).font(char, bold);
  await Promise.all(awaited);
}

/** Whether a character has the same width in every font. Emoji have not. */
export function isWide(char: string): boolean {
  const code = char.charCodeAt(0);
  return code >= WIDE && !(code >= 0xd83c && code <= 0xd83e);
}

function wideAdvance(code: number): number {
  if ((code >= 0xff61 && code <= 0xffdc) || (code >= 0xffe8 && code <= 0xffee)) return 0.5;
  return code >= 0xfe00 && code <= 0xfe0f ? 0 : 1;
}

/** Width of a character in ems. Chinese ones all have one, so that text is measured before its file is there. */
export function advanceOf(char: string, { font, bold }: FontChoice): number {
  return isWide(char) ? wideAdvance(char.charCodeAt(0)) : typefaceOf(font).advance(char, bold);
}

/** The loaded families of a font, for text that the page draws itself. */
export function cssFamilies(font: string): string {
  return [
    ...typefaceOf(font)
      .families()
      .map(family => `"${family}"`),
    'sans-serif',
  ].join(',');
}

/** Ends with the work, or when patience does. */
function patiently(work: Promise<unknown>): Promise<void> {
  return new Promise(resolve => {
    const timer = setTimeout(resolve, PATIENCE_MS);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(end, end);
  });
}

/** To be awaited before the first text. Where a file cannot be had, or until it comes, the system's font serves. */
export function loadFonts(source: FontSource): Promise<void> {
  const load = (file: FontFile) => {
    const loading = source.load(file.path, file.family);
    if (!loading) return file.arrive();
    const arrival = loading.then(family => {
      file.arrive(typeof family === 'string' ? family : undefined);
      arrivals.count++;
    });
    const wait: Promise<void> = patiently(arrival).then(() => void awaited.delete(wait));
    awaited.add(wait);
  };

  const read = async ({ folder, sheet }: TypefacePackage) => {
    try {
      return await source.readSheet(`${folder}/${sheet}`);
    } catch (fault) {
      reportFault(fault);
      return '';
    }
  };

  sheets = Promise.all([read(SIM_HEI), read(KAI_TI)]).then(([simHeiSheet, kaiTiSheet]) => {
    simHei = new Typeface(SIM_HEI, simHeiSheet, load);
    kaiTi = new Typeface(KAI_TI, kaiTiSheet, load, simHei);
    for (const char of FIRST) for (const typeface of [simHei, kaiTi]) typeface.font(char, false);
    arrivals.sheets = ++arrivals.count;
    glyphPages.clear();
  });
  return patiently(sheets).then(async () => void (await Promise.all(awaited)));
}
