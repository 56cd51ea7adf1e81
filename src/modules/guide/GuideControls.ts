import { single } from '#core/Singleton';
import type { DisplayNode } from '#engine';

/** The controls that steps may point at, by `GuideID`. */
export class GuideControls {
  static getInstance(): GuideControls {
    return single(GuideControls);
  }

  readonly #controls = new Map<number, DisplayNode>();

  register(id: number, control?: DisplayNode | null): void {
    if (control) this.#controls.set(id, control);
    else this.#controls.delete(id);
  }

  get(id: number): DisplayNode | undefined {
    return this.#controls.get(id);
  }

  /** The control, while the player can see it. */
  inSight(id: number): DisplayNode | undefined {
    const control = this.#controls.get(id);
    return control?.displayed ? control : undefined;
  }
}
