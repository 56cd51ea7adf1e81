/*
 * Changes the children of a row and a column and reads the layout straight after, with no time
 * passed. Only the "resize" events are collected over several steps of time.
 */
import { expect, test } from 'vitest';
import { Box, HBox, VBox } from '#engine';
import { open, passTime } from '../headless/headless';

const block = (width: number, height: number) => new Box().size(width, height);

test('a row lays out again when a child comes, goes, hides or changes size', () => {
  const row = open(new HBox());
  row.space = 5;
  row.align = 'middle';
  const sizes: number[][] = [];
  row.on('resize', row, () => sizes.push([row.width, row.height]));
  const [a, b, c] = [block(10, 10), block(20, 30), block(30, 20)];
  for (const child of [a, b, c]) row.addChild(child);
  const places = () => row.children.filter(child => child.visible).map(child => child.x);
  // Widths 10, 20 and 30 with two gaps of 5 make 70; in a height of 30, a stands at (30 - 10) / 2
  // = 10.
  expect([places(), a.y, c.y, row.width]).toEqual([[0, 15, 40], 10, 5, 70]);
  expect(c.toStage({ x: 0, y: 0 })).toEqual({ x: 40, y: 5 });
  passTime();
  b.visible = false;
  expect([places(), row.width]).toEqual([[0, 15], 45]);
  passTime();
  a.width = 50;
  row.setChildIndex(c, 0);
  expect([c.x, a.x]).toEqual([0, 35]);
  a.removeSelf();
  expect(row.width).toBe(30);
  passTime();
  // One entry for each step of time: the passing width of 85, with a at 50, is not reported.
  expect(sizes).toEqual([
    [70, 30],
    [45, 20],
    [30, 20],
  ]);
});

test('a column aligns its children to the right and makes room for anchors and scales', () => {
  const column = open(new VBox());
  column.align = 'right';
  column.width = 100;
  const [a, b] = [column.addChild(block(40, 10)), column.addChild(block(20, 10))];
  b.scale(2);
  b.anchorX = 0.5;
  const line = column.addChild(new Box());
  line.height = 4;
  line.left = line.right = 10;
  // Scaled, b is 40 wide, so its left edge is at 60 and its anchor at 80.
  expect([a.x, a.y, b.x, b.y, line.width, line.y, column.height]).toEqual([60, 0, 80, 10, 80, 30, 34]);
});
