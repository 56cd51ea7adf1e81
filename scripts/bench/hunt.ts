// Plays a crowded moment of the hunt in a real browser.
import type { BenchRow } from './BenchRow';
import type { Measured } from './huntPage';
import { measureInGame } from './measureInGame';

const FRAME_MS = 16.7;

export async function run(): Promise<BenchRow[]> {
  const { crowded, firstShot } = await measureInGame<Measured>('huntPage.ts', []);
  // The crowded frame gets a quarter of a frame, 16.7 / 4 = 4.175 ms, because it is a lasting
  // load. The first shot is a single event and may take a whole one.
  return [
    {
      name: 'hunt: a frame with 12 prey, 4 arrows, 3 hits and 3 lights',
      value: crowded,
      limit: FRAME_MS / 4,
      unit: 'ms',
    },
    { name: 'hunt: the first shot at a new kind of prey', value: firstShot, limit: FRAME_MS, unit: 'ms' },
  ];
}
