/*
 * Compares each list of states with the one before it. Present states are announced at once, lost
 * ones gathered for a timer, so a state that returns before it fires is not reported as lost.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { BuffConfig } from '#data/skills/BuffConfig';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { LiveThing } from '#world/things/LiveThing';

/** The states in which a fight's turn leaves an actor, and their pictures. */
export interface StateList {
  readonly stateType?: readonly number[];
  iconId?: readonly number[];
}

const GATHER_MS = 20;

/** Tells which states an actor is in, and a moment later which it has lost. */
export class StateReport {
  #present: readonly number[] = [];
  readonly #lost = new Set<number>();

  constructor(private readonly actor: LiveThing) {}

  take(states: StateList): void {
    const types = [...(states.stateType ?? [])];
    // All former states count as lost until the new list takes them out again: after 1 and 2, a
    // list of 2 and 3 leaves only 1.
    for (const type of this.#present) this.#lost.add(type);
    for (const type of types) this.#lost.delete(type);
    this.#present = types;
    TimerManager.setTimeout(this.#tellLost, this, GATHER_MS);
    if (!types.length) return;
    // A state without a numeric, non-zero resId adds no icon, as flatMap drops the empty array.
    const icons = types.flatMap(type => Number(BuffConfig.getInstance().getStateById(type)?.resId) || []);
    states.iconId = [...(states.iconId ?? []), ...icons];
    DispatchManager.dispatchEventN(ModuleCommand.ADD_TYPE_STATE_BUFF, this.actor, types);
  }

  /**
   * Drops everything without telling of any loss.
   */
  forget(): void {
    this.#present = [];
    this.#lost.clear();
    TimerManager.clearTimeout(this.#tellLost, this);
  }

  #tellLost(): void {
    const lost = [...this.#lost];
    this.#lost.clear();
    if (lost.length) DispatchManager.dispatchEventN(ModuleCommand.REMOVE_TYPE_STATE_BUFF, this.actor, lost);
  }
}
