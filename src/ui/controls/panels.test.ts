/*
 * Tries out red dots, scroll arrows, masks and slot reels on real controls in the headless engine.
 * What needs time, such as arrows that follow the scrolling or reels that glide, is read only
 * after passTime. Red points are asked for through the dispatcher, so a listener in the test can
 * stand for the module that keeps them.
 */
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Box, textures, View } from '#engine';
import { click, open, passTime } from '#engine/headless/headless';
import { ArrowScrollPanel } from './ArrowScrollPanel';
import { ClipUtil } from './ClipUtil';
import { RedPointEvent } from './RedPointEvent';
import { RedPointUtil } from './RedPointUtil';
import { SlotMachine } from './SlotMachine';

beforeEach(startCore);

test('a control has one red dot, which is used again elsewhere', () => {
  const [first, second] = [new Box().size(100, 40), new Box().size(60, 40)];
  RedPointUtil.addRedToUI(first);
  const dot = first.childAt(0)!;
  // Without a place given, the dot stands 14 from the right and 10 from the top: 100 - 14 = 86.
  expect([dot.x, dot.y]).toEqual([86, 10]);
  RedPointUtil.addRedToUI(first, 5, 6);
  expect([first.numChildren, dot.x, dot.y]).toEqual([1, 5, 6]);
  RedPointUtil.removeRedFromUI(first);
  // Finds no dot any more and does nothing, so the dot goes back to the pool only once and can be
  // handed to the second control.
  RedPointUtil.removeRedFromUI(first);
  RedPointUtil.addRedToUI(second);
  expect([RedPointUtil.hasRedFromUI(first), second.childAt(0)]).toEqual([false, dot]);

  expect(RedPointUtil.hasRedId(3)).toBe(false);
  // The asker reads the answer object right after the dispatch, so a listener has to fill it in
  // before it returns. With no listener it stays false, as above.
  const lit = { has: (id: number, answer: { has: boolean }) => Object.assign(answer, { has: id === 3 }) };
  DispatchManager.addEventListener(RedPointEvent.has, lit.has as never, lit);
  expect([RedPointUtil.hasRedId(3), RedPointUtil.hasRedId(4)]).toEqual([true, false]);
});

test('arrows lead to what lies out of sight, with a dot where a red point does', () => {
  textures.add('common/img_jt5.png', new Texture({ source: new TextureSource({ width: 30, height: 20 }) }));
  const panel = Object.assign(new ArrowScrollPanel(), { width: 200, height: 100, y: 100, vScrollBarSkin: '' });
  // The content ends at 250 + 50 = 300 in a panel 100 high, so it scrolls by up to 200, and the
  // dot lies below the first view.
  const group = panel.addChild(new Box().move(0, 250));
  group.addChild(new Box().size(200, 50));
  RedPointUtil.addRedToUI(group.childAt(0)!);
  open(panel);
  const { back, next } = panel['arrows']!;
  const state = () => [back, next].map(arrow => [arrow.visible, RedPointUtil.hasRedFromUI(arrow)]);
  passTime(100);
  expect(state()).toEqual([
    [false, false],
    [true, true],
  ]);
  click(next);
  passTime(300);
  expect([panel.vScrollBar.value, ...state()]).toEqual([50, [true, false], [true, true]]);
  panel.scrollTo(0, 200);
  passTime(100);
  // At the end the dotted box is in sight, so the arrow back shows without a dot.
  expect(state()).toEqual([
    [true, false],
    [false, false],
  ]);
});

test('a share of a control shows from any side', () => {
  const bar = new Box();
  const shown = (...rest: [number | undefined, ('left' | 'right' | 'bottom')?, { left?: number; right?: number }?]) => {
    ClipUtil.setRectMask(bar, { width: 200, height: 40 }, ...rest);
    return bar.clip;
  };
  expect(shown(0.5)).toEqual({ x: 0, y: 0, width: 100, height: 40 });
  expect(shown(0.5, 'right')).toEqual({ x: 100, y: 0, width: 100, height: 40 });
  expect(shown(0.25, 'bottom')).toEqual({ x: 0, y: 30, width: 200, height: 10 });
  // The share is taken of what the margins leave: 200 - 20 - 10 = 170, half of it is 85, and the
  // left margin of 20 is added again.
  expect(shown(0.5, 'left', { left: 20, right: 10 })).toMatchObject({ width: 105 });
  expect(shown(undefined)).toMatchObject({ width: 0 });
});

test('reels stop one after the other at their results', () => {
  const slots = Object.assign(new SlotMachine(), { itemRender: View, resultData: ['a', 'b', 'c'] });
  slots.dataSource = ['x'];
  slots.setItemSize(50, 60);
  open(slots);
  let stops = 0;
  slots.startPlay(1500, 600, () => stops++);
  const results = () =>
    [slots.box1, slots.box2, slots.box3].map(reel => reel.y === 0 && (reel.childAt(0) as View).dataSource);
  // The reels begin to stop at 1500, 1800 and 2100 ms, half of 600 apart, and each glides for 600.
  // At 2150 only the first has arrived; the last is due at about 2700, and only its end runs the
  // callback.
  passTime(2150);
  expect([results(), stops]).toEqual([['a', false, false], 0]);
  passTime(700);
  expect([results(), stops]).toEqual([['a', 'b', 'c'], 1]);
  slots.resultData = ['d', 'e', 'f'];
  // Without spinning, the results and the callback come within the call, so no time has to pass
  // before the check.
  slots.startPlay(0, 0, () => stops++);
  expect([results(), stops]).toEqual([['d', 'e', 'f'], 2]);
});
