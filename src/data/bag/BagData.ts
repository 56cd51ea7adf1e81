import { notice1 } from '#core/globals';
import { ArrayUtil } from '#core/objects/ArrayUtil';
import { refuseSecond, single } from '#core/Singleton';
import { FrameManager } from '#core/schedule/FrameManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { ConsumablesVO } from '#data/items/ConsumablesVO';
import { EquipVO } from '#data/items/EquipVO';
import { FunctionalItemVO } from '#data/items/FunctionalItemVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { ClientConst } from '#tables/ClientConst';
import { Containers } from './Containers';

type Test<Item = ItemVO> = (item: Item) => boolean;

/** Which of the things with a template count. */
export interface CountOptions {
  /** Only bound things, or only unbound ones. */
  bind?: boolean;
  /** Worn pieces count too. */
  worn?: boolean;
}

/** Which stacks do not count. */
export interface StackOptions {
  withoutExpired?: boolean;
  /** Wares that can still be recovered. */
  withoutRecovery?: boolean;
}

const FULL_NOTICE_MS = 3000;
const FLYING_SHOES = 1000;
const CASH = [15, 16];
const RECOVERY_WARE = 43;
/** Lines of equipment that name their looks in a column of their own. */
const WITH_OWN_LOOKS = [
  Containers.WING_EQUIP,
  Containers.SYSQ_EQUIP,
  Containers.GOLD_EQUIP,
  Containers.GOD_CIRCLE_EQUIP,
  Containers.YUAN_SHU_EQUIPT,
  Containers.ZODIAC_EQUIP,
  Containers.FIGHT_GOD_EQUIPT,
];
const ENOUGH = '#6ef76e';
const TOO_FEW = '#ff0000';

const isEquipment = (item: ItemVO): item is EquipVO => item instanceof EquipVO;
const isOrdinary = (item: ItemVO) => !(item instanceof EquipVO && item.superEquipLevel > 0);
const isRecoverable = (item: ItemVO) =>
  item instanceof FunctionalItemVO && item.type === RECOVERY_WARE && Number(item.propsParam) > TimeUtil.getServerTime();
const hasBind = ({ bind }: ItemVO, wanted: boolean | undefined) => wanted === undefined || bind === wanted;

/** Everything that the player holds and wears, and the questions that features ask of it. */
export class BagData extends Containers {
  static getInstance(): BagData {
    return single(BagData);
  }

  /** The free grids of the backpack. */
  static get surplusNum(): number {
    return BagData.getInstance().#freeGrids;
  }
  static set surplusNum(count: number) {
    BagData.getInstance().#freeGrids = count;
  }

  /** The frame time until which the player knows that the backpack is full. */
  lastTipTime = 0;
  #freeGrids = 0;

  constructor() {
    super();
    refuseSecond(BagData, '请使用单例模式！');
    ItemConfig.getInstance().countInBag = tempId => this.getItemTotalNumByTempId(tempId);
  }

  /** How many of an item the backpack holds. Super equipment counts only with `superEquip`. */
  getItemTotalNumByTempId(tempId: number, options: CountOptions & { superEquip?: boolean } = {}): number {
    const { bind, worn, superEquip } = options;
    const counts: Test = item => (superEquip || isOrdinary(item)) && hasBind(item, bind);
    return this.#sum(tempId, counts) + (worn ? this.#countWorn(tempId, counts) : 0);
  }

  /** The same with expired items left out instead of super equipment. */
  getItemTotalNumByTemplateId2(tempId: number, { bind, worn }: CountOptions = {}): number {
    const counts: Test = item => !this.isLimtTimeItem(item) && hasBind(item, bind);
    return this.#sum(tempId, counts) + (worn ? this.#countWorn(tempId, counts) : 0);
  }

  /**
   * How many of an item the player has in the backpack and on his bodies. What the role itself wears counts only with
   * `role`, what its hero wears unless `hero` is off. Of flying shoes there are always enough.
   */
  getItemTotalNumByTemplateId(
    tempId: number,
    options: { bind?: boolean; role?: boolean; hero?: boolean; withoutExpired?: boolean } = {},
  ): number {
    if (tempId === ClientConst.FlyShose) return FLYING_SHOES;
    const { bind, role = false, hero = true, withoutExpired } = options;
    const isValid: Test = item => !withoutExpired || this.isLateHandler(item);
    const held = this.#sum(tempId, item => (bind === undefined ? isValid(item) : item.bind === bind));
    if (!role && !hero) return held;
    const { ROLE_EQUIP_TYPE, HERO_EQUIP_TYPE } = BagData;
    const passedOver = [...(role ? [] : [ROLE_EQUIP_TYPE, GameData.roleVO.fsId]), ...(hero ? [] : [HERO_EQUIP_TYPE])];
    return held + this.#countWorn(tempId, piece => !passedOver.includes(piece.roleType) && hasBind(piece, bind));
  }

