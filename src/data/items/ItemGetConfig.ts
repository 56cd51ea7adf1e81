import { ConfigManager } from '#core/resources/ConfigManager';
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
  readonly uidDic = new Map<number, ItemGetWayVO>();
  readonly #byItem = new Map<number, ItemGetWayVO[]>();

  constructor() {
    refuseSecond(ItemGetConfig, '只允许实例化一次');
    this.init();
  }

  /** Reads the table, once. Where paid offers are hidden, the ways to them are too. */
  init(): void {
    if (this.uidDic.size) return;
    const hidden = GlobalFlags.wxiosHide ? ownRules().hidden : new Set<number>();
    for (const way of ConfigManager.getJsonList<WayRow>(ConfigManager.ITEM_GET).map(readWay)) {
      if (hidden.has(way.funcId)) continue;
      this.uidDic.set(way.id, way);
      const ways = this.#byItem.get(way.propsId);
      if (ways) ways.push(way);
      else this.#byItem.set(way.propsId, [way]);
    }
  }

  /** The ways to an item in the order of the table. */
  getBaseCfgs(tempId: number): readonly ItemGetWayVO[] | undefined {
    return this.#byItem.get(tempId);
  }

  hasPath(tempId: number): boolean {
    return this.#byItem.has(tempId);
  }
}
