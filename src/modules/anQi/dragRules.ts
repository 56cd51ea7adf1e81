import { AnQiConfig } from '#data/growth/AnQiConfig';
import { type Entry, isSealed, weaponOf } from './weapons';

/** A grid of the bag or a fight slot, and what lies there. A closed grid has no entry. */
export interface Place {
  readonly type: number;
  readonly gridId: number;
  readonly entry: Entry | undefined;
}

/** The kind of weapon that merges with any quality. */
const WILD = 7;

const isWild = (entry: Entry) => weaponOf(entry)?.subType === WILD;
const isDeployed = (entry: Entry | undefined) => !!entry?.fsType;

function clashes(weapon: Entry, other: Entry | undefined): boolean {
  return !!other && !!weaponOf(other) && other.quality !== weapon.quality && !isWild(other) && !isWild(weapon);
}

/** Why a grid of the bag does not take a weapon: "" for one that is only dimmed, nothing for one that takes it. */
export function objectionOf({ type, entry }: Place, weapon: Entry): string | undefined {
  if (isDeployed(entry)) return '';
  if (type !== weapon.type) return '类型不符';
  return clashes(weapon, entry) ? '品质不符' : undefined;
}

export function takes(target: Place, weapon: Entry): boolean {
  if (target.type !== weapon.type || target.gridId === weapon.grid) return false;
  if (weapon.grid === AnQiConfig.FIGHT_GRID) return true;
  if (isSealed(target.type)) return false;
  return target.gridId === AnQiConfig.FIGHT_GRID || (!isDeployed(weapon) && objectionOf(target, weapon) === undefined);
}

/** Whether a drop that is taken has an effect: into the slot, and a merge. */
export function shines({ gridId, entry }: Place, weapon: Entry): boolean {
  if (gridId === AnQiConfig.FIGHT_GRID) return true;
  if (weapon.grid === AnQiConfig.FIGHT_GRID || !entry || !weaponOf(entry)) return false;
  return isWild(entry) || entry.quality === weapon.quality;
}