  /** How many of an item the player has in the backpack and, unless `worn` is off, on the role. No super equipment. */
  getItemNumWithoutSuperEquip(tempId: number, { bind, worn = true }: CountOptions = {}): number {
    const counts: Test = item => item.tempId === tempId && isOrdinary(item) && hasBind(item, bind);
    const pieces = worn ? this.getEquipVosByType(BagData.ROLE_EQUIP_TYPE, BagData.ROLE_EQUIP) : undefined;
    return this.#sum(tempId, counts) + (pieces?.filter(counts).length ?? 0);
  }

  getItemTotalNumByTempId2(tempId: number, options: StackOptions = {}): number {
    return this.#sum(tempId, item => this.#counts(item, options));
  }

  /** The count of one stack. */
  getItemTotalNumById(id: number, options: StackOptions = {}): number {
    const item = this.getBagItemVOByID(id);
    return item && this.#counts(item, options) ? item.num : 0;
  }

  getBagIdNum(id: number): number {
    return this.getBagItemVOByID(id)?.num ?? 0;
  }

  getEquipNumByType(kind: number): number {
    return this.#equipment(({ type }) => type === kind).length;
  }

  /** How many consumables of a type the backpack holds. */
  onGetTotalConsumables(type: number): number {
    const isOfType: Test = item => item instanceof ConsumablesVO && item.type === type;
    return this.#all(isOfType).reduce((sum, { num }) => sum + num, 0);
  }

