import { beforeEach, expect, test } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { passTime, takeFaults } from '#engine/headless/headless';
import { library } from '#local/content/library';
import type { PetInfoVO } from '#proto';
import { PetDataManager } from './PetDataManager';

const tables = {
  consumables: [
    { id: 11, name: '招贤帖' },
    { id: 12, name: '培灵丹' },
  ],
  pet: [
    { uId: 1, name: '甲', quality: 3, resourceId: 901, skillId: 51, skillIds: '51,52' },
    { uId: 2, name: '乙', quality: 5, resourceId: 902, skillId: 53, skillIds: 53 },
  ],
  petCall: [
    {
      callConsume: '4,11,100|5,11,300',
      petGuarantee: '2|99|1',
      petGuarantee2: 1,
      refreshConsume: '11,2',
      refreshGuarantee: '20|5',
      petRefresh: '3,60|5,30|4,10',
    },
  ],
  petAtt: [
    { quality: 4, upConsumeRise: 1000 },
    { quality: 5, qualityName: '绝世', upConsumeRise: 5000, fightAtt: 'gongJi,7' },
  ],
  petLv: [10, 20, 30, 50].map((count, index) => ({ star: index + 1, propstring: `12,${count}`, skillLv: 1 })),
  petBackpack: [{ gridNumber: 51, unlockPrice: 20 }],
};

const hero = (id: string, tid: number, fields: Partial<PetInfoVO> = {}) =>
  ({ id, tid, level: 1, star: 0, state: 0, help: [], isEffect: false, ...fields }) as unknown as PetInfoVO;

let pets: PetDataManager;

const idsOf = (list: readonly { id: string }[]) => list.map(({ id }) => id).join('');
const lists = () =>
  [pets.topProvider, pets.dataProvider1, pets.dataProvider2, pets.allPetList].map(list => idsOf(list)).join(' ');
const load = (...list: PetInfoVO[]) => pets.initPetBag({ list, gridNum: 50, maxNum: 100, attrs: [] });

beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(library(tables));
  ItemConfig.getInstance().init();
  passTime(100);
  pets = PetDataManager.getInstance();
});

test('knows the templates and what their qualities and levels mean', () => {
  expect(pets.getPetMode(1)).toMatchObject({ res: 901, bigType: ItemConfig.PET, skillArr: [51, 52] });
  expect([pets.petResIdDic[902], pets.petResIdDic['903'], pets.baseSkinRes]).toEqual([true, undefined, 901]);
  expect([pets.getQualityName(5), pets.getQualityName(6)]).toEqual(['绝世', '未知']);
  expect(pets.getPetQuality(5)!.fightAttibuteVOs).toEqual([{ key: 'gongJi', value: '7' }]);
  expect([1, 4].map(level => pets.getAllPetLevelMode(level, 5).needNum)).toEqual([0, 90]);
  expect([4, 5].map(level => pets.getLevelCost(level, 4)?.needNum)).toEqual([55, undefined]);
  expect(pets.getAllPetLevelMode(5, 4).needNum).toBe(121);
  expect([pets.getPetBagUnlockPrice(51), pets.getPetBagUnlockPrice(1)]).toEqual([20, undefined]);

  const copy = pets.getNewPetMode(2)!;
  copy.lock = true;
  expect([copy.name, pets.getPetMode(2)!.lock, pets.getNewPetMode(99)]).toEqual(['乙', false, undefined]);
});

test('a row without an id costs itself and one report', () => {
  ConfigManager.remove('pet');
  ConfigManager.openLibrary(library({ pet: [{ name: '无名' }, ...tables.pet] }));
  expect([...pets.petDic.keys()]).toEqual([1, 2]);
  expect(takeFaults()).toHaveLength(1);
});

test('reads the rules of the summon', () => {
  const { callConsumeDic, baodiPets, monthBaodiPets, refreshItemVO, refreshGodNum, refreshRateDic } = pets.petCallMode;
  expect(callConsumeDic.get(5)).toMatchObject({ tempId: 11, needNum: 300 });
  expect([baodiPets, monthBaodiPets].map(list => list.map(({ uId }) => uId))).toEqual([[2, 1], [1]]);
  expect([refreshItemVO.needNum, refreshGodNum]).toEqual([2, [20, 5]]);
  expect(refreshRateDic.values).toEqual([
    [3, 60, 0.6],
    [5, 30, 0.3],
    [4, 10, 0.1],
  ]);
});

test('lists those in battle first, then by quality, level and stars; unknown ones too', () => {
  GameData.battlePet = hero('c', 1, { help: [{ grid: 2, helpPetId: 'a', helpPetTid: 1 }] });
  load(hero('a', 1), hero('b', 2, { isEffect: true }), hero('c', 1), hero('d', 99), hero('e', 1, { level: 9 }));
  expect([lists(), pets.getPetInfo('a')!.mindex]).toEqual(['ca b caed bcaed', 2]);
  expect(DebugLog.getInstance().channels.get('warn')).toEqual(['不存在的侠客配置 99']);

  const cells = pets.getPetItemVOs();
  expect(cells.map(({ itemVO }) => itemVO?.name)).toEqual(['乙', '甲', '甲', '甲', '']);
  expect(cells[4]!.url).toBe('');
  const [first] = cells;
  pets.onPetDel('b');
  expect(pets.getPetItemVOs()).toHaveLength(4);
  expect([first!.itemVO?.name, first!.gridID]).toEqual(['甲', 0]);
});

test('one hero of each template counts', () => {
  load(hero('a', 1), hero('b', 1), hero('c', 1, { isEffect: true }), hero('d', 2, { isEffect: true }));
  const record = pets.getPetInfo('a');
  pets.updatePetVOs([hero('a', 1, { isEffect: true, level: 5 }), hero('b', 1, { isEffect: true }), hero('x', 1)]);
  expect(lists()).toBe(' da cb dacb');
  expect([pets.getPetInfo('a') === record, record!.level, record!.quality]).toEqual([true, 5, 3]);

  const withoutFields: PetInfoVO = Object.create(hero('a', 1));
  pets.updatePetInfo(withoutFields);
  expect([record!.isEffect, record!.level]).toEqual([false, 1]);
});

test('heroes take, change and leave battle slots', () => {
  GameData.battlePet = hero('a', 1, { help: [{ grid: 0, helpPetId: 'b', helpPetTid: 1 }] });
  load(hero('a', 1, { state: 1 }), hero('b', 1), hero('c', 1));
  const states = () => pets.topProvider.map(({ id, mindex, state }) => `${id}${mindex}${state}`).join(' ');

  pets.onPetHelp_C({ id: 'b', grid: 0, downId: 'a', downGrid: 1 });
  expect(states()).toBe('b01 a10');
  pets.onPetHelp_C({ id: 'c', grid: 0, downId: 'b', downGrid: -1 });
  expect([states(), pets.getPetInfo('b')!.mindex]).toEqual(['c01 a10', 999]);

  const shown = pets.allPetList;
  pets.onPetDel('c');
  expect([states(), idsOf(shown), pets.getPetInfo('c')]).toEqual(['a10', 'ab', undefined]);
});
