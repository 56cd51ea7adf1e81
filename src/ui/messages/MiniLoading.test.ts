/*
 * Types into a field that lies under the loading circle, before and after the circle comes up, and
 * expects both letters and the focus kept.
 */
import { expect, test } from 'vitest';
import { stage, TextInput } from '#engine';
import { open, passTime, type } from '#engine/headless/headless';
import { MiniLoading } from './MiniLoading';

test('who types where the circle comes up goes on', () => {
  const field = open(Object.assign(new TextInput(), { width: 200, height: 40, centerX: 0, centerY: 70 }));
  type(field, 'a');
  new MiniLoading().show('服务器连接中', stage);
  passTime(100);
  type(field, 'b');
  expect([field.text, field.focused]).toEqual(['ab', true]);
});
