/*
 * Drives the gesture and cursor managers with made-up pointer events and a clock that moves only
 * by passTime. Listeners write what they hear into told, which is a new array for each test. The
 * gesture tests never call the manager after the setup has made it: they judge it by what the
 * controls are told.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { GameEvent } from '#core/schedule/GameEvent';
import { Box } from '#engine';
import { open, passTime, point } from '#engine/headless/headless';
import { CursorManager } from './CursorManager';
import { GestureManager } from './GestureManager';

const { PRESS_LONG, TOUCH_LEFT, TOUCH_RIGHT, TOUCH_UP, TOUCH_DOWN } = GameEvent;

let told: unknown[];

/** A control of 200 pixels that listens to gestures, with another one inside. */
function makeControl(...gestures: string[]): Box {
  const control = Object.assign(new Box(), { width: 200, height: 200, x: 100, y: 100, name: 'outer' });
  const inner = control.addChild(Object.assign(new Box(), { width: 100, height: 100, name: 'inner' }));
  for (const gesture of gestures) {
    for (const one of [control, inner]) one.on(gesture, one, at => told.push([one.name, gesture, at]));
  }
  return open(control);
}

beforeEach(() => {
  startCore();
  GestureManager.getInstance();
  told = [];
});

// Held for 450 ms a press tells nothing, by 750 ms it has told twice, and by 950 ms three times.
test.each([
  ['until the pointer is let go', 950, 'pointerup', 150, 3],
  ['until the pointer leaves the control', 750, 'pointermove', 500, 2],
  ['but not a short press', 450, 'pointerup', 150, 0],
] as const)('a long press repeats, %s', (_, ms, end, x, times) => {
  const control = makeControl();
  const tell = () => told.push(PRESS_LONG);
  control.on(PRESS_LONG, told, tell);
  control.tooltip = '铜钱';
  point('pointermove', 150, 150);
  point('pointerdown', 150, 150);
  control.tooltip = null;
  passTime(ms / 2);
  // The control reaches from 100 to 300, so this move stays inside and must not end the press; 500
  // lies outside.
  point('pointermove', 250, 250);
  passTime(ms / 2);
  point(end, x, 150);
  passTime(1000);
  // The tooltip was emptied during the press, yet the words from before it must be back, even
  // after a short press.
  expect([told.length, control.tooltip]).toEqual([times, '铜钱']);
  control.off(PRESS_LONG, told, tell);
  point('pointerdown', 150, 150);
  passTime(1000);
  expect(told.length).toBe(times);
});

// A distance of 50 is too short on either axis, and 51 down is enough. With 60 across and 70 down
// the swipe still counts as one to the right.
test.each([
  ['to the right', 60, 70, TOUCH_RIGHT, 150],
  ['to the left', -60, 0, TOUCH_LEFT, 150],
  ['down', 0, 51, TOUCH_DOWN, 140],
  ['up', 50, -51, TOUCH_UP, 140],
  ['too short', 50, 50, '', 0],
])('a swipe %s', (_, x, y, gesture, start) => {
  makeControl(TOUCH_LEFT, TOUCH_RIGHT, TOUCH_UP, TOUCH_DOWN);
  point('pointerdown', 150, 140);
  point('pointermove', 150 + x, 140 + y);
  point('pointermove', 150 + x, 140 + y);
  point('pointerup', 150 + x, 140 + y);
  point('pointermove', 300, 300);
  // One report for each control although the move came twice, the outer one first, with the start
  // on the swipe's own axis: x 150 or y 140.
  expect(told).toEqual(gesture ? ['outer', 'inner'].map(name => [name, gesture, start]) : []);
});

test('the page gets the cursor of the moment', () => {
  const written: string[] = [];
  const style = {
    set cursor(value: string) {
      written.push(value);
    },
  };
  CursorManager.setSystemCursor('map');
  CursorManager.init({ body: { style } });
  // The repeated name must not be written again, so the page sees two values for three calls.
  for (const name of ['attack', 'attack', 'default']) CursorManager.setSystemCursor(name, 3, 4);
  const [picture, ...others] = written;
  expect(picture).toMatch(/^url\('.*res\/cursor\/attack\.png'\) 3 4,url\('.*res\/cursor\/attack\.cur'\) 3 4,auto$/);
  expect(others).toEqual(['auto']);
  CursorManager.init({});
});
