import { ConfigManager } from '#core/resources/ConfigManager';
import { rowsBy } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import type { BuffStateHolder } from './BuffStateHolder';

/** A row of the table "buff". */
export interface BuffRow {
  readonly id: number;
  readonly name?: string;
  readonly desc: string;
  /** 1 for those that end with a fight. */
  readonly type: number;
  /** 1 does good, 2 harm. */
  readonly buffType: number;
  readonly imageId: number | string;
  /** The effect that plays while it lasts. */
  readonly effect?: number;
  /** The states in which it puts its target. */
  readonly status?: readonly { readonly stateType: number }[];
  readonly args?: number | string;
}

/** A row of the table "buffState". */
export interface BuffStateRow {
  readonly stateType: number;
  /** What one can or cannot do in it. Several states may do the same. */
  readonly type: number;
  readonly resId?: number | string;
  readonly eff?: number;
}

/** What buffs are, and who has some. */
export class BuffConfig {
  static getInstance(): BuffConfig {
    return single(BuffConfig);
  }

  /** What each actor has of buffs and states, by UUID. The buff module keeps it. */
  static get allBuffedLiveDict(): Map<string, BuffStateHolder> {
    return BuffConfig.getInstance().#holders;
  }

  /** The states by their `stateType`. */
  _statusData: ReadonlyMap<number, BuffStateRow> = new Map();
  #buffs: ReadonlyMap<number, BuffRow> = new Map();
  readonly #holders = new Map<string, BuffStateHolder>();

  constructor() {
    refuseSecond(BuffConfig, '请采用单例模式创建实例!');
  }

  init(): void {
    this._statusData = rowsBy<BuffStateRow>(ConfigManager.SKILL_STATE, 'stateType');
    this.#buffs = rowsBy<BuffRow>(ConfigManager.BUFF_XML, 'id');
  }

  getBuffById(id: number): BuffRow | undefined {
    return this.#buffs.get(id);
  }

  getStateById(stateType: number): BuffStateRow | undefined {
    return this._statusData.get(stateType);
  }
}
