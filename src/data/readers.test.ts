/*
 * Checks the config and data singletons against small tables written inside each test. A test
 * hands its rows to `readItems`, only then fetches the singleton, and compares what its methods
 * return. Where a server message is needed, a partial one is assigned to `msg` and cast to the
 * full type, so it holds just the fields that the test supplies. Several methods leave their
 * result in a field instead of returning it, and those must be called before that field is read.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { passTime } from '#engine/headless/headless';
import type { FabaoMain_C, KillDemonTowerMain_C, XmExtAttrVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { readItems } from './bag/headless';
import { TongJingConfig } from './contests/TongJingConfig';
import { WuxinCopyConfig } from './contests/WuxinCopyConfig';
import { XiangMoTaData } from './contests/XiangMoTaData';
import { GameData } from './GameData';
import { AnQiConfig } from './growth/AnQiConfig';
import { FaBaoConfig } from './growth/FaBaoConfig';
import { HorseConfig } from './growth/HorseConfig';
import { JunXianConfig } from './growth/JunXianConfig';
import { DongTianData } from './home/DongTianData';
import { FuncOpenManager } from './progress/FuncOpenManager';
import { startGameData } from './startGameData';

// Core and game data are started anew ahead of each test, before its `readItems` call supplies the
// rows.
beforeEach(() => {
  startCore();
  startGameData();
});

test('hidden weapons grow in whole numbers, and the off hand by its quality', () => {
  readItems({
    anQiType: [1, 2].map(type => ({ id: type, type, quality: 3 })),
    anQiQuality: [
      { type: 1, quality: 3, fightAtt: 'gongJi,100|fangYu,70', fightAttUp: '1500' },
      { type: 2, quality: 3, upAtt: 1500 },
    ],
    anQiLv: [3, 1, 2, 4].map(lv => ({ lv, upAtt: 1000 })),
  });
  const weapons = AnQiConfig.getInstance();
  // The first attribute rises from 100 to 115, while the second keeps its 70: `fightAttUp` holds
  // one number for two attributes.
  expect(weapons.getAttrDesc(1, 1, 2)).toMatch(/>115<.*>70</);
  expect(weapons.getAttrDesc(2, 2, 1)).toContain('主手暗器属性提升11.5%');
  // `getCanUpArr` fills `canUpArr`, so the levels are read right after each call.
  const risesAt = (step: number) => {
    weapons.getCanUpArr(step);
    return weapons.canUpArr.map(({ lv }) => lv);
  };
  // Of the levels 1 to 4, step 2 picks 2 and 4. A step of 0 picks none, and 9 lies above the
  // highest level. The empty lists also show that nothing stays over from the call before.
  expect([2, 0, 9].map(risesAt)).toEqual([[2, 4], [], []]);
});

test('treasures and resonances that wait for the player come first; closed places do not count', () => {
  readItems({
    fabao: [3, 3, 5, 2].map((quality, index) => ({ id: index + 1, quality, upProp: 9, consume: index === 3 ? 0 : 5 })),
    fabaoLv: [1, 2].map(lv => ({ lv, cost: 1 })),
    fabaoGongMing: ['1,2', '2'].map((fabaoId, index) => ({ id: index + 1, fabaoId })),
    fabaoGongMingLv: [{ lv: 1, fabaoLv: 1 }],
  });
  const treasures = FaBaoConfig.getInstance();
  const zuhe = [{ zid: 1, status: 1, ids: [2, 0, 0] }];
  treasures.msg = { list: [{ id: 2, level: 1 }], zuhe, gm: [], gridNum: 2 } as unknown as FabaoMain_C;
  // Treasure 4 costs nothing and leads, then comes 2, which the message lists. The other two
  // follow by falling quality: 3 has 5, 1 has 3.
  expect(treasures.onGetFaBaoList().map(({ pzVO }) => pzVO.id)).toEqual([4, 2, 3, 1]);

  treasures.onGongMingData();
  // Resonance 2 needs treasure 2 alone, which is held at the required level 1. Resonance 1 also
  // needs treasure 1, which the message does not list.
  expect(treasures.gmDataArr.map(({ pzVO, bool }) => `${pzVO.id} ${bool}`)).toEqual(['2 true', '1 false']);

  // One of the two open places is taken. After 4 goes to index 1 the choice is full, although the
  // third id is still 0, because `gridNum` is 2.
  expect(treasures.checkChooseMax()).toBe(false);
  treasures.setFightId(4, 1);
  expect([treasures.getFightIds(), treasures.checkChooseMax()]).toEqual([[2, 4, 0], true]);
});

test('a mount climbs from stage to stage, and falls back to the first look', () => {
  readItems({
    mountBasic: [
      { id: 2, skinId: 20 },
      { id: 1, skinId: 10 },
    ],
    mountSkin: [10, 20].map(skinId => ({ skinId, res: skinId + 1 })),
    mountAtt: [1, 2].flatMap(level => [1, 2].map(star => ({ level, star }))),
  });
  const mount = HorseConfig.getInstance();
  expect(mount.getNextObj(1, 2)).toEqual({ level: 2, star: 1 });
  // Stage 2, star 2 is the last row, so nothing follows it.
  expect([mount.getNextObj(2, 2), mount.getNeedLv(2, 1), mount.getNeedLv(7, 1)]).toEqual([null, 1, 0]);
  // No mount is set yet, so the first row in table order counts, not the lowest id: id 2, skin 20,
  // picture 21.
  expect(mount.getHorseRes()).toBe(21);
  GameData.roleVO.horseTid = 1;
  expect(mount.getHorseRes()).toBe(11);
});

test('merit reaches a level exactly at its sum', () => {
  readItems({
    junXianLvUp: [0, 100, 200].map((exp, index) => ({ level: index + 1, exp })),
    junXianName: [{ id: 1, level: '1,2', name: '伍长' }],
  });
  const ranks = JunXianConfig.getInstance();
  // Each row's `exp` is added to those before it, so the levels begin at 0, 100 and 300. 299 is
  // still level 2.
  expect([0, 99, 100, 299, 300].map(merit => ranks.getLevelByJg(merit))).toEqual([1, 1, 2, 2, 3]);
  // 300 merit is level 3, which the name row "1,2" does not cover, hence the empty name.
  // `getJgVal(3)` adds up the rows before level 3, 0 and 100, without its own 200.
  expect([ranks.getNameByJg(100), ranks.getNameByJg(300), ranks.getJgVal(3)]).toEqual(['伍长', '', 100]);
});

test('the marker of an idle manager goes when his hire ends', () => {
  readItems({ dongTianTreasure: [{ tid: 11 }] });
  FuncOpenManager.getInstance().initFuncOpen([{ id: FunctionConst.FUNCTION_DONG_TIAN_AUTO, iconTime: 0 }]);
  const marks: number[] = [];
  // Listens before `dtTime` is set, so that no mark is missed.
  DispatchManager.addEventListener(ModuleCommand.DONG_TIAN_POP_EVENT, mark => marks.push(mark), marks);
  const land = DongTianData.getInstance();
  land.dtTime = TimeUtil.getServerTime() + 5;
  // Moves time beyond the end set 5 ahead, after which `dtTime` is back at 0.
  passTime(6000);
  expect([marks, land.dtTime]).toEqual([[1, 2], 0]);
});

test('the tower asks for a bonus to give way only when it must, and preferences swap', () => {
  readItems({
    xmtExtraAtt: ['baoJi', 'shanBi'].map(extraAttKey => ({ extraAttKey })),
    xmtExtraAttPlace: [0, 5].map((chapter, index) => ({ extraAttPlaceID: index + 1, chapter })),
  });
  const tower = XiangMoTaData.getInstance();
  const held = { id: 1, key: 'baoJi', quality: 2 } as XmExtAttrVO;
  tower.msg = { id: 4, attr: [held], set: '2,baoJi|4,shanBi' } as KillDemonTowerMain_C;
  // `checkTip` judges the bonus in `_chooseVO`, so that is set first.
  const needsRoom = (quality: number) => {
    tower._chooseVO = { ...held, quality };
    return tower.checkTip();
  };
  // At 4 only the place with chapter 0 is open, and `held` fills it. An equal quality gives no
  // tip, a higher one does.
  expect([2, 3].map(needsRoom)).toEqual([false, true]);
  // Reaching 5 opens the second place, so nothing has to give way.
  tower.msg.id = 5;
  expect(needsRoom(3)).toBe(false);

  // Reads `msg.set` into `setDataDic`: entry 2 has choice 1, entry 4 choice 2. Giving 2 to entry 2
  // hands its old choice 1 to entry 4, so no choice is held twice.
  tower.setData();
  tower.changeSet(2, 2);
  expect([...tower.setDataDic.values()].map(({ choose }) => choose)).toEqual([0, 2, 0, 1, 0]);
});

test('the tomb numbers its made floors on from the listed ones, also beyond a chapter', () => {
  const rewards = { checkpoint: 'plain', checkpoint10: 'tenth', checkpoint2: 'clear' };
  readItems({
    wuxinCopyBase: [{ gkNum: 5, checkpoint3: 'feat' }],
    wuxinCopy: [{ id: 6109, chapter: 6, xChapter: 60 }],
    wuxinChapter: [
      { chapter: 7, id: 7100, xChapterNum: 30, ...rewards },
      { chapter: 8, id: 8100, xChapterNum: 15, ...rewards },
    ],
  });
  const tomb = WuxinCopyConfig.getInstance();
  // Ids count from the chapter's own, so 7109 is the tenth floor of chapter 7. Chapter 8 has 15
  // floors and thus one such floor.
  expect(tomb.getChapterRewards().map(({ id }) => id)).toEqual([7109, 7119, 7129, 8109]);
  expect(tomb.getCopyMode(7109)).toMatchObject({ nume2: '70层', checkpoint: 'tenth', checkpoint3: 'feat' });
  // Id 8151 is the 52nd floor counted from 8100, past the 15 of its chapter: 60 + 30 + 52 = 142.
  expect(tomb.getCopyMode(8151)).toMatchObject({ id: 8151, nume2: '142层', checkpoint: 'plain' });
  expect([tomb.getCopyMode(9100), tomb.getAchiveRewards().length]).toEqual([undefined, 10]);
});

test('an open span of days holds for daily rewards, but not for weekly ones', () => {
  readItems({
    tongJingDayRew: ['4,0', '2,3'].map(zuId => ({ openDay: '1', zuId, ranking: '4,10' })),
    tongJingWeekRew: ['1', '1,9'].map((openDay, zuId) => ({ openDay, zuId })),
  });
  // Makes today the server's opening day.
  TimeUtil.setStartServerTime(TimeUtil.getServerTime());
  const contest = TongJingConfig.getInstance();
  // 6 falls in "4,0", where 0 sets no upper end, but not in "2,3".
  expect(contest.getDayRewards(6)).toMatchObject([{ zuId: '4,0', rank: [4, 10] }]);
  // `toMatchObject` also compares the length of arrays, so the row with the lone "1" must be
  // absent.
  expect(contest.getWeekRewards()).toMatchObject([{ zuId: 1 }]);
});
