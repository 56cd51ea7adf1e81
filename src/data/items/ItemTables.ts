import { DebugAlert } from '#core/DebugAlert';
import { ConfigManager } from '#core/resources/ConfigManager';
import { fileUnder, type TableRow } from '#core/resources/rows';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { GameData } from '#data/GameData';
import type { SuitRow } from '#data/roles/RoleGradeConfig';
import { attempt, clock, type Handler } from '#engine';
import type { ConsumablesVO } from './ConsumablesVO';
import type { EquipVO } from './EquipVO';
import type { FunctionalItemVO } from './FunctionalItemVO';
import type { GiftBagVo } from './GiftBagVo';
import type { GiftDataVO } from './GiftDataVO';
import { ItemKind } from './ItemKind';
import { ItemVO } from './ItemVO';
import { itemTemplates } from './itemTemplates';
import type { VirtualItemVO } from './VirtualItemVO';

/** An item's looks for men (1) and for women (2), in place of those of its own row. */
interface LooksRow {
  readonly props: number;
  readonly icon1?: string | number;
  readonly icon2?: string | number;
  readonly effect?: number;
  readonly effect2?: number;
}

interface GiftRow {
  readonly packageId: number;
  readonly id: number;
  readonly number: number;
  readonly occupation?: number;
  readonly sex?: number;
  readonly binding?: number;
}

/** How long the tables may hold up a frame, in ms. */
const SLICE_MS = 4;
const PET_ITEM = 17;

function reportMissing(tempId: number): void {
  if (tempId > 0) console.warn(DebugAlert.alert_message(`道具配置表无 tempId == ${tempId}的物品`));
}

/** An item without a picture. It stands where nothing is known of the item. */
export function blankItem(): ItemVO {
  return Object.assign(new ItemVO(), { icon: '-1' });
}

/** The item tables: a template for each item, and what belongs to it. */
export class ItemTables {
  // Kinds of items, their `bigType`.
  static readonly EQUIP = 1;
  static readonly CONSUMABLES = 2;
  static readonly FUNCTIONAL = 3;
  static readonly VIRTUAL = 4;
  static readonly GIFT = 5;
  /** An attribute and a pet that are shown as items. */
  static readonly EXTRA_ATTR = 7;
  static readonly PET = 8;

  /** Runs once when all tables are read. */
  callBack: Handler | null = null;
  /** What the pieces of a suit give, by suit. */
  readonly equipSuitDic = new Map<number, SuitRow[]>();

