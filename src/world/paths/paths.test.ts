/*
 * Checks the path search, the smoothing of ways and the questions about cells on small maps drawn
 * as text. Each test starts the core and the game data anew and then lays out a map, which has to
 * happen before cells are fetched or actors put down, since both refer to the current grid.
 * Results are turned into strings such as "0,0 1,1", so that a whole way is compared at once, its
 * order included. For the search, a slow scan written here serves as the measure.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { startCore } from '#core/headless';
import type { Point } from '#core/objects/MathUtil';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import type { CellGuest } from '#data/map/CellGuest';
import { Grid } from '#data/map/Grid';
import { MapMode } from '#data/map/MapMode';
import { MapVO } from '#data/map/MapVO';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { startGameData } from '#data/startGameData';
import { dice } from '#local/art/brushes';
import { square } from './cellWalks';
import { diagonal, euclidian } from './heuristics';
import { PathFinder } from './PathFinder';
import { PathUtil } from './PathUtil';
import { TileUtil } from './TileUtil';

let finder: PathFinder;

beforeEach(() => {
  startCore();
  startGameData();
  finder = PathFinder.getInstance();
});

/** Rows of "." for ground and "#" for rock. */
function enter(...rows: string[]): void {
  // Ground becomes 1 and rock 0, indexed by row and then column. The first row alone sets the
  // width, so all rows must be equally long.
  const blockMask = rows.map(row => [...row].map(sign => Number(sign === '.')));
  finder.preInitMaskData(Object.assign(new MapVO(1, ''), { cols: rows[0]!.length, rows: rows.length, blockMask }));
}

const field = (cols: number, rows: number) => Array<string>(rows).fill('.'.repeat(cols));
const at = (col: number, row: number) => Grid.instance.getNode(col, row);
/**
 * One place and a list of them read alike; undefined stays undefined, so a missing way differs
 * from an empty one, which gives "".
 */
const told = (places: Point | readonly Point[] | undefined) =>
  places &&
  [places]
    .flat()
    .map(({ x, y }) => `${x},${y}`)
    .join(' ');

/**
 * The first letter of the key becomes the type, so "m1" is a monster and "p1" is not. The record
 * holds just `hp` and `name`; code that reads more of it needs a fuller one.
 */
function stand(mParam: string, tilex: number, tiley: number, hp = 1): CellGuest {
  const guest = { mParam, mType: mParam[0], tilex, tiley, liveType: 1, liveVO: { hp, name: mParam } as LiveThingVO };
  finder.addPlayer(tilex, tiley, guest);
  return guest;
}

/** The same search without a heap: it scans all open cells at every step. */
function plainSearch(start: Cell, end: Cell): Cell[] | undefined {
  // The start is its own predecessor, which ends the walk back. Its f of 0 is never undercut, so
  // that entry stays.
  const known = new Map([[start, { g: 0, f: 0, from: start }]]);
  const open: Cell[] = [];
  for (let current: Cell | undefined = start; current !== end; current = open.shift()) {
    if (!current) return undefined;
    for (const next of square(current.x, current.y, 1).filter(cell => cell.walkable && cell !== current)) {
      const g = known.get(current)!.g + (next.x === current.x || next.y === current.y ? 1 : Math.SQRT2);
      const f = g + TileUtil.tileAbsDistance(next.x, next.y, end.x, end.y);
      // This must precede the entry in `known`, or no cell would ever be opened. A cell reached
      // again more cheaply gets new values but is not opened a second time.
      if (!known.has(next)) open.push(next);
      if (f < (known.get(next)?.f ?? Number.POSITIVE_INFINITY)) known.set(next, { g, f, from: current });
    }
    // Equal estimates are settled by the cells' names as numbers; another tie-break could give a
    // different way of the same cost.
    open.sort((a, b) => known.get(a)!.f - known.get(b)!.f || Number(a.name) - Number(b.name));
  }
  const way = [end];
  while (way[0] !== start) way.unshift(known.get(way[0]!)!.from);
  return way;
}

