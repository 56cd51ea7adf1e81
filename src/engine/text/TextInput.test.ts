import { expect, it, onTestFinished } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { stage } from '../display/Stage';
import { click, open, passTime, type } from '../headless/headless';
import { acceptTyping } from './acceptTyping';
import { keyboards } from './Keyboard';
import { TextInput } from './TextInput';

it.each([
  ['', '12a3', '0-9', 0, '123'],
  ['12', '1/2', '0-9/', 0, '1/2'],
  ['a]^', 'a]^]b^', ']^', 0, 'a]^]^'],
  ['abc', 'abXYc', '', 4, 'abXc'],
  ['too long', 'too longer', '', 3, 'too long'],
  ['too long', 'too lon', '', 3, 'too lon'],
  ['set by program', 'set by program1', '0-9', 0, 'set by program1'],
  ['ab', 'ab😀', '', 3, 'ab'],
  ['ab', 'ab😀c', '', 4, 'ab😀'],
  // Some browsers bring the halves one after the other.
  ['abc', 'abc\ud83d', '', 4, 'abc\ud83d'],
  ['abc\ud83d', 'abc😀', '', 4, 'abc'],
  ['😀', '😁', '0-9', 0, ''],
])('turns %j changed to %j into what is allowed', (before, after, allowed, most, result) => {
  expect(acceptTyping(before, after, { allowed, most })).toBe(result);
});

it('takes typing while it has the focus', () => {
  const view = open(new DisplayNode()).size(400, 400);
  const field = view.addChild(
    Object.assign(new TextInput(), { prompt: '点击输入', width: 200, height: 40, maxChars: 3 }),
  );
  const other = view.addChild(new TextInput()).size(50, 50).move(0, 100);
  const heard: string[] = [];
  for (const event of ['focus', 'input', 'enterKey', 'blur']) field.on(event, heard, () => heard.push(event));
  type(field, 'ab\n');
  expect(field.text).toBe('ab');
  // One that chose a word of the input method, and one that was held while the focus came.
  field.on('keyUp', heard, () => heard.push('keyUp'));
  field.pressed('keyUp', { key: 'Enter' });
  field.pressed('keyDown', { key: 'Enter' });
  click(other);
  click(field);
  field.pressed('keyUp', { key: 'Enter' });
  click(other);
  expect([field.focused, other.focused]).toEqual([false, true]);
  field.text = 'from the program';
  expect(field.text).toBe('from the program');
  expect(heard).toEqual(['focus', 'input', 'input', 'enterKey', 'enterKey', 'blur', 'focus', 'blur']);

  view.removeSelf();
  expect(other.focused).toBe(false);
  field.editable = false;
  open(view);
  expect(() => type(field, 'x')).toThrow('takes no typing');
});

it.each<[string, (view: DisplayNode) => unknown]>([
  ['hidden', view => (view.visible = false)],
  ['covered', view => view.parent!.addChild(new TextInput()).size(400, 400)],
])('keeps its text and leaves the keyboard once it is %s', (_, lose) => {
  const view = open(new DisplayNode()).size(400, 400);
  const field = view.addChild(new TextInput()).size(200, 40);
  type(field, 'ab');
  stage.resize(stage.width, stage.height + 200);
  passTime(100);
  expect(field.focused).toBe(true);
  lose(view);
  passTime(100);
  expect([field.focused, field.text]).toEqual([false, 'ab']);
});

it('counts a word that is still being composed, and leaves it to the keyboard', () => {
  let shown = '';
  const show = ({ text }: TextInput) => void (shown = text);
  keyboards.current = { open: show, update: show, close: () => {} };
  onTestFinished(() => void (keyboards.current = undefined));
  const field = open(Object.assign(new TextInput(), { prompt: '点击输入', width: 200, height: 40, maxChars: 3 }));
  click(field);
  field.typed((shown = 'nihao'), 5, true);
  expect([field.text, shown, field['textLayer'].visible]).toEqual(['nih', 'nihao', false]);
  field.typed((shown = '你好'));
  expect([field.text, field.caret]).toEqual(['你好', 2]);
  field.typed((shown = '你好ma'), 4, true);
  field.text = '';
  expect([shown, field['textLayer'].visible]).toEqual(['', true]);
});
