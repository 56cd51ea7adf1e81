/*
 * Checks how rows of small tables become skill records, lists of what can be learned, upgrade
 * steps and buffs. Before each test the core is started, the tables are opened and `init` is run.
 * Passive, enhancement and eso skills are built during `init`, while an active one is put together
 * when somebody first asks for it. The expected values follow from the rows of `tables`, which the
 * tests share, so a changed row can upset several of them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DebugLog } from '#core/DebugLog';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { Handler } from '#engine';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { BuffConfig } from './BuffConfig';
import { SkillConfig } from './SkillConfig';

/**
 * Skill 1011 has no row for level 3 and turns up again in `skillPassive`: the checks on gaps and
 * on ids claimed twice rest on these rows.
 */
const tables = {
  skill: [
    { id: 1011, level: 1, name: '青锋', skillType: 3, combo: 1, parameter: '5,6,7', buffId: '31,1|32', cd: 900 },
    { id: 1011, level: 2, combo: 3, parameter: 0 },
    { id: 1011, level: 4, combo: 2, parameter: 12, cd: 700 },
  ],
  skillGuaJi: [
    { id: 1011, odds: 2500, parameter: '1,2', range: 6, cd: 300 },
    { id: 6001, level: 1, name: '扑击', odds: 10000, range: 1 },
  ],
  skillPassive: [
    { id: 41, level: 1, skillName: '剑心', name: '[通明]', effectType: 2, parameter1: 'gongJi,5', desc: '一' },
    { id: 41, level: 2, skillName: '剑心', parameter1: 'gongJi,9', desc: '二' },
    { id: 1011, level: 9, skillName: '抢位' },
  ],
  skillUp: [{ id: 42, lev: 1, skillName: '剑意', skillId: '1011,1012', desc: '强' }],
  skillEso: [{ id: 43, name: '奥义', order: 2, skill: 1011 }],
  skillEsoUp: [0, 1, 2].map(level => ({ id: 43, level, text: `第${level}重` })),
  skillList: [
    { id: 1011, type1: 1, shortcuts: 3 },
    { id: 1010, type1: 1 },
    { id: 88, type1: 4 },
  ],
  mapSkill: [{ jxSkillId: 88, xlSkillId: 89, llSkillId: '', position: 1, activeType: 1, condition: 50 }],
  skillUpgrade: [{ skillId: 1011, level: 1, skilledMax: 7, playerLrv: '1,20', upProp: '5,1' }],
  godSkill: [{ id: 1, skill: 1011 }],
  buff: [{ id: 31, name: '冰封', status: [{ stateType: 2 }] }],
  buffState: [{ stateType: 2, type: 4 }],
};

let skills: SkillConfig;

beforeEach(() => {
  startCore();
  // The library has to be open before `init`, which takes its rows from `ConfigManager`.
  ConfigManager.openLibrary(library(tables));
  skills = SkillConfig.getInstance();
  skills.init();
});

test('builds an active skill from its levels and its variant for automatic play', () => {
  const skill = skills.getSkillMode(1011)!;
  expect(skill).toMatchObject({ kind: 1, name: '青锋', job: 1, combo: 3, limitLevel: 4, odds: 0.25, isMutiAtk: true });
  // A level stands at its number minus 1. The row of `skillGuaJi` puts '1,2' in place of level 1's
  // own '5,6,7', level 2 keeps its 0, and the missing level 3 leaves a gap.
  expect(skill.levels.map(level => level.parameter)).toEqual(['1,2', 0, undefined, 12]);
  expect(skill.levels[0]).toMatchObject({ parameter3: 2, distance: 6, cd: 300, buffId: 31, skillId: 1011 });
  expect(skill.levels[3]!.cd).toBe(700);
  // `isMax` looks at `levels[level]`, which is the level after the given one: 3 finds level 4,
  // while 4 finds nothing.
  expect([skills.isMax(1011, 3), skills.isMax(1011, 4)]).toEqual([false, true]);

  const copy = skills.copySkillMode(1011)!;
  copy.currentLevel = 2;
  expect([skills.getSkillMode(1011) === skill, skill.currentLevel, copy.levels === skill.levels]).toEqual([
    true,
    1,
    true,
  ]);
  skills.updateMpChange(1011, 8);
  // A clone has its own plain fields but shares the level objects, so a cost written through the
  // config reaches it too.
  expect(copy.currLvVO!.mp).toBe(8);
  // Without a row in `skill`, the row for automatic play serves as the skill's one level. Odds
  // count in ten-thousandths, so 10000 gives 1.
  expect(skills.getSkillMode(6001)).toMatchObject({ name: '扑击', odds: 1, currLvVO: { distance: 1 } });
});

