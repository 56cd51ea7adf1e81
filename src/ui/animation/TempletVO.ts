import { Dispatcher, type Handler, type SkeletonTemplate } from '#engine';

const NONE: ReadonlySet<number> = new Set();

/** The files of a skeleton as the templet manager knows them. Raises "loaded", and "lost" whenever they rest. */
export class TempletVO extends Dispatcher {
  /** Null until the files are there. */
  templet: SkeletonTemplate | null = null;
  /** The load in flight. */
  loading: SkeletonTemplate | null = null;
  errorCount = 0;
  /** They are not there yet, and have been asked for in vain. */
  isLost = false;
  /** Nobody needed it any more. Whoever still has it must ask anew. */
  isReleased = false;
  /** The poses that this skeleton lacks; it stands instead. */
  noAct = NONE;

  constructor(
    readonly resId: number | string,
    readonly url: string,
    readonly priority: number,
  ) {
    super();
  }

  /** Somebody shows it, or waits for it. */
  get isNeeded(): boolean {
    return this.templet ? this.templet.skeletons.size > 0 : this.has('loaded');
  }

  /** Runs the handler once, when the files are there. */
  addLoadedCall(handler: Handler): void {
    this.once('loaded', handler, handler.run);
  }

  removeLoadedCall(handler: Handler): void {
    this.off('loaded', handler, handler.run);
  }

  dispose(): void {
    this.offAll();
    this.templet?.destroy();
    this.loading?.destroy();
    this.templet = this.loading = null;
    this.isReleased = true;
  }
}
