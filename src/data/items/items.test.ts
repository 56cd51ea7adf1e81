/*
 * Runs the item tables end to end: rows become templates, templates become copies, item strings
 * and server stacks become counted items, and those fill cells, tooltips and purse checks. Before
 * each test the core and the game data start, a library built from `tables` is opened, and
 * `readItems` leaves the loaded config in `items`. Loading is spread over frames of simulated
 * time, so the tables can be relied on only after `passTime`. Tests that need another library,
 * role or callback start the core again and repeat the load themselves.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { Box, Handler, Label, registerClasses, TooltipManager, View } from '#engine';
import { click, open, passTime, takeFaults } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { ClientConst } from '#tables/ClientConst';
import { ConsumablesVO } from './ConsumablesVO';
import { EquipVO } from './EquipVO';
import { ItemConfig } from './ItemConfig';
import { ItemGridVO } from './ItemGridVO';
import { ItemVO } from './ItemVO';

/**
 * Enough simulated time for the whole load. After one `passTime()` and 4 * 17 ms more, the
 * callback has still not come.
 */
const SETTLED_MS = 300;

/**
 * Some ids clash on purpose: 1002 stands twice among the consumables, and 7 is both a consumable
 * and a gift. Changing a row can shift the counts and sums expected in several tests.
 */
const tables = {
  iconClassify: [{ props: 3002, icon1: 'sword', icon2: '', effect: 4 }],
  consumables: [
    { id: 1001, name: '聚气丹', icon: 'pill', effect: 2, type: 2, parameter: '3,4', redDot: 1 },
    { id: 1002, name: '旧名' },
    { id: 1002, name: '百宝匣', levUp: '', type: 80, parameter: '1,2|3' },
    { id: 3002, name: '令牌', icon: 'token' },
    { id: 7, name: '两界丹' },
  ],
  equip: [
    { id: 11, name: '剑', type: 1, lv: 0, level: 8, sex: 2, attrs: 'hpMax,50', combatAttrs: 'baoJi,5|xiXue,6' },
    { id: 12, name: '阵旗', type: 8, quality: 4, sex: 1 },
    { id: 13, name: '宝甲', type: 9 },
  ],
  functionalItem: [{ id: 21, name: '符文', type: 6, parameter: '1,2' }],
  gift: [{ id: 7, name: '礼包', money: 2 }],
  virtualItem: [
    { id: 240002, name: '铜钱', type: 2 },
    { id: 31, type: 17, parameter: '501' },
  ],
  equipSuit: [{ id: 12, num: 2 }],
  giftData: [
    { packageId: 7, id: 1001, number: 3, binding: 1 },
    { packageId: 7, id: 11, number: 1, occupation: 2 },
  ],
  unlockbackpack: [
    { gridId: 41, confidence: '1001,2' },
    { gridId: 42, confidence: '1001,3' },
    { gridId: 43, confidence: '3002,1' },
  ],
  compose: [
    { id: 1, sort: 1, compoundProps: '1001,3' },
    { id: 2, sort: 5, compoundProps: '3002,1' },
  ],
};

/**
 * Assigned from `getInstance` after the core has started, so a test that calls `startCore` again
 * must assign it again before using it.
 */
let items: ItemConfig;
let warn: ReturnType<typeof vi.spyOn>;

/** What a list of items holds: template, count and needed count. */
const shown = (list?: readonly ItemVO[]) => list?.map(({ tempId, num, needNum }) => [tempId, num, needNum]);

/**
 * `init` only begins the load; passing the time finishes it. The library must be open already,
 * because the first table is read within `init` itself.
 */
function readItems(): void {
  items = ItemConfig.getInstance();
  items.init();
  passTime(SETTLED_MS);
}

beforeEach(() => {
  startCore();
  startGameData();
  // Keeps expected warnings off the console and lets a test check them.
  warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  ConfigManager.openLibrary(library(tables));
  readItems();
});

test('reads one table a frame and calls back once', () => {
  startCore();
  ConfigManager.openLibrary(library(tables));
  const done = vi.fn();
  items = ItemConfig.getInstance();
  items.callBack = new Handler(null, done);
  items.init();
  // No frame has passed yet, but the consumables are there. Their five rows give four items, since
  // the two rows with id 1002 become one.
  expect([items.consumables.length, items.equip.length]).toEqual([4, 0]);
  passTime();
  expect([items.equip.length, items.functionalItem.length]).toEqual([3, 0]);
  passTime(4 * 17);
  expect(done).not.toHaveBeenCalled();
  passTime(SETTLED_MS);
  expect(done).toHaveBeenCalledOnce();
  expect(() => new ItemConfig()).toThrow('请采用单例模式创建实例!');
});

