/*
 * Checks how BodyAnimator turns equipment, pose, action and direction into skeletons on an actor's
 * body layer, and when it reports the end of an action. Actor is a small owner with just the
 * fields the animator reads and writes, and mocks where it calls back. Setters mostly only ask for
 * a later drawing, so tests set values, let time pass and then look at the layers or at the calls
 * to play. Dressing comes first wherever layers are checked, as skeletons load asynchronously.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { DisplayNode, fetchers, Handler, loader, type Skeleton } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { skeletonFiles } from '#ui/animation/headless';
import { BodyAnimator } from './BodyAnimator';
import type { BodyOwner } from './BodyOwner';
import { PartDepthConfig } from './PartDepthConfig';

const { SHADOW, HORSE, CLOTH, STAND, RUN, ATTACK, HIT, DIE, FLY_STAND, RIDE_BT_ATTACK } = BodyAnimator;
/**
 * Lengths in seconds. An action number is put behind the pose's name, so stand with 1 plays stand1
 * and attack with 2 plays attack2.
 */
const files = skeletonFiles({ stand: 1, stand1: 1, run: 1, attack: 0.5, attack2: 0.5, hit: 0.5, die: 0.5 });

/** An actor whose body is drawn. */
class Actor extends DisplayNode implements BodyOwner {
  mType = 'p';
  liveVO = { mType: 'p' };
  /**
   * On the map of this name a change of pose also sets animUnLock and may run
   * attackPlayEndHandler.
   */
  bg = { name: 'BgTile' };
  bodyLayer = this.addChild(new DisplayNode());
  /**
   * With 1 the poses other than attack loop and no time limit is set for an action. Tests about
   * the end of an action choose another value.
   */
  endAct = 1;
  hasRideAct = false;
  flyState = false;
  attackPlayEndHandler: Handler | null = null;
  animUnLock = true;
  needCalHeight = false;
  rideChangeH = 0;
  getVisible = () => this.visible;
  invalidateDisplayList = vi.fn();
  /**
   * Only records that an action has ended; it picks no new pose, so the animator stays as it is.
   */
  play = vi.fn();
}

let actor: Actor;
let animal: BodyAnimator;

beforeEach(() => {
  startCore();
  // Mount 32 has no row, which leaves it the default height. The odd width of 121 shows how halves
  // are rounded. Both depth rows cover action 1 in direction 2, so one must win.
  ConfigManager.openLibrary(
    library({
      mountSkin: [{ skinId: 1, res: 31, height: 180 }],
      clothHeight: [{ id: 11, width: 121, height: 200 }],
      pet: [{ uId: 1, resourceId: 900, skillIds: '' }],
      actDirResLayer: [
        { actId: '0,1', dir: 2, job1: '0,1,2', job2: '2,1', job3: '', job4: '' },
        { actId: '1', dir: 2, job1: '2' },
      ],
    }),
  );
  // The sizes come from the library, which has to be open by now.
  ClothHeightConfig.init();
  fetchers.image = async () => ({ width: 64, height: 64 });
  fetchers.bytes = async (_, { url }) =>
    new TextEncoder().encode(url.endsWith('.atlas') ? files.atlas : files.skeleton);
  actor = open(Actor);
  animal = new BodyAnimator();
  animal.init(actor);
});

const layers = () => actor.bodyLayer.children as Skeleton[];
const folders = () => layers().map(({ template }) => template!.url.split('/').slice(-2).join('/'));
/** What each layer plays, the lowest first. */
const played = () => plays.map(({ mock }) => mock.calls.at(-1)?.[0]);
let plays: ReturnType<typeof spyOnPlay>[];
const spyOnPlay = (bone: Skeleton) => vi.spyOn(bone, 'play');

/**
 * Parts with id 0 get no layer and are not counted. The spies are set once the skeletons are
 * there, so plays belongs to the latest dressing and must not be used before it.
 */
async function dress(parts: Record<number, number>): Promise<void> {
  for (const [part, id] of Object.entries(parts)) animal.setEquipId(Number(part), id);
  const count = Object.values(parts).filter(Boolean).length;
  await until(() => layers().length === count, 'the body');
  plays = layers().map(spyOnPlay);
}

