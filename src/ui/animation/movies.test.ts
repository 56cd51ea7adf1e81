import { Texture } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { wqResManager } from '#core/resources/wqResManager';
import { DisplayNode, type DrawCommand, stage, textures } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { GraphicsCmdUtil } from './GraphicsCmdUtil';
import { frameOf, serveMovies } from './headless';
import { MovieBitmap } from './MovieBitmap';
import { MovieCmd } from './MovieCmd';

const THREE = 'res/animation/three.json';
const FOUR = 'res/animation/four.json';

beforeEach(() => {
  startCore();
  serveMovies({ [THREE]: 3, [FOUR]: 4 });
});

const isHeld = (url: string) => textures.atlas(url) !== undefined;

async function load(url = THREE): Promise<MovieBitmap> {
  const movie = open(MovieBitmap);
  movie.source = url;
  await until(() => movie.totalFrame, url);
  return movie;
}

async function loadCmd(url = THREE): Promise<{ movie: MovieCmd; cmd: DrawCommand }> {
  const cmd = GraphicsCmdUtil.addTexture(open(DisplayNode).graphics, Texture.EMPTY);
  const movie = new MovieCmd(cmd);
  movie.loadAtlas(url);
  await until(() => movie.totalFrame, url);
  return { movie, cmd };
}

/** The frames that are seen, one after the other. */
function watch(drawn: Parameters<typeof frameOf>[0], ms: number): (number | undefined)[] {
  const seen: (number | undefined)[] = [];
  for (let time = 0; time < ms; time += 17) {
    passTime();
    const frame = frameOf(drawn);
    if (!seen.length || frame !== seen.at(-1)) seen.push(frame);
  }
  return seen;
}

test('a movie plays its rounds and rests on the last frame', async () => {
  const movie = await load();
  const ended = vi.fn();
  Object.assign(movie, { completeCallBack: ended, completeCaller: movie, completeParams: ['a'] });
  movie.play(2);
  expect(watch(movie.graphics, 1500)).toEqual([0, 1, 2, 0, 1, 2]);
  expect(ended.mock.calls).toEqual([['a']]);
  movie.reversePlayFrom(-1, 2);
  expect(watch(movie.graphics, 1500)).toEqual([2, 1, 0, 2, 1, 0]);
  movie.gotoAndStop(1);
  expect(watch(movie.graphics, 500)).toEqual([1]);
  movie.gotoAndPlay(1);
  expect(watch(movie.graphics, 1000).slice(0, 5)).toEqual([1, 2, 0, 1, 2]);
  expect(ended).toHaveBeenCalledTimes(2);
});

test('a movie stands at its frames’ corner or at their middle', async () => {
  const movie = open(MovieBitmap);
  movie.centerY = 5;
  movie.loadAtlas(THREE);
  await until(() => movie.totalFrame);
  const place = () => {
    const { x, y } = movie.graphics.last!;
    return [x, y];
  };
  expect(place()).toEqual([10, 20 - 30 + 5]);
  movie.alignCenter = true;
  movie.gotoAndStop(0);
  expect(place()).toEqual([10 - 50, 20 - 30]);
  expect([movie.x, movie.width]).toEqual([0, 0]);
});

test('a movie that was looping goes on when it comes back, one that had ended does not', async () => {
  const [looping, ended] = [await load(), await load()];
  const left = vi.fn();
  looping.completeCallBack = left;
  looping.play();
  ended.play(1);
  passTime(1000);
  looping.removeSelf();
  ended.removeSelf();
  expect(left).toHaveBeenCalledTimes(1);
  expect([looping.isPlaying, ended.isPlaying]).toEqual([false, false]);
  open(looping);
  open(ended);
  expect([looping.isPlaying, ended.isPlaying]).toEqual([true, false]);
  expect(frameOf(ended.graphics)).toBe(2);
});

