// Measures the search for ways against the A* of the package "pathfinding", on the same grids and pairs.
import '#engine/headless/navigator';
import { createRequire } from 'node:module';
import { MapVO } from '#data/map/MapVO';
import { startGameData } from '#data/startGameData';
import { dice } from '#local/art/brushes';
import { PathFinder } from '#world/paths/PathFinder';
import type { BenchRow } from './BenchRow';

type Pair = [startCol: number, startRow: number, goalCol: number, goalRow: number];

interface Yardstick {
  Grid: new (blocked: number[][]) => { nodes: object[][] };
  AStarFinder: new (options: object) => { findPath(...way: [...Pair, grid: object]): unknown };
  DiagonalMovement: { Always: number };
  Heuristic: { manhattan: unknown };
}

const SIZE = 200;
const PAIRS = 200;
const ROUNDS = 7;
/**
 * The package keeps the state of a search in the nodes of its grid, so a second search on the same
 * grid needs them as they were before the first.
 */
const UNSEARCHED = { g: 0, f: 0, h: undefined, opened: false, closed: false, parent: undefined };

const yardstick = createRequire(import.meta.url)('pathfinding') as Yardstick;
const roll = dice(1);
const anyPlace = () => Math.floor(roll() * SIZE);
const times = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, index) => make(index));

/**
 * A row of blocked cells (0) with free ones (1) at two random columns. Both may fall on the same
 * column, which leaves a single gap.
 */
function wall(): number[] {
  const gaps = [anyPlace(), anyPlace()];
  return times(SIZE, col => Number(gaps.includes(col)));
}

function timeOf(task: () => unknown): number {
  const start = performance.now();
  task();
  return performance.now() - start;
}

/**
 * Times both searches over the same pairs. In `blockMask` a 1 is a free cell and a 0 a blocked
 * one.
 */
function compare(name: string, blockMask: number[][]): BenchRow {
  // Rolls again until it hits a free cell, so a mask without any would never let it return. Start
  // and goal are drawn apart and may coincide.
  const freePlace = (): [number, number] => {
    const [col, row] = [anyPlace(), anyPlace()];
    return blockMask[row]![col] ? [col, row] : freePlace();
  };
  const pairs = times(PAIRS, (): Pair => [...freePlace(), ...freePlace()]);
  const finder = PathFinder.getInstance();
  finder.preInitMaskData(Object.assign(new MapVO(1, ''), { cols: SIZE, rows: SIZE, blockMask }));
  // The package reads the numbers the other way round, with 1 as blocked, so each value is
  // flipped.
  const grid = new yardstick.Grid(blockMask.map(row => row.map(value => 1 - value)));
  const nodes = grid.nodes.flat();
  const { DiagonalMovement, Heuristic, AStarFinder } = yardstick;
  const other = new AStarFinder({ diagonalMovement: DiagonalMovement.Always, heuristic: Heuristic.manhattan });
  const rounds = times(ROUNDS, () => {
    const spent = { own: 0, other: 0 };
    for (const pair of pairs) spent.own += timeOf(() => finder.findPath(...pair));
    for (const pair of pairs) {
      // Resetting all 40,000 nodes stays outside `timeOf`, so that it does not count against the
      // package.
      for (const node of nodes) Object.assign(node, UNSEARCHED);
      spent.other += timeOf(() => other.findPath(...pair, grid));
    }
    return spent;
  });
  // Each side's quickest round counts, as other work on the machine can only add time. 40 ms
  // against 100 ms gives the row a value of 0.4.
  const best = (whose: 'own' | 'other') => Math.min(...rounds.map(round => round[whose]));
  return { name: `paths: ${name}`, value: best('own') / best('other'), limit: 0.8, unit: 'times pathfinding' };
}

export async function run(): Promise<BenchRow[]> {
  startGameData();
  const rocks = times(SIZE, () => times(SIZE, () => Number(roll() >= 0.25)));
  // Rows 5, 15 and so on up to 195 are walls, so a way from row 0 to row 199 has to find a gap in
  // each of twenty.
  const walls = times(SIZE, row => (row % 10 === 5 ? wall() : times(SIZE, () => 1)));
  return [compare('among scattered rocks', rocks), compare('through walls with two gaps', walls)];
}