/**
 * Writing actionID asks for a drawing even if the pose is the same, and passTime lets it run.
 */
function act(pose: number, action = 0): void {
  animal.pose = pose;
  animal.actionID = action;
  passTime();
}

test('parts lie above each other, and a mount lifts its rider', async () => {
  await dress({ [CLOTH]: 11 });
  expect([folders(), layers()[0]!.y]).toEqual([['cloth/11.skel'], 0]);
  await dress({ [CLOTH]: 11, [SHADOW]: 5 });
  actor.bodyLayer.scale(0.5);
  await dress({ [SHADOW]: 5, [HORSE]: 31, [CLOTH]: 11 });
  expect(folders()).toEqual(['shadow/s5.skel', 'horse/31.skel', 'cloth/11.skel']);
  // Shadow and clothes are lifted by the 180 of mount 31, the mount itself stays at 0. The owner
  // gets the lift in pixels of the map: -180 * 0.5 = -90.
  expect([layers().map(({ y }) => y), actor.rideChangeH]).toEqual([[-180, 0, -180], -90]);
  await dress({ [SHADOW]: 5, [HORSE]: 32, [CLOTH]: 11 });
  expect(layers()[2]!.y).toBe(-250);
  expect(actor.invalidateDisplayList).toHaveBeenCalled();
});

test('the pose is played on every part that has it', async () => {
  await dress({ [HORSE]: 31, [CLOTH]: 11 });
  act(STAND, 1);
  expect(played()).toEqual(['stand1', 'stand1']);
  act(ATTACK, 2);
  // The mount has no attack for its rider and stands; the rider's action number is dropped too, so
  // it plays attack and not attack2.
  expect(played()).toEqual(['stand', 'attack']);
  actor.hasRideAct = true;
  act(RUN);
  // With hasRideAct the mount is left out of the drawing, so its last call is still the earlier
  // stand.
  expect(played()).toEqual(['stand', 'run']);
  await dress({ [HORSE]: 0, [CLOTH]: 900 });
  act(HIT);
  expect(played()).toEqual(['stand']);
  // Body 900 plays stand in place of hit, but the rate follows the pose that was asked for.
  expect(layers()[0]!.playbackRate).toBe(1.5);
});

test('a pose begins anew only where it must', async () => {
  await dress({ [CLOTH]: 11 });
  act(RUN);
  const [cloth] = plays;
  const calls = () => cloth!.mock.calls.length;
  const before = calls();
  // The same pose again returns early, and the direction is written straight to the skeletons, so
  // play is not called. 4.7 is cut to 4, the first mirrored direction.
  animal.pose = RUN;
  animal.dir = 4.7;
  passTime();
  expect([calls(), layers()[0]!.scaleX, animal.dir]).toEqual([before, -1, 4]);
  animal.pose = ATTACK;
  passTime(200);
  // An attack is the exception: setting it again starts it over, even in the middle. It does not
  // loop although endAct is 1.
  animal.pose = ATTACK;
  passTime();
  expect([calls(), cloth!.mock.calls.at(-1)]).toEqual([before + 2, ['attack', false, true]]);
  animal.dir = 3;
  expect(layers()[0]!.scaleX).toBe(1);
});

test('a monster that dies is hit', async () => {
  actor.mType = 'm';
  await dress({ [CLOTH]: 11 });
  act(DIE);
  expect([animal.pose, played()]).toEqual([HIT, ['hit']]);
});

// No clothes are needed here, because the pose setter locks and unlocks at once and not in the
// drawing. The false tells the handler that the attack was cut short.
test('another pose ends an attack in the main scene', async () => {
  const ended = vi.fn();
  actor.attackPlayEndHandler = new Handler(null, ended);
  animal.pose = ATTACK;
  expect([actor.animUnLock, ended.mock.calls]).toEqual([false, []]);
  animal.pose = RUN;
  expect([actor.animUnLock, ended.mock.calls]).toEqual([true, [[actor, false]]]);
});

