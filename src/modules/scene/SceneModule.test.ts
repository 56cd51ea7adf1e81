/*
 * Checks the scene module by playing it without a screen. A test starts either a whole local game
 * or a staged scene, drives it with messages, server packets or direct calls, and lets time pass
 * through helpers before it looks at the outcome. Much of what is checked lies in GameData and in
 * singletons, so a test sets the fields it depends on before it dispatches, and begins to listen
 * before the change that it wants to hear.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { hear } from '#core/headless';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { type DisplayNode, type DrawCommand, stage, urlOf } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { playGame, push } from '#local/headless';
import { openWindow, settle } from '#modules/base/headless';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import type { PetInfoVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { LayerManager } from '#ui/layers/LayerManager';
import { Role } from '#world/actors/Role';
import type { TileSceneMap } from '#world/map/TileSceneMap';
import { findThing } from '#world/scene/sceneThings';
import { stageScene } from './headless';
import { formationOf } from './heroSquad';
import { SceneModule } from './SceneModule';

const SECOND = 1000;

const others = () => [...GameData.mainSceneVO.playerDic.values()].filter(({ mType, isOwn }) => mType === 'p' && !isOwn);
/**
 * Both assertions need a passer-by on the map, so after a change of map wait until others() has an
 * entry.
 */
const passerBy = () => findThing(LayerManager.scene, others()[0]!.UUID, Role)!;
/**
 * Attributes travel as key and text: { level: 77 } becomes [{ key: 'level', value: '77' }].
 */
const attributes = (values: object) => Object.entries(values).map(([key, value]) => ({ key, value: `${value}` }));

test('the role enters with its heroes and a passer-by, and is hidden only while a large window is open', async () => {
  const { player } = await playGame();
  const role = GameData.leadRole!;
  expect([GameData.battlePetIds, role.owners.length]).toEqual([['9001', '9002', '9003'], 3]);
  const guest = passerBy();
  const { x } = guest;
  // The wait ends on an exact match, 192 pixels to the right of the start, and not on just any
  // movement.
  await until(() => guest.x === x + 3 * 64, 'the first stretch of the stroll');
  const dragon = { targetId: guest.mParam, attributeVOs: attributes({ scenedragonGodId: 100 }) };
  player.send('AttributeRefresh_C', dragon);
  player.send('ChangeUserLogo_C', { userId: guest.mParam, logo: { clothesId: 1_013_000, horseId: 1001 } });
  await until(() => guest.isRideHorse, 'the mount');
  // 1_013_000 % 1_000_000 is 13_000, so the cloth is compared without its millions.
  expect([guest.animal.getEquipId(BodyAnimator.CLOTH) % 1_000_000, guest.dragonId]).toEqual([13_000, 100]);

  openWindow(FunctionUIConst.UI_EMAIL);
  await settle();
  expect(role.visible).toBe(false);
  LayerManager.removeAllWindowLayerHandler();
  passTime();
  expect(role.displayed).toBe(true);

  const removed = hear(ModuleCommand.MYPET_REMOVE);
  // The new squad has one hero and no helpers. The three old heroes must go, 9002 among them
  // although it stays in the squad, and one is made anew.
  GameData.battlePet = { ...GameData.battlePet!, id: '9002', tid: 101, help: [] };
  // Index 2 would point past the end of a formation of one, so the change has to set it back to 0.
  GameData.atkIndex = 2;
  DispatchManager.dispatchEvent(ModuleCommand.PET_CHANGE);
  const names = GameData.mainSceneVO.battlePetDic.values.map(({ name }) => name);
  expect([removed.length, names, GameData.atkIndex]).toEqual([3, ['陆青崖'], 0]);
});

test('another land has its own small picture under the tiles, also after a new login, and others walk there', async () => {
  const { player } = await playGame();
  const { sceneBG } = SceneModule.getInstance().mainScene;
  const standIn = () => {
    // The small picture is the first thing drawn on the ground, below the tiles. It is read afresh
    // on each call, because a change of map draws another one.
    const [picture] = (sceneBG as TileSceneMap).ground.graphics.children;
    return urlOf((picture as DrawCommand).texture);
  };
  // The client's chapter decides which map the later login takes. The local server's role gets the
  // same chapter, so that both sides agree.
  player.role.chapter = GameData.chapter = 2;
  const { mapId } = GodStoneConfig.getInstance().getGuajiMode(2)!;
  DispatchManager.dispatchEvent(ModuleCommand.START_CHANGE_MAP, mapId);
  await until(() => others().length, 'the passer-by');
  const { x } = passerBy();
  await until(() => passerBy().x !== x, 'the stroll');
  await settle();
  expect(standIn()).toContain(`/${mapId}.`);

  // This login names the map that is already shown. It is cleared and loaded again all the same,
  // and the picture must come back with it.
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  await settle();
  expect(standIn()).toContain(`/${mapId}.`);
});

