import { FrameManager } from '#core/schedule/FrameManager';
import { startGameData } from '#data/startGameData';
import type { DisplayNode } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';

/** For a gallery of what leans on the running game: its clock, the player's data, and layers on which tips and popups come up. */
export function startGallery(gallery: DisplayNode): void {
  startGameData();
  FrameManager.getInstance().startFrameLoop();
  gallery.once('enter', gallery, LayerManager.createLayers);
}
