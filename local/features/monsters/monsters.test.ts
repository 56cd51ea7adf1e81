/*
 * Checks the game's fight tables through the game's own config classes. Each test starts from a
 * fresh core with the library built from all features. The rows of every monster and hero are then
 * read back and compared with the cloth, skill and item configs. Most checks collect the offenders
 * and expect an empty list, so a failure names them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { ClothConfig } from '#data/roles/ClothConfig';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { PetDataManager } from '#data/roles/PetDataManager';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import { BuffConfig } from '#data/skills/BuffConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { DataFiles } from '#local/content/DataFiles';
import { features } from '../index';
import { monster } from './monsterRows';

// The library has to be open before the configs are initialised, since they are filled from it.
beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(new DataFiles(features).find('res/xmllib/xmllib.lib')!);
  for (const config of [ItemConfig, SkillConfig, MonsterConfig, BuffConfig]) config.getInstance().init();
  ClothHeightConfig.init();
  passTime(500);
});

test('whoever fights has a body, skills that are there, and rewards that exist', () => {
  // The spy is set before the lookups, so a warning from any of them fails the last expectation.
  const warn = vi.spyOn(console, 'warn');
  const rows = ConfigManager.getJsonList<{ id: number }>(ConfigManager.MONSTER_CONFIG);
  const monsters = rows.map(({ id }) => MonsterConfig.getInstance().getMonsterMode(id)!);
  const heroes = [...PetDataManager.getInstance().petDic.values()];
  expect(monsters.length).toBeGreaterThan(20);

  const bodies = [...monsters, ...heroes].map(({ resourceId }) => resourceId);
  expect(bodies.filter(id => !ClothHeightConfig.getClothHeight(id))).toEqual([]);
  // Only the rows of `monsterRows` and the heroes must differ in body. Two that shared a
  // `resourceId` would make the set smaller than the list.
  const ownBodies = [...monster, ...heroes].map(({ resourceId }) => resourceId);
  expect(new Set(ownBodies).size).toBe(ownBodies.length);

  const outfits = [...ClothConfig.getInstance().clothResDic.keys()];
  const skillLists = [
    ...monsters.map(({ skillIds }) => skillIds),
    ...heroes.map(({ skillArr }) => skillArr),
    ...outfits.map(res => ClothConfig.getInstance().getClothByRes(res)!.skillIds!),
  ];
  const skills = SkillConfig.getInstance();
  // An unknown skill adds 0, and so does an empty list, so either can pull a fighter below the
  // limit.
  const weights = skillLists.map(ids => ids.reduce((sum, id) => sum + (skills.getSkillMode(id)?.odds ?? 0), 0));
  // The odds should add up to 1; 0.999 leaves room for rounding in sums of fractions.
  expect(weights.filter(weight => weight < 0.999)).toEqual([]);

  // The result is dropped: the call is made for the warning or error it may raise.
  for (const { dropReward } of monsters) ItemConfig.getInstance().getItemVoList(dropReward);
  expect(heroes.filter(({ uId }) => !ItemConfig.getInstance().getPetItem(uId))).toEqual([]);
  expect(warn).not.toHaveBeenCalled();
});
