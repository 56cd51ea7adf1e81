import { ArrayUtil } from '#core/objects/ArrayUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import { EquipVO } from '#data/items/EquipVO';
import type { ItemVO } from '#data/items/ItemVO';
import { reportFault } from '#engine';
import type { BackpackVO, EquipGrid } from '#proto';
import { BagType } from './BagType';
import { EquipKinds } from './EquipKinds';

type ExtraValues = Readonly<Record<string, unknown>>;

/** Consumables that are pet eggs. */
const EGGS = [26, 60];
const { ROLE_EQUIP, SYSQ_EQUIP, WING_EQUIP, GOD_DESS_Z_D, BATTLE_SOUL_EQUIP } = EquipKinds;
/** Lines of equipment whose pieces have extra values. */
const WITH_EXTRAS = [ROLE_EQUIP, SYSQ_EQUIP, WING_EQUIP, GOD_DESS_Z_D, BATTLE_SOUL_EQUIP];

/** The extra values of a record. Damaged ones are reported, and the item goes without them. */
function extraValues({ args, gridId }: BackpackVO): ExtraValues {
  if (!args) return {};
  try {
    return Object(JSON.parse(args));
  } catch {
    reportFault(new Error(`The item on grid ${gridId} has damaged extra values: ${args.slice(0, 100)}`));
    return {};
  }
}

/** Takes the numbers that are given and not 0. */
function take(piece: EquipVO, values: ExtraValues, names: readonly (keyof EquipVO)[]): void {
  for (const name of names) {
    const value = Number(values[name]);
    if (value) Object.assign(piece, { [name]: value });
  }
}

function takeExtras(piece: EquipVO, record: BackpackVO): void {
  if (!WITH_EXTRAS.includes(piece.type)) return;
  const values = extraValues(record);
  take(piece, values, ['star', 'weaponSoul', 'attNum', 'level']);
  if (piece.type === BATTLE_SOUL_EQUIP) take(piece, values, ['stage']);
}

/** Gives a piece what the server knows of it beyond its template. */
export function fillPiece(piece: EquipVO, record: EquipGrid): void {
  const { level, power, combatAttrs, resAttrs, speAttrs, suitId } = record;
  const baseAttrs = [...record.baseAttrs];
  ArrayUtil.attributeSortByString(baseAttrs);
  Object.assign(piece, { baseAttrs, combatAttrs, resAttrs, speAttrs: speAttrs && [speAttrs], suit: suitId });
  piece.power = Number(power) || 0;
  if (level > 0) piece.level = level;
}

/** Both parts of a record may name a level: the later one counts, which is another one in updates than in full lists. */
function fillEquipment(piece: EquipVO, record: BackpackVO, isUpdate: boolean): void {
  if (isUpdate) takeExtras(piece, record);
  if (record.eq) fillPiece(piece, record.eq);
  if (!isUpdate) takeExtras(piece, record);
}

function fillEgg(egg: ConsumablesVO, record: BackpackVO): void {
  const { userId, total } = extraValues(record);
  if (userId !== undefined) egg.userId = `${userId}`;
  egg.petZz = Number(total) || egg.petZz;
}

/** Whether an item belongs to the first days of the server, and they last. */
export function isOpeningItem({ tssybs }: ConsumablesVO): boolean {
  return tssybs > 0 && tssybs >= GameData.roleVO.serverDay;
}

/** Gives an item what the server says of it in a full list of a container, or in an update. */
export function fillStack(item: ItemVO, record: BackpackVO, type: number, isUpdate: boolean): void {
  const { id, gridId, tempId, num, isNew, remainTime, canUseNum, args, isBind } = record;
  Object.assign(item, { id, gridID: gridId - 1, tempId, num, isNew, remainTime, canUseNum, args, bind: isBind === 1 });
  item.fromType = BagType.BT_FromType[type] ?? item.fromType;
  item.timestamp = remainTime > 0 ? remainTime * 1000 + TimeUtil.getMilliseconds() : remainTime;
  if (item instanceof EquipVO) {
    item.position = type === BagType.BACKPACK || type === BagType.STORAGE ? 1 : 0;
    item.isShowJobLogo = true;
    fillEquipment(item, record, isUpdate);
  } else if (item instanceof ConsumablesVO) {
    item.isShowServerLogo = type === BagType.BACKPACK && isOpeningItem(item);
    if (EGGS.includes(item.type)) fillEgg(item, record);
  }
}
