import { beforeEach, describe, expect, test, vi } from 'vitest';
import { hear } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { SkillConfig } from '#data/skills/SkillConfig';
import { SkillDataVO } from '#data/skills/SkillDataVO';
import { StatusType } from '#data/skills/StatusType';
import { Handler } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { SceneMap } from '#world/map/SceneMap';
import { PathFinder } from '#world/paths/PathFinder';
import type { Avatar } from './Avatar';
import { HorsePet } from './HorsePet';
import { put, startMaps } from './headless';
import { LeadRole } from './LeadRole';
import { Monster } from './Monster';
import { Role } from './Role';

const { STAND, RUN, ATTACK } = BodyAnimator;
// biome-ignore format: a map
const LAND = [
  '..........',
  '..........',
  '....#.....',
  '....#.....',
  '....#..###',
  '....#..#..',
  '....#..#..',
];

let main: SceneMap;
beforeEach(() => {
  ({ main } = startMaps(LAND));
});

const cellOf = ({ tilex, tiley }: Avatar) => [tilex, tiley];

/** How long it takes until the actor is free again, in ms. */
function walkOut(actor: Avatar): number {
  let ms = 0;
  for (; actor.leftTime >= 0 && ms < 20_000; ms += 17) passTime();
  return ms;
}

describe('walking', () => {
  test.each([1, 2])('way %i leads round rocks, cell by cell, and holds one cell at a time', walkType => {
    GlobalFlags.walkType = walkType;
    const [steps, arrivals] = [hear(ModuleCommand.Avatar_Move_Step), hear(SceneEvent.Avatar_Goto_End)];
    const role = put(LeadRole, main, 'me', { mX: 2, mY: 5 });
    role.reachTo(6, 5);
    expect(role.pose).toBe(RUN);
    walkOut(role);
    const cells = steps.map(([, cell]) => cell as { x: number; y: number });
    expect(cells.length).toBeGreaterThan(7);
    expect(cells.filter(({ x, y }) => LAND[y]![x] === '#')).toEqual([]);
    expect(cells.filter(({ x, y }) => PathFinder.instance.getPlayers(x, y).length)).toEqual([cells.at(-1)]);
    expect([role.pixx, role.pixy, role.pose, role.isWalkOrAttack, arrivals.length]).toEqual([
      416,
      352,
      STAND,
      false,
      1,
    ]);
    expect(role.liveVO!.cornerPos).toHaveLength(4);
  });

  test('up and down takes twice as long as across', () => {
    const role = put(Role, main, 'a');
    role.reachTo(5, 0);
    expect(role.leftTime).toBeCloseTo(1000);
    role.forceMove(-1, 0, 0);
    role.reachTo(0, 5);
    expect(role.leftTime).toBeCloseTo(2000);
  });

  test.each([
    ['its own cell', [1, 3], [1, 3], 0, [1, 3], 1],
    ['a rock', [1, 3], [4, 3], 0, [3, 3], 1],
    ['within reach of a cell', [0, 0], [9, 0], 3, [6, 0], 1],
    ['a cell from out of a rock', [4, 3], [6, 3], 0, [6, 3], 1],
    ['a cell that is walled in', [1, 3], [9, 6], 0, [1, 3], 0],
  ])('sent to %s it ends standing', (_, [mX, mY], [x, y], range, end, told) => {
    const arrivals = hear(SceneEvent.Avatar_Goto_End);
    const role = put(LeadRole, main, 'me', { mX, mY });
    role.reachTo(x!, y!, range);
    walkOut(role);
    expect([cellOf(role), role.pose, arrivals.length]).toEqual([end, STAND, told]);
  });

  test('a listener may send it on at its arrival, and asking on the way changes nothing', () => {
    const role = put(LeadRole, main, 'me');
    DispatchManager.addEventListener(SceneEvent.Avatar_Goto_End, () => role.tiley || role.reachTo(6, 5), role);
    role.reachTo(3, 0);
    for (let ms = 0; ms < 4000; ms += 100) {
      if (role.leftTime > 0) role.checkTargetDis();
      passTime(100);
    }
    expect([role.pixx, role.pixy, ...cellOf(role)]).toEqual([416, 352, 6, 5]);
  });

  test('who is rooted or held stays', () => {
    const role = put(Role, main, 'a');
    role.canControl = false;
    role.reachTo(3, 0);
    role.canControl = true;
    vi.spyOn(StatusType, 'isAddStatusType').mockReturnValueOnce(4);
    role.reachTo(3, 0);
    expect(role.isWalkOrAttack).toBe(false);
  });

  test('following goes where the other has gone, and ends beside it', () => {
    const ends = hear(SceneEvent.Avatar_Follow_End);
    const [role, wolf] = [put(Role, main, 'a'), put(Monster, main, 'wolf', { mX: 9 })];
    role.moveToTargetRange(wolf);
    passTime(500);
    wolf.setFlickerPos(2, 6);
    walkOut(role);
    expect([role.tiley, role.pose, role.trigerTarget, ends]).toEqual([5, STAND, undefined, [[role, wolf]]]);
  });

  test('single steps go round who stands in the way, and stop where nothing is nearer', () => {
    const wolf = put(Monster, main, 'wolf', { mY: 3 });
    put(Monster, main, 'fox', { mX: 1, mY: 3 });
    expect(wolf.moveOneStepTo(1, 3)).toBe(false);
    expect(wolf.moveOneStepTo(6, 3)).toBe(true);
    expect([wolf.liveVO!.mX, wolf.liveVO!.mY, ...cellOf(wolf)]).toEqual([1, 4, 0, 3]);
    walkOut(wolf);
    expect([...cellOf(wolf), wolf.pose]).toEqual([3, 3, STAND]);
  });
});

