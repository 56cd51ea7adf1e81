import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { HiddenWeaponResetMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { showDiamonds } from './showDiamonds';
import { AnQiResetPanelUI } from './ui/AnQiResetPanelUI';

const REWARD_SIZE = 30;

/** Asks whether a weapon is to be reset, with what that gives back and what it costs. */
export class AnQiResetPanel extends AnQiResetPanelUI {
  constructor() {
    super();
    this.btn_yes.clickHandler = () => this.#confirm();
    this.btn_no.clickHandler = () => this.removeSelf();
  }

  showInfo(reply: HiddenWeaponResetMain_C): void {
    const { reward, money } = reply;
    const name = (reward && ItemConfig.getInstance().getItemVoByPropsVO(reward)?.name) ?? '';
    this.dataSource = reply;
    this.txt_desc.text = name + HtmlUtil.font(`+${reward?.count ?? 0}(100%)`, ClientConst.GREEN, REWARD_SIZE);
    showDiamonds(this.txt_num, money);
    LayerManager.subPanel.addChild(this);
  }

  #confirm(): void {
    const { id, grid, money } = this.dataSource;
    this.removeSelf();
    if (GameData.roleVO.diamondEnough(money)) {
      Connection.getInstance().sendOnce({ id, grid }, Cmd.HiddenWeaponReset_S, Cmd.HiddenWeaponReset_C);
    } else DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
  }
}
