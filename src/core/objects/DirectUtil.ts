import { PointVO } from '#core/net/records/PointVO';
import { MathUtil, type Point } from './MathUtil';

/** Where each direction ends on the way round from -180 degrees: left, up-left, up, and on clockwise. */
type Sectors = readonly number[];

const EVEN: Sectors = [-157.5, -112.5, -67.5, -22.5, 22.5, 67.5, 112.5, 157.5];
const RUNNING: Sectors = [-157.5, -105, -75, -22.5, 22.5, 75, 105, 157.5];
const DRAWN: Sectors = [-166.7, -103.3, -76.6, -13.3, 13.3, 76.6, 103.3, 166.7];
const ANGLES = [-90, -45, 0, 45, 90, 135, 180, -135];
const DRAWN_ANGLES = [-90, -30, 0, 30, 90, 150, 180, -150];
const NO_ANGLE = -16777215;
const NO_DIRECTION = -1;
const DRAWN_AS_ONE_OF_THREE = [1, 1, 2, 3, 3, 3, 2, 1];
/** How far followers stand round their leader, in eighths of a turn, by the kind of their formation. */
const STANDS: Readonly<Record<number, readonly number[]>> = { 1: [4], 2: [6, 2], 3: [6, 4, 2] };

const turned = (dir: number, eighths: number) => (dir + eighths + 8) % 8;
const withinTurn = (angle: number) => ((angle % 360) + 360) % 360;

/** Down, for what is no angle. */
function sectorOf(angle: number, sectors: Sectors): number {
  if (Number.isNaN(angle) || !sectors.length) return DirectUtil.DIR_DOWN;
  const sector = sectors.findIndex(end => angle < end);
  return turned(DirectUtil.DIR_LEFT, Math.max(sector, 0));
}

const directionOf = (dx: number, dy: number, sectors: Sectors, standing: number) =>
  dx === 0 && dy === 0 ? standing : sectorOf(MathUtil.getAngleII(dy, dx), sectors);

/** The eight directions of the grid, clockwise from 0 for up. Angles are degrees from the right, y points down. */
export class DirectUtil {
  static readonly DIR_UP = 0;
  static readonly DIR_UPRIGHT = 1;
  static readonly DIR_RIGHT = 2;
  static readonly DIR_DOWNRIGHT = 3;
  static readonly DIR_DOWN = 4;
  static readonly DIR_DOWNLEFT = 5;
  static readonly DIR_LEFT = 6;
  static readonly DIR_UPLEFT = 7;
  static readonly DIR_NUMBER = 8;
  static readonly DIR_WALK_X: readonly number[] = [0, 1, 1, 1, 0, -1, -1, -1];
  static readonly DIR_WALK_Y: readonly number[] = [-1, -1, 0, 1, 1, 1, 0, -1];
  static readonly DIR_STR: readonly string[] = ['u', 'ur', 'r', 'dr', 'd', 'dl', 'l', 'ul'];
  static readonly PI1_2 = Math.PI / 2;

  /** The limits of the sectors that art is drawn for, and the angle at which each is drawn. The effects' file sets both. */
  static angle: readonly number[] = DRAWN;
  static resDir2Angle: readonly number[] = DRAWN_ANGLES;
  /** The size in cells of the map that was loaded last. */
  static tilecols = 0;
  static tilerows = 0;
  static randomRad = 0;

  static Pos2Angle(dx: number, dy: number): number {
    return dx === 0 && dy === 0 ? NO_ANGLE : MathUtil.getAngleII(dy, dx);
  }

  static Pos2Rad(dx: number, dy: number): number {
    return dx === 0 && dy === 0 ? -1 : Math.atan2(dy, dx);
  }

  static getAngle(from: Point, to: Point): number {
    return MathUtil.getAngleII(to.y - from.y, to.x - from.x);
  }

  /** In sectors of 45 degrees. No difference faces down. */
  static Diff2Dir(dx: number, dy: number): number {
    return directionOf(dx, dy, EVEN, DirectUtil.DIR_DOWN);
  }

  /** The same, but no difference is -1, as in the next two. */
  static Diff2Dir2(dx: number, dy: number): number {
    return directionOf(dx, dy, EVEN, NO_DIRECTION);
  }

  /** Runners face straight up or down only on a steep way. */
  static Diff2RunDir(dx: number, dy: number): number {
    return directionOf(dx, dy, RUNNING, NO_DIRECTION);
  }

