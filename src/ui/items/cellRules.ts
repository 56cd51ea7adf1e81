import { BagData } from '#data/bag/BagData';
import { BagType } from '#data/bag/BagType';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { PetModeVO } from '#data/roles/PetModeVO';

/** Consumables of these types let the player look or choose before he uses them. */
const WITH_PANEL = [3, 11];
/** The `zeroState` with which nothing left shows. */
const DARK_WHEN_EMPTY = 1;

/** A click opens a panel instead of the tooltip. */
export function opensPanel(item: ItemVO | undefined): boolean {
  return item?.bigType === ItemConfig.GIFT || (item instanceof ConsumablesVO && WITH_PANEL.includes(item.type));
}

/** Nothing is left of the item. */
export function isSoldOut({ zeroState, num }: ItemGridVO): boolean {
  return zeroState === DARK_WHEN_EMPTY && num <= 0;
}

/** The item is the player's for good, or a hero that he has locked. */
export function isBound({ bind, itemVO: item }: ItemGridVO): boolean {
  return bind || !!item?.bind || (item instanceof PetModeVO && !!item.infoVO?.lock);
}

/** The player holds what opens the next cell of the bag. */
function canUnlock({ isFirstLock, fromType, itemVO }: ItemGridVO): boolean {
  if (itemVO || !isFirstLock || fromType !== BagType.BACKPACK) return false;
  const next = ItemConfig.getInstance().getBagLockInfo(BagData.getInstance()._bagTotalGrid + 1);
  return ItemConfig.propEnough(next?.confidence);
}

/** A red point asks the player to look at the cell. */
export function isLit(record: ItemGridVO): boolean {
  const { redDot, fromType, itemVO: item } = record;
  return redDot || canUnlock(record) || (!!item?.redDot && fromType === BagType.BACKPACK && item.canUseNum !== 0);
}
