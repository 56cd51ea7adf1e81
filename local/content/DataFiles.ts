import type { Feature } from '../Feature';
import { protocolFile } from '../protocol';
import { languageFile, languageRows } from './language';
import { library } from './library';

type Bytes = Uint8Array | string;

/** Rows by the name of their table. */
export type Tables = Readonly<Record<string, readonly object[]>>;

function merged<Value>(parts: readonly (Record<string, Value> | undefined)[], join: (a: Value, b: Value) => Value) {
  const all: Record<string, Value> = {};
  for (const part of parts) {
    for (const [name, value] of Object.entries(part ?? {})) all[name] = name in all ? join(all[name]!, value) : value;
  }
  return all;
}

/** The data of the content server, each file made from all features' samples when it is first asked for. */
export class DataFiles {
  readonly #makers: Record<string, () => Bytes>;
  readonly #made = new Map<string, Uint8Array>();

  constructor(features: readonly Feature[], reshape = (all: Tables) => all) {
    const texts = merged(
      features.map(feature => feature.texts),
      (_, later) => later,
    );
    const tables = merged(
      features.map(feature => feature.tables),
      (rows, more) => [...rows, ...more],
    );
    this.#makers = {
      'res/config/language.xml': () => languageFile(texts),
      'res/xmllib/xmllib.lib': () => library(reshape({ Languages: languageRows(texts), ...tables })),
      ...Object.assign({}, ...features.map(feature => feature.files)),
    };
  }

  find(path: string): Uint8Array | undefined {
    // The schema is read anew each time, so that a changed one is served at once.
    if (path === 'proto/proto.xml') return Buffer.from(protocolFile());
    if (!this.#made.has(path) && Object.hasOwn(this.#makers, path)) {
      this.#made.set(path, Buffer.from(this.#makers[path]!() as string));
    }
    return this.#made.get(path);
  }
}
