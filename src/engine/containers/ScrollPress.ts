import { ACROSS, DOWN } from '../display/axis';
import { DRAG_DISTANCE, type PointerInfo, pointer, raisePointer } from '../display/Pointer';
import { stage } from '../display/Stage';
import type { ScrollBar } from './ScrollBar';
import { ScrollTrack } from './ScrollTrack';

/** Pixels a ms. A press on content that runs faster stops it and clicks nothing. */
const RUNNING = 0.2;

/**
 * A press on something that scrolls, until it is let go. Boxes may scroll within others: the innermost that can move
 * the way the pointer goes is dragged.
 */
class ScrollPress {
  readonly #pressed: PointerInfo;
  readonly #stage = stage;
  readonly #bars: ScrollBar[] = [];
  #dragged: ScrollBar | undefined;
  /** The press belongs to the scrolled content, and clicks nothing. */
  #owned = false;
  /** Where the pointer and the dragged content were when the drag began. */
  #from: { x: number; y: number; offset: number };
  #last: { x: number; y: number; offset: number };

  constructor(event: PointerInfo) {
    this.#pressed = event;
    this.#from = this.#last = { x: event.stageX, y: event.stageY, offset: 0 };
    pointer.on('move', this, this.#follow).on('release', this, this.#release);
  }

  /** False when its stage has been replaced. */
  get lasts(): boolean {
    return this.#stage === stage;
  }

  /** Boxes join from the innermost to the outermost, as the press reaches them. */
  add(event: PointerInfo, bars: readonly ScrollBar[]): void {
    if (event.touchId !== this.#pressed.touchId) return;
    for (const bar of bars) {
      if (!bar.touchEnabled) continue;
      if (Math.abs(bar.speed) > RUNNING) pointer.dragging = this.#owned = true;
      bar.hold();
    }
    this.#bars.push(...bars);
  }

  #follow(event: PointerInfo): void {
    if (event.touchId !== this.#pressed.touchId) return;
    if (pointer.dragging && !this.#owned) {
      // Something in the box is being dragged.
      this.#end();
      return;
    }
    // A listener may have switched the dragged bar off, to hand the drag to another one.
    if (this.#dragged && !this.#dragged.touchEnabled) {
      this.#dragged = undefined;
      this.#from = this.#last;
    }
    this.#dragged ??= this.#choose();
    this.#dragged?.pullTo(this.#from.offset - this.#movedOn(this.#dragged));
    this.#last = { x: pointer.x, y: pointer.y, offset: 0 };
  }

  /** How far the pointer has gone in the bar's direction, in the pixels of the box that it scrolls. */
  #movedOn(bar: ScrollBar): number {
    const { box } = bar;
    return box.fromStage(pointer)[bar.axis.place] - box.fromStage(this.#from)[bar.axis.place];
  }

  #choose(): ScrollBar | undefined {
    const x = pointer.x - this.#from.x;
    const y = pointer.y - this.#from.y;
    if (Math.max(Math.abs(x), Math.abs(y)) < (pointer.dragging ? 1 : DRAG_DISTANCE)) return undefined;
    const axis = Math.abs(x) > Math.abs(y) ? ACROSS : DOWN;
    const by = axis === ACROSS ? -x : -y;
    const bars = this.#bars.filter(bar => bar.axis === axis && bar.touchEnabled && bar.max > 0);
    const chosen = bars.find(bar => bar.canMove(by)) ?? bars.find(bar => bar.elastic);
    if (!chosen) return undefined;
    this.#from = { ...(pointer.dragging ? this.#from : pointer), offset: chosen.offset };
    // The pressed control is not going to be clicked any more.
    if (!pointer.dragging) raisePointer('out', this.#pressed.target);
    pointer.dragging = this.#owned = true;
    return chosen;
  }

  #release(event: PointerInfo): void {
    if (event.touchId === this.#pressed.touchId) this.#end();
  }

  #end(): void {
    for (const bar of this.#bars) bar.letGo();
    pointer.offCaller(this);
    if (current === this) current = undefined;
  }
}

/** The press under way. */
let current: ScrollPress | undefined;

function turnWheel(event: PointerInfo, bars: readonly ScrollBar[]): void {
  const bar = bars.find(one => one.wheelEnabled && one.canMove(event.delta));
  if (!bar) return;
  bar.value += event.delta;
  event.stop();
}

/** Gives a pointer event that has reached a scrolled box to its bars. */
export function scrollByPointer(event: PointerInfo, bars: readonly ScrollBar[]): void {
  if (event.type === 'wheel') turnWheel(event, bars);
  if (event.type !== 'press' || event.target instanceof ScrollTrack) return;
  if (!current?.lasts) current = new ScrollPress(event);
  current.add(event, bars);
}
