/*
 * Draws a half-transparent overlay of cells, paths and trails on the ground of a map. Paths are
 * only stored when they are set and get painted at the next redraw, which comes every 30 frames
 * and starts from empty graphics. Trail marks are drawn at once instead, but only while the
 * overlay is attached. With both flags off it detaches itself, and a redraw attaches it again.
 */
import type { Container } from 'pixi.js';
import type { Point } from '#core/objects/MathUtil';
import { GameData } from '#data/GameData';
import type { Cell } from '#data/map/Cell';
import { CellFlag } from '#data/map/CellFlag';
import { Grid } from '#data/map/Grid';
import { DisplayNode } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SceneConst } from '#tables/SceneConst';
import { rectangle } from './cellWalks';
import { TileUtil } from './TileUtil';

/** The main map, as far as the overlay knows it. */
export interface OverlaidMap {
  /** The layer that lies in the pixels of the cells. */
  readonly ground: DisplayNode;
  readonly renderx: number;
  readonly rendery: number;
  readonly offScreenWidth: number;
  readonly offScreenHeight: number;
}

const { GridW, GridH } = SceneConst;
const REDRAW_FRAMES = 30;
const [RED, GREEN, NONE] = ['#ff0000', '#00ff00', '#00000000'];
/**
 * These objects also serve as keys of the trails, by identity, so all actors but the own role
 * share one trail of 8 marks.
 */
const OWN_TRAIL = { length: 6, color: GREEN };
const OTHER_TRAIL = { length: 8, color: '#ff00ff' };

/**
 * The first match wins: a blocked cell never shows as water, and water hides the alpha and safe
 * flags. The mask is indexed by row, then column.
 */
function colorsOf(cell: Cell): [fill: string, line: string] {
  const value = Grid.instance.maskData[cell.y]?.[cell.x];
  if (!cell.walkable) return [CellFlag.isExist(value) ? '#00ffff' : RED, RED];
  if (CellFlag.isWater(value)) return ['#0000ff', GREEN];
  if (CellFlag.isAlpha(value)) return ['#ffff00', GREEN];
  return [CellFlag.isSafe(value) ? GREEN : NONE, GREEN];
}

/** Shows developers the cells of the main map and the ways of its actors, by `showTile` and `showPath`. */
export class GridDebugView extends DisplayNode {
  /**
   * The trail marks have a node of their own, so that wiping the graphics of the overlay at each
   * redraw leaves them in place.
   */
  readonly #steps = this.addChild(new DisplayNode());
  readonly #paths = new Map<string, { corners: readonly Point[]; steps: readonly Point[]; color: number }>();
  readonly #trails = new Map<object, Container[]>();
  #frames = 0;

  constructor() {
    super();
    this.alpha = 0.5;
    this.mouseEnabled = false;
  }

  onEnterframe(map: OverlaidMap): void {
    if (!GlobalFlags.showPath && !GlobalFlags.showTile) this.removeSelf();
    else if (++this.#frames % REDRAW_FRAMES === 0) this.#redraw(map);
  }

  /**
   * Replaces the actor's earlier path, with a new random colour. The lists are copied, so the
   * caller may go on changing its own arrays.
   */
  setPath(actorId: string, corners: readonly Point[], segments?: readonly (readonly Point[])[] | null): void {
    const color = Math.floor(Math.random() * 0xffffff);
    this.#paths.set(actorId, { corners: [...corners], steps: segments?.flat() ?? [], color });
  }

  delPath(actorId: string): void {
    this.#paths.delete(actorId);
  }

  /** Marks where an actor stands, in place of the oldest mark of a full trail. */
  drawRoleCurrentPos(actorId: string, col: number, row: number): void {
    if (!this.parent) return;
    const kind = actorId === GameData.roleUUID ? OWN_TRAIL : OTHER_TRAIL;
    const trail = this.#trails.get(kind) ?? [];
    // A full trail reuses its oldest circle: the own role's seventh position moves the first mark.
    // Circles are drawn around 0,0 so that their position alone places them.
    const mark = trail.length < kind.length ? this.#steps.graphics.circle(0, 0, 10, kind.color) : trail.shift()!;
    mark.position.copyFrom(TileUtil.tileToPix(col, row));
    this.#trails.set(kind, [...trail, mark]);
  }

  /**
   * The trails must be forgotten together with their circles, or a full trail would go on to move
   * a destroyed one. Cells and paths already painted stay until the next redraw.
   */
  clear(): void {
    this.#paths.clear();
    this.#trails.clear();
    GridDebugView.#wipe(this.#steps);
  }

  /**
   * Removing a shape only detaches it, so each is destroyed as well.
   */
  static #wipe({ graphics }: DisplayNode): void {
    for (const shape of graphics.removeChildren()) shape.destroy();
  }

  #redraw({ ground, renderx, rendery, offScreenWidth, offScreenHeight }: OverlaidMap): void {
    ground.addChild(this);
    GridDebugView.#wipe(this);
    if (GlobalFlags.showTile) {
      const [col, row] = [Math.floor(renderx / GridW), Math.floor(rendery / GridH)];
      const seen = rectangle(col, row, Math.floor(offScreenWidth / GridW), Math.floor(offScreenHeight / GridH));
      for (const cell of seen) this.#paint(cell, ...colorsOf(cell));
    }
    if (!GlobalFlags.showPath) return;
    for (const { corners, steps, color } of this.#paths.values()) {
      for (const corner of corners) this.#paint(corner, color, RED);
      for (const step of steps) this.#paint(step, color, color);
    }
  }

  #paint({ x, y }: Point, fill: string | number, line: string | number): void {
    this.graphics.outline({ x: x * GridW, y: y * GridH, width: GridW, height: GridH }, fill, line);
  }
}
