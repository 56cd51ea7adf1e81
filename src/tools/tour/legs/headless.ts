import { test } from 'vitest';
import { startHeadless } from '#engine/headless/headless';
import { playGame } from '#local/headless';
import { idleNames, Visit } from '../headless';
import { allStops, treatmentOf } from '../stops';
import { titleOf } from '../titleOf';

const IDLE_MS = 10_000;
/** The whole tour is long, so it is shared among test files that run side by side. A chosen few go in the first. */
const LEGS = 5;

const words = process.env.TOUR?.toLowerCase().split(/[\s,]+/);
export const isWanted = (title: string) => !words || words.some(word => title.toLowerCase().includes(word));

export const moduleFiles = import.meta.glob<Record<string, unknown>>('/src/modules/**/*Module.ts');

/** Plays the game once, to learn which windows it has and what runs without them. */
async function survey() {
  const ends: (() => unknown)[] = [];
  startHeadless();
  try {
    await playGame({ onEnd: end => ends.unshift(end) });
    const idle = await idleNames(IDLE_MS);
    return { idle, stops: allStops().map(stop => [titleOf(stop), stop] as const) };
  } finally {
    for (const end of ends) await end();
  }
}

/** Declares a test for each window of one leg, counted from 1. */
export async function walkLeg(leg: number): Promise<void> {
  if (words && leg > 1) return test.skip('the chosen windows are in the first leg');
  const { idle, stops } = await survey();
  const wanted = stops.filter(([title], index) => (words ? isWanted(title) : index % LEGS === leg - 1));
  if (!wanted.length)
    throw new Error(`No window goes by ${words}. There are:\n${stops.map(([title]) => title).join('\n')}`);
  test.each(wanted)('%s', async (_, stop) => {
    await playGame({ situations: treatmentOf(stop).situations });
    await new Visit(stop, idle).run();
  });
}
