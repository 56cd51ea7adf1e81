// Scripts for hosts without modules.
import { minify, transform } from '@swc/core';
import { build, type OutputChunk } from 'rolldown';
import { chunksOf, splitChunks } from './chunks';

const DEFINED = { 'import.meta.env': '{}', 'import.meta.url': 'location.href' };

/** Links the chunks of both scripts: each runs when it is first asked for. */
const LINKER = `
  var chunks = (globalThis.ashveldeChunks = globalThis.ashveldeChunks || {});
  function link(path) {
    var chunk = chunks[path];
    if (!chunk.exports) chunk.run(link, (chunk.exports = {}), chunk);
    return chunk.exports;
  }
`;

function joined(chunks: readonly OutputChunk[]): string {
  const pathOf = ({ fileName }: OutputChunk) => JSON.stringify(`./${fileName}`);
  const kept = chunks.map(
    chunk => `chunks[${pathOf(chunk)}] = { run: function (require, exports, module) {\n${chunk.code}\n} };`,
  );
  return [LINKER, ...kept, `link(${pathOf(chunks.at(-1)!)});`].join('\n');
}

/** A file with all that it imports. */
export async function oneScript(input: string, define: Record<string, string> = {}): Promise<string> {
  const output = { format: 'iife' } as const;
  return (await build({ input, output, transform: { define: { ...DEFINED, ...define } }, write: false })).output[0]
    .code;
}

/** A client, and the game that runs on its engine, as one script each. */
export async function clientAndGame(entry: string): Promise<Record<'client' | 'game', string>> {
  const { output } = await build({
    input: { client: entry, game: 'src/game/index.ts' },
    output: { format: 'cjs', dynamicImportInCjs: false, strict: true },
    platform: 'browser',
    preserveEntrySignatures: 'strict',
    transform: { define: DEFINED },
    write: false,
  });
  const { client, game } = splitChunks(chunksOf(output), chunk => [...chunk.imports, ...chunk.dynamicImports]);
  return { client: joined(client), game: joined(game) };
}

/** Translates a script into an older language, and makes it small. It leaves no names in the global scope. */
export async function lower(code: string, target: 'es5' | 'es2020'): Promise<string> {
  const lowered = await transform(code, { swcrc: false, isModule: false, jsc: { target } });
  // Safari 10 refuses a parameter that is called as its function is, so functions lose the names that nobody uses.
  const compress = { defaults: false, unused: true };
  const options = { ecma: 5, compress, mangle: true, module: false } as const;
  return (await minify(`(function () {\n${lowered.code}\n})();`, options)).code;
}
