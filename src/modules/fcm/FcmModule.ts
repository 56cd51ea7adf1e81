import { DebugAlert } from '#core/DebugAlert';
import { log, notice1 } from '#core/globals';
import { GameParams } from '#launch/GameParams';
import { PageUtil } from '#platform/PageUtil';
import type { FcmChangeStatus_C, FcmState_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { PlatformConst } from '#tables/PlatformConst';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { BaseModule } from '../base/BaseModule';
import { LINK_LINE, m_fcm, m_fcm2, PROTECTED, PROTECTED_WITH_LINK, RealName } from './fcmTexts';
import { FCM_CLOSE_EVENT, FcmPanel } from './view/FcmPanel';
import { FcmSignPanel } from './view/FcmSignPanel';
import { FcmTipPanel } from './view/FcmTipPanel';

/** The status with which the server leaves the matter to the page. */
const ASK_PAGE = 11;
const CANNOT_PAY = 1;

const TEXTS: Readonly<Record<number, typeof m_fcm | undefined>> = {
  [RealName.UNVERIFIED]: m_fcm,
  [RealName.MINOR]: m_fcm2,
};

/** One portal rewards the verification instead of urging it. */
const hasSignUpGift = () => GameParams.isPlatform(PlatformConst.PF_VARDOLT);
const isUnverified = () => GameParams.fcm === RealName.UNVERIFIED;

/** Protects minors, and players of unknown age: it shows the server's reminders of their time, and keeps them from paying. */
export class FcmModule extends BaseModule {
  /** The status whose text the dialog shows. */
  type = CANNOT_PAY;
  /** Where the player verifies himself. */
  #address = '';
  /** They are made for the first reminder. */
  #views: { readonly dialog: FcmPanel; readonly tip: FcmTipPanel } | undefined;
  #signPanel: FcmSignPanel | undefined;
  /** Who has had the gift. Nothing reminds him of it any more. */
  #rewarded: string | undefined;
  readonly #refusal = new SingleAlert();
  readonly #advice = new SingleAlert();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.FcmChangeStatus_C, this.onFcmChangeStatus_C);
    this.addSocketListener(Cmd.FcmState_C, this.onFcmState_C);
    this.addSocketListener(Cmd.FcmGiftGet_C, this.onFcmGiftGet_C);
    this.addMessageListener(FCM_CLOSE_EVENT, this.onFcmCloseEvent);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/fcm.json', 'res/ui/common1.json'];
    this.isShowLoadBar = this.disposeOnClose = false;
  }

  /** Whether the player may pay. If not, he reads why. */
  onFcmCheck(): boolean {
    if (GameParams.fcm === RealName.ADULT) return true;
    this.onShowFcmPanel(CANNOT_PAY, true);
    return false;
  }

  onFcmChangeStatus_C({ status, args }: FcmChangeStatus_C): void {
    if (status === ASK_PAGE) return void PageUtil.callWindowFun('realName');
    this.type = status in m_fcm ? status : CANNOT_PAY;
    log('防沉迷', `args:${args} | fcm:${GameParams.fcm}`);
    if (args) this.#address = args;
    else if (!hasSignUpGift()) DebugAlert.alert_message('实名认证链接地址不能为空');
    if (this.#views) this.showInfo();
    else if (!this.isLoading) this.startLoadModule(this.UIResUrls, this.showInfo);
  }

  /** Shows the dialog. One that is shown closes, unless it is forced. */
  onShowFcmPanel(status = 0, force = false): void {
    const dialog = this.#views?.dialog;
    if (!dialog) return void this.#refusal.show(m_fcm[CANNOT_PAY]!, { twoButtons: false });
    if (dialog.onStage && !force) return void this.onFcmCloseEvent();
    dialog.txtDesc.text = TEXTS[GameParams.fcm]?.[status > 0 ? status : this.type] ?? dialog.txtDesc.text;
    LayerManager.subPanel.addChild(dialog);
  }

  onClickLink(): void {
    if (!isUnverified()) return;
    this.onFcmCloseEvent();
    if (!this.#address) return void notice1('链接地址为空');
    PageUtil.openWebPage(this.#address);
    this.#advice.show('如果您已经进行了实名认证，请刷新游戏以解除防沉迷保护', { twoButtons: false });
  }

  onFcmState_S(): void {
    this.askFor({}, Cmd.FcmState_S);
  }

  onFcmGiftGet_S(): void {
    this.sendOnce({}, Cmd.FcmGiftGet_S, Cmd.FcmGiftGet_C);
    this.#signPanel?.removeSelf();
  }

  private showInfo(): void {
    if (this.#rewarded === GameParams.userName) return;
    this.#views ??= { dialog: new FcmPanel(this), tip: new FcmTipPanel(this, hasSignUpGift()) };
    const { dialog, tip } = this.#views;
    if (!TEXTS[GameParams.fcm] && !hasSignUpGift()) {
      DebugAlert.alert_message('已经认证是成年人，不应该有防沉迷提示');
      return;
    }
    dialog.txtLink.text = isUnverified() ? LINK_LINE : '';
    tip.txt_desc.text = isUnverified() ? PROTECTED_WITH_LINK : PROTECTED;
    LayerManager.fix.addChild(tip);
    if (hasSignUpGift()) this.onFcmState_S();
    else this.onShowFcmPanel(this.type, true);
  }

  private onFcmCloseEvent(opensPage = false): void {
    this.#views?.dialog.removeSelf();
    if (opensPage && isUnverified() && this.#address) PageUtil.openWebPage(this.#address);
  }

  private onFcmState_C(gift: FcmState_C): void {
    if (!this.#views || !hasSignUpGift()) return;
    this.#signPanel ??= new FcmSignPanel(this);
    this.#signPanel.view.dataSource = gift;
    bringUp(this.#signPanel);
  }

  private onFcmGiftGet_C(): void {
    if (!hasSignUpGift()) return;
    this.#rewarded = GameParams.userName;
    this.#views?.dialog.removeSelf();
    this.#views?.tip.removeSelf();
  }
}
