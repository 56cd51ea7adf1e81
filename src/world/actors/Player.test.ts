/*
 * Plays actors of several classes on a main and a fight map, in simulated time. A test puts actors
 * on a map under a key, gives orders, lets time pass and then compares poses, head texts, events
 * or what is left on the map. Much of the work is put off to the end of a frame or to a timer, so
 * results are mostly read only after time has passed. Both maps are set up anew before each test.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { hear } from '#core/headless';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { MonsterModeVO } from '#data/scene/MonsterModeVO';
import { Handler } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { FilterUtil } from '#ui/animation/FilterUtil';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { SceneMap } from '#world/map/SceneMap';
import { BattlePet } from './BattlePet';
import { EndAct } from './Figure';
import { put, startMaps } from './headless';
import { Monster } from './Monster';
import { Player } from './Player';
import { Role } from './Role';

const { STAND, WALK, ATTACK, HIT, DIE, CLOTH, HORSE } = BodyAnimator;

let main: SceneMap;
let fight: SceneMap;
beforeEach(() => {
  ({ main, fight } = startMaps());
});

/**
 * Waits until the clothes have put something into the body layer, so that a pose test does not
 * begin with an empty body.
 */
async function dressed<T extends Player>(actor: T): Promise<T> {
  actor.setEquipId(CLOTH, 11);
  await until(() => actor.bodyLayer.numChildren, 'the body');
  return actor;
}

describe('poses', () => {
  test('in the main scene an attack is played out whatever is ordered meanwhile', async () => {
    const actor = await dressed(put(Player, main, 'a'));
    const ended = vi.fn();
    actor.attackPlayEndHandler = new Handler(null, ended, [], false);
    actor.onAttack();
    passTime(50);
    actor.onStand();
    // The two poses differ here: `pose` is what was ordered last, `animal.pose` what is being
    // played. The order to stand waits behind the lock and is taken up when the attack ends.
    expect([actor.pose, actor.animal.pose, actor.animUnLock]).toEqual([STAND, ATTACK, false]);
    passTime(400);
    expect(ended.mock.calls[0]).toEqual([actor, true]);
    expect([actor.animal.pose, actor.animUnLock]).toEqual([STAND, true]);
  });

  test('the dead stay down, and stone stays still until it is freed', async () => {
    const [dead, stone] = [await dressed(put(Player, fight, 'a')), await dressed(put(Player, fight, 'b'))];
    dead.liveVO!.hp = 0;
    dead.onDead();
    stone.toStone();
    passTime(9000);
    dead.onStand();
    expect([dead.pose, dead.animal.pose]).toEqual([DIE, DIE]);
    expect([stone.endAct, stone.bodyLayer.filters]).toEqual([EndAct.hold, [FilterUtil.GRAY_MATRIX]]);
    // While it is stone, another filter is refused, so the grey stays.
    expect(stone.addFilter(FilterUtil.neutralFilter, false)).toBe(false);
    stone.toStone(false);
    expect([stone.endAct, stone.bodyLayer.filters]).toEqual([EndAct.loop, []]);
  });

  test('a rider stands on its moving mount, with its head top lifted', async () => {
    const actor = await dressed(put(Player, main, 'a'));
    actor.toWalk();
    actor.setEquipId(HORSE, 31);
    passTime();
    // The order to walk is kept in `pose`, while the rider's body stands. Heights are negative
    // upwards: the mount adds 67.5 to the 162 of the body, and taking it off brings back 162 and
    // the walking body.
    expect([actor.pose, actor.animal.pose]).toEqual([WALK, STAND]);
    expect(actor._headHeight).toBeCloseTo(-162 - 67.5);
    actor.setEquipId(HORSE, 0);
    passTime();
    expect([actor.animal.pose, Math.round(actor._headHeight)]).toEqual([WALK, -162]);
  });

  // A turn takes the shorter way round, so 0 to 6 goes through 7. The directions 0 and 4 are
  // equally far apart both ways; then it counts up from 0 and down from 4. From 3, a target of 9
  // gives the single step to 4.
  test.each([
    [0, 4, [1, 2, 3, 4]],
    [4, 0, [3, 2, 1, 0]],
    [0, 6, [0, 7, 6]],
    [0, 1, [1]],
    [3, 9, [4]],
  ])('a slow turn from %i to %i passes %j', (dir, to, passed) => {
    const actor = put(Player, main, 'a', { dir });
    actor.toturn(to, true);
    // The first step is taken by the call itself, so the starting direction is not among those
    // seen. A set keeps the order of first sight and drops repeats: the order of the steps is
    // tested, not their pace.
    const seen = new Set([actor.animal.dir]);
    for (let frame = 0; frame < 15; frame++) {
      passTime();
      seen.add(actor.animal.dir);
    }
    expect([...seen]).toEqual(passed);
  });

  test('a role flinches in fights only, and a monster only at its own size', () => {
    // The mode is replaced after the actor was put on the map, because its init looks up a mode of
    // its own.
    const giant = Object.assign(put(Monster, fight, 'giant'), { monsterMode: new MonsterModeVO({ resScale: 1.5 }) });
    const actors = [put(Role, main, 'a'), put(Role, fight, 'a'), giant, put(Monster, fight, 'wolf')];
    for (const actor of actors) actor.toHit();
    expect(actors.map(actor => actor.animal.pose)).toEqual([STAND, HIT, STAND, HIT]);
  });
});

