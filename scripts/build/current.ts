/*
 * Runs the Vite build and sorts its chunks into the scripts of the client and those of the game,
 * each list in the order of its imports. It stops the release if an entry would run twice or the
 * client's part has taken in the skeleton reader.
 */
import type { RolldownOutput } from 'rolldown';
import { build } from 'vite';
import type { ScriptSet } from '#entry/boot/scripts';
import { chunksOf, splitChunks } from './chunks';

/** The modules for current browsers. */
export async function buildCurrent(): Promise<ScriptSet> {
  // Other builds write into dist/ at the same time, so emptying it here could delete their files.
  const { output } = (await build({ logLevel: 'warn', build: { emptyOutDir: false } })) as RolldownOutput;
  const chunks = chunksOf(output);
  const imported = new Set(chunks.flatMap(({ imports }) => imports));
  const twice = chunks.find(({ isEntry, fileName }) => isEntry && imported.has(fileName));
  if (twice) throw new Error(`${twice.fileName} is an entry and is imported: it would run twice`);
  const { client, game } = splitChunks(chunks, ({ imports }) => imports);
  if (client.some(({ moduleIds }) => moduleIds.some(id => id.includes('spine-core'))))
    throw new Error('The login page would wait for the reader of skeletons');
  return { isModule: true, client: client.map(one => one.fileName), game: game.map(one => one.fileName) };
}
