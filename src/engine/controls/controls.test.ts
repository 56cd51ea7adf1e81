/*
 * Checks the controls from outside: tests open them on the stage, send pointer events or set
 * properties, then compare sizes, drawn texture frames and logs of calls. Skins come from arrive,
 * which puts a blank texture under a URL, so a test decides when a picture turns up. Reads such as
 * width and x settle the layout themselves, while drawing is put off, which is why passTime()
 * stands before many looks at a texture. The texture store, its placeholder, the loader and the
 * pointer are shared, so tests that need a placeholder set it themselves.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import {
  Box,
  Button,
  CheckBox,
  Clip,
  Handler,
  HBox,
  loader,
  Picture,
  ProgressBar,
  pointer,
  RadioGroup,
  type Skinned,
  Slider,
  TabBar,
  textures,
} from '#engine';
import { click, drag, open, passTime, point, takeFaults, until } from '../headless/headless';

/** Makes a picture known, as if its atlas had arrived. */
function arrive(url: string, width: number, height: number): Texture {
  // A source with a size and no pixels is enough, since layout and frames need only its measures.
  const texture = new Texture({ source: new TextureSource({ width, height }) });
  textures.add(url, texture);
  return texture;
}

/**
 * Object.assign runs the setters in the order in which the properties are written, before the
 * control has a parent. The order can matter: a slider's max cuts a value that is already there.
 */
const make = <T extends object>(Type: new () => T, props: Partial<T>): T => Object.assign(new Type(), props);
const drawn = (control: Skinned) => control['skinPlate'].texture;
/**
 * The states lie below each other in the skin, so the top of the drawn frame divided by the height
 * of one state is its number: 30 / 30 = 1. This holds only while the button is as high as one
 * state.
 */
const stateOf = (button: Button) => {
  passTime();
  return drawn(button).frame.y / button.height;
};

test('a picture follows its skin and falls back to the placeholder', () => {
  const log: string[] = [];
  textures.placeholder = Texture.WHITE;
  const picture = open(make(Picture, { skin: 'pictures/a.png', sizeGrid: '1,2,3,4' }));
  picture.on('loaded', picture, () => log.push(picture.skin));
  expect([picture.width, picture.loaded, drawn(picture)]).toEqual([0, false, Texture.WHITE]);
  const texture = arrive('pictures/a.png', 30, 20);
  expect([picture.width, picture.height, picture.loaded, drawn(picture)]).toEqual([30, 20, true, texture]);
  // Releasing brings the placeholder back and clears loaded. The second arrival raises "loaded"
  // again, hence two entries in the log.
  textures.release('pictures/a.png');
  expect([picture.loaded, drawn(picture)]).toEqual([false, Texture.WHITE]);
  arrive('pictures/a.png', 40, 20);
  picture.skin = '';
  expect([picture.width, drawn(picture), log.length]).toEqual([0, Texture.EMPTY, 2]);

  const own = new Texture({ source: new TextureSource({ width: 7, height: 7 }) });
  picture.texture = own;
  expect([picture.width, picture.loaded]).toEqual([7, true]);
  own.destroy();
  passTime();
  expect([picture.width, picture.loaded]).toEqual([0, false]);
});

test('nothing stands in for a picture that is large or keeps its edges, but the dark for one that covers the screen', () => {
  textures.placeholder = Texture.WHITE;
  const looks: Partial<Picture>[] = [{}, { width: 400 }, { sizeGrid: '40,0,0,0' }, { width: 720, height: 1560 }];
  const seen = looks.map(look => {
    const picture = open(make(Picture, { skin: 'pictures/late.png', width: 60, height: 60, ...look }));
    passTime();
    return Math.round(picture['skinPlate'].width);
  });
  // The placeholder shows at 60 by 60. A width of 400 or a grid edge of 40 leaves a plate of width
  // 0, and the one of screen size is covered at its full 720.
  expect(seen).toEqual([60, 0, 0, 720]);
  const frame = make(Picture, { isOverlay: true, skin: 'pictures/late.png' });
  expect(frame['skinPlate'].texture).toBe(Texture.EMPTY);
});

test('a missing picture shows the placeholder and the layout stays', async () => {
  textures.placeholder = Texture.WHITE;
  const picture = make(Picture, { skin: 'res/icon/missing.png', width: 50, height: 50 });
  const next = new Box().size(10, 10);
  const row = open(new HBox());
  row.addChild(picture);
  row.addChild(next);
  const errors: string[] = [];
  loader.on('error', errors, (url: string) => errors.push(url));
  // The load fails asynchronously, so the checks wait for the error. The given width of 50 keeps
  // the neighbour at 50 all the same.
  await until(() => errors.length);
  passTime();
  expect([errors, loader.running, drawn(picture), next.x]).toEqual([[picture.skin], 0, Texture.WHITE, 50]);
});