test('after an attack the fight goes on once, and in the main scene the next hero strikes', () => {
  const rounds = hear(ModuleCommand.PLAY_NEXT_ROUND_FIGHT);
  const fighter = put(Player, fight, 'a');
  fighter.onAttackComplete();
  // Both calls put off the same method, which runs once at the end of the frame; hence one event
  // and not two.
  fighter.onAttackComplete();
  passTime();
  expect(rounds).toEqual([[fighter]]);

  GameData.battlePetIds = ['x', 'y', 'z'];
  // The type 'o' leads to the branch for heroes, which passes the turn on by slot. Slot 2 is the
  // last of three, so the next is 0, and only that hero has its check time set to 0.
  const heroes = GameData.battlePetIds.map((key, index) =>
    Object.assign(put(BattlePet, main, key, { mType: 'o' }), { index }),
  );
  for (const hero of heroes) hero.delayToAttack();
  heroes[2]!.onAttackComplete();
  passTime();
  expect([GameData.atkIndex, ...heroes.map(hero => hero.lastCheckTime === 0)]).toEqual([0, true, false, false]);
});

describe('the head top', () => {
  const label = (actor: Player) => {
    passTime();
    return actor.head.nameUI.text;
  };

  test("shows a name for five seconds from the first call, below the title, and never a player's markup", () => {
    const actor = put(Player, main, 'a', { name: '<b>', owner: 'b', ownerName: 'Lin' });
    actor.refreshHeadTop();
    actor.head.setTitleText('Lord');
    expect(label(actor)).toBe('Lord<br/> ');
    actor.showName();
    passTime(3000);
    actor.showName();
    expect(label(actor)).toBe('Lord<br/>&lt;b&gt;<br/>Lin');
    // About 5200 ms have now passed since the first call and 2200 since the second. Had the second
    // call started the time anew, the name would still be there.
    passTime(2200);
    expect(label(actor)).toBe('Lord<br/> ');
  });

  test('names roles with their server and bosses with their level', () => {
    const role = put(Role, main, 'a', { name: 'Lin&', serverId: 12, pkStatus: 3 });
    const boss = put(Monster, main, 'Ogre', { level: 30 });
    Object.assign(boss, { isBoss: true, monsterMode: new MonsterModeVO({ quality: 5 }) });
    for (const actor of [role, boss]) actor.refreshHeadTop();
    // The boss has quality 5, which picks the sixth of the name colours.
    expect([role.nameTxt, boss.nameTxt]).toEqual([
      { text: "<span style='font-size:16px'>S12.Lin&amp;</span>", color: '#fcff00' },
      { text: 'LV30.Ogre', color: '#ca6e24' },
    ]);
  });

  test('takes a burst of life points as one, within bounds', () => {
    const actor = put(Player, main, 'a');
    actor.showHP = actor.showBloodValue = true;
    const taken = vi.spyOn(actor.hpBarSpr!, 'setPerset');
    for (const hp of [80, 60, -5]) actor.setHP(hp, 100);
    passTime(200);
    actor.setHP(50, 0, true);
    // The three changes arrive as one call with the last value, -5, raised to 0. The immediate one
    // has a maximum of 0, which becomes 1, and its 50 is cut down to that.
    expect(taken.mock.calls.flat()).toEqual([0, 100, 1, 1]);
    expect(actor.head.health.digits!.text).toBe('1/1');
  });

  test('a second bubble replaces the first and has its own time', () => {
    const actor = put(Player, main, 'a');
    const [first, second] = [vi.fn(), vi.fn()];
    actor.sayContent('one', 1000, first);
    passTime(800);
    actor.sayContent('two', 1000, second);
    passTime(800);
    // At 1600 ms the first bubble's time is long over, but it must not close the second, which
    // lasts until 1800. The callback of the replaced bubble is dropped.
    expect(actor.head.showChat).toBe(true);
    passTime(400);
    expect([actor.head.showChat, first.mock.calls.length, second.mock.calls.length]).toEqual([false, 0, 1]);
  });

  test('goes with its actor, hides with it, and comes back with the shadow on the next map', () => {
    const role = put(Role, main, 'a');
    const hero = put(BattlePet, main, 'hero');
    const seen = (actor: Player) => {
      passTime();
      return [actor.bodyLayer.displayed, actor.head.nameUI.displayed, !!actor.footing.shadowBmp];
    };
    role.addOwner(hero);
    role.setVisible(false, false);
    expect(seen(role)).toEqual([false, true, true]);
    role.setVisible(false);
    hero.setVisible(true);
    // The hero was told to show, but stays hidden because its owner is.
    expect([...seen(role), ...seen(hero)]).not.toContain(true);
    role.setVisible(true);
    role.removeFromScene();
    main.clear();
    role.setBG(main);
    expect(seen(role)).toEqual([true, true, true]);
    role.setPix(300, 400);
    expect([role.head.layer.x, role.head.layer.y - role._headHeight, role.footing.shadowBmp!.y]).toEqual([
      300, 400, 400,
    ]);
  });
});

