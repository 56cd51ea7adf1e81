/*
 * Puts cells, rows, lists and costs on a headless stage and checks what they show, where they
 * stand and which events they send. Each test starts from a fresh core and the same small item
 * tables. The helpers build on one another: `item` makes an item from the tables, `record` wraps
 * it for a cell, and `cellWith` shows that record on the stage. `passTime` lets work that waits
 * for a later frame happen before a test looks at the result.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { BagData } from '#data/bag/BagData';
import { grid, readItems } from '#data/bag/headless';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { startGameData } from '#data/startGameData';
import { Box, type DisplayNode, registerClasses, TooltipManager, textures, View } from '#engine';
import { click, drag, open, passTime } from '#engine/headless/headless';
import { BagEvent } from '#tables/BagEvent';
import { ModuleCommand } from '#tables/ModuleCommand';
import { DragManager } from '#ui/controls/DragManager';
import { BaseGrid } from './BaseGrid';
import { ItemGrid } from './ItemGrid';
import { ItemGridHBox } from './ItemGridHBox';
import { ItemList } from './ItemList';
import { PropsCostRender } from './PropsCostRender';

const SWORD = 11;
const PILL = 21;
const BOX = 22;
const KEY = 23;
const GIFT = 31;
const COIN = 240_002;
const DIAMOND = 240_003;

beforeEach(() => {
  startCore();
  startGameData();
  readItems({
    equip: [{ id: SWORD, name: '剑', icon: 'sword', type: 1, quality: 5, level: 8 }],
    consumables: [
      { id: PILL, name: '丹', icon: 'pill', quality: 3, type: 2, redDot: 1 },
      { id: BOX, name: '匣', icon: 'box', quality: 3, type: 11 },
      { id: KEY, name: '钥', icon: 'key' },
    ],
    gift: [{ id: GIFT, name: '礼', icon: 'gift' }],
    virtualItem: [COIN, DIAMOND].map(id => ({ id, name: `${id}`, type: 2 })),
    unlockbackpack: [{ gridId: 1, confidence: `${KEY},2` }],
  });
  // This gives shortened amounts their form, as in the 125万 expected below.
  LanguageManager.langParseJson([{ id: 2909, msg: '{0}万' }]);
});

/**
 * The id must be in the tables read above. The fields are laid over what the table gives.
 */
const item = (id: number, fields: Partial<ItemVO> = {}) =>
  Object.assign(ItemConfig.getInstance().itemVO(id)!, fields) as ItemVO;

/**
 * The item is assigned before the other fields, so a value that the caller names is the last one
 * written.
 */
const record = (shown: ItemVO | undefined, fields: Partial<ItemGridVO> = {}) =>
  Object.assign(new ItemGridVO(), { itemVO: shown, ...fields });

/**
 * The cell stays on the stage; a test that opens several at one place has to remove them itself.
 */
function cellWith(shown: ItemVO | undefined, fields?: Partial<ItemGridVO>): ItemGrid {
  const cell = open(ItemGrid);
  cell.dataSource = record(shown, fields);
  passTime();
  return cell;
}

/** The marks that are seen on a cell, by name. */
function marksOf(node: DisplayNode): string[] {
  // A hidden node hides its children too, so the whole branch is left out.
  if (!node.visible) return [];
  // Only names with a capital or a $ count as marks: `rareIcon` is kept, while plain parts such as
  // `icon` drop out.
  return [node.name, ...node.children.flatMap(marksOf)].filter(name => /[A-Z$]/.test(name));
}

/** Calls of an event from now on. */
function listen(name: string): ReturnType<typeof vi.fn> {
  // The mock is both the listener and the object it is registered for.
  const heard = vi.fn();
  DispatchManager.addEventListener(name, heard, heard);
  return heard;
}