describe('attacking', () => {
  let role: LeadRole;
  let used: unknown[][];
  beforeEach(() => {
    vi.spyOn(SkillConfig.getInstance(), 'getSkillMode').mockImplementation(id => {
      const skill = Object.assign(new SkillDataVO(id), { odds: 1 });
      skill.addLevel({ level: 1, distance: 2, gcd: 300, cd: 900 });
      return skill;
    });
    role = put(LeadRole, main, 'me', { skillIds: [1001] });
    role.initThingVOSkillVO();
    used = hear(ModuleCommand.Avatar_UseSkill);
  });

  test('it goes within reach, strikes again after each attack, and asks for the next target when this has gone', () => {
    const searches = hear(ModuleCommand.LeadSearchNext);
    const wolf = put(Monster, main, 'wolf', { mX: 7 });
    DispatchManager.addEventListener(SceneEvent.Avatar_Follow_End, role.turnAttack.bind(role, wolf), role);
    role.isFight = true;
    role.reachTo(3, 0);
    passTime(300);
    role.seekAttack('wolf');
    walkOut(role);
    expect([cellOf(role), role.pose, role.liveVO!.dir, role.isFight]).toEqual([[5, 0], ATTACK, 2, true]);
    expect(used).toMatchObject([[{ mParam: 'me' }, { id: 1001 }, { x: 7, y: 0 }, 'wolf', 1]]);

    const finishAttack = () => {
      role.setAttackComplete(role, role.toIntervalAttack);
      role.onAttackComplete();
      passTime(200);
    };
    finishAttack();
    expect([used.length, searches.length]).toEqual([2, 0]);
    wolf.dispose();
    finishAttack();
    expect([used.length, searches.length, role.pose]).toEqual([2, 1, STAND]);
    role.onAttackComplete();
    passTime(200);
    expect(searches).toHaveLength(2);
  });

  test.each([
    [1, 5, 9004, -1],
    [2, 6, 9008, 0],
    [3, 10, 9008, 4],
    [1, 20, 9004, 8],
  ])('job %i strikes a boss with drops of quality %i by skill %i and action %i', (job, quality, id, action) => {
    role.liveVO!.job = job;
    GlobalFlags.digQuality = quality;
    role.tagAttack(put(Monster, main, 'boss', { mX: 9, isBoss: true }));
    expect([(used[0]![1] as SkillDataVO).id, role.actIndex]).toEqual([id, action]);
  });
});

describe('the own role', () => {
  test('hunting and finding end each other', () => {
    const told: unknown[] = [];
    for (const event of [ModuleCommand.AUTO_FIGHT, ModuleCommand.AUTO_FIND]) {
      DispatchManager.addEventListener(event, on => told.push(`${event} ${on}`), told);
    }
    const role = put(LeadRole, main, 'me');
    role.isFight = true;
    role.isFight = true;
    role.isFind = true;
    role.stopAllForNewAction();
    expect(told).toEqual(['AUTO_FIGHT true', 'AUTO_FIGHT false', 'AUTO_FIND true', 'AUTO_FIND false']);
  });

  test('can be stopped, in a jump too, only once it has entered a scene', () => {
    const landings = hear(SceneEvent.JUMP_COMPLETE);
    const role = Object.assign(put(LeadRole, main, 'me'), { isJump: true });
    GlobalFlags.diging = true;
    role.stopAll();
    expect([GlobalFlags.diging, landings.length]).toEqual([false, 0]);
    GlobalFlags.canStopAll = true;
    role.stopAll();
    expect([role.isJump, landings.length]).toEqual([false, 1]);
  });

  test('keeps its bar for two seconds after it was told to hide it, and its record for ever', () => {
    const role = put(LeadRole, main, 'me');
    role.showHP = true;
    role.showHP = false;
    passTime(1000);
    role.showHP = true;
    expect(role.hpBarSpr).toBeDefined();
    passTime(1100);
    expect(role.hpBarSpr).toBeUndefined();
    role.init(Object.assign(GameData.roleVO, { level: 9 }));
    role.dispose();
    expect(GameData.roleVO.level).toBe(9);
  });

  test('its mount comes above the actors, reports once, and a way back replaces the way there', () => {
    const role = put(LeadRole, main, 'me', { mX: 5 });
    const horse = put(HorsePet, main, 'hme', { mType: 'h', countSpeed: 13 });
    const arrived = vi.fn();
    horse.rideHandler = new Handler(null, arrived);
    horse.seekAttack('me');
    passTime(500);
    expect([horse.parent, arrived.mock.calls.length]).toEqual([main.topLayer, 1]);
    expect(Math.abs(horse.pixx - role.pixx)).toBeLessThan(26);

    horse.rideHandler = new Handler(null, arrived);
    horse.seekAttack('me');
    horse.downHorse('me', { x: 100, y: 600 });
    passTime(600);
    expect([horse.pixx, horse.pixy, arrived.mock.calls.length]).toEqual([100, 600, 2]);
  });
});
