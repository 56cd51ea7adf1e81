import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, indexBy } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import { ownRules } from '#data/progress/hiddenFunctions';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { ItemGetWayVO } from './ItemGetWayVO';

/** A row of the table "itemGet". */
interface WayRow {
  readonly uId: number;
  readonly id: number;
  readonly order?: number;
  readonly goodsId?: number;
  readonly recommend?: number;
  readonly text?: string;
  readonly text2?: string;
  readonly boundary?: string;
  readonly funcId?: number;
  readonly notOpen?: string;
}

function readWay(row: WayRow): ItemGetWayVO {
  return {
    id: Number(row.uId),
    propsId: Number(row.id),
    order: Number(row.order) || 0,
    goodsId: Number(row.goodsId) || 0,
    recommend: Number(row.recommend) === 1,
    name: row.text ?? '',
    text2: row.text2 ?? '',
    link: row.boundary ?? '',
    funcId: Number(row.funcId) || 0,
    noOpenDes: row.notOpen ?? '',
  };
}

/** Knows where the player can get each item. */
export class ItemGetConfig {
  static getInstance(): ItemGetConfig {
    return single(ItemGetConfig);
  }

  /** The ways by their own id. */
  uidDic: ReadonlyMap<number, ItemGetWayVO> = new Map();
  #byItem: ReadonlyMap<number, readonly ItemGetWayVO[]> = new Map();

  constructor() {
    refuseSecond(ItemGetConfig, '只允许实例化一次');
    this.init();
  }

  /** Reads the table, once. Where paid offers are hidden, the ways to them are too. */
  init(): void {
    if (this.uidDic.size) return;
    const hidden = GlobalFlags.wxiosHide ? ownRules().hidden : new Set<number>();
    const ways = ConfigManager.getJsonList<WayRow>(ConfigManager.ITEM_GET).map(readWay);
    const open = ways.filter(way => !hidden.has(way.funcId));
    this.uidDic = indexBy(open, 'id');
    this.#byItem = groupBy(open, 'propsId');
  }

  /** The ways to an item in the order of the table. */
  getBaseCfgs(tempId: number): readonly ItemGetWayVO[] | undefined {
    return this.#byItem.get(tempId);
  }

  hasPath(tempId: number): boolean {
    return this.#byItem.has(tempId);
  }
}
