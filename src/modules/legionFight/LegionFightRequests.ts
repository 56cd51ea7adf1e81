import { MallConfig } from '#data/bag/MallConfig';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import type { LegionFightWindows } from './LegionFightWindows';
import type { LegionFightMain } from './view/LegionFightMain';
import { ROUNDS } from './warRules';

/** What the windows of the war ask of the server. A `type` is a `Side`. */
export abstract class LegionFightRequests extends BaseModule<LegionFightMain> {
  abstract readonly windows: LegionFightWindows;

  onLegionFightMain_S(): void {
    this.askFor({}, Cmd.LegionFightMain_S);
  }

  /** Without a guild one is matched. Tells whether it was sent. */
  onLegionFightPanel_S(legionId = 0, fightType = 0): boolean {
    return this.sendOnce({ legionId, fightType }, Cmd.LegionFightPanel_S, Cmd.LegionFightPanel_C);
  }

  /** Without an opponent the server lets the player fight them all. */
  challenge(userId: string | 0 = 0): void {
    this.dispatch(ModuleCommand.START_FIGHT, [FunctionConst.FUNCTION_LEGION_FIGHT, userId, ROUNDS]);
  }

  onLegionFightBuyAttr_S(addKey: number): void {
    this.sendOnce({ addKey }, Cmd.LegionFightBuyAttr_S, Cmd.LegionFightBuyAttr_C);
  }

  onLegionFightLookAttr_S(): void {
    this.askFor({}, Cmd.LegionFightLookAttr_S, this.windows.attributes);
  }

  onLegionFightRank_S(type: number): void {
    this.askFor({ type }, Cmd.LegionFightRank_S, this.windows.ranking);
  }

  onLegionFightScoreGift_S(type: number): void {
    this.askFor({ type }, Cmd.LegionFightScoreGift_S, this.windows.rankGifts);
  }

  onLegionFightScoreGiftGet_S(type: number): void {
    this.sendOnceEach({ type }, Cmd.LegionFightScoreGiftGet_S, Cmd.LegionFightScoreGiftGet_C);
  }

  onLegionFightSuccess_S(type: number): void {
    this.askFor({ type }, Cmd.LegionFightSuccess_S, this.windows.successes);
  }

  onLegionFightSuccessGet_S(type: number, id: number): void {
    this.sendOnceEach({ type, id }, Cmd.LegionFightSuccessGet_S, Cmd.LegionFightSuccessGet_C);
  }

  onLegionFightInfo_S(type: number): void {
    this.askFor({ type }, Cmd.LegionFightInfo_S, this.windows.records);
  }

  onLegionFightGift_S(): void {
    this.askFor({}, Cmd.LegionFightGift_S, this.windows.gifts);
  }

  onLegionFightGiftBuy_S(id: number): void {
    this.sendOnce({ id }, Cmd.LegionFightGiftBuy_S, Cmd.LegionFightGiftBuy_C);
  }

  onMallLabel_S(): void {
    this.askFor({ label: MallConfig.LEGION_FIGHT, type: 0 }, Cmd.MallLabel_S, this.windows.shop);
  }
}
