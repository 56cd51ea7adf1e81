import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';

/** A row of the table "allRecharge": something that is sold for money. */
interface ProductRow {
  readonly id: number;
  readonly name: string;
  readonly rmb: number;
  readonly type: number;
  /** What its type is called. */
  readonly name0: string;
}

/** The names of what is sold for money. */
export class RechargeConfig {
  /** Units of currency for one yuan. The server tells it at the entrance, before any table of products is needed. */
  static rechargeRatio = 1;

  static getInstance(): RechargeConfig {
    return single(RechargeConfig);
  }

  static toRmb(units: number): string {
    return (units / RechargeConfig.rechargeRatio).toFixed(2);
  }

  /** For reports, by product. */
  readonly RechargeName: ReadonlyMap<number, string>;
  /** For the player, by recharge type. */
  readonly rechargeTypeName: ReadonlyMap<number, string>;

  constructor() {
    const rows = ConfigManager.getJsonList<ProductRow>('allRecharge');
    this.RechargeName = new Map(rows.map(({ id, name, rmb }) => [Number(id), `${name}_${rmb}`]));
    this.rechargeTypeName = new Map(rows.map(({ type, name0 }) => [Number(type), name0]));
  }

  productName(id: number | string): string {
    return this.RechargeName.get(Number(id)) ?? '';
  }
}
