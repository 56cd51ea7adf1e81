import { numbersOf } from '#core/resources/rows';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { DongTianData, type TreasureRecord } from '#data/home/DongTianData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { DongtianMain_C, DTAutoVO, DTTreasureVO, HeadVO } from '#proto';

/** A treasure's place: a land and a number. */
export type SlotAddress = Pick<DTTreasureVO, 'userId' | 'index'>;

/** One of the two who pull at a treasure. */
export interface Side {
  readonly workers: number;
  /** When they finish, in seconds of the server; 0 for never. */
  readonly end: number;
  readonly head: HeadVO | undefined;
  readonly name: string;
}

/** The types of `DongtianClose_S`. */
export const Closed = { LAND: 0, EXPLORATION: 1 };

export const isMe = (userId: string | undefined) => userId === GameData.roleUUID;
export const isSameSlot = (a: SlotAddress, b: SlotAddress) => a.userId === b.userId && a.index === b.index;
export const isSameTreasure = (a: DTTreasureVO, b: DTTreasureVO) =>
  isSameSlot(a, b) && a.level === b.level && a.item?.templateId === b.item?.templateId;
export const secondsUntil = (moment: number) => Math.max(0, moment - TimeUtil.getServerTime());

/** Whether one time runs, and ends before the other or is the only one. */
export const endsFirst = (own: number, other: number) => own > 0 && (other <= 0 || own < other);

/** The owner's side is the near one on the player's own land, the robber's on any other. */
export function sidesOf(slot: DTTreasureVO): { near: Side; far: Side } {
  const owner = { workers: slot.myFuwaNum, end: slot.myRemainTime, head: slot.myHead, name: slot.myName };
  const robber = { workers: slot.robFuwaNum, end: slot.robRemainTime, head: slot.robHead, name: slot.robName };
  return isMe(slot.userId) ? { near: owner, far: robber } : { near: robber, far: owner };
}

export const isInvolved = ({ userId, robUserId }: DTTreasureVO) => isMe(userId) || isMe(robUserId);

/** How many of the player's workers are at a treasure. */
export const ownWorkersAt = (slot: DTTreasureVO) => (isInvolved(slot) ? sidesOf(slot).near.workers : 0);

export const treasureOf = ({ item }: Pick<DTTreasureVO, 'item'>) =>
  item && ItemConfig.getInstance().getItemVoByPropsVO(item);

/** Whether one more worker may be hired, what he costs, and whether the bag holds that. */
export function nextHire({ totalNum }: DongtianMain_C): { isFull: boolean; cost: ItemVO | undefined; canPay: boolean } {
  const { maxNum, waDic } = DongTianData.getInstance();
  const config = ItemConfig.getInstance();
  const text = waDic.get(totalNum + 1)?.hireConsume;
  const cost = text ? config.getItemVoByStr(text) : undefined;
  const isFull = totalNum >= maxNum;
  return { isFull, cost, canPay: !isFull && (!cost || config.countInBag(cost.tempId) >= cost.needNum) };
}

/** The place of a treasure's least level among its levels. One beyond them counts as the last. */
export const chosenPlace = ({ tid, dataArr }: TreasureRecord) =>
  Math.min(DongTianData.getInstance().getSelectIndex(tid).index, dataArr.length - 1);

export const isDiscovered = ({ openDay }: TreasureRecord) => openDay <= TimeUtil.getOpenServerDay();

/** What the manager is to collect: in the order of the settings, then the treasures that these do not know. */
export function managerOrders(): DTAutoVO[] {
  const land = DongTianData.getInstance();
  const saved = land.setDataArr.flatMap(entry => land.getOpenDay(numbersOf(entry)[0] ?? 0) ?? []);
  return [...new Set([...saved, ...land.baoWuData])]
    .filter(treasure => isDiscovered(treasure) && land.getSelectIndex(treasure.tid).check)
    .map(treasure => ({ tid: treasure.tid, level: Number(treasure.dataArr[chosenPlace(treasure)]?.lv ?? 0) }));
}
