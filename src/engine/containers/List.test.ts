/*
 * Exercises List on a headless stage with rows of 100 by 50, so that expected scroll positions and
 * entries follow from plain arithmetic. listOf builds a list, gives it its records and opens it;
 * the later groups start from it and add following or holding. Drawing waits for the end of the
 * frame, but reading cells or cellAt draws at once what is pending. So the order of reads,
 * passTime and changes decides what the counts and logs contain.
 */
import { describe, expect, test } from 'vitest';
import { Box, type Entry, List, later, type Opening, Panel, startOver, View } from '#engine';
import { click, drag, open, passTime, takeFaults } from '../headless/headless';

class Row extends (View as new () => View & { dataSource: { id: number } }) {
  static made = 0;
  drawn = 0;
  readonly box = this.addChild(new Box());
  constructor() {
    super();
    Row.made++;
    this.size(100, 50);
    // List looks up a child of this name to show which row is selected, so its visibility tells
    // the selection.
    this.box.name = 'selectBox';
  }
  protected override onData(): void {
    this.drawn++;
  }
}

/**
 * Size and cell class are set before the records, and the list is on the stage when it is
 * returned. The counter of made rows starts at 0 for each list.
 */
function listOf(count: number, props: Partial<List<Row>> = {}) {
  Row.made = 0;
  const list = new List<Row>();
  Object.assign(list, { width: 100, height: 200, cell: Row, ...props });
  list.array = Array.from({ length: count }, (_, id) => ({ id }));
  return open(list);
}
/**
 * Reading cells draws pending changes first, so this needs no passTime. A blank row gives
 * undefined.
 */
const ids = (list: List<Row>) => list.cells.map(cell => cell.dataSource?.id);

test('only cells in sight exist, and they are used again', () => {
  const list = listOf(10_000, { spaceY: 10 });
  // Rows start every 60, so those at 0, 60, 120 and 180 touch a height of 200. The last row has no
  // gap after it, hence the 10 taken off the length.
  expect([ids(list), list.scrollBar.max]).toEqual([[0, 1, 2, 3], 10_000 * 60 - 10 - 200]);
  for (let y = 0; y < 3000; y += 40) {
    list.scrollBar.value = y;
    passTime();
  }
  // A window of 200 can touch five rows at most: at 45, for example, it cuts the row that ends at
  // 50 and the one that starts at 240.
  expect([Row.made <= 5, list.numChildren <= 5]).toEqual([true, true]);
  list.scrollTo(9000);
  expect([ids(list), list.cellAt(9001)?.toStage({ x: 0, y: 0 }).y, list.cellAt(0)]).toEqual([
    [9000, 9001, 9002, 9003],
    60,
    undefined,
  ]);
  // Row 9001 starts exactly 60 below the top, which is the end of the window, and so no longer
  // counts as in sight.
  list.height = 60;
  expect(list.cells.length).toBe(1);
  list.array = null;
  expect([ids(list), list.scrollBar.value, list.selectedIndex]).toEqual([[], 0, -1]);
});

test('the length is known and cells can be read in the call that sets the data', () => {
  const list = listOf(0);
  const order: unknown[] = [];
  // Logs the index, or false if the cell does not have its record yet when the handler runs.
  list.renderHandler = (cell, index) => order.push(cell.dataSource === list.array[index] && index);
  list.array = Array.from({ length: 20 }, (_, id) => ({ id }));
  list.scrollBar.value = 150;
  // Queued after the list's own update, so it must run after the rows are drawn. Rows 0 to 2 are
  // not in the log, because the scroll to 150 comes before that one update.
  later.add(order, () => order.push('feature'));
  expect(order).toEqual([]);
  passTime();
  expect(order.splice(0)).toEqual([3, 4, 5, 6, 'feature']);
  list.array = [...list.array];
  // cellAt has to be read before the length, since it is what draws the four rows again.
  expect([list.cellAt(3)!.drawn, order.length]).toEqual([2, 4]);
  list.replace(4, { id: 99 });
  list.refreshCell(5);
  // Only the replaced row and the refreshed one are drawn: row 5 goes from 2 to 3, row 3 stays at
  // 2.
  expect([ids(list), list.cellAt(5)!.drawn, list.cellAt(3)!.drawn]).toEqual([[3, 99, 5, 6], 3, 2]);
});

