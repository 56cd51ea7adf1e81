import { beforeEach, expect, test } from 'vitest';
import { hear, startCore } from '#core/headless';
import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BagData } from './BagData';
import { piece, readItems } from './headless';

const { ROLE_EQUIP, TG_EQUIP, BAO_JIA_EQUIP, ZODIAC_EQUIP, FB_EQUIP, RIVER_MAP_EQUIP } = BagData;
const ROLE = 1;
const HERO = 4;

const zodiac = Array.from({ length: 12 }, (_, index) => {
  return { id: 1301 + index, type: ZODIAC_EQUIP, subType: 201 + index, stage: 3 + (index % 2) };
});
const equip = [
  { id: 11, type: ROLE_EQUIP, subType: 1, score: 10, level: 20 },
  { id: 12, type: ROLE_EQUIP, subType: 1, score: 20, level: 20, sex: 1 },
  { id: 13, type: ROLE_EQUIP, subType: 2, score: 10, occupation: 2 },
  { id: 14, type: ROLE_EQUIP, subType: 4, score: 15, level: 90, level1: 2, hero: 1 },
  { id: 71, type: TG_EQUIP, subType: 7, score: 10, schools: 1, quality: 2 },
  { id: 72, type: TG_EQUIP, subType: 7, score: 20, schools: 2, quality: 5, level: 3 },
  { id: 73, type: TG_EQUIP, subType: 7, score: 20, schools: 1, quality: 3 },
  { id: 91, type: BAO_JIA_EQUIP, subType: 2, score: 10 },
  { id: 191, type: FB_EQUIP, subType: 3, score: 10 },
  { id: 192, type: FB_EQUIP, subType: 3, score: 20 },
  { id: 231, type: RIVER_MAP_EQUIP, subType: 170, consume: 2500 },
  { id: 251, type: BagData.BATTLE_SOUL_EQUIP, subType: 1, score: 99 },
  ...zodiac,
];

let bag: BagData;
const template = (id: number) => ItemConfig.getInstance().itemVO(id) as EquipVO;

/** A piece on a body; its id is the template's, followed by the body. */
function worn(tempId: number, body: number, slot = template(tempId).subType) {
  const fields = { equipId: tempId * 10 + body, equipTemplateId: tempId, equipType: template(tempId).type };
  return piece({ ...fields, grid: (body << 14) | slot });
}

beforeEach(() => {
  startCore();
  startGameData();
  Object.assign(GameData.roleVO, { job: 1, sex: 1, level: 30, stage: 2 });
  readItems({ equip });
  bag = BagData.getInstance();
});

test('what is put on takes the place of the piece before and is told of', () => {
  const [changes, treasures] = [ModuleCommand.UPDATE_ROLE_EQUIP_DATA, ModuleCommand.EQUIP_ACT_END_CLOGTHING].map(hear);
  bag.setRoleEquipList([worn(11, ROLE), worn(11, HERO), worn(91, 0, 12 << 4), worn(91, 2, 13 << 4)]);
  expect(bag.getRoleGridData(ROLE, ROLE_EQUIP, 1)).toMatchObject({ id: 111, fromType: 5, roleType: 1, position: 1 });
  expect([0, 2].map(body => bag.getBaoJiaGridData(body, BAO_JIA_EQUIP, 13)?.id)).toEqual([undefined, 912]);

  const install = (tempId: number) =>
    bag.updateRoleEquipItem({ equipGrid: [worn(tempId, ROLE), piece({ equipTemplateId: 14 })] });
  for (const tempId of [12, 191, 192, 191]) install(tempId);
  expect([bag.getRoleEqupVo(111), bag.getRoleEqupVo(121)?.fromType]).toEqual([undefined, 6]);
  expect(treasures!.map(([kind, how, ...pieces]) => [kind, how, (pieces as EquipVO[]).map(one => one.tempId)])).toEqual(
    [
      [FB_EQUIP, 1, [191]],
      [FB_EQUIP, 2, [191, 192]],
    ],
  );
  bag.updateRoleEquipItem({});
  expect(changes).toHaveLength(6);
});

test('a piece that is taken off is told of, an empty slot is not', () => {
  const [removed, changes] = ['EquipUninstall_C', ModuleCommand.UPDATE_ROLE_EQUIP_DATA].map(hear);
  bag.setRoleEquipList([worn(11, ROLE)]);
  for (let i = 0; i < 2; i++) bag.deleteRoleEquipItem(ROLE, ROLE_EQUIP, 1);
  expect([removed!.length, changes!.length, bag.allEquipDic.size]).toEqual([1, 3, 0]);
});

test('the pieces of the role lie under role type 1, else under its active body', () => {
  GameData.roleVO.fsId = 2;
  bag.setRoleEquipList([worn(11, 2), worn(14, 2), worn(11, 0)]);
  const weapon = () => bag.getRoleGridData(ROLE, ROLE_EQUIP, 1)?.id;
  expect([weapon(), bag.getEquipDic(ROLE, ROLE_EQUIP)?.size, bag.getEquipRoleType(template(11))]).toEqual([112, 2, -1]);
  bag.setRoleEquipList([worn(12, ROLE)]);
  expect(weapon()).toBe(121);
  for (const left of [112, undefined]) {
    bag.deleteRoleEquipItem(ROLE, ROLE_EQUIP, 1);
    expect(weapon()).toBe(left);
  }
  expect(bag.getRoleGridData(0, ROLE_EQUIP, 1)?.id).toBe(110);
});

