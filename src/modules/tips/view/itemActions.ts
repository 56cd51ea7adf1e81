/*
 * Decides which single button a tooltip offers for an item, and what that button does. `actionOf`
 * takes the first entry of `ACTIONS` whose `fits` accepts the item, and the caller then runs `act`
 * with the same item. Opening a box also raises a global flag for a short time.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { BagData } from '#data/bag/BagData';
import { BagType } from '#data/bag/BagType';
import { isWorn } from '#data/bag/WornEquipment';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { BagEvent } from '#tables/BagEvent';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';

/** What the player can do with an item from its tooltip. */
export interface ItemAction {
  readonly label: string;
  /**
   * Has to be free of side effects, since looking for an action calls it on entry after entry.
   */
  fits(item: ItemVO): boolean;
  act(item: ItemVO): void;
}

/** Consumables that hold equipment, and treasure armour. */
const EQUIPMENT_BOX = 5;
/**
 * Compared with `type` only after `bigType` has proved to be a consumable.
 */
const ARMOUR_BOX = 7;
/** As long as this, equipment that arrives counts as taken from a box. */
const OPENING_MS = 300;

function endOpening(): void {
  GlobalFlags.useEquipBox = false;
}

/**
 * The flag goes up before any request is sent, so that equipment arriving in answer already finds
 * it set. The timer alone takes it down, also when the function check below ends the call early.
 */
function openBox(item: ItemVO): void {
  DispatchManager.dispatchEventN(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
  GlobalFlags.useEquipBox = true;
  TimerManager.setTimeout(endOpening, GlobalFlags, OPENING_MS, null, true);
  if (item.type === ARMOUR_BOX) {
    if (!FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_BAO_JIA)) return;
    DispatchManager.dispatchEventN(ModuleCommand.GET_BAO_JIA_EQUIP);
  }
  // Treasure armour gets here too, after its own event; for an equipment box this is the only
  // request.
  DispatchManager.dispatchEventN(BagEvent.BAG_ITEM_USE, item);
}

/**
 * The order counts, because the first match wins. The two entries cannot both fit as long as worn
 * equipment is not in the backpack.
 */
const ACTIONS: readonly ItemAction[] = [
  {
    label: '前往淬炼',
    fits: item =>
      item instanceof EquipVO &&
      isWorn(item) &&
      item.type === BagData.ROLE_EQUIP &&
      FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_EQUIP_QUENCH),
    act: () => openById(FunctionUIConst.UI_EQUIP_QUENCH),
  },
  {
    label: '使 用',
    fits: ({ fromType, bigType, type }) =>
      fromType === BagType.BACKPACK &&
      bigType === ItemConfig.CONSUMABLES &&
      (type === EQUIPMENT_BOX || type === ARMOUR_BOX),
    act: openBox,
  },
];

/** Items that lie nowhere, such as rewards, only tell about themselves. */
export function actionOf(item: ItemVO): ItemAction | undefined {
  // An id of 0 counts as none, so such an item gets no action whatever its type.
  return item.id ? ACTIONS.find(action => action.fits(item)) : undefined;
}
