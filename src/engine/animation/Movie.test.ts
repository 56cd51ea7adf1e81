import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { open, passTime, until } from '../headless/headless';
import { fetchers, loader, urlOf } from '../loading/index';
import { Movie } from './Movie';

const frame = (x: number, left: number, top: number) => ({
  frame: { x, y: 0, w: 10, h: 20 },
  spriteSourceSize: { x: left, y: top },
  sourceSize: { w: 101, h: 60 },
});

/** Play order is file order, not the order of the names. */
const ATLAS = { frames: { 'b.png': frame(0, 40, 5), 'a.png': frame(10, 0, 0), 'c.png': frame(20, 91, 40) } };

test('a movie plays the frames of its atlas in place, some times or for ever', async () => {
  fetchers.bytes = async url =>
    url.endsWith('.png')
      ? new Uint8Array(createCanvas(30, 20).toBuffer('image/png'))
      : new TextEncoder().encode(JSON.stringify(ATLAS));
  const movie = Object.assign(new Movie(), { interval: 100, middleX: 0, middleY: 0 });
  const news: string[] = [];
  for (const type of ['loaded', 'complete']) movie.on(type, news, () => news.push(type));
  movie.play(2, 1);
  movie.url = 'res/animation/flower.json';
  open(movie);
  await until(() => news.length);
  const shown = () => urlOf(movie.frames[movie.frame]!).slice(-5);
  expect([shown(), movie.placeOf(0), movie.placeOf(2)]).toEqual([
    'a.png',
    { x: -10, y: -25, width: 10, height: 20 },
    { x: 41, y: 10, width: 10, height: 20 },
  ]);
  const seen = Array.from({ length: 6 }, () => {
    passTime(100);
    return shown()[0];
  });
  expect([seen.join(''), news, movie.playing]).toEqual(['cbaccc', ['loaded', 'complete'], false]);

  movie.play();
  movie.removeSelf();
  passTime(1000);
  expect(movie.frame).toBe(0);
  open(movie);
  passTime(700);
  expect([movie.frame, news.length]).toEqual([1, 2]);

  movie.url = '';
  loader.release('res/animation/flower.json');
  passTime(500);
  expect([movie.frames, movie.width]).toEqual([[], 0]);
});
