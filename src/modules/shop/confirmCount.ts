import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { piecesOf, termsOf } from './countRules';

/** By function: who uses the items, and with which request. */
const USERS: Readonly<Record<number, { event: string; request: number } | undefined>> = {
  [FunctionConst.FUNCTION_DAO_LV]: { event: ModuleCommand.DAO_LV_USE_ITEM, request: Cmd.TaoistCoupleTravelAdd_S },
  [FunctionConst.FUNCTION_HUNTING]: { event: ModuleCommand.HUNT_USE_ITEM, request: Cmd.HuntingAddNum_S },
};

/** The `functionID` of the goods of the holiday raffle, which has a request of its own for them. */
const HOLIDAY_RAFFLE = 17;

function buyAttempts({ functionID: functionId, price }: ItemVO, num: number): void {
  if (functionId === FunctionConst.FUNCTION_LUN_DAO) {
    DispatchManager.dispatchEventN(ModuleCommand.LUN_DAO_BUY_COUNT, num);
  } else if (MoneyUtil.moneyEnough(MoneyType.diamonds, price * num)) {
    Connection.getInstance().sendOnce({ functionId, num }, Cmd.MallBuyNum_S, Cmd.MallBuyNum_C);
  }
}

function buyGoods(item: ItemVO, num: number): void {
  const { coinType, price, exchange } = termsOf(item);
  if (!MoneyUtil.moneyEnough(coinType, price * num, true, exchange)) return;
  if (item.functionID === HOLIDAY_RAFFLE) {
    DispatchManager.dispatchEventN(ModuleCommand.LOTTERY_EXCHANGE_EVENT, item.id, num);
    DispatchManager.dispatchEventN(ModuleCommand.CLOSE_USE_PANEL);
    return;
  }
  if (!Connection.getInstance().sendOnce({ id: item.id, num, autoUse: 0 }, Cmd.MallBuy_S, Cmd.MallBuy_C)) return;
  MoneyUtil.lastBuy = {
    storeName: MallConfig.getInstance().getPageCfgs(item.goodsVo?.pageID ?? 0)?.[0]?.pageName ?? '',
    costName: MoneyUtil.getMoneyName(coinType, exchange),
    costNum: price * num,
    productName: `${item.name}${piecesOf(item, num)}`,
  };
}

function useItems({ tempId, functionID }: ItemVO, num: number): void {
  const isHeld = ItemConfig.getNumByTempId(tempId) > 0;
  const event = USERS[functionID]?.event;
  if (!isHeld) notice1('道具不足');
  else if (event) DispatchManager.dispatchEventN(event, num);
}

function requestOf({ fromType, functionID }: ItemVO): number | undefined {
  if (fromType === ItemSource.USE) return USERS[functionID]?.request;
  if (fromType !== ItemSource.ATTEMPTS) return Cmd.MallBuy_S;
  return functionID === FunctionConst.FUNCTION_LUN_DAO ? Cmd.LunDaoBuyBianFaCount_S : Cmd.MallBuyNum_S;
}

/**
 * Does what the count was chosen for, and closes with the reply. What was paid may leave the bag before that: a second
 * tap would be told that it is missing.
 */
export function confirmCount(item: ItemVO, count: number): void {
  const request = requestOf(item);
  if (request && Connection.getInstance().isWaitingOn(request)) return;
  if (item.fromType === ItemSource.ATTEMPTS) buyAttempts(item, count);
  else if (item.fromType === ItemSource.USE) useItems(item, count);
  else buyGoods(item, count);
}
