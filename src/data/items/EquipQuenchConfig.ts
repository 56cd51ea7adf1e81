import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { ClientConst } from '#tables/ClientConst';
import { ItemConfig } from './ItemConfig';
import type { ItemVO } from './ItemVO';

interface Quench {
  /** The gold that the next step costs beside its items. */
  readonly itemId2: number;
  /** The whole cost, gold last. */
  readonly itemList?: readonly ItemVO[];
  readonly attrList?: readonly AttributeEntry[];
}

/** A level to which a slot is quenched: a row of the table "equipQuenchLv". */
export interface QuenchLevelRow extends Quench {
  readonly quenchLeve: number;
  readonly itemId?: string;
  readonly attr?: string;
}

/** A grade of the whole equipment: a row of the table "equipQuenchGrade". */
export interface QuenchGradeRow extends Quench {
  readonly quenchGrade: number;
  /** The level that all slots must have before the next grade. */
  readonly quenchLeve: number;
  readonly upConsume?: string;
  readonly gradeAttribute?: string;
  /** What it adds to the base attributes of all pieces, a percentage times 100. */
  readonly gradeAttribute2: number;
}

/** The rows of a table by their key. What has to be read in a row is read when it is first asked for. */
class QuenchRows<Row extends Quench> {
  readonly byKey: Map<number, Row>;
  readonly #prepared = new Set<Row>();

  constructor(
    readonly list: readonly Row[],
    keyOf: (row: Row) => number,
    readonly textsOf: (row: Row) => [cost?: string, attributes?: string],
  ) {
    this.byKey = new Map(list.map(row => [Number(keyOf(row)), row]));
  }

  get(key: number): Row | undefined {
    const row = this.byKey.get(key);
    if (row && !this.#prepared.has(row)) this.#prepare(row);
    return row;
  }

  #prepare(row: Row): void {
    this.#prepared.add(row);
    const [cost, attributes] = this.textsOf(row);
    const items = ItemConfig.getInstance();
    const gold = Object.assign(items.itemVO(ClientConst.COIN)!, { num: row.itemId2, needNum: Number(row.itemId2) });
    const itemList = cost ? [...items.getItemVoList(cost)!, gold] : undefined;
    Object.assign(row, { itemList, attrList: AttrUtil.getAttrVOs(attributes) });
  }
}

/** What quenching the worn equipment costs and gives. */
export class EquipQuenchConfig {
  static getInstance(): EquipQuenchConfig {
    return single(EquipQuenchConfig);
  }

  readonly #levels = new QuenchRows(
    ConfigManager.getJsonList<QuenchLevelRow>('equipQuenchLv'),
    row => row.quenchLeve,
    row => [row.itemId, row.attr],
  );
  readonly #grades = new QuenchRows(
    ConfigManager.getJsonList<QuenchGradeRow>('equipQuenchGrade'),
    row => row.quenchGrade,
    row => [row.upConsume, row.gradeAttribute],
  );

  /** The grades as the table holds them; `getStageMode` gives them with cost and attributes. */
  get stageList(): readonly QuenchGradeRow[] {
    return this.#grades.list;
  }

  get stageDic(): ReadonlyMap<number, QuenchGradeRow> {
    return this.#grades.byKey;
  }

  getLvMode(level: number): QuenchLevelRow | undefined {
    return this.#levels.get(level);
  }

  getStageMode(grade: number): QuenchGradeRow | undefined {
    return this.#grades.get(grade);
  }
}
