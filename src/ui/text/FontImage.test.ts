import { Texture, TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { stage, textures } from '#engine';
import { FontImage } from './FontImage';

const WIDTH = 20;
const chars = '0123456789.万级';

function placesOf(text: string, props: Partial<FontImage>): number[] {
  textures.add(
    'kit/digits.png',
    new Texture({ source: new TextureSource({ width: chars.length * WIDTH, height: 30 }) }),
  );
  const number = Object.assign(new FontImage(), { skin: 'kit/digits.png', chars, text, ...props });
  number.settle();
  return number.graphics.children.map(digit => digit.x);
}

test('digits, points and wide characters have gaps of their own', () => {
  const gaps = { gap: -11, numGap: -17 };
  expect(placesOf('12', gaps)).toEqual([0, WIDTH - 17]);
  expect(placesOf('1.5', gaps)).toEqual([0, WIDTH - 23, 2 * (WIDTH - 23)]);
  expect(placesOf('1万级', gaps)).toEqual([0, WIDTH - 14, 2 * WIDTH - 25]);
  expect(placesOf('12', { gap: -10 })).toEqual([0, WIDTH - 10]);
});

test('flush right, the last digit ends at the edge and points are spaced as digits', () => {
  expect(placesOf('1.5', { gap: -11, numGap: -17, align: 'right', width: 100 })).toEqual([74, 77, 80]);
});

test('tells developers of a picture that is missing, but not of a file that may still come', () => {
  const alert = vi.spyOn(DebugAlert, 'alert_message');
  for (const skin of ['kit/none.png', 'res/font/late.png']) {
    const number = stage.addChild(Object.assign(new FontImage(), { skin, chars, text: '1' }));
    number.settle();
    number.destroy();
  }
  expect(alert.mock.calls).toEqual([['缺少资源kit/none.png']]);
});
