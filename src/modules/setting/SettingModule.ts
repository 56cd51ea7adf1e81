import { goodNews } from '#core/globals';
import { ObjectUtil } from '#core/objects/ObjectUtil';
import { GameData } from '#data/GameData';
import { HangUpConfig } from '#data/HangUpConfig';
import { SettingManager } from '#data/SettingManager';
import { timers } from '#engine';
import type { HangSendSetting_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { chosenAttributes, readSettings } from './storedSettings';
import { SettingWindow } from './view/SettingWindow';

/** Shows the player's settings, and carries them between `SettingManager` and the server, which keeps them as one text. */
export class SettingModule extends BaseModule<SettingWindow> {
  /** What the server holds. Until it has told, nothing is saved: the defaults would replace what the player has set. */
  #lastText: string | undefined;
  #isSilent = true;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.HangSendSetting_C, this.onHangSendSetting_C);
    this.addSocketListener(Cmd.HangSaveSetting_C, this.onHangSaveSetting_C);
    this.addMessageListener(ModuleCommand.SAVE_SETTING, this.save);
    this.addMessageListener(ModuleCommand.UPDATE_SETTING, this.replace);
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, this.applyPrivileges);
    this.addMessageListener(ModuleCommand.ZUNWEI_LEVEL_CHANGE, this.applyPrivileges);
    this.addMessageListener(ModuleCommand.VIP_LEVEL_CHANGE, this.onVipChange);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/setting.json', 'proto/RenameCard.proto', 'proto/GiftBuf.proto'];
    this.addOpenWindowIds(FunctionUIConst.UI_SETTING);
  }

  protected override onActive(): void {
    this.moduleUI ??= new SettingWindow();
  }

  protected override onClose(): void {
    timers.frameOnce(1, this, this.save);
  }

  private onHangSendSetting_C({ setting }: HangSendSetting_C): void {
    const manager = SettingManager.getInst();
    if (setting) {
      this.#lastText = setting;
      this.#take(setting);
    } else {
      this.#send(JSON.stringify(manager.settingData), 'base');
      console.info('设置数据为空已重新保存');
    }
    SettingManager.dataGeted = 1;
    const medicines = HangUpConfig.getInstance().getMedicinConfig();
    ClientConst.Medicines.splice(0, Infinity, ...medicines.map(({ uId }) => uId));
    manager.refresh();
    manager.checkSoundValue();
    this.dispatch(ModuleCommand.SETTING_UPDATED);
  }

  private onHangSaveSetting_C(): void {
    if (!this.#isSilent) goodNews('设置保存成功');
    this.dispatch(ModuleCommand.SETTING_UPDATED);
  }

  private save(noNotice = 0, key = 'base'): void {
    if (this.#lastText === undefined) return;
    const settings = SettingManager.getInst().settingData;
    this.#isSilent = noNotice !== 0;
    settings.speed = SettingManager.playSpeed;
    if (key === 'base') settings.base.attribute = chosenAttributes(settings);
    const text = JSON.stringify(settings);
    if (text !== this.#lastText) this.#send(text, key);
  }

  /** Replaces a part of the settings. Without one, all go back to their defaults. */
  private replace(key?: string | null, value?: unknown, saves = false): void {
    const manager = SettingManager.getInst();
    if (key && value !== undefined && value !== null) manager.settingData[key] = value;
    else manager.settingData = { ...ObjectUtil.clone(manager.defaultValue), speed: SettingManager.playSpeed };
    manager.refresh();
    if (saves) this.save(0, 'fight');
  }

  private onVipChange(level: number, before = -1): void {
    const needed = HangUpConfig.autoBuyVip.level;
    if (level >= needed && before < needed) this.#applyAgain('base', 6);
    this.applyPrivileges();
  }

  /** Some settings count only with a privilege. */
  private applyPrivileges(): void {
    const { zunWeiId, monthPrivilege, godPrivilege } = GameData.roleVO;
    if (zunWeiId.includes(HangUpConfig.autoUseVO.id)) this.#applyAgain('base', 7);
    if (monthPrivilege) this.#applyAgain('base', 11);
    if (godPrivilege) this.#applyAgain('sprite', 8);
  }

  #applyAgain(section: 'base' | 'sprite', index: number): void {
    const manager = SettingManager.getInst();
    manager.updateSet(section, 'base', index, manager.settingData[section].base[index]);
  }

  #take(text: string): void {
    const settings = readSettings(text);
    if (!settings) return;
    SettingManager.getInst().settingData = settings;
    SettingManager.playSpeed = settings.speed > 0 ? settings.speed : 1;
  }

  #send(setting: string, skey: string): void {
    this.#lastText = setting;
    this.askFor({ setting, skey }, Cmd.HangSaveSetting_S);
  }
}
