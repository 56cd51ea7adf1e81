/*
 * Checks that monsters are parsed one by one when first asked for, that a damaged row harms no
 * other, and that models and blood bars follow their tables. Each test gets a fresh library before
 * `init`, which takes the unparsed lines from it.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { takeFaults } from '#engine/headless/headless';
import { jsonLines, library } from '#local/content/library';
import { MonsterConfig } from './MonsterConfig';

/**
 * The wolf has values out of range; the fox has its id as text and lacks most cells.
 */
const monster = [
  {
    id: 1001,
    name: '狼',
    resourceId: 501,
    quality: -1,
    bloodNum: 0,
    skillId2: '61,62',
    offset: '12,-30',
    ExpNumber: '2,500',
    attribute: 'gongJi,5|hpMax,35000',
  },
  { id: '1002', name: '狐', resourceId: 502, bloodNum: 3, offset: '' },
];

let monsters: MonsterConfig;

beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(
    library({
      monster,
      npcOccupation: [{ id: 9, name: '心魔|心魇', job1: '11|12', job2: 21 }],
      monsterShow: [{ type: 1 }, { type: 2, show1: 2, show2: 'ring' }],
    }),
  );
  monsters = MonsterConfig.getInstance();
  monsters.init();
});

test('reads a monster when it is first met', () => {
  const parse = vi.spyOn(JSON, 'parse');
  expect(monsters.isMonsRes(501)).toBe(false);
  const wolf = monsters.getMonsterMode(1001)!;
  expect([monsters.getMonsterMode(1001), monsters.isMonsRes('501'), monsters.isMonsRes(502)]).toEqual([
    wolf,
    true,
    false,
  ]);
  // Two lookups of the wolf cost one parse, as the second finds the finished template.
  expect(parse).toHaveBeenCalledTimes(1);
  // Quality -1 is raised to 0 and a `bloodNum` of 0 becomes 1; '2,500' splits into type 2 and
  // amount 500.
  expect(wolf).toMatchObject({ quality: 0, bloodNum: 1, skillIds: [61, 62], expType: 2, expNum: 500, hpMax: 35000 });
  expect(wolf.offsetArr).toEqual([12, -30]);

  const fox = monsters.getMonsterMode(1002)!;
  expect([fox.offsetArr, fox.hpMax, fox.bloodNum, fox.immune]).toEqual([[0, 0], undefined, 3, []]);
  expect(monsters.getMonsterMode(1003)).toBeUndefined();
});

test('a damaged row costs that monster and one report', () => {
  ConfigManager.remove('monster');
  // Without its quotes the name makes the wolf's line invalid JSON, while the fox's line stays
  // whole.
  ConfigManager.openLibrary(zipSync({ monster: strToU8(jsonLines(monster).replace('"狼"', '狼')) }));
  monsters.init();
  // The wolf is asked for twice but reported once, because its line is dropped before it is
  // parsed.
  expect([1001, 1001, 1002].map(id => monsters.getMonsterMode(id)?.name)).toEqual([undefined, undefined, '狐']);
  expect(takeFaults()).toHaveLength(1);
});

test('models look like the player, kinds have their marks', () => {
  const looks = [
    { job: 1, sex: 1 },
    { job: 1, sex: 0 },
    { job: 2, sex: 0 },
    { job: 3, sex: 1 },
  ].map(role => {
    Object.assign(GameData.roleVO, role);
    return [monsters.getResIdByModelId(9), monsters.getNameByModelId(9)];
  });
  // Sex 1 takes the part before the bar and any other the part after it. Job 2 has one body for
  // both, and job 3 has none, so model 9 stands for itself.
  expect(looks).toEqual([
    [11, '心魔'],
    [12, '心魇'],
    [21, '心魇'],
    [9, '心魔'],
  ]);
  expect([monsters.getResIdByModelId(8), monsters.getNameByModelId(8)]).toEqual([8, '']);
  // Kind 1 has neither mark and appears in neither collection.
  expect([[...monsters.showBigBlood], [...monsters.footCircle]]).toEqual([[2], [[2, 'ring']]]);
});