test('a damaged row or table stops nothing', () => {
  startCore();
  // The second row breaks off in the middle of a key and the third is a bare null, so only ids 1
  // and 3 can survive.
  const consumables = strToU8(`{"id":1}\r\n{"id":2,"na\r\nnull\r\n{"id":3}`);
  ConfigManager.openLibrary(zipSync({ consumables, virtualItem: strToU8('{"id":5}') }));
  const fail = () => {
    throw new Error('The table cannot be inflated');
  };
  // This table fails when its content is asked for, not when it is registered, so the error arises
  // in the middle of the load.
  ConfigManager.xmlData.set('gift', { name: 'gift', text: fail, pieces: fail });
  const done = vi.fn();
  ItemConfig.getInstance().callBack = new Handler(null, done);
  readItems();
  expect(items.consumables.map(({ tempId }) => tempId)).toEqual([1, 3]);
  expect(items.virtualItem).toHaveLength(1);
  expect(done).toHaveBeenCalledOnce();
  // The number matches the three damaged places: the cut row, the null row and the gift table.
  expect(takeFaults()).toHaveLength(3);
});

test('turns the columns of each kind into its fields', () => {
  const [pill, box] = ['1001', '1002'].map(id => items.itemVO(Number(id)) as ConsumablesVO);
  // The pill's row has no `levUp`, which reads as 99999. Its '3,4' is split at the comma, while
  // '1,2|3' of the box is split at the bar and keeps '1,2' whole.
  expect(pill).toMatchObject({ bigType: 2, levUp: 99999, propsParam: '3,4', parameter: ['3', '4'], redDot: true });
  expect(box).toMatchObject({ name: '百宝匣', parameter: ['1,2', '3'] });
  // Sex 2 in the table becomes 0 here, and of the two pairs in `combatAttrs` only the first is
  // kept.
  expect(items.itemVO(11)).toMatchObject({
    bigType: 1,
    level: 8,
    sex: 0,
    baseAttrs: [{ key: 'hpMax', value: '50' }],
    combatAttrs: { key: 'baoJi', value: '5' },
    resAttrs: undefined,
  });
  // Sex 1 stays as it is, and a row without the column gives -1.
  expect([items.equip[1]!.sex, items.equip[2]!.sex]).toEqual([1, -1]);
  expect(items.functionalItem[0]!.parameter).toEqual([1, 2]);
  expect(items.gift[0]).toMatchObject({ bigType: 5, moneyType: 2 });
});

// With sex 1 the row of `iconClassify` replaces both picture and effect. With sex 0 the item keeps
// its own icon 'token' and has effect 0.
test.each([
  [1, 'sword', 4],
  [0, 'token', 0],
])('an item may look different for sex %i', (sex, icon, effect) => {
  startCore();
  GameData.roleVO.sex = sex;
  ConfigManager.openLibrary(library(tables));
  readItems();
  expect(items.itemVO(3002)).toMatchObject({ icon, effect });
});

test('gives copies and the shared template, and a blank for an unknown id', () => {
  // Id 7 exists in two tables, and the two lookups differ: `itemVO` finds the gift,
  // `getItemByTemplateId` the consumable.
  expect(items.itemVO(7)!.name).toBe('礼包');
  expect(items.getItemByTemplateId(7)).toBe(items.getItemByTemplateId(7));
  expect(items.getItemByTemplateId(7).name).toBe('两界丹');
  // Zero and NaN count as no item and pass silently. Only a real but unknown id warns and yields a
  // blank.
  expect([items.itemVO(0), items.itemVO(Number.NaN)]).toEqual([undefined, undefined]);
  expect(items.getItemByTemplateId(0).icon).toBe('-1');
  expect(warn).not.toHaveBeenCalled();
  expect(items.itemVO(123456789)).toMatchObject({ icon: '-1', tempId: 0, bigType: 0 });
  expect(warn).toHaveBeenCalledExactlyOnceWith('道具配置表无 tempId == 123456789的物品');
});

test('a copy leaves behind what belongs to one place', () => {
  const sword = items.itemVO(11) as EquipVO;
  Object.assign(sword, { para: '剑', functionID: 3, num: 2, position: 1, attNum: 4, score: 9 });
  // The cast spares the test the other fields of the record; only `baseAttrs` is really there.
  sword.tipVO = { eg: { ...({} as NonNullable<ItemVO['tipVO']>['eg'])!, baseAttrs: [] }, ownerType: 0 };
  const copy = sword.clone();
  expect(copy).toBeInstanceOf(EquipVO);
  expect(copy).toMatchObject({ num: 2, position: 1, score: 9, attNum: 0, functionID: 0, para: undefined });
  expect([copy.tipVO, copy.baseAttrs]).toEqual([undefined, []]);
  // Equipment keeps its position in a copy, but a consumable goes back to 0.
  const pill = Object.assign(new ConsumablesVO(), { position: 1, name: '丹' }).clone();
  expect(pill).toMatchObject({ position: 0, name: '丹' });
});