  /** How many of some pieces have a level between two others and belong to the same looks. */
  getBagEquipNumByLevel(
    lowest: number,
    highest: number,
    { ids, skippedId, dressId = 0 }: { ids: readonly number[]; skippedId?: number; dressId?: number },
  ): number {
    return this.#equipment(({ id, level, closeDressId }) => {
      return level >= lowest && level <= highest && closeDressId === dressId && id !== skippedId && ids.includes(id);
    }).length;
  }

  getBagItemVOByID(id: number): ItemVO | undefined {
    return this.#first(item => item.id === id);
  }

  getBagItemVOBytemplateId(tempId: number): ItemVO | undefined {
    return this.#first(item => item.tempId === tempId);
  }

  /** The same, if wanted only among bound or only among unbound items. */
  getBagItemVOBytemplateId2(tempId: number, bind?: boolean): ItemVO | undefined {
    return this.#first(item => item.tempId === tempId && hasBind(item, bind));
  }

  getBagListBytempId(tempId: number, bind?: boolean): ItemVO[] {
    return this.#all(item => item.tempId === tempId && hasBind(item, bind));
  }

  /** The id of the first stack of an item, else 0. */
  getTempIdToBagId(tempId: number): number {
    return this.getBagItemVOBytemplateId(tempId)?.id ?? 0;
  }

  getBagQLEquipList(): EquipVO[] {
    return this.#equipment(({ weaponSoul }) => weaponSoul > 0);
  }

  getCashRedNum(): ItemVO[] {
    return this.#all(item => item instanceof FunctionalItemVO && CASH.includes(item.type));
  }

  /** The pieces of a line, or of all lines for 0, that belong to the same looks. */
  getBagCsEquipByType(kind = 0, dressId = 0): EquipVO[] {
    if (WITH_OWN_LOOKS.includes(kind)) {
      return this.#equipment(piece => piece.type === kind && !!dressId && piece.closeDressId1 === dressId);
    }
    return this.#equipment(piece => (!kind || piece.type === kind) && piece.closeDressId === dressId);
  }

  /** The pieces of some lines, or of all, in a new list or in one that is emptied for them. */
  getAllBagEquip(kinds: readonly number[] = [], output: EquipVO[] = []): EquipVO[] {
    const pieces = this.comBags.filter(isEquipment).filter(({ type }) => !kinds.length || kinds.includes(type));
    output.splice(0, output.length, ...pieces);
    return output;
  }

  /** What the role may use without being asked. */
  getAutoUseItems(): ConsumablesVO[] {
    const { level, stage } = GameData.roleVO;
    const fits = (item: ConsumablesVO) =>
      level >= item.level &&
      (!item.levUp || level <= item.levUp) &&
      stage >= item.turn &&
      (!item.turnUp || stage <= item.turnUp);
    const isDue = (item: ItemVO): item is ConsumablesVO =>
      item instanceof ConsumablesVO && item.autoUse && item.canUseNum !== 0 && fits(item);
    return [...this._bagDic.values()].filter(isDue);
  }

  get hasRedItem(): boolean {
    return !!this.#first(({ redDot }) => redDot);
  }

  /** Takes the marks off new items and tells whether there were any. */
  clearAllNew(): boolean {
    const marked = this.#all(({ isNew }) => isNew);
    for (const item of marked) item.isNew = false;
    return marked.length > 0;
  }

  /** Markup for what something takes: the item, how many the player has and how many he needs. */
  getConstConditionStr(prefix: string, tempId: number, needed: number): string {
    const { name, quality } = ItemConfig.getInstance().getItemByTemplateId(tempId);
    const owned = this.getItemTotalNumByTemplateId(tempId);
    const counts = HtmlUtil.fontColor(`${owned}/${needed}`, owned >= needed ? ENOUGH : TOO_FEW);
    return prefix + HtmlUtil.fontColor(name, ItemConfig.getQualityColor(quality)) + counts;
  }

  getBagUseGridNum(): number {
    return this.comBags.length;
  }

  /** The first free grid of the backpack, counted from 1. */
  getBagFirstEmptyGrid(): number | undefined {
    return this.#emptyGrids()[0];
  }

  getBagTotalEmptyGrid(): number {
    return this.#emptyGrids().length;
  }

  getWarehouseUseGridNum(): number {
    return this.useGridNum;
  }

  /** Whether the backpack is full. The player reads so, but not all the time. */
  checkFullAndTip(): boolean {
    if (this.#freeGrids > 0) return false;
    const now = FrameManager.currentTimer;
    if (now > this.lastTipTime) {
      notice1('背包已满');
      this.lastTipTime = now + FULL_NOTICE_MS;
    }
    return true;
  }

  get legionWarehouseDicLength(): number {
    return this.legionWarehouseDic.size;
  }

  /** The item on a grid of the guild's warehouse, counted from 1. */
  getLegionWarehouseVo(grid: number): ItemVO | undefined {
    return this.legionWarehouseDic.get(grid - 1);
  }

  getLegionStoreItemVOs(): EquipVO[] {
    return [...this.legionWarehouseDic.values()].filter(isEquipment);
  }

  /** Whether an item is still good. */
  isLateHandler({ mode, timestamp }: ItemVO): boolean {
    return mode <= 0 || timestamp > TimeUtil.getMilliseconds();
  }

  /** Whether an item whose table names its end has expired. */
  isLimtTimeItem(item: ItemVO | undefined): boolean {
    if (!item || item.mode <= 0 || !item.time || item.time === '0') return false;
    const end = Number(item.propsParam);
    return end > 0 && end <= TimeUtil.getServerTime();
  }

  /** Whether an item is a ware that can still be recovered. */
  isRecoverEquipWare(id: number): boolean {
    const item = this.getBagItemVOByID(id);
    return !!item && isRecoverable(item);
  }

  #counts(item: ItemVO, { withoutExpired, withoutRecovery }: StackOptions): boolean {
    if (withoutExpired && this.isLimtTimeItem(item)) return false;
    return !withoutRecovery || !isRecoverable(item);
  }

  #sum(tempId: number, counts: Test): number {
    let sum = 0;
    for (const item of this._bagDic.values()) if (item.tempId === tempId && counts(item)) sum += item.num;
    return sum;
  }

  #countWorn(tempId: number, counts: Test<EquipVO>): number {
    let count = 0;
    for (const piece of this.allEquipDic.values()) if (piece.tempId === tempId && counts(piece)) count++;
    return count;
  }

  #first(test: Test): ItemVO | undefined {
    for (const item of this._bagDic.values()) if (test(item)) return item;
    return undefined;
  }

  #all(test: Test): ItemVO[] {
    return ArrayUtil.newArray(...[...this._bagDic.values()].filter(test));
  }

  #equipment(test: Test<EquipVO>): EquipVO[] {
    return ArrayUtil.newArray(...[...this._bagDic.values()].filter(isEquipment).filter(test));
  }

  #emptyGrids(): number[] {
    const grids = Array.from({ length: this._bagTotalGrid }, (_, index) => index + 1);
    return grids.filter(grid => !this._bagDic.has(grid - 1));
  }
}
