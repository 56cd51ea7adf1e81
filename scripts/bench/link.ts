// Measures how long the protocol holds up the frame in which its library arrives.
import { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import { StartUpSections } from '#core/net/StartUpSections';
import { protocolFile } from '#local/protocol';
import type { BenchRow } from './BenchRow';

const TURNS = 20;

export async function run(): Promise<BenchRow[]> {
  const file = protocolFile();
  const times = Array.from({ length: TURNS }, () => {
    const start = performance.now();
    // A new library for each turn, so that no turn finds sections compiled by an earlier one.
    const library = new ProtocolLibrary(file);
    for (const section of StartUpSections) library.compile(section);
    return performance.now() - start;
  });
  // The comparator matters, as a plain sort would compare the times as text. Of 20 sorted times,
  // index 10 is the upper of the two middle ones.
  const value = times.sort((a, b) => a - b)[TURNS / 2]!;
  return [{ name: 'link: open the protocol library, all in one frame', value, limit: 30, unit: 'ms' }];
}
