/*
 * Runs the start of the game without a browser, against a local world that plays the server and
 * hands out the files. Each test begins with a fresh world, and the names of the requests it
 * answers are gathered in `asked`, which the tests wait on and compare. passTime moves the clock
 * on, while until waits for a state to come about. The last tests leave the game out and check
 * freeBands by itself.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { ResPath } from '#core/resources/ResPath';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { classNamed, type DisplayNode, fetchers, stage } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { failOnMistakes, openWorld } from '#local/headless';
import type { World } from '#local/server';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { SceneModule } from '#modules/scene/SceneModule';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LayerManager } from '#ui/layers/LayerManager';
import { freeBands } from './freeBands';
import { GameMain } from './GameMain';

const BEAT_MS = 5000;
const RECONNECT_MS = 3000;

let world: World;
/** The names of the requests that the server has answered. */
let asked: string[];

beforeEach(async () => {
  startCore();
  LayerManager.reset();
  world = await openWorld();
  failOnMistakes(world);
  asked = [];
  // The callback reads the variable at each call, so a test may put a new array into `asked` and
  // still hear what follows.
  world.game.link.onRequest = name => asked.push(name);
});

async function cut(): Promise<void> {
  world.game.link.drop();
  await until(() => !Connection.getInstance().connected, 'the cut');
}

/**
 * An old entry satisfies this at once, so `asked` has to be emptied first when a fresh request is
 * meant.
 */
const asks = (name: string) => until(() => asked.includes(name), name);

test('a new player gets a role and the game, which lives through a cut and a pause', async () => {
  Object.assign(GameParams, { isCreate: 1, nickName: '云中客', job: 1, sex: 1 });
  const main = new GameMain();
  expect([main.mainCreated, stage.children.at(0), stage.numChildren]).toEqual([false, LayerManager.fix, 12]);
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  // Idle_S goes by the clock and may fall anywhere in between, so it is left out of the order. The
  // splice also empties the list for the waits below.
  expect(asked.splice(0).filter(name => name !== 'Idle_S')).toEqual(['Create_S', 'EnterScene_S']);
  expect(GameData.roleVO).toMatchObject({ name: '云中客', UUID: GameData.roleUUID, level: 30, goldCoin: 5_000_000 });
  expect(FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_EMAIL)).toBe(true);
  expect([main.mainCreated, classNamed('Connection')]).toEqual([true, Connection]);

  passTime(BEAT_MS);
  await asks('Idle_S');
  await cut();
  passTime(RECONNECT_MS);
  await asks('Reload_S');
  // isCreate is still set here, yet the new link has to lead to a reload and not to a second role.
  expect(asked.splice(0)).not.toContain('Create_S');
  passTime(BEAT_MS);
  await asks('Idle_S');

  stage.setShown(false);
  await cut();
  // The same wait brought a reload above. With the stage hidden, the link has to stay down until
  // the stage is shown again.
  passTime(RECONNECT_MS);
  expect([GlobalFlags.stageVisible, Connection.getInstance().connected]).toEqual([false, false]);
  asked = [];
  stage.setShown(true);
  await asks('Reload_S');
});

test('a role logs in, also when the tables come later than the answer, and its ground comes before the large atlases', async () => {
  world.game.accounts.create('tester', 1, { nickName: '青松子', job: 2, sex: 2 });
  const { file } = world.content;
  let letTablesCome = () => {};
  const tables = new Promise<void>(resolve => (letTablesCome = resolve));
  const pictures: string[] = [];
  world.content.file = async path => {
    // Files under res/ wait for the promise and others come at once, so the login can be answered
    // while the tables are still held back.
    if (path.startsWith('res/')) await tables;
    if (/jpg|png/.test(path)) pictures.push(path);
    return file.call(world.content, path);
  };
  const main = new GameMain();
  await asks('Login_S');
  expect([main.isGameLogined, main.mainCreated]).toEqual([false, false]);
  letTablesCome();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  expect([GameData.roleVO.name, asked]).toEqual(['青松子', ['Login_S', 'EnterScene_S']]);
  // The ground is asked for at login success, the shared atlases only after the tables are read,
  // so a minimap picture leads the list.
  expect(pictures[0]).toMatch('res/map/minimap/');
});

