import { PointVO } from '#core/net/records/PointVO';
import { anyOf } from '#core/objects/anyOf';
import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import type { Cell } from '#data/map/Cell';
import type { CellGuest } from '#data/map/CellGuest';
import { Grid } from '#data/map/Grid';
import { SuperNode } from '#data/map/SuperNode';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SceneConst } from '#tables/SceneConst';
import {
  ahead,
  along,
  cellAt,
  guestsOn,
  isFree,
  isGround,
  isWalkable,
  nearest,
  rasterLine,
  ring,
  square,
} from './cellWalks';

/** How far at least an attacker moves when it changes its place. */
const ATTACK_MOVE = 4;

const pointsOf = (text: string): readonly Point[] =>
  text.split(' ').map(pair => {
    const [x = 0, y = 0] = pair.split(',').map(Number);
    return { x, y };
  });

const pooledPoint = ({ x, y }: Point, direction = 0) =>
  Object.assign(ObjectPool.getObject(PointVO), { x, y, direction });
const isLivingMonster = (guest: CellGuest) => guest.mType === LiveThingType.MONTYPE && (guest.liveVO?.hp ?? 0) > 0;
const obstructs = (cell: Cell, players: boolean) =>
  !cell.walkable || (players && cell.players.some(guest => guest.mType === LiveThingType.PLAYERTYPE));
/** Between two places on one of the eight directions. */
const stepsBetween = (a: Point, b: Point) => Math.abs(a.x - b.x || a.y - b.y);

/** Geometry on the cells of the main map. */
export class TileUtil {
  /** The places round a target from which it is attacked. */
  static readonly atkPos = pointsOf('-1,-2 0,-2 1,-2 2,-1 2,0 2,1 1,2 0,2 -1,2 -2,1 -2,0 -2,-1');
  /** Where the left side of a fight stands, by slot: pixels from the middle of the stage and from its top. */
  static readonly posList = pointsOf(
    '0,0 -140,895 -140,1060 -140,1140 -230,895 -230,1060 -230,1140 -299,895 -299,1060 -299,1140',
  );
  /** The slot of a hero by its kind of fighting. */
  static readonly petIndexToPos: Readonly<Record<number, number | undefined>> = { 0: 3, 1: 1, 2: 7 };
  /** The diagonals first. */
  static readonly rangDirs: readonly number[] = [5, 3, 7, 1, 4, 2, 6, 0];

  static get tilecols(): number {
    return Grid.instance.numCols;
  }

  static get tilerows(): number {
    return Grid.instance.numRows;
  }

  /** The middle of a cell. */
  static tileToPix(col: number, row: number): Point {
    return { x: col * SceneConst.GridW + SceneConst.GridHalfW, y: row * SceneConst.GridH + SceneConst.GridHalfH };
  }

  static tileToPixPoint({ x, y }: Point): Point {
    return TileUtil.tileToPix(x, y);
  }

  static tileToPixDistance(col1: number, row1: number, col2: number, row2: number): number {
    return TileUtil.sqrtDistance2((col1 - col2) * SceneConst.GridW, (row1 - row2) * SceneConst.GridH);
  }

  /** As the crow flies. */
  static tileSqrtDistance(col1: number, row1: number, col2: number, row2: number): number {
    return TileUtil.sqrtDistance2(col1 - col2, row1 - row2);
  }

  /** Without diagonal steps. */
  static tileAbsDistance(col1: number, row1: number, col2: number, row2: number): number {
    return Math.abs(col1 - col2) + Math.abs(row1 - row2);
  }

  /** In steps of all eight directions. */
  static tileDistance(col1: number, row1: number, col2: number, row2: number): number {
    return Math.max(Math.abs(col1 - col2), Math.abs(row1 - row2));
  }

  static tileAbsDistance2(dx: number, dy: number): number {
    return dx * dx + dy * dy;
  }

  static sqrtDistance2(dx: number, dy: number): number {
    return Math.sqrt(dx * dx + dy * dy);
  }

  static midValue(a: number, b: number): number {
    return (a + b) / 2;
  }

  static getIsoIndexMidVertexII(a: number, b: number): Point {
    return { x: (a - b) * SceneConst.GridW, y: ((a + b) / 2 + 1) * SceneConst.GridH };
  }