test('a button draws the state that pointer and selection ask for', () => {
  arrive('buttons/3.png', 60, 90);
  const button = open(make(Button, { skin: 'buttons/3.png', label: '确 定', labelColors: '#111111,#222222' }));
  const seen = () => [stateOf(button), button.caption.color];
  expect([button.width, button.height, ...seen()]).toEqual([60, 30, 0, '#111111']);
  point('pointermove', 10, 10);
  expect(seen()).toEqual([1, '#222222']);
  point('pointerdown', 10, 10);
  // Two colours serve three states: pressed takes the last one, as hover does.
  expect(seen()).toEqual([2, '#222222']);
  point('pointerup', 10, 10);
  expect(stateOf(button)).toBe(0);
  point('pointermove', 11, 10);
  // Leaving the stage forgets the hover, so the reopened button starts at state 0 until the
  // pointer moves again.
  button.removeSelf();
  open(button);
  expect(stateOf(button)).toBe(0);
  button.selected = true;
  point('pointermove', 11, 10);
  expect(stateOf(button)).toBe(2);
  button.stateNum = 1;
  expect([button.height, stateOf(button)]).toEqual([90, 0]);
});

test('a subclass may give a toggle a second half of states for "selected"', () => {
  class Switch extends Button {
    override toggle = true;
    protected override selectionState(selected: boolean): number {
      return selected ? 5 : 2;
    }
    /**
     * The second half starts at 3, so hover becomes 1 + 3 = 4. Without the shift a selected switch
     * would show an unselected picture under the pointer.
     */
    protected override pointerState(state: number): void {
      this.shownState = this.selected ? state + 3 : state;
    }
  }
  arrive('buttons/6.png', 20, 120);
  const button = open(make(Switch, { skin: 'buttons/6.png', stateNum: 6 }));
  button.selected = true;
  expect(stateOf(button)).toBe(5);
  point('pointermove', 10, 10);
  expect(stateOf(button)).toBe(4);
  button.selected = false;
  expect(stateOf(button)).toBe(2);
});

test('clicks toggle first, then run the handler; a selected button that does not toggle is deaf', () => {
  const log: unknown[] = [];
  const button = open(make(Button, { width: 50, height: 50, toggle: true }));
  // The handler reads selected when it runs, so the first true proves that the toggle came before
  // it.
  button.clickHandler = new Handler(log, (one: string) => log.push(one, button.selected), ['bound'], false);
  button.on('click', button, () => log.push('listener'));
  click(button);
  click(button);
  expect(log.splice(0)).toEqual(['bound', true, 'listener', 'bound', false, 'listener']);
  button.toggle = false;
  button.selected = true;
  // Only clickHandler is deaf here; listeners of "click" still hear it.
  click(button);
  expect(log.splice(0)).toEqual(['listener']);
  button.selected = false;
  button.clickHandler = () => {
    throw new Error('broken');
  };
  click(button);
  expect([log, takeFaults().length]).toEqual([['listener'], 1]);
});

test('a check box ticks itself unless told not to, and shows no tick before', () => {
  arrive('buttons/check.png', 20, 40);
  const seen: boolean[] = [];
  const box = open(make(CheckBox, { skin: 'buttons/check.png', stateNum: 2, label: '本次登录不再提示' }));
  box.clickHandler = () => seen.push(box.selected);
  const tick = () => {
    passTime();
    return drawn(box).frame.y / 20;
  };
  // In a picture of two states the hover state 1 would be the tick, so moving over an unticked box
  // has to leave 0.
  point('pointermove', 5, 5);
  expect([tick(), box.width > 20 + box.caption.textWidth]).toEqual([0, true]);
  click(box);
  expect(tick()).toBe(1);
  // Without toggle the click leaves the tick on but still runs the handler, which adds the second
  // true.
  box.toggle = false;
  click(box);
  expect([seen, tick()]).toEqual([[true, true], 1]);
});

test('a tab bar tells of every new selection once, and of none', () => {
  const log: number[] = [];
  const tabs = open(make(TabBar, { labels: '一,二,三', space: 5 }));
  for (const item of tabs.items) item.size(40, 20);
  // The index is stored before the handler runs, so it may select again: the click on 2 logs 2,
  // then the nested selection logs 0.
  tabs.selectHandler = index => {
    log.push(index);
    if (index === 2) tabs.selectedIndex = 0;
  };
  // Three buttons of 40 and two gaps of 5 make 130.
  expect([tabs.width, tabs.height]).toEqual([130, 20]);
  click(tabs.items[1]!);
  click(tabs.items[1]!);
  tabs.selectedIndex = -1;
  tabs.selectedIndex = 1;
  click(tabs.items[2]!);
  expect([log.splice(0), tabs.items.map(item => item.selected)]).toEqual([
    [1, -1, 1, 2, 0],
    [true, false, false],
  ]);
  // Neither this nor the fall to -1, when index 2 no longer has a button, reaches the handler.
  tabs.intSelectIndex = 2;
  tabs.labels = ['一'];
  expect([log, tabs.selectedIndex, tabs.items.length, tabs.width]).toEqual([[], -1, 1, 40]);
  tabs.labels = ' ,,';
  tabs.direction = 'vertical';
  tabs.labelSize = 30;
  expect(tabs.items.map(item => item.label)).toEqual([' ', '', '']);
  // The read of y comes first on purpose: it makes the bar arrange its buttons, which applies the
  // waiting labelSize. The first button kept its height of 20, so the second stands at 20 + 5.
  expect([tabs.items[1]!.y, tabs.items[2]!.labelSize]).toEqual([25, 30]);
});