describe('the search', () => {
  test('finds the ways that a plain scan finds, from the goal unless they are rather diagonal', () => {
    const roll = dice(4);
    enter(...field(24, 20).map(row => row.replace(/./g, () => (roll() < 0.45 ? '#' : '.'))));
    const ground = square(12, 10, 12).filter(cell => cell.walkable);
    for (const [index, start] of ground.entries()) {
      // The offset runs from 1 to one less than the number of cells, so the goal is never the
      // start itself.
      const goal = ground[(index + 1 + Math.floor(roll() * (ground.length - 1))) % ground.length]!;
      const [dx, dy] = [Math.abs(goal.x - start.x), Math.abs(goal.y - start.y)];
      // With 10 across and 8 down, 2 < 8 and the scan runs from the start; with 10 and 3, 7 is not
      // below 3, so it runs from the goal and is turned round.
      const way = Math.abs(dx - dy) < Math.min(dx, dy) ? plainSearch(start, goal) : plainSearch(goal, start)?.reverse();
      expect(told(finder.findPath(start.x, start.y, goal.x, goal.y))).toBe(told(way));
    }
  });

  test.each([euclidian, diagonal])('finds a shorter way with a careful estimate (%$)', heuristic => {
    const roll = dice(7);
    enter(...field(24, 20).map(row => row.replace(/./g, () => (roll() < 0.3 ? '#' : '.'))));
    const [start, ...goals] = square(12, 10, 12).filter(cell => cell.walkable);
    const lengthTo = ({ x, y }: Cell) => {
      const way = finder.findPath(start!.x, start!.y, x, y) ?? [];
      // `slice(1)` shifts the index, so `way[i]` is the cell before `cell`. An unreachable goal
      // counts as length 0 under either estimate.
      return way.slice(1).reduce((sum, cell, i) => sum + Math.hypot(cell.x - way[i]!.x, cell.y - way[i]!.y), 0);
    };
    // Has to be measured before the heuristic is replaced, as the finder keeps it from then on.
    const hasty = goals.map(lengthTo);
    finder.heuristic = heuristic;
    const savings = goals.map((goal, i) => hasty[i]! - lengthTo(goal));
    // The smallest saving is about 0: no way gets longer, and some stay as they were.
    expect(Math.min(...savings)).toBeCloseTo(0);
    expect(Math.max(...savings)).toBeGreaterThan(0.5);
  });

  // The four numbers are column and row of the start, then of the goal. In the last case the
  // nearest ground to column 12 is column 1, eleven rings away and thus one too many.
  test.each<[string, string[], [number, number, number, number], string | undefined]>([
    ['slips between two rocks', ['.#', '#.'], [0, 0, 1, 1], '0,0 1,1'],
    ['ends before a blocked goal', ['...##'], [0, 0, 4, 0], '0,0 1,0 2,0'],
    ['does not lead to where it starts', ['.#'], [0, 0, 1, 0], undefined],
    ['does not cross a wall', ['.#.', '.#.'], [0, 0, 2, 0], undefined],
    ['gives up ten rings from the goal', [`..${'#'.repeat(11)}`], [0, 0, 12, 0], undefined],
  ])('a way %s', (_name, rows, ends, way) => {
    enter(...rows);
    expect(told(finder.findPath(...ends))).toBe(way);
  });

  test('places outside are refused aloud, also before there is a map', () => {
    const alert = vi.spyOn(DebugAlert, 'alert_message');
    expect(finder.findPath(0, 0, 1, 0)).toBeUndefined();
    enter('..');
    expect(finder.findPath(0, 0, 2, 0)).toBeUndefined();
    expect(alert).toHaveBeenCalledTimes(2);
    expect(at(-1, 0).walkable).toBe(false);
  });

  test('actors are not in the way; obstacles are while somebody is on them, and buildings cut the way', () => {
    enter('.....');
    const guest = stand('m1', 2, 0);
    expect(finder.findPath(0, 0, 4, 0)).toHaveLength(5);
    // The obstacle is cleared while the monster still stands there, so it keeps blocking; once the
    // monster has left, a second clearing opens the cell.
    finder.setDynamicObstacle(2, 0);
    finder.clearDynamicObstacle(2, 0);
    expect(finder.findPath(0, 0, 4, 0)).toBeUndefined();
    finder.removePlayer(2, 0, guest);
    finder.clearDynamicObstacle(2, 0);
    finder.setBuildObstacle(GameData.roleVO.mapId, [{ x: 3, y: 0 }]);
    expect(told(finder.findPath(0, 0, 4, 0))).toBe('0,0 1,0 2,0');
    expect(finder.findPath(2, 0, 4, 0)).toBeUndefined();
  });

  test('the hunt sweeps a map there and back, and the next map anew', () => {
    const sweep = (count: number) => told(Array.from({ length: count }, () => finder.getNextViewCenter()!));
    enter(...field(20, 12));
    expect(finder.getNextViewCenter()).toBeUndefined();
    (GameData.mapMode = new MapMode({ view: '3,3' })).init();
    GameData.roleVO.setPos(8, 2);
    // The centres lie at columns 3, 9, 15 and 19 (21 cut to the last column) and rows 3 and 9. The
    // role at 8,2 is nearest to 9,3, so the sweep goes on with 15,3 and turns back at 3,9.
    expect(sweep(7)).toBe('15,3 19,3 19,9 15,9 9,9 3,9 9,9');
    enter(...field(3, 3));
    // A 3 by 3 map has a single centre, 3 cut to 2, which is returned again and again.
    expect(sweep(2)).toBe('2,2 2,2');
  });
});

