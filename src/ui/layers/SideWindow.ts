import type { DisplayNode } from '#engine';
import { bringUp } from './bringUp';

/** A window that comes up over that of its feature. It is made when it is first needed, and then kept. */
export class SideWindow<Window extends DisplayNode> {
  #window: Window | undefined;

  constructor(private readonly make: () => Window) {}

  /** The window, once it has been opened. */
  get made(): Window | undefined {
    return this.#window;
  }

  /** The window, while it is open. */
  get shown(): Window | undefined {
    return this.#window?.parent ? this.#window : undefined;
  }

  get onStage(): boolean {
    return !!this.#window?.onStage;
  }

  /** One that is open stays where it is. */
  open(): Window {
    return bringUp((this.#window ??= this.make()));
  }

  close(): void {
    this.#window?.removeSelf();
  }
}
