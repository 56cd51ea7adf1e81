/*
 * Checks which bodies and heads are offered to a role of job 2 and in what order, how an outfit is
 * found by its picture, and when body heights are known. Before each test the core and the game
 * data start and small tables are opened, from which the looks are read. Handing a list of
 * statuses to `msg` changes the order, so the bodies are asked for twice.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { library } from '#local/content/library';
import type { ClothSoulOpen_C } from '#proto';
import { ClothConfig } from './ClothConfig';
import { ClothHeightConfig } from './ClothHeightConfig';

beforeEach(() => {
  startCore();
  startGameData();
  GameData.roleVO.job = 2;
  // The job cell may be empty, text or a number. Skins 3, 1 and 2 suit job 2; skin 4 is for job 1,
  // and skin 5 has showType 2.
  const clothSoul = [
    { skinId: 3, job: '', showType: 1, index: 1, res: '71|72', skill: '3002,1001' },
    { skinId: 1, job: '2', showType: '1', index: 5, res: 73, skill: '' },
    { skinId: 2, job: 2, showType: 1, index: 9, res: 74 },
    { skinId: 4, job: 1, showType: 1, index: 9, res: 75 },
    { skinId: 5, job: 0, showType: 2, index: 9, res: 76 },
  ];
  const portrait = [
    { skinId: 12, skinType: 41 },
    { skinId: 11, skinType: 41, job: 2 },
    { skinId: 13, skinType: 41, job: 3 },
    { skinId: 21, skinType: 42, job: 0 },
    { skinId: 31, skinType: 43, job: 0 },
  ];
  const mountSkin = [{ skinId: 1, res: 9001, height: 130 }];
  const clothSoulUp = [1, 2].map(lev => ({ id: 1, lev, attr: `hpMax,${lev}` }));
  const clothHeight = [{ id: 71, width: 100, height: 300, scale: 1 }];
  ConfigManager.openLibrary(library({ clothSoul, portrait, mountSkin, clothSoulUp, clothHeight }));
});

test('lists what the role may wear, the worn outfit first', () => {
  const looks = ClothConfig.getInstance();
  const bodies = () => looks.onGetBodyInfo(1).map(({ pzVO, status }) => [pzVO.skinId, status]);
  // While no status is told, the higher `index` comes first: 9, 5, 1.
  expect(bodies()).toEqual([
    [2, 0],
    [1, 0],
    [3, 0],
  ]);
  const list = [
    { tempId: 1, status: 1 },
    { tempId: 3, status: 3 },
  ];
  looks.msg = { list, petIds: [] } as unknown as ClothSoulOpen_C;
  // Status outranks `index`: 3, 1, 0, although the indexes now run 1, 5, 9.
  expect(bodies()).toEqual([
    [3, 3],
    [1, 1],
    [2, 0],
  ]);
  const heads = [1, 2, 3].map(kind => looks.onGetHeadInfo(kind).map(({ pzVO }) => pzVO.skinId));
  // Skin 13 is for job 3 and drops out; skin 12 names no job and stays, behind 11.
  expect(heads).toEqual([[11, 12], [21], [31]]);
});

test('finds an outfit by either of its pictures, with its skills', () => {
  const looks = ClothConfig.getInstance();
  // A res of '71|72' answers to both ids, and the skills '3002,1001' come out in ascending order.
  expect([71, '72'].map(res => looks.getClothByRes(res)?.skillIds)).toEqual([
    [1001, 3002],
    [1001, 3002],
  ]);
  expect([looks.getClothByRes(73)!.skillIds, looks.getClothByRes(99)]).toEqual([[], undefined]);
  expect([looks.horseHeight.get(9001), looks.clothLevelUpDic.get(1)!.get(2)!.attr]).toEqual([130, 'hpMax,2']);
});

test('knows how large bodies are from its start on', () => {
  // Heights are unknown until `init` has run.
  expect(ClothHeightConfig.getClothHeight(71)).toBeUndefined();
  ClothHeightConfig.init();
  expect(ClothHeightConfig.getClothHeight('71')?.height).toBe(300);
  expect(ClothHeightConfig.isHorseSpec(1)).toBe(true);
});
