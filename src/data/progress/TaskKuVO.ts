/** A row of the table "taskKu". Columns may be missing. */
export type TaskKuRow = Partial<Record<keyof TaskKuVO, string | number>>;

const text = (cell: string | number | undefined) => `${cell ?? ''}`;
const number = (cell: string | number | undefined) => Number(cell) || 0;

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
    this.id = number(row.id);
    this.type = number(row.type);
    this.ascription = number(row.ascription);
    this.name = text(row.name);
    this.text = text(row.text);
    this.link = text(row.link);
    this.guide = number(row.guide);
    this.npcText = text(row.npcText);
    this.parameter1 = number(row.parameter1);
    this.parameter2 = text(row.parameter2);
    this.parameter3 = number(row.parameter3);
    this.map = number(row.map);
    this.postion = text(row.postion);
    this.trans = text(row.trans);
    this.transNpc = number(row.transNpc);
    this.fly = number(row.fly);
    this.showFly = number(row.showFly);
    this.replace = number(row.replace);
    this.isDelivery = number(row.isDelivery);
    this.obtain = text(row.obtain);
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
