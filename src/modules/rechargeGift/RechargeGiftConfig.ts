import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FunctionConst as F } from '#tables/FunctionConst';

/** A row of the table "haoLiTag": the way to a paid feature. */
export interface GiftEntry {
  /** 1 gifts, 2 funds. */
  readonly type: number;
  /** The feature's function. */
  readonly jump: number;
  /** The number of its picture. */
  readonly uid: number;
}

/** The paid features to which the hub leads. */
export class RechargeGiftConfig {
  /** The red point of each entry, by function. */
  static readonly funId_redId: Readonly<Record<number, number | undefined>> = {
    [F.FUNCTION_RECHARGE]: 140000,
    [F.FUNCTION_OPTIONAL_GIFT]: 140001,
    [F.FUNCTION_SUPER_GIFT]: 140002,
    [F.FUNCTION_PRIVILEGE_CARD]: 140003,
    [F.FUNCTION_LEVEL_FUND]: 140005,
    [F.FUNCTION_MAOXIAN_FUND]: 140006,
    [F.FUNCTION_GOD_STONE_FUND]: 140007,
    [F.FUNCTION_XIANGMOTA_FUND]: 140008,
    [F.FUNCTION_TIAN_DAO_FUND]: 140009,
    [F.FUNCTION_TALENT_INVEST]: 140010,
    [F.FUNCTION_GONG_FA_INVEST]: 140011,
    [F.FUNCTION_MINING_SITE_INVEST]: 140012,
  };

  static getInstance(): RechargeGiftConfig {
    return single(RechargeGiftConfig);
  }

  readonly #entries = ConfigManager.getJsonList<GiftEntry>('haoLiTag');

  /** Those of a type whose features are open. */
  getRechargeGifts(type: number): GiftEntry[] {
    return this.#entries.filter(
      entry => entry.type === type && FuncOpenManager.getInstance().checkFuncOpen(entry.jump),
    );
  }
}
