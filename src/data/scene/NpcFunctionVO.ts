import { numberOf, type TableRow, textOf } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';

/** Something that an NPC offers: a row of the table "npcFunction". */
export class NpcFunctionVO {
  readonly id: number;
  readonly desc: string;
  readonly type: number;
  readonly args: readonly string[];
  readonly costNum: number;
  readonly bossAlive: number;
  readonly preEnter: number;
  /** What the first time costs, and what later ones. */
  readonly fstCost: ItemVO[] | undefined;
  readonly sndCost: ItemVO[] | undefined;
  /** Whatever its user wants to remember with it. */
  param: unknown;

  constructor(row: TableRow) {
    this.id = numberOf(row.id);
    this.desc = textOf(row.desc);
    this.type = numberOf(row.type);
    this.args = textOf(row.args).split('|');
    this.costNum = numberOf(row.costNum);
    this.bossAlive = numberOf(row.bossAlive);
    this.preEnter = numberOf(row.preEnter);
    this.fstCost = ItemConfig.getInstance().getItemVoList(textOf(row.fstCost));
    this.sndCost = ItemConfig.getInstance().getItemVoList(textOf(row.sndCost));
  }

  /** A copy that costs nothing. */
  clone(): NpcFunctionVO {
    return Object.assign(new NpcFunctionVO({}), this, { fstCost: undefined, sndCost: undefined });
  }
}
