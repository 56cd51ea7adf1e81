import type { DisplayNode } from '#engine';

/** What a drop target stands for, when that is more than itself. */
export type DropKind = '' | 'body' | 'scene';

/** What the two sides of a drag are told. */
export class DragDropEvent {
  static readonly DRAG_START = 'dragStart';
  static readonly DRAG_DROP = 'dragDrop';
  static readonly DRAG_COMPLETE = 'dragComplete';

  /** Where the drag began. */
  readonly dragInitiator!: DisplayNode;
  /** What is dragged. */
  readonly data: unknown;
  /** Where it was dropped, if anything there takes drops. */
  readonly dropTarget?: DisplayNode;
  readonly dropKind?: DropKind;

  constructor(
    readonly type: string,
    drop: Omit<DragDropEvent, 'type'>,
  ) {
    Object.assign(this, drop);
  }
}
