import { type Cell, numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';

/** What the next level of a skill costs: a row of the table "skillUpgrade". */
export class SkillUpgradeVO {
  readonly id: number;
  /** The level from which it leads on; 0 is the cost of learning. */
  readonly skillLv: number;
  /** The proficiency that it needs. */
  readonly needExp: number;
  /** An item list. */
  readonly prop: string;
  readonly money: Cell;
  /** The second number is the role's level that it needs. */
  readonly playerLrv: string;
  readonly nextEff: string;

  constructor(row: TableRow) {
    this.id = numberOf(row.skillId);
    this.skillLv = numberOf(row.level);
    this.needExp = numberOf(row.skilledMax);
    this.prop = textOf(row.upProp);
    this.money = row.money;
    this.playerLrv = textOf(row.playerLrv);
    this.nextEff = textOf(row.text);
  }

  get roleLevel(): number {
    return numbersOf(this.playerLrv)[1] ?? 0;
  }
}