test('a cell that cannot show its record leaves the others alone', () => {
  const list = listOf(0);
  const broken = { id: 1 };
  list.renderHandler = cell => {
    if (cell.dataSource === broken) throw new Error('broken');
  };
  // The record is assigned before the handler throws, so the broken row still has its id, and the
  // fault is kept for takeFaults instead of ending the update.
  list.array = [{ id: 0 }, broken, { id: 2 }];
  expect([ids(list), takeFaults().length]).toEqual([[0, 1, 2], 1]);
});

test('selection tells of every change, takes -1, and may be changed by its own handler', () => {
  const list = listOf(4);
  const told: number[] = [];
  list.selectHandler = index => {
    told.push(index);
    // Changes the selection while the change to 2 is still being told, which gives 2 and then 1 in
    // the log.
    if (index === 2) list.selectedIndex = 1;
  };
  const boxes = () => list.cells.map(cell => +cell.box.visible).join('');
  click(list.cellAt(1)!);
  list.selectedIndex = 1;
  expect([told.splice(0), boxes()]).toEqual([[1], '0100']);
  list.selectedIndex = -1;
  list.selectedIndex = 1;
  list.selectedIndex = 2;
  expect([told.splice(0), boxes(), list.selectedItem]).toEqual([[-1, 1, 2, 1], '0100', { id: 1 }]);
  // Moves the mark without calling the handler, so the log stays empty.
  list.intSelectIndex = 3;
  list.selectEnable = false;
  click(list.cellAt(0)!);
  expect([told, list.selectedIndex, boxes()]).toEqual([[], 3, '0001']);
});

test('rows hear the pointer, but not when they are blank or dragged', () => {
  const list = listOf(8);
  const heard: string[] = [];
  list.mouseHandler = (event, index) => event.type === 'press' && heard.push(`press ${index}`);
  list.pickHandler = ({ id }, index) => heard.push(`pick ${id} ${index}`);
  list.replace(0, { id: 9 });
  // A blank row keeps its cell and its height, but a pointer event on it ends before any handler
  // is called.
  list.replace(1, null);
  click(list.cellAt(0)!);
  click(list.cellAt(0)!);
  click(list.cellAt(1)!);
  // The press is heard, but the movement keeps it from becoming a click, so row 0 stays selected.
  drag(list.cellAt(2)!, 0, -30);
  expect([heard, list.selectedIndex, list.cellAt(1)!.height]).toEqual([
    ['press 0', 'pick 9 0', 'press 0', 'pick 9 0', 'press 2'],
    0,
    50,
  ]);
});

// Forty entries in 3 columns make 14 rows, and a width of 100 less an overlap of 20 puts columns
// 80 apart. A single row is 40 * 100 long, less the 100 in sight; two rows halve that to 20
// columns.
test.each([
  ['a grid', { repeatX: 3, spaceX: -20, width: 300 }, [0, 80, 160, 0], [0, 0, 0, 50], 14 * 50 - 200],
  ['one row', { repeatY: 1 }, [0], [0], 39 * 100],
  ['two rows that scroll sideways', { hScrollBarSkin: '', repeatY: 2 }, [0, 0], [0, 50], 19 * 100],
])('%s', (_, props, xs, ys, max) => {
  const list = listOf(40, props);
  const cells = list.cells.slice(0, xs.length);
  expect([cells.map(cell => cell.x), cells.map(cell => cell.y), list.scrollBar.max]).toEqual([xs, ys, max]);
});

test('a button in a row acts on the record that the row shows now, and does not pick the row', () => {
  // The box is also the selection mark, which the list hides in unselected rows. This handler runs
  // after that and shows it again, so that it can be clicked.
  const list = listOf(100, { renderHandler: (row: Row) => Object.assign(row.box.size(20, 20), { visible: true }) });
  const done: string[] = [];
  list.pickHandler = ({ id }) => done.push(`picked ${id}`);
  list.onButton(
    row => row.box,
    ({ id }, index) => done.push(`pressed ${id} at ${index}`),
  );
  list.scrollTo(50);
  click(list.cellAt(51)!.box);
  expect(list.selectedIndex).toBe(-1);
  click(list.cellAt(52)!);
  expect(done).toEqual(['pressed 51 at 51', 'picked 52']);
});