test('a text that the server sends is told over the head and on the main screen, and never names somebody else', async () => {
  const { player } = await playGame();
  const [role, guest] = [GameData.leadRole!, passerBy()];
  for (const { mParam: targetId } of [role, guest]) {
    // The name holds angle brackets to show where it is escaped: over the head it must be, on the
    // main screen it stays as sent. The keys with 'x' try to overwrite the identity and the
    // composed name, and must not get through.
    const attributeVOs = attributes({ name: `改<名>${targetId}`, title: '12', topName: 'x', UUID: 'x', playerID: 'x' });
    await push(player, 'AttributeRefresh_C', { targetId, attributeVOs });
  }
  passTime();
  for (const { mParam, liveVO, nameTxt } of [role, guest]) {
    expect(nameTxt?.text).toContain(`改&lt;名&gt;${mParam}`);
    expect(liveVO).toMatchObject({ UUID: mParam, playerID: mParam, topName: nameTxt?.text });
  }
  expect(MainUIModule.getInstance().moduleUI!.txt_name.text).toBe(`改<名>${role.mParam}`);
});

test('an entrance that is not answered is offered again', async () => {
  const { world } = await playGame();
  const asked: string[] = [];
  const alert = vi.spyOn(GameGlobal, 'showAlert');
  const withdraw = vi.spyOn(GameGlobal, 'hideAlert');
  world.game.link.onRequest = name => name === 'EnterScene_S' && asked.push(name);
  // The entrance is asked for only while this flag is false; without the reset the login would
  // send no request.
  GameData.roleVO.isEnterScene = false;
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  // The answer is for somebody else.
  const own = GameData.roleUUID;
  // With another own id the answer is ignored at once, so the timer for the missing answer keeps
  // running.
  GameData.roleUUID = 'other';
  // Sixteen seconds lie just beyond the fifteen that the entrance waits, so the alert has come up
  // once.
  await settle(16 * SECOND);
  GameData.roleUUID = own;
  // Requests so far are subtracted below, which leaves the single one that the retry sends.
  const tries = asked.length;
  expect([alert.mock.calls.length, GameData.roleVO.isEnterScene]).toEqual([1, false]);
  const retry = alert.mock.calls[0]![1]!;
  retry.run();
  await until(() => GameData.roleVO.isEnterScene, 'the entrance');
  expect(withdraw).toHaveBeenCalledWith(retry);
  await settle();
  expect([asked.length - tries, GameData.leadRole!.owners.length]).toEqual([1, 3]);
});

test('where no map can be shown, the server still tells of the role', async () => {
  const { player } = await playGame();
  // The role is not put on a map then, so the entrance has to be asked for without a finished
  // load.
  vi.spyOn(SceneModule.getInstance().mainScene, 'canShow').mockReturnValue(false);
  GameData.roleVO.isEnterScene = false;
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  await until(() => GameData.roleVO.isEnterScene, 'the entrance');
  await push(player, 'AttributeRefresh_C', { targetId: GameData.roleUUID!, attributeVOs: attributes({ level: 77 }) });
  expect([GameData.leadRole!.onStage, GameData.roleVO.level]).toEqual([false, 77]);
});

test('a new role is reported once; after another login it is one that was there before', async () => {
  const told: string[] = [];
  vi.stubGlobal('wqreportCreate', () => told.push('created'));
  vi.stubGlobal('wqreportLogin', () => told.push('back'));
  // Registered before the game starts, so that the stubs also go when a later step fails.
  onTestFinished(() => void vi.unstubAllGlobals());
  await playGame();
  GameData.roleVO.isEnterScene = false;
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  await until(() => GameData.roleVO.isEnterScene, 'the entrance');
  // The second login still counts as a created role by its launch parameters. What turns it into
  // 'back' is that the entrance remembers the id it has reported.
  expect(told).toEqual(['created', 'back']);
});

test('a burst of changes of the own role is told once, and keys that are no fields do no harm', async () => {
  const { module } = await stageScene();
  const { OPEN_POWER_CHANGE, RoleSelfAttributeChange, CORPS_ID_CHANGE, QX_LEVEL_CHANGE } = ModuleCommand;
  const heard = [OPEN_POWER_CHANGE, RoleSelfAttributeChange, CORPS_ID_CHANGE, QX_LEVEL_CHANGE].map(hear);
  GameData.oldPower = 0;
  // The second change names somebody unknown and must leave the own power alone. In the third,
  // dispose is a method of the role's data, which a sent value must not replace.
  const changes = [
    ['1', { power: 100, corpsId: 5, gongJi: 7 }],
    ['nobody', { power: 999 }],
    ['1', { power: 250, dispose: 1 }],
  ] as const;
  for (const [targetId, values] of changes)
    module.onNetAttributeRefresh({ targetId, attributeVOs: attributes(values) });
  passTime(200);
  // Power went to 100 and then to 250, yet one message with 250 is heard. The last list is empty
  // because no change touched that level.
  expect(heard).toEqual([[[250]], [[1]], [[]], []]);
  expect([typeof GameData.roleVO.dispose, `${GameData.roleVO.getAttribute('gongJi')}`]).toEqual(['function', '7']);
});

