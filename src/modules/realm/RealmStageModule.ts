import { GameData } from '#data/GameData';
import { ReportManager } from '#modules/report/ReportManager';
import type { MissionRefresh_C, RoleLevelMain_C, RoleLevelUp_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { RealmView } from './view/RealmView';

/** The role's stage: the missions that lead to the next one, and the break-through. */
export class RealmStageModule extends BaseModule<RealmView> {
  /** The role has its new stage even if the player has closed the window meanwhile. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.RoleLevelUp_C, this.onRoleLevelUp_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['proto/RoleLv.proto', 'res/ui/realm.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new RealmView(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.RoleLevelMain_C, this.onRoleLevelMain_C);
    this.addSocketListener(Cmd.MissionRefresh_C, this.onMissionRefresh_C);
    this.addMessageListener(ModuleCommand.REALM_ITEM_GET_EVENT, this.onGetItem);
    this.keepFresh(this.onRoleLevelMain_S);
  }

  onRoleLevelMain_S(): void {
    this.askFor({}, Cmd.RoleLevelMain_S);
  }

  onRoleLevelUp_S(): void {
    this.sendOnce({}, Cmd.RoleLevelUp_S, Cmd.RoleLevelUp_C);
  }

  private onGetItem(): void {
    this.moduleUI?.onGetTaskGift();
  }

  private onRoleLevelMain_C(message: RoleLevelMain_C): void {
    this.moduleUI?.showInfo(message);
  }

  private onRoleLevelUp_C(message: RoleLevelUp_C): void {
    GameData.roleVO.stage = message.lev;
    this.dispatch(ModuleCommand.ROLE_LEVEL_CHANGE);
    if (this.isPop) this.moduleUI?.onLevelUpBack(message);
    ReportManager.event('state_levelup', { state_upgrade_level: message.lev });
  }

  private onMissionRefresh_C({ vo }: MissionRefresh_C): void {
    const shown = this.moduleUI?.msg;
    const changed = new Map(vo.map(mission => [mission.missionId, mission]));
    if (!shown?.mvos.some(({ missionId }) => changed.has(missionId))) return;
    const mvos = shown.mvos.map(mission => changed.get(mission.missionId) ?? mission);
    this.moduleUI?.showInfo({ lev: shown.lev, mvos });
  }
}
