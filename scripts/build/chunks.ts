import type { OutputAsset, OutputChunk } from 'rolldown';

export const chunksOf = (files: readonly (OutputChunk | OutputAsset)[]) => files.filter(file => file.type === 'chunk');

/** The files of the entries "client" and "game", each behind those that it needs. What both need goes with the client. */
export function splitChunks(
  chunks: readonly OutputChunk[],
  needs: (chunk: OutputChunk) => readonly string[],
): Record<'client' | 'game', OutputChunk[]> {
  const taken = new Set<OutputChunk>();
  const take = (chunk: OutputChunk | undefined): OutputChunk[] => {
    if (!chunk || taken.has(chunk)) return [];
    taken.add(chunk);
    return [...needs(chunk).flatMap(file => take(chunks.find(({ fileName }) => fileName === file))), chunk];
  };
  const entry = (name: string) => chunks.find(chunk => chunk.isEntry && chunk.name === name);
  return { client: take(entry('client')), game: take(entry('game')) };
}
