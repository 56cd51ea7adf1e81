import { Container, type PointData } from 'pixi.js';
import type { DisplayNode } from './DisplayNode';

/** The drawn side of a node. It knows its node, so that a hit finds the control. */
export class Surface extends Container {
  constructor(readonly node: DisplayNode) {
    super();
    this.eventMode = 'static';
  }

  /** PixiJS asks this for each surface under the pointer, the topmost first. */
  containsPoint(point: PointData): boolean {
    return this.node.takesPoint(point.x, point.y);
  }
}
