import type { ScreenMode, Turn } from '../host/screen';
import 'pixi.js/events';
import { type Container, EventBoundary, type FederatedPointerEvent, type PointData, type Texture } from 'pixi.js';
import { urlOf } from '../loading/textures';
import type { TextInput } from '../text/TextInput';
import { DisplayNode } from './DisplayNode';
import { PointerInput, pointer } from './Pointer';
import { Surface } from './Surface';

function collectPictures(below: Container, urls: Set<string>): void {
  for (const drawn of below.children) {
    if ('texture' in drawn) urls.add(urlOf(drawn.texture as Texture));
    collectPictures(drawn, urls);
  }
}

/** Where the page, or the bare screen of a host, shows the stage. In its own pixels. */
interface StageFrame {
  readonly left: number;
  readonly top: number;
  /** The side of one drawn pixel. */
  readonly pixel: number;
}

/**
 * The root of the display list. Raises "resize" also when it has only turned, "visibility", "blur", "keyDown", "keyUp",
 * all pointer events, and "clickBeside" when the player clicks what the page shows round it.
 */
export class Stage extends DisplayNode {
  /** False while the page is hidden. */
  shown = true;
  /** Nothing is drawn while this is off; timers go on. */
  rendering = true;
  /** The field that the player types in. */
  focus: TextInput | undefined;
  /** Whoever opens the stage says where that is shown. */
  frame = (): StageFrame => ({ left: 0, top: 0, pixel: 1 });
  #turn: Turn = 0;
  /** Finds what would be hit if there were only a part of the stage. */
  readonly #probe = new EventBoundary();

  constructor(
    width: number,
    height: number,
    readonly boundary = new EventBoundary(),
  ) {
    super();
    this.name = 'stage';
    this.size(width, height);
    this.surface.enableRenderGroup();
    boundary.rootTarget = this.surface;
    const toStage = (event: FederatedPointerEvent) =>
      this.surface.worldTransform.applyInverse(event.global, pointer as never);
    const input = new PointerInput(boundary, toStage);
    this.on('blur', input, input.letGo);
    this.settle();
    this.tellOnStage(true);
  }

  /** Empty parts of the stage are hit too, so that it hears every press. */
  override takesPoint(): boolean {
    return true;
  }

  /** By how many degrees it is turned on the page, clockwise. What is laid over it has to follow. */
  get turn(): Turn {
    return this.#turn;
  }

  /** What a press at a point of the stage would hit, as it was last drawn. */
  nodeAt(point: PointData): DisplayNode | undefined {
    const { x, y } = this.toCanvas(point);
    const hit = this.boundary.hitTest(x, y);
    return hit instanceof Surface ? hit.node : undefined;
  }

  /**
   * Whether a press on the middle of a node would hit it, as both were last drawn. What lies over the window that is given
   * does not count.
   */
  reaches(node: DisplayNode, window: DisplayNode = this): boolean {
    const { x, y } = node.surface.worldTransform.apply({ x: node.width / 2, y: node.height / 2 });
    this.#probe.rootTarget = window.surface;
    const hit = this.#probe.hitTest(x, y);
    return hit instanceof Surface && node.contains(hit.node);
  }

  /** From the stage's pixels to those that are drawn. */
  toCanvas(point: PointData): PointData {
    this.surface.updateLocalTransform();
    return this.surface.localTransform.apply(point);
  }

  /** From the stage's pixels to the page's. */
  toPage(point: PointData): PointData {
    const { left, top, pixel } = this.frame();
    const { x, y } = this.toCanvas(point);
    return { x: left + x * pixel, y: top + y * pixel };
  }

  /** The urls of all pictures and atlas frames that the nodes on the stage draw, hidden ones too, skeletons aside. */
  get pictures(): ReadonlySet<string> {
    const urls = new Set<string>();
    collectPictures(this.surface, urls);
    return urls;
  }

  /** Fits the stage to its window in another way from now on. */
  setScreenMode(mode: ScreenMode): void {
    this.raise('screenMode', mode);
  }

  setShown(shown: boolean): void {
    if (shown === this.shown) return;
    this.shown = shown;
    this.raise('visibility', shown);
  }

  /** Another design size or turn, after the window or its fit has changed. */
  resize(width: number, height: number, turn: Turn = 0): void {
    const hasSize = width === this.width && height === this.height;
    if (hasSize && turn === this.#turn) return;
    this.#turn = this.rotation = turn;
    this.size(width, height);
    this.settle();
    if (hasSize) this.raise('resize');
  }
}

/** The stage of the running program. */
export let stage: Stage;

export function useStage(next: Stage): Stage {
  stage = next;
  return next;
}
