import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import type { BodhiMain_C } from '#proto';

export const LevelState = { LOCKED: 0, PASSED: 1, CURRENT: 2, READY: 3 } as const;

/** A level: a row of the table "puTiLingJiang". */
export interface BodhiLevel {
  readonly id: number;
  readonly level: number;
  /** How many dig items must have been used. */
  readonly condParm: number;
  /** The extra cultivation in hundredths of a percent, and how often a day it is gained. */
  readonly exp: number;
  readonly num: number;
  /** A `LevelState`. */
  statue: number;
}

function stateOf({ id, condParm }: BodhiLevel, { isBuy, max, num }: BodhiMain_C): number {
  if (!isBuy) return LevelState.LOCKED;
  if (id <= max) return id < max ? LevelState.PASSED : LevelState.CURRENT;
  return id === max + 1 && num >= condParm ? LevelState.READY : LevelState.LOCKED;
}

/** The levels of the bodhi privilege, and how far the player has come. */
export class BodhiSlurryConfig {
  static getInstance(): BodhiSlurryConfig {
    return single(BodhiSlurryConfig);
  }

  mainMesg: BodhiMain_C | undefined;
  #levels: readonly BodhiLevel[] | undefined;

  getModes(): readonly BodhiLevel[] {
    return (this.#levels ??= ConfigManager.getJsonList<BodhiLevel>('puTiLingJiang'));
  }

  /** Keeps what the server has said, and works out the state of each level. */
  take(privilege: BodhiMain_C): void {
    this.mainMesg = privilege;
    for (const level of this.getModes()) level.statue = stateOf(level, privilege);
  }
}
