import type { EquipVO } from '#data/items/EquipVO';
import { SettingManager } from '#data/SettingManager';

/** Where each setting stands in the stored list. */
export const ForgeSetting = {
  autoForget: 0,
  quality: 1,
  powerUpStop: 2,
  and: 3,
  asksSuit: 6,
  suit: 7,
  quick: 8,
  several: 9,
  count: 10,
} as const;

export const ANY_SUIT = '0';

export function changeForgeSetting(index: number, value: number | string): void {
  SettingManager.getInst().updateSet('baoJia', 'base', index, value);
}

/** Effects and pauses are short. */
export const isQuick = () => SettingManager.actQuickBJ && SettingManager.autoActiveBJ;

/** How long things take that fly in the window. */
export const flightMs = () => (isQuick() ? 200 : 800);

/** Whether automatic forging keeps a piece for the player to look at. */
export function reachSetCondition(piece: EquipVO, worn: EquipVO | undefined): boolean {
  const { qualityBJ, powerUpStopBJ, gouAttr1BJ, andBJ, attr1propBJ } = SettingManager;
  if (piece.quality < qualityBJ) return false;
  if (!worn || (!powerUpStopBJ && !gouAttr1BJ)) return true;
  const isStronger = piece.power > worn.power;
  const hasSuit = gouAttr1BJ && (attr1propBJ === ANY_SUIT || piece.suit === Number(attr1propBJ));
  return andBJ ? isStronger && hasSuit : (powerUpStopBJ && isStronger) || hasSuit;
}
