import type { AttributeVO } from '#proto';
import type { GameServer } from './GameServer';

/** What the server reads of an item's row. */
export interface ItemRow {
  readonly id: number;
  readonly name: string;
  readonly type: number;
  readonly price?: number;
  readonly parameter?: string;
  /** 1 for a gift bag that gives only one of the things in it. */
  readonly random?: number;
  /** What opening a gift bag costs. */
  readonly money?: number;
  readonly moneyNumber?: number;
  /** Above 0 it expires after some hours, which stand in `time`. */
  readonly mode?: number;
  readonly time?: string;

  // Equipment.
  readonly quality: number;
  readonly subType?: number;
  readonly occupation?: number;
  readonly power?: number;
  readonly suit?: number;
  readonly attrs?: string;
  readonly combatAttrs?: string;
  readonly combatResAttrs?: string;
}

export type ItemTable = 'consumables' | 'equip' | 'functionalItem' | 'gift' | 'virtualItem';

export const ITEM_TABLES: readonly ItemTable[] = ['equip', 'consumables', 'functionalItem', 'gift', 'virtualItem'];

/** An item's row, and the table that it stands in. */
export function itemRow(server: GameServer, id: number): ItemRow & { readonly table: ItemTable } {
  for (const table of ITEM_TABLES) {
    const row = server.rows<ItemRow>(table).find(one => one.id === id);
    if (row) return { ...row, table };
  }
  throw new Error(`No table has an item ${id}`);
}

/** The stacks of an item list: "template,count|template,count". */
export function stacksOf(text = ''): { templateId: number; count: number }[] {
  return text
    .split('|')
    .filter(Boolean)
    .map(part => part.split(',').map(Number))
    .map(([templateId, count]) => ({ templateId: templateId!, count: count || 1 }));
}

/** The attributes of a list such as "gongJi,60|hpMax,600". */
export function attributesOf(text = ''): AttributeVO[] {
  return text
    .split('|')
    .filter(Boolean)
    .map(part => part.split(','))
    .map(([key, value]) => ({ key: key!, value: value! }));
}
