import { ConfigManager } from '#core/resources/ConfigManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import type { BackpackVO, EquipGrid } from '#proto';

const SETTLED_MS = 300;

/** Opens some item tables and reads them: for tests. */
export function readItems(tables: Readonly<Record<string, readonly object[]>>): void {
  ConfigManager.openLibrary(library(tables));
  ItemConfig.getInstance().init();
  passTime(SETTLED_MS);
}

/** A grid as the server tells it. */
export function grid(fields: Partial<BackpackVO>): BackpackVO {
  const plain = { id: 0, gridId: 1, tempId: 0, num: 1, remainTime: 0, isBind: 0, isNew: false, status: 0 };
  return { ...plain, args: '', canUseNum: -1, ...fields };
}

/** A piece as the server tells it. */
export function piece(fields: Partial<EquipGrid>): EquipGrid {
  const plain = { equipType: 1, equipId: 0, equipTemplateId: 0, isBind: 0, power: '', grid: 0, level: 0 };
  return { ...plain, baseAttrs: [], suitId: 0, ...fields };
}
