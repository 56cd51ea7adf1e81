import { DOMAdapter } from 'pixi.js';

/** What a character is drawn with. */
export interface Font {
  /** False while its file is on its way. Until then the system's font stands in. */
  readonly ready: boolean;
  /** As a canvas wants it. */
  css(size: number): string;
  /** Calls once, when the file has come. */
  whenReady(call: () => void): void;
}

/** The system's own font draws what no file holds. */
const SYSTEM: readonly Font[] = ['', 'bold '].map(weight => ({
  ready: true,
  css: size => `${weight}${size}px sans-serif`,
  whenReady() {},
}));

const TEST_SIDE = 24;
/** Some browsers change the pixels that a page reads by a little. */
const BLACK = 50;
/** Some of the characters between them are emoji. */
const FIRST_SYMBOL = '\u2100';
const LAST_SYMBOL = '\u2bff';
let systemIsChinese: boolean | undefined;

/** The pixels of a character in black. */
function pictureOf(char: string, font: Font): Uint8ClampedArray {
  const pen = DOMAdapter.get()
    .createCanvas(TEST_SIDE, TEST_SIDE)
    .getContext('2d') as unknown as CanvasRenderingContext2D;
  pen.font = font.css(TEST_SIDE);
  pen.fillText(char, 0, TEST_SIDE);
  return pen.getImageData(0, 0, TEST_SIDE, TEST_SIDE).data;
}

/** Whether the system's font has Chinese characters. Those that a font lacks all show as the same box. */
export function systemHasChinese(): boolean {
  const picture = (char: string) => pictureOf(char, SYSTEM[0]!).join();
  systemIsChinese ??= picture('永') !== picture('国');
  return systemIsChinese;
}

const painted = new Map<string, boolean>();

/** Whether a character has colours of its own, as emoji do on most systems. */
export function isPainted(char: string, font: Font): boolean {
  if (char.length === 1 && !(char >= FIRST_SYMBOL && char <= LAST_SYMBOL)) return false;
  const key = font.css(TEST_SIDE) + char;
  let known = painted.get(key);
  if (known === undefined) {
    known = pictureOf(char, font).some((value, i) => i % 4 < 3 && value > BLACK);
    painted.set(key, known);
  }
  return known;
}

/** One file of a typeface. It is a family of its own. */
export class FontFile implements Font {
  ready = false;
  asked = false;
  family: string;
  readonly #standIn: Font;
  readonly #calls: (() => void)[] = [];

  constructor(
    readonly path: string,
    standIn: Font,
  ) {
    this.family = path.replace(/^.*\/|\.\w+$/g, '');
    this.#standIn = standIn;
  }

  css(size: number): string {
    return this.ready ? `${size}px "${this.family}", sans-serif` : this.#standIn.css(size);
  }

  whenReady(call: () => void): void {
    this.#calls.push(call);
  }

  /** The host knows the file now, and may have given it another name. */
  arrive(family = this.family): void {
    this.family = family;
    this.ready = true;
    for (const call of this.#calls.splice(0)) call();
  }
}

/** A package that holds a typeface. */
export interface TypefacePackage {
  readonly folder: string;
  /** The style sheet of the regular weight. The bold one has the same ranges. */
  readonly sheet: string;
  /** What tells the files of the two weights apart. */
  readonly weights: readonly [string, string];
}

const CODES = 0x20000;
const MEASURED_SIZE = 100;
const FILE_AND_RANGES = /url\(['"]?\.\/([^'")]+\.woff2)['"]?\)[^}]*?unicode-range:\s*([^;}]*)/g;
const RANGE = /U\+(\w+)(?:-(\w+))?/gi;

let measuring: CanvasRenderingContext2D | undefined;

/** A canvas context for measuring only. */
export function measuringContext(): CanvasRenderingContext2D {
  measuring ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as unknown as CanvasRenderingContext2D;
  return measuring;
}

/** A typeface that is cut into some hundred files by character. Its style sheet tells which holds what. */
export class Typeface {
  readonly #places = new Uint8Array(CODES);
  readonly #files: readonly (readonly FontFile[])[];
  readonly #advances = [new Map<string, number>(), new Map<string, number>()];
  readonly #load: (file: FontFile) => void;
  readonly #spare: Typeface | undefined;

  /** Characters that it lacks are taken from the spare one. */
  constructor({ folder, weights }: TypefacePackage, sheet: string, load: (file: FontFile) => void, spare?: Typeface) {
    this.#load = load;
    this.#spare = spare;
    const paths = [''];
    for (const [, path, ranges] of sheet.matchAll(FILE_AND_RANGES)) {
      const place = paths.push(`${folder}/${path}`) - 1;
      for (let range = RANGE.exec(ranges!); range; range = RANGE.exec(ranges!)) {
        const last = Number.parseInt(range[2] ?? range[1]!, 16);
        for (let code = Number.parseInt(range[1]!, 16); code <= last; code++) this.#places[code] = place;
      }
    }
    this.#files = weights.map((weight, bold) =>
      paths.map(path => new FontFile(path.replace(weights[0], weight), SYSTEM[bold]!)),
    );
  }

  /** What draws a character. Asking for it loads its file. */
  font(char: string, bold: boolean): Font {
    const place = this.#places[char.codePointAt(0)!];
    if (!place) return this.#spare?.font(char, bold) ?? SYSTEM[+bold]!;
    const file = this.#files[+bold]![place]!;
    if (!file.asked) {
      file.asked = true;
      this.#load(file);
    }
    return file;
  }

  /** Width of a character in ems; that of the system's font while its file is on its way. */
  advance(char: string, bold: boolean): number {
    const advances = this.#advances[+bold]!;
    const known = advances.get(char);
    if (known !== undefined) return known;
    const font = this.font(char, bold);
    const context = measuringContext();
    context.font = font.css(MEASURED_SIZE);
    const advance = context.measureText(char).width / MEASURED_SIZE;
    if (font.ready) advances.set(char, advance);
    return advance;
  }

  /** The families that are there. */
  families(): string[] {
    return this.#files.flatMap(files => files.filter(file => file.ready).map(file => file.family));
  }
}
