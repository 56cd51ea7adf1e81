/*
 * Turns a config table into a list of distinct pictures with captions, and names the tables and
 * picture folders to choose from.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import type { TableRow } from '#core/resources/rows';

const CLOTH = 'res/atlas/hum/cloth/';

/** The tabs of the skin previewer. */
export const SKIN_TABS = [
  { label: '衣柜', table: 'clothSoul', folder: CLOTH },
  { label: '侠客', table: 'pet', folder: CLOTH },
  { label: '坐骑', table: 'mountSkin', folder: 'res/atlas/hum/horse/' },
  { label: '怪物', table: 'monster', folder: CLOTH },
  { label: 'eff', table: 'spineRes', folder: 'res/atlas/eff/' },
] as const;

export interface SkinEntry {
  readonly res: string;
  readonly caption: string;
}

/** The first row for each picture. Where men and women differ, each has an entry. */
export function skinEntries(table: string): SkinEntry[] {
  const entries = new Map<string, SkinEntry>();
  for (const row of ConfigManager.getJsonList<TableRow>(table)) {
    // The first filled column wins. "a|b" gives the entries a and b; a row with no picture splits
    // into one empty string, which the check on `res` drops.
    for (const res of `${row.res || row.resourceId || row.resId || ''}`.split('|')) {
      const caption = [res, row.skinId || row.uId || row.id, row.name].filter(Boolean).join('\n');
      if (res && !entries.has(res)) entries.set(res, { res, caption });
    }
  }
  // A Map keeps the order of insertion, so entries follow the table.
  return [...entries.values()];
}
