import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import type { Point } from '#core/objects/MathUtil';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import { Grid } from '#data/map/Grid';
import type { MapVO } from '#data/map/MapVO';
import { CellOccupancy } from './CellOccupancy';
import { cellAt, nearest } from './cellWalks';
import { type Heuristic, manhattan } from './heuristics';
import { Search } from './Search';
import { ViewCenters } from './ViewCenters';

/** How far round a blocked goal another one is looked for. */
const GOAL_RINGS = 10;

function cellOrAlert(x: number, y: number, textId: number): Cell | undefined {
  const cell = cellAt({ x, y });
  if (!cell) DebugAlert.alert_message(`${catalogText(textId)}${x}，${y}${catalogText(3152)}`);
  return cell;
}

function isRatherDiagonal(from: Point, to: Point): boolean {
  const legs = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)];
  return Math.max(...legs) < 2 * Math.min(...legs);
}

/** Finds ways over the main map. */
export class PathFinder extends CellOccupancy {
  static getInstance(): PathFinder {
    return single(PathFinder);
  }

  static get instance(): PathFinder {
    return single(PathFinder);
  }

  heuristic: Heuristic = manhattan;

  #search?: Search;
  #viewCenters?: ViewCenters;
  /** By map id: the cells at which paths end. */
  readonly #buildings = new Map<number, ReadonlySet<Cell>>();

  /** Makes a map's grid the current one, with nobody on it. */
  preInitMaskData(map: MapVO): void {
    map.grid ??= new Grid(map.cols, map.rows, map.blockMask ?? []);
    map.grid.clearAllPlayer();
    Grid.instance = map.grid;
    this.#search = new Search(map.grid);
    this.#viewCenters = undefined;
  }

  /** The cells from the start to the goal, or to near it when it is blocked. Actors are not in the way. */
  findPath(startCol: number, startRow: number, goalCol: number, goalRow: number): Cell[] | undefined {
    const start = cellOrAlert(startCol, startRow, 3151);
    if (!start || !cellOrAlert(goalCol, goalRow, 3153)) return undefined;
    const goal = this.checkNode(startCol, startRow, goalCol, goalRow, GOAL_RINGS);
    if (!goal || goal === start) return undefined;
    const search = (from: Cell, to: Cell) => this.#search!.run(from, to, this.heuristic);
    const path = isRatherDiagonal(start, goal) ? search(start, goal)?.reverse() : search(goal, start);
    return path && this.#upToBuilding(path);
  }

  /** Searched from the goal. */
  reverseFindPath(startCol: number, startRow: number, goalCol: number, goalRow: number): Cell[] | undefined {
    return this.findPath(goalCol, goalRow, startCol, startRow)?.reverse();
  }

  /** The goal, or what is nearest to the start on the first ring round it that has walkable cells. */
  checkNode(startCol: number, startRow: number, goalCol: number, goalRow: number, rings: number): Cell | undefined {
    for (let radius = 0; radius <= rings; radius++) {
      const found = nearest(this.getOutLine({ x: goalCol, y: goalRow }, radius), { x: startCol, y: startRow });
      if (found) return found;
    }
    return undefined;
  }

  setBuildObstacle(mapId: number, points: readonly Point[]): void {
    this.#buildings.set(mapId, new Set(points.flatMap(point => cellAt(point) ?? [])));
  }

  /** Without an id, those of all maps. */
  clearBuildObstacle(mapId?: number): void {
    if (mapId === undefined) this.#buildings.clear();
    else this.#buildings.delete(mapId);
  }

  isBuildObstacle(cell: Cell): boolean {
    return !!this.#buildings.get(GameData.roleVO.mapId)?.has(cell);
  }

  initHangView(): void {
    this.#viewCenters = new ViewCenters();
  }

  getNextViewCenter(): Cell | undefined {
    if (!this.#viewCenters || this.#viewCenters.isEmpty) this.initHangView();
    return this.#viewCenters?.next();
  }

  #upToBuilding(path: Cell[]): Cell[] | undefined {
    const building = this.#buildings.size ? path.findIndex(cell => this.isBuildObstacle(cell)) : -1;
    if (building < 0) return path;
    return building > 1 ? path.slice(0, building) : undefined;
  }
}