describe('smoothing', () => {
  // Looks the cells up in the current grid, so `enter` has to come first.
  const corners = (text: string) => text.split(' ').map(pair => at(...(pair.split(',').map(Number) as [0, 0])));

  test('corners are cut as far as one sees, and never past one that is hidden', () => {
    enter('.....', '.#...', '.....');
    expect(PathUtil.optimizePath2(corners('2,0 4,0 4,2'))?.map(told)).toEqual(['2,0 3,1 4,2']);
    // The straight lines from 0,0 to 2,2 and from 2,0 to 0,2 both cross the rock at 1,1, so these
    // corners stay.
    expect(PathUtil.optimizePath2(corners('0,0 2,0 2,2 0,2'))?.map(told)).toEqual([
      '0,0 1,0 2,0',
      '2,1 2,2',
      '1,2 0,2',
    ]);
  });

  test('who starts in a rock still gets out', () => {
    enter('##...');
    expect(PathUtil.optimizePath2(corners('1,0 3,0'))?.map(told)).toEqual(['1,0 2,0 3,0']);
    expect(told(PathUtil.handlerErrorToNear(0, 0, 4, 0))).toBe('2,0');
    expect(PathUtil.handlerErrorToNear(2, 0, 4, 0)).toBeUndefined();
  });

  test('runs end with the cell at which the way turns', () => {
    enter(...field(4, 3));
    const way = corners('0,0 1,0 2,0 3,0 3,1 3,2');
    const cut = ([turns, runs]: ReturnType<typeof PathUtil.sortPath2>) => [told(turns), ...runs.map(told)];
    expect(cut(PathUtil.sortPath2(way))).toEqual(['0,0 3,0 3,2', '0,0 1,0 2,0 3,0', '3,1 3,2']);
    // Unlike `sortPath2`, this one puts the turning cell 3,0 into a run of its own.
    expect(cut(PathUtil.sortPath1(way))).toEqual(['0,0 2,0 3,0 3,2', '0,0 1,0 2,0', '3,0', '3,1 3,2']);
  });
});

