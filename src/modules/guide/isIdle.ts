import { GameData } from '#data/GameData';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LayerManager } from '#ui/layers/LayerManager';

/** The player is in the scene, without a window or a dig. */
export const isIdle = (): boolean =>
  GameData.roleVO.isEnterScene && !LayerManager.hasOpenPanel() && !GlobalFlags.diging;
