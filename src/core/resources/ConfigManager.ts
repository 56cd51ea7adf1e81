import { DebugAlert } from '#core/DebugAlert';
import { LanguageManager } from '#core/text/LanguageManager';
import { clock, loader, reportFault, reportMistake } from '#engine';
import { TableNames } from '#tables/TableNames';
import { SlicedReader } from './SlicedReader';
import { unscramble } from './scramble';
import { type ZipEntry, zipEntries } from './zipEntries';

/** A row that may still be the text of its line. */
type Line = string | object;

/** A text's lines, without the empty ones at its end. */
function linesOf(text: string): string[] {
  const lines = text.split('\r\n');
  while (lines.at(-1) === '') lines.pop();
  return lines;
}

/** The lines that hold rows. They may end in a line feed alone. */
function rowLines(text: string): string[] {
  const lines = linesOf(text);
  return (lines.length === 1 ? lines[0]!.split('\n') : lines).filter(line => line.trim());
}

/** Whether it reads as a number would be written. "007" and "1.0" do not: they stay as they are. */
const isNumber = (cell: unknown) => typeof cell === 'string' && /^-?\d/.test(cell) && `${Number(cell)}` === cell;

/** The row that a line holds. Numbers may stand in quotes, so that whoever reads it can compare and add them. */
export function rowOf<Row extends object>(line: string): Row {
  const row = JSON.parse(line);
  for (const name in row) if (isNumber(row[name])) row[name] = Number(row[name]);
  return row;
}

function parseRow<Row extends object>(line: string): Row | undefined {
  try {
    const row = rowOf<Row>(line);
    return row && typeof row === 'object' ? row : undefined;
  } catch {
    return undefined;
  }
}

/** The rows of some lines. What is no row is reported and left out. */
function* parseRows<Row extends object>(lines: Iterable<string>, name: string): Generator<Row> {
  for (const line of lines) {
    const row = parseRow<Row>(line);
    if (row) yield row;
    else reportFault(new Error(`The table ${name} holds a damaged row: ${line.slice(0, 100)}`));
  }
}

/** The lines of a text that comes in pieces, without the empty ones. */
function* linesFrom(pieces: Iterable<string>): Generator<string> {
  let rest = '';
  for (const piece of pieces) {
    const lines = (rest + piece).split('\n');
    rest = lines.pop()!;
    for (const line of lines) if (line.trim()) yield line;
  }
  if (rest.trim()) yield rest;
}

/** The game's tables. The library that holds them is opened once; a table is inflated and parsed when it is read. */
export class ConfigManager extends TableNames {
  /** The library's files by table name. */
  static readonly xmlData = new Map<string, ZipEntry>();
  /** What is kept of tables whose rows are read one by one. */
  static readonly map = new Map<string, Line[]>();

  static #reader = new SlicedReader();

  /** Opens the library that the loader holds. Without it every table reads as missing. */
  static parseJsonFile(url: string): void {
    const start = clock.steady();
    const bytes = loader.held(url, 'binary');
    if (!bytes) {
      console.warn(`no res of ${url}`);
      return;
    }
    ConfigManager.openLibrary(bytes);
    console.info(`${Math.round(clock.steady() - start)}parse lib over ${url}`);
  }

  /** What arrives may also be a page that says why there is no library. */
  static isLibrary(file: unknown): boolean {
    try {
      return zipEntries(file as Uint8Array).length > 0;
    } catch {
      return false;
    }
  }

  /** Whether a file is rows, one a line, up to its end. */
  static isRowList(file: unknown): boolean {
    const lines = rowLines(file as string);
    return [lines[0], lines.at(-1)].every(line => parseRow(line ?? ''));
  }

  /** Adds the tables of a library. Those that are here already stay. */
  static openLibrary(bytes: Uint8Array): void {
    for (const entry of zipEntries(bytes)) {
      if (!ConfigManager.xmlData.has(entry.name)) ConfigManager.xmlData.set(entry.name, entry);
    }
  }

  /** A text that the loader holds. */
  static getConfig(url: string): string | undefined {
    return loader.held(url, 'text');
  }

