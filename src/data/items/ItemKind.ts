import { ConfigManager } from '#core/resources/ConfigManager';
import type { TableRow } from '#core/resources/rows';
import type { ItemVO } from './ItemVO';

/** The items of one table. An item's template is made when it is first asked for, as most of them never are. */
export class ItemKind<Item extends ItemVO> {
  readonly #table: string;
  readonly #make: (row: TableRow) => Item;
  readonly #rows = new Map<number, TableRow>();
  readonly #templates = new Map<number, Item>();

  constructor(table: string, make: (row: TableRow) => Item) {
    this.#table = table;
    this.#make = make;
  }

  /** Reads the table row by row. Of several rows with one id the last one counts. */
  *read(): Generator<void> {
    for (const row of ConfigManager.eachRow<TableRow>(this.#table)) {
      this.#rows.set(Number(row.id), row);
      yield;
    }
  }

  get(tempId: number): Item | undefined {
    const row = this.#rows.get(tempId);
    let template = this.#templates.get(tempId);
    if (!row || template) return template;
    template = this.#make(row);
    this.#templates.set(tempId, template);
    return template;
  }

  /** All templates in the order of the table. */
  get all(): Item[] {
    return this.#pick(() => true);
  }

  /** Those of some types, without making the others. */
  ofType(...types: readonly number[]): Item[] {
    return this.#pick(row => types.includes(Number(row.type)));
  }

  #pick(isWanted: (row: TableRow) => boolean): Item[] {
    return [...this.#rows].filter(([, row]) => isWanted(row)).map(([id]) => this.get(id)!);
  }
}
