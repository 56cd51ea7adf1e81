import { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DisplayNode, type DrawCommand, textures } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { frameOf, serveMovies } from './headless';
import { MovieAnim } from './MovieAnim';
import { MovieBitmap } from './MovieBitmap';
import { SheetData } from './SheetData';
import { Spritesheet } from './Spritesheet';
import { SpritesheetManager } from './SpritesheetManager';

const EFFECT = 'res/atlas/eff/12_';

beforeEach(() => {
  startCore();
  Spritesheet.disposeDec = 0.5;
  const meta = { frameGap: '100,100,300', scale: 50, bodyHeight: '180px' };
  serveMovies({ [`${EFFECT}0.json`]: 3, [`${EFFECT}2.json`]: 3, 'res/atlas/eff/13_0.json': 2 }, meta);
});

const sheetOf = (url: string, resId = 12) => SpritesheetManager.instance.getSpritesheet(new SheetData({ url, resId }));
const command = (): DrawCommand => GraphicsCmdUtil.addTexture(open(DisplayNode).graphics, Texture.EMPTY, 0, 0, true);

async function loaded(url: string, direction = 0): Promise<Spritesheet> {
  const sheet = sheetOf(url);
  sheet.play(direction, 0, command(), 1);
  await until(() => sheet.frameDatas[direction]?.frameDataList, url);
  return sheet;
}

test('a direction is loaded when it is first drawn, and drawn round the place of its actor', async () => {
  const sheet = await loaded(EFFECT);
  const cmd = command();
  expect(sheet.play(0, 1, cmd, -1, 5)).toBe(true);
  expect([frameOf(cmd), cmd.x, cmd.y, cmd.width, cmd.height]).toEqual([1, -80, -15, 80, 60]);
  expect([cmd.matrix!.a, sheet.frames, sheet.bodyHeight]).toEqual([-1, [100, 100, 300], 180]);
  expect(sheet.play(2, 1, cmd, 1)).toBe(false);
  expect(frameOf(cmd)).toBeUndefined();
  await until(() => sheet.play(2, 1, cmd, 1));
  expect(sheetOf(EFFECT)).toBe(sheet);
});

test('a sheet without a time for each frame has none', async () => {
  const sheet = await loaded('res/atlas/eff/13_');
  expect([sheet.endFrame, sheet.play(0, 0, command(), 1)]).toEqual([0, false]);
});

test('directions that are not drawn go, sooner while memory is short, but not what a movie shows', async () => {
  const manager = SpritesheetManager.instance;
  const sheet = await loaded(EFFECT);
  await loaded(EFFECT, 2);
  const movie = open(MovieBitmap);
  movie.source = `${EFFECT}2.json`;
  await until(() => movie.totalFrame);
  const held = () => [0, 2].map(direction => textures.atlas(`${EFFECT}${direction}.json`) !== undefined);
  passTime(49_000);
  manager.onWarningDispose();
  expect(held()).toEqual([true, true]);
  passTime(2000);
  manager.batchDispose();
  expect(sheet.frameDatas[0]).toBeDefined();
  manager.onWarningDispose();
  expect([held(), sheet.frameDatas[2]]).toEqual([[false, true], undefined]);
});

test('the pictures of the own role stay', () => {
  GlobalFlags.myLogoRes = ['5'];
  const mine = sheetOf('res/atlas/hum/cloth/5_', 5);
  const other = sheetOf('res/atlas/hum/cloth/6_', 6);
  const times = () => [mine.disposeTime, other.disposeTime];
  expect(times()).toEqual([Number.POSITIVE_INFINITY, 70_000]);
  GlobalFlags.myLogoRes = ['6'];
  SpritesheetManager.instance.updateMyResDisTime();
  expect(times()).toEqual([30_000, Number.POSITIVE_INFINITY]);
  expect(sheetOf('res/atlas/hum/base').disposeTime).toBe(Number.POSITIVE_INFINITY);
  expect(sheetOf('res/atlas/panelHum/7_').disposeTime).toBe(5000);
});

test('a sheet’s movie waits for its frames', async () => {
  const movie = open(MovieAnim);
  movie.sheet = sheetOf(EFFECT);
  const seen: unknown[] = [];
  movie.enterFrameCallBack = () => seen.push(frameOf(movie.graphics));
  movie.completeCallBack = () => seen.push('end');
  movie.startPlay(0, 1);
  await until(() => seen.length);
  movie.startPlay(0, 1, 0, 1);
  passTime(500);
  expect(seen).toEqual([0, 'end']);
  expect(frameOf(movie.graphics)).toBe(2);
});