test.each([
  [-3, 0],
  [0, 0],
  [Number.NaN, 0],
  [2.5, 2.5],
])('a count of %d is kept as %d', (count, kept) => {
  const item = new ItemVO();
  item.num = count;
  expect(item.num).toBe(kept);
});

// The parts are id, count, bind, rare and star. `needNum` keeps the count as written, so
// '240002,-5' gives -5 while `num` stops at 0. Text without a usable id ends as the blank with
// `tempId` -10.
test.each([
  ['240002,0', { num: 1, needNum: 0 }],
  ['240002', { num: 1, needNum: Number.NaN }],
  [240002, { num: 1 }],
  ['240002,-5', { num: 0, needNum: -5 }],
  ['1001,2,0,3,4', { num: 2, bind: false, rare: 3, star: 4 }],
  [' 1001 , 2 ,1', { tempId: 1001, num: 2, bind: true }],
  ['', { tempId: -10, icon: '-1' }],
  ['x,5', { tempId: -10 }],
])('reads the item %j', (text, values) => {
  expect(items.getItemVoByStr(text)).toMatchObject(values);
});

test('reads item lists, part by part or added up by template', () => {
  expect(items.getItemVoList('')).toBeUndefined();
  // The empty part after the bar keeps its place in the list, with an empty `para` instead of a
  // name.
  expect(items.getItemVoList('1001,2|', true)!.map(({ para }) => para)).toEqual(['聚气丹', '']);
  expect(items.getItemVoList('|')).toEqual([items.nullItem, items.nullItem]);
  // The two parts of 3002 add up to 1 + 4 = 5, and 1001 comes first although the text begins with
  // 3002.
  expect(shown(items.getItemVoList1('3002,1|1001,2|3002,4'))).toEqual([
    [1001, 2, 2],
    [3002, 5, 5],
  ]);
  const [first, second] = [items.itemVO(3002)!, items.itemVO(3002)!];
  Object.assign(first, { num: 1, needNum: 2 });
  Object.assign(second, { num: 4, needNum: 3 });
  const list = [items.nullItem, first, second];
  // The caller's own array is changed and returned: the first item of a template takes the sums, 1
  // + 4 and 2 + 3, and the blank moves to the end.
  expect(items.getItemVOAdd(list)).toBe(list);
  expect(list).toEqual([first, items.nullItem]);
  expect(shown([first])).toEqual([[3002, 5, 5]]);
  expect(items.getItemVOAdd([])).toBeUndefined();
});

test('reads the stacks of the server', () => {
  const stack = (count: number) => ({ templateId: 3002, count, bind: 1 });
  expect(shown(items.getItemVoByPropsVOs([stack(1), null, stack(4)]))).toEqual([[3002, 5, 4]]);
  expect(items.getItemVoByPropsVO(stack(2))).toMatchObject({ num: 2, bind: true, needNum: 0 });
  expect(items.getItemVoByPropsVO(undefined)).toBe(items.nullItem);
  expect(items.getItemVoByPropsVOs([])).toBeUndefined();

  // With false the stacks stay apart, and the missing one keeps its place as an empty cell with
  // the add picture.
  const cells = items.getItemGridVOList(items.getItemVoByPropsVOs([stack(1), undefined, stack(4)], false))!;
  expect(cells.map(({ num }) => num)).toEqual([1, 0, 4]);
  expect(cells[1]).toMatchObject({ type: 2, showItemLock: false, url: 'itemRes/img_itemAdd.png' });
  expect(items.getItemGridVOList('3002,1|1001,2|3002,4', true)!.map(({ num }) => num)).toEqual([2, 5]);
});

test('knows what the player owns', () => {
  Object.assign(GameData.roleVO, { diamondFill: 60, diamond: 50, unBindGold: 5, goldCoin: 6, honor: 7 });
  const { COIN, DIAMOND, DIAMOND_BIND, HORNOR } = ClientConst;
  // Coins are the sum of two purses, 5 + 6 = 11, while the two kinds of diamonds are counted
  // separately.
  expect([COIN, DIAMOND, DIAMOND_BIND, HORNOR].map(id => ItemConfig.getNumByTempId(id))).toEqual([11, 60, 50, 7]);
  // Neither purse alone holds 100; mixed they hold 60 + 50 = 110.
  expect([false, true].map(mix => ItemConfig.propEnough('240003,100', mix))).toEqual([false, true]);
  expect(['', '1001,0', '1001', '240009'].map(text => ItemConfig.propEnough(text))).toEqual([false, true, false, true]);
  // Exactly enough passes, and a single shortfall, 8 wanted of 7, fails the whole list.
  expect([ItemConfig.propsEnough('240002,11|240009,7'), ItemConfig.propsEnough('240002,11|240009,8')]).toEqual([
    true,
    false,
  ]);
});

