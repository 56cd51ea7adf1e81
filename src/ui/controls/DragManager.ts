import { single } from '#core/Singleton';
import { type Callback, type DisplayNode, HitArea, NodeDrag, pointer, type Rect, runCallback, stage } from '#engine';
import { DragDropEvent, type DropKind } from './DragDropEvent';
import { DragImage } from './DragImage';

/** A press turns into a drag when the pointer has moved by more pixels than these. */
const START_DISTANCE = 10;
const { DRAG_START, DRAG_DROP, DRAG_COMPLETE } = DragDropEvent;

export interface DragOptions {
  /** Where the image stands, seen from the pointer. */
  offset?: { readonly x: number; readonly y: number };
  /** Runs when the drag has begun. */
  startHandler?: Callback<[image: DisplayNode]>;
}

interface Drag extends DragOptions {
  readonly initiator: DisplayNode;
  readonly image: DisplayNode;
  readonly data: unknown;
  readonly from: { readonly x: number; readonly y: number };
}

function isPointerIn(node: DisplayNode, area: Rect): boolean {
  const { x, y } = node.fromStage(pointer);
  return new HitArea([area]).contains(x, y);
}

/** Whether the pointer is on a part of a control that is seen. */
function isUnderPointer(control: DisplayNode): boolean {
  const { displayed, width, height } = control;
  if (!displayed || !isPointerIn(control, { x: 0, y: 0, width, height })) return false;
  for (let node: DisplayNode | null = control; node; node = node.parent) {
    if (node.clip && !isPointerIn(node, node.clip)) return false;
  }
  return true;
}

/**
 * Drags things from control to control. The control where it began hears "dragStart" and "dragComplete", the one on
 * which something is dropped "dragDrop", each with a `DragDropEvent`.
 */
export class DragManager {
  static get instance(): DragManager {
    return single(DragManager);
  }

  /** For all who drag a picture: give it a `url`. */
  readonly comDragImage = new DragImage();
  readonly #dropTargets = new Map<DisplayNode, DropKind>();
  #drag: Drag | null = null;

  /** Something with data is being dragged, or is about to be. */
  get isDraging(): boolean {
    return !!this.#drag?.data;
  }

  /** To be called on a press. Without an image the control itself is dragged. */
  doDrag(initiator: DisplayNode, image = initiator, data: unknown = null, options: DragOptions = {}): void {
    this.#end();
    this.#drag = { ...options, initiator, image, data, from: { x: pointer.x, y: pointer.y } };
    pointer.on('release', this, this.#drop);
    stage.on('move', this, this.#follow).on('blur', this, this.#drop);
  }

  /** Things can be dropped on the control from now on. One that comes later lies above the earlier ones. */
  pushDropTarget(control: DisplayNode, kind: DropKind = ''): void {
    if (!this.#dropTargets.has(control)) this.#dropTargets.set(control, kind);
  }

  removeDropTarget(control: DisplayNode): void {
    this.#dropTargets.delete(control);
  }

  /** What something would be dropped on now. */
  getDropTarget(): DisplayNode | undefined {
    return [...this.#dropTargets.keys()].reverse().find(isUnderPointer);
  }

  #follow(): void {
    if (pointer.dragging) {
      // The press scrolls the list instead.
      this.#end();
      return;
    }
    const { initiator, image, data, from, offset, startHandler } = this.#drag!;
    if (Math.max(Math.abs(pointer.x - from.x), Math.abs(pointer.y - from.y)) <= START_DISTANCE) return;
    stage.off('move', this, this.#follow);
    pointer.dragging = true;
    if (image !== initiator) stage.addChild(image).move(pointer.x + (offset?.x ?? 0), pointer.y + (offset?.y ?? 0));
    new NodeDrag(image, image.parent === stage ? { x: 0, y: 0, width: stage.width, height: stage.height } : undefined);
    initiator.raise(DRAG_START, new DragDropEvent(DRAG_START, { dragInitiator: initiator, data }));
    runCallback(startHandler ?? null, image);
  }

  #drop(): void {
    const { initiator, data } = this.#drag!;
    const dropTarget = this.getDropTarget();
    const dropKind = dropTarget && this.#dropTargets.get(dropTarget);
    const drop = { dragInitiator: initiator, data, dropTarget, dropKind };
    this.#end();
    dropTarget?.raise(DRAG_DROP, new DragDropEvent(DRAG_DROP, drop));
    initiator.raise(DRAG_COMPLETE, new DragDropEvent(DRAG_COMPLETE, drop));
  }

  #end(): void {
    if (!this.#drag) return;
    const { initiator, image } = this.#drag;
    this.#drag = null;
    pointer.offCaller(this);
    stage.offCaller(this);
    if (image !== initiator) image.removeSelf();
  }
}
