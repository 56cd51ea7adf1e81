/*
 * Checks who gets a turn of the wheel, the list under the pointer or the page. Each turn goes
 * through the event boundary of PixiJS first, which may scroll the list, and then as a cancelable
 * event to a fresh canvas that holdPage listens on.
 */
import { FederatedWheelEvent } from 'pixi.js';
import { expect, test } from 'vitest';
import { Box, Panel, stage } from '#engine';
import { open, point } from '../headless/headless';
import { holdPage } from './holdPage';

/** Turns the wheel as the browser tells PixiJS first, and then the page. True when the page scrolls. */
function turnWheel(x: number, ctrlKey = false): boolean {
  const canvas = new EventTarget();
  holdPage(canvas, stage);
  point('pointermove', x, 50);
  const heard = Object.assign(new FederatedWheelEvent(stage.boundary), { type: 'wheel', deltaMode: 0, ctrlKey });
  heard.deltaY = 300;
  heard.global.set(x, 50);
  stage.boundary.mapEvent(heard);
  return canvas.dispatchEvent(Object.assign(new Event('wheel', { cancelable: true }), { ctrlKey }));
}

test('over a list that is longer than its box the wheel turns that alone, at its end too', () => {
  const window = open(new Box().size(300, 200));
  const [long, short] = [600, 100].map((height, place) => {
    const panel = window.addChild(new Panel().size(100, 200).move(place * 100, 0));
    panel.vScrollBarSkin = '';
    panel.addChild(new Box().size(100, height));
    return panel.vScrollBar;
  });
  expect([turnWheel(50, true), long!.value]).toEqual([true, 0]);
  expect([turnWheel(50), long!.value]).toEqual([false, 300]);
  // From 300 the next turn stops at 400, which is 600 of content less the 200 shown, and the one
  // after moves nothing. Both are still kept from the page.
  expect([turnWheel(50), turnWheel(50), long!.value]).toEqual([false, false, 400]);
  expect([turnWheel(150), short!.value, turnWheel(250)]).toEqual([true, 0, true]);
});
