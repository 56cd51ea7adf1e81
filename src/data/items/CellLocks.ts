import { ConfigManager } from '#core/resources/ConfigManager';
import { fieldsOf } from './ItemTexts';

/** What opens a cell of a container. */
export interface CellLockRow {
  /** The cell, counted from 1. */
  readonly gridId: number;
  /** The items that open it, as an item list. */
  readonly confidence?: string;
}

/** The closed cells of a container. */
export class CellLocks {
  readonly byCell = new Map<number, CellLockRow>();
  /** The items that open cells, each once. */
  readonly keyIds: number[] = [];

  constructor(table: string) {
    for (const row of ConfigManager.getJsonList<CellLockRow>(table)) {
      this.byCell.set(Number(row.gridId), row);
      const keyId = Number(row.confidence && fieldsOf(row.confidence)[0]);
      if (keyId && !this.keyIds.includes(keyId)) this.keyIds.push(keyId);
    }
  }
}
