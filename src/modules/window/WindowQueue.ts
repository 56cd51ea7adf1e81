import type { DisplayNode } from '#engine';

/** The windows of a layer that shows one at a time, in the order in which they have come. */
export class WindowQueue {
  readonly #windows = new Set<DisplayNode>();
  /** Those that wait for their turn. A window that hides itself is not the queue's to show. */
  #hidden: DisplayNode[] = [];

  constructor(private readonly layer: DisplayNode) {}

  get front(): DisplayNode | undefined {
    return [...this.#windows][0];
  }

  /** A window has come or gone. One that goes unseen is visible again for its next use. */
  changed(window: DisplayNode): void {
    if (window.parent === this.layer) this.#windows.add(window);
    else this.#windows.delete(window);
    for (const one of this.#hidden) one.visible = true;
    this.#hidden = [...this.#windows].slice(1);
    for (const one of this.#hidden) one.visible = false;
  }
}
