import type { DisplayNode } from '#engine';

/** The windows of a layer that shows one at a time, in the order in which they have come. */
export class WindowQueue {
  readonly #windows = new Set<DisplayNode>();

  constructor(private readonly layer: DisplayNode) {}

  get front(): DisplayNode | undefined {
    return [...this.#windows][0];
  }

  /** A window has come or gone. One that goes unseen is visible again for its next use. */
  changed(window: DisplayNode): void {
    if (window.parent === this.layer) this.#windows.add(window);
    else if (this.#windows.delete(window)) window.visible = true;
    const { front } = this;
    for (const one of this.#windows) one.visible = one === front;
  }
}
