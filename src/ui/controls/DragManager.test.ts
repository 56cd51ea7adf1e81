/*
 * Plays whole drags with a simulated pointer and compares what the squares have heard, line by
 * line. The source starts a drag on its press, the targets are registered with the shared manager,
 * and both kinds of square write to one list, so the order of events between them is checked as
 * well.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box, stage } from '#engine';
import { drag, open, point } from '#engine/headless/headless';
import { DragDropEvent } from './DragDropEvent';
import { DragManager } from './DragManager';

const { DRAG_START, DRAG_DROP, DRAG_COMPLETE } = DragDropEvent;
let heard: string[];

/** A square of 98 pixels that tells what it hears of drags. */
function square(name: string, x: number, y = 0): Box {
  const box = open(Box).size(98, 98).move(x, y);
  // A line reads "bag dragDrop sword bag": who heard it, the event, the data and the target, or
  // "nowhere" if there is none.
  const tell = ({ type, data, dropTarget }: DragDropEvent) =>
    heard.push([name, type, data, dropTarget?.name ?? 'nowhere'].join(' '));
  box.name = name;
  for (const type of [DRAG_START, DRAG_DROP, DRAG_COMPLETE]) box.on(type, heard, tell);
  return box;
}

/** What can be dragged away. */
function source(): Box {
  const box = square('source', 0);
  const { comDragImage } = DragManager.instance;
  // At 60 by 60 the image has its middle at (30, 30), the point that the first test follows.
  return box.on('press', box, () => DragManager.instance.doDrag(box, comDragImage.size(60, 60) as never, 'sword'));
}

beforeEach(() => {
  startCore();
  heard = [];
});

test('the picture stays under the pointer from more than 10 pixels on, and both sides are told', () => {
  const { instance } = DragManager;
  const from = source();
  instance.pushDropTarget(square('bag', 200));
  point('pointerdown', 50, 50);
  // Exactly 10 pixels are not enough. The data already counts as being dragged, but the image
  // joins the stage only with the 11th pixel.
  point('pointermove', 60, 50);
  expect([instance.isDraging, instance.comDragImage.onStage]).toEqual([true, false]);
  point('pointermove', 61, 50);
  point('pointermove', 250, 40);
  const { x, y } = instance.comDragImage.toStage({ x: 30, y: 30 });
  expect([x, y]).toEqual([250, 40]);
  point('pointerup', 250, 40);
  expect(heard).toEqual(['source dragStart sword nowhere', 'bag dragDrop sword bag', 'source dragComplete sword bag']);
  expect([instance.isDraging, instance.comDragImage.onStage]).toEqual([false, false]);
  // No target lies down there, so the source is told of the end without one.
  drag(from, 0, 300);
  expect(heard.at(-1)).toBe('source dragComplete sword nowhere');
});

test('things fall on the last target that is seen there', () => {
  const { instance } = DragManager;
  const from = source();
  const [below, above, hidden] = [square('below', 200), square('above', 200), square('hidden', 200)];
  const clipped = square('clipped', 180);
  clipped.clip = { x: 0, y: 0, width: 20, height: 98 };
  // The search runs from the last one back: `clipped` shows only x 180 to 200, left of the
  // pointer, and `hidden` is not displayed, so `above` gets the drop.
  for (const target of [below, above, hidden, clipped]) instance.pushDropTarget(target);
  hidden.visible = false;
  drag(from, 200, 0);
  expect(heard.at(-1)).toBe('source dragComplete sword above');
  instance.removeDropTarget(above);
  drag(from, 200, 0);
  expect(heard.at(-1)).toBe('source dragComplete sword below');
});

test('a drag ends where the pointer was when the page loses the focus', () => {
  DragManager.instance.pushDropTarget(square('bag', 200));
  source();
  point('pointerdown', 50, 50);
  point('pointermove', 250, 50);
  // This drops at (250, 50), on the bag, and takes the manager's listeners off, so the later move
  // and release add no second "dragComplete".
  stage.raise('blur');
  point('pointermove', 600, 600);
  point('pointerup', 600, 600);
  expect(heard.filter(line => line.includes(DRAG_COMPLETE))).toEqual(['source dragComplete sword bag']);
});
