import { type Beast, beastOf } from './beasts';
import { seedOf } from './brushes';
import { type Person, personOf } from './people';

/** Who an appearance number stands for: 1… is a man, 2… a woman, every other a beast. */
export function castOf(id: string): { person: Person } | { beast: Beast } {
  const seed = seedOf(id);
  if (id.startsWith('1')) return { person: personOf(seed, false) };
  if (id.startsWith('2')) return { person: personOf(seed, true) };
  return { beast: beastOf(seed) };
}
