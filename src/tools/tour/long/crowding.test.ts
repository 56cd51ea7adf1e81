/*
 * Puts a small view on the stage, changes some of its nodes and compares the lines that
 * `crowdingIn` finds with the expected ones. The rows pair each finding with a near case that must
 * stay silent, such as a square picture, which counts as an icon and not as a plate.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { box, button, image, label, layout, stage } from '#engine';
import { crowdingIn } from './crowding';

class TrialUI extends layout(
  { width: 400, height: 300 },
  image('plate', { x: 100, y: 100, width: 120, height: 40 }),
  label('text', { x: 110, y: 108, text: '攻击' }),
  box('holder', { x: 100, y: 200, width: 120, height: 40 }, button('btn', { width: 120, height: 40 })),
  image('cover', { x: 100, y: 200, width: 120, height: 40, visible: false }),
) {}

const long = { text: '攻击攻击攻击' };
/**
 * The cover has the same box as the holder, so once visible it takes the hit at the button's
 * middle, (160, 220).
 */
const covered = { visible: true };

test.each<[string, object, string[]]>([
  ['a text on its plate, and a free button', {}, []],
  ['a text that is longer than its plate', { text: long }, ['TrialUI.text sticks out of its plate']],
  [
    'a text that is wider than its upright plate',
    { text: { text: '攻击攻', y: 130 }, plate: { width: 60, height: 90 } },
    ['TrialUI.text sticks out of its plate'],
  ],
  [
    'a text that is higher than its upright plate',
    { text: { text: '攻\n击\n攻\n击\n攻', x: 115, y: 60 }, plate: { width: 60, height: 90 } },
    ['TrialUI.text sticks out of its plate'],
  ],
  ['a text on an icon', { text: { text: '攻击攻' }, plate: { width: 60, height: 60 } }, []],
  ['a covered button', { cover: covered }, ['TrialUI.btn cannot be pressed: TrialUI.cover lies over it']],
  ['a covered button in a disabled group', { cover: covered, holder: { disabled: true } }, []],
])('%s', (_, changes, findings) => {
  const view = stage.addChild(new TrialUI());
  // Only a loaded picture counts as a plate; without a texture no text could stick out of it.
  view.plate.texture = Texture.WHITE;
  for (const [name, fields] of Object.entries(changes)) Object.assign(view.childNamed(name)!, fields);
  expect([...crowdingIn(view)]).toEqual(findings);
});
