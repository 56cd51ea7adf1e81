import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import type { RuneMainVO } from '#proto';

/** A row of the table "fuWen". */
export interface RuneRow {
  readonly id: number;
  readonly propsId: number;
  readonly type: number;
  readonly quality: number;
  readonly att: string;
  readonly lv: number;
}

export const RUNE_TYPES = [1, 2, 3, 4];

/** Each type owns two slots. */
export const slotsOf = (type: number): [number, number] => [2 * type - 1, 2 * type];
export const typeOfSlot = (slot: number): number => Math.ceil(slot / 2);

/** The runes and their slots. */
export class RuneConfig {
  static getInstance(): RuneConfig {
    return single(RuneConfig);
  }

  readonly grid = rowsBy<{ yinJicaoWei: number; unlockCond: number }>(ConfigManager.fuWenlattice, 'yinJicaoWei');
  readonly modeDic = rowsBy<RuneRow>(ConfigManager.fuWen, 'id');
  /** How many runes of a kind a synthesis takes. */
  readonly hechengNum = Number(baseRow(ConfigManager.fuWenBase, { fusionNum: 0 }, 'first').fusionNum);

  /** The slots that the player has unlocked. The module keeps them. */
  unlockGrid: readonly number[] = [];

  /** The diamonds that unlock a slot. */
  priceOf(slot: number): number {
    return Number(this.grid.get(slot)?.unlockCond ?? 0);
  }

  attributeOf({ Id }: RuneMainVO): AttributeEntry | undefined {
    return AttrUtil.getAttrVOs(this.modeDic.get(Id)?.att)?.[0];
  }

  /** An item of its own that stands for a record. Its tooltip finds the record in `para`. */
  itemOf({ Id, grid, num }: RuneMainVO): ItemVO | undefined {
    const row = this.modeDic.get(Id);
    const item = row && ItemConfig.getInstance().itemVO(Number(row.propsId));
    return item && Object.assign(item, { para: { Id, grid, num, level: row.lv } });
  }
}
