import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { Box } from '#engine';
import { passTime } from '#engine/headless/headless';
import { LayerManager } from './LayerManager';
import { LayoutUtil, type PlacedRecord } from './LayoutUtil';

beforeEach(startCore);

/** A box of 300 by 200 with controls of 50 by 40; those whose numbers are given are hidden. */
function boxOf(count: number, ...hidden: number[]): Box {
  const box = new Box();
  box.size(300, 200);
  for (let i = 0; i < count; i++) box.addChild(new Box().size(50, 40)).visible = !hidden.includes(i);
  return box;
}

const places = (box: Box) => box.children.map(({ x, y }) => [x, y]);

test('rows and columns', () => {
  const column = boxOf(3, 1);
  LayoutUtil.layoutVectical(column, 5, 10);
  expect(places(column).map(([, y]) => y)).toEqual([10, 55, 100]);
  LayoutUtil.layoutVectical(column, 5, 200, 'bottom');
  expect(places(column).map(([, y]) => y)).toEqual([115, 55, 160]);

  const row = boxOf(3);
  expect(LayoutUtil.layoutHorizontal(row, 5, 10, 'middle')).toBe(170);
  expect(places(row)).toEqual([
    [10, 80],
    [65, 80],
    [120, 80],
  ]);
  LayoutUtil.layoutHorizontal1(row.children, 5, 200);
  expect(places(row).map(([x]) => x)).toEqual([160, 115, 70]);
});

test.each([
  ['left', 'top', [0, 0], [120, 0], [0, 90]],
  ['right', 'top', [250, 0], [130, 0], [250, 90]],
  ['left', 'bottom', [0, 160], [120, 160], [0, 70]],
  ['right', 'bottom', [250, 160], [130, 160], [250, 70]],
])('a grid from %s and %s', (h, v, first, third, seventh) => {
  const grid = boxOf(8, 1);
  LayoutUtil.layoutGrid(grid, 3, 10, 5, h, v);
  const shown = grid.children.filter(child => child.visible).map(({ x, y }) => [x, y]);
  expect([shown[0], shown[2], shown[6]]).toEqual([first, third, seventh]);
});

test('rows round a line are filled on both sides in turn', () => {
  const records = Array.from({ length: 8 }, (): PlacedRecord => ['', 0, 0, 80, 30]);
  LayoutUtil.layoutSymmetry2(records, 400, 10, 4, 20, 5);
  const row = [310, 410, 210, 510];
  expect(records.map(([, x, y]) => [x, y])).toEqual([...row.map(x => [x, 10]), ...row.map(x => [x, 45])]);
  const odd = boxOf(4);
  LayoutUtil.layoutSymmetry(odd, 100, 3, 10, 5);
  expect(places(odd)).toEqual([
    [75, 0],
    [15, 0],
    [135, 0],
    [75, 45],
  ]);
});

test('a control stands over the window that holds its anchor, follows it and goes with it', () => {
  LayerManager.createLayers();
  const window = new Box().size(600, 800).move(60, 100);
  const part = window.addChild(new Box().move(10, 20));
  const anchor = part.addChild(new Box().move(1, 2));
  const control = new Box();
  expect(LayoutUtil.addToPanelTop(control, anchor, 5, 5)).toBe(false);
  passTime(250);
  LayerManager.panel.addChild(window);
  passTime(200);
  expect([control.parent, control.x, control.y]).toEqual([window, 16, 27]);
  part.x = 110;
  passTime(250);
  expect(control.x).toBe(116);
  anchor.removeSelf();
  passTime(50);
  expect(control.parent).toBeNull();
});
