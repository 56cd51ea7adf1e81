/*
 * Checks MiFaConfig against small tables and a made-up message of what the player has. The tables
 * give places for seals and the levels that open them; the message gives owned seals and
 * combinations. Without a message the queries answer as if the player had nothing.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { library } from '#local/content/library';
import type { ArcaneMain_C } from '#proto';
import { MiFaConfig } from './MiFaConfig';

let arts: MiFaConfig;

const combination = (id: number, status: number, keyIds: number[]) => ({ id, status, keyIds });
const tell = (fields: Partial<ArcaneMain_C>) => {
  arts.msg = { arcanes: [], marks: [], zuHeList: [], ...fields };
};

// The library is opened first because the config reads its tables while it is constructed.
beforeEach(() => {
  startCore();
  ConfigManager.openLibrary(
    library({
      mifaBase: [{ yinJicaoWei: '3,1|4,2', unlockCond: '1,10|2,30', qualityText: '3,良品|4,极品' }],
      mifa: [
        { id: 1, type: 2, quality: 3, skillId: 7001 },
        { id: 2, type: 2, quality: 4, skillId: 7002 },
      ],
      mifaLv: [{ lv: 2 }, { lv: 5 }, { lv: 1 }],
    }),
  );
  arts = MiFaConfig.getInstance();
});

test('reads the tables of the arts', () => {
  expect([...arts.qualityName]).toEqual([
    [3, '良品'],
    [4, '极品'],
  ]);
  expect([arts.maxLv, arts.maxStage, arts.obj.resetCsm]).toEqual([5, 0, 0]);
  expect(arts.miFaTypeDic.get(2)!.map(({ id }) => id)).toEqual([1, 2]);
  MiFaConfig.initMiFaSkill();
  expect([7002, 7003].map(id => MiFaConfig.SKILL.has(id))).toEqual([true, false]);
});

// Art 1 has quality 3 and so one place, art 2 has quality 4 and two. The places open at levels 10
// and 30, and a mark with id 0 leaves its place empty.
test.each([
  ['too low for the first place', 1, 9, [], false],
  ['the first place is open', 1, 10, [{ id: 0, grid: 1 }], true],
  ['there is one place only', 1, 99, [{ id: 8, grid: 1 }], false],
  ['the second place is closed', 2, 29, [{ id: 8, grid: 1 }], false],
  ['the second place is open', 2, 30, [{ id: 8, grid: 1 }], true],
])('a seal can be put on an art: %s', (_, id, level, markId, expected) => {
  const check = () => arts.checkYingJiRed(arts.miFaDic.get(id)!, { level, markId });
  // No seal is owned yet, so even an open place gives false.
  expect(check()).toBe(false);
  tell({ marks: [{ id: 5, num: 1, type: 2 }] });
  expect(check()).toBe(expected);
});

test('arts join and leave the combination in use', () => {
  expect([arts.getFightIds(), arts.checkChooseMax(), arts.getMsgVO(1)]).toEqual([[], true, undefined]);
  tell({ zuHeList: [combination(1, 0, [0, 8]), combination(2, 1, [5, 0, 7, 0])] });
  expect([arts.checkGou(7), arts.checkGou(8), arts.checkChooseMax()]).toEqual([true, false, false]);
  // 9 takes the first 0, giving 5, 9, 7, 0; then 5 becomes 0, and 6 is not there, so nothing
  // changes.
  arts.setFightId(9, 1);
  arts.setFightId(5, 0);
  arts.setFightId(6, 0);
  // getFightIds also sets fightId, so it has to be called before fightId is read.
  expect([arts.getFightIds(), arts.fightId]).toEqual([[0, 9, 7, 0], 2]);
});
