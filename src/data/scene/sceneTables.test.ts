/*
 * Checks the scene, NPC and stone lookups against small tables written out in each test. Core and
 * game data are started before every test; then the tables are opened as a library, and the scene
 * tests also run `init` on the three configs that read them. The expectations cover cached
 * results, exits that follow the mission, monsters missing from their table, flights that would
 * not move the role, and the limits of the lists of qualities.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { GodStoneConfig } from './GodStoneConfig';
import { MonsterConfig } from './MonsterConfig';
import { NpcConfig } from './NpcConfig';
import { SceneConfig } from './SceneConfig';

beforeEach(() => {
  startCore();
  startGameData();
});

/**
 * The library has to be open before `init`, which reads its rows from there. Each test names just
 * the tables that matter to it.
 */
function sceneWith(tables: Record<string, object[]>): SceneConfig {
  ConfigManager.openLibrary(library(tables));
  for (const config of [MonsterConfig, NpcConfig, SceneConfig]) config.getInstance().init();
  return SceneConfig.getInstance();
}

describe('what stands on a map', () => {
  test('decorations are read once, with their paths and rests', () => {
    const scene = sceneWith({
      sceneEffect: [
        { sceneID: 1, id: '7,8', type: 1, centerAxes: '100,200', trajectory: '3,4,5,6', speed: 90, playNum: 2 },
        { sceneID: 1, id: 9, type: 0, stayTime: 2, playNum: 2, frameGap: 1, trajectory: '3,4', txcm: -2 },
        { sceneID: 2, id: 9 },
      ],
    });
    const path = [
      { x: 3, y: 4 },
      { x: 5, y: 6 },
    ];
    // The first trajectory pairs up into two points, while the second has a single pair and gives
    // no path. The first row's `playNum` of 2 is expected as 0, the second's is kept, and a
    // `stayTime` of 2 becomes 2000.
    expect([...scene.getDecorateVOs(1).values()]).toMatchObject([
      { resIds: ['7', '8'], pixx: 100, pixy: 200, path, speed: 90, playNum: 0, rateGapTime: 80 },
      { stopTime: 2000, playNum: 2, rateGapTime: 1, path: [], layer: -2 },
    ]);
    // `toBe` compares identity, so this fails if the decorations are made anew on the second call.
    expect(scene.getDecorateVOs(1)).toBe(scene.getDecorateVOs(1));
  });

  test('only the exit of the present mission leads elsewhere', () => {
    const scene = sceneWith({
      transfer: [
        { id: 1, mapId: 1, tMapId: 2, taskId: 7, taskMap: '70,1' },
        { id: 2, mapId: 1, tMapId: 2, taskId: 8, taskMap: 80 },
      ],
    });
    // The missions run in sequence on the same exits, so each step also shows that the one before
    // was undone: at 8 the first exit is back at 2 while the second leads to 80.
    const relations = [0, 7, 8, 9].map(mission => {
      scene.onChangeRelate(mission);
      scene.onResetRelate(mission);
      return GameData.mapRelate.get(1);
    });
    // Missions 0 and 9 have no exit, and both exits then lead to 2, which is listed once.
    expect(relations).toEqual([[2], [70, 2], [2, 80], [2]]);
  });

  test('a stage counts all its monsters, but only known ones have entries', () => {
    const scene = sceneWith({
      monster: [{ id: 11, name: '狼', resourceId: 501 }],
      monsterRefresh: [11, 12].map(templateId => ({ fid: 5, uId: 1, mapId: 3, templateId, num: 2 })),
    });
    // Template 12 has no row in the monster table. The stage's count still includes it, while the
    // entries with names and looks leave it out.
    expect(scene.getLevelMonsters(5, 1)?.map(entry => entry.templateId)).toEqual([11, 12]);
    expect(scene.getVOByGKId(5, 1)).toMatchObject([{ id: '11', name: '狼', avatarId: 501, num: 2 }]);
    expect([scene.getLevelMonsters(5, 2), scene.getVOByMonTempId(5, 12)]).toEqual([undefined, undefined]);
  });

  test('flying moves the role unless it is there already', () => {
    const scene = sceneWith({
      npc: [{ id: 4, name: '樵夫', title: '2|山中人' }],
      npcFunction: [{ id: 6, args: 'a|b' }],
      npcRefresh: [{ mapId: 1, templateId: 4, point: '12,10', distance: 2, options: '6,', isMiniShow: 0 }],
      flyShoes: [
        { id: 1, map: 2, type: 1, parameter: '10,10' },
        { id: 2, map: 1, type: 1, parameter: '10,10' },
        { id: 3, map: 1, type: 5, parameter: '10,11' },
        { id: 4, map: 1, type: 2, parameter: 4 },
        { id: 5, map: 1, type: 2, parameter: 99 },
        { id: 6, map: 1, type: 3 },
      ],
    });
    Object.assign(GameData.roleVO, { mapId: 1, mX: 10, mY: 10 });
    // Row 1 is on another map, row 3 is one cell off, and row 5 names an NPC that is not there, so
    // these three would move the role. Row 2 is its own cell, row 4 an NPC two cells away with a
    // reach of 2, and row 6 has a type that is not compared.
    expect([1, 2, 3, 4, 5, 6].filter(id => scene.checkShose(id))).toEqual([1, 3, 5]);
    const options = [{ args: ['a', 'b'] }];
    // The options "6," end in a comma, yet just one function is expected.
    expect(scene.getNpc(1, 4)).toMatchObject({ name: '樵夫', isMiniShow: true, nameShow: false, options });
    expect(NpcConfig.getInstance().getNpcTemplete(4)).toMatchObject({ titleType: '2', titleTxt: '山中人' });
  });
});

