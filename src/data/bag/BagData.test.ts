import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import type { ConsumablesVO } from '#data/items/ConsumablesVO';
import type { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { startGameData } from '#data/startGameData';
import { passTime, takeFaults } from '#engine/headless/headless';
import { BagData } from './BagData';
import { BagType } from './BagType';
import { grid, piece, readItems } from './headless';

const PILL = 1001;
const TALISMAN = 1002;
const EGG = 1003;
const SHOES = 43041;
const SWORD = 11;
const SUPER_SWORD = 12;
const SOUL = 13;

const tables = {
  consumables: [
    { id: PILL, name: '聚气丹', type: 2, order: 3, quality: 2, autoUse: 1, level: 10, levUp: 40, redDot: 1, tssybs: 7 },
    { id: TALISMAN, name: '回城符', type: 3, order: 3, quality: 4, mode: 1, time: '72', parameter: 100 },
    { id: EGG, name: '灵兽蛋', type: 26 },
    { id: SHOES, name: '神行靴', type: 3 },
  ],
  equip: [
    { id: SWORD, name: '剑', type: 1, subType: 1, level: 5, score: 10, closeDressId: 3 },
    { id: SUPER_SWORD, name: '神剑', type: 1, subType: 1, level: 9, score: 50, superEquipLevel: 1 },
    { id: SOUL, name: '战魂', type: 25, subType: 1, stage: 1 },
    { id: 14, name: '羽翼', type: 11, subType: 31, closeDressId1: 3 },
  ],
  functionalItem: [{ id: 21, name: '追回', type: 43 }],
};

let bag: BagData;
const shown = (items: readonly ItemVO[]) => items.map(({ id }) => id);

beforeEach(() => {
  startCore();
  startGameData();
  readItems(tables);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  bag = BagData.getInstance();
});

test('a full list replaces what lay in its container only, and leaves out what is no item', () => {
  bag.initData([grid({ id: 1, gridId: 3, tempId: PILL })], BagType.STORAGE_CORPS);
  bag.initData([grid({ id: 2, tempId: PILL }), grid({ id: 3, gridId: 2, tempId: SWORD })]);
  const rest = [null, grid({ id: 5, gridId: 9, tempId: 0 }), grid({ id: 6, gridId: 10_000, tempId: 999 })];
  bag.initData([grid({ id: 4, gridId: 10_001, tempId: PILL }), ...rest]);
  expect([shown(bag.comBags), shown(bag.materialBags), bag._bagDic.size]).toEqual([[6], [4], 2]);
  expect(bag.comBags[0]).toMatchObject({ tempId: 999, icon: '-1', gridID: 9999 });
  expect([bag.getLegionWarehouseVo(3)?.id, bag.legionWarehouseDicLength]).toEqual([1, 1]);
  expect(() => new BagData()).toThrow('请使用单例模式！');
});

test('an item takes what the server says of it, by its kind and container', () => {
  GameData.roleVO.serverDay = 7;
  const eq = piece({ level: 20, power: '300', suitId: 2, speAttrs: { key: 'baoJi', value: '5' } });
  const records = [
    grid({ id: 1, tempId: PILL, num: 5, isBind: 1, isNew: true, remainTime: 60, canUseNum: 3 }),
    grid({ id: 2, gridId: 2, tempId: SWORD, isBind: 2, eq, args: '{"star":3,"level":"30","weaponSoul":0}' }),
    grid({ id: 3, gridId: 3, tempId: EGG, args: '{"userId":77,"total":"900"}' }),
    grid({ id: 4, gridId: 4, tempId: SOUL, args: '{"stage":"6"}' }),
  ];
  bag.initData(records);
  const [pill, sword, egg, soul] = [...bag._bagDic.values()] as [ConsumablesVO, EquipVO, ConsumablesVO, EquipVO];
  expect(pill).toMatchObject({ num: 5, bind: true, isNew: true, canUseNum: 3, fromType: 1, isShowServerLogo: true });
  expect(pill.timestamp).toBe(TimeUtil.getMilliseconds() + 60_000);
  expect(sword).toMatchObject({ bind: false, star: 3, level: 30, power: 300, suit: 2, position: 1 });
  expect(sword.speAttrs).toEqual([{ key: 'baoJi', value: '5' }]);
  expect([egg.userId, egg.petZz, soul.stage]).toEqual(['77', 900, 6]);

  expect(bag.updateItemVOByID(records[1]!)).toBe(sword);
  expect(sword.level).toBe(20);
  bag.initData(records, BagType.PET_CALL);
  expect(bag.itemsOf(BagType.PET_CALL).get(1)).toMatchObject({ fromType: 0, position: 0 });
});

test('damaged extra values are reported, and the item is there without them', () => {
  bag.initData([grid({ id: 1, tempId: SWORD, num: 1, args: '{"star":' }), grid({ id: 2, gridId: 2, tempId: PILL })]);
  expect([shown(bag.comBags), takeFaults().length]).toEqual([[1, 2], 1]);
});

test('updates fill, change and empty grids', () => {
  bag.initData([1, 2, 3].map(id => grid({ id, gridId: id, tempId: PILL })));
  const [first] = bag.comBags;
  const change = (fields: Parameters<typeof grid>[0]) => bag.updateItemVOByID(grid(fields));
  expect(change({ id: 1, tempId: PILL, num: 9 })).toBe(first);
  expect(change({ id: 1, num: 0 })).toBe(first);
  expect([first!.num, shown(bag.comBags), change({ num: 0 })]).toEqual([0, [3, 2], undefined]);
  change({ id: 4, gridId: 2, tempId: SWORD });
  change({ id: 5, gridId: 10_001, tempId: PILL });
  expect([shown(bag.comBags), shown(bag.materialBags), change({ gridId: 3, tempId: 0 })]).toEqual([
    [3, 4],
    [5],
    undefined,
  ]);
  change({ id: 5, gridId: 10_001, num: 0 });
  expect(bag.materialBags).toEqual([]);

  const store = (fields: Parameters<typeof grid>[0]) => bag.updateItemVOByID(grid(fields), BagType.STORAGE);
  store({ id: 1, tempId: PILL });
  store({ id: 2, tempId: SWORD });
  expect([bag.useGridNum, bag.getWarehouseUseGridNum()]).toEqual([1, 1]);
  store({ num: 0 });
  expect(bag.useGridNum).toBe(0);
});

describe('counting', () => {
  const ROLE = 1 << 14;
  const SECOND_BODY = 2 << 14;
  const HERO = 4 << 14;

  beforeEach(() => {
    bag.initData([
      grid({ id: 1, gridId: 1, tempId: PILL, num: 5 }),
      grid({ id: 2, gridId: 2, tempId: PILL, num: 3, isBind: 1 }),
      grid({ id: 3, gridId: 3, tempId: SWORD }),
      grid({ id: 4, gridId: 4, tempId: SWORD, isBind: 1 }),
      grid({ id: 5, gridId: 5, tempId: SUPER_SWORD }),
      grid({ id: 6, gridId: 6, tempId: TALISMAN, num: 2, remainTime: 60 }),
      grid({ id: 7, gridId: 7, tempId: TALISMAN, num: 4, remainTime: -1 }),
      grid({ id: 8, gridId: 8, tempId: 21, num: 6 }),
    ]);
    bag.getBagItemVOByID(8)!.propsParam = `${TimeUtil.getServerTime() + 60}`;
    // Its table names an end for both talismans. This one has none.
    bag.getBagItemVOByID(6)!.propsParam = '';
    bag.setRoleEquipList([
      piece({ equipId: 101, equipTemplateId: SWORD, grid: ROLE | 1, isBind: 1 }),
      piece({ equipId: 102, equipTemplateId: SWORD, grid: HERO | 1 }),
      piece({ equipId: 103, equipTemplateId: SWORD, grid: SECOND_BODY | 1 }),
      piece({ equipId: 104, equipTemplateId: SUPER_SWORD, grid: (5 << 14) | 1 }),
    ]);
  });

  test.each<[what: string, count: (bag: BagData) => number, expected: number]>([
    ['stacks of an item', it => it.getItemTotalNumByTempId(PILL), 8],
    ['bound ones', it => it.getItemTotalNumByTempId(PILL, { bind: true }), 3],
    ['unbound ones', it => it.getItemTotalNumByTempId(PILL, { bind: false }), 5],
    ['unknown items', it => it.getItemTotalNumByTempId(5, { worn: true }), 0],
    ['no super equipment', it => it.getItemTotalNumByTempId(SUPER_SWORD, { worn: true }), 0],
    ['super equipment', it => it.getItemTotalNumByTempId(SUPER_SWORD, { worn: true, superEquip: true }), 2],
    ['worn pieces of all bodies', it => it.getItemTotalNumByTempId(SWORD, { worn: true }), 5],
    ['bound worn pieces', it => it.getItemTotalNumByTempId(SWORD, { worn: true, bind: true }), 2],

    ['flying shoes, always', it => it.getItemTotalNumByTemplateId(SHOES), 1000],
    ['worn pieces but for the role', it => it.getItemTotalNumByTemplateId(SWORD), 4],
    ['worn pieces with the role', it => it.getItemTotalNumByTemplateId(SWORD, { role: true }), 5],
    ['worn pieces without the hero', it => it.getItemTotalNumByTemplateId(SWORD, { role: true, hero: false }), 4],
    ['no worn pieces', it => it.getItemTotalNumByTemplateId(SWORD, { hero: false }), 2],
    ['unbound pieces', it => it.getItemTotalNumByTemplateId(SWORD, { bind: false, role: true }), 3],
    ['items that are still good', it => it.getItemTotalNumByTemplateId(TALISMAN, { withoutExpired: true }), 2],
    ['expired ones, when binding is asked for', it => count(it, { withoutExpired: true, bind: false }), 6],

    ['what the role has', it => it.getItemNumWithoutSuperEquip(SWORD), 3],
    ['what the role does not wear', it => it.getItemNumWithoutSuperEquip(SWORD, { worn: false }), 2],
    ['no super equipment of the role', it => it.getItemNumWithoutSuperEquip(SUPER_SWORD), 0],

    ['items that have not ended', it => it.getItemTotalNumByTemplateId2(TALISMAN), 2],
    ['pieces with those that are worn', it => it.getItemTotalNumByTemplateId2(SWORD, { worn: true }), 5],
    ['all of an item', it => it.getItemTotalNumByTempId2(TALISMAN), 6],
    ['without those that have ended', it => it.getItemTotalNumByTempId2(TALISMAN, { withoutExpired: true }), 2],
    ['without what can be recovered', it => it.getItemTotalNumByTempId2(21, { withoutRecovery: true }), 0],
    ['one stack', it => it.getItemTotalNumById(7), 4],
    ['one stack that has ended', it => it.getItemTotalNumById(7, { withoutExpired: true }), 0],
    ['a stack that is not there', it => it.getBagIdNum(9), 0],
    ['pieces of a line', it => it.getEquipNumByType(BagData.ROLE_EQUIP), 3],
    ['consumables of a type', it => it.onGetTotalConsumables(3), 6],
    ['pieces that a body wears', it => it.getBodyEquipNumByTemplateId(4, BagData.ROLE_EQUIP, SWORD), 1],
    ['pieces by level', it => it.getBagEquipNumByLevel(5, 9, { ids: [3, 4, 5], skippedId: 4, dressId: 3 }), 1],
  ])('%s', (_, ask, expected) => {
    expect(ask(bag)).toBe(expected);
  });

  const count = (it: BagData, options: Parameters<BagData['getItemTotalNumByTemplateId']>[1]) =>
    it.getItemTotalNumByTemplateId(TALISMAN, options);

  test('what the active body wears is worn by the role', () => {
    GameData.roleVO.fsId = 2;
    expect(bag.getItemTotalNumByTemplateId(SWORD)).toBe(3);
  });

  test('the items know how many there are', () => {
    expect([ItemConfig.getNumByTempId(PILL), ItemConfig.propEnough(`${PILL},9`)]).toEqual([8, false]);
  });
});

test('finds items in the backpack', () => {
  bag._bagTotalGrid = 6;
  const binds = [0, 1, 0].map((isBind, index) => grid({ id: index + 1, gridId: index + 2, tempId: PILL, isBind }));
  const pieces = [SWORD, SOUL, 14].map((tempId, index) => grid({ id: index + 4, gridId: index + 11, tempId }));
  bag.initData([...binds, ...pieces]);
  expect([bag.getBagItemVOBytemplateId2(PILL)?.id, bag.getBagItemVOBytemplateId2(PILL, true)?.id]).toEqual([1, 2]);
  expect([shown(bag.getBagListBytempId(PILL, false)), bag.getTempIdToBagId(5)]).toEqual([[1, 3], 0]);
  expect([bag.getBagFirstEmptyGrid(), bag.getBagTotalEmptyGrid(), bag.getBagUseGridNum()]).toEqual([1, 3, 6]);
  const output = [bag.comBags[3] as EquipVO];
  expect(shown(bag.getAllBagEquip([BagData.WING_EQUIP, BagData.BATTLE_SOUL_EQUIP], output))).toEqual([5, 6]);
  expect([shown(output), shown(bag.getAllBagEquip())]).toEqual([
    [5, 6],
    [4, 5, 6],
  ]);
  expect([0, BagData.WING_EQUIP].map(kind => shown(bag.getBagCsEquipByType(kind, 3)))).toEqual([[4], [6]]);
  bag.comBags[1]!.isNew = true;
  expect([bag.clearAllNew(), bag.clearAllNew(), bag.hasRedItem]).toEqual([true, false, true]);
});

test.each([
  [{ level: 9 }, {}, []],
  [{ level: 10 }, {}, [1]],
  [{ level: 41 }, {}, []],
  [{ level: 10 }, { canUseNum: 0 }, []],
  [{ level: 10, stage: 1 }, { turn: 2 }, []],
  [{ level: 10, stage: 3 }, { turn: 2, turnUp: 2 }, []],
  [{ level: 10, stage: 2 }, { turn: 2, turnUp: 2 }, [1]],
])('a role of %o uses an item with %o by itself: %j', (standing, rules, used) => {
  Object.assign(GameData.roleVO, { stage: 0 }, standing);
  bag.initData([grid({ id: 1, tempId: PILL }), grid({ id: 2, gridId: 2, tempId: EGG })]);
  Object.assign(bag.comBags[0]!, rules);
  expect(shown(bag.getAutoUseItems())).toEqual(used);
});

test('materials fill whole pages of cells, the best ones first', () => {
  expect(bag.materialGridVOs.map(({ itemVO }) => itemVO)).toEqual(Array(42).fill(undefined));
  const records = Array.from({ length: 43 }, (_, index) => {
    return grid({ id: index + 1, gridId: 10_001 + index, tempId: index ? PILL : TALISMAN });
  });
  bag.initData(records.reverse());
  const cells = bag.materialGridVOs;
  expect([cells.length, cells[0]!.tempId, cells[43]!.itemVO]).toEqual([84, TALISMAN, undefined]);
  expect(cells[0]).toMatchObject({ type: 2, fromType: 1, showNum: true });

  const gone = bag.updateItemVOByID(grid({ id: 1, gridId: 10_001, num: 0 }))!;
  bag.refreshItemGrid(gone);
  bag.refreshItemGrid(bag.updateItemVOByID(grid({ id: 99, gridId: 10_001, tempId: EGG }))!);
  expect([cells.length, cells.some(({ id }) => id === 1), cells.at(-1)!.id]).toEqual([84, false, 99]);
});

test('the player reads that the backpack is full, but not all the time', () => {
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  const ask = (ms: number) => {
    passTime(ms);
    return bag.checkFullAndTip();
  };
  expect([0, 2900, 200].map(ask)).toEqual([true, true, true]);
  BagData.surplusNum = 1;
  expect([ask(5000), notices]).toEqual([false, ['背包已满', '背包已满']]);
});

test('tells what something takes', () => {
  bag.initData([grid({ tempId: PILL, num: 5 })]);
  const text = (needed: number) => bag.getConstConditionStr('需要：', PILL, needed);
  expect(text(5)).toBe("需要：<span color='#2c925b'>聚气丹</span><span color='#6ef76e'>5/5</span>");
  expect(text(6)).toContain("<span color='#ff0000'>5/6</span>");
});
