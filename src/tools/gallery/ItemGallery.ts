/*
 * Fills the page with item cells, using items from the game's tables with a few fields changed.
 * Everything waits for `readTables`, since each lookup goes through `ItemConfig`. Rows and costs
 * declared in the layout only receive a `dataSource`, while the sizes and states are cells built
 * one by one in `#addCell`. `ready` settles when all of them are in place.
 */
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { Label } from '#engine';
import { ItemGrid } from '#ui/items/ItemGrid';
import { ItemGalleryUI } from './ItemGalleryUI';
import { readTables } from './readTables';
import { startGallery } from './startGallery';

// With a quality from 1 on behind them.
const SWORD = 10_110;
const PILL = 40_000;

const BOX = 42_001;
const COIN = 240_002;
const DIAMOND = 240_003;
const RUNE = 250_002;
const LIST_LENGTH = 200;

/**
 * One cell to show. `record` holds fields for the cell's data and `cell` holds properties of the
 * control itself. The item has its own field, so `record` leaves `itemVO` out.
 */
interface State {
  readonly title: string;
  readonly item?: ItemVO;
  readonly record?: Partial<Omit<ItemGridVO, 'itemVO'>>;
  readonly cell?: Partial<ItemGrid>;
}

/**
 * The changes are written into the very object that the lookup returns. The row of stars asks for
 * one id six times with different qualities, so it depends on getting a new object each time. If
 * the lookup finds nothing, `Object.assign` throws.
 */
const item = (id: number, fields: Partial<ItemVO> = {}) =>
  Object.assign(ItemConfig.getInstance().itemVO(id)!, fields) as ItemVO;

/**
 * A function and not a constant, because the items can only be looked up once the tables are read,
 * which is long after this module loads.
 */
const states = (): State[] => [
  { title: '未解锁' },
  { title: '可解锁', record: { isFirstLock: true, redDot: true } },
  { title: '锁定', item: item(SWORD + 5), record: { isShowBindLock: true, bind: true } },
  { title: '灰', item: item(SWORD + 6), record: { gray: true } },
  { title: '红点', item: item(BOX), record: { redDot: true } },
  { title: '用完', item: item(PILL + 3), record: { zeroState: 1 } },
  { title: '淬炼', item: item(SWORD + 7), record: { strengthLv: 12 } },
  { title: '珍稀', item: item(PILL + 5, { num: 20, rare: 1 }) },
  { title: '器魂', item: item(SWORD + 4, { weaponSoul: 2 } as object) },
  { title: '已领取', item: item(PILL + 2, { num: 5 }), cell: { showGou: true } },
  { title: '摇动', item: item(PILL + 4, { num: 5 }), cell: { rotationSwing: true } },
  { title: '符文', item: item(RUNE, { para: { level: 3 } }) },
];

/** Shows item cells of all kinds, for looking at them and trying them by hand. */
export class ItemGallery extends ItemGalleryUI {
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    startGallery(this);
  }

  #fill(): void {
    this.qualities.dataSource = [1, 2, 3, 4, 5, 6].map(quality => item(SWORD + quality, { level: 0 }));
    this.stars.dataSource = [7, 8, 9, 12, 15, 24].map(quality => item(SWORD + 9, { quality, level: 0 }));
    // A plain record with an id and a count in place of an item object. The row also ends in
    // `undefined`, so it shows filled places next to an empty one.
    const pills = { templateId: 40_011, count: 20 };
    this.names.dataSource = [item(COIN, { num: 1_250_000 }), item(PILL + 6, { num: 3 }), pills, undefined];
    this.#showCosts();
    this.#showSizes();
    this.#showStates();
    this.#fillList();
  }

  #showCosts(): void {
    // Sets the role's balances before the costs are shown. The first cost, 2,000,000, is above
    // both balances, the second, 100, is below both, and the third names no needed amount.
    Object.assign(GameData.roleVO, { unBindGold: 1_234_567, diamondFill: 12_345 });
    this.cost_left.dataSource = item(COIN, { needNum: 2_000_000 });
    this.cost_center.dataSource = item(DIAMOND, { needNum: 100 });
    this.cost_right.dataSource = item(DIAMOND);
  }

  #showSizes(): void {
    let x = 58;
    for (const type of [1, 8, 2, 3, 6, 4, 7, 5]) {
      const cell = this.#addCell({ title: '', item: item(PILL + 4, { num: 8 }), record: { type } });
      cell.move(x, 538);
      // Cells differ in width by type, so each one starts 8 past the end of the one before. The
      // width is read after `#addCell` has applied the type.
      x += cell.width + 8;
    }
  }

  #showStates(): void {
    for (const [index, state] of states().entries()) {
      // Type 2 is the default, and it comes first so that a state's own record can override it.
      const cell = this.#addCell({ ...state, record: { type: 2, ...state.record } });
      // Six to a row: index 7 falls in column 1 of row 1, at x 162 and y 796.
      cell.move(58 + (index % 6) * 104, 676 + Math.floor(index / 6) * 120);
      cell.addChild(Object.assign(new Label(), { text: state.title, fontSize: 18, y: 86, centerX: 0 }));
    }
  }

  #fillList(): void {
    const { equip } = ItemConfig.getInstance();
    this.list.dataSource = Array.from({ length: LIST_LENGTH }, (_, index) => {
      // The index wraps around, so a table shorter than the list repeats its pieces, while
      // `gridID` stays unique.
      const itemVO = equip[index % equip.length];
      return Object.assign(new ItemGridVO(), { type: 2, fromType: 1, gridID: index, itemVO });
    });
  }

  #addCell({ item: itemVO, record, cell }: State): ItemGrid {
    const added = Object.assign(this.addChild(new ItemGrid()), cell);
    // `itemVO` is merged last, so nothing in the record can replace the item. The control's own
    // properties are already set when the data arrives.
    added.dataSource = Object.assign(new ItemGridVO(), record, { itemVO });
    return added;
  }
}
