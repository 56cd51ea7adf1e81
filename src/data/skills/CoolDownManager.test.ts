/*
 * Checks how CoolDownManager times skills, their groups and items for the player 'me', with
 * passTime moving the clock. Five learned skills are set up before each test. A cast starts the
 * cooldown of the skill and that of its group; both live under skill keys, so a group is looked up
 * by its number like a skill.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ItemVO } from '#data/items/ItemVO';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { ModuleCommand } from '#tables/ModuleCommand';
import { CoolDownManager } from './CoolDownManager';
import { SkillConfig } from './SkillConfig';
import { SkillDataManager } from './SkillDataManager';

/** Two skills of one group, one of another, one that costs energy and one without a priority. */
const skill = [
  { id: 1011, index: 3, gcdGroup: 1, cd: 300, gcd: 1000, cdMin: 400 },
  { id: 1012, index: 5, gcdGroup: 1, cd: 5000, gcd: 1000, cdMin: 400 },
  { id: 1013, index: 4, gcdGroup: 2, cd: 200 },
  { id: 1014, index: 9, gcdGroup: 2, mp: 10 },
  { id: 1015, gcdGroup: 3 },
].map(row => ({ level: 1, ...row }));
const ids = skill.map(({ id }) => id);

let role: LiveThingVO;
let waits: CoolDownManager;

const mine = (id: number) => SkillDataManager.getInstance().onGetSkillDataVO(id)!;

// The uuid is set before getInstance, whose constructor compares it to decide whether the manager
// gets the player's skills. The skills are learned before inital, which skips unlearned ones.
beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(library({ skill }));
  SkillConfig.getInstance().init();
  GameData.roleUUID = 'me';
  role = Object.assign(new LiveThingVO(), { UUID: 'me' });
  GameData.mainSceneVO.playerDic.set('me', role);
  const records = ids.map(id => ({ id, level: 1, isLearning: true, skillExp: 0, cd: 0, remainTime: 0 }));
  SkillDataManager.getInstance().initSkillData(records);
  waits = CoolDownManager.getInstance();
  waits.inital();
  passTime();
});

test('a cast makes the skill and its group wait, and tells when each is over', () => {
  const done = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.CD_COMPLETE, done, waits);
  expect(waits.setSkillCoolDown(mine(1011))).toBe(300);
  // 1012 was not cast but shares group 1, 1013 belongs to group 2, and 7 is not learned, which
  // counts as blocked.
  expect([1011, 1012, 1013, 7].map(id => waits.checkSkill(id))).toEqual([true, true, false, true]);
  expect([waits.getPublicRemainingTime(1), waits.getPublicCdTime(1), waits.getSkillRemainingTime(1012)]).toEqual([
    1000, 1000, 0,
  ]);
  passTime(400);
  // After 400 ms the skill's own 300 are over, yet the group's 1000 still block it.
  expect([done.mock.calls, waits.checkSkill(1011)]).toEqual([[[1011, 'me']], true]);
  passTime(700);
  expect([done.mock.calls.at(-1), waits.checkSkill(1011)]).toEqual([[1, 'me'], false]);

  waits.setSkillCoolDown(mine(1011));
  waits.onCanclCoolDownEvent(mine(1011));
  // Cancelling removes the end checks, so the count stays at two.
  passTime(2000);
  expect([done.mock.calls.length, waits.getSkillItemCool(1011)!.CDState]).toEqual([2, false]);
});

test('attacking faster shortens the wait of the group', () => {
  const lengths = [0, 1000, 2000, 2500].map(atkSpeed => {
    role.atkSpeed = atkSpeed;
    // The group takes its length from the skill at the cast, so each speed needs a new one.
    waits.setSkillCoolDown(mine(1011));
    return waits.getPublicCdTime(1);
  });
  expect(lengths).toEqual([1000, 800, 600, 500]);

  // A gcd of 700 is taken as it is, whatever the speed; the next change of speed counts from the
  // table's 1000 again.
  SkillDataManager.getInstance().updateCdTime(1011, 50, 700);
  waits.setSkillCoolDown(mine(1011));
  expect([waits.getPublicCdTime(1), waits.getSkillItemCool(1011)!.cdTime]).toEqual([700, 50]);
  role.atkSpeed = 0;
  expect(waits.getSkillItemCool(1011)!.gcdTime).toBe(1000);
});

test('chooses the skill to cast next', () => {
  // 1014 has the highest priority but costs energy, so 1012 wins; 1015 has no priority, which
  // gives 0.
  expect([
    waits.getCDCompleteSkill(ids),
    waits.getCDCompleteSkill([1011, 1013]),
    waits.getCDCompleteSkill([1015]),
  ]).toEqual([1012, 1013, 0]);
  waits.getSkillItemCool(1011)!.startCoolDown(300);
  waits.getSkillItemCool(1)!.startCoolDown(500);
  waits.getSkillItemCool(1013)!.startCoolDown(200);
  // 1011 has 300 left within its group's 500, while 1013 has 200 and an idle group, so 1011 goes
  // first though 1013 ends sooner.
  expect([waits.getCDCompleteSkill(ids), waits.getLastCDEndSkill([1011, 1013])]).toEqual([0, 1011]);
  expect(waits.getLastCDEndSkill([1013])).toBe(1013);
  expect(CoolDownManager.getInstance('other').getCDCompleteSkill(ids)).toBe(0);
});

test('items of one group wait together, and go on when the skills are stopped', () => {
  const item = (tempId: number, cdId: number, cd = 400) => Object.assign(new ItemVO(), { tempId, cdId, cd });
  waits.setItemCoolDown(item(11, 3));
  waits.setItemCoolDown(item(13, 0, 0));
  waits.setSkillCoolDown(mine(1012));
  waits.cancleAllCoolDown();
  // Item 12 shares the wait of 11 through cdId 3. Without a cdId, 11 counts under its own id,
  // which never started.
  expect([item(12, 3), item(11, 0), item(13, 0)].map(one => waits.getItemRemainTime(one))).toEqual([400, 0, 0]);
  expect(waits.getSkillRemainingTime(1012)).toBe(0);
  CoolDownManager.dispose('me');
  expect(CoolDownManager.getInstance().getItemRemainTime(item(12, 3))).toBe(0);
});
