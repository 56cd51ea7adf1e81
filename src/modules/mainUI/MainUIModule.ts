import { ResPath } from '#core/resources/ResPath';
import { GameData } from '#data/GameData';
import { DongTianData } from '#data/home/DongTianData';
import { AttrConfig } from '#data/roles/AttrConfig';
import { SettingManager } from '#data/SettingManager';
import { GameGlobal } from '#launch/GameGlobal';
import { BaseModule } from '#modules/base/BaseModule';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { MissionModule } from '#modules/mission/MissionModule';
import type { ExpRefresh_C, GuajiReward_C, ResourceRefresh_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { LayerManager } from '#ui/layers/LayerManager';
import { MainUIAnchors } from './MainUIAnchors';
import { changeOf, type PurseChange, reportDiamonds } from './purses';
import { MainUIView } from './view/MainUIView';
import { NpcTalkPanel } from './view/NpcTalkPanel';
import { OffLineGiftPanel } from './view/OffLineGiftPanel';

/** Gold and experience that digging has brought are shown later, when the drops fly. */
const DUG_GOLD = 15009;
const DUG_EXP = 5;

/** Builds the main screen when the role first enters the scene, and keeps it and the role's purses up to date. */
export class MainUIModule extends BaseModule<MainUIView> {
  #view: MainUIView | undefined;
  #lastExp: ExpRefresh_C | undefined;
  #offLineGift: OffLineGiftPanel | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.ResourceRefresh_C, this.onResourceRefresh_C);
    this.addSocketListener(Cmd.ExpRefresh_C, this.onExpRefresh_C);
    this.addSocketListener(Cmd.GuajiReward_C, this.onGuajiReward_C);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.#enterScene);
  }

  /** They make the controls ahead, so that the entrance has only to fill them. */
  get preparations(): (() => void)[] {
    return [() => this.#makeView(), () => this.#makeView().makeCells()];
  }

  #makeView(): MainUIView {
    return (this.#view ??= new MainUIView());
  }

  /** After a new login the screen stands already, but the role may have changed meanwhile. */
  #enterScene(): void {
    GameGlobal.loadBar?.hide(true);
    const view = this.moduleUI;
    if (!view) return void this.#build();
    view.showRole();
    view.refreshBtnIcon();
    view.checkTipAutoFight();
  }

  #build(): void {
    SharedTextures.initFuncIconCircleEff(ResPath.MAINUI_URL);
    const view = (this.moduleUI = this.#makeView());
    view.btn_sx.on('click', this, this.#showAllAttributes);
    view.checkFunPanelRed();
    LayerManager.fix.addChildAt(view, 0).showRole();
    view.showHorseEnter(undefined);
    LayerManager.flyItem.bagPlace = () => MainUIAnchors.bagPoint!;
    FuncIconModule.getInstance().createView();
    MissionModule.getInstance().useTaskBox(view, task => NpcTalkPanel.getInstance().showInfo(task));
    this.#followRole(view);
    this.#followFeatures(view);
    this.#followHomeLand(view);
  }

  #followRole(view: MainUIView): void {
    this.addMessageListener(ModuleCommand.OPEN_POWER_CHANGE, () => view.showPower(GameData.newPower ?? 0));
    this.addMessageListener(ModuleCommand.RoleSelfAttributeChange, (flag = 0) => view.refreshAttributes(true, flag));
    this.addMessageListener(ModuleCommand.UPDATE_ROLE_EQUIP_GRID, view.updateEquip, view);
    this.addMessageListener(ModuleCommand.UPDATE_ROLE_EQUIP_DATA, () => view.updateEquip(-1));
    this.addMessageListener(ModuleCommand.ROLE_LEVEL_CHANGE, view.updateRoleStage, view);
    this.addMessageListener(ModuleCommand.AVATAR_EXP_CHANGE, gain => this.#flyExp(view, gain));
    this.addMessageListener(ModuleCommand.ROLE_HEAD_ID_CHANGE, view.refreshHead, view);
    this.addMessageListener(ModuleCommand.REFRESH_HEADTOP_INFO, view.refreshTitle, view);
    this.addMessageListener(ModuleCommand.Logo_Changed, this.#changeLook);
    this.addMessageListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.#checkTokens);
  }

  #followFeatures(view: MainUIView): void {
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, view.refreshBtnIcon, view);
    this.addMessageListener(ModuleCommand.FUNCTION_CLOSE, view.refreshBtnIcon, view);
    this.addMessageListener(ModuleCommand.ADD_CHAT_INFO, (summary: string) => (view.txt_chat.text = summary));
    this.addMessageListener(ModuleCommand.STONE_LEVEL_CHANGE, view.showStoneLevel, view);
    this.addMessageListener(ModuleCommand.FIGHT_PET_REFRESH, () => view.updatePet(GameData.battlePet));
    this.addMessageListener(ModuleCommand.GET_BETTER_BAO_JIA_EQUIP, () => (view.imgTipBetterBj.visible = true));
    this.addMessageListener(ModuleCommand.BAO_JIA_AUTO_ACTIVE, view.onBaoJiaAutoRefineEff, view);
    this.addMessageListener(ModuleCommand.SHOW_HORSE_ENTER, view.showHorseEnter, view);
    this.addMessageListener(ModuleCommand.SHOW_ZDFS_ENTER, view.updateHorseLv, view);
  }

  /** The manager's hire has come with the entrance, before there was a screen to mark. */
  #followHomeLand({ dtPop }: MainUIView): void {
    const mark = (marker: number) => (dtPop.visible = marker === DongTianData.SHOW_MARKER);
    this.addMessageListener(ModuleCommand.DONG_TIAN_POP_EVENT, mark);
    DongTianData.getInstance().tellMarker();
  }

  private onResourceRefresh_C({ rvo }: ResourceRefresh_C): void {
    for (const change of rvo.flatMap(entry => changeOf(entry) ?? [])) {
      const { purse } = change;
      GameData.roleVO[purse] = change.amount;
      if (purse === 'goldCoin' || purse === 'unBindGold') this.#showGold(change);
      if (purse === 'diamond' || purse === 'diamondFill') this.#showDiamonds(change);
    }
    this.dispatch(ModuleCommand.UPDATE_RESOURCE);
  }

  private onExpRefresh_C(message: ExpRefresh_C): void {
    const { roleVO } = GameData;
    this.#lastExp = message;
    if (message.type !== DUG_EXP) {
      const before = roleVO.exp;
      roleVO.exp = Number(message.value);
      // What is left after a new level is no gain, if the level has come a frame earlier.
      if (roleVO.exp < before) this.moduleUI?.showExpRect();
      return;
    }
    roleVO._exp = Number(message.value);
    roleVO.appendDigExp();
  }

  private onGuajiReward_C(message: GuajiReward_C): void {
    if (message.offlineTime > 0) (this.#offLineGift ??= new OffLineGiftPanel()).showInfo(message);
  }

  #showGold({ change, reason }: PurseChange): void {
    if (reason === DUG_GOLD) this.moduleUI?.flyGold(change);
    else this.moduleUI?.showGold();
  }

  #showDiamonds(change: PurseChange): void {
    this.moduleUI?.showDiamonds();
    reportDiamonds(change);
  }

  #flyExp(view: MainUIView, gain: number): void {
    view.flyExp(gain);
    if (this.#lastExp && this.#lastExp.type !== DUG_EXP) view.flyExp(0);
  }

  #changeLook({ UUID }: { readonly UUID: string }): void {
    if (UUID !== GameData.roleUUID) return;
    this.moduleUI?.updateHorseLv();
    GameData.leadRole?.setEquipId(BodyAnimator.CLOTH, GameData.roleVO.clothId);
  }

  /** No ids stand for a whole new bag. */
  #checkTokens(tempIds: readonly number[]): void {
    const hasChanged = !tempIds.length || tempIds.includes(ClientConst.digProps);
    if (hasChanged && !SettingManager.autoDig) this.moduleUI?.checkTipAutoFight();
  }

  #showAllAttributes(): void {
    const all = AttrConfig.attrKeys.map(key => ({ key, value: GameData.roleVO.getAttribute(key) ?? '0' }));
    MaoXianAttrPanel.getInstance().showInfo(all, '详细属性');
  }
}
