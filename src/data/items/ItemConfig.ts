import { ConfigManager } from '#core/resources/ConfigManager';
import { refuseSecond, single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import type { LeadRoleVO } from '#data/roles/LeadRoleVO';
import type { Handler, Label } from '#engine';
import type { Part, PropsVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { type CellLockRow, CellLocks } from './CellLocks';
import { ItemGridVO } from './ItemGridVO';
import { blankItem, ItemTables } from './ItemTables';
import { fieldsOf, fillItem, groupItems, mergeItems } from './ItemTexts';
import type { ItemVO } from './ItemVO';
import { tipRequest } from './itemTips';

/** A recipe of the casting window. */
export interface ComposeRow {
  readonly id: number;
  /** The template of the product. */
  readonly targetId: number;
  readonly compoundProps: string;
  /** The chance of success, and the share of the material that a failure costs, in ten-thousandths. */
  readonly probability: number;
  readonly failCos: number;
  readonly sort: number;
  /** The material and how much of it one make takes. */
  readonly props: ItemVO;
}

/** An item list as tables hold it. One that is a bare number may be written as such. */
export type ItemText = string | number | null | undefined;
type Stack = Part<PropsVO> | null | undefined;

const BEST_QUALITY = 9;
/** White, yellow and cyan names need an outline. On paper they would vanish without it, white most of all. */
const NAME_OUTLINES: Record<number, number> = { 0: 3, 1: 3, 7: 2, 8: 2 };
const NAME_OUTLINES_ON_DARK: Record<number, number> = { 0: 2, 1: 2, 7: 2, 8: 2 };
/** Sky blue is too pale for paper and smudges in an outline, so names take a deeper one. */
const NAME_COLORS: Record<number, string> = { 3: '#1a8fd8' };
/** The middle colours are made for paper: on a dark ground names take lighter ones. */
const NAME_COLORS_ON_DARK: Record<number, string> = {
  2: '#6ef76e',
  3: '#4acffb',
  4: '#c490ff',
  5: '#f7a04b',
  6: '#ff6f6f',
};
const ADD_ICON = 'itemRes/img_itemAdd.png';

/** What is shown as an item but belongs to the role. With `mix` paid and bound diamonds count together. */
const ROLE_AMOUNTS: Readonly<Record<number, (role: LeadRoleVO, mix: boolean) => number>> = {
  [ClientConst.COIN]: role => role.coins,
  [ClientConst.DIAMOND]: (role, mix) => (mix ? role.diamonds : role.diamondFill),
  [ClientConst.DIAMOND_BIND]: (role, mix) => (mix ? role.diamonds : role.diamond),
  [ClientConst.CONTRIBUTION]: role => role.contribution,
  [ClientConst.HORNOR]: role => role.honor,
  [ClientConst.QI_BLOOD]: role => role.qx,
};

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

/**
 * Gives everybody their items: by template, from item lists of tables, from the stacks that the server sends.
 *
 * An item list reads "template,count,bind,rare,star|..."; all but the template may be missing.
 */
export class ItemConfig extends ItemTables {
  /** The cells on a page of the storage. */
  static readonly warePageNum = 30;
  /** Types of functional items that the bag leaves out. */
  static readonly mifaItem: readonly number[] = range(4, 7);
  /** Slots of the artifacts, and of the wings. */
  static readonly godDessSubTypes: readonly number[] = [
    ...range(121, 125),
    ...range(141, 146),
    ...range(151, 156),
    ...range(161, 166),
  ];
  static readonly wingEquipSubTypes: readonly number[] = range(31, 36);
  /** Buffs that the main screen shows as stars. */
  static readonly starBuff = new Set<number>();

  /** How many gifts the player has picked of those that he may choose. */
  static currOptionalUse = 0;
  static currOptionalTotal = 0;

  static getInstance(): ItemConfig {
    return single(ItemConfig);
  }

  /** The slots of a full set: of the 12th line of equipment, and of the zodiac. */
  static get speEquipSuitSubType(): number[] {
    return ItemConfig.getInstance().#slotsOf(12);
  }

  static get zodiacSuitSubType(): number[] {
    return ItemConfig.getInstance().#slotsOf(13);
  }

  /** How much the player owns of an item or currency. */
  static getNumByTempId(tempId: number, mix = false): number {
    const amountOf = ROLE_AMOUNTS[tempId];
    return amountOf ? amountOf(GameData.roleVO, mix) : ItemConfig.getInstance().countInBag(tempId);
  }

  /** Whether the player owns what the first item of a list asks for. */
  static propEnough(text: ItemText, mix = false): boolean {
    if (!text) return false;
    const [id, count] = fieldsOf(text);
    return ItemConfig.getNumByTempId(Number(id), mix) >= Number(count || 1);
  }

  /** Whether the player owns everything on a list. */
  static propsEnough(text: ItemText, mix = false): boolean {
    return !!text && `${text}`.split('|').every(part => ItemConfig.propEnough(part, mix));
  }

  static getQualityColor(quality: number): string {
    return `#${ClientConst.ITEM_QUALITY_COLOR[Math.min(quality, BEST_QUALITY)]}`;
  }

  /** Colours a name by its quality. */
  static colorName(label: Pick<Label, 'color' | 'stroke' | 'strokeColor'>, quality: number, onDark = false): void {
    label.color = (onDark ? NAME_COLORS_ON_DARK : NAME_COLORS)[quality] ?? ItemConfig.getQualityColor(quality);
    ItemConfig.stroke(label, quality, (onDark ? NAME_OUTLINES_ON_DARK : NAME_OUTLINES)[quality] ?? 0);
  }

  /** Gives a text the outline of a quality. */
  static stroke(label: Pick<Label, 'stroke' | 'strokeColor'>, quality: number, width = 3): void {
    label.stroke = width;
    label.strokeColor = ClientConst.BORDER_QUALITY_COLOR[Math.min(quality, BEST_QUALITY)]!;
  }

  /** Stands where a list names no item. It is shared: only its `para` may be written. */
  readonly nullItem: ItemVO = Object.assign(blankItem(), { tempId: -10 });
  /** How much of an item the bag holds. The bag answers as soon as there is one. */
  countInBag: (tempId: number) => number = () => 0;
  /** Templates that the server keeps from being used by themselves. */
  readonly noUseList: number[] = [];

  /** By the job of an off-hand: the weapon that it needs, that weapon's name, and its own. */
  readonly _needType: Readonly<Record<number, number>> = { 1: 1, 2: 2, 3: 3 };
  readonly _needTypeName: Readonly<Record<number, string>> = { 1: '刀', 2: '法杖', 3: '灵杖' };
  readonly _typeName: Readonly<Record<number, string>> = { 1: '盾牌', 2: '天书', 3: '法珠' };

  #backpackLocks?: CellLocks;
  #warehouseLocks?: CellLocks;
  #recipes?: readonly ComposeRow[];

  constructor() {
    super();
    refuseSecond(ItemConfig, '请采用单例模式创建实例!');
  }

  /** The first item of a list. */
  getItemVoByStr(text: ItemText): ItemVO {
    if (!text) return this.nullItem;
    const fields = fieldsOf(text);
    const item = this.itemVO(Number(fields[0]));
    return item ? fillItem(item, fields) : this.nullItem;
  }

  /** The items of a list, one for each part. With `withNames` each has its name as its note. */
  getItemVoList(text: ItemText, withNames = false): ItemVO[] | undefined {
    if (!text) return undefined;
    const items = `${text}`.split('|').map(part => this.getItemVoByStr(part));
    if (withNames) for (const item of items) item.para = item.name;
    return items;
  }

  /** The items of a list with equal templates added up, by rising template. */
  getItemVoList1(text: ItemText): ItemVO[] | undefined {
    const items = this.getItemVoList(text);
    return items && mergeItems(items, later => later.num);
  }

  /** Adds up equal templates within the list, by rising template. */
  getItemVOAdd(items: ItemVO[] | null | undefined): ItemVO[] | undefined {
    return items?.length ? mergeItems(items, later => later.needNum) : undefined;
  }

  getItemVoByPropsVO(stack: Stack): ItemVO {
    const item = stack && this.itemVO(stack.templateId ?? 0);
    if (!item) return this.nullItem;
    const { count = 0, rare = 0, bind } = stack;
    return Object.assign(item, { num: count, rare, bind: bind === 1 });
  }

  /** The items of some stacks: added up by rising template, or one for each, with the gaps that the list has. */
  getItemVoByPropsVOs(stacks: readonly Stack[] | null | undefined, merge?: true): ItemVO[] | undefined;
  getItemVoByPropsVOs(stacks: readonly Stack[] | null | undefined, merge: boolean): (ItemVO | undefined)[] | undefined;
  getItemVoByPropsVOs(stacks: readonly Stack[] | null | undefined, merge = true): (ItemVO | undefined)[] | undefined {
    if (!stacks?.length) return undefined;
    if (!merge) return stacks.map(stack => (stack ? this.getItemVoByPropsVO(stack) : undefined));
    const items = stacks.filter(Boolean).map(stack => this.getItemVoByPropsVO(stack));
    return mergeItems(items, later => later.num);
  }

  /** A cell that shows an item, in one of the sizes of `ItemGridVO`. */
  getItemGridVO(item: ItemVO | null | undefined, type = 1): ItemGridVO {
    return Object.assign(new ItemGridVO(), { type, num: item?.num ?? 0, itemVO: item });
  }

  /** Cells for a list of items. Gaps show the sign for adding; with `merge` equal templates share a cell. */
  getItemGridVOList(
    items: ItemText | readonly (ItemVO | undefined)[],
    merge = false,
    type = 2,
  ): ItemGridVO[] | undefined {
    const list = typeof items === 'object' ? items : this.getItemVoList(items);
    if (!list) return undefined;
    if (!merge) return list.map(item => (item ? this.getItemGridVO(item, type) : this.#gap(type)));
    return groupItems(list.filter(item => !!item)).map(group => {
      const num = group.reduce((sum, item) => sum + item.num, 0);
      return Object.assign(this.getItemGridVO(group[0], type), { num });
    });
  }

  /** What opens an item's tooltip, for the `tooltip` of a control. */
  getToolTip(item: ItemVO | null | undefined): Handler | undefined {
    return item ? tipRequest(item) : undefined;
  }

  /** The cells of the worn equipment that take a slot's pieces, joined by "|". */
  getGirdBySubType(subType: number): string {
    return `${subType}`;
  }

  /** What opens a closed cell of the backpack, counted from 1. */
  getBagLockInfo(cell: number): CellLockRow | undefined {
    return this.#bag.byCell.get(cell);
  }

  /** The same for the storage. */
  getWarehouseLockInfo(cell: number): CellLockRow | undefined {
    return this.#warehouse.byCell.get(cell);
  }

  /** The items that open cells of the backpack. */
  get unLockIds(): readonly number[] {
    return this.#bag.keyIds;
  }

  /** The items that open cells of the storage. */
  get unLockWarehouseIds(): readonly number[] {
    return this.#warehouse.keyIds;
  }

  /** The recipes for casting, in the order in which they are shown. */
  get composeList(): readonly ComposeRow[] {
    this.#recipes ??= ConfigManager.getJsonList<ComposeRow>(ConfigManager.COMPOSE)
      .sort((a, b) => b.sort - a.sort)
      .map(row => ({ ...row, props: this.getItemVoByStr(row.compoundProps) }));
    return this.#recipes;
  }

  get #bag(): CellLocks {
    this.#backpackLocks ??= new CellLocks(ConfigManager.unlockbackpack);
    return this.#backpackLocks;
  }

  get #warehouse(): CellLocks {
    this.#warehouseLocks ??= new CellLocks(ConfigManager.unlockwarehouse);
    return this.#warehouseLocks;
  }

  #slotsOf(line: number): number[] {
    return [...new Set(this.equipOf(line).map(({ subType }) => subType))];
  }

  #gap(type: number): ItemGridVO {
    return Object.assign(new ItemGridVO(), { type, showItemLock: false, url: ADD_ICON });
  }
}
