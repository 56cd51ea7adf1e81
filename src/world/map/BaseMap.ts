import { DisplayNode } from '#engine';
import type { LayerPlan } from './layerPlans';

/** The map that a background belongs to. */
export interface LayerHost {
  readonly sceneWidth: number;
  readonly sceneHeight: number;
  readonly pixWidth: number;
  readonly pixHeight: number;
  readonly mapVO?: { readonly tileWidth: number } | undefined;
  /** Each background places itself, instead of moving with the map. */
  readonly mutiLayer: boolean;
}

/** One background of a map. It is made for one visit of the map, and draws nothing by itself. */
export class BaseMap extends DisplayNode {
  static readonly classType: string = 'com.scene.sceneElement.map.BaseMap';

  constructor(
    protected readonly host: LayerHost,
    readonly plan: LayerPlan,
  ) {
    super();
    this.mouseEnabled = false;
  }

  get classType(): string {
    return (this.constructor as typeof BaseMap).classType;
  }

  get pixWidth(): number {
    return (this.plan.isMainMap ? this.host : this.plan).pixWidth;
  }

  get pixHeight(): number {
    return (this.plan.isMainMap ? this.host : this.plan).pixHeight;
  }

  /** Called at every frame with the view's upper left corner; it builds what `resetMap` has asked for. */
  initRender(_x: number, _y: number): void {}

  /** The view has moved. */
  renderUpdate(_x: number, _y: number): void {}

  resetMap(): void {}

  dispose(): void {
    this.removeSelf();
  }

  /** Goes to its anchors, less its share of the view's way. Without one it stays as it is on that axis. */
  protected place(x: number, y: number): void {
    const { relativeSpeed, anchors } = this.plan;
    const { centerX, centerY } = anchors;
    const left = centerX === undefined ? anchors.left : ((this.host.sceneWidth - this.pixWidth) >> 1) + centerX;
    const top = centerY === undefined ? anchors.top : ((this.host.sceneHeight - this.pixHeight) >> 1) + centerY;
    if (left !== undefined) this.x = left - x * relativeSpeed;
    if (top !== undefined) this.y = top - y * relativeSpeed;
  }
}