test('what scrolls in a row stays where the player has left it, and begins at its start with another entry', () => {
  class Strip extends Row {
    readonly panel = this.addChild(Object.assign(new Panel(), { width: 80, height: 40, hScrollBarSkin: '' }));
    constructor() {
      super();
      this.panel.addChild(new Box()).size(400, 40);
    }
  }
  const list = new List<Strip>();
  Object.assign(list, { width: 100, height: 100, cell: Strip });
  // With a key, a cell remembers the entry that it showed and not just the place, which is what
  // decides whether its panel is rewound.
  list.follow(({ id }) => id);
  const scrolled = () => list.cells.map(({ panel }) => panel.hScrollBar.value);
  const show = (...ids: number[]) => (list.array = ids.map(id => ({ id })));
  show(1, 2, 3, 4);
  open(list);
  list.cellAt(0)!.panel.hScrollBar.value = 50;
  show(1, 2, 3, 4);
  expect(scrolled()).toEqual([50, 0]);
  list.scrollTo(2);
  expect(scrolled()).toEqual([0, 0]);
  list.cellAt(2)!.panel.hScrollBar.value = 50;
  // Entries 3 and 4 swap, so both cells in sight get another key than they showed last and go back
  // to 0.
  show(1, 2, 4, 3);
  expect(scrolled()).toEqual([0, 0]);
});

test('a list without a size grows with its cells, and scrolls where it has come to its most room', () => {
  const sizes = [2, 9].map(count => {
    // Two cells take 200 and have nothing to scroll. Nine would take 900, are held to 350, and
    // leave 550 to scroll.
    const list = listOf(count, { width: undefined, height: undefined, maxWidth: 350, repeatY: 1 });
    return [list.width, list.height, list.scrollBar.max];
  });
  expect(sizes).toEqual([
    [200, 50, 0],
    [350, 50, 550],
  ]);
});

