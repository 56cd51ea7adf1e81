import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** The spirit front: what its pieces and automatic refining need of its tables. */
export class SpriteFrontConfig {
  static getInstance(): SpriteFrontConfig {
    return single(SpriteFrontConfig);
  }

  /** How many items one automatic step may use. */
  readonly levelCountArr: readonly number[] = ConfigManager.getJsonList<{ csoNum: number }>('lingzhenZiDong').map(
    row => row.csoNum,
  );

  readonly #base = baseRow('lingzhenBase', { attKeyNumber: '' }, 'first');

  /** For each attribute of a piece, the level from which it has it. */
  getAttKeyNumber(): number[] {
    return entriesOf(this.#base.attKeyNumber).map(([level]) => Number(level));
  }
}
