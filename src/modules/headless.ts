import { startCore } from '#core/headless';
import { startGameData } from '#data/startGameData';
import { FlyItemLayer } from '#ui/effects/FlyItemLayer';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { CommonModule } from './common/CommonModule';

/** Starts the core, the player's data, the layers and the window router afresh: for `beforeEach` of features. */
export function startModules(): void {
  startCore();
  startGameData();
  LayerManager.reset();
  LayerManager.createLayers({ flyItem: new FlyItemLayer() });
  Alert.parentLayer = undefined;
  CommonModule.getInstance();
}