test('tabs move when the skin of a neighbour arrives', () => {
  const tabs = open(make(TabBar, { labels: 'a,b', skin: 'buttons/late.png', stateNum: 2, width: 300, height: 40 }));
  arrive('buttons/late.png', 100, 80);
  passTime();
  expect([tabs.items[1]!.x, tabs.items[1]!.height]).toEqual([100, 40]);
});

test('one radio button of a group holds', () => {
  const group = open(make(RadioGroup, { selectedIndex: 0, labels: '男,女' }));
  expect(group.items.map(item => item.selected)).toEqual([true, false]);
  click(group.items[1]!);
  click(group.items[1]!);
  expect([group.selectedIndex, group.items.map(item => item.selected)]).toEqual([1, [false, true]]);
});

test('a slider follows the pointer in whole steps and snaps when it is released', () => {
  arrive('buttons/track.png', 50, 10);
  arrive('buttons/track$bar.png', 20, 30);
  const log: unknown[] = [];
  const slider = open(make(Slider, { skin: 'buttons/track.png', width: 120, max: 4 }));
  const bar = slider.childAt(0)!;
  slider.changeHandler = value => log.push(value);
  slider.on('release', log, () => log.push('release'));
  // The bar can go 120 - 20 = 100. At 30 the value is round(4 * 30 / 100) = 1, and after the
  // release the bar snaps to 1 / 4 of the way, 25.
  drag(bar, 30, 0);
  expect([log.splice(0), bar.x]).toEqual([[1, 'release'], 25]);
  // A press on the track centres the bar of 20 under the pointer: place 90 gives round(3.6) = 4,
  // which snaps to 100.
  point('pointerdown', 100, 5);
  point('pointerup', 100, 5);
  passTime();
  expect([log.splice(0), bar.x]).toEqual([[4, 'release'], 100]);
  point('pointerdown', 10, 5);
  // Let go outside the slider, where it has to raise "release" itself; inside, the pointer's own
  // event does so.
  point('pointerup', 10, 300);
  expect(log.splice(0)).toEqual([0, 'release']);
  point('pointerdown', 10, 5);
  // Removal in the middle of a drag must take the slider's listeners off the pointer.
  slider.removeSelf();
  expect(pointer.has('move')).toBe(false);
});

test('setting a slider always tells of a change and may come before its range', () => {
  const log: number[] = [];
  const slider = open(make(Slider, { width: 100, height: 10, max: 1, value: 1 }));
  slider.changeHandler = value => {
    log.push(value);
    if (value < 1) slider.value = 1;
  };
  // 7 is beyond max 1 but is not cut before the frame ends, so the wider range set below still
  // saves it.
  slider.value = 7;
  slider.min = 0;
  slider.max = 7;
  slider.value = 7;
  passTime();
  // The handler answers 0 by setting 1, which logs a nested change.
  slider.value = 0;
  expect([log.splice(0), slider.value]).toEqual([[7, 7, 0, 1], 1]);
  slider.value = 9;
  passTime();
  expect(slider.value).toBe(7);
});

test('a progress bar fills with a picture beside its skin', () => {
  arrive('buttons/bar.png', 100, 10);
  arrive('buttons/bar$progress.png', 100, 10);
  const bar = open(make(ProgressBar, { skin: 'buttons/bar.png', sizeGrid: 4, value: 0.25 }));
  expect(bar.surface.children.map(plate => plate.width)).toEqual([100, 25]);
  bar.value = 3;
  expect(bar.value).toBe(1);
});

test('a clip plays its parts while it is on the stage', () => {
  arrive('buttons/clip.png', 60, 40);
  const clip = open(make(Clip, { skin: 'buttons/clip.png', columns: 3, rows: 2, frame: 4, interval: 100 }));
  // Parts count row by row: frame 4 of three columns is column 1, row 1, at 20, 20.
  expect([clip.width, clip.height, drawn(clip).frame.x, drawn(clip).frame.y]).toEqual([20, 20, 20, 20]);
  clip.playing = true;
  // Two intervals of 100 pass: 4 goes to 5, then wraps to 0.
  passTime(210);
  expect(clip.frame).toBe(0);
  clip.removeSelf();
  passTime(500);
  expect(clip.frame).toBe(0);
});
