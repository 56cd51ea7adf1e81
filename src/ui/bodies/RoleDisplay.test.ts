/*
 * Checks RoleDisplay, a body shown as a node of its own, through what it puts on the stage: the
 * skeletons inside its body node, and effects and a hero as children beside that node. A test
 * dresses the display, starts it, waits for the layers and then changes something, such as its
 * action, its place on the stage or its effects. Effects are driven by UIEffectManager, a shared
 * instance that the setup connects to the frames. Order among the children matters, since it
 * decides what covers what.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { fetchers, type Skeleton, stage } from '#engine';
import { nodeAt, open, passTime, until } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { ModuleCommand } from '#tables/ModuleCommand';
import { frameOf, serveMovies, skeletonFiles } from '#ui/animation/headless';
import { TempletManager } from '#ui/animation/TempletManager';
import { AnimEffect } from '#ui/effects/AnimEffect';
import { AvatarEffectVO } from '#ui/effects/AvatarEffectVO';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BodyAnimator } from './BodyAnimator';
import { RoleDisplay } from './RoleDisplay';

const { HORSE, CLOTH, ATTACK, DIE } = BodyAnimator;
/**
 * Lengths in seconds; they decide the waiting times used below.
 */
const files = skeletonFiles({ stand: 1, attack: 0.5, attack1: 0.5, die: 0.5, ride_stand: 1 });

let display: RoleDisplay;

beforeEach(() => {
  startCore();
  const effects = UIEffectManager.getInstance();
  // Without this handler the effects would get no frames from passTime, and none would come to its
  // end.
  FrameManager.getInstance().addFrameHandler(effects.onEnterFrame, effects);
  ConfigManager.openLibrary(library({ mountSkin: [{ skinId: 1, res: 31, height: 180 }] }));
  fetchers.image = async () => ({ width: 64, height: 64 });
  fetchers.bytes = async (_, { url }) =>
    new TextEncoder().encode(url.endsWith('.atlas') ? files.atlas : files.skeleton);
  display = open(RoleDisplay);
  display.move(300, 500);
});

const layers = () => display.body.children as Skeleton[];
/**
 * Effects are children of the display itself, so they are looked for beside the body and not among
 * its layers.
 */
const effectsOf = () => display.children.filter(child => child instanceof AnimEffect);
const shown = (count: number) => until(() => layers().length === count, 'the body');

/**
 * Nothing is loaded before startPlay, so it has to come before the wait. The last passTime lets
 * what is still due be drawn.
 */
async function dress(parts: Record<number, number>): Promise<void> {
  for (const [part, id] of Object.entries(parts)) display.setEquipId(Number(part), id);
  display.startPlay();
  await shown(Object.values(parts).filter(Boolean).length);
  passTime();
}

test('a body shows once it is started, on its mount', async () => {
  const loaded = vi.fn();
  display.on('loaded', null!, loaded);
  display.updateLogo({ clothesId: 11, horseId: 31 });
  passTime(100);
  // Being dressed and on the stage is not enough: no skeleton has been requested yet.
  expect([...TempletManager.instance.sheetDic]).toEqual([]);
  display.startPlay();
  await shown(2);
  expect(layers().map(({ y, template }) => [template!.url.split('/').at(-1), y])).toEqual([
    ['31.skel', 0],
    ['11.skel', -180],
  ]);
  expect([loaded.mock.calls.length > 0, display.width, display.body.scaleX]).toEqual([true, 0, 0.5]);
  display.dir = 5;
  display.setEquipId(HORSE, 0);
  passTime();
  // Direction 5 is mirrored, and without the mount the clothes come down from -180 to 0.
  expect(layers().map(({ scaleX, y }) => [scaleX, y])).toEqual([[-1, 0]]);
  // Lies beyond the eight directions and becomes 0, not 1 as counting round would give.
  display.dir = 9;
  expect(display.dir).toBe(0);
  // The display stands at 300, 500. A point 60 to the left and 190 above hits it although its
  // width is 0; one 10 below its feet reaches the stage.
  expect([nodeAt(240, 310), nodeAt(300, 510)]).toEqual([display, stage]);
});

test('an action ends once, and the body stands again or stays', async () => {
  await dress({ [HORSE]: 31, [CLOTH]: 11 });
  const stopped = vi.fn();
  display.on('stopped', display, stopped);
  const plays = layers().map(bone => vi.spyOn(bone, 'play'));
  // The mount plays the action with its number too, unlike in BodyAnimator, where it stands or is
  // left alone.
  display.playAction(ATTACK, 1);
  passTime(400);
  expect([plays.map(play => play.mock.lastCall), stopped.mock.calls]).toEqual([
    [
      ['attack1', false, true],
      ['attack1', false, true],
    ],
    [],
  ]);
  passTime(200);
  // Both skeletons come to an end after 500 ms, but the listener is told once, with the pose that
  // ended. The body then loops its stand.
  expect([plays[1]!.mock.lastCall, stopped.mock.calls]).toEqual([['stand', true, false], [[ATTACK]]]);
  // With 1 as the third argument the body stays at the end: after 700 ms it is still at 500, the
  // full length, and stopped is not sent again.
  display.playAction(DIE, 0, 1);
  passTime(700);
  expect([display.pose, layers()[1]!.currentTime, stopped.mock.calls.length]).toEqual([DIE, 500, 1]);
});

