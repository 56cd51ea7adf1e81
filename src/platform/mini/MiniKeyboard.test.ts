import { expect, onTestFinished, test } from 'vitest';
import { startCore } from '#core/headless';
import { keyboards, stage, TextInput } from '#engine';
import { open, passTime, point } from '#engine/headless/headless';
import type { MiniDevice } from './MiniDevice';
import { MiniKeyboard } from './MiniKeyboard';

test.each([50, 300])('one tap leads from field to field, though the keyboard is told gone after %i ms', delay => {
  startCore();
  let gone = () => {};
  const device = {
    onKeyboardInput: () => {},
    onKeyboardConfirm: () => {},
    onKeyboardComplete: (listener: () => void) => (gone = listener),
    showKeyboard: () => {},
    hideKeyboard: () => {},
  };
  keyboards.current = new MiniKeyboard(device as unknown as MiniDevice);
  onTestFinished(() => void (keyboards.current = undefined));
  const [first, second] = [100, 200].map(y => open(new TextInput()).size(200, 40).move(0, y));
  first!.focused = true;
  passTime(2000);
  point('pointerdown', 20, 220);
  if (delay < 80) gone();
  passTime(80);
  point('pointerup', 20, 220);
  passTime(delay);
  if (delay > 80) gone();
  expect(stage.focus).toBe(second);
  gone();
  expect(stage.focus).toBeUndefined();
});