describe('a list that follows its entries', () => {
  const records = (...ids: number[]) => ids.map(id => ({ id }));
  /** Three rows fit into it. */
  function following(opening: Opening<Entry<Row>> = { select: () => 0 }) {
    const list = listOf(0, { height: 150 });
    list.follow(({ id }) => id, opening);
    list.array = records(1, 2, 3, 4, 5, 6);
    return list;
  }
  const state = (list: List<Row>) => [list.selectedItem?.id, ...ids(list)];

  // Before each case the rows with 3, 4 and 5 are in sight and 4 is selected. With two entries
  // before it, 4 moves from place 3 to 5 and the scroll from 100 to 200, so the same rows are
  // seen.
  test.each([
    ['the same entries', [1, 2, 3, 4, 5, 6], [4, 3, 4, 5]],
    ['others before them', [8, 9, 1, 2, 3, 4, 5, 6], [4, 3, 4, 5]],
    ['another order', [6, 5, 4, 3, 2, 1], [4, 5, 4, 3]],
    ['one with the same key before it', [4, 1, 2, 3, 4, 5], [4, 4, 1, 2]],
    ['the selected one gone', [1, 2, 3, 5, 6, 7], [1, 1, 2, 3]],
    ['all of them gone', [11, 12, 13, 14, 15], [11, 11, 12, 13]],
    ['nothing', [], [undefined]],
  ])('%s', (_, next, after) => {
    const list = following();
    list.scrollTo(2);
    click(list.cellAt(3)!);
    list.array = records(...next);
    expect(state(list)).toEqual(after);
  });

  test('entries with one key are told apart by their order, also when records were sorted where they stand', () => {
    const list = following();
    const twins = records(7, 7, 8);
    list.array = twins;
    list.selectedIndex = 1;
    // The list remembers the keys 7, 7, 8 and not this array's new order, so place 1 still means
    // the second 7. Once only one 7 is left, that one is taken.
    twins.reverse();
    list.array = records(5, 7, 7);
    expect(list.selectedIndex).toBe(2);
    list.array = records(5, 7);
    expect(list.selectedIndex).toBe(1);
  });

  test('it starts over at each opening and when it is told to, unless the player has begun to choose', () => {
    const places: number[] = [];
    // The log of places shows how often an opening asks for a selection, and where the last one
    // stood.
    const select = (all: readonly Entry<Row>[], place: number) => {
      places.push(place);
      return all.findIndex(row => row!.id % 5 === 0);
    };
    const list = following({ select });
    expect(state(list)).toEqual([5, 4, 5, 6]);
    list.array = records(10, 2, 3, 4, 5, 6);
    expect(state(list)).toEqual([5, 4, 5, 6]);

    list.startOver();
    list.array = records(10, 2, 3, 4, 5, 6);
    expect(state(list)).toEqual([10, 10, 2, 3]);
    list.startOver();
    // The press ends the pending opening, so the next records keep entry 3 selected and select is
    // not called.
    click(list.cellAt(2)!);
    list.array = records(5, 2, 3);
    expect(state(list)).toEqual([3, 5, 2, 3]);

    list.removeSelf();
    list.array = records(1, 2, 3, 4, 5);
    open(list);
    // No id here is a multiple of 5, so select gives -1, which is taken as the first entry.
    list.array = records(1, 2, 3, 4);
    expect([state(list), places]).toEqual([
      [1, 1, 2, 3],
      [-1, 4, -1, 4],
    ]);
  });

  test('one that selects nothing opens where it is told, and shows at its start what is new', () => {
    const list = following({ top: () => 2 });
    expect(state(list)).toEqual([undefined, 3, 4, 5]);
    // The rows in sight have each moved down one place, so the scroll goes from 100 to 150. At
    // scroll 0, further down, nothing is held and the new entry shows.
    list.array = records(0, 1, 2, 3, 4, 5);
    expect(ids(list)).toEqual([3, 4, 5]);
    list.scrollTo(0);
    list.array = records(9, 0, 1, 2, 3);
    expect(ids(list)).toEqual([9, 0, 1]);
  });

  test('one that selects nothing goes back to its start when it starts over, whatever the player has touched', () => {
    const list = following({});
    const seen = [];
    for (const first of [0, 2]) {
      list.scrollTo(first);
      click(list.cellAt(first)!);
      // Must come after the click, because a press would cancel it.
      list.startOver();
      const [touched, ...others] = list.array.slice();
      list.array = [...others, touched];
      seen.push(ids(list));
    }
    expect(seen).toEqual([
      [2, 3, 4],
      [3, 4, 5],
    ]);
  });

  describe('and holds its rows', () => {
    /** The second one is in reach of the finger. */
    function holding() {
      const list = listOf(0, { height: 150 });
      const bought: unknown[] = [];
      list.hold(({ id }) => id);
      list.pickHandler = ({ id }) => bought.push(id);
      list.array = records(1, 2, 3, 4, 5);
      return { list, bought };
    }

    // Known entries keep their old order and new ones stand where they were given: 1, 9, 3, 5, 4
    // becomes 1, 9, 3, 4, 5. A tap is refused only if a row in sight now has another entry.
    test.each([
      ['the same records anew', [1, 2, 3, 4, 5], [1, 2, 3], [2]],
      ['the one that is sold out at the end', [1, 3, 4, 5, 2], [1, 2, 3], [2]],
      ['another one below', [1, 2, 3, 4, 9], [1, 2, 3], [2]],
      ['another one in its place', [1, 9, 3, 5, 4], [1, 9, 3], []],
      ['the others alone', [1, 3, 4, 5], [1, 3, 4], []],
      ['none that it knows', [6, 7, 8], [6, 7, 8], []],
    ])('a tap in the moment when it gets %s', (_, next, seen, expected) => {
      const { list, bought } = holding();
      passTime(1000);
      list.array = records(...next);
      click(list.cellAt(1)!);
      expect([ids(list), bought]).toEqual([seen, expected]);
      passTime(400);
      click(list.cellAt(1)!);
      expect(bought.at(-1)).toBe(seen[1]);
    });

    test('what has scrolled with its row is no move, and the next opening brings the new order', () => {
      const { list, bought } = holding();
      list.scrollTo(2);
      // Entry 3 moves from place 2 to 1 and the scroll from 100 to 50, so nothing has moved under
      // the finger and the click counts.
      list.array = records(2, 3, 4, 5);
      click(list.cellAt(1)!);
      // This is the engine's function, not the list's method. The order seen afterwards is still
      // the held one; leaving the stage and entering again is what lets the new order in.
      startOver(list);
      list.array = records(5, 4, 3, 2);
      expect([ids(list), bought]).toEqual([[3, 4, 5], [3]]);
      list.removeSelf();
      open(list);
      list.array = records(5, 4, 3, 2);
      expect(ids(list)).toEqual([5, 4, 3]);
    });
  });

  test('it draws nothing once it has left, and what comes up again begins at its start', () => {
    const list = following();
    list.scrollTo(3);
    passTime();
    const drawn: number[] = [];
    list.renderHandler = (_, index) => void drawn.push(index);
    // Leaving clears the selection at once but puts off the scroll back to 0 until the list enters
    // again, so no row is drawn in between.
    list.removeSelf();
    passTime();
    expect(drawn).toEqual([]);
    open(list);
    expect(state(list)).toEqual([undefined, 1, 2, 3]);
    click(list.cellAt(1)!);
    // Although the list is at its start, the selected row in sight is held, so the new entry 7
    // lies above what is seen.
    list.array = records(7, 1, 2, 3, 4);
    expect(state(list)).toEqual([2, 1, 2, 3]);
  });
});
