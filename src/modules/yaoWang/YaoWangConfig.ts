import { rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { attemptPrices, priceOfAttempt } from '#data/bag/attemptPrices';
import { GameData } from '#data/GameData';
import type { ChallengeDemonKingMain_C } from '#proto';

/** A demon king: a row of the table "tiaoZhanYaoWang". */
export interface BarrierRow {
  readonly barrierId: number;
  /** The realm stage that it asks of the role. */
  readonly grade: number;
  readonly resourceId: number;
  readonly sceneId: number;
  /** The rounds that its fight may take. */
  readonly condition: number;
  readonly fightReward: string;
  readonly cleanReward: string;
  /** What each sweep of a day costs, "ordinal,diamonds|…", and the further ones of the month and the life card. */
  readonly cleanUseUp: string;
  readonly extraCleanUseUp?: string;
  readonly extraCleanUseUp2?: string;
}

export const BarrierState = { BEATEN: 1, SWEPT: 2, NEXT: 3, AFTER_NEXT: 4, LATER: 5 } as const;

export interface Barrier {
  readonly pzVO: BarrierRow;
  /** A `BarrierState`. */
  readonly state: number;
}

/** The ladder of demon kings, and how far the player has climbed it. */
export class YaoWangConfig {
  static getInstance(): YaoWangConfig {
    return single(YaoWangConfig);
  }

  readonly arr = [...rising(rowsBy<BarrierRow>('tiaoZhanYaoWang', 'barrierId')).values()];
  msg: ChallengeDemonKingMain_C | undefined;

  /** Where the highest beaten one stands. */
  get index(): number {
    return Math.max(
      0,
      this.arr.findIndex(({ barrierId }) => barrierId === this.msg?.barrierId),
    );
  }

  getListData(): Barrier[] {
    const beaten = this.msg?.barrierId;
    if (beaten === undefined) return [];
    const next = this.arr.findIndex(({ barrierId }) => barrierId > beaten);
    return this.arr.map((pzVO, place) => {
      if (pzVO.barrierId > beaten)
        return { pzVO, state: Math.min(BarrierState.NEXT + place - next, BarrierState.LATER) };
      return { pzVO, state: pzVO.barrierId === beaten ? BarrierState.SWEPT : BarrierState.BEATEN };
    });
  }

  /** The diamonds that the next sweep of the day costs. */
  sweepPrice({ cleanUseUp, extraCleanUseUp, extraCleanUseUp2 }: BarrierRow): number {
    const { monthPrivilege, godPrivilege } = GameData.roleVO;
    const { allCleanNum = 0, cleanNum = 0 } = this.msg ?? {};
    const prices = attemptPrices(
      cleanUseUp,
      monthPrivilege ? extraCleanUseUp : '',
      godPrivilege ? extraCleanUseUp2 : '',
    );
    return priceOfAttempt(prices, allCleanNum - cleanNum + 1);
  }
}
