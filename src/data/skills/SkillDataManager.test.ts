/*
 * Checks what the player's skill data does with records from the server: copies with their own
 * level and time, the shortcut bar, the choice of a skill by chance, and the marks for possible
 * improvements. Before each test the tables are opened and `SkillConfig` is filled, since the
 * manager looks up its skills there. Within a test the steps build on each other, as the bar, the
 * learned skills and the eso levels stay in the manager from one step to the next.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { library } from '#local/content/library';
import type { SkillInfo_C, SkillVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ShortcutVO } from './ShortcutVO';
import { SkillConfig } from './SkillConfig';
import { SkillDataManager } from './SkillDataManager';
import { SkillIdConst } from './SkillIdConst';

/**
 * Level n gets a cooldown of 500 * n, and the reach is the last digit of the id: 1 for skill 1011,
 * 8 for skill 88. The tests below count on both.
 */
const levels = (id: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id, level: index + 1, cd: 500 * (index + 1), range: id % 10 }));

const tables = {
  skill: [levels(1011, 3), levels(1012, 1), levels(1013, 1), levels(88, 1), levels(5001, 1)].flat(),
  skillGuaJi: [
    { id: 1011, odds: 2000 },
    { id: 1012, odds: 3000 },
    { id: 1013, odds: 5000 },
  ],
  skillList: [
    { id: 1011, type1: 1, shortcuts: 3, icon: 1, skilled: 1 },
    { id: 1012, type1: 1, shortcuts: 3 },
    { id: 1013, type1: 1, shortcuts: 12 },
    { id: 5001, type1: 4, icon: 1 },
  ],
  mapSkill: [{ jxSkillId: 88, position: 1, activeType: 1 }],
  skillUpgrade: [0, 1, 2].map(level => ({ skillId: 1011, level, skilledMax: 10, playerLrv: '1,20', upProp: '' })),
  skillEso: [
    { id: 43, order: 2, skill: 1011 },
    { id: 44, order: 1, skill: 1011 },
  ],
  skillEsoUp: [0, 1, 2].map(level => ({ id: 43, level, type: 1, parameter: `1011,${level + 1}` })),
  quickProp: [
    { id: 71, slot: 1 },
    { id: 72, slot: 3 },
    { id: 73, slot: 0 },
  ],
};

let mine: SkillDataManager;

/**
 * A `cd` of 0 leaves the cooldown to the level's own value.
 */
const learned = (id: number, fields: Partial<SkillVO> = {}): SkillVO => {
  return { id, level: 1, isLearning: true, skillExp: 0, cd: 0, remainTime: 0, ...fields };
};
const info = (shortcutData: string, ...skillList: SkillVO[]): SkillInfo_C => ({ shortcutData, skillList, esoVos: [] });
/** What stands where on the bar. */
const bar = () =>
  mine.currShortList.flatMap((shortcut, index) => (shortcut ? `${index}:${shortcut.id}` : [])).join(' ');

beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(library(tables));
  SkillConfig.getInstance().init();
  mine = SkillDataManager.getInstance();
});

test('keeps copies with the level, time and part of each skill', () => {
  const changed = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.ROLE_SKILL_CHANGE_EVENT, changed, mine);
  for (const record of [
    learned(1011, { level: 9, remainTime: 400 }),
    learned(1012, { level: 0, cd: 50 }),
    learned(88, { isLearning: false }),
    learned(5001),
    learned(7),
  ])
    mine.addSkillVo(record);

  // Five records but four events: id 7 is in no table, so nothing is added or announced for it.
  expect(changed).toHaveBeenCalledTimes(4);
  // Level 9 is cut to 3, the last one in the tables, whose cooldown is 500 * 3 = 1500. The
  // remaining 400 count from the current frame time.
  expect(mine.onGetSkillDataVO(1011)).toMatchObject({
    currentLevel: 3,
    cd: 1500,
    nextUseTime: FrameManager.currentTimer + 400,
  });
  // Level 0 is raised to 1, and a cooldown sent by the server wins over the 500 of the table.
  expect(mine.getSkillData(1012)).toMatchObject({ currentLevel: 1, cd: 50, learn: true });
  expect(mine.getSkillData(88)).toMatchObject({ learn: true, lock: true });
  // The shared record keeps its level, as the manager changes its own copy.
  expect(SkillConfig.getInstance().getSkillMode(1011)!.currentLevel).toBe(1);
  expect(SkillIdConst).toMatchObject({ PuGong: 1011, HeroPuGong: 5001, ExpSkll: 88 });

  mine.updataSkillVo(learned(1011, { level: 2 }));
  expect(mine.getSkillData(1011)).toMatchObject({ currentLevel: 2, cd: 1000 });
  mine.removeSkillVo(88);
  // Removing the map's skill also resets its constant to 0. Three skills are left: 1011, 1012 and
  // 5001.
  expect([mine.getSkillData(88), SkillIdConst.ExpSkll, mine.getZdSkillNum()]).toEqual([undefined, 0, 3]);
});

