import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { Digging } from './Digging';
import { DropDecisions } from './DropDecisions';
import { changeDigSetting, DigSetting } from './digSettings';
import { HangUp } from './hunt/HangUp';
import { LocalFights } from './hunt/LocalFights';
import { setPace } from './hunt/setPace';
import { Spoils } from './Spoils';
import { DigStoneSetPanel } from './view/DigStoneSetPanel';

const AUTO_CIRCLE = 'res/animation/autoCircle.json';

/** The idle loop: the role hunts, digs up bosses, and wears or takes apart what they drop. Its window sets up auto-dig. */
export class GodStoneModule extends BaseModule<TabFrame2<DigStoneSetPanel>> {
  readonly hangUp: HangUp = new HangUp(this);
  readonly fights: LocalFights = new LocalFights(this);
  readonly digging: Digging = new Digging(this);
  readonly decisions: DropDecisions = new DropDecisions(this);
  readonly spoils = new Spoils();

  protected override initListeners(): void {
    this.#followScene();
    this.#followDigs();
    this.#followPieces();
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/godStone.json'];
    this.parentLayer = LayerManager.subPanel;
    this.addOpenWindowIds(FunctionUIConst.UI_STONE_AUTO);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame2({
      titleSkin: 'godStone/img_auto.png',
      windowId: FunctionUIConst.UI_STONE_AUTO,
      panelView: new DigStoneSetPanel(this),
    });
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, () => this.moduleUI?.panelView.showCard());
  }

  starHangUp(): void {
    this.hangUp.start();
  }

  stopAll(): void {
    for (const part of [this.hangUp, this.fights, this.digging, this.spoils]) part.stop();
  }

  /** For the developers' console. */
  stopAll2(): void {
    this.hangUp.startTestMode();
  }

  /** The first dig comes at the next hang point. */
  onStartAutoDig(): void {
    if (this.digging.stopAtFullTickets()) return;
    this.#setAutoDig(true);
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, FunctionUIConst.UI_STONE_AUTO);
  }

  #followScene(): void {
    const { hangUp, fights } = this;
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.#onLoginEnter);
    this.addMessageListener(ModuleCommand.Quick_Login_Enter, this.#onLoginEnter);
    this.addMessageListener(SceneEvent.MAIN_SCENE_CLEARING, this.stopAll);
    this.addMessageListener(ModuleCommand.SESSION_END, () => (SettingManager.preAutoDig = false));
    this.addMessageListener(ModuleCommand.CHANGE_SCENE_COMPLETE, this.#onMapSettled);
    this.addMessageListener(ModuleCommand.TURN_FIGHT_CHANGE, hangUp.onStartOrStopMainScene, hangUp);
    this.addMessageListener(ModuleCommand.Role_Postion_Change, hangUp.checkPoint, hangUp);
    this.addMessageListener(ModuleCommand.AVATAR_ADD, hangUp.onMonsterAdded, hangUp);
    this.addMessageListener(ModuleCommand.AVATAR_DISPOSE, ({ UUID }: { UUID: string }) => hangUp.forget(UUID));
    this.addMessageListener(SceneEvent.BOSS_KILL_COMPLETE, () => (hangUp.fightBossState = false));
    this.addMessageListener(ModuleCommand.Avatar_UseSkill, fights.onRequestFight_S, fights);
  }

  #followDigs(): void {
    const { digging } = this;
    this.addMessageListener(ModuleCommand.DIG_STONE, this.#onDigStone);
    this.addMessageListener(ModuleCommand.AUTO_DIG_START, this.onStartAutoDig);
    this.addMessageListener(ModuleCommand.STOP_AUTO_ATTACK_BOSS, () => this.#setAutoDig(false));
    this.addMessageListener(ModuleCommand.BOSS_DIE, digging.onBossDie, digging);
    this.addMessageListener(ModuleCommand.STONE_LEVEL_CHANGE, this.#takeLargestDig);
    this.addSocketListener(Cmd.StoneDig_C, digging.onStoneDig_C, digging);
    this.addSocketListener(Cmd.Exception_C, digging.onRefusal, digging);
  }

  #followPieces(): void {
    const { decisions } = this;
    this.addMessageListener(ModuleCommand.BAG_EQUIP_CHANGE_EVENT, decisions.onPiecesAdded, decisions);
    this.addMessageListener('EquipUninstall_C', decisions.onTakenOff, decisions);
    this.addMessageListener(ModuleCommand.UPDATE_ROLE_EQUIP_DATA, decisions.onWornChanged, decisions);
    this.addMessageListener(ModuleCommand.SETTING_UPDATED, () => decisions.equipRelace.showSetting());
    this.addMessageListener(ModuleCommand.DROP_COMPLETE, decisions.onDropLanded, decisions);
    this.addMessageListener(ModuleCommand.PICKUP_DROP, decisions.clickDropItem, decisions);
    this.addSocketListener(Cmd.EquipInstall_C, decisions.onEquipInstall_C, decisions);
    this.addSocketListener(Cmd.StoneBreakDown_C, decisions.onEquipBreak, decisions);
  }

  #onLoginEnter(): void {
    this.decisions.dropBagPieces();
    // They land unheeded at the first entrance: the main screen is built later in this same event.
    this.decisions.checkLater(0);
    this.digging.stopWaiting();
    this.starHangUp();
    if (SettingManager.autoDig) this.onStartAutoDig();
  }

  /** On the first map it is the login that starts the hunt. */
  #onMapSettled(): void {
    if (!GlobalFlags.oldMainMapId) return;
    this.starHangUp();
    if (GlobalFlags.oldAutoBoss) this.onStartAutoDig();
  }

  #onDigStone(isManual = false): void {
    if (isManual && !GameData.leadRole?.isFight) this.starHangUp();
    this.digging.onDigStone(isManual);
  }

  #setAutoDig(isOn: boolean): void {
    GlobalFlags.diging = SettingManager.preAutoDig = false;
    SettingManager.autoDig = isOn;
    setPace();
    const view = MainUIModule.getInstance().moduleUI;
    if (!view) return;
    const button = view.btn_auto;
    if (isOn) UIEffectManager.addUIEff(AUTO_CIRCLE, button, 0, { x: button.width / 2, y: button.height / 2 });
    else UIEffectManager.removeUIEff(AUTO_CIRCLE, button);
    view.checkTipAutoFight();
  }

  /** The player has set nothing, so he is not told that his settings are saved. */
  #takeLargestDig(): void {
    const allowed = GodStoneConfig.getInstance().oneDigCsm.filter(row => row.stoneLv <= GameData.roleVO.stoneLevel);
    if (!allowed.length) return;
    changeDigSetting(DigSetting.consumeNum, allowed.at(-1)!.digCsm);
    if (this.isPop) this.moduleUI?.panelView.showChoices();
    this.dispatch(ModuleCommand.SAVE_SETTING, [1]);
  }
}
