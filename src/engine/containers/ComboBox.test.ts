import { expect, test } from 'vitest';
import { Box, ComboBox, type ComboEntry, stage, View } from '#engine';
import { click, nodeAt, open, passTime, point } from '../headless/headless';

class Entry extends View {
  constructor() {
    super();
    this.size(50, 40);
  }
}

function comboOf(labels: string | string[]) {
  const combo = new ComboBox();
  Object.assign(combo, { width: 160, height: 41, x: 20, y: 20, visibleNum: 2, labels, cell: Entry });
  return open(combo);
}
const entries = (combo: ComboBox) => combo.list.cells.map(cell => cell.dataSource as ComboEntry);

test('the list opens above everything, chooses, and closes on a press beside it', () => {
  const combo = comboOf('     及以上,b,c');
  const covering = open(new Box().size(720, 1280));
  covering.mouseThrough = true;
  covering.zOrder = 1100;
  click(combo);
  expect(entries(combo)).toEqual([
    { label: '     及以上', index: 0, len: 3 },
    { label: 'b', index: 1, len: 3 },
  ]);
  expect([combo.list.x, combo.list.y, combo.list.width, combo.list.height]).toEqual([20, 61, 160, 80]);
  combo.list.scrollBar.scrollTo(20, 0);
  expect(combo.contains(nodeAt(30, 50)!)).toBe(true);
  combo.list.scrollTo(0);
  click(combo.list.cellAt(0)!);
  expect([combo.isOpen, combo.selectedIndex, combo.button.label]).toEqual([false, 0, '     及以上']);
  click(combo);
  click(combo);
  expect(combo.isOpen).toBe(false);
  combo.open();
  passTime();
  click(covering.addChild(new Box().size(10, 10)));
  expect(combo.isOpen).toBe(false);
  combo.y = stage.height - 50;
  combo.open();
  expect(combo.list.y).toBe(stage.height - 50 - 80);
  combo.labels = ['     及以上', 'b', 'c'];
  expect(combo.isOpen).toBe(true);
  combo.labels = 'b,c';
  expect(combo.isOpen).toBe(false);
  combo.open();
  combo.removeSelf();
  expect(combo.list.onStage).toBe(false);
});

test('an entry can be chosen as soon as the list is open', () => {
  const combo = comboOf('a,b');
  open(new Box()).addChild(new Box()).addChild(combo);
  for (const [timeStamp, y] of [
    [1000, 40],
    [1300, 70],
  ] as const) {
    point('pointerdown', 30, y, { timeStamp });
    point('pointerup', 30, y, { timeStamp });
    passTime();
  }
  expect([combo.isOpen, combo.selectedIndex]).toEqual([false, 0]);
});

test('choosing by program tells the handler, which may choose again and write on the button', () => {
  const combo = comboOf(['a|red', 'b|blue']);
  const told: number[] = [];
  combo.selectHandler = index => {
    told.push(index);
    combo.button.label = combo.selectedLabel.split('|')[0]!;
    if (index === 1) combo.selectedIndex = 0;
  };
  combo.selectedIndex = 1;
  passTime(200);
  expect([told.splice(0), combo.label]).toEqual([[1, 0], 'a']);
  combo.selectedIndex = 0;
  combo.intSelectIndex = 1;
  combo.selectedIndex = -1;
  expect([told, combo.label]).toEqual([[-1], '']);
});