// Above 9, each five qualities share a ground. For 12, floor((12 - 10) / 5) is 0, which gives
// ground 10, and (12 - 9) % 5 gives 3 stars. 15 begins the next ground, 11, with 1 star. Quality 0
// falls back to the plain ground.
test.each([
  [{ quality: 9 }, 9, 0],
  [{ quality: 12 }, 10, 3],
  [{ quality: 15 }, 11, 1],
  [{ quality: 0 }, undefined, 0],
])('a sword of %o lies on ground %s with %i stars', (fields, ground, stars) => {
  // Stars are drawn only if their texture is found, so both kinds must be known before the cell is
  // shown.
  for (const skin of ['itemRes/img_star1.png', 'itemRes/img_star2.png']) textures.add(skin, new Texture());
  const cell = cellWith(item(SWORD, fields));
  expect(cell.bgSkin).toBe(ground ? `itemRes/img_itemBg${ground}.png` : 'itemRes/img_propBg.png');
  // A cell may have no star row at all, which counts as 0 stars below.
  const row = cell.face.children.flatMap(child => child.childNamed('chaoStar') ?? [])[0];
  expect(row?.graphics.children.length ?? 0).toBe(stars);
});

// The sword cases have a count of 1 as well, yet the corner shows the level: 8 from the table, or
// 12 when `strengthLv` is given.
test.each([
  ['one', item => record(item(PILL, { num: 1 })), '1'],
  ['one that is not said', item => record(item(PILL, { num: 1 }), { showNum: false }), ''],
  ['none left', item => record(item(PILL), { zeroState: 1 }), '0'],
  ['much money', item => record(item(COIN, { num: 1_250_000 })), '125万'],
  ['some diamonds', item => record(item(DIAMOND, { num: 12_000 })), '1.2万'],
  ['a level', item => record(item(SWORD, { num: 1 })), '8级'],
  ['a quench level', item => record(item(SWORD, { num: 1 }), { strengthLv: 12 }), '12级'],
] satisfies [string, (make: typeof item) => ItemGridVO, string][])('the corner tells of %s', (_, make, text) => {
  // No time passes here: the corner must be right as soon as the record is set.
  const cell = open(ItemGrid);
  cell.dataSource = make(item);
  expect(cell.rbLab.visible ? cell.rbLab.text : '').toBe(text);
});

test('a cell that is used again shows nothing of what it showed before', () => {
  // This turns on as many marks as it can, so that anything left behind shows up after the next
  // record.
  const cell = cellWith(item(SWORD, { bind: true, rare: 2, para: '剑' }), { isShowBindLock: true, redDot: true });
  Object.assign(cell, { showName: true, showGou: true }).refresh();
  expect(marksOf(cell)).toEqual(['decLayer', 'rareIcon', 'imgGou', '$$redPoint']);
  // A record without an item clears name, marks and tint; null in place of a record hides the
  // whole cell, as checked below.
  cell.dataSource = record(undefined, { showItemLock: false });
  expect([marksOf(cell), cell.htmlName.text, cell.icon.tint]).toEqual([[], '', 0xffffff]);
  cell.dataSource = null;
  expect(cell.visible).toBe(false);
});

test('without a size of its own a cell is as large as its ground, and its picture stands in the middle', () => {
  // The skins are named before their textures exist, so the cell has to lay itself out again when
  // they arrive.
  const cell = Object.assign(open(BaseGrid), { bgSkin: 'ground.png', iconSkin: 'icon.png' });
  const addPicture = (name: string, side: number) =>
    textures.add(name, new Texture({ source: new TextureSource({ width: side, height: side }) }));
  addPicture('ground.png', 98);
  addPicture('icon.png', 71);
  passTime();
  // (98 - 71) / 2 is 13.5, and the picture stands on the whole pixel below.
  expect([cell.width, cell.icon.x, cell.icon.y]).toEqual([98, 13, 13]);
  cell.icon.size(32, 32);
  passTime();
  // The picture's own size now counts: (98 - 32) / 2 = 33.
  expect(cell.icon.x).toBe(33);
  cell.size(64, 64);
  passTime();
  // With a size given, the ground is stretched to it and the picture is centred anew: (64 - 32) /
  // 2 = 16.
  expect([cell.bg.width, cell.icon.x]).toEqual([64, 16]);
});

