import { strToU8, zipSync } from 'fflate';

/** One row a line, as the game's tables are written. */
export function jsonLines(rows: readonly object[]): string {
  return rows.map(row => `${JSON.stringify(row)}\r\n`).join('');
}

/** The configuration library: an archive with a file for each table, named as the table. */
export function library(tables: Readonly<Record<string, readonly object[]>>): Uint8Array<ArrayBuffer> {
  const files = Object.entries(tables).map(([name, rows]) => [name, strToU8(jsonLines(rows))]);
  return zipSync(Object.fromEntries(files));
}