test('knows passive skills, enhancements and eso skills; an id belongs to its first table', () => {
  const [passive, enhancement, eso] = [41, 42, 43].map(id => skills.getSkillMode(id)!);
  expect(passive).toMatchObject({ kind: 2, name: '剑心', funName: '[通明]', effectType: 2 });
  expect(passive!.levels.map(({ desc, parameter }) => [desc, parameter])).toEqual([
    ['一', 'gongJi,5'],
    ['二', 'gongJi,9'],
  ]);
  expect(enhancement).toMatchObject({ kind: 3, skillIds: ['1011', '1012'], levels: [{ desc: '强' }] });
  expect(eso).toMatchObject({ kind: 4, skill: 1011, quality: 2, limitLevel: 2 });
  expect(eso!.levels.map(({ desc }) => desc)).toEqual(['第1重', '第2重']);
  // Level 0 is kept for the lookup by id and level, but `addLevel` leaves it out of `levels`.
  expect([skills.getEsoUpgradeVO(43)!.text, skills.getEsoUpgradeVO(43, 3)]).toEqual(['第0重', undefined]);
  // The active rows are read first, so the passive row with the same id is turned away.
  expect(skills.getSkillMode(1011)!.name).toBe('青锋');
});

test('lists what can be learned, with the skills of the map', () => {
  // Skill 88 is already in `skillList` and keeps its entry without a place. Skill 89 gets one from
  // the map: position 1 + 11 = 12.
  expect([skills.getSkillListVO(88)!.shortcuts, skills.getSkillListVO(89)!.shortcuts]).toEqual([undefined, 12]);
  expect([...skills.expSkil.keys()]).toEqual([88, 89]);
  expect(skills.getSkillListByJob(1).map(({ id }) => id)).toEqual([1010, 1011]);
  expect(skills.getSkillUpgradeVo(1011, 1)).toMatchObject({ needExp: 7, roleLevel: 20 });
  expect(skills.getSkillXpVo(1)).toEqual({ job: 1, id: 1011 });
});

test('calls back when it is ready, and tells of unknown ids', () => {
  const done = vi.fn();
  skills.callBack = new Handler(null, done);
  skills.init();
  expect(done).not.toHaveBeenCalled();
  // `init` clears `callBack` at once but hands the call to a later frame, so time has to pass
  // first.
  passTime(100);
  expect([done.mock.calls.length, skills.callBack]).toEqual([1, null]);
  expect(skills.copySkillMode(5)).toBeUndefined();
  expect(DebugLog.getInstance().channels.get('warn')).toEqual(['不存在的技能配置vo5']);
  expect(() => new SkillConfig()).toThrow('请采用单例模式创建实例!');
});

test('knows buffs and states', () => {
  const buffs = BuffConfig.getInstance();
  buffs.init();
  // The buff names its state by `stateType` 2, the key of the second lookup. State 3 has no row.
  expect(buffs.getBuffById(31)!.status).toEqual([{ stateType: 2 }]);
  expect([buffs.getStateById(2)?.type, buffs.getStateById(3)]).toEqual([4, undefined]);
});