  static convertCellToPointVO(cell: Point): PointVO {
    return pooledPoint(cell);
  }

  /** 2 on the same cell, 1 within range, else 0. The range is a square unless it is `round`. */
  static checkInTargetRange(col1: number, row1: number, col2: number, row2: number, range = 2, round = false): number {
    const distance = (round ? TileUtil.tileSqrtDistance : TileUtil.tileDistance)(col1, row1, col2, row2);
    return distance === 0 ? 2 : Number(distance <= range);
  }

  /** The next cell if one can step there. With `dynamic`, actors are in the way too. */
  static moveOneStep(col: number, row: number, dir: number, dynamic = true): PointVO | undefined {
    const [next] = along({ x: col, y: row }, dir, 1, dynamic ? isFree : isGround);
    return next && pooledPoint(next, dir);
  }

  /** Where somebody lands who is thrown some cells far. */
  static getExtensionPoint2(col: number, row: number, dir: number, steps: number): Point {
    const start = { x: col, y: row };
    const { x, y } = along(start, dir, steps, cell => !!Grid.instance.maskData[cell.y]?.[cell.x]).at(-1) ?? start;
    return { x, y };
  }

  static getDirDistTile3(col: number, row: number, dir: number, dist = 1): Cell | undefined {
    return cellAt(ahead({ x: col, y: row }, dir, dist));
  }

  /** How far one gets. With `free`, actors are in the way too. */
  static getDirMaxTile(cell: Cell, dir: number, steps = 1, free = true): Cell {
    return along(cell, dir, steps, free ? isFree : isWalkable).at(-1) ?? cell;
  }

  /** The cell some steps ahead, or else the nearest to it that is as far away. */
  static getDirDistTile2(cell: Point, dir: number, dist = 1): Cell | undefined {
    const wanted = cellAt(ahead(cell, dir, dist));
    if (wanted?.canOver) return wanted;
    const others = ring(cell.x, cell.y, dist).filter(isWalkable);
    return wanted ? nearest(others, wanted) : others[0];
  }

  /** Lets the next cells along a direction follow each cell of a list but the first. */
  static getDirDistTileList(list: Cell[], dir: number, steps: number): Cell[] {
    for (let index = list.length - 1; index > 0; index--) {
      list.splice(index + 1, 0, ...along(list[index]!, dir, steps).filter(cell => !list.includes(cell)));
    }
    return list;
  }

  /** How many cells lie between two. */
  static getTargetTileDist(cell: Point, col: number, row: number): number {
    return Math.max(stepsBetween(cell, { x: col, y: row }) - 1, 0);
  }

  /** The pixels of the cell some steps towards a target, and never beyond it. */
  static getDirTilePixTo(cell: Point, dir: number, target: Point, steps = 1): Point {
    return TileUtil.tileToPixPoint(steps < stepsBetween(cell, target) ? ahead(cell, dir, steps) : target);
  }

  /** The same in cells, written into a move. */
  static convertDirNumberTile(
    move: { targetNode: Point; dir: number; tx: number; ty: number },
    cell: Point,
    steps = 1,
  ): void {
    const { targetNode, dir } = move;
    const { x, y } = Math.abs(steps) < stepsBetween(targetNode, cell) ? ahead(targetNode, dir, steps) : cell;
    Object.assign(move, { tx: x, ty: y });
  }

  /** The place behind somebody, a little aside where one would hide the other. */
  static getHolyProtectPos(col: number, row: number, dir: number): Point {
    return ahead({ x: col, y: row }, DirectUtil.Opposite(dir) + (dir % 4 ? 0 : 1));
  }

  /** The steps straight on from a cell, that one included. */
  static NextPointPath(col: number, row: number, dir: number, steps: number): SuperNode[] {
    const start = Grid.instance.getNode(col, row);
    return [start, ...along({ x: col, y: row }, dir, steps, isGround)].map(cell => new SuperNode(cell, dir));
  }

  /** Whether somebody on a path has left a place behind. */
  static isPassNextPoint(col: number, row: number, next: Point, path: readonly Point[]): boolean {
    const indexOf = (x: number, y: number) => path.findIndex(place => place.x === x && place.y === y);
    return indexOf(next.x, next.y) <= indexOf(col, row);
  }