test('cells take their pictures from the item', () => {
  const cell = Object.assign(new ItemGridVO(), { type: 2, showName: true, num: 5 });
  const show = (values: object) => {
    cell.itemVO = Object.assign(new ItemVO(), values);
    return [cell.url, cell.effUrl, cell.num];
  };
  // The 5 given to the cell before is gone: setting an item makes the cell show that item's count.
  expect(show({})).toEqual(['', '', 0]);
  expect(show({ bigType: 7, icon: 'hpMax', quality: 3 })[0]).toBe('res/icon/attr/hpMax3.png');
  expect(show({ bigType: 7, icon: 'hpMax' })[0]).toBe('res/icon/attr/hpMax.png');
  expect(show({ bigType: 8, resourceId: 6001, infoVO: { state: 1 } })[0]).toBe('res/icon/pet/head/6001.png');
  expect(cell.state).toBe(1);
  expect(show({ bigType: 2, icon: '0' })[0]).toBe('');

  cell.itemVO = items.getItemVoByStr('1001,7');
  expect([cell.url, cell.effUrl]).toEqual(['res/icon/big/pill.png', 'res/animation/item/effb2.json']);
  expect([cell.num, cell.tempId, cell.itemVO!.para]).toEqual([7, 1001, '聚气丹']);
  // A count set after the item wins over the item's own 7.
  cell.num = 3;
  expect(cell.num).toBe(3);
  expect(items.getItemGridVO(items.itemVO(1001), 3).effUrl).toBe('');

  const flag = items.itemVO(12) as EquipVO;
  expect(items.getItemGridVO(flag).url).toBe('res/ui/spriteFront/4.png');
  flag.suit = 12;
  // Suit 12 and quality 4 together name the picture 1204; without a suit the quality alone does.
  expect(items.getItemGridVO(flag).url).toBe('res/ui/spriteFront/1204.png');

  // Disposing empties the cell and resets its switches, but its type stays 2.
  cell.dispose(false);
  expect(cell).toMatchObject({ url: '', num: 0, itemVO: undefined, showNum: false, showClickTip: true, type: 2 });
});

test('each kind of item opens its own tooltip', () => {
  // The computed key also gives the anonymous class its name, which `nameOf` reads back from the
  // constructor.
  const named = (name: string) => ({ [name]: class extends View {} });
  const classes = Object.assign(
    {},
    ...['EquipTips', 'SpriteFrontTips', 'BaoJiaTips', 'RuneTips', 'ItemTips'].map(named),
  );
  registerClasses(classes);
  const tips = open(new TooltipManager());
  const control = open(new Box().size(50, 50));
  const nameOf = (id: number) => {
    // `para` must be an object here, or item 21 would open 'ItemTips' instead of 'RuneTips'.
    control.tooltip = items.getToolTip(Object.assign(items.itemVO(id)!, { para: { level: 1 } }));
    click(control);
    return tips.currTip!.constructor.name;
  };
  expect([11, 12, 13, 21, 1001, 7].map(nameOf)).toEqual([
    'EquipTips',
    'SpriteFrontTips',
    'BaoJiaTips',
    'RuneTips',
    'ItemTips',
    'ItemTips',
  ]);
  expect(tips.currTip!.dataSource).toMatchObject({ name: '礼包' });
  expect(items.getToolTip(undefined)).toBeUndefined();
});

test('knows what belongs to items', () => {
  expect(items.getGiftData(7).map(({ vo }) => [vo!.name, vo!.num, vo!.bind])).toEqual([['聚气丹', 3, true]]);
  // The row for occupation 2 is left out unless that occupation is asked for; the row without one
  // is in both results.
  expect([items.getGiftData(7, 2).length, items.getGiftData(8).length]).toEqual([2, 0]);
  expect([items.getPetItem(501)?.tempId, items.getPetItem(9)]).toEqual([31, undefined]);
  expect(items.getBagLockInfo(42)?.confidence).toBe('1001,3');
  expect([items.getBagLockInfo(0), items.getWarehouseLockInfo(1)]).toEqual([undefined, undefined]);
  // 1001 unlocks two cells but is listed once.
  expect(items.unLockIds).toEqual([1001, 3002]);
  // The higher `sort` comes first: 5 before 1.
  expect(items.composeList.map(({ id, props }) => [id, props.tempId, props.num])).toEqual([
    [2, 3002, 1],
    [1, 1001, 3],
  ]);
  const label = new Label();
  ItemConfig.stroke(label, 12);
  expect([label.stroke, label.strokeColor]).toEqual([3, '#881076']);
  expect(ItemConfig.getQualityColor(12)).toBe('#fd37c3');
});