test('states are told as they come, and those that were lost a moment later', () => {
  const [added, removed] = [hear(ModuleCommand.ADD_TYPE_STATE_BUFF), hear(ModuleCommand.REMOVE_TYPE_STATE_BUFF)];
  const actor = put(Player, fight, 'a');
  for (const stateType of [[4, 7], [7], []]) {
    actor.setStateList2({ stateType });
    passTime(120);
  }
  // A state that is still held is told again, as 7 is in the second list. An empty list adds
  // nothing; it only leads to the loss of 7.
  expect(added.map(([, types]) => types)).toEqual([[4, 7], [7]]);
  expect(removed.map(([, types]) => types)).toEqual([[4], [7]]);
});

test('a magic replaces that of its id, and all end with the actor', () => {
  const magic = (id: number) => ({
    id,
    addTime: 0,
    args: { skillId: 9, type: 0 },
    forceComplete: vi.fn(),
    dispose: vi.fn(),
  });
  const actor = put(Player, fight, 'a');
  const [old, other, next] = [magic(1), magic(2), magic(1)];
  for (const one of [old, other, next]) actor.addMagic(one);
  // The new magic takes the place of the old one with its id, at the front. So `other` stays last
  // in the list and is what a search without an id finds, although `next` was added later.
  expect(actor.getAllMagic()).toEqual([next, other]);
  expect([actor.getMagic(0, 9), actor.getMagic(1, 9), actor.getMagic(1, 8)]).toEqual([other, next, undefined]);
  actor.dispose();
  expect([old.dispose, other.forceComplete, next.forceComplete].map(end => end.mock.calls.length)).toEqual([1, 1, 1]);
});

// The fade takes 200 ms of delay and 600 of fading, 800 in all.
test.each([
  ['fading', 800, (actor: Player) => actor.disposePlayer(true, 'a')],
  ['unseen', 1000, (actor: Player) => actor.disposePlayer(true, 'a', 0)],
  ['at last', 4000, (actor: Player) => actor.finalDestroy(new Handler(actor, actor.dispose))],
])('the dead are taken off %s after %i ms, but never in their next use', (_, ms, takeOff) => {
  const actor = put(Monster, fight, 'a');
  takeOff(actor);
  passTime(ms - 50);
  expect(actor.isActiveObj).toBe(true);
  passTime(200);
  expect(actor.isActiveObj).toBe(false);

  // The second use has the same key 'a' as the first, so comparing keys could not stop a timer
  // left over from before. Disposing has to cancel it, and has to undo the fading and hiding as
  // well.
  takeOff(put(Monster, fight, 'a'));
  actor.dispose();
  expect(put(Monster, fight, 'a')).toBe(actor);
  passTime(ms + 200);
  expect([actor.isActiveObj, actor.alpha, actor.bodyLayer.visible, actor.head.nameUI.visible]).toEqual([
    true,
    1,
    true,
    true,
  ]);
});

test('a jump leaves copies on the floor, which fade and leave nothing', () => {
  const role = put(Role, main, 'me');
  role.onJump({ x: 5, y: 0 });
  passTime(600);
  // Copies are left every 50 ms and listed oldest first. Each is 15 points fainter than the next,
  // so a copy loses that much per gap.
  expect(main.floorLayer.allLiveThing.map(copy => Math.round(copy.alpha * 100))).toEqual([5, 20, 35, 50, 65]);
  role.onStand();
  passTime(400);
  // With no new copies, the faintest go first and 400 ms is enough for the last, at 65. The tick
  // list must be empty too, or the trail would go on running without anything to draw.
  expect([main.floorLayer.allLiveThing, FrameManager.instance.getTickList()]).toEqual([[], []]);
  expect([...main.sceneVO!.playerDic.keys()]).toEqual(['me']);
});
