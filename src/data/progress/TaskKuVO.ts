import { type Cell, numberOf, textOf } from '#core/resources/rows';

/** A row of the table "taskKu". Columns may be missing. */
export type TaskKuRow = Partial<Record<keyof TaskKuVO, Cell>>;

/** Tasks that are done by fighting. */
const FIGHTS = [1, 8, 17];

/** A task of any kind, as the task library tells it. */
export class TaskKuVO {
  readonly id: number;
  readonly type: number;
  readonly ascription: number;
  readonly name: string;
  readonly text: string;
  /** The text link to its place. */
  readonly link: string;
  /** The tutorial guide that shows how it is done, 0 for none. */
  readonly guide: number;
  /** The talk that comes with it. */
  readonly npcText: string;
  /** For a main task its map. */
  readonly parameter1: number;
  /** For a fight the monsters, joined by ",". */
  readonly parameter2: string;
  readonly parameter3: number;
  readonly map: number;
  readonly postion: string;
  readonly trans: string;
  readonly transNpc: number;
  readonly fly: number;
  readonly showFly: number;
  readonly replace: number;
  readonly isDelivery: number;
  readonly obtain: string;
  isFirstGet = true;

  #monsters?: readonly number[];

  constructor(row: TaskKuRow) {
    this.id = numberOf(row.id);
    this.type = numberOf(row.type);
    this.ascription = numberOf(row.ascription);
    this.name = textOf(row.name);
    this.text = textOf(row.text);
    this.link = textOf(row.link);
    this.guide = numberOf(row.guide);
    this.npcText = textOf(row.npcText);
    this.parameter1 = numberOf(row.parameter1);
    this.parameter2 = textOf(row.parameter2);
    this.parameter3 = numberOf(row.parameter3);
    this.map = numberOf(row.map);
    this.postion = textOf(row.postion);
    this.trans = textOf(row.trans);
    this.transNpc = numberOf(row.transNpc);
    this.fly = numberOf(row.fly);
    this.showFly = numberOf(row.showFly);
    this.replace = numberOf(row.replace);
    this.isDelivery = numberOf(row.isDelivery);
    this.obtain = textOf(row.obtain);
  }

  get isAttack(): boolean {
    return FIGHTS.includes(this.type);
  }

  /** The monsters to fight. */
  get monsTempIds(): readonly number[] {
    this.#monsters ??= this.parameter2 ? this.parameter2.split(',').map(Number) : [];
    return this.#monsters;
  }
}
