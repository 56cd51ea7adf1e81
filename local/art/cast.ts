import { beastActor } from './beasts/beastActor';
import { type Beast, SPECIES, type Species } from './beasts/species';
import { byLot, seedOf } from './brushes';
import { type Actor, enlarged } from './figure';
import { type Vessel, vesselActor } from './floats';
import { type Person, personOf } from './people/Person';
import { personActor } from './people/personActor';

/** What a feature says of a body: a person, or a beast of some species, with whatever sets it apart. */
export type Body = (Partial<Person> & { woman: boolean }) | (Partial<Beast> & { species: Species });

/** Who an appearance number stands for. Unless a feature says otherwise, 1… is a man, 2… a woman, any other a beast. */
export function castOf(id: string, body?: Body): Person | Beast {
  const seed = seedOf(id);
  const species = byLot(Object.keys(SPECIES) as Species[], seed);
  const look = body ?? (/^[12]/.test(id) ? { woman: id.startsWith('2') } : { species });
  return 'species' in look ? { ...SPECIES[look.species], ...look } : personOf(seed, look);
}

export function bodyActor(id: string, body?: Body): Actor {
  const cast = castOf(id, body);
  return 'woman' in cast ? personActor(cast) : beastActor(cast);
}

/** All seat their rider at the same height. */
const MOUNTS: readonly (Beast | Vessel)[] = [
  'cloud',
  SPECIES.horse,
  { ...SPECIES.firebird, hide: 'jade', accent: 'frost', build: [78, 40, 116] },
  SPECIES.qilin,
  'gourd',
  { ...SPECIES.tiger, hide: 'silver', build: [96, 54, 100] },
  'sword',
  { ...SPECIES.lion, build: [92, 54, 100] },
];

/** A mount for each number; from 1001 on a horse, a phoenix, a qilin, a gourd, a tiger, a sword, a lion, a cloud. */
export function mountActor(id: string): Actor {
  const mount = byLot(MOUNTS, Number(id) || seedOf(id));
  return enlarged(typeof mount === 'string' ? vesselActor(mount) : beastActor(mount, true), 1.25);
}
