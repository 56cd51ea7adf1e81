/*
 * Runs the configuration classes against a few small tables and checks what they make of them:
 * ways to items, quench costs, suits and elixir limits. The hook opens the tables before any
 * config is asked for, because ItemGetConfig reads its rows in its constructor and does not read
 * them again. Only the quench test also loads the item templates, since its costs come out as
 * items.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { EquipQuenchConfig } from './EquipQuenchConfig';
import { ItemConfig } from './ItemConfig';
import { ItemGetConfig } from './ItemGetConfig';

beforeEach(() => {
  startCore();
  startGameData();
  // Item 5 has ways 1 and 3 with a row of item 6 between them, so grouping has to gather rows that
  // are not adjacent and still keep their order.
  const itemGet = [
    { uId: 1, id: 5, text: '商城', recommend: 1, boundary: '2_7011101' },
    { uId: 2, id: 6 },
    { uId: 3, id: 5, funcId: FunctionConst.FUNCTION_RECHARGE_FIRST },
  ];
  const equipQuenchLv = [
    { quenchLeve: 0, itemId: '5,3', itemId2: 100, attr: '' },
    { quenchLeve: 1, itemId: '', itemId2: 0, attr: 'hpMax,5' },
  ];
  const equipQuenchGrade = [{ quenchGrade: 0, upConsume: '5,1', itemId2: 7, gradeAttribute: 'hpMax,9' }];
  const expDrugNumber = [{ type: 40, number: 5 }];
  const equipSuit = [
    { id: 1, num: 2, type: 3 },
    { id: 1, num: 4 },
    { id: 2, num: 2 },
  ];
  const [consumables, virtualItem] = [[{ id: 5 }], [{ id: 240002, name: '铜钱' }]];
  const tables = { itemGet, equipQuenchLv, equipQuenchGrade, expDrugNumber, equipSuit, consumables, virtualItem };
  ConfigManager.openLibrary(library(tables));
});

test('an item has its ways in the order of the table', () => {
  const ways = ItemGetConfig.getInstance();
  expect(ways.getBaseCfgs(5)!.map(({ id }) => id)).toEqual([1, 3]);
  expect(ways.uidDic.get(1)).toMatchObject({ name: '商城', recommend: true, link: '2_7011101', propsId: 5 });
  expect([ways.hasPath(6), ways.hasPath(7), ways.getBaseCfgs(7)]).toEqual([true, false, undefined]);
  expect(() => new ItemGetConfig()).toThrow('只允许实例化一次');
});

test('ways to paid offers are hidden with them', () => {
  // Must come before the first getInstance, as the filter runs once, while the instance is made.
  // Way 3 then drops out by its funcId and way 1 stays.
  GlobalFlags.wxiosHide = true;
  expect(ItemGetConfig.getInstance().getBaseCfgs(5)).toHaveLength(1);
});

test('a quench step costs its items and gold', () => {
  // init only begins the reading, which goes on over later frames, so time has to pass before
  // templates can be found.
  ItemConfig.getInstance().init();
  passTime(300);
  const quench = EquipQuenchConfig.getInstance();
  // Asks twice and checks the first result afterwards, so a second call that added the gold again
  // to a shared list would show up.
  const [first] = [quench.getLvMode(0), quench.getLvMode(0)];
  expect(first!.itemList!.map(({ tempId, num, needNum }) => [tempId, num, needNum])).toEqual([
    [5, 3, 3],
    [240002, 100, 100],
  ]);
  // A step that costs neither items nor gold has no list at all, not an empty one.
  expect(quench.getLvMode(1)).toMatchObject({ itemList: undefined, attrList: [{ key: 'hpMax', value: '5' }] });
  expect(quench.getStageMode(0)!.itemList).toHaveLength(2);
  expect([quench.getStageMode(1), quench.stageList.length]).toEqual([undefined, 1]);
});

test('knows suits and the limits of elixirs', () => {
  const grades = RoleGradeConfig.getInstance();
  expect([grades.expDrugNumber, grades.getProUseMaxNum(40), grades.getProUseMaxNum(1)]).toEqual([[40], 5, 0]);
  expect(grades.getSuitEquipVO(1)!.map(({ num }) => num)).toEqual([2, 4]);
  // This map goes by the number of pieces: suits 1 and 2 both have a row for 2.
  expect(grades.getEquipNumSuit.get(2)!.map(({ id }) => id)).toEqual([1, 2]);
  expect([grades.getEuqipTypeSuitArr(3)!.length, grades.getSuitEquipVO(9)]).toEqual([1, undefined]);
});