describe('questions about cells', () => {
  beforeEach(() => {
    enter('.......', '.......', '..#....', '.......', '.......', '.......', '.......');
    stand('m1', 4, 3);
    stand('m2', 6, 6);
    stand('p1', 3, 4);
  });

  // The questions are functions because the table is built before any map exists. Going from 3,3
  // in direction 2 fails because of the monster on 4,3, unless actors are ignored. `getRangCell`
  // skips the rock at 2,2 but accepts 3,4, where a player stands.
  test.each<[() => Point | Point[] | undefined, string | undefined]>([
    [() => TileUtil.getRasterPath2(0, 0, 4, 2), '0,0 1,1 2,1 3,2 4,2'],
    [() => TileUtil.getRasterPath2(4, 2, 0, 0), '4,2 3,2 2,1 1,1 0,0'],
    [() => TileUtil.getRasterPath2(0, 4, 2, 0), '0,4 1,3 1,2 2,1 2,0'],
    [() => TileUtil.getRasterPath(0, 2, 4, 2), undefined],
    [() => TileUtil.getRasterPath3(0, 2, 4, 2), '0,2 1,2'],
    [() => TileUtil.getRasterPath5(3, 2, 3, 4, true), '3,2 3,3'],
    [() => TileUtil.moveOneStep(0, 0, 6), undefined],
    [() => TileUtil.moveOneStep(3, 3, 2), undefined],
    [() => TileUtil.moveOneStep(3, 3, 2, false), '4,3'],
    [() => TileUtil.getExtensionPoint2(0, 0, 2, 5), '5,0'],
    [() => TileUtil.getExtensionPoint2(0, 0, 3, 5), '1,1'],
    [() => TileUtil.getDirMaxTile(at(6, 3), 2, -4), '5,3'],
    [() => TileUtil.getDirDistTile2(at(2, 4), 0, 2), '1,2'],
    [() => TileUtil.getRangCell(3, 3, [], 4), '2,4 4,4 4,2 3,4'],
    [() => TileUtil.getHolyProtectPos(3, 3, 0), '2,4'],
    [() => TileUtil.tileToPix(2, 3), '160,224'],
    [() => finder.getOutLine(at(1, 1)), '0,0 1,0 2,0 0,2 1,2 0,1 2,1'],
    [() => finder.checkNode(4, 0, 2, 2, 10), '3,1'],
    [() => finder.getCanOverOutCircle(at(3, 3)), '2,3 3,2'],
    [() => finder.getCanOverNode2(at(0, 0), 2, 3, at(3, 0), 0), '3,0'],
    [() => finder.getTeamNearstNode(3, 3, 0), undefined],
    [() => finder.getPetPathArray(3, 4, 3, 0, [], 2, [2]), '0,3'],
  ])('%s', (ask, answer) => {
    expect(told(ask())).toBe(answer);
  });

  test('the living take a cell once, and leave it also by their key', () => {
    const guest = stand('m3', 0, 0);
    finder.addPlayer(0, 0, guest);
    // With 0 hp this one is not entered, so the cell still lists one guest.
    stand('m4', 0, 0, 0);
    expect(finder.getPlayers(0, 0)).toEqual([guest]);
    // The first call names the wrong cell and still succeeds; the second, with a copy of the
    // guest, comes after it and returns false.
    expect([finder.removePlayer(0, 1, guest), finder.removePlayer(0, 0, { ...guest })]).toEqual([true, false]);
    expect(finder.getNodeWalkable(0, 0)).toBe(true);
  });

  test('monsters are found round a cell', () => {
    expect(TileUtil.getDistanceMonster(4, 4, 2).map(({ name }) => name)).toEqual(['m1', 'm2']);
    // The cell itself does not count: the monster on 4,3 is missed from there but found from 3,3.
    expect([finder.hasMonsterOutLine(4, 3), finder.hasMonsterOutLine(3, 3)]).toEqual([false, true]);
    // Nearness is measured from 6,5, one step from m2; from 0,0 it would be m1.
    expect(finder.getNearestMonsterInArae(0, 0, 6, 5)?.mParam).toBe('m2');
  });
});