test('the red point goes back to the pool while nobody sees the cell', () => {
  // The pill has `redDot` in its table, but that lights a cell only in the bag, which is
  // `fromType` 1.
  const cell = cellWith(item(PILL), { fromType: 1 });
  expect(marksOf(cell)).toEqual(['$$redPoint']);
  cell.removeSelf();
  expect(marksOf(cell)).toEqual([]);
  // The same cell gets its point back on the stage without being given its record again.
  expect(marksOf(open(cell))).toEqual(['$$redPoint']);
  // An item that cannot be used now (`canUseNum` 0) does not light its cell.
  cell.dataSource = record(item(PILL, { canUseNum: 0 }), { fromType: 1 });
  expect(marksOf(cell)).toEqual([]);
});

test('the first closed cell of the bag calls when the player holds its key', () => {
  const closed = { isFirstLock: true, fromType: 1 };
  // The table asks two keys for cell 1, so one key is not enough.
  BagData.getInstance().initData([grid({ tempId: KEY, num: 1 })]);
  expect(marksOf(cellWith(undefined, closed))).toEqual([]);
  BagData.getInstance().initData([grid({ tempId: KEY, num: 2 })]);
  expect(marksOf(cellWith(undefined, closed))).toEqual(['$$redPoint']);
});

test('a click opens the tooltip, or the panel of what is chosen or looked at first', () => {
  // The tooltip's class is registered by name, and an empty view is enough to see which item it
  // was given.
  class ItemTips extends View {}
  registerClasses({ ItemTips });
  const tips = open(TooltipManager);
  const panel = listen(ModuleCommand.PROP_PANEL_USE);
  const opened = (id: number, fields?: Partial<ItemGridVO>) => {
    const cell = cellWith(item(id), fields);
    // Opening the cell is over, so only calls made by the click are counted.
    panel.mockClear();
    click(cell);
    // The tooltip must hold this very item; one left from an earlier click does not count.
    const result = [tips.currTip?.dataSource === cell.dataSource!.itemVO, panel.mock.calls.length];
    // Otherwise the next cell would open on top of this one.
    cell.removeSelf();
    return result;
  };
  expect(opened(PILL)).toEqual([true, 0]);
  expect(opened(PILL, { showTip: false })).toEqual([false, 0]);
  expect(opened(PILL, { fromType: 2 })).toEqual([false, 0]);
  // The gift opens a panel by its `bigType`, the box by its type 11; the pill, of type 2, does
  // not.
  for (const id of [GIFT, BOX]) expect(opened(id)).toEqual([false, 1]);
});

test('an item that is dropped asks the bag to move it, wear it or take it out', () => {
  // Two cells of the bag and one of the storage, with `gridID` 3, 4 and 5, stand 200 pixels apart.
  const cells = [1, 1, 2].map((fromType, index) => {
    const cell = cellWith(item(SWORD, { id: 7 }), { fromType, gridID: 3 + index });
    return Object.assign(cell, { x: index * 200, isDragEnable: true, isDropEnable: true });
  });
  const body = open(Box).size(98, 98).move(0, 300);
  DragManager.instance.pushDropTarget(body, 'body');
  const [move, take, wear] = [BagEvent.BAG_ITEM_MOVE, BagEvent.WAREHOUSE_ITEM_TO_BAG, BagEvent.BAG_EQUIP_USE].map(
    listen,
  );
  // A plain click must ask for nothing: each list of calls below holds just the one from a drag.
  click(cells[0]!);
  drag(cells[0]!, 200, 0);
  drag(cells[2]!, -200, 0);
  drag(cells[0]!, 0, 300);
  // Both drags end on the middle cell, whose `gridID` 4 is sent as 5.
  expect(move!.mock.calls).toEqual([[expect.objectContaining({ id: 7, targetGridId: 5 })]]);
  expect(take!.mock.calls).toEqual([[expect.objectContaining({ id: 7, targetGridId: 5 })]]);
  expect(wear!.mock.calls).toEqual([[cells[0]!.dataSource!.itemVO]]);
});