describe('the hunt and the stone', () => {
  test('a chapter has its points, jumps and monsters', () => {
    // The middle point has an x of 0 and is expected to be dropped with an alert; the last has no
    // direction and gets 0.
    const row = { points: '5,6,1|0,3,1|7,8', jumpStart: '9,9', jumpStart2: '1,1|2,2|3,3', time: 700, monsterNum: 3 };
    const guaJiMonster = [{ chapter: 1, monsterId: 11, bossId: '21' }];
    ConfigManager.openLibrary(library({ guaJihangPoint: [{ chapter: 1, ...row }], guaJiMonster }));
    const config = GodStoneConfig.getInstance();
    const alert = vi.spyOn(DebugAlert, 'alert_message');
    expect(config.getHangPoints(1)).toMatchObject([
      { x: 5, y: 6, direction: 1 },
      { x: 7, y: 8, direction: 0 },
    ]);
    // Time has to pass before the alert is checked.
    passTime(50);
    expect(alert).toHaveBeenCalledExactlyOnceWith('配置的挂机点坐标不能为0');
    // Three points in `jumpStart2` make two jumps, each ending where the next begins: 1 to 2, then
    // 2 to 3. The point of `jumpStart` is not among them.
    expect(config.getGuajiMode(1)?.jumps).toMatchObject([
      { x: 1, destPoint: { x: 2, y: 2 }, time: 700 },
      { x: 2, destPoint: { x: 3, y: 3 } },
    ]);
    // Monster 11 is repeated `monsterNum` times, and the boss's id comes back as a number though
    // the row has it as text.
    expect([config.getMonters(), config.getBoss(), config.getHangPoints(2)]).toEqual([[11, 11, 11], 21, undefined]);
  });

  test.each([
    { level: 1, first: 1, last: 9, next: 0 },
    { level: 2, first: 1, last: 12, next: 0 },
    { level: 3, first: 2, last: 10, next: 0 },
    { level: 4, first: 12, last: 20, next: -1 },
  ])('level $level shows the qualities $first to $last', ({ level, first, last, next }) => {
    const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
    // The qualities with odds at levels 1 to 4: just 2, just 1, 2 to 12, and 19 with 20. Each is
    // written as "quality,5".
    const odds = [[2], [1], upTo(12).slice(1), [19, 20]];
    const stoneUp = odds.map((some, index) => ({ level: index + 1, showOdds: some.map(one => `${one},5`).join('|') }));
    ConfigManager.openLibrary(library({ stoneUp, zcEffect: upTo(20).map(quality => ({ quality })) }));
    const rows = GodStoneConfig.getInstance().getQualityComList(level);
    // The minimum shows whether any row has a negative `nextRate`; that is expected just for level
    // 4, the last in the table.
    expect([rows[0]?.quality, rows.at(-1)?.quality, Math.min(...rows.map(row => row.nextRate!))]).toEqual([
      first,
      last,
      next,
    ]);
  });
});