test('another player takes the place of the one before', () => {
  bag.setOtherEquipList([worn(11, 0), worn(72, 0)], 2);
  bag.setOtherRoleEquipList([worn(12, 0)], 3);
  expect([2, 3].map(body => bag.getOtherGridData(body, ROLE_EQUIP, 1)?.tempId)).toEqual([11, 12]);
  expect([bag.getMaxLingZhenItem(2, true)?.tempId, bag.getMaxLingZhenItem(2)?.tempId]).toEqual([72, 71]);
  bag.setOtherEquipList([worn(12, 0)]);
  expect([bag.getOtherEquipDic(2, ROLE_EQUIP), bag.allEquipDic.size]).toEqual([undefined, 0]);
});

test.each<[what: string, pieces: number[], tempId: number, better: boolean]>([
  ['on a bare body', [], 11, true],
  ['for another job', [], 13, false],
  ['than a weaker piece', [11], 12, true],
  ['than a stronger piece', [12], 11, false],
  ['than an equal piece', [11], 11, false],
  ['in a free slot', [11], 14, true],
  ['formation of the same school', [71], 73, true],
  ['formation of another school', [71], 72, false],
])('a piece is better %s', (_, pieces, tempId, better) => {
  bag.setRoleEquipList(pieces.map(one => worn(one, 0)));
  expect(bag.getEquipScoreState(template(tempId))).toBe(better);
});

test.each<[tempId: number, roleType: number, mayWear: boolean]>([
  [11, 0, true],
  [11, ROLE, false],
  [12, 0, false],
  [14, 0, true],
  [14, HERO, false],
  [13, HERO, false],
  [72, 0, false],
  [73, 0, true],
  [91, 0, true],
])('piece %i on role type %i: %s', (tempId, roleType, mayWear) => {
  expect(bag.isMeetClothing(template(tempId), roleType)).toBe(mayWear);
});

test('marks better pieces for the role and for its hero', () => {
  const marks = (tempId: number) => [ROLE, HERO].map(roleType => bag.getEquipSoreState(template(tempId), roleType));
  expect([11, 12, 251].map(marks)).toEqual([
    [1, 1],
    [1, 0],
    [0, 0],
  ]);
  GameData.roleVO.sex = 2;
  expect([marks(12), bag.getEquipPowerState(template(11)), bag.getEquipPowerState(template(73))]).toEqual([
    [0, 0],
    0,
    1,
  ]);
  expect([11, 14, 72].map(id => bag.canEquipWear(template(id)))).toEqual([true, true, true]);
});

test('finds the slot for a piece', () => {
  const places = (tempId: number) => {
    const item = template(tempId);
    return [bag.getRoleFirstEmptyGrid(item), bag.getEquipPowerWeakerGrid(item, 1), bag.getEquipUseGrid(item)];
  };
  expect(places(12)).toEqual([1, -1, 1]);
  bag.setRoleEquipList([worn(11, 0), worn(14, 0)]);
  expect([12, 11, 14, 251].map(places)).toEqual([
    [-1, 1, 1],
    [-1, -1, 1],
    [-1, -1, 4],
    [1, -1, 0],
  ]);
  expect([bag.getGridIsMatching(4, 4), bag.getGridIsMatching(4, 10)]).toEqual([true, false]);
  const item = template(12);
  ItemConfig.getInstance().getGirdBySubType = () => '20|3|2|17';
  expect(bag.getRoleFirstEmptyGrid(item)).toBe(2);
  bag.getEquipDic(0, ROLE_EQUIP)!.set(2, item).set(3, item);
  expect(bag.getRoleFirstEmptyGrid(item)).toBe(20);
});

test('a drop is worth a sign when a body could do with it', () => {
  const signs = () => [11, 12, 14].map(id => bag.isHighQuaLevel(template(id)));
  expect(signs()).toEqual([true, true, true]);
  bag.setRoleEquipList([worn(11, 0), worn(14, 0)]);
  expect(signs()).toEqual([false, true, true]);
  bag.setRoleEquipList([worn(14, HERO)]);
  expect([signs()[2], bag.equipIsRoleEquipMax(template(14)), bag.equipIsRoleEquipMax(template(11))]).toEqual([
    false,
    false,
    true,
  ]);
});

test('a suit counts when it is full', () => {
  const pieces = zodiac.map(({ id }) => ({ ...worn(id, ROLE), suitId: id - 1296 }));
  const state = () => [bag.speEquipLev(ROLE, ZODIAC_EQUIP), bag.getZodiacEquipMinStage()];
  const enters = (...stages: [number, number]) => bag.checkZodiacEquip(...stages);
  expect([enters(0, 0), enters(1, 9)]).toEqual([true, false]);
  bag.setRoleEquipList(pieces.slice(1));
  expect([...state(), enters(1, 9), enters(0, 9)]).toEqual([0, 0, false, true]);
  bag.setRoleEquipList(pieces);
  expect([...state(), enters(3, 4), enters(4, 9), enters(0, 3)]).toEqual([5, 3, true, false, false]);
  for (const one of bag.getEquipVosByType(ROLE, ZODIAC_EQUIP)!) one.type1 = 1;
  expect(enters(4, 9)).toBe(true);
});

test.each([
  [2500, 0.75],
  [0, 1],
  [12_000, 0],
])('a river map that takes off %i leaves %d of a price', (consume, share) => {
  expect(bag.getDiscountValue()).toBe(1);
  bag.setRoleEquipList([worn(231, ROLE)]);
  bag.getRoleGridData(ROLE, RIVER_MAP_EQUIP, 170)!.consume = consume;
  expect(bag.getDiscountValue()).toBe(share);
});
