/*
 * Checks how block files are decoded and kept, how table rows become maps, and when a role may
 * enter one. The helpers build the binary input byte by byte: a block goes into a bundle, the
 * bundle into the shared map manager, and a loader then fetches it from there by its number.
 * Damaged input is made by cutting or changing these bytes. The entry rules are run through the
 * manager, so that both the answer and the notice shown to the player are compared.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import type { TableRow } from '#core/resources/rows';
import { LanguageManager } from '#core/text/LanguageManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { library } from '#local/content/library';
import { MapManager } from './MapManager';
import { MapMode } from './MapMode';
import { MapoLoader } from './MapoLoader';

beforeEach(() => {
  startCore();
  startGameData();
  // Messages come out as their id and arguments joined by blanks, so a refusal reads "8000070 2 4"
  // and no test depends on catalogue wording.
  vi.spyOn(LanguageManager, 'getMessage').mockImplementation((...parts) => parts.join(' '));
});

/**
 * The low byte comes first. A negative number becomes its two's complement: -3 gives 253 and 255.
 */
const int16 = (value: number) => [value & 255, (value >> 8) & 255];
const int32 = (value: number) => [...int16(value), ...int16(value >> 16)];

/** The head is width, height, columns and rows; a run is a value and how often it comes. */
function block(head: number[], runs: [number, number][], { type = 4, runField = 2 * runs.length } = {}): number[] {
  const cells = runs.flatMap(([value, count]) => [value, ...int16(count)]);
  // The single 0 after the head selects tiles of 256 pixels. The field before the runs holds twice
  // their number because the decoder halves it.
  return [...[type, ...head].flatMap(int16), 0, ...int32(runField), ...cells];
}

function bundle(blocks: number[][]): number[] {
  // Blocks are named "1", "2" and so on by their place, which is the number a test later asks for.
  // One character has to do, so nine blocks are the limit.
  const entries = blocks.flatMap((bytes, index) => [1, '1'.charCodeAt(0) + index, ...int32(bytes.length), ...bytes]);
  return [67, ...int32(blocks.length), ...entries];
}

/**
 * Hands back the shared instance, because a loader takes its blocks from that one and not from a
 * manager passed to it.
 */
function managerWith(bytes: number[], map: object[] = [], manyMap: object[] = []): MapManager {
  const manager = MapManager.getInstance();
  ConfigManager.openLibrary(library({ map, manyMap, npcList: [] }));
  manager.resolveMapBiz(Uint8Array.from(bytes));
  manager.resolveMapJson();
  return manager;
}

const tiny = block([64, 64, 1, 1], [[1, 1]]);

describe('block files', () => {
  // Stands for a blocked cell: the mask holds undefined where a run's value is 0 or no run
  // reaches.
  const _ = undefined;

  // In the first case four ones fill the upper row and one cell of the next, counts of 0 and -3
  // add nothing, and 0x83 is read as a signed byte, -125. In the second, 190 pixels cover two
  // whole cells of 64, one fewer than the three columns stated, so the third is dropped. A run
  // field of 3 gives two runs. The cut head leaves 7 bytes after the type where 13 are needed.
  test.each([
    [
      'runs go on from row to row',
      block(
        [192, 128, 3, 2],
        [
          [1, 4],
          [5, 0],
          [5, -3],
          [0, 1],
          [0x83, 1],
        ],
      ),
      [
        [1, 1, 1],
        [1, _, -125],
      ],
    ],
    [
      'a column and a row that the picture cuts are dropped',
      block(
        [190, 130, 3, 3],
        [
          [1, 3],
          [2, 3],
          [3, 3],
        ],
      ),
      [
        [1, 1],
        [2, 2],
      ],
    ],
    [
      'an odd count of runs is rounded up',
      block(
        [192, 64, 3, 1],
        [
          [1, 1],
          [2, 1],
          [3, 1],
        ],
        { runField: 3 },
      ),
      [[1, 2, _]],
    ],
    [
      'what is cut off is blocked',
      block(
        [192, 64, 3, 1],
        [
          [1, 1],
          [2, 2],
        ],
      ).slice(0, -1),
      [[1, _, _]],
    ],
    ['a cut head gives no cells', tiny.slice(0, 9), _],
    ['another type gives no cells', block([64, 64, 1, 1], [[1, 1]], { type: 3 }), _],
  ])('%s', (_name, bytes, mask) => {
    managerWith(bundle([bytes]));
    expect(new MapoLoader().getMapVO(1)?.blockMask).toEqual(mask);
  });

  test('a picture that is far too small is reported, and all cells are kept', () => {
    const alert = vi.spyOn(DebugAlert, 'alert_message');
    managerWith(bundle([block([1000, 640, 16, 10], []), block([900, 640, 16, 10], [])]));
    // 1000 pixels cover 15 whole columns, one short of 16, which is tolerated. The 960 by 640
    // pixels left take 4 by 3 tiles.
    expect(new MapoLoader().getMapVO(1)).toMatchObject({ cols: 15, width: 960, tileWidth: 256, totalTileNum: 12 });
    expect(alert).not.toHaveBeenCalled();
    // 900 pixels cover only 14 columns, two short, so the sizes are taken as stated and the alert
    // is raised.
    expect(new MapoLoader().getMapVO(2)?.cols).toBe(16);
    expect(alert).toHaveBeenCalledWith('3174');
  });

  test.each([
    ['an empty entry', bundle([tiny, [], tiny]), [true, false, true]],
    ['another mark', [68, ...bundle([tiny]).slice(1)], [false, false, false]],
    ['an end inside a name', bundle([tiny, tiny]).slice(0, -tiny.length - 3), [true, false, false]],
  ])('a bundle with %s', (_name, bytes, found) => {
    const manager = managerWith(bytes);
    // An entry of length 0 counts as not found but does not stop the reading of the next. The last
    // case loses its second block and three of the four bytes of that block's length.
    expect([1, 2, 3].map(id => !!manager.getBinSource(`res/map/mapo/${id}`))).toEqual(found);
  });

  test('two maps stay decoded, and those that are marked to stay', () => {
    managerWith(bundle([tiny, tiny, tiny, tiny]), [{ id: 9, resourceId: 2, gridMap: 1 }]);
    const loader = new MapoLoader();
    const first = [1, 2, 3, 4].map(id => loader.getMapVO(id));
    // Compares identity, since a map decoded again is a new object. Map 1 was dropped when 3 came,
    // while 2 fell out of the newest two but is kept by its gridMap of 1. The order matters:
    // asking for 2 pushes 4 out, so 4 has to be asked for before it.
    expect([4, 3, 2, 1].map(id => loader.getMapVO(id) === first[id - 1])).toEqual([true, true, true, false]);
  });
});

