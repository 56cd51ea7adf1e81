/*
 * Turns the rows of the fail link table into `FailLinkVO` objects, once for each instance, and
 * serves them by id or as the list open to the player.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import { numberOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { FailLinkVO } from './FailLinkVO';

type Row = Omit<FailLinkVO, 'id' | 'funcId'> & { readonly uid: number; readonly open?: number | string };

/** The ways to grow stronger that a lost fight offers. */
export class FailLinkConfig {
  static getInstance(): FailLinkConfig {
    return single(FailLinkConfig);
  }

  /**
   * The table must be loaded before the first `getInstance`, as nothing reads it again later.
   */
  readonly #links: readonly FailLinkVO[] = ConfigManager.getJsonList<Row>(ConfigManager.FAIL_LINK).map(
    ({ uid, open, ...row }) => ({ ...row, id: Number(uid), funcId: numberOf(open) }),
  );

  getLoseVo(id: number): FailLinkVO | undefined {
    return this.#links.find(link => link.id === id);
  }

  /** Those that are open to the player. */
  getPathDatas(): FailLinkVO[] {
    // A `funcId` of 0 needs no function, so the link is always offered.
    return this.#links.filter(({ funcId }) => !funcId || FuncOpenManager.getInstance().checkFuncOpen(funcId));
  }
}