  /** Fills a list anew with some walkable neighbours. */
  static getRangCell(col: number, row: number, out: Cell[], max: number): Cell[] {
    const cells = TileUtil.rangDirs.flatMap(dir => along({ x: col, y: row }, dir, 1, isWalkable));
    out.splice(0, out.length, ...cells.slice(0, max));
    return out;
  }

  /** Any place to attack a target from, if possible on another side. */
  static getRandomAtkPos(col: number, row: number, targetCol: number, targetRow: number): PointVO {
    const places = TileUtil.atkPos
      .flatMap(({ x, y }) => cellAt({ x: targetCol + x, y: targetRow + y }) ?? [])
      .filter(isWalkable);
    const far = places.filter(({ x, y }) => TileUtil.tileAbsDistance(x, y, col, row) >= ATTACK_MOVE);
    const place = anyOf(far) ?? anyOf(places);
    return new PointVO(place?.x ?? targetCol, place?.y ?? targetRow);
  }

  /** Takes the nearest place out of a list, of equally near ones the last. */
  static spliceNearestAttkPos<T extends Point>(col: number, row: number, places: T[]): T | undefined {
    const place = nearest([...places].reverse(), { x: col, y: row });
    if (place) places.splice(places.lastIndexOf(place), 1);
    return place;
  }

  static isObstruct(col: number, row: number, players = false): boolean {
    return obstructs(Grid.instance.getNode(col, row), players);
  }

  /** The walkable cell of a square that is nearest to a place; without one, the square's last cell. */
  static getNearestCellRang(
    col: number,
    row: number,
    centreCol: number,
    centreRow: number,
    radius: number,
  ): Cell | undefined {
    const cells = square(centreCol, centreRow, radius);
    return nearest(cells.filter(isWalkable), { x: col, y: row }) ?? cells.at(-1);
  }

  static hasMonster(col: number, row: number): boolean {
    return guestsOn(square(col, row, 1)).some(guest => guest.liveType > 0 && isLivingMonster(guest));
  }

  static getRangMonster(col: number, row: number, max: number): LiveThingVO[] {
    return TileUtil.getDistanceMonster(col, row, 1).slice(0, max);
  }

  /** The records of the living monsters in a square. */
  static getDistanceMonster(col: number, row: number, radius: number): LiveThingVO[] {
    const monsters = guestsOn(square(col, row, radius)).filter(isLivingMonster);
    return [...new Set(monsters.map(monster => monster.liveVO!))];
  }

  /** The cells of a line. */
  static getRasterPath2(col1: number, row1: number, col2: number, row2: number): Cell[] {
    return rasterLine(col1, row1, col2, row2);
  }

  /** A line as steps to walk. */
  static getRasterPath4(col1: number, row1: number, col2: number, row2: number): SuperNode[] {
    const dir = DirectUtil.Diff2RunDir(col2 - col1, row2 - row1);
    return rasterLine(col1, row1, col2, row2).map(cell => new SuperNode(cell, dir));
  }

  /** The same, unless something of the map is in the way. */
  static getRasterPath(col1: number, row1: number, col2: number, row2: number): SuperNode[] | undefined {
    const steps = TileUtil.getRasterPath4(col1, row1, col2, row2);
    return steps.every(step => isGround(step.node)) ? steps : undefined;
  }

  /** A line up to the first wall. */
  static getRasterPath3(col1: number, row1: number, col2: number, row2: number): Cell[] {
    const cells = rasterLine(col1, row1, col2, row2);
    const wall = cells.findIndex((cell, index) => index > 0 && !isGround(cell));
    return wall < 0 ? cells : cells.slice(0, wall);
  }

  /** A line up to the last cell on which one can stand. */
  static getRasterPath5(col1: number, row1: number, col2: number, row2: number, players = false): Cell[] {
    const cells = rasterLine(col1, row1, col2, row2);
    while (cells.length && obstructs(cells.at(-1)!, players)) cells.pop();
    return cells;
  }

  static lineThroughTile2(col1: number, row1: number, col2: number, row2: number): boolean {
    return rasterLine(col1, row1, col2, row2).every(isWalkable);
  }
}
