import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';

/** The role leaves the game. Nothing of it is seen or heard from now on, and the next one begins with an empty screen. */
export function endSession(): void {
  GameData.roleVO.isEnterScene = false;
  // First, since what closes here would bring up what has waited for that.
  DispatchManager.dispatchEvent(ModuleCommand.SESSION_END);
  LayerManager.removeAllWindowLayerHandler();
  LayerManager.dialog.removeChildren();
  Connection.getInstance().forgetContents();
}
