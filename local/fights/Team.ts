import type { ProtocolLibrary } from '#core/net/ProtocolLibrary';
import type { Part, TurnbaseRoleVO } from '#proto';
import { Combatant } from './Combatant';
import type { Fighter } from './fighters';

/** Who fights on one side: one, or waves that enter as the last has fallen. A wave is one, or up to five at once. */
export type Side = Fighter | readonly (Fighter | readonly Fighter[])[];

/** Where those of a wave stand. */
const PLACES = [5, 1, 7, 3, 9];

/** One side in the course of a battle. */
export class Team {
  readonly all: readonly Combatant[];
  /** The records of those who have entered. */
  readonly entries: Part<TurnbaseRoleVO>[] = [];
  readonly #waiting: Combatant[][];
  #wave: readonly Combatant[] = [];

  constructor(
    side: Side,
    private readonly protocol: ProtocolLibrary,
  ) {
    const waves = 'id' in side ? [side] : side;
    this.#waiting = waves.map(wave => [wave].flat().map(fighter => new Combatant(fighter)));
    this.all = this.#waiting.flat();
  }

  get standing(): Combatant[] {
    return this.#wave.filter(({ hp }) => hp > 0);
  }

  get hp(): number {
    return this.all.reduce((sum, { hp }) => sum + hp, 0);
  }

  /** Lets the next wave enter, if the last has fallen. */
  reinforce(round: number): void {
    if (this.standing.length) return;
    this.#wave = this.#waiting.shift() ?? [];
    this.entries.push(
      ...this.#wave.map((one, index) => one.entry(this.protocol, round, PLACES[index % PLACES.length]!)),
    );
  }
}
