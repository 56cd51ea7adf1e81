import { type DisplayNode, List, Panel } from '#engine';

export interface Point {
  x: number;
  y: number;
}

const HIGHEST_ATTACK_SPEED = 2000;

/** Where each of the eight directions begins on the way round from -180 degrees, with y pointing down. */
const DIRECTIONS = [
  { from: 170, code: 6 },
  { from: 105, code: 5 },
  { from: 75, code: 4 },
  { from: 15, code: 3 },
  { from: -15, code: 2 },
  { from: -75, code: 1 },
  { from: -105, code: 0 },
  { from: -170, code: 7 },
  { from: -180, code: 6 },
] as const;

const ANGLES: Readonly<Record<number, number>> = { 2: 0, 3: 45, 4: 90, 5: 135, 6: 180, 7: -45, 8: -90, 9: -135 };

/** Geometry on the screen: angles in degrees, y pointing down. */
export class MathUtil {
  /** What `getPointOnEllipse` returns; copy it before the next call. */
  static readonly ellipsePoint: Point = { x: 0, y: 0 };

  /** The cooldown that all skills share, at an attack speed. */
  static onSpeedCalCd(maxGcd: number, cdMin: number, atkSpeed: number): number {
    return maxGcd - (cdMin * atkSpeed) / HIGHEST_ATTACK_SPEED;
  }

  static getRadian(degrees: number): number {
    return (degrees * Math.PI) / 180;
  }

  static getAngle(radians: number): number {
    return (radians * 180) / Math.PI;
  }

  /** In radians, from the second point to the first. */
  static getRadianII(p: Point, q: Point): number {
    return MathUtil.getRadian3(p.x, p.y, q.x, q.y);
  }

  static getRadian3(x1: number, y1: number, x2: number, y2: number): number {
    return Math.atan2(y1 - y2, x1 - x2);
  }

  static getAngleII(y: number, x: number): number {
    return MathUtil.getAngle(Math.atan2(y, x));
  }

  static random(a: number, b: number): number {
    return a + Math.random() * (b - a);
  }

  static getDistance(p: Point, q: Point): number {
    return MathUtil.getDistanceII(p.x, p.y, q.x, q.y);
  }

  static getDistanceII(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x1 - x2, y1 - y2);
  }

  static inCircle(center: Point, p: Point, radius: number): boolean {
    return MathUtil.getDistance(center, p) <= radius;
  }

  /** One of eight directions: 0 is up, then clockwise to 7. Not the codes that `getDirAngle` takes. */
  static getDiretion(dx: number, dy: number): number {
    const angle = MathUtil.getAngleII(dy, dx);
    return DIRECTIONS.find(({ from }) => angle >= from)!.code;
  }

  /** The angle of a direction code from 2 (right) to 9; any other code is returned as it is. */
  static getDirAngle(code: number): number {
    return ANGLES[code] ?? code;
  }

  /** The point at a distance from a, in the direction of b. */
  static getExtensionPoint(a: Point, b: Point, length: number): Point {
    const radians = MathUtil.getRadianII(b, a);
    return { x: a.x + length * Math.cos(radians), y: a.y + length * Math.sin(radians) };
  }

  /** Of the edges, the upper and left ones count as inside. */
  static inPolygon(p: Point, points: readonly Point[]): boolean {
    let inside = false;
    for (const [index, a] of points.entries()) {
      const b = points[(index + 1) % points.length]!;
      if (p.y < a.y === p.y < b.y) continue;
      const crossing = a.x + ((p.y - a.y) * (b.x - a.x)) / (b.y - a.y);
      if (crossing > p.x) inside = !inside;
    }
    return inside;
  }

  /** The corners of a band round the segment from a to b. A steep band is widened along x, a flat one along y. */
  static getRectRange(angle: number, a: Point, b: Point, half: number): Point[] {
    const steep = Math.abs(angle) >= 45 && Math.abs(angle) <= 135;
    const x = steep ? half : 0;
    const y = steep ? 0 : half;
    return [
      { x: a.x - x, y: a.y - y },
      { x: a.x + x, y: a.y + y },
      { x: b.x + x, y: b.y + y },
      { x: b.x - x, y: b.y - y },
    ];
  }

  /** Where a ray from the middle at an angle meets an ellipse with half axes a and b, which may be turned. */
  static getPointOnEllipse(cx: number, cy: number, a: number, b: number, angle: number, rotation = 0): Point {
    const n = Math.atan2(a * Math.sin(angle), b * Math.cos(angle));
    const along = a * Math.cos(n);
    const across = b * Math.sin(n);
    MathUtil.ellipsePoint.x = along * Math.cos(rotation) - across * Math.sin(rotation) + cx;
    MathUtil.ellipsePoint.y = along * Math.sin(rotation) + across * Math.cos(rotation) + cy;
    return MathUtil.ellipsePoint;
  }

  /** Whether a control is on the stage, and neither it nor anything above it is hidden. */
  static displayAndVisible(control: DisplayNode): boolean {
    return control.displayed;
  }

  static checkControlDisplaying(control: DisplayNode): boolean {
    return control.displayed;
  }

  /** Lets the panels and lists round a control scroll by touch and wheel, or holds them still. */
  static setParentScrollBarAble(control: DisplayNode, able: boolean): void {
    for (let one: DisplayNode | null = control; one; one = one.parent) {
      const bar = one instanceof List ? one.scrollBar : one instanceof Panel ? one.vScrollBar : undefined;
      if (bar) bar.touchEnabled = bar.wheelEnabled = able;
    }
  }
}