test('helpers take their slots, and those without one follow', () => {
  // b asks for slot 3, c for none, d and e both for slot 1. The later e keeps slot 1 and d drops
  // out, the gap at slot 2 closes, and c follows at the end.
  const help = [3, 0, 1, 1].map((grid, index) => ({ grid, helpPetId: 'bcde'[index] }));
  expect(formationOf({ id: 'a', help } as PetInfoVO)).toEqual(['a', 'e', 'b', 'c']);
});

test('a fight releases the far layers of a land that was left, and none of the land behind it', async () => {
  const [layered, plain] = [3, 1];
  const staged = await stageScene(layered);
  const manager = wqResManager.instance;
  const asked = () => [...manager.tiles.mapDict.values()].flatMap(urls => [...urls]);
  // The length is checked first, because every() is true for an empty list and the wait would end
  // before a tile was asked for.
  const allLoaded = () => until(() => asked().length && asked().every(url => manager.loaded(url)), 'the tiles');
  const fight = async () => {
    await staged.openFight();
    staged.closeFight();
  };
  await allLoaded();
  const tiles = asked();
  const ground = [...manager.tiles.mapDict.get(`${staged.main.sceneBG.mapResId}`)!];
  // Proves that there are tiles besides the ground; without them the checks below would show
  // nothing.
  expect(ground.length).toBeLessThan(tiles.length);
  const held = () => tiles.filter(url => manager.loaded(url));
  await fight();
  // The main map waits behind this fight, so its far layers are still in use and stay loaded.
  expect(held()).toEqual(tiles);

  staged.goToChapter(plain);
  await fight();
  // The ground's tiles are still needed on the plain land, so just the far layers are gone.
  expect(held()).toEqual(ground);

  staged.goToChapter(layered);
  await until(() => held().length === tiles.length, 'the far layers again');
});

test('the role walks all lands for ten minutes without an alert or a standstill, and nothing piles up', async () => {
  const staged = await stageScene();
  const { role, main } = staged;
  const alerts = vi.spyOn(DebugAlert, 'alert_message');
  const jumps = hear(SceneEvent.JUMP_COMPLETE);
  // With a mount the jumps take the long way, on which it comes, carries the role and goes home.
  GameData.myHorseID = 1001;
  GameData.battlePet = { id: '9001', tid: 104, help: [] } as never;
  // Counts the node itself as 1 and adds its whole subtree.
  const nodesIn = (node: DisplayNode): number => node.children.reduce((sum, child) => sum + nodesIn(child), 1);
  // A snapshot of what could be left behind by a change of land: display nodes, things, timers,
  // listeners and frame handlers.
  const counts = () => ({
    nodes: nodesIn(stage),
    things: [main.sceneVo.playerDic.size, main.sceneBG.allMapThing.size, GameData.ctrlAvatars.size],
    listed: main.sceneBG.elementLayer.allLiveThing.length + main.sceneBG.floorLayer.allLiveThing.length,
    timers: TimerManager.instance.SecondLoopDic.size + TimerManager.instance.intervalDic.size,
    listeners: [...DispatchManager._dictCommand.values()].reduce((sum, { size }) => sum + size, 0),
    handlers: FrameManager.instance.frameHandlerDic.size,
  });

  async function walk(chapter: number, seconds: number): Promise<void> {
    staged.goToChapter(chapter);
    await settle(200);
    // Leaving a land switches the fight off, so it is switched on again after each change.
    role.isFight = true;
    const goals = new Set<object | undefined>();
    // 75 seconds in steps of 3 make 25 checks, and in each the role must have left its last place.
    for (let passed = 0; passed < seconds; passed += 3) {
      const { x, y } = role;
      passTime(3 * SECOND);
      await settle(0);
      expect([role.x, role.y], `the place after ${passed} s in chapter ${chapter}`).not.toEqual([x, y]);
      // The set tells goals apart by identity, so a goal that is aimed at twice counts once.
      goals.add(GameData.tagpoint);
    }
    expect(goals.size).toBeGreaterThanOrEqual(GodStoneConfig.getInstance().getHangPoints(chapter)!.length - 2);
  }

  const rounds = [];
  // Four lands of 75 seconds, walked twice, make the ten minutes. The first round may fill caches;
  // the second must end with the same counts.
  for (let round = 0; round < 2; round++) {
    for (const chapter of [2, 3, 1, 4]) await walk(chapter, 75);
    // Both rounds end on the same land, or the counts could not be compared.
    staged.goToChapter(1);
    await settle(2 * SECOND);
    rounds.push(counts());
  }
  expect(rounds[1]).toEqual(rounds[0]);
  expect([alerts.mock.calls, jumps.length >= 4]).toEqual([[], true]);
}, 120_000);