  static Diff2ResDir(dx: number, dy: number): number {
    return directionOf(dx, dy, DirectUtil.angle, NO_DIRECTION);
  }

  static getDirection(from: Point, to: Point): number {
    return DirectUtil.angle2Dir(DirectUtil.getAngle(from, to));
  }

  static angle2Dir(angle: number): number {
    return sectorOf(angle, EVEN);
  }

  /** In the sectors of runners. */
  static angle2Dir2(angle: number): number {
    return sectorOf(angle, RUNNING);
  }

  /** For multiples of 45 degrees. */
  static angleToDir(angle: number): number {
    return (angle / 45 + 10) % 8;
  }

  static dir2Angle(dir: number): number {
    return ANGLES[dir] ?? 0;
  }

  static dir2Rad(dir: number): number {
    return MathUtil.getRadian(DirectUtil.dir2Angle(dir));
  }

  /** To a multiple of 45 degrees. */
  static roundAngle(angle: number): number {
    return Number.isNaN(angle) ? 0 : DirectUtil.dir2Angle(DirectUtil.angle2Dir(angle));
  }

  /** The same angle from -180 to 180. */
  static rotaionIn180(angle: number): number {
    const rest = angle % 360;
    return Math.abs(rest) > 180 ? rest - 360 * Math.sign(rest) : rest;
  }

  static rotaionDiff(a: number, b: number): number {
    return withinTurn(a) - withinTurn(b);
  }

  /** At least a quarter of a turn from the one before. */
  static getRandomRad(): number {
    DirectUtil.randomRad = (DirectUtil.randomRad + DirectUtil.PI1_2 + Math.random() * Math.PI) % (2 * Math.PI);
    return DirectUtil.randomRad;
  }

  static NextX(x: number, dir: number): number {
    return x + (DirectUtil.DIR_WALK_X[dir] ?? 0);
  }

  static NextY(y: number, dir: number): number {
    return y + (DirectUtil.DIR_WALK_Y[dir] ?? 0);
  }

  static Opposite(dir: number): number {
    return turned(dir, 4);
  }

  static Neighbor(dir: number, out: number[] = []): number[] {
    out.push(turned(dir, -1), turned(dir, 1));
    return out;
  }

  /** The directions in which an actor tries to get on: ahead first, then further and further aside. */
  static SideDirs2(dir: number, out: number[] = []): number[] {
    out.push(...[0, 1, -1, 2, -2].map(eighths => turned(dir, eighths)));
    return out;
  }

  /** Where followers stand round somebody who faces a direction. */
  static standTypeAngle(dir: number, out: number[], type: number, taken: readonly number[] = []): number[] {
    out.push(...(STANDS[type] ?? []).map(eighths => turned(dir, eighths)).filter(side => !taken.includes(side)));
    return out;
  }

  /** The directions that a turn passes on the short way round, with its end and without its start. */
  static dirToDirOverDirs(from: number, to: number, out: number[] = []): number[] {
    let eighths = to - from;
    if (Math.abs(eighths) > 4) eighths -= 8 * Math.sign(eighths);
    for (let step = 1; step <= Math.abs(eighths); step++) out.push(turned(from, step * Math.sign(eighths)));
    return out;
  }

  /** Where a flight of some cells ends, if the edge of the map does not end it sooner. */
  static FlyNodeData(x: number, y: number, dir: number, cells: number): Point {
    let end = { x, y };
    for (let flown = 0; flown < cells; flown++) {
      const next = { x: DirectUtil.NextX(end.x, dir), y: DirectUtil.NextY(end.y, dir) };
      if (next.x < 0 || next.y < 0 || next.x >= DirectUtil.tilecols || next.y >= DirectUtil.tilerows) break;
      end = next;
    }
    return end;
  }

  static NextPointVO3(x: number, y: number, dir: number): PointVO {
    return new PointVO(x, y, dir);
  }

  /** The drawing that stands for a direction when the left side is a mirror of the right. */
  static Symmetry5(dir: number): number {
    return dir > 4 && dir < 8 ? 8 - dir : dir;
  }

  /** The same where up and down are not drawn either. */
  static Symmetry3(dir: number): number {
    return dir < 0 ? 0 : (DRAWN_AS_ONE_OF_THREE[dir] ?? dir);
  }

  /** Back to the start values, for tests. */
  static reset(): void {
    Object.assign(DirectUtil, { angle: DRAWN, resDir2Angle: DRAWN_ANGLES, tilecols: 0, tilerows: 0, randomRad: 0 });
  }
}