test('a row takes items, stacks and gaps, and shares its spare cells', () => {
  const row = open(ItemGridHBox);
  // An item, a bare stack and a gap can stand in one row; the gap shows the picture for adding.
  row.dataSource = [item(PILL, { num: 3 }), { templateId: PILL, count: 20, bind: 1 }, undefined];
  const [pill, stack, gap] = row.cells;
  expect([pill!.rbLab.text, stack!.rbLab.text, gap!.iconSkin]).toEqual(['3', '20', 'itemRes/img_itemAdd.png']);
  // Shrinking the row to one item frees its other two cells, which the second row is then expected
  // to take over.
  row.dataSource = [item(PILL, { num: 3 })];
  const other = Object.assign(open(ItemGridHBox), { lock: true, showName: true });
  // In a string, | parts the items and a comma parts id and count; the count may be left out.
  other.dataSource = `${PILL},5|${SWORD}`;
  expect(other.cells).toEqual([stack, gap]);
  expect(other.cells.map(cell => cell.htmlName.text)).toEqual(['丹', '剑']);
  expect(other.cells.map(marksOf)).toEqual([['decLayer'], ['decLayer']]);
  // Showing names must not write `para` into the shared template, or other cells would show it
  // too.
  expect(ItemConfig.getInstance().getItemByTemplateId(PILL).para).toBeUndefined();
  other.dataSource = SWORD;
  // The row now needs one cell, so the other is free; shown by itself, it must lose the picture of
  // the gap.
  gap!.showItem(PILL);
  expect([other.cells.map(cell => cell.htmlName.text), gap!.iconSkin]).toEqual([['剑'], 'res/icon/big/pill.png']);
});

test('a row stands where it is told, and at the start when it is longer than its box', () => {
  const row = Object.assign(open(ItemGridHBox), { width: 300, height: 120, align: 'center', valign: 'bottom' });
  const placeOf = (count: number) => {
    // Gaps take as much room as items, so no items are needed to check places.
    row.dataSource = Array(count).fill(null);
    passTime();
    const { x, y } = row.cells[0]!.toStage({ x: 0, y: 0 });
    return [x, y];
  };
  // A cell is 98 wide and high: (300 - 98) / 2 = 101 across, and 120 - 98 = 22 down.
  expect(placeOf(1)).toEqual([101, 22]);
  // Four cells need 3 * 120 + 98 = 458 of 300 pixels. Centred, the first would begin left of the
  // box, out of reach, so the row starts at 0.
  expect(placeOf(4)).toEqual([0, 22]);
  // The third cell is the last in sight, and half of it.
  expect(row.cells.map(({ x }) => x)).toEqual([0, 120, 240, 360]);
  drag(row, -100, 0);
  expect(row.hScrollBar.value).toBeGreaterThan(0);
});

test('swinging cells are clicked without a tooltip', () => {
  const row = Object.assign(open(ItemGridHBox), { rotationEff: true, clickHandler: vi.fn() });
  row.dataSource = [item(PILL), item(PILL)];
  passTime(200);
  // Only the face turns, and 200 ms are enough for it to have left its resting place.
  expect(row.cells[1]!.face.rotation).not.toBe(0);
  click(row.cells[1]!);
  expect(row.clickHandler).toHaveBeenCalledWith(row.cells[1], 1);
  expect(row.cells[1]!.tooltip).toBeFalsy();
  row.removeSelf();
  // Off the stage the swing ends upright, so that the cell can be used again elsewhere.
  expect(row.cells[1]!.face.rotation).toBe(0);
});