test('the main screen reaches the end of a stage of any shape, also of one that changes', async () => {
  world.game.accounts.create('tester', 1, { nickName: '青松子', job: 2, sex: 2 });
  stage.resize(720, 1700);
  new GameMain();
  await until(() => MainUIModule.getInstance().moduleUI, 'the main screen');
  const { imgGround, btn_xianFu } = MainUIModule.getInstance().moduleUI!;
  const { mainScene } = SceneModule.getInstance();
  const endOf = (node: DisplayNode) => node.toStage({ x: 0, y: node.height }).y;
  const shapes = [
    [720, 1700],
    [720, 1500],
    [960, 1280],
    [720, 1600],
  ] as const;
  const buttons = shapes.map(([width, height]) => {
    stage.resize(width, height);
    expect([endOf(imgGround), mainScene.x, mainScene.width]).toEqual([height, 0, width]);
    return height - endOf(btn_xianFu);
  });
  // The second shape is the measure. Up to a height of 1560 the buttons keep their distance from
  // the lower end; above it they stay behind by the excess: 1700 gives 140 and 1600 gives 40.
  expect(buttons.map(rest => rest - buttons[1]!)).toEqual([140, 0, 0, 40]);
});

/** Never at the end of a row: a list of whole rows would be a sound file. */
function half(file: Uint8Array): Uint8Array {
  // Two rows of `{"id":1}` with line ends make 18 bytes. The cut starts at 9, steps back over the
  // line end and the brace, and leaves the 7 bytes `{"id":1`.
  let end = file.length >> 1;
  while (/[}\s]/.test(String.fromCharCode(file[end - 1]!))) end--;
  return file.subarray(0, end);
}
const page = () => Buffer.from('<!DOCTYPE html>\n<html><body>Sign in</body></html>');

test.each([half, page])('damaged start-up files are asked for again (%#)', async damage => {
  world.game.accounts.create('tester', 1, { nickName: '青松子', job: 2, sex: 2 });
  const { MAP_BIN, LANGUAGE_XML, REDPOINT_XML, MAGIC_XML, PROTO_LIB } = ResPath;
  const requests = new Map([MAP_BIN, LANGUAGE_XML, REDPOINT_XML, MAGIC_XML, PROTO_LIB].map(url => [url, 0]));
  const { bytes } = fetchers;
  const spy = vi.spyOn(fetchers, 'bytes').mockImplementation(async (address, request) => {
    // The count is raised before the await, so of two requests that overlap only one is taken for
    // the first and damaged. Files outside the map give undefined and pass unchanged.
    const before = requests.get(request.url);
    if (before !== undefined) requests.set(request.url, before + 1);
    const file = await bytes(address, request);
    return before === 0 ? new Uint8Array(damage(file)) : file;
  });
  onTestFinished(() => spy.mockRestore());
  new GameMain();
  await until(() => {
    // The clock moves on at each look, so that whatever waits on a timer can come due.
    passTime(100);
    return GameData.roleVO.isEnterScene;
  }, 'the scene');
  expect([...requests].filter(([, count]) => count !== 2)).toEqual([]);
});

// Above the design height of 1280, the first case has 220 to spare, shared as 110 and 110. The
// second has 120, of which the notch takes 100. The third has 20, less than the notch, so nothing
// is left below.
test.each([
  ['a notch, and more height than the design fills', { cutTop: 30, pixelRatio: 2 }, 1500, 110, 110],
  ['a notch that takes all that is left over', { appTop: 100 }, 1400, 100, 20],
  ['a lower screen', { appTop: 40 }, 1300, 40, 0],
])('%s', (_, screen, height, cutTop, cutBottom) => {
  Object.assign(GameParams, { isHW2B: true, designMaxHeight: 1280, ...screen });
  expect(freeBands(height)).toEqual({ cutTop, cutBottom });
});
