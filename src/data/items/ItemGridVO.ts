import { EquipVO } from './EquipVO';
import { type ComposeRow, ItemConfig } from './ItemConfig';
import type { ItemVO } from './ItemVO';

/** What a cell needs of a pet that is shown as an item. */
interface PetItem extends ItemVO {
  readonly resourceId: number | string;
  readonly infoVO?: { readonly state: number };
}

/** Cells of this size show no effects. */
const WITHOUT_EFFECT = 3;
/** The two lines of formation equipment. */
const FORMATION = [7, 8];

/** Formation pieces have a picture for each suit and quality, and a plain one for pieces without a suit. */
function formationUrl({ suit, quality }: EquipVO): string {
  const [row] = ItemConfig.getInstance().equipSuitDic.get(suit) ?? [];
  return `res/ui/spriteFront/${row ? `${row.id}0` : ''}${quality}.png`;
}

function iconUrl(item: ItemVO): string {
  if (item instanceof EquipVO && FORMATION.includes(item.type)) return formationUrl(item);
  return item.icon && item.icon !== '0' ? `res/icon/big/${item.icon}.png` : '';
}

/** What one item cell shows: an item, and how it is shown there. */
export class ItemGridVO {
  static readonly classType = 'modules.bag.vo.ItemGridVO';

  /** The size: 1 is 98 pixels square, 2 84, 3 80, 4 64, 5 32, 6 75, 7 40, 8 94. */
  type = 1;
  url = '';
  effUrl = '';
  /** Stands in the corner when the item has no mark of its own. */
  leftTopUrl = '';
  bgSkin = '';
  /** The container or view that it belongs to, which says what drags and clicks do. */
  fromType = 0;
  gridID = 0;
  /** The cell onto which it is dropped. */
  targetGridId = 0;
  /** Above 0 the count shows also when it is 0 or 1; with 1 an empty cell is dark. */
  zeroState = 0;
  showNum = true;
  /** The item's name stands under it. Set it before the item. */
  showName = false;
  showTip = true;
  showClickTip = true;
  /** An empty cell shows a lock. */
  showItemLock = true;
  isFirstLock = false;
  isShowBindLock = false;
  bind = false;
  redDot = false;
  /** Grey cells cannot be clicked. */
  gray = false;
  /** Stands in place of the item's level. */
  strengthLv: string | number = '';
  /** A pet's state: 1 when it fights. */
  state = 0;
  /** The recipe whose product the cell shows. */
  composeMode?: ComposeRow;

  #itemVO: ItemVO | undefined;
  #num = 0;
  #id = 0;
  #tempId = 0;

  get itemVO(): ItemVO | undefined {
    return this.#itemVO;
  }

  /** The cell takes its pictures from the item, and its count if there is one. */
  set itemVO(item: ItemVO | null | undefined) {
    this.#itemVO = item ?? undefined;
    if (!item || !(item.bigType > 0)) {
      this.#num = 0;
      this.url = this.effUrl = '';
    } else if (item.bigType === ItemConfig.EXTRA_ATTR) {
      this.url = `res/icon/attr/${item.icon}${item.quality > 0 ? item.quality : ''}.png`;
    } else if (item.bigType === ItemConfig.PET) {
      const { resourceId, infoVO } = item as PetItem;
      this.url = `res/icon/pet/head/${resourceId}.png`;
      this.state = infoVO?.state ?? 0;
    } else {
      this.#show(item);
    }
  }

  /** The cell's own count, else the item's. The same holds for the two ids. */
  get num(): number {
    return this.#num || (this.#itemVO?.num ?? 0);
  }

  set num(count: number) {
    this.#num = count;
  }

  get id(): number {
    return this.#id || (this.#itemVO?.id ?? 0);
  }

  set id(id: number) {
    this.#id = id;
  }

  get tempId(): number {
    return this.#tempId || (this.#itemVO?.tempId ?? 0);
  }

  set tempId(tempId: number) {
    this.#tempId = tempId;
  }

  /** Empties the cell. What else was set stays, so whoever takes it from the pool sets it up anew. */
  dispose(resetClickTip = true): void {
    this.itemVO = undefined;
    this.bind = this.showNum = this.showName = this.redDot = false;
    if (resetClickTip) this.showClickTip = true;
  }

  #show(item: ItemVO): void {
    this.#num = item.num || this.#num;
    if (this.showName) item.para = item.name;
    this.url = iconUrl(item);
    const hasEffect = this.type !== WITHOUT_EFFECT && item.effect;
    this.effUrl = hasEffect ? `res/animation/item/effb${item.effect}.json` : '';
  }
}
