import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** A row of the table "yaoQingHaoYou": a reward for inviting friends, with how far the player is. */
export interface InviteRow {
  readonly id: number;
  readonly type: number;
  /** An item list. */
  readonly rew: string;
  /** With 1 the friends must reach the level `parmCond`, else they must pay. */
  readonly condType: number;
  readonly parmCond: number;
  /** How many friends it takes, and how many count. */
  readonly peopleCond: number;
  currPeople: number;
  /** 1 when it has been claimed. */
  state: number;
}

/** The rewards for inviting friends. */
export class InviteConfig {
  static getInstance(): InviteConfig {
    return single(InviteConfig);
  }

  readonly #byType = groupBy(
    ConfigManager.getJsonList<InviteRow>('yaoQingHaoYou').map(row => ({ ...row, currPeople: 0, state: 0 })),
    'type',
  );

  getTypes(): number[] {
    return [...this.#byType.keys()];
  }

  getsubTypeDic(type: number): readonly InviteRow[] | undefined {
    return this.#byType.get(type);
  }

  getMode(type: number, id: number): InviteRow | undefined {
    return this.getsubTypeDic(type)?.find(row => row.id === id);
  }
}
