import type { DisplayNode } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';

const DEGREES = 0.5;

/** Starts or stops rings, listed from the outermost. Neighbours turn against each other. */
export function turnRings(rings: readonly DisplayNode[], on: boolean): void {
  const motions = UIEffectManager.getInstance();
  for (const [index, one] of rings.entries()) {
    if (on && one.visible) motions.startRotation(one, index % 2 ? -DEGREES : DEGREES);
    else motions.stopRotation(one);
  }
}
