/*
 * Checks the adventure's stages, gifts and hourly income, and the reward table of the ladder,
 * against a small library made for each test. The configurations read their tables while they are
 * built, so the library has to be open before a test first asks for an instance. Stage rows stand
 * out of order on purpose, to show that the list is sorted.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { ClientConst } from '#tables/ClientConst';
import { AdventureConfig } from './AdventureConfig';
import { QunXianHuiConfig } from './QunXianHuiConfig';

beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(
    library({
      consumables: [{ id: 11, name: '铜钱' }],
      virtualItem: [{ id: ClientConst.QI_BLOOD, name: '气血' }],
      adventureCopy: [
        { id: 102, chapter: 1, xChapter: 2, nume: '1-2', checkpoint2: '11,1' },
        { id: 101, chapter: 1, xChapter: 1, nume: '1-1' },
        { id: 201, chapter: 2, xChapter: 1, nume: '2-1' },
      ],
      mxChapter: [{ id: 199, checkpoint3: '11,9' }, { id: 299 }],
      guaJiBase: [{ propRew: '11,5', propIncrease: 10, propNum: 2000 }],
      guaJiShouYi: [1, 2].map(xChapter => ({ chapter: 1, xChapter, hExpRew: 100 * xChapter })),
      qxhBase: [{ condition: 15 }],
      qxhRanking: [
        { id: 1, ranking: 1, prop: '11,3' },
        { id: 2, ranking: '4,10', prop2: '11,2|11,1' },
      ],
    }),
  );
  ItemConfig.getInstance().init();
  passTime(100);
});

test('knows the stages, which is next, and what has a gift', () => {
  const adventure = AdventureConfig.getInstance();
  expect([adventure.gkList, adventure.startId]).toEqual([[101, 102, 201], 199]);
  // Gifts of stages come before those of chapters; 101, 201 and 299 have none and are left out.
  expect(adventure.giftArr.map(({ id }) => id)).toEqual([102, 199]);
  expect([adventure.getGKNum(102), adventure.getGKNum(5), adventure.getPassedGK()]).toEqual(['1-2', '', undefined]);
  GameData.roleVO.gkId = 201;
  expect(adventure.getPassedGK()!.chapter).toBe(2);

  const next = (gkId: number) => {
    adventure.msg = { fid: 0, gkId, getIds: [], vos: [] };
    return adventure.getGuanKa();
  };
  // The next stage is the first id above the one passed, so 0 leads to 101, and 201, the last, to
  // -1.
  expect([0, 102, 201].map(next)).toEqual([101, 201, -1]);
});

test('tells the income of a stage and what the next one adds', () => {
  const adventure = AdventureConfig.getInstance();
  const income = (id: number, mode: number) => adventure.getGiftStr(id, mode).map(({ val, bool }) => [val, bool]);
  // Stage 101 is the first: 1 stage times an increase of 10 times 5 items makes 50, beside 100
  // qi-blood.
  const settled = [
    [50, false],
    [100, false],
  ];
  // Mode 1 also stores these amounts, and the mode 2 calls below are compared with them, so it has
  // to come first.
  expect(income(101, 1)).toEqual(settled);
  expect(income(102, 2)).toEqual([
    [100, true],
    [200, true],
  ]);
  expect(income(101, 2)).toEqual(settled);
  // The third stage gives 3 × 10 × 5 = 150. Chapter 2 has no qi-blood row, so that entry is
  // missing and not 0.
  expect(income(201, 1)).toEqual([[150, false]]);
  expect(income(7, 1)).toEqual([
    [0, false],
    [0, false],
  ]);
  GameData.roleVO.monthPrivilege = 1;
  // The month privilege adds 2000 ten-thousandths: 200 × 1.2 = 240.
  expect(income(102, 1)[1]).toEqual([240, false]);
});

test('reads the rewards of the ladder', () => {
  const ladder = QunXianHuiConfig.getInstance();
  // The base row gives only a condition, so propMax comes out as 0.
  expect([ladder.qunxianBase.condition, ladder.qunxianBase.propMax, QunXianHuiConfig.myRank]).toEqual([15, 0, 0]);
  const [best, good] = ladder.getRankRewards();
  expect([best!.rank, good!.rank]).toEqual([[1], [4, 10]]);
  expect([best!.propItems[0]!.num, good!.prop2Items.length, good!.prop3Items]).toEqual([3, 2, []]);
  QunXianHuiConfig.myRank = 8;
  expect(QunXianHuiConfig.myRank).toBe(8);
});
