import type { Texture } from 'pixi.js';
import type { DrawCommand } from '#engine';
import type { DrawPoolLayer } from '#ui/animation/DrawPoolLayer';
import { DrawKey } from '#world/things/DrawKey';

/** Small pictures over a head, each in a numbered slot. */
export class HeadIcons {
  readonly #bySlot = new Map<number, DrawCommand>();

  constructor(private readonly layer: DrawPoolLayer) {}

  /** Those that are there, by slot. */
  get inOrder(): DrawCommand[] {
    return [...this.#bySlot].sort(([a], [b]) => a - b).map(([, icon]) => icon);
  }

  get(slot: number): DrawCommand | undefined {
    return this.#bySlot.get(slot);
  }

  /** Without a picture the slot is emptied. */
  set(slot: number, picture: Texture | null | undefined): void {
    const icon = this.#bySlot.get(slot);
    if (!picture) {
      if (icon) this.layer.recoverCmd(DrawKey.HeadTopLayer, icon);
      this.#bySlot.delete(slot);
    } else if (icon) icon.texture = picture;
    else this.#bySlot.set(slot, this.layer.getCmd(DrawKey.HeadTopLayer, 1, picture));
  }

  clear(): void {
    for (const slot of this.#bySlot.keys()) this.set(slot, null);
  }
}