test('an action ends with its animation, or after a time', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await dress({ [CLOTH]: 11 });
  actor.endAct = 2;
  act(ATTACK);
  passTime(400);
  expect(actor.play).not.toHaveBeenCalled();
  // The attack lasts 500 ms, so it ends between the two checks. With endAct 2 the skeleton is
  // stopped as well.
  passTime(200);
  expect([actor.play.mock.calls.length, layers()[0]!.playing]).toEqual([1, false]);
  actor.endAct = 0;
  animal.playSpeed = 2;
  // This pose has no name in num2pos, so playing fails with a warning and no skeleton tells of an
  // end. The time limit ends it instead: 8000 ms at speed 2 are 4000.
  act(RIDE_BT_ATTACK);
  // Set after act, since the change to a pose other than attack has just unlocked the actor.
  actor.animUnLock = false;
  expect(warn).toHaveBeenCalledOnce();
  passTime(3900);
  expect(actor.animUnLock).toBe(false);
  passTime(200);
  expect([actor.play.mock.calls.length, actor.animUnLock]).toEqual([2, true]);
  warn.mockRestore();
});

test('clothes can be held at a time of their animation', async () => {
  await dress({ [CLOTH]: 11 });
  // The held time is written again after each play, so a new pose does not make the clothes run
  // on.
  animal.currentTime = 300;
  act(RUN);
  passTime(500);
  expect([animal.currentTime, layers()[0]!.playing]).toEqual([300, false]);
});

test('a flying body has no shadow but keeps it', async () => {
  await dress({ [SHADOW]: 5, [CLOTH]: 11 });
  actor.flyState = true;
  // Marks the change without asking for a drawing; act does that. The hidden shadow has id 0, but
  // its given id is kept for the landing.
  animal.refreshShadow();
  act(FLY_STAND);
  expect([folders(), animal.getEquipId(SHADOW), animal.getWeaponEquipId(SHADOW)]).toEqual([['cloth/11.skel'], 5, 0]);
});

test('a mount without a rider wears its picture as clothes', async () => {
  actor.liveVO = { mType: 'h' };
  // init has already read the old record, so the animator must be told before it chooses folders.
  // The shadow keeps its own folder.
  animal.refreshRideState();
  await dress({ [SHADOW]: 5, [CLOTH]: 31 });
  expect(folders()).toEqual(['shadow/s5.skel', 'horse/31.skel']);
});

test('a body has the size of its clothes', () => {
  // Without clothes the starting box of width 0 and height 150 counts, and a half width of 0
  // becomes 100.
  expect([animal.getClothHeight(), animal.clothHalfWidth, animal.getEquipRect()]).toEqual([150, 100, null]);
  animal.setEquipId(CLOTH, 11);
  expect(animal.getEquipRect()).toEqual({ x: -60, y: -200, width: 121, height: 200 });
  // 121 / 2 is rounded down to 60, and the top lies the full height above the feet.
  expect([animal.clothHalfWidth, animal.top]).toEqual([60, -200]);
});

test('a body that is given up shows nothing, whatever still arrives', async () => {
  await dress({ [CLOTH]: 11 });
  animal.setEquipId(HORSE, 31);
  // Lets the drawing ask for the mount, so that dispose happens while it is on its way.
  passTime();
  animal.dispose();
  await until(() => !loader.running, 'the mount');
  passTime(9000);
  expect([layers(), actor.play.mock.calls, animal.getEquipId(CLOTH)]).toEqual([[], [], 0]);
});

test('jobs have their own order of parts, or that of the first', () => {
  PartDepthConfig.init();
  const { RolePosDirDepth, OtherPosDirDepth } = PartDepthConfig;
  // Action 0, direction 2: job 2 has its own list, while the empty one of job 3 gives way to job
  // 1.
  expect([1, 2, 3].map(job => RolePosDirDepth[job]![0]![2])).toEqual([
    [0, 1, 2],
    [2, 1],
    [0, 1, 2],
  ]);
  // The second row replaces the first for action 1. It has no list for job 2, so that of job 1 is
  // taken, not the earlier 2,1.
  expect(RolePosDirDepth[2]![1]![2]).toEqual([2]);
  expect(OtherPosDirDepth[DIE]![4]).toEqual([SHADOW, CLOTH]);
});
