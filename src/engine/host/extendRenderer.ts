import { extensions, GlLimitsSystem } from 'pixi.js';
import { SkeletonPipe } from '../skeleton/SkeletonPipe';

const MOST_TEXTURES = 4;

/**
 * Without a graphics card the driver compiles the program anew for each mixture of textures that it meets. With the 16
 * that PixiJS puts into a batch, frames take seconds there. Small batches cost a card a dozen more calls a frame.
 */
class SmallBatches extends GlLimitsSystem {
  override contextChange(): void {
    super.contextChange();
    this.maxBatchableTextures = Math.min(this.maxBatchableTextures, MOST_TEXTURES);
  }
}

/** What PixiJS must know before a renderer is made. */
export function extendRenderer(): void {
  extensions.remove(GlLimitsSystem).add(SmallBatches, SkeletonPipe);
}
