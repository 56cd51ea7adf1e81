/*
 * Checks how actors, drops, decorations and footprints are drawn, picked, moved and disposed of on
 * a main map and a fight map. A test puts things on a map, then moves the clock with `passTime`,
 * or waits with `until` where pictures or skeletons must load first. It then reads the display
 * tree and the shared registries. Expected places follow from cells of 64 pixels: the middle of
 * column or row 1 is 96, that of 2 is 160.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { hear } from '#core/headless';
import { ObjectPool } from '#core/objects/ObjectPool';
import { GameData } from '#data/GameData';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { DecorateVO } from '#data/scene/DecorateVO';
import { DisplayNode } from '#engine';
import { passTime, point, until } from '#engine/headless/headless';
import type { StoneDig_C } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { put, startMaps } from '#world/actors/headless';
import { Monster } from '#world/actors/Monster';
import { Role } from '#world/actors/Role';
import type { SceneMap } from '#world/map/SceneMap';
import { PathFinder } from '#world/paths/PathFinder';
import { Decorater } from './Decorater';
import { DrawKey } from './DrawKey';
import { DropItem } from './DropItem';
import { ShoesPrintManager } from './ShoesPrintManager';

let main: SceneMap;
let fight: SceneMap;
beforeEach(() => {
  // Tests dispose of things and even take the fight map away, so both maps are made anew. The
  // parentheses keep the line from being read as a block.
  ({ main, fight } = startMaps());
});

describe('the element layer', () => {
  test('draws from back to front with effects in between and weapons on top, and drops strangers', () => {
    // Rows decide first: row 2 lies at y 160 and row 5 at 352, so the effect at 200 comes between
    // them. Within a row the greater x is further back. The thing with `mType` 'a' comes last
    // although its row is 0.
    const things = [
      put(Monster, main, 'weapon', { mY: 0, mType: 'a' }),
      put(Monster, main, 'low', { mY: 5 }),
      put(Monster, main, 'left', { mX: 1, mY: 2 }),
      put(Monster, main, 'right', { mX: 2, mY: 2 }),
      put(Monster, main, 'lifted'),
    ];
    for (const thing of things) thing.name = thing.mParam;
    main.topLayer.addChild(things[4]!);
    main.elementLayer.addChild(Object.assign(new DisplayNode(), { name: 'effect', y: 200 }));
    // This drop was never put on a map, so the next frame must take it out of the layer.
    main.elementLayer.addChild(new DropItem());
    passTime();
    expect(main.elementLayer.children.map(({ name }) => name)).toEqual(['right', 'left', 'effect', 'low', 'weapon']);
  });

  test('picks the highest kind under the pointer, and of equals the foremost', async () => {
    const [back, front] = [put(Monster, main, 'back', { mX: 3, mY: 3 }), put(Monster, main, 'front', { mX: 3, mY: 4 })];
    const drop = put(DropItem, main, 'drop', { mX: 3, mY: 3 });
    await until(() => drop.dropImg.loaded, 'the picture');
    expect(drop.boundRect).toEqual({ x: -30, y: -56, width: 100, height: 100 });
    fight.removeSelf();
    // Ten pixels above the middle of the back monster's cell lies within the drop's box too, which
    // reaches from 56 above its place to 44 below.
    point('pointermove', back.x, back.y - 10);
    expect(main.elementLayer.getHitTestObject()).toBe(front);
    // With the higher kind the drop wins, although the front monster stands a row nearer.
    drop.liveType = 3;
    expect(main.elementLayer.getHitTestObject()).toBe(drop);
    point('pointermove', back.x + 200, back.y);
    expect(main.elementLayer.getHitTestObject()).toBeUndefined();
  });
});

describe('a disposed thing', () => {
  test('leaves all that holds it, also when it was taken off first, and drops what it held once', () => {
    // The list that `hear` returns goes on filling, with one entry of arguments for each event.
    const dropped = hear(SceneEvent.BOSS_Drop_Item);
    const dropMesg = {} as StoneDig_C;
    const boss = put(Monster, main, 'boss', { mX: 2, mY: 2, dropMesg });
    boss.setFront();
    passTime();
    boss.removeFromScene();
    boss.dispose();
    // The second call must change nothing: one drop event, and one entry in the pool, or two later
    // takers could get the same object.
    boss.dispose();
    const lists = [main.allMapThing, main.elementLayer.allLiveThingDict, main.sceneVO!.playerDic, GameData.ctrlAvatars];
    expect(lists.map(list => list.size)).toEqual([0, 0, 0, 0]);
    expect(PathFinder.instance.getPlayers(2, 2)).toEqual([]);
    // The nodes of the layer may stay, but neither they nor their graphics may still hold
    // anything.
    expect(main.floorLayer.children.flatMap(node => [...node.children, ...node.graphics.children])).toEqual([]);
    expect(main.headTopLayer.children.flatMap(node => node.children)).toEqual([]);
    expect(dropped.map(([drops]) => drops)).toEqual([dropMesg]);
    expect(ObjectPool.getPool(Monster.classType)).toEqual([boss]);
  });

  test("that is the role's double in a fight leaves the role alone", () => {
    const role = put(Role, main, 'me');
    const double = put(Role, fight, 'me');
    // Both share the key 'me', and the avatars and the path finder are common to both maps.
    // Removing by key alone would throw out the role as well.
    double.forceMove(2, 0, 0);
    double.dispose();
    expect(fight.sceneVO!.playerDic.size).toBe(0);
    expect(main.sceneVO!.playerDic.get('me')).toBe(role.liveVO);
    expect(GameData.ctrlAvatars.get('me')).toBe(role);
    expect(PathFinder.instance.getPlayers(0, 0)).toEqual([role]);
  });
});

describe('a drop', () => {
  test('flies out of its monster and tells when it has landed; without one it lies at once', () => {
    const landed = hear(ModuleCommand.DROP_COMPLETE);
    const drop = put(DropItem, main, 'drop', { mX: 4, mY: 4 });
    drop.onFlyDropItem(put(Monster, main, 'wolf'));
    passTime(250);
    expect([landed.length, drop.dropIcon.parent]).toEqual([0, main.floorLayer]);
    // `dropBody` moves relative to the icon, so a negative y means height above the ground.
    expect(drop.dropBody.y).toBeLessThan(-150);
    passTime(400);
    // After 650 ms in all it lies one pixel short of the cell's middle, which is 4 * 64 + 32 =
    // 288.
    expect([landed.length, drop.dropIcon.x, drop.dropIcon.y, drop.dropBody.y]).toEqual([1, 287, 287, 0]);
    drop.onFlyDropItem();
    expect(landed).toHaveLength(2);
  });

  test('that ends in flight never lands, and its burst outlasts it', async () => {
    const landed = hear(ModuleCommand.DROP_COMPLETE);
    const drop = put(DropItem, main, 'drop');
    drop.onFlyDropItem(put(Monster, main, 'wolf', { mX: 3 }));
    drop.onBaozhaEff();
    drop.dispose();
    // The one child left on the top layer is the burst, which therefore must not hang on the drop.
    expect([main.topLayer.numChildren, drop.dropIcon.parent]).toEqual([1, null]);
    await until(() => !main.topLayer.numChildren, 'the end of the burst');
    // Longer than a whole flight, so a landing that was still due would be heard.
    passTime(1000);
    expect(landed).toEqual([]);
  });
});

describe('a decoration', () => {
  // Puts a decoration on the main map and returns it once its skeleton is there. Fields of `row`
  // replace the defaults, since they are spread last.
  async function decorate(row: object): Promise<Decorater> {
    const decoration = new Decorater();
    const record = new LiveThingVO();
    record.setUUID('z1', 'z');
    decoration.init(record);
    decoration.initVO(new DecorateVO({ id: '5,6', centerAxes: '10,20', frameGap: 1, autoPlay: 1, ...row }));
    decoration.setBG(main);
    main.checkAddToFieldAndMap(decoration);
    await until(() => decoration.effectCmd.numChildren, 'the skeleton');
    return decoration;
  }

  test('plays and rests in turn, for ever; without autoPlay it is not seen', async () => {
    const { effectCmd } = await decorate({ stayTime: 1, playNum: 1 });
    // The callback moves the clock, so the samples add up: 0.5, 1.5, 2.6, 3.6 and 4.7 seconds.
    // They fall in turn into a play of about a second and a rest of one.
    const seen = [500, 1000, 1100, 1000, 1100].map(ms => {
      passTime(ms);
      return effectCmd.visible;
    });
    expect(seen).toEqual([true, false, true, false, true]);
    expect((await decorate({ autoPlay: 0 })).effectCmd.visible).toBe(false);
  });

  test('plays at the rate of its table, and as it was drawn where that has none', async () => {
    // `Promise.all` keeps the order of the rows, whichever skeleton arrives first.
    const rates = ['2', '', 0].map(async frameGap => (await decorate({ frameGap })).effectCmd.playSpeed);
    expect(await Promise.all(rates)).toEqual([2, 1, 1]);
  });

  test('goes along its path with its back up, and begins anew after its rest', async () => {
    // The path runs through the cells 5,1 and 1,1 to 1,2, which is 256 + 64 = 320 pixels. Half a
    // second covers 128 of them, from x 352 to 224, so the whole way takes 1.25 seconds.
    const bird = await decorate({ type: 1, trajectory: '5,1,1,1,1,2', speed: 1024, stayTime: 1, txcm: 2 });
    passTime(500);
    expect([bird.parent, bird.y, bird.scaleY]).toEqual([main.topLayer, 96, -1]);
    expect(Math.abs(bird.x - 224)).toBeLessThan(15);
    passTime(1000);
    expect([bird.x, bird.y, bird.effectCmd.visible]).toEqual([96, 160, false]);
    // The rest ends at 2.25 seconds, so at 2.5 the bird is on the first row of its path again.
    passTime(1000);
    expect([bird.y, bird.effectCmd.visible]).toEqual([96, true]);
    bird.dispose();
    expect([main.topLayer.allLiveThing.length, main.allMapThing.size]).toEqual([0, 0]);
  });
});

test('footprints take turns once their atlases are there, and all go', async () => {
  const role = put(Role, main, 'me', { printIds: [7, 8] });
  // A set keeps the order of insertion, so the prints come oldest first.
  const prints = () => [...ShoesPrintManager.pool.get('me')!.effects];
  const step = () => role.syncMoveStep({ x: 0, y: 0 });
  step();
  expect(prints()).toEqual([]);
  // The condition itself takes a step at each try, as prints arise from steps and those before the
  // atlases arrive leave none.
  await until(() => {
    step();
    return prints().length >= 3;
  }, 'three prints');
  expect(prints().map(print => /\d+(?=_0)/.exec(print.url)![0])).toEqual(['7', '8', '7']);
  const { graphics } = main.floorLayer.getDrawSprite(DrawKey.ShoesPrint);
  passTime(400);
  expect(graphics.children).toEqual([]);
  step();
  ShoesPrintManager.removeAllPrint();
  expect(graphics.children).toEqual([]);
});
