import type { LunDaoPkRoleVO } from '#proto';
import type { BracketStage } from './LunDaoConfig';

/** A place in the tree of a group of eight. */
export interface Slot {
  /** 0 to 3; in the last stands the winner. */
  readonly round: number;
  readonly key: number;
  /** The key of the slot to which a win leads. */
  readonly next?: number;
  readonly x: number;
  readonly y: number;
}

export const FINAL_STAGE = 3;
const WINNER = -1;
const LAST_ROUND = 3;
const GROUP_SIZE = 2 ** LAST_ROUND;

// biome-ignore format: a table
export const SLOTS: readonly Slot[] = ([
  [0, 1, 13, 5, 408], [0, 3, 13, 5, 604], [0, 6, 68, 5, 745], [0, 8, 68, 5, 940],
  [0, 5, 57, 572, 408], [0, 7, 57, 572, 604], [0, 2, 24, 572, 745], [0, 4, 24, 572, 940],
  [1, 13, 1357, 145, 524], [1, 57, 1357, 444, 524], [1, 68, 2468, 145, 868], [1, 24, 2468, 444, 868],
  [2, 1357, WINNER, 293, 540], [2, 2468, WINNER, 293, 832],
  [LAST_ROUND, WINNER, undefined, 293, 687],
] as const).map(([round, key, next, x, y]) => ({ round, key, next, x, y }));

const keysOf = ({ type1, type2, type3, type4 }: LunDaoPkRoleVO) => [type1, type2, type3, type4 === 1 ? WINNER : 0];

export const entrantOf = ({ round, key }: Slot, group: readonly LunDaoPkRoleVO[]) =>
  group.find(entrant => keysOf(entrant)[round] === key);

export const hasGoneOn = ({ round }: Slot, entrant: LunDaoPkRoleVO | undefined) =>
  !!entrant && !!keysOf(entrant)[round + 1];

/** What an empty slot reads: how many of the stage's players come so far. */
export function placeholderOf({ round }: Slot, fieldSize: number): string {
  const count = fieldSize / 2 ** round;
  return round === LAST_ROUND && count <= 1 ? '决赛' : `${count}`;
}

/** At the start of a stage each group has eight players. */
export const groupsIn = ({ roleNum }: BracketStage) => Math.ceil(roleNum / GROUP_SIZE);

export const stageLabel = ({ index, roleNum }: BracketStage) => (index === FINAL_STAGE ? '决赛' : `${roleNum}强`);
