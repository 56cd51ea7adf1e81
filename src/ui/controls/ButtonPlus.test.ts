/*
 * Checks in numbers how the buttons and tabs choose, place and hide their pictures, and how a
 * cooling runs out. Blank textures of known size are registered first, so that the height of one
 * state and the expected positions can be worked out by hand. The controls are then changed
 * through their setters or by the pointer and read back, with time made to pass before a drawn
 * state is looked at.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { type Clip, Label, textures } from '#engine';
import { click, open, passTime, point } from '#engine/headless/headless';
import { ButtonPlus } from './ButtonPlus';
import { TabPlus } from './TabPlus';

function arrive(url: string, width: number, height: number): void {
  textures.add(url, new Texture({ source: new TextureSource({ width, height }) }));
}

const make = <T extends object>(Type: new () => T, props: Partial<T>): T => Object.assign(new Type(), props);

/** The picture of a skin's state that is drawn, counted from above. */
function stateOf(control: ButtonPlus | Clip): number {
  passTime();
  // In a sheet 180 high with six pictures one state is 30 high, so a frame that begins at 150 is
  // state 5.
  return control['skinPlate'].texture.frame.y / control.height;
}

beforeEach(startCore);

test('a toggle button with six pictures has three for when it is selected', () => {
  arrive('kit/six.png', 60, 180);
  const button = open(make(ButtonPlus, { skin: 'kit/six.png', stateNum: 6, toggle: true }));
  button.selected = true;
  // Being selected adds half of the six pictures to the pressed state: 2 + 3 = 5. With the pointer
  // over it, the sum is 1 + 3 = 4.
  expect(stateOf(button)).toBe(5);
  point('pointermove', 10, 10);
  expect(stateOf(button)).toBe(4);
  button.selected = false;
  expect(stateOf(button)).toBe(2);
});

test('a label picture follows the state and stands where its padding says', () => {
  arrive('kit/two.png', 100, 80);
  arrive('kit/words.png', 30, 40);
  const button = open(
    make(ButtonPlus, { skin: 'kit/two.png', stateNum: 2, labelSkin: 'kit/words.png', labelStateNum: 2 }),
  );
  const picture = button.childAt(0) as Clip;
  // The button is 100 by 40 and the picture 30 by 20, so the middle lies at (100 - 30) / 2 = 35
  // and (40 - 20) / 2 = 10.
  expect([picture.x, picture.y, stateOf(picture)]).toEqual([35, 10, 0]);
  button.selected = true;
  expect(stateOf(picture)).toBe(1);
  // Left and top are 0, so right and bottom decide: 100 - 30 - 10 = 60 and 40 - 20 - 4 = 16.
  button.labelSkinPadding = '0,10,4,0';
  expect([picture.x, picture.y]).toEqual([60, 16]);
  // Three label pictures are neither one for all states nor one for each of the button's two, so
  // the picture hides.
  button.labelStateNum = 3;
  passTime();
  expect(picture.displayed).toBe(false);
});

test('a vertical label has one character on each line', () => {
  const button = make(ButtonPlus, { labelLayout: 'vertical', label: ' 确定 ' });
  expect([button.label, button.caption.text, button.caption.leading]).toEqual(['确定', '确\n定', 3]);
  button.labelLayout = 'horizontal';
  expect([button.caption.text, button.caption.leading]).toEqual(['确定', 0]);
});

test('cooling counts the seconds in place of the label and then lets the button be used again', () => {
  const button = open(make(ButtonPlus, { width: 100, height: 40, label: '射击', disabled: true }));
  const seconds = () => {
    const found = button.childAt(0)!.children.find(child => child instanceof Label);
    return [found?.text, button.caption.visible];
  };
  // 5.5 seconds round to 6. Three ticks leave 2500 ms, which reads 3, and the sixth tick, at 6000
  // ms, takes the rest below zero and ends the cooling.
  button.startCooling(5500, '', true, { unit: '秒' });
  expect(seconds()).toEqual(['6秒', false]);
  passTime(3000);
  expect(seconds()).toEqual(['3秒', false]);
  passTime(3100);
  expect([button.numChildren, button.caption.visible, button.disabled]).toEqual([1, true, false]);

  arrive('kit/round.png', 40, 40);
  button.startCooling(3000, 'kit/round.png');
  passTime(2900);
  expect([button.numChildren, button.caption.visible]).toEqual([2, true]);
  passTime(150);
  expect(button.numChildren).toBe(1);
});

test('tabs may have pictures for labels', () => {
  arrive('kit/two.png', 100, 80);
  const picked: number[] = [];
  const bar = make(TabPlus, { skin: 'kit/two.png', stateNum: 2, space: 6, direction: 'vertical' });
  open(Object.assign(bar, { labelSkin: 'kit/a.png,kit/b.png,kit/c.png', labelStateNum: 2 }));
  bar.selectHandler = index => picked.push(index);
  click(bar.items[2]!);
  // Tabs 40 high with a space of 6 begin 46 apart.
  const look = (bar.items as ButtonPlus[]).map(item => [item.y, item.label, item.labelSkin, item.labelStateNum]);
  expect(look).toEqual([
    [0, '', 'kit/a.png', 2],
    [46, '', 'kit/b.png', 2],
    [92, '', 'kit/c.png', 2],
  ]);
  expect(picked).toEqual([2]);
});
