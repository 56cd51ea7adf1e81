import { ArrayUtil } from '#core/objects/ArrayUtil';
import { type Callback, runCallback } from '#engine';
import type { AchievementTip_C, GetEquipTip_C, GetUserEquipSoul_C, GetUserGemLv_C, PropsTips_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { BaseModule } from '../base/BaseModule';

/** Takes an answer, whichever it is: see `TipsModule`. */
type Taker<Reply> = Callback<[reply: Reply]>;

/**
 * Asks the server for what tooltips show but the client does not keep.
 *
 * Whoever asked last about equipment or about another player gets all answers of these kinds, in the order in which
 * they come. He has to see for himself whether one is about what he shows.
 */
export class TipsModule extends BaseModule {
  #equipTaker: Taker<never> = null;
  #itemTaker: Taker<PropsTips_C> = null;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.GetEquipTip_C, this.onGetEquipTip_C);
    this.addSocketListener(Cmd.GetUserEquipSoul_C, this.tellEquipTaker);
    this.addSocketListener(Cmd.GetUserGemLv_C, this.tellEquipTaker);
    this.addSocketListener(Cmd.AchievementTip_C, this.tellEquipTaker);
    this.addSocketListener(Cmd.PropsTips_C, this.onPropsTips_C);
  }

  requestGetEquipTip_S(
    id: number,
    tempId: number,
    isBind: boolean,
    callback: Taker<GetEquipTip_C>,
    { position = 1, parameter = 0 }: { position?: number; parameter?: number } = {},
  ): void {
    this.#equipTaker = callback;
    this.askFor({ id, tempId, isBind: isBind ? 1 : 0, position, parameter }, Cmd.GetEquipTip_S);
  }

  onPropsTips_S(id: number, callback: Taker<PropsTips_C>): void {
    this.#itemTaker = callback;
    this.askFor({ id }, Cmd.PropsTips_S);
  }

  requestGetUserEquipSoul_S(userId: string, callback: Taker<GetUserEquipSoul_C>): void {
    this.#equipTaker = callback;
    this.askFor({ userId }, Cmd.GetUserEquipSoul_S);
  }

  requestGetUserGemLv_S(userId: string, callback: Taker<GetUserGemLv_C>, type: number): void {
    this.#equipTaker = callback;
    this.askFor({ userId, type }, Cmd.GetUserGemLv_S);
  }

  requestAchievementTip_S(userId: string, callback: Taker<AchievementTip_C>): void {
    this.#equipTaker = callback;
    this.askFor({ userId }, Cmd.AchievementTip_S);
  }

  private onGetEquipTip_C(reply: GetEquipTip_C): void {
    if (reply.look?.eg) ArrayUtil.attributeSortByString(reply.look.eg.baseAttrs);
    this.tellEquipTaker(reply);
  }

  private tellEquipTaker(reply: object): void {
    runCallback(this.#equipTaker, reply as never);
  }

  private onPropsTips_C(reply: PropsTips_C): void {
    runCallback(this.#itemTaker, reply);
  }
}
