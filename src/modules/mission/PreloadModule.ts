import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { GameData } from '#data/GameData';
import { loader } from '#engine';
import type { MissionVO } from '#proto';
import { MissionType } from '#tables/Enumerations';
import { SceneConst } from '#tables/SceneConst';
import { BaseModule } from '../base/BaseModule';
import { bodySheet, PreloadConfig } from './PreloadConfig';

const PARTS = [1, 3];

/** Loads pictures before they are needed, when nothing else is to be loaded. Nobody asks it to yet. */
export class PreloadModule extends BaseModule {
  /** The role's clothes are still to be loaded. */
  isEnterScene = true;

  onMissisonChange({ type, missionId }: MissionVO): void {
    if (type !== MissionType.MAIN) return;
    const config = PreloadConfig.getInstance();
    for (const path of config.getTaskLoadList(missionId) ?? []) {
      wqResManager.instance.add(path, 'atlas', LoadPriority.OTHER);
    }
    config.deleteCfgById(missionId);
  }

  onEnterScene(): void {
    if (!this.isEnterScene) return;
    this.isEnterScene = false;
    this.preLoadHumRes(GameData.roleVO.clothId, SceneConst.EquipPathName[2], ['0300'], LoadPriority.OTHER);
  }

  preLoadHumRes(
    clothId: number,
    folder: string,
    actions: readonly string[],
    priority: number = LoadPriority.LIVETHING_MOVIE,
  ): void {
    for (const path of actions.flatMap(action => PARTS.map(part => bodySheet(folder, clothId, action, part)))) {
      if (!loader.held(path, 'atlas')) wqResManager.instance.add(path, 'atlas', priority);
    }
  }
}