test('restores the bar: items as stored, skills where the tables put them', () => {
  const empty = Array(12).fill('0,0').join('|');
  mine.initShortcutData(empty, [learned(1012), learned(1011), learned(1013)]);
  // Places count from 1 in the table and from 0 on the bar. Both 1012 and 1011 ask for place 3, so
  // the first to come gets index 2 and the other moves on to 3.
  expect([bar(), mine.shorcutInited]).toEqual(['2:1012 3:1011 11:1013', false]);

  mine.clearShortcuts();
  mine.initShortcutData('9,1|0,0|0,0|0,0|0,0|0,0|0,0|0,0|0,0|71,2|72,2|73,2', [learned(1013)]);
  // Stored entries read "id,type", with type 2 for items. Item 73 already holds index 11, so skill
  // 1013 goes one further, to 12, and the saved text grows by an entry.
  expect([bar(), mine.shorcutInited]).toEqual(['9:71 10:72 11:73 12:1013', true]);
  expect(mine.getSaveShortKeyData()).toBe(`${'0,0|'.repeat(9)}71,2|72,2|73,2|1013,1`);
  mine.initShortcutData(empty, []);
  expect(mine._shortkeyData).toContain('1013');
});

test('fills the bar of a new role, and changes it', () => {
  GameParams.isCreate = 1;
  mine.initData(info('', learned(1012), learned(1011), learned(1013)));
  // Slots of `quickProp` start at index 9, so 1 and 3 become 9 and 11, and slot 0 puts nothing on
  // the bar. Skill 1013 would belong at 11, where item 72 stands.
  expect(bar()).toBe('2:1011 3:1012 9:71 11:72');

  mine.updateShortcutsReplace(new ShortcutVO(9, ShortcutVO.SKILL, 1011));
  // Dropping a skill on a taken slot swaps the two: item 71 goes to index 2, where 1011 came from,
  // and its own `index` follows.
  expect([bar(), mine.getShortcutVo(71)!.index]).toEqual(['2:71 3:1012 9:1011 11:72', 2]);
  mine.updateShortcutsReplace(new ShortcutVO(5, ShortcutVO.SKILL, 1012));
  mine.removeSkillVo(1011);
  mine.refershShortList();
  // Slot 5 was free, so 1012 just moves and leaves 3 empty. Index 9 is cleared because its skill
  // is gone.
  expect(bar()).toBe('2:71 5:1012 11:72');
});

test('picks skills by their weights, from the last one on', () => {
  const monster = Object.assign(new LiveThingVO(), { mType: 'm', skillIds: [1011, 1012, 1013, 99] });
  const skills = [1011, 1012, 1013, 88].map(id => SkillConfig.getInstance().copySkillMode(id)!);
  monster.skillVOs = new Map(skills.map(skill => [skill.id, skill]));
  const pick = (chance: number) => {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    return mine.getCanUseSkill(monster)?.id;
  };
  // An actor that is not a player may pick only when the frame time is greater than its
  // `gcdEndTime`.
  passTime();
  // The sums run from the back of `skillIds`: 99 has no record and adds 0, then 1013 reaches 0.5,
  // 1012 0.8 and 1011 1. The first sum above the chance wins, so 0.75 picks 1012.
  expect([0.45, 0.75, 0.99].map(pick)).toEqual([1013, 1012, 1011]);
  monster.skillIds = [88, 1011, 88];
  // Skill 88 has no weight, so the sum ends at 0.2 and a chance of 0.7 picks nothing.
  expect([0.1, 0.7].map(pick)).toEqual([1011, undefined]);
  expect(mine.getSkillMaxDis(monster)).toBe(8);
  monster.gcdEndTime = FrameManager.currentTimer;
  // An equal time is not enough, as the comparison is strict. Type 'p' below is the player, who
  // skips this check.
  expect(pick(0.1)).toBeUndefined();
  monster.mType = 'p';
  expect(pick(0.1)).toBe(1011);
});

test('marks what can be improved', () => {
  // Costs are always covered here, so level, proficiency and needed skills decide alone.
  vi.spyOn(ItemConfig, 'propsEnough').mockReturnValue(true);
  const red = () =>
    [mine.getSkillRedData(true), mine.getEsoRedData(true)].map(map => [...map].flatMap(([, ids]) => [...ids]));
  mine.initEsoData();
  // Eso skills hang under their active skill by rising `order`, so 44 comes before 43.
  expect(mine.skillEsoDic.get(1011)!.map(({ id }) => id)).toEqual([44, 43]);
  expect(red()).toEqual([[], []]);

  GameData.roleVO.level = 20;
  mine.updateSkillFul({ group: 1, skillful: 10 });
  // Skill 1011 is not learned yet, so its row for level 0 counts: role level 20 and proficiency 10
  // are both just reached. Its eso skills stay unmarked until the player has 1011 itself.
  expect(red()).toEqual([[1011], []]);
  mine.addSkillVo(learned(1011, { level: 1 }));
  expect(red()).toEqual([[1011], [43]]);
  mine.updateMyEso(43, 1);
  // At level 1, eso 43 asks for 1011 at level 2, which is still at 1.
  expect(red()).toEqual([[1011], []]);
  mine.updataSkillVo(learned(1011, { level: 2 }));
  // Now that need is met. Skill 1011 drops out because `skillUpgrade` has no row for level 3,
  // although `skill` has one.
  expect(red()).toEqual([[], [43]]);
});