test('an atlas goes five seconds after the last movie has left it', async () => {
  const [one, other] = [await load(), await load()];
  one.removeSelf();
  passTime(6000);
  expect(isHeld(THREE)).toBe(true);
  other.removeSelf();
  passTime(3000);
  stage.addChild(other);
  other.removeSelf();
  passTime(4500);
  expect(isHeld(THREE)).toBe(true);
  passTime(1000);
  expect(isHeld(THREE)).toBe(false);
  stage.addChild(one);
  await until(() => isHeld(THREE));
  expect(frameOf(one.graphics)).toBe(0);
  one.source = FOUR;
  await until(() => one.totalFrame === 4);
  passTime(6000);
  expect(isHeld(THREE)).toBe(false);
});

test('frames that come late do not reach a movie that has turned to others', async () => {
  const movie = open(MovieBitmap);
  const completed = vi.fn();
  movie.on('complete', movie, completed);
  movie.source = THREE;
  movie.source = FOUR;
  await until(() => wqResManager.instance.isIdle);
  expect([movie.totalFrame, completed.mock.calls.length]).toEqual([4, 1]);
  movie.source = THREE;
  movie.dispose(true);
  await until(() => wqResManager.instance.isIdle);
  expect([movie.totalFrame, movie.source, movie.parent]).toEqual([0, '', null]);
});

test('a lost atlas is told, and asked for again when the movie is shown anew', async () => {
  serveMovies({});
  const movie = open(MovieBitmap);
  const completed = vi.fn();
  movie.on('complete', movie, completed);
  movie.autoPlay = true;
  movie.source = THREE;
  await until(() => completed.mock.calls.length);
  serveMovies({ [THREE]: 3 });
  movie.removeSelf();
  stage.addChild(movie);
  await until(() => movie.isPlaying);
});

test('a command’s movie disappears after its last round when somebody waits for it', async () => {
  const { movie, cmd } = await loadCmd();
  const ended = vi.fn();
  movie.play(1);
  expect(watch(cmd, 1000)).toEqual([0, 1, 2]);
  movie.completeCallBack = ended;
  movie.gotoAndPlay(0, 2);
  expect(watch(cmd, 1000)).toEqual([0, 1, 2, 0, 1, 2, undefined]);
  expect(ended).toHaveBeenCalledTimes(1);
  movie.reversePlayFrom();
  expect(watch(cmd, 400).slice(0, 4)).toEqual([2, 1, 0, 2]);
  movie.loadAtlas(FOUR);
  await until(() => movie.totalFrame === 4);
  expect(watch(cmd, 400).slice(0, 4)).toEqual([0, 3, 2, 1]);
  movie.stop();
  expect(frameOf(cmd)).toBeUndefined();
});

test('a command’s movie keeps place, size and turn', async () => {
  const { movie, cmd } = await loadCmd();
  cmd.matrix = GraphicsCmdUtil.newMatrix();
  Object.assign(movie, { x: 10, y: 20, alignCenter: true, alpha: 0.5, scale: 2, pivot: 3 });
  expect([movie.x, movie.y]).toEqual([-40, -10]);
  expect([cmd.x, cmd.y, cmd.width, cmd.alpha]).toEqual([-30, 10, 40, 0.5]);
  expect([cmd.matrix.a, cmd.matrix.tx]).toEqual([2, 6]);
  movie.width = 80;
  movie.x = Number.NaN;
  expect([cmd.width, movie.x]).toEqual([80, -50]);
  movie.dispose();
  expect([cmd.width, movie.url, movie.alpha, movie.x]).toEqual([80, '', 1, 0]);
  passTime(9000);
  expect(isHeld(THREE)).toBe(true);
  passTime(1200);
  expect(isHeld(THREE)).toBe(false);
});

test('the picture of a text changes its looks and not its place', async () => {
  const { movie, cmd } = await loadCmd();
  open(DisplayNode).surface.addChild(cmd);
  cmd.position.set(7, 7);
  movie.gotoAndStop(1);
  expect([frameOf(cmd), cmd.x, cmd.y]).toEqual([1, 7, 7]);
});