  readonly #looks = new Map<number, LooksRow>();
  readonly #gifts = new Map<number, GiftRow[]>();
  readonly #consumables = this.#kind('consumables', ItemTables.CONSUMABLES, itemTemplates.consumable);
  readonly #equip = this.#kind('equip', ItemTables.EQUIP, itemTemplates.equipment);
  readonly #functionalItem = this.#kind('functionalItem', ItemTables.FUNCTIONAL, itemTemplates.functional);
  readonly #gift = this.#kind('gift', ItemTables.GIFT, itemTemplates.gift);
  readonly #virtualItem = this.#kind('virtualItem', ItemTables.VIRTUAL, itemTemplates.virtual);
  /** In the order in which an id is looked up. */
  readonly #kinds: readonly ItemKind<ItemVO>[] = [
    this.#consumables,
    this.#equip,
    this.#functionalItem,
    this.#gift,
    this.#virtualItem,
  ];

  /** The templates of each kind in the order of their table. */
  get consumables(): readonly ConsumablesVO[] {
    return this.#consumables.all;
  }

  get equip(): readonly EquipVO[] {
    return this.#equip.all;
  }

  /** The pieces of some lines of equipment, much quicker than by a search in `equip`. */
  equipOf(...types: readonly number[]): EquipVO[] {
    return this.#equip.ofType(...types);
  }

  get functionalItem(): readonly FunctionalItemVO[] {
    return this.#functionalItem.all;
  }

  get gift(): readonly GiftBagVo[] {
    return this.#gift.all;
  }

  get virtualItem(): readonly VirtualItemVO[] {
    return this.#virtualItem.all;
  }

  /** Reads the tables, one a frame and a large one over several, then runs `callBack`. */
  init(): void {
    const [first, ...others] = this.#kinds.map(kind => kind.read());
    this.#read([this.#readLooks(first!), ...others, this.#readSuits(), this.#readGifts()]);
  }

  /** A new copy of an item, to be given a count. A blank for an id that no table holds, nothing for what is no id. */
  itemVO(tempId: number): ItemVO | undefined {
    // An id may stand in tables of several kinds: copies are of the last one, the shared template is the first.
    const template = this.#templatesOf(tempId).at(-1);
    if (template) return template.clone();
    reportMissing(tempId);
    return tempId > 0 ? blankItem() : undefined;
  }

  /** The shared template, which nobody may change, or a blank. */
  getItemByTemplateId(tempId: number): ItemVO {
    const [template] = this.#templatesOf(tempId);
    if (!template) reportMissing(tempId);
    return template ?? blankItem();
  }

  /** What a gift bag holds for a job; without one, what it holds for everybody. */
  getGiftData(packageId: number, job = 0): GiftDataVO[] {
    return (this.#gifts.get(packageId) ?? [])
      .filter(({ occupation }) => !Number(occupation) || Number(occupation) === job)
      .map(row => this.#giftOf(row));
  }

  /** The item that stands for a pet. */
  getPetItem(petId: number): VirtualItemVO | undefined {
    return this.#virtualItem.ofType(PET_ITEM).find(({ parameter }) => Number(parameter) === petId);
  }

  #kind<Item extends ItemVO>(table: string, bigType: number, make: (row: TableRow) => Item): ItemKind<Item> {
    return new ItemKind(table, row => this.#dress(Object.assign(make(row), { bigType })));
  }

  #templatesOf(tempId: number): ItemVO[] {
    return this.#kinds.flatMap(kind => kind.get(tempId) ?? []);
  }

  /** Some items look different for men and women. */
  #dress<Item extends ItemVO>(item: Item): Item {
    const looks = this.#looks.get(item.tempId);
    if (!looks) return item;
    const isMan = GameData.roleVO.sex === 1;
    item.icon = `${(isMan ? looks.icon1 : looks.icon2) || item.icon}`;
    item.effect = Number(isMan ? looks.effect : looks.effect2) || item.effect;
    return item;
  }

  #giftOf({ packageId, id, number, occupation, sex, binding }: GiftRow): GiftDataVO {
    const vo = this.itemVO(Number(id));
    if (vo) Object.assign(vo, { num: Number(number), bind: Number(binding) === 1 });
    return { packageId, id, number, occupation: Number(occupation) || 0, sex: Number(sex) || 0, vo };
  }

  /** Goes on with the first table for a while and leaves the rest to the next frame. One that cannot be read is left out. */
  #read(tables: Generator<void>[]): void {
    const end = clock.steady() + SLICE_MS;
    let isRead = false;
    while (!isRead && clock.steady() < end) {
      isRead = true;
      attempt(() => {
        isRead = !!tables[0]!.next().done;
      });
    }
    if (isRead) tables.shift();
    if (tables.length) SeparateFrame.pushOnceNextFrame(this.#read, this, [tables]);
    else this.#finish();
  }

  #finish(): void {
    const { callBack } = this;
    this.callBack = null;
    callBack?.run();
  }

  *#readLooks(items: Generator<void>): Generator<void> {
    for (const row of ConfigManager.eachRow<LooksRow>(ConfigManager.iconClassify)) {
      this.#looks.set(Number(row.props), row);
      yield;
    }
    yield* items;
  }

  *#readSuits(): Generator<void> {
    for (const row of ConfigManager.eachRow<SuitRow>(ConfigManager.equipSuit)) {
      fileUnder(this.equipSuitDic, Number(row.id), row);
      yield;
    }
  }

  *#readGifts(): Generator<void> {
    for (const row of ConfigManager.eachRow<GiftRow>(ConfigManager.giftData)) {
      fileUnder(this.#gifts, Number(row.packageId), row);
      yield;
    }
  }
}
