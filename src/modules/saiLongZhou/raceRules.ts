import type { DragonBoatRacingPackVO, DragonBoatRacingVO } from '#proto';
import { PackType } from '#ui/rewards/DailyPackRow';

export const StageState = { AHEAD: 0, CLAIMED: 1, CLAIMABLE: 2 } as const;

const ORDINARY_BOXES = 4;
const ALL_BOXES = 6;

export const isBig = ({ bigRew }: DragonBoatRacingVO) => bigRew === 1;
const isOpen = ({ state }: DragonBoatRacingVO) => state !== StageState.CLAIMED;

/**
 * The stages that the boxes show, the lowest first: four on the way to the next big reward, that one, and the final one.
 * The stages stand in their order.
 */
export function stagesOnShow(stages: readonly DragonBoatRacingVO[]): DragonBoatRacingVO[] {
  const bigs = stages.filter(isBig);
  const final = bigs.at(-1);
  if (!final) return stages.slice(-ALL_BOXES);
  const next = bigs.find(isOpen) ?? final;
  const before = stages.filter(stage => !isBig(stage) && stage.id < next.id);
  const open = before.filter(isOpen).slice(0, ORDINARY_BOXES);
  const others = before.filter(stage => !open.includes(stage));
  const filling = others.slice(Math.max(others.length - (ORDINARY_BOXES - open.length), 0));
  return [...filling, ...open, next, final];
}

export const isUsedUp = ({ quota, num }: DragonBoatRacingPackVO) => quota <= num;

function rankOf(pack: DragonBoatRacingPackVO): number {
  if (isUsedUp(pack)) return 3;
  if (pack.type === PackType.FREE) return 0;
  return pack.type === PackType.DIAMONDS ? 1 : 2;
}

/** A new list: free, for diamonds, for money, used up; each by id. */
export const packsInOrder = (packs: readonly DragonBoatRacingPackVO[]) =>
  [...packs].sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
