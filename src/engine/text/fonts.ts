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
/** So long a font is waited for. Then the system's serves until it comes. */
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

/** Counts the files that came after their characters were asked for; `lastLate` is the last that replaced the system's font. */
export const arrivals = { count: 0, lastLate: 0 };

/** One for each file that is on its way. */
const awaited = new Set<Promise<void>>();

/** Whether characters wait for their files. */
export const fontsLoading = (): boolean => awaited.size > 0;

export function fontOf(char: string, { font, bold }: FontChoice): Font {
  return typefaceOf(font).font(char, bold);
}

/** Loads the files of a text that will be shown soon. `loadFonts` must have been called, but need not have ended. */
export async function preloadText(text: string, font: string): Promise<void> {
  await sheets;
  for (const char of text) typefaceOf(font).font(char, false);
  await Promise.all(awaited);
}

function wideAdvance(code: number): number {
  if ((code >= 0xff61 && code <= 0xffdc) || (code >= 0xffe8 && code <= 0xffee)) return 0.5;
  return code >= 0xfe00 && code <= 0xfe0f ? 0 : 1;
}

/** Width of a character in ems. Chinese ones all have one, so that text is measured before its file is there. */
export function advanceOf(char: string, { font, bold }: FontChoice): number {
  const code = char.charCodeAt(0);
  return code >= WIDE ? wideAdvance(code) : typefaceOf(font).advance(char, bold);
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

/** All texts are measured and drawn anew. */
function replaceSystemFont(): void {
  for (const typeface of [simHei, kaiTi]) typeface.forgetAdvances();
  arrivals.lastLate = ++arrivals.count;
  glyphPages.clear();
}

/** Ends with the work, or when patience does. Work that ends later has left texts in the system's font. */
function patiently(work: Promise<unknown>): Promise<void> {
  return new Promise(resolve => {
    const timer = setTimeout(() => {
      work.then(replaceSystemFont, () => {});
      resolve();
    }, PATIENCE_MS);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(end, end);
  });
}

/** To be awaited before the first text. Where a file cannot be had, or takes long, the system's font serves. */
export function loadFonts(source: FontSource): Promise<void> {
  const load = (file: FontFile) => {
    const loading = source.load(file.path, file.family);
    file.ready = !loading;
    if (!loading) return;
    const rename = (family: unknown) => {
      if (typeof family === 'string') file.family = family;
    };
    loading.then(rename, () => {});
    const arrival: Promise<void> = patiently(loading).then(() => {
      file.ready = true;
      arrivals.count++;
      awaited.delete(arrival);
    });
    awaited.add(arrival);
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
  });
  return patiently(sheets).then(async () => void (await Promise.all(awaited)));
}