test('a body gives its skeletons back when it leaves the stage, and is there again on return', async () => {
  await dress({ [CLOTH]: 11 });
  display.removeSelf();
  expect([layers(), display.getWeaponEquipId(CLOTH)]).toEqual([[], 11]);
  stage.addChild(display);
  // No wait for loading is needed, as the file is still there from before.
  passTime();
  expect(layers().length).toBe(1);
  // Stops the skeleton where it is, and also keeps it from coming back: after the next return to
  // the stage there are no layers until startPlay.
  display.stopPlay();
  expect(layers()[0]!.playing).toBe(false);
  display.removeSelf();
  stage.addChild(display);
  passTime();
  expect(layers()).toEqual([]);
  // Forgets the clothes, so dress finds the mount as the only layer.
  display.init(0);
  await dress({ [HORSE]: 31 });
  expect([display.pose, display.getWeaponEquipId(CLOTH)]).toEqual([BodyAnimator.RIDE_STAND, 0]);
});

test('a still body shows the beginning of its pose', async () => {
  // Set before dressing, so the skeleton never runs; it stays at 0 after 300 ms.
  display.pause = true;
  await dress({ [CLOTH]: 11 });
  passTime(300);
  expect([layers()[0]!.currentTime, layers()[0]!.playing]).toEqual([0, false]);
});

test('a hero stands beside the body', async () => {
  await dress({ [CLOTH]: 11 });
  display.petMode = { res: 900 };
  await until(() => display.numChildren === 2, 'the hero');
  // The hero comes after the body among the children and is no layer of it, so taking the body's
  // parts off would not concern it.
  const pet = display.childAt(1) as Skeleton;
  expect([pet.x, pet.y, pet.scaleX, pet.playing]).toEqual([-40, 10, 0.45, true]);
  display.petMode = null;
  passTime();
  expect(display.numChildren).toBe(1);
});

test('half a body stands on its lower edge, at any size', () => {
  display.bodyScale = 1;
  display.drawHalfBody();
  expect([display.body.x, display.body.y]).toEqual([-350, -470]);
  // The place follows a new scale without another call of drawHalfBody: -350 and -470 are halved
  // along with the body.
  display.bodyScale = 0.5;
  expect([display.body.x, display.body.y]).toEqual([-175, -235]);
});

/**
 * Layer 0 lies behind the body and 1 in front. One round makes the effect end by itself.
 */
const levelUp = (layer: number) => new AvatarEffectVO('fx', { playCount: 1, layer, sk: 1, actId: layer });

test('effects stand round the body and are over after their rounds', async () => {
  await dress({ [CLOTH]: 11 });
  // The front one is added first, so the order of the children must come from the layer and not
  // from the order of adding.
  const [front, behind] = [levelUp(1), levelUp(0)];
  for (const record of [front, behind]) display.addEffect(record);
  expect(display.children).toEqual([behind.eff, display.body, front.eff]);
  await until(() => front.eff!.numChildren, 'the effect');
  // The longest animation served takes 1000 ms, so a single round is over by now.
  passTime(1200);
  expect(effectsOf()).toEqual([]);
  // Has no playCount and is therefore still active below, where removing by another name must
  // spare it. Without a name all go, and the effect returns to its pool.
  const other = display.addEffect(new AvatarEffectVO('other', { sk: 1 }));
  passTime(100);
  display.removeEffect('fx');
  expect([effectsOf(), other.isActive]).toEqual([[other], true]);
  display.removeEffect();
  expect([effectsOf(), other.inPool]).toEqual([[], true]);
});

test('effects rest with the body, begin anew on return, and come back after a change of the scene', async () => {
  await dress({ [CLOTH]: 11 });
  const endless = new AvatarEffectVO('fx', { sk: 1 });
  display.addEffect(endless);
  display.removeSelf();
  // Off the stage the effect is only hidden. On return the same one shows again and no second is
  // added.
  expect(endless.eff!.visible).toBe(false);
  stage.addChild(display);
  expect([endless.eff!.visible, effectsOf().length]).toEqual([true, 1]);
  // Takes the effects off as a change of scene does. The display still knows its records and puts
  // the same effect back when the new map is announced.
  UIEffectManager.getInstance().dispose();
  expect(effectsOf()).toEqual([]);
  DispatchManager.dispatchEvent(ModuleCommand.CHANGE_MAP_ID);
  expect(effectsOf()).toEqual([endless.eff]);
  display.destroy();
  expect(endless.eff!.inPool).toBe(true);
});

test('a double effect plays together, pauses after each round, and goes with its list', async () => {
  // Three frames of 80 ms make a round of 240 ms.
  serveMovies({ 'res/atlas/eff/21_0.json': 3, 'res/atlas/eff/22_0.json': 3 }, { frameGap: '80,80,80' });
  const [front, behind] = ['21', '22'];
  display.startPlay();
  display.setDoubleEffs([front!, behind!], 500, { frameGap: 80, y: -40 });
  // The children are the effect behind, the body and the effect in front, although the list names
  // the front one first.
  const [lower, , upper] = display.children as AnimEffect[];
  expect([lower!.resId, upper!.resId, upper!.y]).toEqual([behind, front, -40]);
  await until(() => frameOf(upper!.graphics) === 0 && frameOf(lower!.graphics) === 0, 'the frames');
  const shows = () => [lower!.visible, upper!.visible];
  // Counted from the first frame, the checks come after 200, 400, 700 and 1000 ms. The first sees
  // the round, the next two the pause of 500 ms, the last the following round; both effects must
  // agree each time.
  passTime(200);
  expect(shows()).toEqual([true, true]);
  passTime(200);
  expect(shows()).toEqual([false, false]);
  passTime(300);
  expect(shows()).toEqual([false, false]);
  passTime(300);
  expect(shows()).toEqual([true, true]);
  display.setDoubleEffs(null);
  expect(effectsOf()).toEqual([]);
});