test('a map is its upper row with its layers, and pictures belong to the lowest id', () => {
  const map = [
    { id: 3001, resourceId: 7, view: '5,7', bornPoint: '9,11', corpsCall: '2,30' },
    { id: 3001, resourceId: 8 },
    { id: 2001, resourceId: 7 },
  ];
  const manager = managerWith([], map, [{ id: 3001, resIds: '7|70' }]);
  const mode = manager.getMapMode(3001);
  expect(mode).toMatchObject({ resourceId: 7, rangeY: 7, x: 9, resIds: '7|70', isCorpsCall: true, corpsCallTime: 30 });
  expect(MapManager.isSuperMapDic(mode)).toBe(true);
  // Ids 3001 and 2001 share picture 7. The lower id wins although its row comes later, and it has
  // no layers of its own.
  expect(manager.getMapModeByResId(7)).toMatchObject({ id: 2001, resIds: undefined });
  expect(manager.getMapMode(0)).toBeUndefined();
});

test.each([
  [6, 4, { isKFAirShipMode: true, isKfMiJing: true, isCrossServer: true, isShowTaskMode: false }],
  [6, 1, { isShowTaskMode: true, isTaskMode: false }],
  [2, 5, { isTaskMode: true, isPlotFollowerMap: true, isMainCityYewaiMap: false }],
  [4, 13, { isRobotMap: true, isAttackMonAdd: false, isUndergoMode: false }],
])('the kind of a map of type %i/%i', (type, subType, answers) => {
  expect(new MapMode({ type, subType })).toMatchObject(answers);
});

/**
 * Stages 2 to 4 may enter, and the levels 50 to 80 matter only at stage 2.
 */
const rebirth = { enterType: 1, SuperArmorLevel: '2,4', level: '50,80' };

test.each<[TableRow, object, string | undefined]>([
  [{ level: '1,20', wing: '0,3', battleGas: '', peerage: 0 }, {}, undefined],
  [rebirth, { stage: 3 }, undefined],
  [rebirth, { stage: 2 }, '8051103'],
  [rebirth, { stage: 5 }, '8000070 2 4'],
  [{ ...rebirth, notEntryText: '止步' }, { stage: 5 }, '止步 '],
  [{ level: '50,80', SuperArmorLevel: '2,4' }, {}, '8051103'],
  [{ openDay: 7, notEntryText: '止步' }, { serverDay: 5 }, '8000071 7'],
  [{ battleGas: '2,3' }, { douqiLevel: 4 }, '8000072 2 3'],
  [{ peerage: '2,3' }, { zunWeiId: [4, 2] }, '8000074'],
  [{ summer: '1,2' }, {}, '角色烈阳女神阶级不符'],
  [{ rmb: 6 }, { rmb: 5 }, '8000067 6'],
])('to enter %o as %o', (row, role, refusal) => {
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  // Each case changes a role of level 10 and stage 1, which is why levels 50 to 80 refuse it
  // unless another rule decides first.
  Object.assign(GameData.roleVO, { level: 10, stage: 1 }, role);
  const manager = MapManager.getInstance();
  expect(manager.isCanEnter(new MapMode(row))).toBe(!refusal);
  manager.isEnterAndConditionTip(new MapMode(row));
  // The first question must stay silent and the second give one notice, or the list would differ
  // in length.
  expect(notices).toEqual(refusal ? [refusal] : []);
});
