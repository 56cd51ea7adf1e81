import { ConfigManager } from '#core/resources/ConfigManager';
import { numberOf, rowsBy, type TableRow } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';

/** Knows which shadow a body casts. */
export class ShadowConfig {
  static getInstance(): ShadowConfig {
    return single(ShadowConfig);
  }

  #rows: ReadonlyMap<number, TableRow> = new Map();

  constructor() {
    refuseSecond(ShadowConfig, '请采用单例模式创建实例!');
  }

  init(): void {
    this.#rows = rowsBy<TableRow>(ConfigManager.SHADOW_XML, 'id');
  }

  /** 0 for a body without a shadow of its own. */
  getShadowId(clothId: number): number {
    return numberOf(this.#rows.get(clothId)?.shadow);
  }
}
