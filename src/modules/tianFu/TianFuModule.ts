import { ReportManager } from '#modules/report/ReportManager';
import type { UserTalentActivate_C, UserTalentMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { TalentLine, type TalentRow, TianFuConfig } from './TianFuConfig';
import { TianFuPanel } from './view/TianFuPanel';

function report({ uid, talentType }: TalentRow): void {
  const isLeft = talentType === TalentLine.LEFT;
  const side = isLeft ? 'left' : 'right';
  const other = TianFuConfig.getInstance().getTalentIdByType(isLeft ? TalentLine.RIGHT : TalentLine.LEFT);
  ReportManager.event(`talent_${side}_activate`, { [`talent_${side}_current`]: uid });
  ReportManager.event('talent_developing', { talent_l: isLeft ? uid : other, talent_r: isLeft ? other : uid });
}

/** The talents, a tab of the realm window. It asks the server for them whenever it is shown. */
export class TianFuModule extends BaseModule<TianFuPanel> {
  /** The `uid` of the talent that the list is to show next, or 0. */
  _key = 0;

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/tianFu.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new TianFuPanel(this);
  }

  protected override onOpen(): void {
    const panel = this.moduleUI!;
    this.addSocketListener(Cmd.UserTalentMain_C, this.onUserTalentMain_C);
    this.addSocketListener(Cmd.UserTalentActivate_C, this.onUserTalentActivate_C);
    this.addMessageListener(ModuleCommand.ROLE_LEVEL_CHANGE, panel.onStageLvChange, panel);
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, panel.refresh, panel);
    this.addMessageListener(ModuleCommand.QX_ITEM_CLICK, panel.showTip, panel);
    // A tap before the answer comes keeps the list where it stands then.
    if (TianFuConfig.getInstance()._msg) panel.showInfo();
    this.keepFresh(this.onUserTalentMain_S);
  }

  showInfo(key: number): void {
    this._key = key;
    this.show();
  }

  onUserTalentMain_S(): void {
    this.askFor({}, Cmd.UserTalentMain_S);
  }

  onUserTalentActivate_S(uid: number): void {
    this.sendOnce({ id: uid }, Cmd.UserTalentActivate_S, Cmd.UserTalentActivate_C);
  }

  private onUserTalentMain_C(state: UserTalentMain_C): void {
    TianFuConfig.getInstance()._msg = state;
    this.moduleUI?.showInfo();
    this._key = 0;
  }

  private onUserTalentActivate_C({ id, isSuccess, attrs }: UserTalentActivate_C): void {
    const config = TianFuConfig.getInstance();
    const talent = config.allDic.get(id);
    if (isSuccess && config._msg) config._msg.attrs = attrs;
    if (isSuccess && talent) config.activate(talent);
    this.moduleUI?.onActiveBack(talent, isSuccess);
    if (talent) report(talent);
  }
}