  /** All rows of a table, none when it is missing. They are parsed anew each time, so whoever reads them keeps them. */
  static getJsonList<Row extends object>(name: string): Row[] {
    ConfigManager.map.delete(name);
    return [...parseRows<Row>(rowLines(ConfigManager.#table(name)?.text() ?? ''), name)];
  }

  /** The same rows one after the other. The table is inflated on the way, so a reader may rest between them. */
  static eachRow<Row extends object>(name: string): Generator<Row> {
    return parseRows<Row>(linesFrom(ConfigManager.#table(name)?.pieces() ?? []), name);
  }

  /** One row of a table, by its place. Only that row is parsed, and it is kept. */
  static getJsonOne<Row extends object>(name: string, index: number): Row | undefined {
    const lines = ConfigManager.#linesOf(name);
    const line = lines?.[index];
    if (!lines || !line) return undefined;
    const row = typeof line === 'string' ? rowOf<Row>(line) : line;
    lines[index] = row;
    return row as Row;
  }

  static getJsonLen(name: string): number | undefined {
    return ConfigManager.#linesOf(name)?.length;
  }

  /** Parses some rows a frame and calls back when all are there. */
  static getJsonListDelay<Row extends object>(
    name: string,
    caller: object,
    callback: (rows: Row[]) => void,
    eachNum = 100,
  ): void {
    if (!ConfigManager.#table(name)) {
      DebugAlert.alert_message(LanguageManager.getMessage(3204) + name + LanguageManager.getMessage(3206));
      callback.call(caller, []);
      return;
    }
    ConfigManager.#reader.once(name, caller, callback);
    ConfigManager.#reader.read(name, () => ConfigManager.eachRow(name), eachNum);
  }

  /**
   * Files the lines of some tables by the number in a column, for rows that are parsed when they are needed. A table that
   * is missing or empty ends it. A number in quotes keeps them in its key.
   *
   * @param owners takes the name of each row's table
   * @param multi keeps all lines of a number, not only the last
   */
  static setJsonStrCache(
    names: readonly string[],
    key: string,
    cache?: Record<string, string>,
    owners?: Record<string, string>,
  ): void;
  static setJsonStrCache(
    names: readonly string[],
    key: string,
    cache: Record<string, string[]>,
    owners: Record<string, string> | undefined,
    multi: true,
  ): void;
  static setJsonStrCache(
    names: readonly string[],
    key: string,
    cache: Record<string, string | string[]> = {},
    owners: Record<string, string> = {},
    multi = false,
  ): void {
    const column = new RegExp(`"${key}":("?\\d+"?)`);
    for (const name of names) {
      const text = ConfigManager.#table(name)?.text();
      if (!text) return;
      for (const line of linesOf(text)) {
        const number = column.exec(line)?.[1];
        if (number === undefined) continue;
        owners[number] = name;
        if (multi) ((cache[number] ??= []) as string[]).push(line);
        else cache[number] = line;
      }
    }
  }

  static getClientLanguageList<Row extends object>(url: string): Row[] {
    return [...parseRows<Row>(rowLines(ConfigManager.getConfig(url) ?? ''), url)];
  }

  static remove(name: string): void {
    ConfigManager.xmlData.delete(name);
    ConfigManager.map.delete(name);
  }

  static getWQString(text: string): string {
    return unscramble(text);
  }

  /** Closes the library, for tests. */
  static reset(): void {
    ConfigManager.xmlData.clear();
    ConfigManager.map.clear();
    ConfigManager.#reader = new SlicedReader();
  }

  static #table(name: string): ZipEntry | undefined {
    const table = ConfigManager.xmlData.get(name);
    const isOpen = ConfigManager.xmlData.size > 0;
    if (isOpen && !table)
      reportMistake(`There is no table "${name}": add it to the tables of the feature in local/features.`);
    return table;
  }

  /** A table's lines for reads of single rows. These take lines that end in CR LF only. */
  static #linesOf(name: string): Line[] | undefined {
    const held = ConfigManager.map.get(name);
    const text = held ? undefined : ConfigManager.#table(name)?.text();
    if (held || !text) return held;
    const lines = linesOf(text);
    ConfigManager.map.set(name, lines);
    return lines;
  }
}