test('a list gives its cells their size and goes on with those it has', () => {
  // Type 2 means cells of 84: five of them with four gaps of 3 take 432 of the 450 pixels.
  const list = Object.assign(open(ItemList), { type: 2, repeatX: 5, width: 450, height: 300 });
  list.dataSource = Array.from({ length: 200 }, () => record(item(PILL)));
  passTime();
  const first = new Set(list.cells);
  list.scrollTo(60);
  passTime();
  // These are cells that were made only after scrolling; there must be none.
  const spare = list.cells.filter(cell => !first.has(cell));
  expect([list.cells[0]!.width, spare.length]).toEqual([84, 0]);
});

test('a list scrolls where it can, and else lets its items be dragged', () => {
  // Cells of 99 with gaps of 3 stand 102 apart, so three columns fit and the 30 items need
  // scrolling only up and down.
  const list = Object.assign(open(ItemList), { repeatX: 3, width: 330, height: 300 });
  list.dataSource = Array.from({ length: 30 }, (_, gridID) => record(item(PILL), { fromType: 1, gridID }));
  passTime();
  const move = listen(BagEvent.BAG_ITEM_MOVE);
  drag(list.cells[0]!, 200, 0);
  // Slightly more across than down still carries the item: one column and one row on is `gridID`
  // 4, sent as 5.
  drag(list.cells[0]!, 102, 101);
  expect([move.mock.calls.map(([moved]) => moved.targetGridId), list.scrollBar.value]).toEqual([[3, 5], 0]);
  // A drag straight up scrolls the list and must not add a third move.
  drag(list.cells[3]!, 0, -102);
  expect(move).toHaveBeenCalledTimes(2);
  expect(list.scrollBar.value).toBeGreaterThan(0);
});

// Shortened amounts are cut, not rounded: 1,234,567 is written as 123.45万. Without a price only
// the owned number stands there, in full and in the usual colour, and owning anything is enough.
test.each([
  ['too few coins', COIN, { needNum: 2_000_000 }, '123.45万/200万', '#e74444', false],
  ['enough diamonds', DIAMOND, { needNum: 100 }, '1.23万/100', '#2c925b', true],
  ['diamonds without a price', DIAMOND, {}, '12345', '#fbf9fa', true],
  ['things of the bag', PILL, { needNum: 3 }, '2/3', '#e74444', false],
])('a cost tells of %s', (_, id, fields, text, color, enough) => {
  // Coins and diamonds are counted from the role, pills from the bag, so both are filled before
  // the cost is shown.
  Object.assign(GameData.roleVO, { unBindGold: 1_234_567, diamondFill: 12_345 });
  BagData.getInstance().initData([grid({ tempId: PILL, num: 2 })]);
  const cost = open(PropsCostRender);
  cost.dataSource = item(id, fields);
  expect([cost.txtNum.text, cost.txtNum.color, cost.enough]).toEqual([text, color, enough]);
});

test('a long cost stays beside its icon', () => {
  const cost = open(PropsCostRender);
  const { row, txtNum } = cost;
  // One cost is used for all three, so each longer text has to fit where a shorter one stood.
  const lengths = [200, 10_000, 10_000_000].map(needNum => {
    cost.dataSource = item(PILL, { needNum });
    return [txtNum.text, row.width <= cost.width];
  });
  // Pills are no currency, so their amounts stay in full figures and the text's width is limited
  // instead.
  expect(lengths).toEqual([
    ['0/200', true],
    ['0/10000', true],
    ['0/10000000', true],
  ]);
});

test('a cost follows the bag while it is shown', () => {
  const cost = open(PropsCostRender);
  // The cost is set while the bag holds no pills, so 2/2 can only come from the event.
  cost.dataSource = item(PILL, { needNum: 2 });
  BagData.getInstance().initData([grid({ tempId: PILL, num: 2 })]);
  DispatchManager.dispatchEventN(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [], []);
  expect([cost.txtNum.text, cost.enough]).toEqual(['2/2', true]);
  cost.removeSelf();
  // Once it has left the stage, a further change must not fill it again.
  DispatchManager.dispatchEventN(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [], []);
  expect([cost.dataSource, cost.enough]).toEqual([null, false]);
});
