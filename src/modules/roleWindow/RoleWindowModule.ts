import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { loader } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import type { EquipGrid, EquipInstall_C, EquipUninstall_C, EquipUserList_C, UserAttributeData_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RoleEquipChangeTip } from './RoleEquipChangeTip';

const TIP_ATLAS = 'res/ui/roleEquipChange.json';

/** Keeps what the role wears, and its battle attributes, in step with the server. It has no window. */
export class RoleWindowModule extends BaseModule {
  /** What the tip is to show, once its pictures are there. */
  #changed: readonly EquipGrid[] = [];

  protected override initListeners(): void {
    this.addSocketListener(Cmd.UserAttributeData_C, this.onUserAttributeData_C);
    this.addSocketListener(Cmd.EquipUserList_C, this.onEquipUserList_C);
    this.addSocketListener(Cmd.EquipInstall_C, this.onEquipInstall_C);
    this.addSocketListener(Cmd.EquipUninstall_C, this.onEquipUninstall_C);
    this.addMessageListener(ModuleCommand.DISPOSE_ROLE_EQUIP, this.onDisposeEquip);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.onLoginSuccess);
  }

  private onUserAttributeData_C({ uniqueId, volist }: UserAttributeData_C): void {
    if (uniqueId !== GameData.roleUUID || GameData.mapMode?.isCrossServer) return;
    GameData.roleVO.updateBattleAttributeVO({ volist });
  }

  /** The server tells anew what is worn. */
  private onLoginSuccess(): void {
    BagData.getInstance().clearWorn();
  }

  private onEquipUserList_C({ equipList }: EquipUserList_C): void {
    BagData.getInstance().setRoleEquipList(equipList);
  }

  private onEquipInstall_C(message: EquipInstall_C): void {
    const hasTip = !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_ROLE_EQUIP_CHANGE);
    if (hasTip) {
      this.#changed = message.equipGrid.filter(({ equipType }) => equipType === BagData.ROLE_EQUIP);
      this.#showTip();
    }
    BagData.getInstance().updateRoleEquipItem(message);
  }

  #showTip(): void {
    if (!this.#changed.length) return;
    if (loader.held(TIP_ATLAS, 'atlas')) RoleEquipChangeTip.getInstance().show(this.#changed);
    else wqResManager.instance.add(TIP_ATLAS, 'atlas', LoadPriority.LAST_PANEL, this.#showTip, this);
  }

  private onEquipUninstall_C({ type, grid }: EquipUninstall_C): void {
    BagData.getInstance().deleteRoleEquipItem(BagData.ROLE_EQUIP_TYPE, type, grid);
  }

  /** Worn pieces that a bag update reports as gone. */
  private onDisposeEquip(pieces: readonly { type: number; gridId: number; id: number }[]): void {
    const bag = BagData.getInstance();
    for (const { type, gridId, id } of pieces) {
      const worn = bag.getRoleEqupVo(id);
      if (worn) bag.deleteRoleEquipItem(worn.roleType, type, gridId);
    }
  }
}
