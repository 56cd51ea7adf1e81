/*
 * Checks that the size follows each change at once, while the drawn characters move with the next
 * frame.
 */
import { RenderTexture } from 'pixi.js';
import { expect, it } from 'vitest';
import { open, passTime } from '../headless/headless';
import { textures } from '../loading/index';
import { DigitText } from './DigitText';

it('draws characters cut from one picture, measured at once', () => {
  textures.add('num/red.png', RenderTexture.create({ width: 95, height: 12 }));
  // Ten characters share 95 px, 9.5 each. The picture lacks "x", so four remain: 38.
  const digits = open(Object.assign(new DigitText(), { skin: 'num/red.png', chars: '01234567.万', text: '1.x2万' }));
  expect([digits.width, digits.height]).toEqual([38, 12]);
  digits.gap = -2;
  expect(digits.width).toBe(32);
  const shown = () => digits.graphics.children.flatMap(one => (one.scale.x ? [one.x] : []));
  // Still the places without the gap.
  expect(shown()).toEqual([0, 9.5, 19, 28.5]);

  digits.align = 'right';
  digits.width = 100;
  digits.text = '77';
  passTime();
  // The text takes 2 × 9.5 - 2 = 17, so it begins at 83.
  expect(shown()).toEqual([83, 90.5]);

  digits.chars = '7';
  digits.width = undefined;
  expect(digits.width).toBe(2 * 95 - 2);
  textures.release('num/red.png');
  expect(digits.width).toBe(0);
  passTime();
  expect(shown()).toEqual([]);
});
