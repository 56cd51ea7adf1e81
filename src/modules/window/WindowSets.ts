import { TweenMove } from '#core/tween/TweenMove';
import { type Dialog, stage, timers } from '#engine';
import { moveTo } from '#ui/effects/moves';
import type { WindowPositionVO } from './WindowPositionVO';

/** Of sets, and of windows in a set. */
const MOST = 3;
const ALL_OTHERS = -1;
const USUAL_HEIGHT = 686;
const MOVE_MS = 500;
const FIRST_ALPHA = 0.5;

interface Placed extends WindowPositionVO {
  window: Dialog;
}

/** Left edges. Windows that do not fit beside each other overlap, with the outer ones at the edges of the stage. */
function edgesOf(set: readonly Placed[]): number[] {
  const widths = set.map(({ window }) => window.width);
  const sum = (some: number[]) => some.reduce((all, width) => all + width, 0);
  const start = Math.floor((stage.width - sum(widths)) / 2);
  if (set.length === 1 && set[0]!.offsetX) return [start + set[0]!.offsetX];
  return widths.map((width, index) => {
    if (start < 0 && index === 0) return 0;
    return start < 0 && index === set.length - 1 ? stage.width - width : start + sum(widths.slice(0, index));
  });
}

/** The windows that have a place in the table: those of a group form a set, and the newest set is laid out. */
export class WindowSets {
  readonly #placed = new Map<number, Placed>();
  readonly #pending = new Set<Placed>();
  /** The oldest first. */
  #sets: Placed[][] = [];

  /** A window has come or gone. It is placed in the next frame, and hidden until then. */
  changed(window: Dialog, position: WindowPositionVO): void {
    const placed = this.#placed.get(position.windowId) ?? { ...position, window };
    this.#placed.set(position.windowId, placed);
    if (!placed.window.onStage) placed.window = window;
    if (placed.window === window) window.visible = false;
    this.#pending.add(placed);
    timers.frameOnce(1, this, this.delayUpdatePosition);
  }

  /** After an opening the last window fades in at its place; the others slide. */
  computePosition(isOpening = true): void {
    const set = this.#sets.at(-1) ?? [];
    const edges = edgesOf(set);
    set.forEach(({ window, offsetY }, index) => {
      const x = edges[index]!;
      const y = Math.floor((stage.height - (window.height > 0 ? window.height : USUAL_HEIGHT)) / 2) - offsetY;
      const fades = isOpening && index === set.length - 1;
      TweenMove.kill(window);
      window.move(fades ? x : window.x, fades ? y : window.y);
      window.alpha = fades ? FIRST_ALPHA : 1;
      moveTo(window, MOVE_MS, fades ? { alpha: 1 } : { x, y });
    });
  }

  private delayUpdatePosition(): void {
    const pending = [...this.#pending];
    this.#pending.clear();
    for (const placed of pending) {
      if (placed.window.onStage) this.#closeRivals(placed);
      placed.window.visible = true;
      if (placed.window.onStage) this.openHandler(placed);
      else this.disposeHandler(placed);
    }
  }

  #closeRivals({ group, mutex }: Placed): void {
    const isRival = (other: Placed) => (mutex[0] === ALL_OTHERS ? other.group !== group : mutex.includes(other.group));
    for (const other of this.#placed.values()) {
      if (!other.window.onStage || !isRival(other)) continue;
      this.disposeHandler(other);
      other.window.removeSelf();
    }
  }

  private openHandler(placed: Placed): void {
    if (!this.#sets.some(set => set.includes(placed))) {
      const own = this.#sets.find(set => set[0]!.group === placed.group) ?? [];
      this.#sets = [...this.#sets.filter(set => set !== own), own];
      own.push(placed);
      const dropped = [...own.splice(0, own.length - MOST), ...this.#sets.splice(0, this.#sets.length - MOST).flat()];
      for (const { window } of dropped) window.removeSelf();
    }
    for (const { window } of this.#sets.at(-1)!) window.parent?.setChildIndex(window, window.parent.numChildren - 1);
    this.computePosition();
  }

  private disposeHandler(placed: Placed): void {
    const own = this.#sets.find(set => set.includes(placed));
    if (!own) return;
    own.splice(own.indexOf(placed), 1);
    if (own.length) this.computePosition(false);
    else this.#sets = this.#sets.filter(set => set !== own);
  }
}
